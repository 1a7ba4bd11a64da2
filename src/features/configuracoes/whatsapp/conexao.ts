import { textoFalha } from '@/lib/falhas';
import {
  buscarQrCodeWhatsappMobile,
  buscarStatusWhatsappMobile,
  type RespostaWhatsapp,
} from '@/services/configuracoes';

import {
  cooldownDaFalha,
  estadoDe,
  obterCooldownWhatsappAte,
  traduzirErroWhatsApp,
  type StatusConexaoWhatsapp,
} from './regras';

const TIQUE_MS = 3000;
/** Six minutes. */
const MAXIMO_TIQUES = 120;
const MAXIMO_FALHAS = 8;
const ESCANEIE = 'Escaneie o QR Code pelo WhatsApp da empresa.';
const esperaLeitura = (estado: string) => estado === 'qr_gerado' || estado === 'aguardando_qr';

export interface EstadoConexao {
  status: StatusConexaoWhatsapp | null;
  qr: string;
  mensagem: string;
  codigo: string;
  /** Until when WhatsApp takes no new connection, in milliseconds. */
  cooldownAte: number | null;
  /** The same in seconds from now; 0 when there is nothing to wait for. */
  restante: number;
  ocupado: 'codigo' | 'qr' | 'desconectar' | null;
}

const INICIAL: EstadoConexao = {
  status: null,
  qr: '',
  mensagem: '',
  codigo: '',
  cooldownAte: null,
  restante: 0,
  ocupado: null,
};

/** The connection of one company's number, as long as its settings are open: state, countdown, and the poll. */
export function criarConexao(slug: string, token: string) {
  let estado = INICIAL;
  let contagem: ReturnType<typeof setInterval> | undefined;
  let acompanhamento: ReturnType<typeof setInterval> | undefined;
  /** Reads are numbered as they begin, so that an older reply never takes the place of a newer one. */
  let pedidos = 0;
  let recebido = 0;
  /** What a reading said, until the next one; what an action said stays. */
  let lida = '';
  const ouvintes = new Set<() => void>();

  const mudar = (campos: Partial<EstadoConexao>) => {
    estado = { ...estado, ...campos };
    ouvintes.forEach((ouvinte) => ouvinte());
  };

  const dizerLida = (mensagem: string) => {
    lida = mensagem;
    mudar({ mensagem });
  };

  function atualizarRestante() {
    const restante = Math.max(0, Math.ceil(((estado.cooldownAte ?? 0) - Date.now()) / 1000));
    if (restante > 0) return mudar({ restante });
    clearInterval(contagem);
    const antiga = estado.mensagem.toLowerCase().includes('finalizando a remoção');
    mudar({ restante: 0, cooldownAte: null, ...(antiga && { mensagem: '' }) });
  }

  function esperarAte(cooldownAte: number) {
    clearInterval(contagem);
    mudar({ cooldownAte, codigo: '', qr: '' });
    // Nobody counts for a screen that has gone.
    if (ouvintes.size > 0) contagem = setInterval(atualizarRestante, 1000);
    atualizarRestante();
  }

  function semEspera() {
    clearInterval(contagem);
    mudar({ cooldownAte: null, restante: 0 });
  }

  /** Takes a waiting period from a reply; true when there is one. */
  function sincronizarCooldownWhatsapp(resposta: RespostaWhatsapp): boolean {
    const ate = obterCooldownWhatsappAte(resposta, Date.now());
    if (ate) esperarAte(ate);
    else if (estadoDe(resposta) === 'conectado') semEspera();
    return ate !== null;
  }

  function pararAcompanhamentoWhatsapp() {
    clearInterval(acompanhamento);
    acompanhamento = undefined;
  }

  /** Takes a waiting period from a failure; true when it tells of one. */
  function tratarCooldownWhatsapp(falha: unknown): boolean {
    const ate = cooldownDaFalha(textoFalha(falha), Date.now());
    if (!ate) return false;
    pararAcompanhamentoWhatsapp();
    esperarAte(ate);
    mudar({ mensagem: '' });
    return true;
  }

  function receberFalha(falha: unknown, reserva: string) {
    if (!tratarCooldownWhatsapp(falha)) mudar({ mensagem: textoFalha(falha, reserva) });
  }

  function receberFalhaDeLeitura(falha: unknown, reserva: string) {
    receberFalha(falha, reserva);
    lida = estado.mensagem;
  }

  function receberStatus(status: StatusConexaoWhatsapp) {
    mudar({ status });
    sincronizarCooldownWhatsapp(status);
    if (status.qr_image) mudar({ qr: status.qr_image });
    const atual = estadoDe(status);
    if (atual === 'conectado') {
      // A code that was used is of no use for the next connection.
      mudar({ qr: '', codigo: '' });
      dizerLida('WhatsApp conectado com sucesso.');
    } else if (atual === 'erro') dizerLida(traduzirErroWhatsApp(status.ultimo_erro));
    else if (estado.mensagem === lida && !(lida === ESCANEIE && esperaLeitura(atual))) dizerLida('');
  }

  /** The newest state; null when a newer one has come meanwhile. */
  async function lerStatus(): Promise<StatusConexaoWhatsapp | null> {
    const pedido = ++pedidos;
    const status = await buscarStatusWhatsappMobile(slug, token);
    if (pedido < recebido) return null;
    recebido = pedido;
    receberStatus(status);
    return status;
  }

  async function lerQr() {
    const { qr_image } = await buscarQrCodeWhatsappMobile(slug, token).catch(() => ({ qr_image: null }));
    return qr_image;
  }

  function acompanharConexaoWhatsapp() {
    pararAcompanhamentoWhatsapp();
    if (ouvintes.size === 0) return;
    let tiques = 0;
    let lendo = false;
    const este = setInterval(() => void tique(), TIQUE_MS);
    acompanhamento = este;
    const parado = () => acompanhamento !== este;

    async function tique() {
      tiques++;
      if (lendo) return;
      lendo = true;
      try {
        const status = await lerStatus();
        if (!status || parado()) return;
        const atual = estadoDe(status);
        if (atual === 'conectado' || atual === 'erro') pararAcompanhamentoWhatsapp();
        else if (esperaLeitura(atual)) {
          const qr = await lerQr();
          if (parado()) return;
          if (qr) mudar({ qr });
          dizerLida(ESCANEIE);
        } else if (tiques >= MAXIMO_TIQUES) {
          pararAcompanhamentoWhatsapp();
          mudar({
            mensagem: 'Não foi possível confirmar a conexão. Gere um novo QR Code daqui a pouco.',
          });
        }
      } catch (falha) {
        if (parado()) return;
        receberFalhaDeLeitura(falha, 'Erro ao acompanhar conexão do WhatsApp.');
        if (tiques >= MAXIMO_FALHAS) pararAcompanhamentoWhatsapp();
      } finally {
        lendo = false;
      }
    }
  }

  return {
    slug,
    token,
    ler: () => estado,
    ouvir(ouvinte: () => void) {
      ouvintes.add(ouvinte);
      return () => void ouvintes.delete(ouvinte);
    },
    mudar,
    semEspera,
    sincronizarCooldownWhatsapp,
    receberFalha,
    acompanharConexaoWhatsapp,
    pararAcompanhamentoWhatsapp,
    /** What was asked before this moment is out of date. */
    ignorarAnteriores: () => void (recebido = ++pedidos),
    /** Reads the state quietly. The first read has nothing to say when it fails. */
    async carregarStatusWhatsapp() {
      const primeira = pedidos === 0;
      try {
        await lerStatus();
      } catch (falha) {
        if (!primeira) return receberFalhaDeLeitura(falha, 'Erro ao carregar status do WhatsApp.');
        console.warn('Não foi possível consultar o status inicial do WhatsApp:', textoFalha(falha));
      }
    },
    /** The settings were closed. */
    encerrar() {
      pararAcompanhamentoWhatsapp();
      clearInterval(contagem);
    },
  };
}

export type Conexao = ReturnType<typeof criarConexao>;

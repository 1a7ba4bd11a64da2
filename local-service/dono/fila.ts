/*
 * Keeps the message queue as a plan rather than a process: no timer runs, and nothing here hands a
 * message to WhatsApp. programar gives each destination a turn, vez, and situacao works out from
 * that turn and the clock how far it has come. The counts, the destinations' view, cancelling and
 * the last collection all go through situacao, so they agree at a given moment. The list of sends
 * belongs to the platform and begins with sample ones.
 */
import type { DestinoEnvio, EnvioMensagem } from '@/services/dono/mensagens';

import { dataHora } from '../nucleo/datas';
import { fatiaDaPlataforma, type Plataforma } from '../nucleo/estado';
import { incluir } from '../nucleo/registros';
import { empresas } from '../plataforma/empresas';

/** The platform's messages to companies: one leaves every 40 seconds, whatever send it belongs to. */

const INTERVALO_MS = 40_000;
const SAINDO_MS = 4_000;

interface DestinoLocal {
  /**
   * Unique only within its own send: numbering starts at 1 in each.
   */
  id: number;
  empresa_id: number;
  empresa_nome: string;
  telefone: string;
  mensagem: string;
  /** When its turn comes, in milliseconds. */
  vez: number;
  cancelado?: boolean;
  /**
   * Known from the start, but told only once the turn has passed.
   */
  erro?: string;
}

interface EnvioLocal {
  id: number;
  tipo: string;
  titulo: string;
  criado_por_nome: string;
  criado_em: string;
  destinos: DestinoLocal[];
}

type NovoEnvio = Pick<EnvioLocal, 'tipo' | 'titulo' | 'criado_por_nome'> & {
  destinos: Pick<DestinoLocal, 'empresa_id' | 'empresa_nome' | 'telefone' | 'mensagem'>[];
};

/**
 * Wraps a fixed moment as a clock, so that any turn gets the same format as the current time.
 */
const emMs = (ms: number) => dataHora({ agora: () => new Date(ms) });
const DIA_MS = 86_400_000;

export const envios = fatiaDaPlataforma((plataforma) => {
  const lista: EnvioLocal[] = [];
  const alcancaveis = empresas(plataforma).filter((e) => e.responsavel_telefone);
  const antes = (dias: number, tipo: string, titulo: string, nomes: string[] | null, texto: string) => {
    // The third destination of a send 6 days back has its turn 80 seconds after that start. The
    // turns lie in the past, so the samples read as sent or failed.
    const inicio = plataforma.agora().getTime() - dias * DIA_MS;
    const para = alcancaveis.filter((e) => !nomes || nomes.includes(e.nome));
    incluir<EnvioLocal>(lista, {
      tipo,
      titulo,
      criado_por_nome: 'Helena Duarte',
      criado_em: emMs(inicio),
      destinos: para.map((e, i) => ({
        id: i + 1,
        empresa_id: e.id,
        empresa_nome: e.nome,
        telefone: e.responsavel_telefone,
        mensagem: `Olá, ${e.responsavel_nome.split(' ')[0]}! ${texto}`,
        vez: inicio + i * INTERVALO_MS,
        erro: e.nome === 'Pet & Pelo' ? 'Este número não tem WhatsApp.' : undefined,
      })),
    });
  };
  antes(
    15,
    'campanha',
    'Novidade da agenda',
    null,
    'A agenda ganhou a lista de espera. Já viu no seu painel?',
  );
  antes(6, 'cobranca', 'Cobrança da semana', ['Clínica Vida Leve'], 'Sua mensalidade venceu. Vamos acertar?');
  antes(5, 'boas_vindas', 'Boas-vindas: Studio Olhar', ['Studio Olhar'], 'Boas-vindas à QAV Duzava!');
  return lista;
});

function situacao({ vez, cancelado, erro }: DestinoLocal, agora: number): string {
  // Cancelling comes first, as a cancelled turn still goes by. For a turn at 100,000 ms: pendente
  // up to 99,999, enviando from 100,000 to 103,999, then enviado or erro.
  if (cancelado) return 'cancelado';
  if (agora < vez) return 'pendente';
  if (agora < vez + SAINDO_MS) return 'enviando';
  return erro ? 'erro' : 'enviado';
}

/** Puts a send at the end of the queue. */
export function programar(plataforma: Plataforma, { destinos, ...envio }: NovoEnvio): EnvioLocal {
  const agora = plataforma.agora().getTime();
  const naFila = envios(plataforma).flatMap((e) => e.destinos.filter((d) => !d.cancelado && d.vez > agora));
  // Starts one interval after the latest waiting turn, or now if none waits. With turns due in 10
  // and 50 seconds, the new send's first is due in 90 and its second in 130. Cancelled turns don't
  // count, so cancelling the tail of the queue frees its time.
  const inicio = naFila.reduce((fim, { vez }) => Math.max(fim, vez + INTERVALO_MS), agora);
  return incluir<EnvioLocal>(envios(plataforma), {
    ...envio,
    criado_em: dataHora(plataforma),
    destinos: destinos.map((d, i) => ({ ...d, id: i + 1, vez: inicio + i * INTERVALO_MS })),
  });
}

/** Cancels what hasn't left yet; tells how many that were. */
export function cancelar(plataforma: Plataforma, envio: EnvioLocal): number {
  const agora = plataforma.agora().getTime();
  // A message already leaving can't be stopped. Cancelled ones are flagged, not removed, so the
  // send's total stays the same.
  const parados = envio.destinos.filter((d) => situacao(d, agora) === 'pendente');
  for (const destino of parados) destino.cancelado = true;
  return parados.length;
}

export function comoEnvio(plataforma: Plataforma, { destinos, ...envio }: EnvioLocal): EnvioMensagem {
  const agora = plataforma.agora().getTime();
  const quantos = (...quais: string[]) => destinos.filter((d) => quais.includes(situacao(d, agora))).length;
  // enviando is counted under pendentes, so that the four figures add up to total.
  return {
    ...envio,
    total: destinos.length,
    enviados: quantos('enviado'),
    pendentes: quantos('pendente', 'enviando'),
    erros: quantos('erro'),
    cancelados: quantos('cancelado'),
  };
}

export const comoDestinos = (plataforma: Plataforma, { destinos }: EnvioLocal): DestinoEnvio[] =>
  destinos.map(({ vez, cancelado: _, erro, ...destino }) => {
    // Here _ is cancelado under another name, kept out of the answer but still needed by situacao.
    const status = situacao({ ...destino, vez, cancelado: _, erro }, plataforma.agora().getTime());
    return {
      ...destino,
      status,
      enviado_em: status === 'enviado' ? emMs(vez) : null,
      agendado_para: emMs(vez),
      erro: status === 'erro' ? erro : null,
    };
  });

/** When the company last got a collection message; null for never. */
export function ultimaCobranca(plataforma: Plataforma, empresa_id: number): string | null {
  const agora = plataforma.agora().getTime();
  const vezes = envios(plataforma)
    .filter(({ tipo }) => tipo === 'cobranca')
    .flatMap(({ destinos }) => destinos)
    .filter((d) => d.empresa_id === empresa_id && situacao(d, agora) === 'enviado')
    .map(({ vez }) => vez);
  return vezes.length ? emMs(Math.max(...vezes)) : null;
}

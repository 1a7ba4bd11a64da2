/*
 * Builds the admin's campaign screen around one draft, campanha, which the composer and the
 * recipients window both edit by passing events to mudar. Templates and ready-made campaigns may
 * raise a question before they replace what the user wrote or picked. Sending first settles the
 * draft, then validates it, asks for confirmation and calls the service. Once that concludes, the
 * draft is told by an event and the composer closes.
 */
import { EsperaPainel, TelaPainel } from '@/components/tela/TelaPainel';
import { contar } from '@/lib/texto';
import { mesmos } from '@/lib/valores';
import { enviarCampanhaAdminMobile } from '@/services/admin/campanhas';
import { CartaoAcao } from '@/ui/teclas/CartaoAcao';
import { dialogos } from '@/ui/dialogos/dialogos';
import { Janela } from '@/ui/janelas/Janela';
import { Pilha } from '@/ui/pagina/Pilha';
import { useAbertura } from '@/ui/janelas/useAbertura';
import { useFaltas } from '@/ui/campos/useFaltas';

import { Compositor } from './compositor/Compositor';
import { Destinatarios } from './compositor/Destinatarios';
import { aplicarEntrega } from './entrega';
import { conferirEnvio, perguntaEnvio, relatoEnvio } from './envio';
import {
  escolhidosAMao,
  perdaAoSair,
  reduzir,
  temMensagemPropria,
  validarCampanha,
  type EventoModelo,
} from './estado';
import { Historico, somar } from './Historico';
import type { CampanhaRapida } from './inicio/campanhaRapida';
import { Oportunidades } from './inicio/Oportunidades';
import { Topo } from './inicio/Topo';
import { UltimaCampanha } from './inicio/UltimaCampanha';
import { MODELOS_CAMPANHA, type ChaveModelo } from './modelos';
import { idsDe } from './publicos';
import { resumirSelecao } from './selecao';
import { ENVIO, useCampanhas, useEntrega } from './useCampanhas';

const HERO = {
  selo: 'CAMPANHAS',
  iconeSelo: 'megaphone',
  titulo: 'Campanhas e Relacionamento',
  ladrilhos: ['petalas', 'listras'],
  rotuloAtualizar: 'Atualizar campanhas',
  statusAtualizando: 'Atualizando campanhas...',
} as const;

/**
 * Callers must tell three answers apart: true replaces, false keeps the user's part but goes on
 * with the rest, null gives up the whole action. A plain truthiness test would take null for
 * false.
 */
const perguntarTroca = (titulo: string, mensagem: string, manter: string) =>
  dialogos.perguntar<boolean | null>({
    tipo: 'warning',
    titulo,
    mensagem,
    opcoes: [
      { valor: true, texto: 'Trocar', tom: 'warning' },
      { valor: false, texto: manter },
    ],
    // The system's back leaves the campaign as it was.
    aoVoltar: null,
  });

const perguntarMensagem = (modelo: ChaveModelo) =>
  perguntarTroca(
    'Trocar a mensagem?',
    `A mensagem que você escreveu dá lugar à de “${MODELOS_CAMPANHA[modelo].titulo}”.`,
    'Manter a minha',
  );

/**
 * The wording follows escolhidos alone: 1 against 12 gives “1 cliente que você escolheu dá lugar a
 * 12.”, while 3 against 12 takes the plural.
 */
const perguntarClientes = (escolhidos: number, outros: number) =>
  perguntarTroca(
    'Trocar os clientes?',
    escolhidos === 1
      ? `1 cliente que você escolheu dá lugar a ${outros}.`
      : `${escolhidos} clientes que você escolheu dão lugar a ${outros}.`,
    escolhidos === 1 ? 'Manter o meu' : 'Manter os meus',
  );

/** WhatsApp campaigns: whom to write to, what, and how the last ones went. */
export default function AdminCampanhasScreen() {
  const { carga, dados, publicos, telefones, campanha, mudar, acoes, busca } = useCampanhas();
  // Each window has its own open state, so the recipients can open from inside the composer
  // without closing it.
  const compositor = useAbertura();
  const destinatarios = useAbertura();
  const historico = useAbertura();
  const faltas = useFaltas();

  // What is being written there already goes first.
  const livre = !compositor.aberta && !perdaAoSair(campanha);
  // Hooks must run in the same order on every render, so this one stays above the early return for
  // missing dados. The condition also waits for at least one client, because aplicarEntrega works
  // out its event from publicos.
  useEntrega(livre && publicos.todos.length > 0, (entrega) => {
    const { evento, abre } = aplicarEntrega(entrega, publicos);
    mudar(evento);
    if (abre === 'compositor') compositor.abrir(true);
    if (abre !== 'destinatarios') return;
    destinatarios.abrir(true);
    void dialogos.avisar({
      tipo: 'warning',
      titulo: 'Clientes sem telefone',
      mensagem:
        'Este filtro serve para corrigir cadastros. Para campanha, selecione clientes com telefone válido.',
    });
  });

  if (!dados) return <EsperaPainel carga={carga} hero={HERO} />;

  const escolhidos = campanha.selecao.length;
  /** False where its user called it off. */
  const usarModelo = async (evento: EventoModelo) => {
    const { selecao } = evento;
    // True takes the whole event, false only its template. Nothing is asked when the event has no
    // selecao or the clients weren't picked by hand. When mesmos finds both selections equal, the
    // result is false without a question and the selection stays as it is.
    const troca =
      !selecao ||
      !escolhidosAMao(campanha) ||
      (!mesmos(selecao, campanha.selecao) && (await perguntarClientes(escolhidos, selecao.length)));
    if (troca === null) return false;
    mudar(troca ? evento : { tipo: 'modelo', modelo: evento.modelo });
    return true;
  };
  // The message question comes first. “Manter a minha” leads to a destinar event, which carries
  // audience and clients but no template; “Trocar” goes on to usarModelo, which may ask about the
  // clients. Calling off either question leaves the composer closed.
  const preparar = async ({ modelo, publico }: CampanhaRapida) => {
    const selecao = idsDe(publicos.alcancaveis[publico]);
    const troca = !temMensagemPropria(campanha) || (await perguntarMensagem(modelo));
    if (troca === null) return;
    if (!troca) mudar({ tipo: 'destinar', publico, selecao });
    else if (!(await usarModelo({ tipo: 'modelo', modelo, publico, selecao }))) return;
    compositor.abrir(true);
  };
  const resumo = resumirSelecao(telefones, campanha.selecao);
  const adicionarAFila = () => {
    // The key takes the tap while the subject is still being typed: the message follows it first.
    const deixada = { tipo: 'sairDoAssunto' } as const;
    // mudar can't alter the campanha this closure already holds, so the same event also runs
    // through reduzir to get the settled draft at once. Validation and request read pronta; with
    // campanha they would work on the text from before the event.
    const pronta = reduzir(campanha, deixada);
    mudar(deixada);
    const dizer = ({ titulo, mensagem }: { titulo: string; mensagem: string }) =>
      dialogos.avisar({ tipo: 'warning', titulo, mensagem });
    if (faltas.apontar(validarCampanha(pronta), dizer)) return;
    void acoes.executar(ENVIO, {
      confirmar: perguntaEnvio(resumo, pronta.mensagem),
      // conferirEnvio sits inside the chain, so a throw from it rejects this promise just as a
      // failed request does.
      chamar: () =>
        enviarCampanhaAdminMobile(carga.acesso?.slug ?? '', carga.acesso?.token ?? '', {
          nome: pronta.nome.trim(),
          tipo: pronta.tipo,
          mensagem: pronta.mensagem.trim(),
          cliente_ids: [...pronta.selecao],
        }).then(conferirEnvio),
      aoConcluir: () => {
        mudar({ tipo: 'enviada' });
        compositor.fechar();
      },
      sucesso: relatoEnvio,
      falha: { titulo: 'Erro ao enviar campanha', mensagem: 'Erro ao enviar campanha.' },
      livre: true,
      registro: pronta.nome,
      conferirEm: 'o histórico de campanhas',
    });
  };

  // Composer events are split by type: modelo goes through usarModelo and its question, the rest
  // straight to mudar.
  return (
    <>
      <TelaPainel
        carga={carga}
        hero={{
          ...HERO,
          iconeStatus: 'checkmark-circle',
          status: `${publicos.alcancaveis.todos.length} alcançáveis · ${publicos.oportunidades} oportunidades`,
        }}
      >
        <Topo
          publicos={publicos}
          busca={busca}
          processados={somar(dados.historico, 'total_enviados')}
          aoCriar={() => compositor.abrir(true)}
          aoVerHistorico={() => historico.abrir(true)}
          aoVerClientes={() => destinatarios.abrir(true)}
          aoVerSemTelefone={() => {
            // The filter is set before the window opens, so the list starts on clients without a
            // phone; aoVerClientes leaves the current filter alone.
            mudar({ tipo: 'publico', publico: 'sem_telefone' });
            destinatarios.abrir(true);
          }}
        />
        <Oportunidades alcancaveis={publicos.alcancaveis} aoPreparar={(rapida) => void preparar(rapida)} />
        {escolhidos > 0 && (
          <Pilha>
            <CartaoAcao
              icone={MODELOS_CAMPANHA[campanha.modelo].icone}
              tom={MODELOS_CAMPANHA[campanha.modelo].tom}
              sobretitulo="Pronta para revisão"
              titulo={campanha.nome}
              apoio={`${contar(escolhidos, 'selecionado')} · toque para revisar e enviar`}
              aoTocar={() => compositor.abrir(true)}
            />
          </Pilha>
        )}
        <UltimaCampanha
          campanha={dados.historico[0]}
          aoVerHistorico={() => historico.abrir(true)}
          aoCriar={() => compositor.abrir(true)}
        />
      </TelaPainel>
      <Janela de={compositor}>
        {(_, janela) => (
          <Compositor
            janela={janela}
            campanha={campanha}
            publicos={publicos}
            resumo={resumo}
            aoMudar={(evento) => (evento.tipo === 'modelo' ? void usarModelo(evento) : mudar(evento))}
            aoEscolherClientes={() => destinatarios.abrir(true)}
            aoEnviar={adicionarAFila}
            faltas={faltas}
            enviando={acoes.ocupado(ENVIO)}
          />
        )}
      </Janela>
      <Janela de={destinatarios}>
        {(_, janela) => (
          <Destinatarios
            janela={janela}
            campanha={campanha}
            publicos={publicos}
            busca={busca}
            aoMudar={mudar}
          />
        )}
      </Janela>
      <Janela de={historico}>
        {(_, janela) => <Historico janela={janela} historico={dados.historico} />}
      </Janela>
    </>
  );
}

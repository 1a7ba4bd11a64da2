/*
 * Takes a client's company from an empty form to the handing over of its access. A tap on the main
 * button checks the form, then either points at the first missing field or sends the payload. The
 * reply becomes credentials, and their presence locks the fields, shows the result and changes the
 * footer. Closing the sheet and starting another company both pass through deixar, which asks
 * first while an undelivered password would be lost.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { FolhaSegmentos } from '@/components/FolhaSegmentos';
import { useAcoesPainel } from '@/components/tela/useAcoesPainel';
import type { Falta } from '@/lib/falta';
import { comEsseNome } from '@/lib/texto';
import { cadastrarEmpresaParceiroMobile, type Empresa, type Parceiro } from '@/services/parceiro';
import { buscarSegmentosPublicos } from '@/services/segmentosPublicos';
import { Botao } from '@/ui/teclas/Botao';
import { dialogos } from '@/ui/dialogos/dialogos';
import { Folha } from '@/ui/janelas/Folha';
import { Janela, type PropsJanela } from '@/ui/janelas/Janela';
import { useAbertura } from '@/ui/janelas/useAbertura';
import { Nota } from '@/ui/pagina/Nota';
import { useFaltas } from '@/ui/campos/useFaltas';

import { CamposEmpresa } from './CamposEmpresa';
import { EmpresaCriada } from './EmpresaCriada';
import {
  conferir,
  formularioNovo,
  lerCredenciais,
  montarPayload,
  SEM_SENHA,
  type Credenciais,
} from './formulario';

interface Props extends PropsJanela {
  token: string;
  parceiro: Parceiro;
  /** The portfolio as it is known. */
  empresas: readonly Empresa[];
  /** The service has been asked for a new company, and may have made it. */
  aoMudarCarteira: () => Promise<boolean>;
  /**
   * Starting afresh is up to the owner: nothing in this component empties the form or the
   * credentials.
   */
  aoCadastrarOutra: () => void;
}

/**
 * Key of the registration in acoes. executar and ocupado need the same one, or the button wouldn't
 * show that the call is running.
 */
const NOVA = 'nova';

/**
 * Asked by deixar when a password is on the screen and hasn't been copied or sent. Confirming
 * leaves, cancelling stays.
 */
const PERDER_SENHA = {
  tipo: 'warning',
  titulo: 'Enviou o acesso ao cliente?',
  mensagem: 'A senha provisória só aparece aqui. Copie ou envie antes de sair.',
  textoConfirmar: 'Sair sem enviar',
  textoCancelar: 'Voltar às credenciais',
  perigo: true,
} as const;

/**
 * The first sentence goes before the company's line in the dialog, the second after it.
 * cadastroConcluido takes them by position, so the order counts here and in SEM_RESPOSTA.
 */
const PRONTAS = [
  'O acesso administrativo foi criado com sucesso. As credenciais já estão prontas para copiar ou enviar pelo WhatsApp.',
  'Você poderá copiar os dados ou enviar diretamente para o cliente.',
] as const;
/**
 * For a registration that was answered without a password: the company exists, so the text sends
 * the partner to support and not back to the form.
 */
const SEM_RESPOSTA = [
  'A empresa já está na sua carteira, mas a senha provisória não chegou ao aplicativo.',
  'Peça um novo acesso ao suporte antes de enviar os dados ao cliente.',
] as const;

/**
 * Compares with SEM_SENHA to choose both the tone and the sentences. The middle paragraph reads
 * like "Clínica Central · /clinicacentral", with a blank line on either side.
 */
function cadastroConcluido({ nome, slug, senha }: Credenciais) {
  const [antes, depois] = senha === SEM_SENHA ? SEM_RESPOSTA : PRONTAS;
  return {
    tipo: senha === SEM_SENHA ? 'warning' : 'success',
    sobretitulo: 'Cadastro concluído',
    titulo: 'Empresa cadastrada!',
    mensagem: [antes, `${nome || 'Empresa'} · /${slug || '-'}`, depois].join('\n\n'),
    textoBotao: 'Ver credenciais',
  } as const;
}

/** Registers a company for a client, and hands on the way into it. */
export function NovaEmpresa({
  token,
  parceiro,
  empresas,
  aoMudarCarteira,
  aoCadastrarOutra,
  aoFechar,
  ...janela
}: Props) {
  // Built on the first render alone, so a parceiro that changes later doesn't overwrite what was
  // typed.
  const [formEmpresa, setFormEmpresa] = useState(() => formularioNovo(parceiro));
  // Null until the registration is answered. This one value decides between the form's stage and
  // the result's.
  const [empresaCriada, setEmpresaCriada] = useState<Credenciais | null>(null);
  // Set once a copy or an opening of WhatsApp succeeds. It lives here because deixar needs it.
  const [entregue, setEntregue] = useState(false);
  const faltas = useFaltas();
  const seletor = useAbertura();
  // Already on their way while the name is typed.
  const segmentos = useQuery({
    queryKey: ['parceiro-segmentos'],
    queryFn: buscarSegmentosPublicos,
    // Read once, and again only while there is none.
    staleTime: ({ state }) => (state.data?.length ? Infinity : 0),
  });

  // The avisar given here does nothing: success is told by the dialog that aoConcluir opens.
  const acoes = useAcoesPainel({ recarregar: aoMudarCarteira, avisar: () => undefined });
  // Once the access has come it is handed over, also while the portfolio is still being read again.
  const cadastrandoEmpresa = acoes.ocupado(NOVA) && !empresaCriada;
  // The payload is built once, before the call. The request, the reading of the reply and the
  // search for the same name all use it, so they agree even if the form changes meanwhile.
  const cadastrarEmpresa = () => {
    const dados = montarPayload(formEmpresa, parceiro);
    return acoes.executar(NOVA, {
      chamar: () => cadastrarEmpresaParceiroMobile(token, dados),
      // The credentials are stored before the dialog is opened, and the dialog isn't awaited, so
      // the access is kept whatever the user does with the message.
      aoConcluir: (resposta) => {
        const nova = lerCredenciais(resposta, dados);
        setEmpresaCriada(nova);
        void dialogos.avisar(cadastroConcluido(nova));
      },
      falha: { titulo: 'Erro', mensagem: 'Erro ao cadastrar empresa.' },
      registro: dados.nome ?? undefined,
      conferirEm: 'a sua carteira (se a empresa já estiver lá, peça o acesso ao suporte)',
      // Looks in the known portfolio for the name just sent. A company found is described by its
      // slug, as in /clinicacentral.
      parecidos: () => comEsseNome(empresas, dados.nome ?? '', ({ slug }) => slug && `/${slug}`),
    });
  };

  // The chooser opens without waiting for the list. The list is asked for again only when it is
  // absent or empty, so a failed early read gets another chance here.
  function escolherSegmento() {
    if (!segmentos.data?.length) void segmentos.refetch();
    seletor.abrir(true);
  }

  // The warning is awaited before the chooser opens, so that they come one after the other. The
  // segment alone gets this step, as it is chosen and not typed.
  async function dizerFalta({ campo, mensagem }: Falta) {
    await dialogos.avisar({ tipo: 'warning', titulo: 'Atenção', mensagem });
    if (campo === 'segmento') escolherSegmento();
  }
  // conferir gives null for a complete form. Only when apontar reports nothing does the
  // registration start.
  const tentar = () => {
    if (!faltas.apontar(conferir(formEmpresa, parceiro), dizerFalta)) void cadastrarEmpresa();
  };

  // Guards both ways out, with seguir as the step that follows. While the registration runs it
  // does nothing, so the reply isn't lost with the sheet. Otherwise it goes on at once if there is
  // no password to lose or it was handed over, and asks in the remaining case.
  async function deixar(seguir: () => void) {
    if (cadastrandoEmpresa) return;
    // True before the registration as well as after a reply without a password: neither has
    // anything to copy.
    const semSenha = !empresaCriada || empresaCriada.senha === SEM_SENHA;
    if (semSenha || entregue || (await dialogos.confirmar(PERDER_SENHA))) seguir();
  }

  // The chooser stands beside the form's sheet, in a Janela of its own. Typing and choosing both
  // merge into the previous state, so two changes close together don't undo each other.
  return (
    <>
      <Folha
        {...janela}
        guardaTexto
        salvando={cadastrandoEmpresa}
        semPerda={empresaCriada !== null}
        faltas={faltas}
        aoFechar={() => void deixar(aoFechar)}
        sobretitulo="Nova empresa"
        titulo="Cadastrar cliente"
        apoio="A empresa será vinculada automaticamente ao seu parceiro."
        rodape={
          empresaCriada ? (
            <Botao
              variante="secundario"
              icone="add"
              texto="Cadastrar outra empresa"
              aoTocar={() => void deixar(aoCadastrarOutra)}
            />
          ) : (
            <Botao
              texto="Cadastrar empresa"
              textoOcupado="Cadastrando..."
              ocupado={cadastrandoEmpresa}
              aoTocar={tentar}
            />
          )
        }
      >
        <CamposEmpresa
          form={formEmpresa}
          parceiro={parceiro}
          registrada={empresaCriada !== null}
          aoMudar={(dados) => setFormEmpresa((antes) => ({ ...antes, ...dados }))}
          aoEscolherSegmento={escolherSegmento}
        />
        {empresaCriada && <EmpresaCriada criada={empresaCriada} aoEntregar={() => setEntregue(true)} />}
      </Folha>
      <Janela de={seletor}>
        {(_, propria) => (
          <FolhaSegmentos
            janela={propria}
            sobretitulo="Segmento"
            titulo="Escolha o segmento"
            apoio="Digite para filtrar e selecione a opção que melhor representa a empresa."
            rodape={
              <Nota texto="A escolha do segmento organiza filtros, relatórios e configurações do negócio." />
            }
            vazio={{ titulo: 'Nenhum segmento encontrado com esse termo.' }}
            segmentos={segmentos.data ?? []}
            consulta={segmentos}
            escolhido={Number(formEmpresa.segmento?.id) || 0}
            aoEscolher={(segmento) => setFormEmpresa((antes) => ({ ...antes, segmento }))}
          />
        )}
      </Janela>
    </>
  );
}

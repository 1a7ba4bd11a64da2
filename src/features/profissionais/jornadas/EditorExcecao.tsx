/*
 * Creates or changes one absence in a full-screen form. The form is a single draft in local state,
 * seeded from `inicial`; the fields merge their changes into it, and the dates go through `comDia`
 * so that the start never falls after the end. Saving checks the draft, turns it into a request
 * body and sends it. On success the form closes and that same body goes into the loaded list of
 * absences.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { useIdNovo } from '@/components/tela/useAcoesPainel';
import { comSalvo } from '@/components/tela/naLista';
import { salvarBloqueioProfissionalAdminMobile } from '@/services/admin/jornadas';
import { Botao } from '@/ui/teclas/Botao';
import { Campo } from '@/ui/campos/Campo';
import { CampoCalendario } from '@/ui/campos/CampoCalendario';
import { Cartao } from '@/ui/pagina/Cartao';
import { EditorTelaCheia } from '@/ui/janelas/EditorTelaCheia';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { TituloSecao } from '@/ui/pagina/TituloSecao';
import { useFaltas } from '@/ui/campos/useFaltas';

import { payloadBloqueio, variosDias, VISITAS_FICAM, type RascunhoBloqueio } from '../bloqueios';
import { AplicandoPara } from './AplicandoPara';
import { HorasEscolhidas } from './HorasEscolhidas';
import { comDia, dataDoBloqueio, problemaDaExcecao, type CampoData } from './excecoes';
import { dizerFalta, type TelaJornadas } from './useJornadas';

interface Props extends PropsJanela {
  tela: TelaJornadas;
  /**
   * Read at mount only, so showing another absence takes a fresh mount of the editor. A null `id`
   * in it makes the form a new absence, any other value a change of that record.
   */
  inicial: RascunhoBloqueio;
}

/** A new absence of the professional on screen, or one being changed. */
export function EditorExcecao({ tela, inicial, ...janela }: Props) {
  const { acoes, carga } = tela;
  const [bloqueio, setBloqueio] = useState(inicial);
  // Merges into the latest draft and not the one of this render, so two changes in a row both
  // hold. HorasEscolhidas relies on the merge too: it reports one time, and the other has to
  // survive.
  const mudar = (campos: Partial<RascunhoBloqueio>) => setBloqueio((antes) => ({ ...antes, ...campos }));
  const faltas = useFaltas();
  // Decides the wording and whether the cancel link is drawn. The service gets the same `id` as
  // its last argument, null for a new absence.
  const editando = bloqueio.id !== null;
  // Also when they were switched off meanwhile, and the page shows somebody else.
  const dele = carga.dados?.profissionais.find(({ id }) => Number(id) === bloqueio.profissional_id);
  const titulo = editando ? 'Editar bloqueio' : 'Novo bloqueio';
  const chave = useIdNovo('bloqueio');

  function salvarBloqueio() {
    // Used here for the slug and token. The professional the absence belongs to is the draft's own
    // `profissional_id`, which can differ from the one selected on the page.
    const quem = tela.exigir();
    if (!quem) return;
    // Faults are named `data_inicio`, `data_fim` or `horas` to match the names given to the fields
    // below. Renaming a field on one side alone would leave its fault with no place to point to.
    if (faltas.apontar(problemaDaExcecao(bloqueio), dizerFalta)) return;
    // Built once before the call, so the request and the list get the same body even if the draft
    // changes while the save is running.
    const corpo = payloadBloqueio(bloqueio);
    void acoes.executar(chave, {
      chamar: () => salvarBloqueioProfissionalAdminMobile(quem.slug, quem.token, corpo, bloqueio.id),
      aoConcluir: () => {
        janela.aoFechar();
        // The list takes the body that was sent; the service's reply is not used.
        carga.trocar((antes) => ({ ...antes, bloqueios: comSalvo(antes.bloqueios, bloqueio.id, corpo) }));
      },
      sucesso: {
        titulo: 'Sucesso',
        mensagem: `Bloqueio ${editando ? 'atualizado' : 'criado'} com sucesso. ${VISITAS_FICAM}`,
      },
      falha: { titulo: 'Erro', mensagem: 'Erro ao salvar bloqueio.' },
      conferirEm: editando ? undefined : 'a lista de bloqueios',
    });
  }

  // `campo` does three jobs: it is the key into the draft, the name a fault points to and the end
  // that `comDia` sets. With an absence from the 10th to the 12th, choosing the 15th as the start
  // moves the end to the 15th as well.
  const dia = (rotulo: string, campo: CampoData) => (
    <CampoCalendario
      rotulo={rotulo}
      nome={campo}
      texto={dataDoBloqueio(bloqueio[campo])}
      valor={bloqueio[campo]}
      iniciaisMaiusculas
      style={{ flex: 1, minWidth: 0 }}
      aoEscolher={(escolhido) => setBloqueio((antes) => comDia(antes, campo, escolhido))}
    />
  );

  // Switching to a whole day only hides the hours. They stay in the draft, so switching back shows
  // the same times again.
  return (
    <EditorTelaCheia
      {...janela}
      sobretitulo={editando ? 'Edição' : 'Cadastro'}
      titulo={titulo}
      textoSalvar={editando ? 'Atualizar bloqueio' : 'Salvar bloqueio'}
      aoSalvar={salvarBloqueio}
      salvando={acoes.ocupado(chave)}
      faltas={faltas}
    >
      <TituloSecao
        recuo={false}
        sobretitulo="Bloqueios"
        titulo={editando ? 'Editar bloqueio' : 'Criar bloqueio'}
        apoio="Use para férias, folgas, feriados ou indisponibilidade parcial."
        style={{ paddingTop: 0, paddingBottom: 0 }}
      />
      <AplicandoPara selecionado={dele} />
      <View style={{ flexDirection: 'row', gap: 8 }}>
        {dia('Data início', 'data_inicio')}
        {dia('Data fim', 'data_fim')}
      </View>
      <Cartao style={{ gap: 8 }}>
        <LinhaInterruptor
          titulo={bloqueio.dia_inteiro ? 'Dia inteiro' : 'Horário parcial'}
          apoio={!bloqueio.dia_inteiro && variosDias(bloqueio) ? 'O mesmo horário em cada dia.' : undefined}
          ligado={bloqueio.dia_inteiro}
          aoMudar={(dia_inteiro) => mudar({ dia_inteiro })}
        />
        {!bloqueio.dia_inteiro && (
          <ParteFormulario nome="horas" valor={`${bloqueio.hora_inicio} ${bloqueio.hora_fim}`} folga={4}>
            <HorasEscolhidas
              rotulos={['Hora início', 'Hora fim']}
              inicio={bloqueio.hora_inicio}
              fim={bloqueio.hora_fim}
              aoMudar={mudar}
            />
          </ParteFormulario>
        )}
      </Cartao>
      <Campo
        rotulo="Motivo"
        valor={bloqueio.motivo}
        aoMudar={(motivo) => mudar({ motivo })}
        dica="Ex.: Férias, folga, feriado..."
      />
      <Cartao>
        <LinhaInterruptor
          titulo={bloqueio.ativo ? 'Bloqueio ativo' : 'Bloqueio inativo'}
          ligado={bloqueio.ativo}
          aoMudar={(ativo) => mudar({ ativo })}
        />
      </Cartao>
      {editando && (
        <Botao
          variante="link"
          texto="Cancelar edição"
          desabilitado={acoes.ocupado(chave)}
          aoTocar={janela.aoFechar}
        />
      )}
    </EditorTelaCheia>
  );
}

/*
 * Edits the shift of a single weekday in a full-screen form and saves it for the selected
 * professional. The day is a local copy taken from `tela.lidos`, so changed hours stay in this
 * form until a save succeeds. Saving asks for a professional, then for a valid shift, then takes
 * the week from `tela.lerSemana` with this change in it and sends just this weekday. On success
 * the form closes and the payload that was sent goes to `tela.trocarHoras`.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { useIdNovo } from '@/components/tela/useAcoesPainel';
import { salvarHorarioProfissionalAdminMobile, type ErroHorario } from '@/services/admin/jornadas';
import { Cartao } from '@/ui/pagina/Cartao';
import { Chips } from '@/ui/escolhas/Chips';
import { dialogos } from '@/ui/dialogos/dialogos';
import { EditorTelaCheia } from '@/ui/janelas/EditorTelaCheia';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { Texto } from '@/ui/Texto';
import { TituloSecao } from '@/ui/pagina/TituloSecao';
import { useFaltas } from '@/ui/campos/useFaltas';

import { DIAS_SEMANA } from '../semana';
import { AplicandoPara } from './AplicandoPara';
import { HorasEscolhidas } from './HorasEscolhidas';
import { comAtivo, extrairMensagemErro, horarioParaPayload, problemaDoDiaEspecifico } from './expediente';
import { dizerFalta, type TelaJornadas } from './useJornadas';

interface Props extends PropsJanela {
  tela: TelaJornadas;
  /** The weekday, which outlives the editor. */
  diaSemana: number;
  aoMudarDia: (dia: number) => void;
}

const OPCOES = DIAS_SEMANA.map(({ dia_semana, curto }) => ({ valor: dia_semana, texto: curto }));

/** One weekday by itself. */
export function EditorDiaEspecifico({ tela, diaSemana, aoMudarDia, ...janela }: Props) {
  const { acoes } = tela;
  const chave = useIdNovo('dia');
  // Relies on `lidos` holding weekday n at index n. The copy is made once, so later changes to
  // `lidos` don't overwrite what is being edited.
  const [dia, setDia] = useState(() => tela.lidos[diaSemana]!);
  const faltas = useFaltas();

  function carregarHorarioDoDiaSelecionado(outro: number) {
    // The day that is open keeps what was changed.
    if (outro === diaSemana) return;
    // The number goes to the parent and the row is loaded here. Both have to move together,
    // because the save takes its weekday from `diaSemana` and its hours from `dia`. Changes to the
    // day being left are dropped.
    aoMudarDia(outro);
    setDia(tela.lidos[outro]!);
  }

  function salvarHorarioPersonalizado() {
    const quem = tela.exigir();
    if (!quem) return;
    // A day that is switched off passes with whatever hours it holds. An active one from 18:00 to
    // 08:00 is stopped here, and its fault is named `horas` like the form part below that shows
    // the times.
    if (faltas.apontar(problemaDoDiaEspecifico(dia, tela.lidos), dizerFalta)) return;
    const titulo = 'Erro ao salvar dia específico';
    // Declared outside the call because the callbacks share it: `chamar` replaces it with what is
    // really sent, `aoConcluir` passes it on and `aoFalhar` logs it. This first value is what gets
    // logged if lerSemana itself fails.
    let payload = horarioParaPayload(quem.id, dia);
    void acoes.executar(chave, {
      chamar: async () => {
        const semana = await tela.lerSemana({ [diaSemana]: dia });
        // Built from the returned row and not from `dia`, whose break dates from the moment the
        // editor took its copy.
        payload = horarioParaPayload(quem.id, semana[diaSemana]!);
        console.log('[JORNADAS] Salvando dia específico:', payload);
        return salvarHorarioProfissionalAdminMobile(quem.slug, quem.token, payload);
      },
      aoConcluir: () => {
        janela.aoFechar();
        tela.trocarHoras([payload], quem.id);
      },
      sucesso: { titulo: 'Sucesso', mensagem: 'Horário personalizado salvo.' },
      falha: { titulo, mensagem: 'Erro ao salvar horário.' },
      aoFalhar: (_, falha) => {
        const mensagem = extrairMensagemErro(falha);
        // The cast checks nothing at run time, so `response` may be undefined; spreading it then
        // adds no fields to the log.
        const { response } = falha as Partial<ErroHorario>;
        console.log('[JORNADAS] Erro ao salvar dia específico:', { mensagem, ...response, payload });
        void dialogos.avisar({ tipo: 'error', titulo, mensagem });
      },
    });
  }

  return (
    <EditorTelaCheia
      {...janela}
      sobretitulo="Personalizado"
      titulo="Editar dia específico"
      textoSalvar="Salvar dia personalizado"
      aoSalvar={salvarHorarioPersonalizado}
      salvando={acoes.ocupado(chave)}
      faltas={faltas}
    >
      <TituloSecao
        recuo={false}
        sobretitulo="Personalizado"
        titulo="Editar um dia específico"
        apoio="Use quando um dia da semana tiver horário diferente."
        style={{ paddingTop: 0, paddingBottom: 0 }}
      />
      <AplicandoPara selecionado={tela.selecionado} />
      <View style={{ gap: 6, marginHorizontal: -16 }}>
        <Texto papel="subrotulo" style={{ paddingHorizontal: 16 }}>
          Dia da semana
        </Texto>
        <Chips opcoes={OPCOES} escolhido={diaSemana} aoEscolher={carregarHorarioDoDiaSelecionado} />
      </View>
      <Cartao style={{ gap: 8 }}>
        <LinhaInterruptor
          titulo={dia.ativo ? 'Dia ativo' : 'Dia inativo'}
          ligado={dia.ativo}
          aoMudar={(ativo) => setDia(comAtivo(dia, ativo))}
        />
        {dia.ativo && (
          <ParteFormulario nome="horas" valor={JSON.stringify(dia)} folga={4}>
            <HorasEscolhidas
              rotulos={['Início', 'Fim']}
              inicio={dia.hora_inicio}
              fim={dia.hora_fim}
              aoMudar={(horas) => setDia((antes) => ({ ...antes, ...horas }))}
            />
          </ParteFormulario>
        )}
      </Cartao>
    </EditorTelaCheia>
  );
}

/*
 * Edits the weekly hours of one professional at a time, with chips in the head to switch between
 * them. Only the changed days are state; the week shown is worked out on each render by laying
 * them over the hours in equipe. Saving checks the changes, sends them and merges the returned
 * week into the loaded data. The window can move to somebody else while a save runs, so its
 * outcome is handled by the id it began with.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { perguntarSair } from '@/ui/dialogos/perguntarSair';
import { EditorTelaCheia } from '@/ui/janelas/EditorTelaCheia';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { Texto } from '@/ui/Texto';
import { useFaltas } from '@/ui/campos/useFaltas';

import { ChipsEquipe } from './ChipsEquipe';
import { FotoEquipe } from './FotoEquipe';
import { comSemana, horasDe } from './horas';
import { HorasNaoLidas } from './HorasNaoLidas';
import { EditorSemana } from './EditorSemana';
import { salvarSemana } from './salvarSemana';
import {
  comDiasMudados,
  diasFeitos,
  montarJornadaEditor,
  validarJornadaEditor,
  type DiasMudados,
} from './semana';
import { useAindaMostra } from './useAindaMostra';
import { avisarEquipe, dizerProblema, type Equipe, type TelaEquipe } from './useEquipe';

interface Props extends PropsJanela {
  tela: TelaEquipe;
  equipe: Equipe;
  /**
   * Who is selected at first; later choices are kept in the state below.
   */
  inicial: number;
}

/** The weekly hours of anybody on the team. */
export function EditorJornada({ tela, equipe, inicial, ...janela }: Props) {
  const [id, setId] = useState(inicial);
  // Keyed by weekday, with the whole edited day as the value: editing a day again replaces its
  // earlier entry. Nothing in it says whose day it is.
  const [mudados, setMudados] = useState<DiasMudados>({});
  // A single weekday or null, so opening one day folds the one before.
  const [aberto, setAberto] = useState<number | null>(null);
  const faltas = useFaltas();
  const aindaMostra = useAindaMostra(id, janela.visivel);

  const { carga, acoes, exigirSessao } = tela;
  const profissional = equipe.profissionais.find((p) => Number(p.id) === id);
  // When this finds no hours, the missing value runs through lidos to dias: the week editor gives
  // way to HorasNaoLidas and the save button is disabled.
  const salvas = horasDe(equipe.horas, id);
  const lidos = salvas && montarJornadaEditor(salvas, id);
  const dias = comDiasMudados(lidos, mudados);
  const feitos = diasFeitos(lidos, mudados);
  // Judged by feitos, which is worked out from the hours read as well as the edits, not by mudados
  // alone.
  const semPerda = Object.keys(feitos).length === 0;
  // Carries the id so that a save in progress shows as busy for that professional only, not for a
  // colleague picked meanwhile.
  const chave = `jornada-${id}`;
  const salvando = acoes.ocupado(chave);

  async function escolher(outro: number) {
    // Tapping the one already selected does nothing and keeps the edits; for another, unsaved
    // changes are asked about first.
    if (outro === id || (!semPerda && !(await perguntarSair()))) return;
    setId(outro);
    // Must be emptied along with the change of id, or these weekdays would be laid over the next
    // professional's hours.
    setMudados({});
    setAberto(null);
  }

  function salvarJornadaOperacional() {
    const acesso = exigirSessao();
    if (!acesso || !dias) return;
    const problema = validarJornadaEditor(feitos);
    // Unfolds the day at fault first, because a folded day doesn't show its fields; apontar then
    // reports the problem and ends the save.
    if (problema) setAberto(problema.dia);
    if (faltas.apontar(problema, dizerProblema)) return;
    const nome = profissional?.nome ?? 'profissional';
    // Changed by aoConcluir and read by `sucesso`, which is a function for that reason: the
    // wording counts on aoConcluir having run first.
    let dele = 'do profissional';
    void acoes.executar(chave, {
      // id and mudados are those of the moment of the tap, so choosing somebody else doesn't alter
      // what is sent.
      chamar: () => salvarSemana(acesso, id, mudados),
      aoConcluir: (semana) => {
        // Builds on the data held at that moment and swaps in this professional's week alone, so
        // other changes made during the save aren't overwritten.
        carga.trocar((antes) => ({ ...antes, horas: comSemana(antes.horas, id, semana) }));
        // Closes the window only if it still shows the professional saved. Otherwise it stays open
        // for the one now selected, and the message names whose hours were stored.
        if (aindaMostra(id)) janela.aoFechar();
        else dele = `de ${nome}`;
      },
      sucesso: () => ({
        titulo: 'Jornada salva',
        mensagem: `Os horários e intervalos ${dele} foram atualizados.`,
      }),
      falha: { titulo: 'Erro ao salvar jornada', mensagem: 'Não foi possível salvar a jornada.' },
      livre: true,
      // The name goes before the error once the window has moved on, as the failure would
      // otherwise seem to concern the professional on screen.
      aoFalhar: (texto) =>
        avisarEquipe('error', 'Erro ao salvar jornada', aindaMostra(id) ? texto : `${nome}: ${texto}`),
    });
  }

  return (
    <EditorTelaCheia
      {...janela}
      semPerda={semPerda}
      sobretitulo="Jornada"
      titulo="Horários e disponibilidade"
      cabeca={<ChipsEquipe equipe={equipe} escolhido={id} aoEscolher={(outro) => void escolher(outro)} />}
      textoSalvar="Salvar jornada semanal"
      aoSalvar={salvarJornadaOperacional}
      salvando={salvando}
      faltas={faltas}
      fechaSalvando="voltar"
      salvarDesabilitado={!dias}
    >
      {profissional && (
        <View style={estilos.escolhido}>
          <FotoEquipe profissional={profissional} logo={equipe.logo} tamanho={56} />
          <View style={estilos.textos}>
            <Texto papel="rotuloCampo" peso={400}>
              Profissional selecionado
            </Texto>
            <Texto papel="tituloSecao" titulo style={{ lineHeight: 22 }}>
              {profissional.nome}
            </Texto>
            <Texto papel="apoio">{profissional.especialidade || 'Sem especialidade'}</Texto>
          </View>
        </View>
      )}
      {dias ? (
        <EditorSemana
          dias={dias}
          aoMudar={(dia) => setMudados((antes) => ({ ...antes, [dia.dia_semana]: dia }))}
          aberto={aberto}
          aoAbrir={setAberto}
        />
      ) : (
        <HorasNaoLidas carga={carga} />
      )}
    </EditorTelaCheia>
  );
}

const estilos = StyleSheet.create({
  escolhido: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingTop: 2, paddingBottom: 2 },
  textos: { flex: 1, minWidth: 0 },
});

/*
 * Edits one absence at a time above the list of those already recorded. The form's state pairs the
 * draft with the draft as it was opened, and comparing the two tells whether leaving would lose
 * anything. The professional chosen in the head is part of the draft, so it also decides whose
 * absences the list shows. Saving, opening and deleting go through useAcoesBloqueio, and the
 * callbacks given to it put the result back into the form.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { hojeLocal } from '@/lib/datas';
import { iguais } from '@/lib/iguais';
import type { BloqueioProfissional } from '@/services/admin/jornadas';
import { perguntarSair } from '@/ui/dialogos/perguntarSair';
import { AVista } from '@/ui/pagina/AVista';
import { Chips } from '@/ui/escolhas/Chips';
import { Campo } from '@/ui/campos/Campo';
import { Cartao } from '@/ui/pagina/Cartao';
import { EditorTelaCheia } from '@/ui/janelas/EditorTelaCheia';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { LadoALado } from '@/ui/pagina/LadoALado';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { Texto } from '@/ui/Texto';

import { MOTIVOS_RAPIDOS, novoBloqueio, rascunhoDe, variosDias, type RascunhoBloqueio } from './bloqueios';
import { CampoDataDigitada } from './CampoDataDigitada';
import { ChipsEquipe } from './ChipsEquipe';
import { ListaBloqueios } from './ListaBloqueios';
import { CampoHoraDigitada, ParDeHoras } from './ParDeHoras';
import { useAcoesBloqueio } from './useAcoesBloqueio';
import type { Equipe, TelaEquipe } from './useEquipe';

interface Props extends PropsJanela {
  tela: TelaEquipe;
  equipe: Equipe;
  /**
   * Only the starting choice: the state is built from it once, and later picks live in the draft.
   */
  profissionalId: number;
}

/** In the form, with what it was before anything was typed. */
const aberto = (bloqueio: RascunhoBloqueio) => ({ bloqueio, inicial: bloqueio });

/** Absences: a form for a new one or one being changed, and the professional's others below it. */
export function EditorBloqueios({ tela, equipe, profissionalId, ...janela }: Props) {
  // Passed as a function so that the new draft is built on the first render only.
  const [formulario, setFormulario] = useState(() => aberto(novoBloqueio(profissionalId, hojeLocal())));
  const { bloqueio, inicial } = formulario;
  /** Counts what was opened from the list below: the form shows itself for it. */
  const [abertos, setAbertos] = useState(0);
  // Starts from the latest state, so two changes in a row both survive. It replaces bloqueio and
  // leaves inicial alone, and each call makes a new state object, which editar relies on.
  const mudar = (campos: Partial<RascunhoBloqueio>) =>
    setFormulario((antes) => ({ ...antes, bloqueio: { ...antes.bloqueio, ...campos } }));
  // Whoever looks at a colleague's absences has filled in nothing.
  const semPerda = iguais({ ...bloqueio, profissional_id: inicial.profissional_id }, inicial);
  const acoes = useAcoesBloqueio({ tela, equipe, bloqueio, janela });
  // Puts a recorded absence into the form in three steps: ask if something would be lost, have
  // acoes.abrir read it, then swap draft and starting point together so that the form counts as
  // unchanged again.
  async function editar(outro: BloqueioProfissional) {
    // Refusing to leave stops here, before anything is read.
    if (!semPerda && !(await perguntarSair())) return;
    // `formulario` is the object from the render in which the tap happened. Because mudar replaces
    // that object, finding a different one in the state means something was changed meanwhile, and
    // the draft read is then not put in.
    acoes.abrir(outro, (lido) => {
      // What was typed since the tap stays.
      setFormulario((antes) => (antes === formulario ? aberto(rascunhoDe(lido)) : antes));
      // A count rather than a flag: opening the same absence twice still changes the value that
      // AVista watches.
      setAbertos((antes) => antes + 1);
    });
  }

  // The list gets the draft's profissional_id, not the prop, so picking a colleague switches both
  // the form and the list. After a deletion the ids are compared as numbers, and removing an
  // absence other than the one in the form leaves the draft untouched.
  return (
    <EditorTelaCheia
      {...janela}
      semPerda={semPerda}
      sobretitulo="Indisponibilidade"
      titulo={bloqueio.id ? 'Editar bloqueio' : 'Novo bloqueio'}
      cabeca={
        <ChipsEquipe
          rotulo="Profissional"
          equipe={equipe}
          escolhido={bloqueio.profissional_id}
          aoEscolher={(profissional_id) => mudar({ profissional_id })}
        />
      }
      textoSalvar={bloqueio.id ? 'Atualizar bloqueio' : 'Salvar bloqueio'}
      aoSalvar={acoes.salvarBloqueio}
      salvando={acoes.salvando}
      faltas={acoes.faltas}
      fechaSalvando="voltar"
    >
      <AVista quando={abertos} noTopo style={{ gap: 10 }}>
        <Formulario bloqueio={bloqueio} mudar={mudar} />
      </AVista>
      <ListaBloqueios
        carga={tela.carga}
        equipe={equipe}
        profissionalId={bloqueio.profissional_id}
        emCurso={acoes.emCurso}
        aoEditar={(outro) => void editar(outro)}
        aoExcluir={(outro) =>
          acoes.excluir(outro, () =>
            // What was being changed is gone: the form starts a new one for the same professional.
            setFormulario((antes) =>
              antes.bloqueio.id === Number(outro.id)
                ? aberto(novoBloqueio(antes.bloqueio.profissional_id, hojeLocal()))
                : antes,
            ),
          )
        }
      />
    </EditorTelaCheia>
  );
}

interface FormularioProps {
  bloqueio: RascunhoBloqueio;
  /**
   * Takes several fields in one call, as the start date does when it moves the end along.
   */
  mudar: (campos: Partial<RascunhoBloqueio>) => void;
}

/**
 * Keeps no state of its own: each field shows the draft and reports its change through mudar.
 */
function Formulario({ bloqueio, mudar }: FormularioProps) {
  // Quick reasons and the free text share `motivo`, so a chip is lit only while the text equals it
  // exactly. Picking a start on the 10th with the end on the 8th moves the end to the 10th; an end
  // on the 12th stays. Comparing the texts works because AAAA-MM-DD sorts as dates do. Typing a
  // start never moves the end, since it may be half written. Turning "Dia inteiro" on hides the
  // hours but leaves them in the draft.
  return (
    <>
      <View style={{ gap: 6, marginHorizontal: -16 }}>
        <Texto papel="subrotulo" style={{ paddingHorizontal: 16 }}>
          Motivo rápido
        </Texto>
        <Chips
          opcoes={MOTIVOS_RAPIDOS.map((motivo) => ({ valor: motivo, texto: motivo }))}
          escolhido={MOTIVOS_RAPIDOS.find((motivo) => motivo === bloqueio.motivo)}
          aoEscolher={(motivo) => mudar({ motivo })}
        />
      </View>
      <LadoALado>
        <CampoDataDigitada
          rotulo="Data início"
          nome="data_inicio"
          valor={bloqueio.data_inicio}
          aoMudar={(data_inicio) => mudar({ data_inicio })}
          // One day off is one choice: the end follows a later start.
          aoEscolher={(dia) =>
            mudar({ data_inicio: dia, data_fim: dia > bloqueio.data_fim ? dia : bloqueio.data_fim })
          }
        />
        <CampoDataDigitada
          rotulo="Data fim"
          nome="data_fim"
          valor={bloqueio.data_fim}
          aoMudar={(data_fim) => mudar({ data_fim })}
          aoEscolher={(data_fim) => mudar({ data_fim })}
          minimo={bloqueio.data_inicio}
        />
      </LadoALado>
      <Cartao style={{ gap: 10 }}>
        <LinhaInterruptor
          titulo="Dia inteiro"
          apoio={
            bloqueio.dia_inteiro
              ? 'Nenhum horário ficará disponível no período.'
              : `Defina apenas o intervalo que ficará indisponível${variosDias(bloqueio) ? ', o mesmo em cada dia' : ''}.`
          }
          ligado={bloqueio.dia_inteiro}
          aoMudar={(dia_inteiro) => mudar({ dia_inteiro })}
        />
        {!bloqueio.dia_inteiro && (
          <ParteFormulario nome="horas" valor={`${bloqueio.hora_inicio} ${bloqueio.hora_fim}`} folga={4}>
            <ParDeHoras seta>
              <CampoHoraDigitada
                rotulo="Hora início"
                valor={bloqueio.hora_inicio}
                aoMudar={(hora_inicio) => mudar({ hora_inicio })}
              />
              <CampoHoraDigitada
                rotulo="Hora fim"
                valor={bloqueio.hora_fim}
                aoMudar={(hora_fim) => mudar({ hora_fim })}
              />
            </ParDeHoras>
          </ParteFormulario>
        )}
      </Cartao>
      <Campo
        rotulo="Motivo / observação"
        valor={bloqueio.motivo}
        aoMudar={(motivo) => mudar({ motivo })}
        dica="Ex.: Férias, consulta, curso"
      />
      <Cartao>
        <LinhaInterruptor
          titulo="Bloqueio ativo"
          apoio="Bloqueios inativos ficam registrados, mas não retiram horários da agenda."
          ligado={bloqueio.ativo}
          aoMudar={(ativo) => mudar({ ativo })}
        />
      </Cartao>
    </>
  );
}

/*
 * Edits the shifts of the whole week in one full-screen form, with a card for each weekday. The
 * changes live in the shared `tela`: a card calls `tela.mudarDia` and is drawn from `tela.dias`,
 * while this component keeps only which card is open. Saving checks the changed days, takes the
 * week with the edits from `tela.lerSemana`, sends it in one request and hands the same payloads
 * to `tela.trocarHoras`.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { useIdNovo } from '@/components/tela/useAcoesPainel';
import { aplicarJornadaSemanalAdminMobile } from '@/services/admin/jornadas';
import { AVista } from '@/ui/pagina/AVista';
import { EditorTelaCheia } from '@/ui/janelas/EditorTelaCheia';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { TituloSecao } from '@/ui/pagina/TituloSecao';
import { useFaltas } from '@/ui/campos/useFaltas';

import { CartaoDia } from '../CartaoDia';
import { campoDoDia } from '../semana';
import { AplicandoPara } from './AplicandoPara';
import { HorasEscolhidas } from './HorasEscolhidas';
import { comAtivo, horarioParaPayload, problemaDoExpediente } from './expediente';
import { dizerFalta, type TelaJornadas } from './useJornadas';

interface Props extends PropsJanela {
  tela: TelaJornadas;
}

/** The whole week at once. */
export function EditorExpediente({ tela, ...janela }: Props) {
  const { acoes } = tela;
  const chave = useIdNovo('semana');
  // One number for the whole list, so opening a card closes the one that was open. Null means that
  // none is.
  const [aberto, setAberto] = useState<number | null>(null);
  const faltas = useFaltas();

  function salvarJornadaSemanal() {
    const quem = tela.exigir();
    if (!quem) return;
    // Only changed days are checked. `tela.lidos` goes along because an hour that fails the format
    // is still accepted while it is the stored one.
    const problema = problemaDoExpediente(Object.values(tela.mudados), tela.lidos);
    // Has to come before the return below: the fault may sit in a closed card, and its hours
    // should be in view when it is pointed out.
    if (problema) setAberto(problema.dia);
    if (faltas.apontar(problema, dizerFalta)) return;
    void acoes.executar(chave, {
      chamar: async () => {
        // Every row goes out, switched-off days included. A Sunday without a shift is sent with
        // `ativo` false and null for both hours.
        const semana = (await tela.lerSemana(tela.editados)).map((dia) => horarioParaPayload(quem.id, dia));
        await aplicarJornadaSemanalAdminMobile(quem.slug, quem.token, quem.id, semana);
        // Passes the payloads on to `aoConcluir`, so the screen takes over exactly what was sent.
        return semana;
      },
      aoConcluir: (semana) => {
        // This is the window's own `aoFechar`, not the wrapper given to the form, so a successful
        // save closes without calling `esquecerDesfeitos`.
        janela.aoFechar();
        tela.trocarHoras(semana);
      },
      sucesso: { titulo: 'Sucesso', mensagem: 'Jornada semanal aplicada com sucesso.' },
      falha: { titulo: 'Erro', mensagem: 'Erro ao salvar jornada.' },
    });
  }

  return (
    <EditorTelaCheia
      {...janela}
      aoFechar={() => {
        // The wrapper stands after the spread of `janela` and so replaces the plain `aoFechar`
        // whenever the form itself asks to close.
        tela.esquecerDesfeitos();
        janela.aoFechar();
      }}
      semPerda
      sobretitulo="Jornada"
      titulo="Expediente semanal"
      textoSalvar="Aplicar jornada semanal"
      aoSalvar={salvarJornadaSemanal}
      faltas={faltas}
      salvando={acoes.ocupado(chave)}
    >
      <TituloSecao
        recuo={false}
        sobretitulo="Jornada padrão"
        titulo="Expediente semanal"
        apoio="Configure todos os dias da semana de uma vez."
        style={{ paddingTop: 0, paddingBottom: 0 }}
      />
      <AplicandoPara selecionado={tela.selecionado} />
      <View style={{ gap: 8 }}>
        {tela.dias.map((dia) => (
          <ParteFormulario key={dia.dia_semana} nome={campoDoDia(dia)} valor={JSON.stringify(dia)}>
            <AVista quando={aberto === dia.dia_semana}>
              <CartaoDia
                dia={dia}
                escala={null}
                situacao={dia.ativo ? `${dia.hora_inicio} às ${dia.hora_fim}` : 'Sem expediente'}
                horasNaSituacao
                aberto={aberto === dia.dia_semana}
                aoAbrir={(abrir) => setAberto(abrir ? dia.dia_semana : null)}
                aoMudarAtivo={(ativo) => {
                  // Switching on brings back the common shift: a day of 09:00 to 13:00 that is
                  // switched off and on again goes to `mudarDia` as 08:00 to 18:00. The card then
                  // opens so the hours can be adjusted; switching off leaves the open card as it
                  // is.
                  tela.mudarDia(comAtivo(dia, ativo));
                  if (ativo) setAberto(dia.dia_semana);
                }}
              >
                <View style={{ marginTop: 10 }}>
                  <HorasEscolhidas
                    rotulos={['Início', 'Fim']}
                    inicio={dia.hora_inicio}
                    fim={dia.hora_fim}
                    aoMudar={(horas) => tela.mudarDia({ ...dia, ...horas })}
                  />
                </View>
              </CartaoDia>
            </AVista>
          </ParteFormulario>
        ))}
      </View>
    </EditorTelaCheia>
  );
}

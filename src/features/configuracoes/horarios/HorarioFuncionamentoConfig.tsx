/*
 * Draws the card in which the week's opening hours are edited and saved apart from the other
 * settings. The hook useSalvarProprio takes the record with a check and a send function, and
 * returns what the card needs: the edit function, the faults, the message and the save state. Each
 * day is drawn from its own list of ranges, and its changes go back through mudar under the day's
 * number.
 */
import { StyleSheet, View } from 'react-native';

import { salvarHorariosFuncionamentoAdminMobile } from '@/services/configuracoesExtras';
import { Botao } from '@/ui/teclas/Botao';
import { CabecaPetala } from '@/ui/pagina/CabecaPetala';
import { Cartao } from '@/ui/pagina/Cartao';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { ComFaltas } from '@/ui/campos/useFaltas';

import { Leitura } from '../pecas/Leitura';
import { LinhaMensagem } from '../pecas/LinhaMensagem';
import type { Configuracoes } from '../useConfiguracoes';
import { useSalvarProprio } from '../useSalvarProprio';
import { DiaFuncionamento } from './DiaFuncionamento';
import { campoDoDia, copiarSegunda, DIAS_FUNCIONAMENTO, montarHorarios, validar } from './horarios';

/** The opening hours, with a save key of their own. */
export function HorarioFuncionamentoConfig({ acesso, horarios }: Pick<Configuracoes, 'acesso' | 'horarios'>) {
  // A fault from validar names its day through campoDoDia, the same function that names each
  // ParteFormulario below. Both must go on using it, or a fault would no longer match its day.
  const { mensagem, faltas, dizer, mudar, salvar, salvando } = useSalvarProprio({
    registro: horarios,
    conferir: validar,
    // The whole week is flattened and sent, unchanged days included. A closed day has no ranges
    // and so adds no entry.
    enviar: (semana) =>
      salvarHorariosFuncionamentoAdminMobile(acesso!.slug, acesso!.token, montarHorarios(semana)),
    sucesso: 'Horários salvos.',
    falha: 'Erro ao salvar horários.',
  });
  // May be missing before the hours are read, hence the fallback to no ranges below.
  const { dados } = horarios;
  return (
    <Cartao style={estilos.cartao}>
      <CabecaPetala
        icone="time-outline"
        sobretitulo="Atendimento"
        titulo="Horário de funcionamento"
        apoio={
          'Aparece na página profissional ("Aberto agora") e no contato. Na agenda vale a jornada de cada profissional.'
        }
      />
      <Leitura registro={horarios} espera="Carregando horários...">
        <ComFaltas de={faltas}>
          {DIAS_FUNCIONAMENTO.map(({ dia, label }) => (
            <ParteFormulario key={dia} nome={campoDoDia(dia)} valor={dados?.[dia]} folga={6}>
              <DiaFuncionamento
                label={label}
                intervalos={dados?.[dia] ?? []}
                aoMudar={(intervalos) => mudar({ [dia]: intervalos })}
              />
            </ParteFormulario>
          ))}
        </ComFaltas>
        <View style={estilos.teclas}>
          <Botao
            variante="pequeno"
            texto="Copiar segunda para ter–sex"
            desabilitado={salvando}
            aoTocar={() => {
              // Handed over as a function of the week, not as a result. It returns only days 2 to
              // 5, so Monday and the weekend aren't part of the change.
              mudar(copiarSegunda);
              dizer('Horário de segunda copiado para terça a sexta. Toque em salvar.');
            }}
            style={estilos.tecla}
          />
          <Botao
            variante="marinho"
            icone="checkmark"
            texto="Salvar horários"
            ocupado={salvando}
            aoTocar={salvar}
            style={estilos.tecla}
          />
        </View>
        <LinhaMensagem mensagem={mensagem} daTecla />
      </Leitura>
    </Cartao>
  );
}

/**
 * The two keys grow to share a row, and each fills a row of its own where they don't fit side by
 * side.
 */
const estilos = StyleSheet.create({
  cartao: { gap: 6 },
  teclas: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingTop: 4 },
  tecla: { flexGrow: 1 },
});

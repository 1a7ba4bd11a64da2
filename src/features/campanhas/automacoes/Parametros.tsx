/*
 * Draws the fields that decide when a client is due, which differ by automation type. Birthdays
 * need none, “sumido” has a span of days, and the remaining case has a default interval plus one
 * for each service. Every field sends a partial edit with its number under the matching key.
 */
import { StyleSheet, View } from 'react-native';

import { Rolantes } from '@/components/Rolantes';
import { FaltaReler } from '@/components/tela/FaltaReler';
import { inteiroNoCampo } from '@/lib/valores';
import type { Servico } from '@/services/admin/catalogo';
import type { ParametrosAutomacao, TipoAutomacao } from '@/services/relacionamento';
import { CampoNumero } from '@/ui/campos/CampoNumero';
import { LadoALado } from '@/ui/pagina/LadoALado';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { Texto } from '@/ui/Texto';

import type { EdicaoAutomacao } from './rascunho';

interface Props {
  tipo: TipoAutomacao;
  parametros: ParametrosAutomacao;
  /** Null: they couldn't be read. */
  servicos: readonly Servico[] | null;
  aoMudar: (mudado: EdicaoAutomacao) => void;
}

/** When a client counts as due. */
export function Parametros({ tipo, parametros, servicos, aoMudar }: Props) {
  // Called as a function and not used as a component: a component type defined in here would be
  // new on each render, and its input would remount and lose focus while typing.
  const campo = (rotulo: string, nome: 'dias' | 'max_dias' | 'dias_padrao') => (
    <CampoNumero
      rotulo={rotulo}
      valor={inteiroNoCampo(parametros[nome], '0')}
      aoMudar={(texto) => aoMudar({ [nome]: Number(texto) })}
      style={estilos.campo}
    />
  );
  // A birthday has no interval to set, so the editor shows nothing in this place.
  if (tipo === 'aniversario') return null;
  if (tipo === 'sumido') {
    return (
      <LadoALado>
        {campo('Dias sem visita', 'dias')}
        {campo('Até quantos dias', 'max_dias')}
      </LadoALado>
    );
  }
  // servicos has three cases: null shows the notice with a way to read again, an empty list shows
  // neither notice nor heading, and a filled one gets a row for each service. There 0 is turned
  // into null, so the field is blank and shows “padrão”. Typing 30 for service 12 sends {
  // 'servico-12': 30 }; an emptied text becomes 0, which is blank again.
  return (
    <View style={estilos.retorno}>
      <LadoALado>
        {campo('Intervalo padrão (dias)', 'dias_padrao')}
        <LinhaInterruptor
          titulo="Padrão para todos"
          ligado={Boolean(parametros.usar_padrao_todos)}
          aoMudar={(usar_padrao_todos) => aoMudar({ usar_padrao_todos })}
          style={estilos.campo}
        />
      </LadoALado>
      {!servicos && <FaltaReler texto="Os serviços não puderam ser carregados." de={['automacoes']} />}
      {servicos && servicos.length > 0 && (
        <Texto papel="subrotulo">Intervalo por serviço (vazio = padrão)</Texto>
      )}
      {servicos && (
        <Rolantes itens={servicos} altura={230} vao={8}>
          {({ id, nome }) => (
            <View style={estilos.servico}>
              <Texto papel="rotulo" style={estilos.campo}>
                {nome ?? ''}
              </Texto>
              <CampoNumero
                rotulo={`Intervalo de ${nome ?? 'serviço'} em dias`}
                compacto
                valor={inteiroNoCampo(parametros.servicos?.[id] || null, '0')}
                aoMudar={(texto) => aoMudar({ [`servico-${id}`]: Number(texto) })}
                dica="padrão"
                textAlign="center"
                style={estilos.dias}
              />
            </View>
          )}
        </Rolantes>
      )}
    </View>
  );
}

const estilos = StyleSheet.create({
  campo: { flex: 1, minWidth: 0 },
  retorno: { gap: 8 },
  servico: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  dias: { width: 92 },
});

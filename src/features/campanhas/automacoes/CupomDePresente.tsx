/*
 * Edits the gift coupon of one automation. It holds no state: the fields show what cupom says, and
 * each change goes out through aoMudar as a partial edit that names only what changed. Type, value
 * and validity are drawn only while the coupon is switched on.
 */
import { StyleSheet, View } from 'react-native';

import { inteiroNoCampo } from '@/lib/valores';
import { CampoDinheiro } from '@/ui/campos/CampoDinheiro';
import { CampoNumero } from '@/ui/campos/CampoNumero';
import { Interruptor } from '@/ui/campos/Interruptor';
import { Segmentos } from '@/ui/escolhas/Segmentos';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { valorNoCampo, type AutomacaoEditada, type EdicaoAutomacao } from './rascunho';

/**
 * Serves both as the visible heading and as the switch's spoken label, so the two can't drift
 * apart.
 */
const TITULO = '🎁 Cupom de presente (individual, 1 uso)';

/**
 * The valor strings are what cupom.tipo is compared with and what the edit carries, so they must
 * match the draft's type; as const keeps them literal.
 */
const TIPOS = [
  { valor: 'percentual', texto: '%' },
  { valor: 'valor', texto: 'R$' },
] as const;

/** The coupon that goes along with each message, for that client alone. */
export function CupomDePresente({
  cupom,
  aoMudar,
}: {
  cupom: AutomacaoEditada['cupom'];
  aoMudar: (campos: EdicaoAutomacao) => void;
}) {
  const { tipo, valor } = cupom;
  // Both value fields take the same props; only the component changes with tipo, money for “valor”
  // and a decimal number for “percentual”.
  const campoValor = {
    rotulo: 'Valor',
    nome: 'valor',
    valor: valorNoCampo(cupom),
    // Type and value travel together in desconto. Typing sends the current tipo with the new text,
    // and switching the type sends the new tipo with the current valor, so neither edit loses the
    // other half.
    aoMudar: (texto: string) => aoMudar({ desconto: { tipo, valor: texto } }),
    style: estilos.cresce,
  };
  return (
    <View style={estilos.caixa}>
      <View style={estilos.cabeca}>
        <Texto papel="subrotulo" cor={cores.marinho} style={estilos.cresce}>
          {TITULO}
        </Texto>
        <Interruptor rotulo={TITULO} ligado={cupom.gerar} aoMudar={(gerar) => aoMudar({ gerar })} />
      </View>
      {cupom.gerar && (
        <>
          <View style={estilos.linha}>
            <View style={estilos.tipo}>
              <Texto papel="rotuloCampo" style={estilos.rotulo}>
                Tipo
              </Texto>
              <Segmentos
                opcoes={TIPOS}
                escolhido={tipo}
                aoEscolher={(novo) => aoMudar({ desconto: { tipo: novo, valor } })}
              />
            </View>
            {tipo === 'valor' ? <CampoDinheiro {...campoValor} /> : <CampoNumero decimal {...campoValor} />}
          </View>
          <CampoNumero
            rotulo="Validade (dias)"
            valor={inteiroNoCampo(cupom.validade_dias, '0')}
            aoMudar={(texto) => aoMudar({ validade_dias: Number(texto) })}
            style={estilos.validade}
          />
        </>
      )}
    </View>
  );
}

const estilos = StyleSheet.create({
  caixa: {
    gap: 8,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: tons.violeta.linha,
    backgroundColor: tons.violeta.palido,
    paddingVertical: 6,
    paddingHorizontal: 10,
  },
  cabeca: { minHeight: 40, flexDirection: 'row', alignItems: 'center', gap: 10 },
  linha: { flexDirection: 'row', alignItems: 'flex-end', gap: 8, marginBottom: 4 },
  tipo: { width: 104 },
  rotulo: { marginLeft: 6, marginBottom: 2 },
  validade: { marginBottom: 4 },
  cresce: { flex: 1 },
});

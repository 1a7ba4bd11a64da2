/*
 * Shows the partner's payout summary as a card: the paid amount in large type and a row of three
 * counts beneath it. The figures come ready from resumo, and the caller must have ruled out a
 * missing summary, since the prop type excludes null. Amount and counts alike pass through
 * numeroSeguro before they are shown.
 */
import { StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { numeroSeguro } from '@/lib/valores';
import type { HistoricoPagamentos } from '@/services/parceiro';
import { Gradiente } from '@/ui/Gradiente';
import { Petala } from '@/ui/Petala';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

/**
 * Pairs a field of resumo with its caption, in the order shown on screen. The const assertion
 * keeps the field names literal, which lets resumo[campo] type-check; a renamed field then fails
 * at compile time. The field also serves as the React key, so it may appear once.
 */
const CONTAGENS = [
  ['aguardando_confirmacao', 'para confirmar'],
  ['confirmados', 'confirmados'],
  ['em_aberto', 'em andamento'],
] as const;

/** All that was paid out, on the brand's rim. */
export const Repasses = ({ resumo }: { resumo: NonNullable<HistoricoPagamentos['resumo']> }) => (
  <Gradiente tipo="marca" style={estilos.aro}>
    <Gradiente tipo="noite" style={estilos.face}>
      <View style={estilos.linha}>
        <View style={estilos.cheia}>
          <Texto papel="sobretitulo" cor={cores.destaqueSobreMarinho}>
            Seus repasses
          </Texto>
          <Texto papel="tituloCartao" titulo cor={cores.branco}>
            Tudo em um só lugar
          </Texto>
        </View>
        <Petala icone="wallet" fundo={cores.vidro} cor={cores.branco} canto="baixoEsquerda" />
      </View>
      <Texto papel="boasVindas" cor={cores.branco} encolher style={estilos.valor}>
        {formatarMoeda(numeroSeguro(resumo.valor_pago))}
      </Texto>
      <Texto papel="apoio" cor={cores.sobreMarinho}>
        total marcado como pago
      </Texto>
      <View style={estilos.contagens}>
        {CONTAGENS.map(([campo, texto], i) => (
          <View key={campo} style={[estilos.contagem, i > 0 && estilos.divisor]}>
            <Texto papel="tituloSecao" cor={cores.branco}>
              {numeroSeguro(resumo[campo])}
            </Texto>
            <Texto papel="dica" cor={cores.sobreMarinho}>
              {texto}
            </Texto>
          </View>
        ))}
      </View>
    </Gradiente>
  </Gradiente>
);

/**
 * The rim is the outer gradient showing through: aro leaves 4 units of padding below face, and
 * both use the same corner radius. The divisor style goes to the counts after the first, so no
 * line stands at the left edge.
 */
const estilos = StyleSheet.create({
  cheia: { flex: 1, minWidth: 0 },
  aro: { borderRadius: raios.cartao, paddingBottom: 4 },
  face: { borderRadius: raios.cartao, padding: 14 },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  valor: { marginTop: 8 },
  contagens: {
    flexDirection: 'row',
    marginTop: 12,
    paddingTop: 10,
    borderTopWidth: 1,
    borderColor: cores.linhaSobreMarinho,
  },
  contagem: { flex: 1, minWidth: 0 },
  divisor: { borderLeftWidth: 1, borderColor: cores.linhaSobreMarinho, paddingLeft: 12 },
});

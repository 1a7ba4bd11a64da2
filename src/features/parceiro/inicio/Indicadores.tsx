/*
 * Lays out six portfolio figures as small cards in a grid of three columns. Five are read from the
 * indicators the service sent and one, the trial count, comes in from the parent. Indicadores
 * builds the list of texts, icons and tones; Cartao draws one entry and adapts to narrow screens.
 */
import { StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { numeroSeguro } from '@/lib/valores';
import { GradeIndicadores } from '@/ui/pagina/CartaoIndicador';
import { Icone, type NomeIcone } from '@/ui/Icone';
import { useEstreita } from '@/ui/larguras';
import { Petala } from '@/ui/Petala';
import { Surgir } from '@/ui/pagina/Surgir';
import { cores, tons, type Tom } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import type { DadosParceiro } from '../useCargaParceiro';

interface Indicador {
  /**
   * Also the React key in the grid, so two entries must not share a label.
   */
  rotulo: string;
  /**
   * Text for amounts that are already formatted, a number for counts.
   */
  valor: string | number;
  icone: NomeIcone;
  tom: Tom;
}

/** The portfolio in six figures. They come in once. */
export function Indicadores({
  indicadores,
  trial,
}: {
  indicadores: DadosParceiro['indicadores'];
  trial: number;
}) {
  // Typed to the indicator fields, so a misspelt name fails to compile. The raw value passes
  // through numeroSeguro before it is shown or formatted.
  const num = (campo: keyof typeof indicadores) => numeroSeguro(indicadores[campo]);
  // Two entries fall back with ||, which also gives way on zero: with assinaturas_ativas at 0 and
  // empresas_ativas at 4 the card shows 4. With ?? the 0 would stay.
  const itens: Indicador[] = [
    { rotulo: 'Empresas indicadas', valor: num('total_empresas'), icone: 'business-outline', tom: 'azul' },
    {
      rotulo: 'Ativas',
      valor: num('assinaturas_ativas') || num('empresas_ativas'),
      icone: 'checkmark-circle-outline',
      tom: 'verde',
    },
    { rotulo: 'Em trial', valor: trial, icone: 'time-outline', tom: 'violeta' },
    {
      rotulo: 'Aberto',
      valor: formatarMoeda(num('comissoes_abertas')),
      icone: 'hourglass-outline',
      tom: 'ambar',
    },
    { rotulo: 'Pago', valor: formatarMoeda(num('comissoes_pagas')), icone: 'cash-outline', tom: 'verde' },
    {
      rotulo: 'Clientes com comissão',
      valor: num('total_clientes') || num('total_empresas'),
      icone: 'people-outline',
      tom: 'celeste',
    },
  ];
  return (
    <Surgir duracao={520} de={0.96} tension={42}>
      <GradeIndicadores colunas={3} recuo={false} style={estilos.grade}>
        {itens.map((item) => (
          <Cartao key={item.rotulo} {...item} />
        ))}
      </GradeIndicadores>
    </Surgir>
  );
}

function Cartao({ rotulo, valor, icone, tom }: Indicador) {
  // On a narrow screen the icon loses its petal and the value takes a smaller text role, which
  // leaves more of the width to the label.
  const estreita = useEstreita();
  const { fundo, texto } = tons[tom];
  return (
    <View style={[estilos.cartao, estreita && estilos.estreito]}>
      <View style={estilos.cabeca}>
        {estreita ? (
          <Icone nome={icone} tamanho={16} cor={texto} />
        ) : (
          <Petala icone={icone} tamanho={26} tamanhoIcone={16} fundo={fundo} cor={texto} />
        )}
        <Texto papel="tecla" style={estilos.rotulo}>
          {rotulo}
        </Texto>
      </View>
      <Texto papel={estreita ? 'rotulo' : 'tituloCartao'} peso={700} encolher>
        {valor}
      </Texto>
    </View>
  );
}

/**
 * The head grows to take the spare height, so the value stays at the foot of the card when a
 * neighbour's label wraps. On narrow cards the side padding drops to 6 while top and bottom keep
 * 8.
 */
const estilos = StyleSheet.create({
  grade: { gap: 6 },
  cartao: {
    flexGrow: 1,
    padding: 8,
    borderRadius: 18,
    borderWidth: 1,
    borderColor: cores.linha,
    backgroundColor: cores.cartao,
  },
  estreito: { paddingHorizontal: 6 },
  cabeca: { flexGrow: 1, minHeight: 28, marginBottom: 3, flexDirection: 'row', alignItems: 'center', gap: 6 },
  rotulo: { flex: 1, lineHeight: 13 },
});

/*
 * Shows a client's redeemed rewards during a sale and, once one is chosen, what it takes off the
 * total. All state lives in the fechamento it is given: this code only draws its loading, error
 * and list states and sends taps back through tentarDeNovo and escolherBeneficio. The area for
 * rewards keeps a minimum height, so moving from waiting to a single reward should not shift the
 * rest of the page.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { CartaoBeneficio } from '@/components/CartaoBeneficio';
import { formatarMoeda } from '@/lib/dinheiro';
import { ligado } from '@/lib/valores';
import { emVozAlta } from '@/ui/base/plataforma';
import { Botao } from '@/ui/teclas/Botao';
import { Cartao } from '@/ui/pagina/Cartao';
import { useTextoGrande } from '@/ui/larguras';
import { LinhaValor } from '@/ui/pagina/LinhaValor';
import { Rodinha } from '@/ui/Rodinha';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { descricaoBeneficioProdutoVenda, tipoDoBeneficio } from './beneficios';
import type { Fechamento } from './useFechamento';

/** The rewards that the client has redeemed, to be used on these products. */
export function CaixaFidelidade({ fechamento }: { fechamento: Fechamento }) {
  const { textos, escolhido } = fechamento;
  // A minimum, not a fixed height: several rewards still make the box grow.
  const minHeight = useAlturaDoBeneficio();
  return (
    <Cartao titulo={textos.tituloFidelidade} apoio={textos.apoioFidelidade}>
      <View style={estilos.caixa}>
        <View style={[estilos.beneficios, { minHeight }]}>
          <Beneficios fechamento={fechamento} />
        </View>
        {escolhido && (
          <View>
            <LinhaValor rotulo={textos.subtotal} valor={formatarMoeda(fechamento.subtotal)} />
            <LinhaValor rotulo="Fidelidade" valor={`- ${formatarMoeda(fechamento.desconto)}`} />
            <LinhaValor forte rotulo="Total a pagar" valor={formatarMoeda(fechamento.totalAPagar)} />
          </View>
        )}
        <Texto papel="dica">{textos.notaFidelidade}</Texto>
      </View>
    </Cartao>
  );
}

/** What is said before there is a benefit is as high as one, so that what lies below stays where it is. */
function useAlturaDoBeneficio(): number {
  const { fontScale } = useWindowDimensions();
  // Large texts take a line more.
  const textos = useTextoGrande() ? 90 : 70;
  // The part for texts grows with the system's font scale, but no further than 1.25, while the 20
  // stays fixed. At scale 1 with normal texts this gives 20 + 70 = 90; at 1.5 the 70 counts as
  // 87.5, which gives 107.5.
  return 20 + textos * Math.min(fontScale, 1.25);
}

/**
 * The order of the tests matters. Loading comes first, so an old error is not shown during a new
 * try, and the error comes before the empty list, so a failed read is not reported as a client
 * without rewards.
 */
function Beneficios({ fechamento }: { fechamento: Fechamento }) {
  const { beneficios, carregando, erro, textos } = fechamento;
  if (carregando) {
    return (
      <View {...emVozAlta} style={estilos.espera}>
        <Rodinha tamanho={20} />
        <Texto papel="apoio">Validando benefícios...</Texto>
      </View>
    );
  }
  if (erro) {
    return (
      <View {...emVozAlta} style={estilos.espera}>
        <Texto papel="apoio" cor={cores.textoErro} style={estilos.textos}>
          {erro}
        </Texto>
        <Botao variante="link" texto="Tentar novamente" aoTocar={fechamento.tentarDeNovo} />
      </View>
    );
  }
  if (!beneficios.length) {
    return (
      <View style={estilos.espera}>
        <Texto papel="apoio" style={estilos.textos}>
          Este cliente não possui recompensa de produto resgatada.
        </Texto>
      </View>
    );
  }
  // A reward without resgate_id gets a key from its position, which keeps keys distinct within the
  // list. The title falls back on the type when the reward has no name.
  return beneficios.map((beneficio, i) => {
    const tipo = tipoDoBeneficio(beneficio);
    // Rewards that do not apply stay in the list, marked as out of use, and give their reason in
    // place of the description.
    const elegivel = ligado(beneficio.elegivel);
    // Compared by identity: the chosen reward has to be the very object from this list, since a
    // copy with the same fields would not be marked.
    const escolhido = beneficio === fechamento.escolhido;
    return (
      <CartaoBeneficio
        key={beneficio.resgate_id ?? `sem-id-${i}`}
        tipo={tipo}
        titulo={beneficio.recompensa_nome || tipo}
        descricao={
          elegivel
            ? descricaoBeneficioProdutoVenda(beneficio)
            : beneficio.motivo_inelegivel || textos.inelegivel
        }
        situacao={escolhido ? 'SELECIONADO' : elegivel ? 'DISPONÍVEL' : 'NÃO APLICÁVEL'}
        escolhido={escolhido}
        semUso={!elegivel}
        aoTocar={() => fechamento.escolherBeneficio(beneficio)}
      />
    );
  });
}

/**
 * espera grows to fill the minimum height, which centres its message there. The minWidth of 0 in
 * textos lets a long error wrap instead of pushing the retry link out of the row.
 */
const estilos = StyleSheet.create({
  caixa: { gap: 8 },
  beneficios: { gap: 8 },
  espera: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  textos: { flex: 1, minWidth: 0 },
});

import { StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { ligado } from '@/lib/valores';
import type { BeneficioFidelidade } from '@/services/admin/fidelidade';
import { Botao } from '@/ui/Botao';
import { Cartao } from '@/ui/Cartao';
import { Etiqueta } from '@/ui/Etiqueta';
import { LinhaValor } from '@/ui/LinhaValor';
import { Rodinha } from '@/ui/Rodinha';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/Toque';

import { descricaoBeneficioProdutoVenda, tipoDoBeneficio } from './beneficios';
import type { Fechamento } from './useFechamento';

/** The rewards that the client has redeemed, to be used on these products. */
export function CaixaFidelidade({ fechamento }: { fechamento: Fechamento }) {
  const { textos, escolhido } = fechamento;
  return (
    <Cartao titulo={textos.tituloFidelidade} apoio={textos.apoioFidelidade}>
      <View style={estilos.caixa}>
        <Beneficios fechamento={fechamento} />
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

function Beneficios({ fechamento }: { fechamento: Fechamento }) {
  const { beneficios, carregando, erro, textos } = fechamento;
  if (carregando) {
    return (
      <View accessibilityLiveRegion="polite" style={estilos.espera}>
        <Rodinha tamanho={20} />
        <Texto papel="apoio">Validando benefícios...</Texto>
      </View>
    );
  }
  if (erro) {
    return (
      <View accessibilityLiveRegion="polite" style={estilos.espera}>
        <Texto papel="apoio" cor={cores.textoErro} style={estilos.textos}>
          {erro}
        </Texto>
        <Botao variante="link" texto="Tentar novamente" aoTocar={fechamento.tentarDeNovo} />
      </View>
    );
  }
  if (!beneficios.length) {
    return <Texto papel="apoio">Este cliente não possui recompensa de produto resgatada.</Texto>;
  }
  return beneficios.map((beneficio, i) => (
    <Beneficio
      key={beneficio.resgate_id ?? `sem-id-${i}`}
      beneficio={beneficio}
      escolhido={beneficio === fechamento.escolhido}
      semUso={textos.inelegivel}
      aoTocar={() => fechamento.escolherBeneficio(beneficio)}
    />
  ));
}

interface PropsBeneficio {
  beneficio: BeneficioFidelidade;
  escolhido: boolean;
  /** Why it can't be used, where the server gives no reason. */
  semUso: string;
  aoTocar: () => void;
}

function Beneficio({ beneficio, escolhido, semUso, aoTocar }: PropsBeneficio) {
  const elegivel = ligado(beneficio.elegivel);
  const tipo = tipoDoBeneficio(beneficio);
  const nome = beneficio.recompensa_nome || tipo;
  const descricao = elegivel
    ? descricaoBeneficioProdutoVenda(beneficio)
    : beneficio.motivo_inelegivel || semUso;
  const situacao = escolhido ? 'SELECIONADO' : elegivel ? 'DISPONÍVEL' : 'NÃO APLICÁVEL';
  return (
    <Toque
      papel="checkbox"
      rotulo={`${nome}, ${descricao}`}
      marcado={escolhido}
      desabilitado={!elegivel}
      onPress={aoTocar}
      style={[estilos.beneficio, escolhido && estilos.escolhido, !elegivel && estilos.semUso]}
    >
      <View style={estilos.textos}>
        <Texto papel="dica">{tipo}</Texto>
        <Texto papel="rotulo">{nome}</Texto>
        <Texto papel="apoio">{descricao}</Texto>
      </View>
      <Etiqueta texto={situacao} tom={escolhido ? 'petroleo' : 'cinza'} />
    </Toque>
  );
}

const estilos = StyleSheet.create({
  caixa: { gap: 8 },
  espera: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10 },
  textos: { flex: 1, minWidth: 0 },
  beneficio: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 18,
    borderWidth: 2,
    borderColor: cores.linhaChip,
    backgroundColor: cores.cartao,
  },
  escolhido: { borderColor: cores.linhaEscolhido, backgroundColor: cores.escolhido },
  semUso: { backgroundColor: cores.fundo },
});

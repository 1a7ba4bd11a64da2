import { View } from 'react-native';

import { ComposicaoPagamento } from '@/components/pagamento/ComposicaoPagamento';
import { NaMaquina } from '@/components/pagamento/NaMaquina';
import { TotaisPagamento } from '@/components/pagamento/TotaisPagamento';
import { valorDaLinha } from '@/components/pagamento/pagamentos';
import { formatarMoeda } from '@/lib/dinheiro';
import type { RegraPagamento } from '@/services/admin/empresa';
import { Cartao } from '@/ui/pagina/Cartao';
import { Etiqueta } from '@/ui/pagina/Etiqueta';
import { LinhaValor } from '@/ui/pagina/LinhaValor';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';

import { formaDeProduto } from '../vendas';
import { CabecaEtapa } from './Moldura';
import { opcoesPagamento } from './pagamento';
import type { Fechamento } from './useFechamento';

interface Props {
  fechamento: Fechamento;
  regras: readonly RegraPagamento[] | null;
}

/** How the client paid; nothing to ask where loyalty covers it all. */
export function EtapaPagamento({ fechamento, regras }: Props) {
  const { textos, coberto, linhas, totalAPagar } = fechamento;
  const opcoes = opcoesPagamento(textos);
  return (
    <View style={{ gap: 10 }}>
      <CabecaEtapa
        numero={3}
        titulo="Como o cliente pagou?"
        apoio={coberto ? textos.coberto : textos.dividir}
      />
      {coberto ? (
        <>
          <Cartao
            titulo="Cortesia · Fidelidade"
            apoio={textos.cortesia}
            aoLado={<Etiqueta texto="SELECIONADO" tom="petroleo" />}
          />
          <TotaisPagamento linhas={linhas} saldo={totalAPagar} opcoes={opcoes} />
        </>
      ) : (
        <ParteFormulario nome="pagamentos" valor={linhas} folga={6}>
          <ComposicaoPagamento
            linhas={linhas}
            saldo={totalAPagar}
            regras={regras}
            opcoes={opcoes}
            aoMudar={fechamento.mudarLinhas}
          />
        </ParteFormulario>
      )}
    </View>
  );
}

/** The payment in the review. */
export function CartaoPagamentos({ fechamento: { coberto, linhas }, regras }: Props) {
  return (
    <Cartao sobretitulo="Pagamento">
      {coberto && <LinhaValor icone="gift-outline" rotulo="Cortesia · Fidelidade" valor={formatarMoeda(0)} />}
      {linhas.map((linha) => {
        const { id, forma_pagamento: forma, parcelas } = linha;
        const { label, icon } = formaDeProduto(forma);
        return (
          <LinhaValor
            key={id}
            icone={icon}
            rotulo={forma === 'cartao_credito' ? `${label} · ${parcelas}x` : label}
            valor={formatarMoeda(valorDaLinha(linha))}
          />
        );
      })}
      <NaMaquina linhas={linhas} regras={regras} porFracao />
    </Cartao>
  );
}

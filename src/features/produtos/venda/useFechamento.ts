import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import type { LinhasPagamento } from '@/components/pagamento/pagamentos';
import { useTentarDeNovo } from '@/components/tela/useTentarDeNovo';
import { pausar } from '@/lib/consultas';
import { lerDinheiro, numeroParaValorTexto } from '@/lib/dinheiro';
import { textoFalha } from '@/lib/falhas';
import { comoLista } from '@/lib/valores';
import type { BeneficioFidelidade } from '@/services/admin/fidelidade';
import {
  buscarBeneficiosFidelidadeProdutosAdminMobile,
  type ItemVendaProduto,
} from '@/services/admin/produtos';
import { foiRecusada } from '@/services/nucleo/moduloApi';

import { beneficioEscolhido, calcularTotais } from './beneficios';
import { montarPagamento, validarPagamento } from './pagamento';
import type { TextosPagamento } from './textos';

interface Opcoes {
  acesso: { slug: string; token: string };
  textos: TextosPagamento;
  subtotal: number;
  /** 0 where nobody is registered, and no reward can be used. */
  clienteId: number;
  itens: readonly ItemVendaProduto[];
}

const SEM_BENEFICIOS: readonly BeneficioFidelidade[] = [];

/** How a sale or an order is settled: the client's rewards, what is left to pay, and how it is paid. */
export function useFechamento({ acesso: { slug, token }, textos, subtotal, clienteId, itens }: Opcoes) {
  const [resgateId, setResgateId] = useState<number | null>(null);
  const [linhas, setLinhas] = useState<LinhasPagamento>([]);

  const tentarDeNovo = useTentarDeNovo();
  const ativa = clienteId > 0;
  const vendidos = itens.filter(({ produto_id: id, quantidade }) => id > 0 && quantidade > 0);
  const consulta = useQuery({
    queryKey: ['produtos', 'fidelidade', clienteId, { slug, token, vendidos, pausa: textos.pausa }] as const,
    enabled: ativa,
    queryFn: async ({ signal }): Promise<readonly BeneficioFidelidade[]> => {
      if (!(await pausar(textos.pausa, signal))) return SEM_BENEFICIOS;
      const pedido = { cliente_id: clienteId, itens: vendidos };
      return comoLista((await buscarBeneficiosFidelidadeProdutosAdminMobile(slug, token, pedido)).beneficios);
    },
    // What this client was offered counts until the new answer is there.
    placeholderData: (antes, anterior) => (anterior?.queryKey[2] === clienteId ? antes : undefined),
    gcTime: 0,
  });
  const beneficios = (ativa && consulta.data) || SEM_BENEFICIOS;
  const carregando = ativa && consulta.isFetching;
  const escolhido = beneficioEscolhido(beneficios, resgateId);
  const totais = calcularTotais(subtotal, escolhido);

  // A reward that no longer applies is let go for good, and what loyalty covers needs no payment.
  if (resgateId !== null && !escolhido && !carregando) setResgateId(null);
  if (totais.coberto && linhas.length) setLinhas([]);

  const { totalAPagar } = totais;

  return {
    textos,
    ...totais,
    beneficios,
    escolhido,
    carregando,
    erro:
      ativa && consulta.isLoadingError
        ? textoFalha(consulta.error, 'Não foi possível consultar a Fidelidade deste cliente.')
        : null,
    tentarDeNovo: () => void tentarDeNovo(consulta),
    /** The discount of the chosen reward is being worked out again. */
    recalculando: carregando && resgateId !== null,
    linhas: totais.coberto ? [] : linhas,
    mudarLinhas: setLinhas,
    /** An emptied payment takes the total again when the step is opened anew. */
    completar: () =>
      setLinhas((antes) =>
        totalAPagar > 0 && antes.every(({ valor }) => (lerDinheiro(valor) ?? 0) === 0)
          ? antes.map((linha, i) => (i ? linha : { ...linha, valor: numeroParaValorTexto(totalAPagar) }))
          : antes,
      ),
    /** Takes a reward, or lets it go: what is to be paid changes, and is entered anew. */
    escolherBeneficio: (beneficio: BeneficioFidelidade) => {
      setResgateId(beneficio === escolhido ? null : Number(beneficio.resgate_id));
      setLinhas([]);
    },
    limpar: () => {
      setResgateId(null);
      setLinhas([]);
    },
    /** Sends the sale. It may be refused for its reward, which a colleague has used meanwhile: that is read again. */
    enviar: async <R>(chamar: () => Promise<R>): Promise<R> => {
      try {
        return await chamar();
      } catch (falha) {
        if (escolhido && foiRecusada(falha)) void consulta.refetch();
        throw falha;
      }
    },
    validar: () => validarPagamento(linhas, totalAPagar, textos),
    montar: () => montarPagamento(linhas, totalAPagar, escolhido && Number(escolhido.resgate_id)),
  };
}

export type Fechamento = ReturnType<typeof useFechamento>;

/*
 * Lets the user search the services, narrow them by category and tap the one wanted. Search text
 * and category live in the booking's `estado`; each render filters the catalogue from them, and
 * what a tap on a row does is left to the caller through `aoTocar`. Where the catalogue is absent,
 * a failure with a retry takes the place of the list.
 */
import { useDeferredValue } from 'react';
import { View } from 'react-native';

import { comoLista } from '@/lib/valores';
import { LinhaServico } from '@/components/LinhaServico';
import { Rolantes } from '@/components/Rolantes';
import { dataParaISO } from '@/lib/datas';
import { contar } from '@/lib/texto';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import type { Servico } from '@/services/admin/catalogo';
import { textoPrecoDuracao } from '@/services/precoServico';
import { Busca } from '@/ui/campos/Busca';
import { Cartao } from '@/ui/pagina/Cartao';
import { Chips } from '@/ui/escolhas/Chips';
import { EstadoFalha } from '@/ui/pagina/EstadoFalha';
import { espaco } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { creditosDoServico } from './pacotes';
import { categoriasDosServicos, categoriaServico, filtrarServicos, TODAS_CATEGORIAS } from './servicos';
import type { Novo } from './useNovoAgendamento';

export function ListaServicos({ novo, aoTocar }: { novo: Novo; aoTocar: (servico: Servico) => void }) {
  const { contexto, estado, enviar, pacotes, resumo } = novo;
  // The field shows `estado.buscaServico` at once, while the filter runs on this deferred copy, so
  // a long list doesn't hold up typing. For a moment the rows may still belong to the previous
  // text.
  const busca = useDeferredValue(estado.buscaServico);
  const servicos = comoLista(contexto.servicos);
  const achados = filtrarServicos(servicos, estado.categoria, busca);
  // The price text goes by the day in `estado.agora`, the credits further down by `contexto.hoje`.
  const hojeReal = dataParaISO(estado.agora);
  const categorias = [
    { valor: TODAS_CATEGORIAS, texto: 'Todas as categorias' },
    ...categoriasDosServicos(servicos).map((nome) => ({ valor: nome, texto: nome })),
  ];

  // Stands above the early return because hooks must run in the same order in each render. An
  // empty catalogue gets past the check below, and ends at “Nenhum serviço encontrado.”
  const [reler, relendo] = useAcaoUnica(contexto.recarregar);
  if (!contexto.servicos) {
    return (
      <EstadoFalha
        titulo="Não foi possível carregar os serviços"
        aoTentar={() => void reler()}
        tentando={relendo}
      />
    );
  }
  return (
    <View style={{ gap: 8 }}>
      <Texto papel="rotulo">Serviço</Texto>
      <Busca
        valor={estado.buscaServico}
        aoMudar={(texto) => enviar({ tipo: 'buscaServico', texto })}
        dica="Buscar serviço"
      />
      <Chips
        opcoes={categorias}
        escolhido={estado.categoria}
        aoEscolher={(categoria) => enviar({ tipo: 'categoria', categoria })}
        style={{ marginHorizontal: -espaco.tela }}
      />
      {achados.length === 0 ? (
        <Texto papel="apoio">Nenhum serviço encontrado.</Texto>
      ) : (
        <Cartao style={{ padding: 6 }}>
          <Rolantes
            itens={achados}
            altura={196}
            busca={estado.categoria === TODAS_CATEGORIAS ? busca : `${estado.categoria} ${busca}`}
            escolhidos={[resumo.principal]}
          >
            {(servico, id) => {
              // Without a known client there is nobody whose credits could count, and 0 leaves the
              // mark out.
              const creditos = resumo.clienteId ? creditosDoServico(pacotes.lista, id, contexto.hoje) : 0;
              // With 0 credits the spread adds nothing, which gives two parts and one separator;
              // with 2 there is a third part that starts with ✦.
              const partes = [
                categoriaServico(servico),
                textoPrecoDuracao(servico, hojeReal),
                ...(creditos > 0 ? [`✦ ${contar(creditos, 'crédito')}`] : []),
              ];
              return (
                <LinhaServico
                  servico={servico}
                  detalhe={partes.join(' · ')}
                  escolhido={estado.servicos.includes(id)}
                  principal={resumo.principal === id}
                  aoTocar={() => aoTocar(servico)}
                />
              );
            }}
          </Rolantes>
        </Cartao>
      )}
    </View>
  );
}

/*
 * Shows one professional's results: name, number of appointments, consolidated income, four
 * smaller figures and up to three of the most booked items. The row may carry the same information
 * under different field names, so the card first settles on one value for the items and one for
 * the concluded count, then draws from those.
 */
import { StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { comoLista, numeroSeguro } from '@/lib/valores';
import type { LinhaProfissional } from '@/services/admin/financeiro';
import { Cartao } from '@/ui/pagina/Cartao';
import { LinhaValor } from '@/ui/pagina/LinhaValor';
import { Texto } from '@/ui/Texto';

import { SemNada } from '../SemNada';
import { CabecaCartao, FigurasCartao } from './CabecaCartao';

export function CartaoProfissional({ linha }: { linha: LinhaProfissional }) {
  // The first truthy field wins and the rest are ignored, so the order is a ranking of preference.
  // An empty array is truthy and also ends the search. The cut to three comes after comoLista, so
  // a longer list never reaches the card.
  const itens = comoLista(
    linha.top_servicos ||
      linha.servicos_top ||
      linha.servicos_mais_agendados ||
      linha.top_3_servicos ||
      linha.topServicos,
  ).slice(0, 3);
  // With `||` a 0 moves on to the next name: 0, then 7, gives 7. If none holds a count,
  // numeroSeguro below still receives the last value.
  const concluidos = linha.qtd_concluidos || linha.concluidos || linha.total_concluidos;
  return (
    <Cartao elevado>
      <CabecaCartao
        nome={linha.nome || 'Profissional'}
        apoio={`${numeroSeguro(linha.quantidade)} atendimento(s)`}
        valor={linha.entrada_consolidada}
      />
      <FigurasCartao
        figuras={[
          { rotulo: 'Concluído', valor: String(numeroSeguro(concluidos)) },
          { rotulo: 'Previsto', valor: formatarMoeda(numeroSeguro(linha.valor_previsto)) },
          { rotulo: 'Cancelado', valor: formatarMoeda(numeroSeguro(linha.valor_cancelado)), perdido: true },
          { rotulo: 'Ticket', valor: formatarMoeda(numeroSeguro(linha.ticket_medio)) },
        ]}
      />
      {itens.length ? (
        <View style={estilos.itens}>
          <Texto papel="rotulo">Top itens mais agendados</Texto>
          {itens.map((item, i) => (
            <LinhaValor
              key={i}
              rotulo={`${i + 1}. ${item.nome || item.servico_nome || 'Item'}`}
              valor={`${numeroSeguro(item.quantidade || item.total || item.agendamentos)} agendamento(s)`}
            />
          ))}
        </View>
      ) : (
        <SemNada icone="pricetag-outline" texto="Top itens ainda não disponível para este profissional." />
      )}
    </Cartao>
  );
}

const estilos = StyleSheet.create({ itens: { marginTop: 10 } });

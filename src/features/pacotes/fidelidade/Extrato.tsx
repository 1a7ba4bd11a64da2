/*
 * Shows one client's point movements for a chosen period in a list window, with three totals above
 * the rows. A tapped chip sets the requested period, the query runs for it, and its answer is
 * copied into a second state together with that period. Totals, rows and the marked chip are drawn
 * from that copy, so they change together and survive a request that fails. While a fetch runs the
 * rows are withheld and a spinner takes their place.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTentarDeNovo } from '@/components/tela/useTentarDeNovo';
import { textoFalha } from '@/lib/falhas';
import type {
  ClienteFidelidade,
  ExtratoFidelidade,
  MovimentoFidelidade,
  PeriodoFidelidade,
} from '@/services/admin/fidelidade';
import { emVozAlta } from '@/ui/base/plataforma';
import { Cartao } from '@/ui/pagina/Cartao';
import { Chips } from '@/ui/escolhas/Chips';
import { EstadoFalha } from '@/ui/pagina/EstadoFalha';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { FaixaMensagem } from '@/ui/pagina/FaixaMensagem';
import { Figura } from '@/ui/pagina/Figura';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { JanelaLista } from '@/ui/janelas/JanelaLista';
import { Petala } from '@/ui/Petala';
import { Pilha } from '@/ui/pagina/Pilha';
import { Rodinha } from '@/ui/Rodinha';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { useExtratoFidelidade, type Quem } from '../consultas';
import { formatarDataHoraCompacta, inteiro, pontos } from '../conversoes';
import { grupoDoMovimento, PERIODOS } from './pontos';

interface Props {
  janela: PropsJanela;
  acesso: Quem;
  cliente: ClienteFidelidade;
}

/** Everything that moved a client's points, by period. */
export function Extrato({ janela, acesso, cliente }: Props) {
  // The period asked for. It can run ahead of the one on screen, which is held in lido, until the
  // answer arrives or for as long as the request fails.
  const [pedido, setPedido] = useState<PeriodoFidelidade>('mes_atual');
  // A touched period is nothing to lose.
  const tentarDeNovo = useTentarDeNovo({ semPerda: true });
  const consulta = useExtratoFidelidade(acesso, cliente.id, pedido);
  // What stands here gives way only to a period that was read.
  const [lido, setLido] = useState<{ periodo: PeriodoFidelidade; extrato: ExtratoFidelidade } | null>(null);
  // State is set during render, so React renders again at once without showing the outdated copy.
  // The identity check ends the loop: on the next pass the data is already lido.extrato. Missing
  // data leaves the earlier reading in place.
  if (consulta.data && consulta.data !== lido?.extrato) setLido({ periodo: pedido, extrato: consulta.data });
  const extrato = lido?.extrato;
  // Stays empty while a fetch runs, so a retry takes the old message away and lets the spinner
  // show.
  const falha =
    consulta.isError && !consulta.isFetching
      ? textoFalha(consulta.error, 'Erro ao carregar histórico de fidelidade.')
      : '';
  // A dash means nothing has been read yet. A total of 0 is a real figure and keeps its sign.
  const total = (valor: number | undefined, sinal = '') =>
    valor === undefined ? '—' : `${sinal}${pontos(inteiro(valor))}`;

  // Compares with the requested period, not the marked chip. If mes_atual is on screen and another
  // period fails, the chip stays on mes_atual; tapping the failed one again equals pedido and
  // retries, while tapping mes_atual requests it anew. Repeating a period that was read and has
  // rows does nothing.
  function trocarPeriodoHistoricoFidelidade(novo: PeriodoFidelidade) {
    if (novo !== pedido) setPedido(novo);
    else if (falha || !extrato?.movimentos.length) void tentarDeNovo(consulta);
  }

  // A failure has two faces. With no earlier reading it fills the empty list and offers a retry;
  // with one, a banner stands above the old totals and rows. Movements without an id are keyed by
  // position, such as "m4", so keys don't collide on a missing value.
  return (
    <JanelaLista
      janela={janela}
      sobretitulo="FIDELIDADE"
      titulo="Histórico do cliente"
      quem={cliente.nome ?? ''}
      data={(!consulta.isFetching && extrato?.movimentos) || []}
      keyExtractor={(movimento, i) => String(movimento.id ?? `m${i}`)}
      ListHeaderComponent={
        <Pilha espacamento={12} style={{ paddingTop: 12, paddingBottom: 10 }}>
          {lido && falha !== '' && <FaixaMensagem tipo="error" texto={falha} />}
          <View style={estilos.totais}>
            <Figura rotulo="MOVIMENTAÇÕES" valor={total(extrato?.total_movimentos)} style={estilos.total} />
            <Figura rotulo="CRÉDITOS" valor={total(extrato?.total_creditos, '+')} style={estilos.creditos} />
            <Figura rotulo="DÉBITOS" valor={total(extrato?.total_debitos, '-')} style={estilos.debitos} />
          </View>
        </Pilha>
      }
      ListEmptyComponent={
        <Pilha>
          {consulta.isFetching ? (
            <View {...emVozAlta} style={estilos.espera}>
              <Rodinha tamanho={28} />
              <Texto papel="apoio">Carregando histórico...</Texto>
            </View>
          ) : falha && !lido ? (
            <EstadoFalha texto={falha} aoTentar={() => void tentarDeNovo(consulta)} />
          ) : (
            <EstadoVazio
              icone="time-outline"
              titulo="Nenhuma movimentação"
              texto="Não há movimentações de fidelidade no período selecionado."
            />
          )}
        </Pilha>
      }
      renderItem={({ item }) => <LinhaMovimento movimento={item} />}
    >
      <Chips
        opcoes={PERIODOS}
        escolhido={lido?.periodo ?? pedido}
        aoEscolher={trocarPeriodoHistoricoFidelidade}
        style={{ marginTop: 10, marginBottom: 12 }}
      />
    </JanelaLista>
  );
}

function LinhaMovimento({ movimento }: { movimento: MovimentoFidelidade }) {
  // The sign of this number picks both prefix and colour: 30 gets a plus and green, -30 gets no
  // added sign and the error colour, and 0 counts as positive.
  const quantos = inteiro(movimento.pontos);
  const { icone, tom } = grupoDoMovimento(movimento.tipo);
  return (
    <Cartao elevado style={estilos.movimento}>
      <Petala icone={icone} fundo={tons[tom].fundo} cor={tons[tom].texto} />
      <View style={estilos.textos}>
        <Texto papel="rotulo" linhas={2}>
          {movimento.titulo || 'Movimentação'}
        </Texto>
        {movimento.subtitulo ? (
          <Texto papel="apoio" linhas={2}>
            {movimento.subtitulo}
          </Texto>
        ) : null}
        <Texto papel="dica">{formatarDataHoraCompacta(movimento.criado_em)}</Texto>
      </View>
      <Texto papel="tituloSecao" cor={quantos < 0 ? cores.textoErro : tons.verde.texto}>
        {`${quantos < 0 ? '' : '+'}${pontos(quantos)}`}
      </Texto>
    </Cartao>
  );
}

/**
 * In a row, textos takes the width left over, which keeps the points at the right edge.
 */
const estilos = StyleSheet.create({
  totais: { flexDirection: 'row', gap: 8 },
  total: { flexGrow: 1.5, backgroundColor: cores.cartao },
  creditos: { backgroundColor: tons.verde.fundo },
  debitos: { backgroundColor: tons.vermelho.fundo },
  espera: { alignItems: 'center', gap: 10, paddingVertical: 32 },
  movimento: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  textos: { flex: 1, minWidth: 0 },
});

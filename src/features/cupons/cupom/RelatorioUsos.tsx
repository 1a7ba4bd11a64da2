/*
 * Shows the uses of one coupon in a list window, fetched with React Query when the component
 * mounts. The query result drives the empty slot of the list, which tells failure, no uses and
 * loading apart. Once rows exist, `LinhaUso` draws each of them, with its wording taken from
 * `linhaDoUso` and `estadoDoUso`.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import { useTentarDeNovo } from '@/components/tela/useTentarDeNovo';
import { textoFalha } from '@/lib/falhas';
import { comoLista, ligado } from '@/lib/valores';
import { listarUsosCupom, moedaCupom, type Cupom, type UsoCupom } from '@/services/cupons';
import { Cartao } from '@/ui/pagina/Cartao';
import { EsqueletoLista } from '@/ui/pagina/Esqueleto';
import { EstadoFalha } from '@/ui/pagina/EstadoFalha';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { JanelaLista } from '@/ui/janelas/JanelaLista';
import { Pilha } from '@/ui/pagina/Pilha';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { estadoDoUso, linhaDoUso } from './regras';

/**
 * Whatever is left after `cupom` and `acesso` are taken out goes to the list window as its
 * `janela` props.
 */
interface Props extends PropsJanela {
  cupom: Cupom;
  acesso: { slug: string; token: string };
}

/** Every booking that used a coupon. */
export function RelatorioUsos({ cupom, acesso, ...janela }: Props) {
  const { slug, token } = acesso;
  const tentarDeNovo = useTentarDeNovo();
  // Slug, token and coupon id are all in the key, so one coupon's uses can't appear under another.
  // With `gcTime: 0` the result is dropped once nothing observes it, and reopening the report
  // starts from the skeleton.
  const { data, error, isFetching, refetch } = useQuery({
    queryKey: ['cupons', 'usos', slug, token, cupom.id],
    queryFn: async () => comoLista((await listarUsosCupom(slug, token, cupom.id)).usos),
    gcTime: 0,
  });
  // `data ?? []` makes loading look like an empty list, so the empty slot has to test the query
  // itself. An empty array is truthy and gets the "not used" message; undefined data gets the
  // skeleton. If a refetch fails while rows are held, the rows stay and the failure isn't shown.
  return (
    <JanelaLista<UsoCupom>
      janela={janela}
      sobretitulo="RELATÓRIO DE USO"
      titulo={`Cupom ${cupom.codigo}`}
      data={data ?? []}
      keyExtractor={({ id }) => String(id)}
      contentContainerStyle={estilos.lista}
      ListEmptyComponent={
        <Pilha>
          {error ? (
            <EstadoFalha
              texto={textoFalha(error, 'Erro ao carregar os usos.')}
              aoTentar={() => void tentarDeNovo({ error, refetch })}
              tentando={isFetching}
            />
          ) : data ? (
            <EstadoVazio icone="receipt-outline" titulo="Este cupom ainda não foi usado." />
          ) : (
            <EsqueletoLista />
          )}
        </Pilha>
      }
      renderItem={({ item }) => <LinhaUso uso={item} />}
    />
  );
}

function LinhaUso({ uso }: { uso: UsoCupom }) {
  // A returned use keeps its amount, but struck through and on the inactive card colour.
  const devolvido = ligado(uso.devolvido);
  return (
    <Cartao elevado style={[estilos.uso, devolvido && estilos.devolvido]}>
      <View style={estilos.textos}>
        <Texto papel="rotulo" peso={700}>
          {uso.cliente_nome || 'Cliente'}
        </Texto>
        <Texto papel="apoio">{linhaDoUso(uso)}</Texto>
      </View>
      <View style={estilos.valores}>
        <Texto
          papel="rotulo"
          peso={700}
          cor={devolvido ? cores.apoio : tons.esmeralda.texto}
          style={devolvido && estilos.riscado}
        >
          {`-${moedaCupom(uso.desconto)}`}
        </Texto>
        <Texto papel="apoio">{estadoDoUso(uso)}</Texto>
      </View>
    </Cartao>
  );
}

/**
 * `minWidth: 0` lets a long name shrink inside the row, and the 40% cap keeps the amounts from
 * squeezing it.
 */
const estilos = StyleSheet.create({
  lista: { paddingTop: 12 },
  uso: { flexDirection: 'row', gap: 12 },
  devolvido: { backgroundColor: cores.cartaoInativo },
  textos: { flex: 1, minWidth: 0 },
  valores: { alignItems: 'flex-end', maxWidth: '40%' },
  riscado: { textDecorationLine: 'line-through' },
});

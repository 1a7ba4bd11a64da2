/*
 * Builds a run of titled sections from one dashboard, each a `Lista` that puts its rows in a
 * single card or shows its own text when there are none. The helpers of `./resumo` pick and word
 * the data; `linhasRanking` turns the four rankings into rows, while birthdays and pending sales
 * are cut to a maximum and mapped in place. These rows are drawn by `Linha`, and the summary
 * sentences have a simpler layout of their own. Nothing is fetched or kept here: all of it follows
 * from the props.
 */
import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { DashboardAdmin } from '@/services/admin/painel';
import { Cartao } from '@/ui/Cartao';
import { Foto } from '@/ui/Foto';
import { Icone, type NomeIcone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { Pilha } from '@/ui/Pilha';
import { Pilula } from '@/ui/Pilula';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { TituloSecao } from '@/ui/TituloSecao';
import { Toque } from '@/ui/Toque';

import { formatarData, formatarTelefone } from './formatos';
import type { Figuras } from './indicadores';
import {
  frasesResumo,
  linhaVendaPendente,
  topClientes,
  topProdutos,
  topProfissionais,
  topServicos,
  vendasPendentes,
  type LinhaRanking,
} from './resumo';

/**
 * The most birthdays that are listed: with 12 in the period, the first 9 show in the order the
 * dashboard gives them, and nothing says that 3 more exist.
 */
const ANIVERSARIANTES = 9;
const VENDAS = 6;

/**
 * What `Lista` hands on to `TituloSecao` untouched, by spreading whatever is left once `vazio` and
 * `children` are taken out.
 */
type Cabeca = { sobretitulo: string; titulo: string; apoio: string; icone: NomeIcone };

/** A section whose rows share one card. */
function Lista({ vazio, children, ...cabeca }: Cabeca & { vazio: string; children: ReactNode[] }) {
  // Each section passes one mapped array as its only child, so `children` is that array and a
  // length of 0 means no rows. A second child beside it would wrap the array in another, the
  // length would be at least 2, and the empty text would never show.
  return (
    <>
      <TituloSecao {...cabeca} />
      <Pilha>
        <Cartao style={estilos.cartao}>
          {children.length ? (
            children
          ) : (
            <Texto papel="apoio" style={estilos.vazio}>
              {vazio}
            </Texto>
          )}
        </Cartao>
      </Pilha>
    </>
  );
}

type LinhaProps = {
  antes: ReactNode;
  nome: string;
  /**
   * Each text is also its React key, so the lines of one row have to differ from each other.
   */
  linhas: string[];
  depois?: ReactNode;
  /**
   * The divider is a row's top border, so the first row goes without: three rows get two dividers,
   * and none touches the card's edge.
   */
  primeira: boolean;
};

function Linha({ antes, nome, linhas, depois, primeira }: LinhaProps) {
  return (
    <View style={[estilos.linha, !primeira && estilos.divisa]}>
      {antes}
      <View style={estilos.textos}>
        <Texto papel="rotulo" linhas={1}>
          {nome}
        </Texto>
        {linhas.map((linha) => (
          <Texto key={linha} papel="apoio" linhas={2}>
            {linha}
          </Texto>
        ))}
      </View>
      {depois}
    </View>
  );
}

/**
 * Stands in the row's `Foto` as its initials: " ana" gives "A", and a name that is empty or only
 * spaces gives "#".
 */
const inicial = (nome: string) => nome.trim().charAt(0).toUpperCase() || '#';

/**
 * Both parts are optional, and are tested by truth: an empty `valor` draws nothing, and neither
 * would a `posicao` of 0. That is why `linhasRanking` counts from 1, passing `i + 1`, so its first
 * row shows "#1". The place is the row's index, so it is right only while the items come already
 * sorted.
 */
const Lado = ({ valor, posicao }: { valor?: string; posicao?: number }) => (
  <View style={estilos.lado}>
    {valor ? (
      <Texto papel="rotulo" encolher>
        {valor}
      </Texto>
    ) : null}
    {posicao ? <Pilula texto={`#${posicao}`} /> : null}
  </View>
);

/** `valorNoTexto` writes the amount below the name, where it is a sentence. */
const linhasRanking = (itens: LinhaRanking[], valorNoTexto = false, icone?: NomeIcone) =>
  itens.map((item, i) => (
    <Linha
      key={item.chave}
      primeira={i === 0}
      antes={
        icone && !item.fotoUrl ? (
          <Petala icone={icone} fundo={tons.esmeralda.fundo} cor={tons.esmeralda.forte} />
        ) : (
          <Foto fonte={item.fotoUrl} iniciais={inicial(item.nome)} />
        )
      }
      nome={item.nome}
      linhas={valorNoTexto ? [item.detalhe, item.valor] : [item.detalhe]}
      depois={<Lado valor={valorNoTexto ? undefined : item.valor} posicao={i + 1} />}
    />
  ));

/**
 * `dashboard` may be null: the birthdays then fall back to an empty list, and the helpers of
 * `./resumo` are given the null itself. `rotulo` names the period, and opens the supporting line
 * of most sections.
 */
type Props = { dashboard: DashboardAdmin | null; figuras: Figuras; rotulo: string };

/** The lower half of the page: the period in words, its rankings, and who and what waits. */
export function Listas({ dashboard, figuras, rotulo }: Props) {
  const router = useRouter();
  // A null dashboard and one without this list end alike, as an empty array, so the section shows
  // its empty text.
  const aniversariantes = dashboard?.aniversariantes_mes ?? [];
  return (
    <>
      <Lista
        sobretitulo="Resumo inteligente"
        titulo="Leitura do negócio"
        apoio="Uma interpretação rápida dos principais sinais do período selecionado."
        icone="bulb-outline"
        vazio=""
      >
        {frasesResumo(dashboard, figuras, rotulo).map((frase, i) => (
          <View key={frase} style={[estilos.frase, i > 0 && estilos.divisa]}>
            <Icone nome="sparkles" tamanho={16} cor={cores.marca} />
            <Texto style={estilos.textos}>{frase}</Texto>
          </View>
        ))}
      </Lista>
      <Lista
        sobretitulo="Ranking"
        titulo="Top serviços"
        apoio={`${rotulo} · serviços efetivamente realizados.`}
        icone="briefcase-outline"
        vazio="Nenhum serviço encontrado no período."
      >
        {linhasRanking(topServicos(dashboard), true)}
      </Lista>
      <Lista
        sobretitulo="Performance"
        titulo="Profissionais"
        apoio="Atendimentos e valor realizado no período selecionado."
        icone="people-outline"
        vazio="Nenhum profissional com dados no período."
      >
        {linhasRanking(topProfissionais(dashboard))}
      </Lista>
      <Lista
        sobretitulo="Relacionamento"
        titulo="Top clientes"
        apoio={`${rotulo} · clientes com maior atividade/valor.`}
        icone="star-outline"
        vazio="Nenhum cliente no ranking ainda."
      >
        {linhasRanking(topClientes(dashboard))}
      </Lista>
      <Lista
        sobretitulo="Produtos"
        titulo="Top produtos"
        apoio={`${rotulo} · vendas confirmadas.`}
        icone="cube-outline"
        vazio="Nenhuma venda de produto confirmada no período."
      >
        {linhasRanking(topProdutos(dashboard), false, 'cube-outline')}
      </Lista>
      <Lista
        sobretitulo="Campanhas"
        titulo="Aniversariantes do período"
        apoio={`${rotulo} · base pronta para ações promocionais.`}
        icone="gift-outline"
        vazio="Nenhum aniversariante no período."
      >
        {aniversariantes.slice(0, ANIVERSARIANTES).map((cliente, i) => (
          <Linha
            key={`${cliente.id ?? ''}-${i}`}
            primeira={i === 0}
            antes={
              <Petala fundo={tons.rosa.fundo}>
                <Texto papel="tituloSecao">🎂</Texto>
              </Petala>
            }
            nome={cliente.nome ?? ''}
            linhas={[
              formatarTelefone(cliente.telefone),
              `Nascimento: ${formatarData(cliente.data_nascimento)}`,
            ]}
          />
        ))}
      </Lista>
      <Lista
        sobretitulo="Vendas pendentes"
        titulo="Produtos a confirmar"
        apoio={`${rotulo} · itens pendentes vinculados ao período.`}
        icone="time-outline"
        vazio="Nenhuma venda de produto pendente."
      >
        {vendasPendentes(dashboard)
          .slice(0, VENDAS)
          .map((venda, i) => {
            // Worked out once per sale, since the same name and detail serve both the label of the
            // touch area and the row inside it.
            const { nome, detalhe, quando } = linhaVendaPendente(venda);
            // The whole row takes the touch. Every sale opens the same screen, and its id isn't
            // passed along. The index ends the key because an id may be missing: two sales without
            // one still get "-0" and "-1".
            return (
              <Toque
                key={`${venda.id ?? ''}-${i}`}
                rotulo={`${nome}, ${detalhe}, pendente`}
                onPress={() => router.push('/admin-produtos')}
              >
                <Linha
                  primeira={i === 0}
                  antes={<Petala icone="time-outline" fundo={tons.ambar.fundo} cor={tons.ambar.forte} />}
                  nome={nome}
                  linhas={[detalhe, quando]}
                  depois={<Pilula tom="ambar" texto="Pendente" />}
                />
              </Toque>
            );
          })}
      </Lista>
    </>
  );
}

/**
 * `textos` takes the width that the picture and the right-hand side leave, and its `minWidth` of 0
 * lets a long name be cut rather than push them out. `lado` stops at 112, so a long amount can't
 * squeeze the name away.
 */
const estilos = StyleSheet.create({
  cartao: { paddingVertical: 2 },
  vazio: { paddingVertical: 12 },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10 },
  divisa: { borderTopWidth: 1, borderColor: cores.quieto },
  textos: { flex: 1, minWidth: 0 },
  lado: { alignItems: 'flex-end', gap: 4, maxWidth: 112 },
  frase: { flexDirection: 'row', gap: 10, paddingVertical: 10 },
});

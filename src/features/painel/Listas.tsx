/*
 * Renders a page's lower sections, each a title over one card of rows. Listas takes the period's
 * dashboard, the figures already calculated from it and the period's label, and hands them to
 * helpers that turn them into phrases, ranking rows and pending sales; the birthday rows are built
 * in place. The rows go to Lista as an array, and an empty array makes it draw a single
 * placeholder row instead. Nothing is fetched or kept in state here, so a new dashboard simply
 * redraws everything.
 */
import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import type { DashboardAdmin } from '@/services/admin/painel';
import { Cartao } from '@/ui/pagina/Cartao';
import type { NomeIcone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { Pilha } from '@/ui/pagina/Pilha';
import { Pilula } from '@/ui/pagina/Pilula';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { TituloSecao } from '@/ui/pagina/TituloSecao';
import { Toque } from '@/ui/teclas/Toque';

import { DESCONHECIDO, formatarData, formatarTelefone, lista } from './formatos';
import type { Figuras } from './indicadores';
import { LinhaLista, LinhaRegistro } from './LinhaLista';
import { linhasRanking } from './ranking';
import {
  frasesResumo,
  linhaVendaPendente,
  topClientes,
  topProdutos,
  topProfissionais,
  topServicos,
  vendasPendentes,
} from './resumo';

/**
 * The birthday list is cut to this many rows after the reply has been checked to be a list; the
 * rest are dropped without a note on the card.
 */
const ANIVERSARIANTES = 9;
const VENDAS = 6;

/**
 * The heading of a section. Lista passes these on whole to TituloSecao, and uses icone a second
 * time for the petal of the placeholder row.
 */
type Cabeca = { sobretitulo: string; titulo: string; apoio: string; icone: NomeIcone };

/** A section whose rows share one card. */
function Lista({ vazio, children, ...cabeca }: Cabeca & { vazio: string; children: ReactNode[] }) {
  // children must be the array of rows itself, given as one expression, because its length decides
  // between the rows and the placeholder. Two expressions side by side would arrive as an array of
  // two, which never counts as empty even when both hold no rows.
  return (
    <>
      <TituloSecao {...cabeca} />
      <Pilha>
        <Cartao style={estilos.cartao}>
          {children.length ? (
            children
          ) : (
            <LinhaLista
              primeira
              antes={<Petala icone={cabeca.icone} fundo={cores.quieto} cor={cores.sutil} />}
            >
              <Texto papel="apoio">{vazio}</Texto>
            </LinhaLista>
          )}
        </Cartao>
      </Pilha>
    </>
  );
}

/**
 * The single capture group makes split keep the figures: "Foram 12 vendas" gives "Foram ", "12", "
 * vendas", so odd positions are figures, also when the sentence starts with one, since an empty
 * piece then comes first. A second capture group would break that parity. An amount must end in a
 * digit, so the full stop after "R$ 1.250,00." stays outside the bold part. The last class lets
 * "45%", "99+" and "14h" keep their sign.
 */
const FIGURAS = /(R\$\s[\d.,]+\d|\d(?:[\d.,:]*\d)?[%+h]?)/;

/** A sentence whose figures stand out. */
const Frase = ({ texto }: { texto: string }) => (
  <Texto>
    {texto.split(FIGURAS).map((parte, i) =>
      i % 2 ? (
        <Texto key={i} peso={700} cor={cores.marinho}>
          {parte}
        </Texto>
      ) : (
        parte
      ),
    )}
  </Texto>
);

/**
 * dashboard is null when there is no reply to show; figuras is needed even then, because the
 * phrases of the first section are made from both.
 */
type Props = { dashboard: DashboardAdmin | null; figuras: Figuras; rotulo: string };

/** The lower half of the page: the period in words, its rankings, and who and what waits. */
export function Listas({ dashboard, figuras, rotulo }: Props) {
  const router = useRouter();
  // An empty list means "none" only when a dashboard was read. Without one the helpers still give
  // no rows, and the placeholder shows the dash for unknown instead of claiming that there was
  // nothing.
  const seLido = (vazio: string) => (dashboard ? vazio : DESCONHECIDO);
  return (
    <>
      <Lista
        sobretitulo="Resumo inteligente"
        titulo="Leitura do negócio"
        apoio="Uma interpretação rápida dos principais sinais do período selecionado."
        icone="bulb-outline"
        vazio=""
      >
        {frasesResumo(dashboard, figuras, rotulo).map(({ icone, texto }, i) => (
          <LinhaLista key={icone} primeira={i === 0} antes={<Petala icone={icone} tamanho={36} />}>
            <Frase texto={texto} />
          </LinhaLista>
        ))}
      </Lista>
      <Lista
        sobretitulo="Ranking"
        titulo="Top serviços"
        apoio={`${rotulo} · serviços efetivamente realizados.`}
        icone="briefcase-outline"
        vazio={seLido('Nenhum serviço encontrado no período.')}
      >
        {linhasRanking(topServicos(dashboard), { valorNoTexto: true })}
      </Lista>
      <Lista
        sobretitulo="Performance"
        titulo="Profissionais"
        apoio="Atendimentos e valor realizado no período selecionado."
        icone="people-outline"
        vazio={seLido('Nenhum profissional com dados no período.')}
      >
        {linhasRanking(topProfissionais(dashboard), { posicaoAntes: true })}
      </Lista>
      <Lista
        sobretitulo="Relacionamento"
        titulo="Top clientes"
        apoio={`${rotulo} · clientes com maior atividade/valor.`}
        icone="star-outline"
        vazio={seLido('Nenhum cliente no ranking ainda.')}
      >
        {linhasRanking(topClientes(dashboard))}
      </Lista>
      <Lista
        sobretitulo="Produtos"
        titulo="Top produtos"
        apoio={`${rotulo} · vendas confirmadas.`}
        icone="cube-outline"
        vazio={seLido('Nenhuma venda de produto confirmada no período.')}
      >
        {linhasRanking(topProdutos(dashboard), { icone: 'cube-outline' })}
      </Lista>
      <Lista
        sobretitulo="Campanhas"
        titulo="Aniversariantes do período"
        apoio={`${rotulo} · base pronta para ações promocionais.`}
        icone="gift-outline"
        vazio={seLido('Nenhum aniversariante no período.')}
      >
        {lista(dashboard?.aniversariantes_mes)
          .slice(0, ANIVERSARIANTES)
          .map((cliente, i) => (
            <LinhaRegistro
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
        vazio={seLido('Nenhuma venda de produto pendente.')}
      >
        {vendasPendentes(dashboard)
          .slice(0, VENDAS)
          .map((venda, i) => {
            // The texts are worked out once per sale, because name and detail serve both the
            // visible row and the label of the button around it.
            const { nome, detalhe, quando } = linhaVendaPendente(venda);
            // The key belongs on Toque, the outermost element of the map. The position is part of
            // it so that sales without an id, or with the same one, still get distinct keys. No
            // valor is given, so LinhaRegistro puts the pill beside the name.
            return (
              <Toque
                key={`${venda.id ?? ''}-${i}`}
                rotulo={`${nome}, ${detalhe}, pendente`}
                onPress={() => router.navigate('/admin-produtos')}
              >
                <LinhaRegistro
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

const estilos = StyleSheet.create({ cartao: { paddingVertical: 2 } });

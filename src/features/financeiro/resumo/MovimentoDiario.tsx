/*
 * Turns the period's lists into days and shows each as a row with its balance, its money in and
 * out and, when open, its first entries. Which day is open is not kept here: the parent passes the
 * date down and a tap sends back a new date, or null to close. Since a single date is held,
 * opening one day closes the other. Rows for the entries are built only while their day is open.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { formatarData } from '@/lib/datas';
import { formatarMoeda } from '@/lib/dinheiro';
import { Icone } from '@/ui/Icone';
import { LadoALado } from '@/ui/pagina/LadoALado';
import { cores, raios, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { montarLinhaDoDia, type LinhaDoDia } from '../modelo/diario';
import { obterChaveFinanceiraItem } from '../modelo/item';
import { montarMovimentoDiario, type DiaFinanceiro } from '../modelo/listas';
import { Painel } from '../Painel';
import type { FinancasDoPeriodo } from '../useFinancas';
import { SemNada } from '../SemNada';

/**
 * Limits the rows drawn for an open day, not its count or its sums, which still cover the whole
 * day.
 */
const ITENS_MOSTRADOS = 8;

interface Props {
  financas: FinancasDoPeriodo;
  /**
   * Matched against each day's data. A date that isn't among the current days simply leaves them
   * all closed.
   */
  diaExpandido: string | null;
  aoExpandir: (dia: string | null) => void;
}

/** The latest days, one of them open at a time. */
export function MovimentoDiario({ financas: { listas, hoje }, diaExpandido, aoExpandir }: Props) {
  // Opening or closing a day renders this again, and the memo spares rebuilding the days then. It
  // holds only as long as listas stays the same object between renders.
  const dias = useMemo(() => montarMovimentoDiario(listas, hoje), [listas, hoje]);
  return (
    <Painel
      icone="calendar-outline"
      titulo="Movimento diário"
      apoio="Toque em um dia para ver os lançamentos."
    >
      <View style={estilos.dias}>
        {dias.map((dia, i) => (
          <Dia
            key={dia.data}
            dia={dia}
            hoje={hoje}
            primeiro={i === 0}
            aberto={dia.data === diaExpandido}
            aoTocar={() => aoExpandir(dia.data === diaExpandido ? null : dia.data)}
          />
        ))}
      </View>
      {!dias.length && <SemNada icone="calendar-outline" texto="Nenhum movimento de caixa no período." />}
    </Painel>
  );
}

interface PropsDia {
  dia: DiaFinanceiro;
  hoje: string;
  /**
   * The first day goes without the dividing line, which the others draw along their top.
   */
  primeiro: boolean;
  aberto: boolean;
  aoTocar: () => void;
}

/**
 * The heading and the two sums are always visible; only the entries wait for the day to be open.
 * The balance is that day's alone, with nothing carried over: 300 in and 120 out show 180.
 */
function Dia({ dia, hoje, primeiro, aberto, aoTocar }: PropsDia) {
  const { data, entradas, saidas, itens } = dia;
  // Negative when the day has fewer entries than the limit, which is why the line below the rows
  // asks for more than zero. With 11 entries it reads "+ 3", with 5 the value is -3 and nothing is
  // shown.
  const restantes = itens.length - ITENS_MOSTRADOS;
  return (
    <View style={[estilos.dia, !primeiro && estilos.divisa]}>
      <Toque aria-expanded={aberto} onPress={aoTocar} style={estilos.cabeca}>
        <View style={estilos.cresce}>
          <Texto papel="tituloCartao">{formatarData(data)}</Texto>
          <Texto papel="rotuloCampo" peso={400} palavrasInteiras>
            {`${itens.length} movimentação(ões)`}
          </Texto>
        </View>
        <View style={estilos.saldo}>
          <Texto papel="rotuloCampo" peso={400}>
            Saldo
          </Texto>
          <Texto papel="tituloCartao" encolher>
            {formatarMoeda(entradas - saidas)}
          </Texto>
        </View>
        <Icone nome={aberto ? 'chevron-up' : 'chevron-down'} tamanho={18} cor={cores.destaque} />
      </Toque>
      <LadoALado style={estilos.somas}>
        <Soma valor={entradas} nome="entradas" tom="verde" />
        <Soma valor={saidas} nome="saídas" tom="vermelho" />
      </LadoALado>
      {aberto && (
        <View style={estilos.itens}>
          {itens.slice(0, ITENS_MOSTRADOS).map((linha, i) => (
            <Item
              key={obterChaveFinanceiraItem(linha.item, `daily-${data}`, i)}
              linha={montarLinhaDoDia(linha, hoje)}
            />
          ))}
          {restantes > 0 && (
            <Texto papel="apoio" style={estilos.restantes}>{`+ ${restantes} movimentação(ões)`}</Texto>
          )}
        </View>
      )}
    </View>
  );
}

/**
 * Half of the pair under a day's heading. A sum of zero drops its green or red for neutral
 * colours, so that only sides with movement stand out.
 */
function Soma({ valor, nome, tom }: { valor: number; nome: string; tom: 'verde' | 'vermelho' }) {
  const cor = valor ? tons[tom].texto : cores.apoio;
  return (
    <View style={[estilos.soma, { backgroundColor: valor ? tons[tom].palido : cores.fundo }]}>
      <Texto papel="subrotulo" peso={700} cor={cor} encolher style={estilos.valorSoma}>
        {formatarMoeda(valor)}
      </Texto>
      <Texto papel="rotuloCampo" peso={400} cor={cor}>
        {nome}
      </Texto>
    </View>
  );
}

/**
 * Draws a row that montarLinhaDoDia has already put into words; linha.valor is printed as it
 * comes, without formatting here.
 */
function Item({ linha }: { linha: LinhaDoDia }) {
  const tom = tons[linha.tom];
  return (
    <View style={estilos.item}>
      <View style={[estilos.marca, { backgroundColor: tom.forte }]} />
      <View style={estilos.cresce}>
        <Texto papel="rotulo" linhas={2}>
          {linha.titulo}
        </Texto>
        <Texto papel="rotuloCampo" peso={400} linhas={2}>
          {linha.subtitulo}
        </Texto>
      </View>
      <Texto papel="rotulo" peso={700} cor={tom.texto}>
        {linha.valor}
      </Texto>
    </View>
  );
}

/**
 * Days have 10 points of padding below, and the -8 margin on dias takes most of it back after the
 * last one. The 18 on restantes lines it up with the entry titles: 4 of padding, 4 of the mark and
 * 10 of gap.
 */
const estilos = StyleSheet.create({
  dias: { marginTop: 4, marginBottom: -8 },
  dia: { paddingVertical: 10 },
  divisa: { borderTopWidth: 1, borderColor: cores.quieto },
  cabeca: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10 },
  cresce: { flex: 1, minWidth: 0 },
  saldo: { alignItems: 'flex-end', maxWidth: '50%' },
  somas: { marginTop: 4 },
  soma: {
    flex: 1,
    minWidth: 0,
    minHeight: 28,
    borderRadius: raios.pilula,
    paddingHorizontal: 10,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
  },
  valorSoma: { flex: 1, minWidth: 0 },
  itens: { marginTop: 6 },
  item: {
    minHeight: 44,
    paddingVertical: 4,
    paddingLeft: 4,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
  },
  marca: { width: 4, height: 28, borderRadius: 2 },
  restantes: { paddingVertical: 8, paddingLeft: 18 },
});

/*
 * Opens one of the report's tables as a window with a refreshable list. The chosen analysis
 * selects an entry of ANALISES, which supplies the texts, the icon and the name of the report
 * field to read; the same choice then decides which card draws each row. Refreshing goes through
 * the shared `carga`, from the key in the corner or from the list itself.
 */
import { StyleSheet, View } from 'react-native';

import { EsperaCarga } from '@/components/tela/EsperaCarga';
import { mensagemDaPagina } from '@/components/tela/mensagemDaPagina';
import { comoLista } from '@/lib/valores';
import type {
  LinhaCliente,
  LinhaProfissional,
  LinhaServico,
  LinhaStatus,
  RelatorioFinanceiro,
} from '@/services/admin/financeiro';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { JanelaLista } from '@/ui/janelas/JanelaLista';
import { Tecla } from '@/ui/teclas/Tecla';

import { Painel } from '../Painel';
import type { TelaFinancas } from '../useFinancas';
import { ANALISES, type AnaliseAberta } from './analises';
import { CartaoCliente } from './CartaoCliente';
import { CartaoProfissional } from './CartaoProfissional';
import { CartaoServico } from './CartaoServico';
import { CartaoStatus } from './CartaoStatus';

/**
 * The window's own props are gathered in `janela` and passed on whole to JanelaLista.
 */
interface Props extends PropsJanela {
  analise: AnaliseAberta;
  /** Null while the period's own isn't there. */
  relatorio: RelatorioFinanceiro | null;
  carga: TelaFinancas['carga'];
}

/**
 * An intersection lets one typed list serve four tables and lets each card accept the row without
 * a cast. It holds for the compiler alone: at run time a row carries the fields of its own table,
 * so read a field only after checking `analise`.
 */
type Linha = LinhaStatus & LinhaProfissional & LinhaServico & LinhaCliente;

/** One of the server's own tables of the period. */
export function FolhaAnalise({ analise, relatorio, carga, ...janela }: Props) {
  // `relatorio` being null and a table being empty are different cases. With null the page message
  // is held back and the empty area shows the loading state; with a report it shows the `vazio`
  // text. The row key ends in the index, so two rows named Ana become Ana-0 and Ana-3 and don't
  // clash.
  const { icone, tom, sobretitulo, titulo, apoio, lista, vazio } = ANALISES[analise];
  return (
    <JanelaLista<Linha>
      janela={janela}
      sobretitulo={sobretitulo}
      titulo={titulo}
      depois={
        <Tecla
          rotulo="Atualizar"
          icone="refresh"
          canto="baixoEsquerda"
          ocupado={carga.atualizando}
          aoTocar={carga.atualizar}
        />
      }
      aoAtualizar={carga.atualizar}
      mensagem={relatorio && mensagemDaPagina(carga)}
      data={comoLista(relatorio?.[lista] as Linha[])}
      keyExtractor={(linha, i) => `${linha.nome ?? linha.status}-${i}`}
      ListHeaderComponent={
        <View style={estilos.introducao}>
          <Painel icone={icone} tom={tom} titulo={titulo} apoio={apoio} />
        </View>
      }
      ListEmptyComponent={
        <View style={estilos.vazio}>
          {relatorio ? <EstadoVazio icone={icone} titulo={vazio} /> : <EsperaCarga carga={carga} />}
        </View>
      }
      renderItem={({ item, index }) => {
        if (analise === 'profissionais') return <CartaoProfissional linha={item} />;
        if (analise === 'servicos') return <CartaoServico linha={item} />;
        // The list index starts at 0, the place shown at 1.
        if (analise === 'clientes') return <CartaoCliente linha={item} posicao={index + 1} />;
        // What is left falls through to the status card, so a new analysis needs its own test
        // above this line.
        return <CartaoStatus linha={item} />;
      }}
    />
  );
}

const estilos = StyleSheet.create({
  introducao: { paddingHorizontal: 16, paddingVertical: 8 },
  vazio: { marginHorizontal: 16 },
});

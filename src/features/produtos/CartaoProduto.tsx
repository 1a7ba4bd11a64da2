/*
 * Draws a product of the catalogue as a card: photo, state, stock, price with margin, and four
 * action keys. Whether the product is active and whether its stock is low are worked out once at
 * the top, and those two answers drive the colours, badges and texts further down. The card keeps
 * no state: a tap leaves through `aoAgir` with the action and the product, and `emCurso` comes
 * back to lock the keys.
 */
import { StyleSheet, View } from 'react-native';

import { FotoRegistro } from '@/components/FotoRegistro';
import { formatarMoeda } from '@/lib/dinheiro';
import { plural, semQuebra } from '@/lib/texto';
import { ligado } from '@/lib/valores';
import type { Produto } from '@/services/admin/produtos';
import { Cartao } from '@/ui/pagina/Cartao';
import { Icone, type NomeIcone } from '@/ui/Icone';
import { useEstreita } from '@/ui/larguras';
import { Pente } from '@/ui/Pente';
import { TeclaCartao } from '@/ui/teclas/TeclaCartao';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { clienteVe, fotoDoProduto, inteiro, isBaixoEstoque, margemDoProduto, produtoAtivo } from './produto';

/**
 * These words are also the `acao` of each entry in `TECLAS` and are compared with `emCurso`. As
 * `emCurso` is a plain string, a word spelt differently by the parent would still lock the keys,
 * but none would show as busy.
 */
export type AcaoProduto = 'vender' | 'estoque' | 'editar' | 'excluir';

interface Props {
  produto: Produto;
  aoAgir: (acao: AcaoProduto, produto: Produto) => void;
  /** The action under way on it. */
  emCurso: string | undefined;
}

/** A product of the catalogue: what it is, what there is of it, what it brings. */
export function CartaoProduto({ produto, aoAgir, emCurso }: Props) {
  // An inactive product gets a faded photo and a grey name and price, and reads as hidden from the
  // client even if `clienteVe` says otherwise.
  const ativo = produtoAtivo(produto);
  // Low stock tints the card and the price strip, adds the badge and the line of units left, and
  // highlights the stock key.
  const baixo = isBaixoEstoque(produto);
  // One fallback for both the photo and the title, so an unnamed product reads the same in both.
  const nome = produto.nome || 'Produto';
  return (
    <Cartao elevado style={[estilos.cartao, baixo && estilos.baixo]}>
      <View style={estilos.topo}>
        <View style={!ativo && estilos.apagada}>
          <FotoRegistro registro={{ nome, foto_url: fotoDoProduto(produto) }} tipo="produto" tamanho={72} />
        </View>
        <View style={estilos.textos}>
          <Texto papel="sobretitulo" style={estilos.categoria}>
            {produto.categoria || 'Produto'}
          </Texto>
          <Texto papel="nome" cor={ativo ? undefined : cores.textoDesligado}>
            {nome}
          </Texto>
          {produto.descricao ? (
            <Texto papel="apoio" linhas={2}>
              {produto.descricao}
            </Texto>
          ) : null}
          <View style={estilos.situacoes}>
            {ativo ? (
              <Situacao texto="Ativo" icone="checkmark-circle" cor={tons.verde.texto} />
            ) : (
              <Situacao texto="Inativo" icone="close-circle" cor={tons.vermelho.texto} />
            )}
            {baixo && <Situacao texto="Estoque crítico" icone="alert-circle" cor={tons.ambar.texto} />}
            {ligado(produto.destaque) && <Situacao texto="Destaque" icone="star" cor={cores.ouro} />}
          </View>
          {baixo && <Restam produto={produto} />}
          <Texto papel="apoio">
            {`${ativo && clienteVe(produto) ? 'Cliente vê' : 'Oculto para cliente'} · `}
            <Texto papel="apoio" peso={600} cor={cores.texto}>
              {`Estoque\u00a0${inteiro(produto.estoque_atual)}`}
            </Texto>
            {produto.sku ? ` · SKU\u00a0${semQuebra(produto.sku)}` : ''}
          </Texto>
        </View>
      </View>
      <Precos produto={produto} ativo={ativo} baixo={baixo} />
      <View style={estilos.teclas}>
        {TECLAS.map(({ acao, texto, icone }) => {
          // The first match wins. Selling has its own colours whatever the stock; restocking turns
          // amber only when stock is low; deleting changes only its text colour. Editing, and
          // restocking with enough stock, get `undefined` for both and keep the key's own look.
          // The pair is background first, then text.
          const [fundo, cor] =
            acao === 'vender'
              ? [cores.proximoPasso, cores.marinho]
              : acao === 'estoque' && baixo
                ? [tons.ambar.fundo, tons.ambar.texto]
                : [undefined, acao === 'excluir' ? cores.textoErro : undefined];
          // Any action under way disables the four keys, but only the one whose `acao` equals
          // `emCurso` shows as busy. With `emCurso` at 'estoque', the stock key is busy and the
          // other three are just disabled.
          return (
            <TeclaCartao
              key={acao}
              texto={texto}
              icone={icone}
              cor={cor}
              desabilitado={emCurso !== undefined}
              ocupado={emCurso === acao}
              aoTocar={() => aoAgir(acao, produto)}
              style={fundo && { backgroundColor: fundo }}
            />
          );
        })}
      </View>
    </Cartao>
  );
}

/**
 * The order here is the order on the card.
 */
const TECLAS = [
  { acao: 'vender', texto: 'Vender', icone: 'cart-outline' },
  { acao: 'estoque', texto: '+ Estoque', icone: 'cube-outline' },
  { acao: 'editar', texto: 'Editar', icone: 'create-outline' },
  { acao: 'excluir', texto: 'Excluir', icone: 'trash-outline' },
] as const;

function Situacao({ texto, icone, cor }: { texto: string; icone: NomeIcone; cor: string }) {
  return (
    <View style={estilos.situacao}>
      <Icone nome={icone} tamanho={14} cor={cor} />
      <Texto papel="status" cor={cor}>
        {texto}
      </Texto>
    </View>
  );
}

/** One tooth for each unit of the minimum; a large minimum has ten equal ones. */
function Restam({ produto }: { produto: Produto }) {
  // A narrow screen drops the comb and leaves the sentence, which carries the same two numbers.
  const semPente = useEstreita();
  // Both go through `inteiro` first, so the comb and the sentence work from the same numbers.
  const [estoque, minimo] = [inteiro(produto.estoque_atual), inteiro(produto.estoque_minimo)];
  // `minimo > 0` keeps the division from running on a minimum of zero. With 3 units and a minimum
  // of 5 the comb has 5 teeth and a value of 0.6; with 4 units and a minimum of 20 it stops at 10
  // teeth, with a value of 0.2, so each tooth stands for two units.
  return (
    <View style={estilos.situacao}>
      {!semPente && minimo > 0 && (
        <Pente
          valor={estoque / minimo}
          dentes={Math.min(10, minimo)}
          altura={12}
          cor={tons.ambar.forte}
          corVazio={cores.linhaAtencao}
          style={estilos.pente}
        />
      )}
      <Texto papel="apoio" peso={600} cor={tons.ambar.texto} style={estilos.encolhe}>
        {`${plural(estoque, 'Resta', 'Restam')} ${estoque} un. · mínimo ${minimo} un.`}
      </Texto>
    </View>
  );
}

/**
 * Receives `ativo` and `baixo` from the card instead of working them out again, so the strip can't
 * disagree with the rest.
 */
function Precos({ produto, ativo, baixo }: { produto: Produto; ativo: boolean; baixo: boolean }) {
  // `percentual` is null when there is no percentage to show, and then the line ends after the
  // amount. The test is against null, so a percentage of 0 is still written.
  const { preco, custo, margem, percentual } = margemDoProduto(produto);
  const apagado = ativo ? undefined : cores.textoDesligado;
  // Only a margin below zero is red; exactly zero stays green. An inactive product greys the price
  // alone, while cost and margin keep their colours.
  return (
    <View style={[estilos.precos, baixo && { backgroundColor: cores.figuraAtencao }]}>
      <Texto papel="tituloSecao" cor={apagado} encolher style={estilos.encolhe}>
        {formatarMoeda(preco)}
      </Texto>
      <View style={estilos.margem}>
        <Texto papel="status" peso={400} cor={cores.apoio}>{`Custo ${formatarMoeda(custo)}`}</Texto>
        <Texto papel="status" peso={600} cor={margem < 0 ? tons.vermelho.texto : tons.verde.texto}>
          {`Margem ${formatarMoeda(margem)}${percentual === null ? '' : ` · ${percentual}%`}`}
        </Texto>
      </View>
    </View>
  );
}

/**
 * Order matters where these styles are combined: in an array the later one wins, which is how the
 * low-stock backgrounds replace the usual ones.
 */
const estilos = StyleSheet.create({
  cartao: { padding: 12 },
  baixo: { backgroundColor: cores.atencao, borderColor: cores.linhaAtencao },
  topo: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  apagada: { opacity: 0.55 },
  textos: { flex: 1, minWidth: 0 },
  categoria: { lineHeight: 14 },
  situacoes: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 10 },
  situacao: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  pente: { width: 40, marginRight: 2 },
  encolhe: { flexShrink: 1 },
  precos: {
    marginTop: 8,
    paddingVertical: 6,
    paddingHorizontal: 12,
    borderRadius: 14,
    backgroundColor: cores.fundo,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
  },
  margem: { minWidth: 148, flexShrink: 1 },
  teclas: { flexDirection: 'row', gap: 6, marginTop: 8 },
});

/*
 * Draws what stands above the rows of the coupon and voucher tabs: the tab switch, the create
 * button, four figures, the search and, for vouchers only, the notices and the site sale card. It
 * keeps no state: aba and busca come in as props, and changes leave through the callbacks. The
 * loaded dados go through figuras, which turns the open tab's summary into tiles, and through
 * VendaSite, which reduces the site's settings to on, off or not read.
 */
import { StyleSheet, View } from 'react-native';

import { FaltaReler } from '@/components/tela/FaltaReler';
import { ligado } from '@/lib/valores';
import { moedaCupom } from '@/services/cupons';
import { Botao } from '@/ui/teclas/Botao';
import { Busca } from '@/ui/campos/Busca';
import { CartaoAcao } from '@/ui/teclas/CartaoAcao';
import { CartaoAviso } from '@/ui/pagina/CartaoAviso';
import { Contagens, type ItemContagem } from '@/ui/pagina/Contagens';
import { Pilha } from '@/ui/pagina/Pilha';
import { Pilula } from '@/ui/pagina/Pilula';
import { Segmentos } from '@/ui/escolhas/Segmentos';
import { Texto } from '@/ui/Texto';

import type { Aba, DadosCupons } from './useCupons';

interface Props {
  aba: Aba;
  aoMudarAba: (aba: Aba) => void;
  dados: DadosCupons;
  busca: string;
  aoBuscar: (texto: string) => void;
  aoCriar: () => void;
  abrindoSite: boolean;
  aoAbrirSite: () => void;
}

/**
 * Each tab reads its own summary. A coupon count that is missing falls back on 0, whereas the
 * voucher tiles also depend on dados.vales, the list itself: while that is null they show dashes,
 * even if resumoVales holds numbers.
 */
function figuras(aba: Aba, dados: DadosCupons): ItemContagem[] {
  const { resumoCupons: cupons, resumoVales: vales } = dados;
  if (aba === 'cupons') {
    return [
      {
        rotulo: 'Cupons ativos',
        valor: cupons.ativos ?? 0,
        dica: 'disponíveis agora',
        tom: 'verde',
        icone: 'pricetags-outline',
      },
      { rotulo: 'Usos', valor: cupons.usos ?? 0, dica: 'agendamentos com cupom', icone: 'calendar-outline' },
      {
        rotulo: 'Concluídos',
        valor: cupons.concluidos ?? 0,
        dica: 'atendimentos com cupom',
        tom: 'azul',
        icone: 'checkmark-done',
      },
      {
        rotulo: 'Desconto dado',
        valor: moedaCupom(cupons.desconto_total),
        dica: 'não cancelados',
        icone: 'cash-outline',
      },
    ];
  }
  /** What couldn't be read isn't nought. */
  const lido = (valor: string | number) => (dados.vales ? valor : '—');
  // The fallback on 0 runs before lido decides. With a list that was read, even an empty one, a
  // missing ativos shows 0; with vales null that same 0 comes out as "—". In the hint of "Vendido"
  // only the count is replaced, which gives "— vale(s)".
  return [
    {
      rotulo: 'Com saldo',
      valor: lido(vales.ativos ?? 0),
      dica: 'podem ser usados',
      tom: 'verde',
      icone: 'gift-outline',
    },
    {
      rotulo: 'Vendido',
      valor: lido(moedaCupom(vales.vendido_total)),
      dica: `${lido(vales.quantidade_vendida ?? 0)} vale(s)`,
      icone: 'cash-outline',
    },
    {
      rotulo: 'Saldo em aberto',
      valor: lido(moedaCupom(vales.saldo_em_aberto)),
      dica: 'a ser usado',
      tom: 'ambar',
      icone: 'hourglass-outline',
    },
    {
      rotulo: 'Já utilizado',
      valor: lido(moedaCupom(vales.usado_total)),
      dica: 'em atendimentos',
      tom: 'azul',
      icone: 'checkmark-done',
    },
  ];
}

/** Everything above the tab's rows. */
export function Cabecalho(props: Props) {
  const { aba, dados, busca, aoBuscar } = props;
  // Null, undefined or text that is no number ends as 0, which hides the payment notice below; "3"
  // becomes 3 and shows it.
  const aguardando = Number(dados.resumoVales.aguardando) || 0;
  // The key on Contagens makes React mount it afresh when the tab changes, so no state inside it
  // passes from one tab's figures to the other's. The warning about an old list needs both vales
  // and valesVelhos: without a list there are no rows to warn about.
  return (
    <View style={estilos.tudo}>
      <Pilha espacamento={12}>
        <Segmentos
          opcoes={[
            { valor: 'cupons', texto: 'Cupons de desconto', contagem: dados.cupons.length, semPressa: true },
            { valor: 'vales', texto: 'Vale-presente', contagem: dados.vales?.length ?? 0, semPressa: true },
          ]}
          escolhido={aba}
          aoEscolher={props.aoMudarAba}
        />
        <Botao
          variante={aba === 'cupons' ? 'primario' : 'vale'}
          icone={aba === 'cupons' ? 'add' : 'gift-outline'}
          texto={aba === 'cupons' ? 'Novo cupom' : 'Vender vale-presente'}
          aoTocar={props.aoCriar}
        />
      </Pilha>
      <Contagens key={aba} emCartoes itens={figuras(aba, dados)} style={estilos.contagens} />
      <Pilha espacamento={10}>
        <Busca
          valor={busca}
          aoMudar={aoBuscar}
          dica={
            aba === 'cupons' ? 'Buscar pelo código ou descrição' : 'Buscar código, quem comprou ou ganhou'
          }
        />
        {aba === 'vales' && (
          <>
            {dados.vales && dados.valesVelhos && (
              <FaltaReler texto="Esta lista pode não mostrar os últimos vales-presente." de={['cupons']} />
            )}
            <VendaSite {...props} />
            {aguardando > 0 && (
              <CartaoAviso
                icone="gift-outline"
                titulo={`${aguardando} pedido(s) do site aguardando pagamento.`}
                texto={'Confira o Pix no banco e toque em "Confirmar pagamento".'}
              />
            )}
            <Texto papel="apoio">
              A venda entra no Financeiro na hora. Na conclusão do atendimento, informe o código: o valor é
              abatido e o restante é pago normalmente.
            </Texto>
          </>
        )}
      </Pilha>
    </View>
  );
}

function VendaSite({ dados: { vendaSite }, abrindoSite, aoAbrirSite }: Props) {
  // On takes both the setting and a pix: with site_ativo on but no pix the card reads "Desligada".
  // A null vendaSite also makes this false, so estado has to test vendaSite first or a failed read
  // would pass for off.
  const ligada = ligado(vendaSite?.config?.site_ativo) && Boolean(vendaSite?.pix);
  // What couldn't be read is neither.
  const estado = !vendaSite ? '—' : ligada ? 'Ligada' : 'Desligada';
  // The pill has only a dash when nothing was read, so the label says "não carregada" in words.
  return (
    <CartaoAcao
      icone="globe-outline"
      tom="petroleo"
      titulo="Venda pelo site"
      valor={<Pilula texto={estado} tom={ligada ? 'verde' : undefined} />}
      rotulo={`Venda pelo site: ${vendaSite ? estado : 'não carregada'}`}
      ocupado={abrindoSite}
      aoTocar={aoAbrirSite}
    />
  );
}

const estilos = StyleSheet.create({
  tudo: { gap: 12, paddingBottom: 12 },
  contagens: { paddingTop: 0 },
});

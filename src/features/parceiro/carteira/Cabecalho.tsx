/*
 * Draws the top of the portfolio: the counts, the health card and the list of bills about to fall
 * due. Contagens and Saude read the same summary made by resumirLinhas, while Vencendo gets its
 * lines from the caller. Nothing is filtered or counted here, so the numbers and the lines agree
 * only as far as the caller derives them from the same portfolio.
 */
import { StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { Botao } from '@/ui/teclas/Botao';
import { Cartao } from '@/ui/pagina/Cartao';
import { useEstreita } from '@/ui/larguras';
import { cores, raios, tons, type CoresTom } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { LogoEmpresa } from '../LogoEmpresa';
import { TresFiguras } from '../TresFiguras';
import { dataCobranca, textoCobranca, type Linha, type resumirLinhas } from './carteira';
import { TeclaWhatsapp } from './TeclaWhatsapp';

/**
 * Taken from the function's return type, so a field renamed or removed in resumirLinhas shows up
 * here as a type error.
 */
type Resumo = ReturnType<typeof resumirLinhas>;

/** Four counts, as wide as their words. */
export function Contagens({ resumo: { total, ativas, proximas3, vencidas } }: { resumo: Resumo }) {
  // A warning tone comes on only above zero. With proximas3 at 0 the expression gives false, which
  // Contagem reads as no tone, and the box keeps its plain colours.
  return (
    <View style={estilos.contagens}>
      <Contagem rotulo="Total" valor={total} dica="empresas" />
      <Contagem rotulo="Ativas" valor={ativas} dica="assinaturas" />
      <Contagem
        rotulo="Vencem"
        valor={proximas3}
        dica="próximos 3 dias"
        tom={proximas3 > 0 && tons.ambar}
        quebra
      />
      <Contagem
        rotulo="Vencidas"
        valor={vencidas}
        dica="atenção"
        tom={vencidas > 0 && tons.vermelho}
        cor={cores.textoErro}
      />
    </View>
  );
}

interface PropsContagem {
  rotulo: string;
  valor: number;
  dica: string;
  /**
   * False is allowed so that callers can write a condition followed by && and a tone.
   */
  tom?: CoresTom | false;
  cor?: string;
  /** The one whose hint gives way on a narrow screen. */
  quebra?: boolean;
}

/**
 * The tone comes last in the style list so that its background and border win over the base ones.
 * Its text colour also wins over cor: "Vencidas" at 2 takes the red tone's text, and at 0 its
 * number still shows in cores.textoErro.
 */
function Contagem({ rotulo, valor, dica, tom, cor, quebra }: PropsContagem) {
  const estreita = useEstreita();
  const corTom = tom ? tom.texto : undefined;
  return (
    <View
      style={[
        estilos.contagem,
        estreita && estilos.estreita,
        quebra && estilos.encolhe,
        tom && { backgroundColor: tom.fundo, borderColor: tom.linha },
      ]}
    >
      <Texto papel="pilula" cor={corTom} maxFontSizeMultiplier={1.1}>
        {rotulo}
      </Texto>
      <Texto papel={estreita ? 'tituloSecao' : 'numero'} cor={corTom ?? cor}>
        {valor}
      </Texto>
      <Texto papel="dica" cor={corTom} maxFontSizeMultiplier={1.1}>
        {dica}
      </Texto>
    </View>
  );
}

/**
 * The conversion arrives as a whole percentage, 0 for an empty portfolio, so here it just gets its
 * sign.
 */
export const Saude = ({ resumo }: { resumo: Resumo }) => (
  <Cartao
    sobretitulo="Controle"
    titulo="Saúde da carteira"
    apoio="Acompanhe ativações, vencimentos e pontos de contato com os clientes."
  >
    <TresFiguras
      itens={[
        { rotulo: 'Conversão', valor: `${resumo.conversao}%`, dica: 'ativas / total' },
        {
          rotulo: 'Liberado',
          valor: formatarMoeda(resumo.valorLiberado),
          dica: 'comissões',
          corValor: tons.esmeralda.texto,
        },
        {
          rotulo: 'Sem WhatsApp',
          valor: String(resumo.semWhatsapp),
          dica: 'corrigir contato',
          corValor: cores.textoErro,
        },
      ]}
    />
  </Cartao>
);

/**
 * How many companies the card lists before it offers the button. With 4 lines there is no button;
 * with 6 the first 4 show and the button reads "Ver todas as 6 empresas".
 */
const A_VISTA = 4;

/** Whom to call before the bill is due. */
export function Vencendo({ linhas, aoVerTodas }: { linhas: readonly Linha[]; aoVerTodas: () => void }) {
  // With nobody to call, the whole card goes, heading included.
  if (linhas.length === 0) return null;
  return (
    <Cartao
      sobretitulo="Atenção"
      titulo="Vencem nos próximos 3 dias"
      apoio="Acompanhe antes do vencimento para evitar atraso no pagamento."
    >
      <View style={estilos.vencendo}>
        {linhas.slice(0, A_VISTA).map(({ chave, empresa, dias }, i) => (
          <View key={chave} style={[estilos.linha, i > 0 && estilos.divisor]}>
            <LogoEmpresa empresa={empresa} tamanho={36} vazio="E" />
            <View style={estilos.cheia}>
              <Texto papel="rotulo" peso={700} linhas={1}>
                {empresa.nome || 'Empresa'}
              </Texto>
              <Texto papel="apoio">
                <Texto papel="subrotulo" cor={tons.ambar.texto}>
                  {textoCobranca(dias)}
                </Texto>
                {` · ${dataCobranca(empresa)}`}
              </Texto>
            </View>
            <TeclaWhatsapp empresa={empresa} />
          </View>
        ))}
      </View>
      {linhas.length > A_VISTA && (
        <Botao
          variante="pequeno"
          texto={`Ver todas as ${linhas.length} empresas`}
          aoTocar={aoVerTodas}
          style={estilos.todas}
        />
      )}
    </Cartao>
  );
}

/**
 * In vencendo the negative margins offset the 6 points of vertical padding that the first and last
 * rows bring, so the list doesn't sit too far from its neighbours.
 */
const estilos = StyleSheet.create({
  cheia: { flex: 1, minWidth: 0 },
  contagens: { flexDirection: 'row', gap: 6 },
  contagem: {
    flexGrow: 1,
    paddingTop: 7,
    paddingBottom: 8,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: cores.linha,
    borderRadius: 18,
    backgroundColor: cores.cartao,
  },
  encolhe: { flexShrink: 1 },
  estreita: { paddingHorizontal: 8 },
  vencendo: { marginTop: -6, marginBottom: -6 },
  linha: { minHeight: 52, paddingVertical: 6, flexDirection: 'row', alignItems: 'center', gap: 10 },
  divisor: { borderTopWidth: 1, borderColor: cores.linha },
  todas: { marginTop: 12, borderRadius: raios.chip },
});

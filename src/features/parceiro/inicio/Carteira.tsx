/*
 * Supplies the portfolio cards of the partner's home screen: today's focus, the funnel, the
 * follow-up counts, the first referred companies and the entry to register a new one. The cards
 * hold no state and fetch nothing; figures and lists arrive as props. Funil and Acompanhamento lay
 * out their numbers through the shared Contagens, and the links to the full portfolio go through
 * one navigation function.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { numeroSeguro } from '@/lib/valores';
import type { Empresa } from '@/services/parceiro';
import { Botao } from '@/ui/teclas/Botao';
import { Cartao } from '@/ui/pagina/Cartao';
import { Icone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { situacaoAssinatura } from '../empresa';
import { LogoEmpresa } from '../LogoEmpresa';
import type { AcompanhamentoCarteira, escolherFocoHoje, ResumoCarteira } from './indicadores';

/**
 * The single place that knows the portfolio's route; the card links and the buttons that lead
 * there share it.
 */
const abrirCarteira = () => router.navigate('/parceiro-empresas');

const Seta = () => <Icone nome="chevron-forward" tamanho={20} cor={cores.apoio} />;

/** At the right of a card's head, where the title keeps its half. */
const VerCarteira = ({ texto }: { texto: string }) => (
  <Botao variante="link" texto={texto} aoTocar={abrirCarteira} style={estilos.link} />
);

/**
 * The props are whatever escolherFocoHoje returns. It is imported as a type, so this component
 * doesn't call it: the caller does and spreads or passes the result.
 */
export const FocoHoje = ({ titulo, descricao }: ReturnType<typeof escolherFocoHoje>) => (
  <View style={estilos.foco}>
    <Petala icone="locate" fundo={cores.cartao} cor={tons.azul.forte} />
    <View style={estilos.cheia}>
      <Texto papel="sobretitulo">Foco de hoje</Texto>
      <Texto papel="tituloCartao" titulo>
        {titulo}
      </Texto>
      <Texto papel="apoio">{descricao}</Texto>
    </View>
    <Seta />
  </View>
);

/**
 * Contagens is declared further down as a const. That works because it is looked up when the card
 * renders, after the module has finished loading; calling it while the module loads would throw.
 * The labels double as React keys in there, so they must differ within one card.
 */
export const Funil = ({ resumo }: { resumo: ResumoCarteira }) => (
  <Cartao
    titulo="Carteira do parceiro"
    apoio="Cadastros, ativações, trials e oportunidades de acompanhamento."
    aoLado={<VerCarteira texto="Ver funil completo →" />}
  >
    <Contagens
      itens={[
        ['Indicadas', resumo.totalEmpresas, tons.azul.forte],
        ['Em trial', resumo.trial, tons.ambar.forte],
        ['Ativas', resumo.ativas, tons.esmeralda.forte],
        ['Pendências', resumo.vencidas, tons.vermelho.forte],
      ]}
    />
  </Cartao>
);

/**
 * The number in the corner is precisamAtencao as it was counted elsewhere, not the sum of the four
 * figures below it. Don't derive one from the other here.
 */
export const Acompanhamento = ({ contagem }: { contagem: AcompanhamentoCarteira }) => (
  <Cartao
    sobretitulo="Acompanhamento comercial"
    titulo="Clientes que pedem atenção"
    apoio="Priorize trials, renovações e contatos incompletos."
    aoLado={
      <Petala tamanho={38} canto="baixoEsquerda">
        <Texto papel="nome">{contagem.precisamAtencao}</Texto>
      </Petala>
    }
  >
    <Contagens
      itens={[
        ['Em trial', contagem.emTrial, tons.violeta.forte],
        ['Vencem 3d', contagem.vencem3Dias, tons.ambar.forte],
        ['Vencidas', contagem.vencidas, tons.vermelho.forte],
        ['Sem WhatsApp', contagem.semWhatsapp, tons.celeste.texto],
      ]}
    />
    <Botao
      variante="pequeno"
      texto="Abrir carteira e acompanhar"
      iconeDepois="arrow-forward"
      aoTocar={abrirCarteira}
      style={estilos.botao}
    />
  </Cartao>
);

/** Four counts side by side, each with the dot of its colour. */
const Contagens = ({ itens }: { itens: readonly [rotulo: string, valor: number, cor: string][] }) => (
  <View style={estilos.contagens}>
    {itens.map(([rotulo, valor, cor]) => (
      <View key={rotulo} style={estilos.contagem}>
        <View style={estilos.linha}>
          <View style={[estilos.ponto, { backgroundColor: cor }]} />
          <Texto papel="tituloSecao">{valor}</Texto>
        </View>
        <Texto papel="dica" palavrasInteiras>
          {rotulo}
        </Texto>
      </View>
    ))}
  </View>
);

/**
 * How many companies the home card lists before it leaves the rest to the link.
 */
const PRIMEIRAS = 3;

/**
 * The link counts the whole list, not the rows shown: with 5 companies there are three rows and
 * 'Ver todas (5) →'. An empty list gives no rows, the closing sentence and a count of 0. The slug
 * stands in as key for a company without an id.
 */
export const Empresas = ({ empresas }: { empresas: readonly Empresa[] }) => (
  <Cartao
    titulo="Empresas indicadas"
    aoLado={<VerCarteira texto={`Ver todas (${empresas.length}) →`} />}
    style={estilos.empresas}
  >
    {empresas.slice(0, PRIMEIRAS).map((empresa, i) => (
      <LinhaEmpresa key={empresa.id ?? empresa.slug} empresa={empresa} primeira={i === 0} />
    ))}
    {empresas.length === 0 && <Texto papel="apoio">Nenhuma empresa indicada ainda.</Texto>}
  </Cartao>
);

/**
 * The first row is told apart because the divider is a top border, which would otherwise sit right
 * under the card's head.
 */
function LinhaEmpresa({ empresa, primeira }: { empresa: Empresa; primeira: boolean }) {
  // The second line prefers the plan's name, then the slug as a path: slug 'loja' gives '/loja',
  // and with neither it reads '/-'.
  const { nome, slug, plano_nome, valor_cliente_final } = empresa;
  // Unlike the commission card, tom is used here as an object that already holds its colours, not
  // as a key into tons.
  const { texto, tom } = situacaoAssinatura(empresa);
  return (
    <View style={[estilos.empresa, !primeira && estilos.divisor]}>
      <LogoEmpresa empresa={empresa} tamanho={36} vazio="P" />
      <View style={estilos.cheia}>
        <Texto papel="rotulo" linhas={1}>
          {nome || 'Empresa'}
        </Texto>
        <Texto papel="apoio" linhas={1}>
          {plano_nome || `/${slug || '-'}`}
        </Texto>
      </View>
      <View style={estilos.aoFim}>
        <View style={[estilos.pilula, { backgroundColor: tom.fundo }]}>
          <Texto papel="tecla" cor={tom.texto} linhas={1}>
            {texto}
          </Texto>
        </View>
        <Texto papel="subrotulo" linhas={1}>
          {formatarMoeda(numeroSeguro(valor_cliente_final))}
        </Texto>
      </View>
      <Seta />
    </View>
  );
}

/**
 * Registering is left to the caller, while viewing the companies navigates from here.
 */
export const NovoCliente = ({ aoCadastrar }: { aoCadastrar: () => void }) => (
  <Cartao
    sobretitulo="Novo cliente"
    titulo="Cadastrar empresa"
    apoio="Cadastre a empresa vendida e acompanhe tudo na sua carteira."
  >
    <View style={estilos.teclas}>
      <Botao variante="pequeno" texto="Ver empresas" aoTocar={abrirCarteira} style={estilos.cheia} />
      <Botao variante="marinho" texto="Nova empresa" aoTocar={aoCadastrar} style={estilos.cheia} />
    </View>
  </Cartao>
);

/**
 * The link's negative margins cancel out part of the space its touch area takes, so the card's
 * head doesn't grow with it. The 112 cap on aoFim keeps a long status or amount from squeezing the
 * company's name, which gets the remaining width.
 */
const estilos = StyleSheet.create({
  cheia: { flex: 1, minWidth: 0 },
  foco: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 14,
    borderRadius: 24,
    borderWidth: 1,
    borderColor: tons.azul.fundo,
    backgroundColor: tons.azul.palido,
  },
  contagens: { flexDirection: 'row', gap: 8 },
  contagem: { flex: 1, minWidth: 0 },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  ponto: { width: 7, height: 7, borderRadius: 4 },
  link: { maxWidth: '50%', marginVertical: -10, marginRight: -6 },
  botao: { marginTop: 12 },
  empresas: { paddingBottom: 12 },
  empresa: { minHeight: 56, paddingVertical: 6, flexDirection: 'row', alignItems: 'center', gap: 12 },
  divisor: { borderTopWidth: 1, borderColor: cores.linha },
  aoFim: { maxWidth: 112, alignItems: 'flex-end', gap: 2 },
  pilula: { borderRadius: 10, paddingHorizontal: 8, paddingVertical: 3 },
  teclas: { flexDirection: 'row', gap: 8 },
});

/*
 * Draws the main list of the settings: one row for each area, with a title and a summary of what
 * is set there. The records in config are first turned into plain rows of text, then one loop
 * draws them and opens the row's section on a tap. Where a record has no data, naoLido writes the
 * summary from its error state, so one slow or failed record doesn't hold back the rows that rest
 * on others.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Icone, type NomeIcone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { cores, espaco, raios, sombras, tons, type Tom } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { enderecoResumo } from '../empresa/empresa';
import {
  quebrarNasPartes,
  resumoAvaliacoes,
  resumoCartoes,
  resumoDiduramento,
  resumoLanding,
} from '../resumos';
import type { ChaveSecao } from '../secao';
import type { PropsSecao } from '../useConfiguracoes';
import { TituloInicio } from './TituloInicio';

interface Area {
  secao: ChaveSecao;
  icone: NomeIcone;
  /**
   * Picks a set of shades: background and icon colour for the petal, text colour for the name. On
   * the WhatsApp row it also tells the state, green when connected and amber when not.
   */
  tom: Tom;
  nome: string;
  titulo: string;
  /**
   * Goes whole into the row's label, while the visible text passes through quebrarNasPartes first.
   */
  resumo: string;
}

/**
 * For records without data only: an error means that the read failed, and no error means that it
 * is still on its way. The text of the error itself isn't shown.
 */
const naoLido = ({ erro }: { erro: string | null }) =>
  erro ? 'Não foi possível carregar. Toque para tentar de novo.' : 'Carregando...';

/** What arrives late never moves the areas below: each has room for a summary of two lines from the start. */
const ALTURA_TEXTOS = 16 + 20 + 2 * 18;

/** The areas of the settings, each with what is set there. */
export function Areas({ config }: PropsSecao) {
  const { empresa, whatsapp, landing, cartoes, avaliacao, lembretes } = config;
  // Feeds two rows, Empresa and Diduramento, so both wait for the same read. A name of nothing but
  // spaces trims to an empty text, and the `||` below then gives "Dados principais".
  const dados = empresa.registro.dados;
  // The room kept for the texts has to grow with the user's text size: 16 + 20 + 36 is 72, and at
  // a scale of 1.5 it becomes 108. Without this, larger text would outgrow it and late summaries
  // would push the rows down.
  const { fontScale } = useWindowDimensions();
  // The landing page row needs two records. While the configuration is missing, its state is the
  // one told; once it is there, the theme's state is told until that has arrived too.
  const areas: Area[] = [
    {
      secao: 'identidade',
      icone: 'business-outline',
      tom: 'azul',
      nome: 'Empresa',
      titulo: dados?.nome.trim() || 'Dados principais',
      resumo: dados ? enderecoResumo(dados) : naoLido(empresa.registro),
    },
    {
      secao: 'whatsapp',
      icone: 'logo-whatsapp',
      tom: whatsapp.conectado ? 'verde' : 'ambar',
      nome: 'WhatsApp',
      titulo: whatsapp.conectado ? 'Conectado e pronto para mensagens' : 'Conectar WhatsApp',
      resumo: whatsapp.conectado
        ? whatsapp.numero || 'Sessão ativa'
        : 'Status, QR Code e conexão do número da empresa.',
    },
    {
      secao: 'marca',
      icone: 'calendar-outline',
      tom: 'petroleo',
      nome: 'Diduramento',
      titulo:
        dados?.logo_url || dados?.capa_url ? 'Visual do cliente configurado' : 'Logo, capa, cores e mensagem',
      resumo: dados ? resumoDiduramento(dados, lembretes.dados) : naoLido(empresa.registro),
    },
    {
      secao: 'cartoes',
      icone: 'card-outline',
      tom: 'violeta',
      nome: 'Cartões e recebimentos',
      titulo: 'Taxas e parcelas',
      resumo: cartoes.dados ? resumoCartoes(cartoes.dados) : naoLido(cartoes),
    },
    {
      secao: 'avaliacoes',
      icone: 'star-outline',
      tom: 'rosa',
      nome: 'Avaliações',
      titulo: 'QAV e Google',
      resumo: avaliacao.dados ? resumoAvaliacoes(avaliacao.dados) : naoLido(avaliacao),
    },
    {
      secao: 'landing',
      icone: 'globe-outline',
      tom: 'celeste',
      nome: 'Landing page',
      titulo: 'Tema, textos, imagens e seções',
      resumo:
        landing.config.dados && landing.tema.dados
          ? resumoLanding(landing.config.dados.ativa, landing.tema.dados.tema_base)
          : naoLido(landing.config.dados ? landing.tema : landing.config),
    },
  ];
  // The title is compared with the trimmed name because that is what the first row shows. Only the
  // company's own name goes without encolher; the fixed titles have it, also while the record is
  // missing and there is no name to compare.
  return (
    <View>
      <TituloInicio sobretitulo="Configurações" titulo="O que você quer ajustar?" apoio="Toque para editar" />
      <View style={estilos.cartao}>
        {areas.map(({ secao, icone, tom, nome, titulo, resumo }, i) => (
          <Toque
            key={secao}
            rotulo={`${nome}: ${titulo}. ${resumo}`}
            onPress={() => config.abrir(secao)}
            style={estilos.linha}
          >
            {i > 0 && <View style={estilos.divisa} />}
            <Petala icone={icone} fundo={tons[tom].fundo} cor={tons[tom].forte} />
            <View style={[estilos.textos, { minHeight: ALTURA_TEXTOS * fontScale }]}>
              <Texto papel="sobretitulo" cor={tons[tom].texto}>
                {nome}
              </Texto>
              <Texto papel="tituloCartao" encolher={titulo !== dados?.nome.trim()} linhas={2}>
                {titulo}
              </Texto>
              <Texto papel="apoio" linhas={2}>
                {quebrarNasPartes(resumo)}
              </Texto>
            </View>
            <View style={estilos.seta}>
              <Icone nome="chevron-forward" tamanho={18} cor={cores.sutil} />
            </View>
          </Toque>
        ))}
      </View>
    </View>
  );
}

/**
 * The dividing line is placed absolutely at the top of its row, so rows with and without one have
 * the same height.
 */
const estilos = StyleSheet.create({
  cartao: {
    marginHorizontal: espaco.tela,
    backgroundColor: cores.cartao,
    borderWidth: 1,
    borderColor: cores.linha,
    borderRadius: raios.cartao,
    ...sombras.cartao,
  },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8, paddingHorizontal: 12 },
  divisa: { position: 'absolute', left: 68, right: 12, top: 0, height: 1, backgroundColor: cores.linha },
  // From the top: the arrow stands beside the first line.
  textos: { flex: 1, minWidth: 0 },
  seta: { position: 'absolute', right: 12, top: 9 },
});

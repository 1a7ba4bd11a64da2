/*
 * Shows the hero's picture for computers and the one for phones side by side, with the keys to
 * choose, replace or remove each. Both columns are the same component, told apart by `tipo`, which
 * selects the texts, the proportion and the address to read. Sending and removing are left to
 * `imagens`, which also tells what is under way for each picture, and the frames change when
 * `config` brings new addresses.
 */
import { StyleSheet, View } from 'react-native';

import { resolverUrlArquivo } from '@/services/configuracoes';
import { Botao } from '@/ui/teclas/Botao';
import { Texto } from '@/ui/Texto';

import type { ConfiguracaoEditada } from './configuracao';
import { QuadroImagem } from './QuadroImagem';
import type { ImagensLanding, TipoHero } from './useImagensLanding';

/**
 * `proporcao` is width over height, as the frame wants it: 1920 / 620 is about 3.1, a wide strip,
 * and 1080 / 1200 is 0.9, slightly taller than wide. The sizes in `dica` are written by hand, so
 * change the two together.
 */
const CARTOES = {
  web: {
    sobretitulo: 'Hero web',
    titulo: 'Imagem para computador',
    dica: '1920 × 620 px · horizontal',
    proporcao: 1920 / 620,
  },
  mobile: {
    sobretitulo: 'Hero mobile',
    titulo: 'Imagem para celular',
    dica: 'Automática · 1080 × 1200 px',
    proporcao: 1080 / 1200,
  },
} as const;

/** The hero's two pictures. The phone's is made from the other one, unless it is replaced. */
export const ImagensHero = (props: { config: ConfiguracaoEditada; imagens: ImagensLanding }) => (
  <View style={estilos.grupo}>
    <View style={estilos.fila}>
      <ImagemHero {...props} tipo="web" />
      <ImagemHero {...props} tipo="mobile" />
    </View>
    <Texto papel="dica">
      Você só escolhe a imagem WEB: a do celular é gerada automaticamente a partir dela. Se preferir outra
      arte para o celular, use “Substituir”.
    </Texto>
  </View>
);

interface PropsImagem {
  config: ConfiguracaoEditada;
  imagens: ImagensLanding;
  tipo: TipoHero;
}

function ImagemHero({ config, imagens, tipo }: PropsImagem) {
  const { sobretitulo, titulo, dica, proporcao } = CARTOES[tipo];
  // An empty text stands for no picture: it brings up the frame's empty wording and hides the key
  // to remove.
  const fonte = resolverUrlArquivo(tipo === 'web' ? config.hero_png_url : config.hero_mobile_url);
  // True only for the phone's frame, when it has no picture of its own but the computer's exists.
  // The frame then stays empty and says that the page falls back on the other one. With neither
  // picture, it invites to add one like any empty frame.
  const emprestada = tipo === 'mobile' && !fonte && config.hero_png_url !== '';
  // Undefined when nothing is under way. Otherwise the key that started the work shows it and the
  // other is disabled, so that sending and removing one picture don't overlap.
  const andamento = imagens.andamento(tipo);
  return (
    <View style={estilos.coluna}>
      <View>
        <Texto papel="sobretitulo">{sobretitulo}</Texto>
        <Texto papel="rotulo">{titulo}</Texto>
        <Texto papel="dica">{dica}</Texto>
      </View>
      <QuadroImagem
        fonte={fonte}
        rotulo={titulo}
        proporcao={proporcao}
        ocupada={andamento !== undefined}
        vazio={emprestada ? 'Fallback WEB' : 'Adicionar imagem'}
        detalhe={emprestada ? 'Envie a arte MOBILE para visualizar o crop exato.' : undefined}
      />
      {emprestada && <Texto papel="dica">A página usa a WEB como fallback</Texto>}
      <Botao
        variante="pequeno"
        texto={tipo === 'mobile' ? 'Substituir' : fonte ? 'Trocar' : 'Escolher'}
        rotulo={`${tipo === 'mobile' ? 'Substituir' : fonte ? 'Trocar' : 'Escolher'} ${titulo.toLowerCase()}`}
        ocupado={andamento === 'enviar'}
        desabilitado={andamento === 'remover'}
        aoTocar={() => void imagens.adicionarImagemHeroLanding(tipo)}
      />
      {fonte !== '' && (
        <Botao
          variante="perigo"
          icone="trash-outline"
          texto="Remover"
          rotulo={`Remover ${titulo.toLowerCase()}`}
          ocupado={andamento === 'remover'}
          desabilitado={andamento === 'enviar'}
          aoTocar={() => void imagens.removerImagemHeroLanding(tipo)}
        />
      )}
    </View>
  );
}

/**
 * Equal halves whatever the texts: `minWidth: 0` lets a column be narrower than its content.
 */
const estilos = StyleSheet.create({
  grupo: { gap: 8 },
  fila: { flexDirection: 'row', gap: 12 },
  coluna: { flex: 1, minWidth: 0, gap: 8 },
});

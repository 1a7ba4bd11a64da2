/*
 * Draws the gallery part of the settings: defaults for the next photos, a button that adds them,
 * and one card per photo already stored. The photos are read from config.landing.fotos, while the
 * defaults, the busy flags and the actions come from config.landing.galeria, so nothing is kept in
 * state here. A tap calls a method of galeria, and the screen changes when the hook hands down new
 * values. The card of a photo is a separate component that gets the whole galeria and asks it
 * about its own photo.
 */
import { StyleSheet, View } from 'react-native';

import type { FotoLanding } from '@/services/admin/landing';
import { resolverUrlArquivo } from '@/services/configuracoes';
import { AosPoucos } from '@/ui/pagina/AosPoucos';
import { Botao } from '@/ui/teclas/Botao';
import { CabecaPetala } from '@/ui/pagina/CabecaPetala';
import { Campo } from '@/ui/campos/Campo';
import { Cartao } from '@/ui/pagina/Cartao';
import { Chips } from '@/ui/escolhas/Chips';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Pilula } from '@/ui/pagina/Pilula';
import { Rodinha } from '@/ui/Rodinha';
import { TeclaCartao } from '@/ui/teclas/TeclaCartao';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { TituloSecao } from '@/ui/pagina/TituloSecao';

import type { PropsSecao } from '../useConfiguracoes';
import { fotosDaGaleria, ordemDe, TIPOS_FOTO_GALERIA } from './fotos';
import { QuadroImagem } from './QuadroImagem';
import { fotoAtiva, type Galeria } from './useGaleria';

/** The photos of the public page's gallery. */
export function SecaoGaleria({ config }: PropsSecao) {
  const { fotos, galeria } = config.landing;
  // `padrao` holds the type and title for photos still to be added. mudarPadrao gets just the
  // field that changed, so picking a chip sends { tipo } and must not wipe a title already typed.
  const { padrao, mudarPadrao, enviando, carregando } = galeria;
  // Before the first read `dados` is missing and the list is empty, which looks the same as a
  // gallery without photos; `carregando` tells the two apart below. Photos made for the page's
  // sections are filtered out, and equal places go by the higher id: ids 3 and 9, both with ordem
  // 1, come out as 9, 3.
  const lista = fotosDaGaleria(fotos.dados?.lista ?? []);
  // The spinner needs an empty list as well as a running read, so a refresh leaves the cards on
  // screen. The empty state waits until no read is running, and the two never show together.
  return (
    <>
      <CabecaPetala
        icone="images-outline"
        tom="azul"
        sobretitulo="Landing page"
        titulo="Galeria de fotos"
        apoio="Adicione fotos do ambiente, fachada, serviços, resultados e equipe."
      />
      <Cartao style={estilos.novas}>
        <Texto papel="subrotulo">Tipo padrão das próximas fotos</Texto>
        <Chips
          opcoes={TIPOS_FOTO_GALERIA.map(({ id, label, icone }) => ({ valor: id, texto: label, icone }))}
          escolhido={padrao.tipo}
          aoEscolher={(tipo) => mudarPadrao({ tipo })}
          margem={14}
          style={estilos.chips}
        />
        <Campo
          rotulo="Título padrão opcional"
          dica="Ex.: Resultado de corte, Ambiente interno..."
          valor={padrao.titulo}
          aoMudar={(titulo) => mudarPadrao({ titulo })}
        />
        <Botao
          variante="pequeno"
          icone="add"
          texto="Adicionar fotos"
          textoOcupado="Enviando..."
          ocupado={enviando}
          aoTocar={() => void galeria.adicionarFotosGaleriaLanding()}
        />
      </Cartao>
      <TituloSecao
        titulo="Fotos cadastradas"
        recuo={false}
        acao={{
          texto: 'Atualizar',
          icone: 'refresh',
          ocupado: carregando,
          // The same read sets `carregando`, which marks this button as busy for as long as it
          // runs.
          aoTocar: () => void galeria.carregarGaleriaLanding(),
        }}
      />
      {carregando && lista.length === 0 && (
        <View style={estilos.espera}>
          <Rodinha tamanho={22} />
          <Texto papel="apoio">Carregando fotos...</Texto>
        </View>
      )}
      <AosPoucos itens={lista}>
        {(foto) => <CartaoFoto key={foto.id} foto={foto} galeria={galeria} />}
      </AosPoucos>
      {lista.length === 0 && !carregando && (
        <EstadoVazio
          icone="images-outline"
          titulo="Nenhuma foto na galeria"
          texto="Adicione fotos para alimentar apenas a galeria pública da landing."
        />
      )}
    </>
  );
}

interface PropsFoto {
  foto: FotoLanding;
  galeria: Galeria;
}

/**
 * One photo with its frame, its state and its four actions. The frame is 1600 / 640, that is 2.5
 * times as wide as high, the ratio of the size that gallery uploads are resized to; change both
 * together or the card shows another crop.
 */
function CartaoFoto({ foto, galeria }: PropsFoto) {
  // Drives the pill and the first button in opposite senses: an active photo reads "Ativa" and
  // offers "Ocultar".
  const ativa = fotoAtiva(foto);
  // `||` and not `??`, so an empty title gets the fallback too.
  const titulo = foto.titulo || 'Foto da galeria';
  // Asked once per photo and used for the frame and all four buttons, so no second action can be
  // started from this card while the first one runs.
  const desabilitada = galeria.ocupada(foto);
  // Turns an action into a press handler bound to this card's photo. The actions are passed
  // without their object, so they must not rely on `this`. Their boolean result is dropped: the
  // card learns the outcome from the next props. Moving goes through a small wrapper that adds the
  // direction, -1 for up and 1 for down.
  const agir = (acao: (foto: FotoLanding) => Promise<boolean>) => () => void acao(foto);
  return (
    <Cartao elevado style={estilos.cartao}>
      <QuadroImagem
        fonte={resolverUrlArquivo(foto.imagem_url)}
        rotulo={titulo}
        proporcao={1600 / 640}
        ocupada={desabilitada}
        vazio="Sem imagem"
      />
      <View style={estilos.linha}>
        <View style={estilos.textos}>
          <Texto papel="tituloCartao" linhas={1}>
            {titulo}
          </Texto>
          <Texto papel="apoio">{`${foto.tipo || 'ambiente'} · Ordem ${ordemDe(foto)}`}</Texto>
        </View>
        <Pilula texto={ativa ? 'Ativa' : 'Oculta'} tom={ativa ? 'verde' : undefined} />
      </View>
      <View style={estilos.teclas}>
        <TeclaCartao
          texto={ativa ? 'Ocultar' : 'Ativar'}
          icone={ativa ? 'eye-off-outline' : 'eye-outline'}
          desabilitado={desabilitada}
          aoTocar={agir(galeria.alternarFotoGaleriaLanding)}
        />
        <TeclaCartao
          texto="Subir"
          icone="arrow-up"
          desabilitado={desabilitada}
          aoTocar={agir((qual) => galeria.moverFotoGaleriaLanding(qual, -1))}
        />
        <TeclaCartao
          texto="Descer"
          icone="arrow-down"
          desabilitado={desabilitada}
          aoTocar={agir((qual) => galeria.moverFotoGaleriaLanding(qual, 1))}
        />
        <TeclaCartao
          texto="Excluir"
          icone="trash-outline"
          cor={cores.textoErro}
          desabilitado={desabilitada}
          aoTocar={agir(galeria.excluirFoto)}
        />
      </View>
    </Cartao>
  );
}

/**
 * The chips' margin of -14 is the counterpart of margem={14} in the Chips above, so the two belong
 * together. `textos` may shrink to nothing, which makes a long title give way instead of pushing
 * the pill out of the row.
 */
const estilos = StyleSheet.create({
  novas: { gap: 8 },
  chips: { marginHorizontal: -14 },
  espera: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  cartao: { gap: 10 },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  textos: { flex: 1, minWidth: 0 },
  teclas: { flexDirection: 'row', gap: 6 },
});

/*
 * Draws one waiting request with its client, wishes, running offer and the keys that act on it.
 * The card holds no state: each key calls a function of tela, or aoEditar from the parent, and
 * what is busy is asked back from tela.acoes by key. Moving and searching are looked up under the
 * request's id, while removing and editing have keys of their own, so the card can tell which
 * action is running and block just what would clash. A request with an offer also gets the
 * countdown box and loses the search key.
 */
import { StyleSheet, View } from 'react-native';

import { FotoRegistro } from '@/components/FotoRegistro';
import { abrirLink } from '@/lib/device/links';
import { linkWhatsapp } from '@/lib/telefone';
import { normalizarUrlImagem, type PastaImagem } from '@/services/admin/imagens';
import { telefoneBR, type PedidoListaEspera } from '@/services/listaEspera';
import { Cartao } from '@/ui/pagina/Cartao';
import { Icone } from '@/ui/Icone';
import { Pilula } from '@/ui/pagina/Pilula';
import { cores } from '@/ui/tema';
import { TeclaCartao } from '@/ui/teclas/TeclaCartao';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { CaixaOferta } from './CaixaOferta';
import { linhaDoPedido } from './fila';
import { idEdicao, idRemocao, type ListaEspera } from './useListaEspera';

interface Props {
  pedido: PedidoListaEspera;
  slug: string;
  /**
   * Compared with the clock in the offer box to tell how much time has passed.
   */
  lidoEm: number;
  /** How long an offer holds; 0 while that is unknown. */
  reservaMinutos: number;
  /**
   * Names just the members the card uses, so a caller or a test can pass a smaller object than the
   * whole hook result.
   */
  tela: Pick<ListaEspera, 'acoes' | 'mover' | 'procurarVaga' | 'remover' | 'cancelarOferta' | 'salvando'>;
  /**
   * Comes apart from tela because opening the editor needs the window, which belongs to the
   * screen.
   */
  aoEditar: () => void;
}

/** Somebody in the queue: who, what for, when, and the offer that is running. */
export function CartaoPedido({ pedido, slug, lidoEm, reservaMinutos, tela, aoEditar }: Props) {
  // oferta_atual decides the card's shape: with an offer there is a ring, the countdown box and
  // quieter keys; without one there is the search key.
  const { id, nome, telefone, oferta_atual: oferta } = pedido;
  // Each kind of picture has its own folder, so the caller must name the one that fits: clients,
  // services or professionals.
  const foto = (url: string | null | undefined, pasta: PastaImagem) => normalizarUrlImagem(slug, url, pasta);
  // Removal has its own key, so its spinner shows on the remove key alone and not on the arrows.
  const saindo = tela.acoes.ocupado(idRemocao(pedido));
  // True while the request is being removed or an action under its own id runs. It stops the
  // arrows, the search and the cancelling of the offer, so that two changes to the same request
  // don't overlap.
  const parado = saindo || tela.acoes.ocupado(id);
  // Falsy without an offer, which a style prop ignores; the keys then keep their usual background.
  const fundo = oferta && { backgroundColor: cores.quieto };
  // The keys don't all wait for the same thing. While the request moves up, qual(id) is 'subir':
  // the first arrow shows as busy and both arrows and the search are disabled, yet editing stays
  // open, as only a removal blocks it. The search also waits while the settings are being saved,
  // because the messages it would send are among them. A request without a chosen professional
  // shows a group icon and 'Qualquer profissional' instead of a photo.
  return (
    <Cartao aro={Boolean(oferta)} elevado>
      <View style={estilos.cabeca}>
        <View>
          <FotoRegistro
            registro={{ nome, foto_url: foto(pedido.cliente_foto_url, 'clientes') }}
            tipo="cliente"
            tamanho={56}
          />
          <View style={estilos.posicao}>
            <Texto papel="status" cor={cores.branco} maxFontSizeMultiplier={1}>
              {pedido.posicao}º
            </Texto>
          </View>
        </View>
        <View style={estilos.textos}>
          <View style={estilos.linhaNome}>
            <Texto papel="nome" style={estilos.textos}>
              {nome}
            </Texto>
            <Pilula texto={pedido.origem === 'site' ? 'Site' : 'Equipe'} />
          </View>
          {telefone ? (
            <Toque
              rotulo={`WhatsApp de ${nome}: ${telefoneBR(telefone)}`}
              altura={24}
              onPress={() => void abrirLink(linkWhatsapp(telefone))}
              style={estilos.telefone}
            >
              <Icone nome="logo-whatsapp" tamanho={17} cor={cores.whatsapp} />
              <Texto papel="apoio" peso={500} cor={cores.apoioForte}>
                {telefoneBR(telefone)}
              </Texto>
            </Toque>
          ) : null}
        </View>
      </View>
      <View style={estilos.servico}>
        <View style={estilos.escolha}>
          <FotoRegistro
            registro={{ nome: pedido.servico_nome, foto_url: foto(pedido.servico_foto_url, 'servicos') }}
            tipo="servico"
            tamanho={22}
          />
          <Texto papel="apoio" peso={600} cor={cores.texto} style={estilos.encolhe}>
            {pedido.servico_nome}
          </Texto>
        </View>
        <View style={estilos.escolha}>
          {pedido.profissional_id ? (
            <FotoRegistro
              registro={{
                nome: pedido.profissional_nome,
                foto_url: foto(pedido.profissional_foto_url, 'profissionais'),
              }}
              tipo="profissional"
              tamanho={22}
            />
          ) : (
            <Icone nome="people-outline" tamanho={20} cor={cores.apoio} />
          )}
          <Texto papel="apoio" peso={600} cor={cores.texto} style={estilos.encolhe}>
            {pedido.profissional_nome || 'Qualquer profissional'}
          </Texto>
        </View>
      </View>
      <Texto papel="apoio" style={estilos.linha}>
        {linhaDoPedido(pedido)}
      </Texto>
      {pedido.observacao ? (
        <Texto papel="apoio" style={estilos.observacao}>
          {pedido.observacao}
        </Texto>
      ) : null}
      {oferta && (
        <CaixaOferta
          oferta={oferta}
          fotoProfissional={foto(oferta.profissional_foto_url, 'profissionais')}
          lidoEm={lidoEm}
          reservaMinutos={reservaMinutos}
          ocupada={parado}
          aoCancelar={() => tela.cancelarOferta(pedido)}
        />
      )}
      <View style={estilos.teclas}>
        <TeclaCartao
          soIcone
          texto="Subir na fila"
          icone="arrow-up"
          ocupado={tela.acoes.qual(id) === 'subir'}
          desabilitado={parado}
          aoTocar={() => void tela.mover(pedido, 'subir')}
          style={fundo}
        />
        <TeclaCartao
          soIcone
          texto="Descer na fila"
          icone="arrow-down"
          ocupado={tela.acoes.qual(id) === 'descer'}
          desabilitado={parado}
          aoTocar={() => void tela.mover(pedido, 'descer')}
          style={fundo}
        />
        {!oferta && (
          <TeclaCartao
            texto="Procurar vaga"
            icone="search"
            ocupado={tela.acoes.qual(id) === 'procurar'}
            desabilitado={parado || tela.salvando}
            aoTocar={() => void tela.procurarVaga(pedido)}
            style={estilos.procurar}
          />
        )}
        <TeclaCartao
          texto="Editar"
          icone="create-outline"
          ocupado={tela.acoes.ocupado(idEdicao(pedido))}
          desabilitado={saindo}
          aoTocar={aoEditar}
          style={fundo}
        />
        <TeclaCartao
          texto="Remover"
          icone="trash-outline"
          cor={cores.textoErro}
          ocupado={saindo}
          aoTocar={() => void tela.remover(pedido)}
          style={fundo}
        />
      </View>
    </Cartao>
  );
}

/**
 * The position badge is laid over the photo's lower left corner: the absolute position takes it
 * out of the flow, so a wider number such as 120 grows the badge from its minimum of 28 without
 * pushing the name. Its border has the card's colour, which makes it look cut out of the photo.
 * The search key takes a larger share of the row with flex 1.5.
 */
const estilos = StyleSheet.create({
  cabeca: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  posicao: {
    position: 'absolute',
    left: -5,
    bottom: -5,
    minWidth: 28,
    height: 24,
    paddingHorizontal: 5,
    borderRadius: 9,
    borderBottomLeftRadius: 4,
    borderWidth: 2,
    borderColor: cores.cartao,
    backgroundColor: cores.marinho,
    alignItems: 'center',
    justifyContent: 'center',
  },
  textos: { flex: 1, minWidth: 0 },
  linhaNome: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  telefone: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 5, minHeight: 24 },
  servico: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 18, rowGap: 6, marginTop: 10 },
  escolha: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 6 },
  encolhe: { flexShrink: 1 },
  linha: { marginTop: 6 },
  observacao: { marginTop: 2 },
  teclas: { flexDirection: 'row', gap: 6, marginTop: 10 },
  procurar: { flex: 1.5, minWidth: 76, backgroundColor: cores.proximoPasso },
});

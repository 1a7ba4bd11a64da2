/*
 * Draws one communication as a card with its picture, labels, text, view counts and keys. It keeps
 * no state about the communication: the caller hands over the situation already worked out and the
 * name of the action under way. A touched key answers through a single callback with its action's
 * name and the communication. While an action is under way on the card, its keys are all disabled
 * and the one with the matching name shows as busy.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { formatarDataHora } from '@/lib/datas';
import { ligado, numeroSeguro } from '@/lib/valores';
import { urlPublica } from '@/services/dono/chamada';
import type { ComunicacaoDono } from '@/services/dono/conteudo';
import { Cartao } from '@/ui/pagina/Cartao';
import { Icone } from '@/ui/Icone';
import { Imagem } from '@/ui/Imagem';
import { useTextoGrande } from '@/ui/larguras';
import { Pilula } from '@/ui/pagina/Pilula';
import { Tecla } from '@/ui/teclas/Tecla';
import { TeclaLarga } from '@/ui/teclas/TeclaLarga';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { infoSituacao, rotuloDestino, type Situacao } from './regras';

/**
 * These words are also what `emCurso` is compared with, so an action run under another name would
 * disable the keys without showing which one is busy.
 */
export type AcaoComunicacao = 'editar' | 'status' | 'reexibir' | 'excluir';

interface Props {
  comunicacao: ComunicacaoDono;
  /**
   * Handed in rather than worked out here, so that the card agrees with the filter and the count
   * of the list, which use the same moment.
   */
  situacao: Situacao;
  /** The action under way on it. */
  emCurso: string | undefined;
  aoAgir: (acao: AcaoComunicacao, comunicacao: ComunicacaoDono) => void;
}

const quando = (valor: unknown) => formatarDataHora(valor, { ilegivel: '—' });

/**
 * Without a company's name the line reads "Todas as empresas · " and the start. The " até " part
 * is added just when there is an expiry, so a notice without one doesn't end in a dash.
 */
function paraQuemEQuando({ empresa_nome, publicado_em, expira_em }: ComunicacaoDono): string {
  const quem = empresa_nome ? `Só para ${empresa_nome}` : 'Todas as empresas';
  return `${quem} · ${quando(publicado_em)}${expira_em ? ` até ${quando(expira_em)}` : ''}`;
}

/**
 * `memo` skips a redraw while the props are the same references, so a communication has to be
 * replaced by a new object, not changed in place, for the card to show the change.
 */
export const CartaoComunicacao = memo(function CartaoComunicacao(props: Props) {
  const { comunicacao, situacao, emCurso, aoAgir } = props;
  const parada = emCurso !== undefined;
  const textoGrande = useTextoGrande();
  // The title may be empty, since only an update is required to have one; "(sem título)" then
  // stands in its place.
  const { titulo, subtitulo, conteudo, imagem_url } = comunicacao;
  // Not the same as being on air: an active notice past its expiry has the situation 'expirados',
  // yet its key still reads "Desativar".
  const ativa = ligado(comunicacao.ativo);
  // 'cinza' goes to the label as undefined, so inactive and expired notices get the label's own
  // default tone.
  const { rotulo, tom } = infoSituacao(situacao);
  // Builds a handler and runs nothing yet: `agir('editar')` in the keys below gives a function
  // that calls `aoAgir` on touch.
  const agir = (acao: AcaoComunicacao) => () => aoAgir(acao, comunicacao);
  // "Reexibir" needs the situation 'ativos' besides an idle card, so it stays disabled for a
  // notice that is off, expired or still to come.
  return (
    <Cartao elevado style={estilos.cartao}>
      {imagem_url ? (
        <Imagem source={urlPublica(imagem_url)} contentFit="cover" style={estilos.imagem} />
      ) : null}
      <View style={estilos.corpo}>
        <View style={estilos.pilulas}>
          {comunicacao.tipo === 'anuncio' ? (
            <Pilula texto="Anúncio" tom="violeta" />
          ) : (
            <Pilula texto="Atualização" tom="ciano" />
          )}
          <Pilula texto={rotulo} tom={tom === 'cinza' ? undefined : tom} />
          <Pilula texto={rotuloDestino(comunicacao.destino)} />
          {ligado(comunicacao.fixado) && <Pilula texto="Fixada" icone="pin" tom="ambar" />}
        </View>
        <Texto papel="nome">{titulo || '(sem título)'}</Texto>
        {subtitulo ? <Texto papel="subrotulo">{subtitulo}</Texto> : null}
        {conteudo ? (
          <Texto papel="apoio" linhas={3}>
            {conteudo}
          </Texto>
        ) : null}
        <Texto papel="dica" style={estilos.meta}>
          {paraQuemEQuando(comunicacao)}
        </Texto>
        <View style={estilos.vistas}>
          <Icone nome="eye-outline" tamanho={14} cor={cores.apoio} />
          <Texto papel="dica">
            {`${numeroSeguro(comunicacao.total_visualizacoes)} visualizações · APP ${numeroSeguro(comunicacao.visualizacoes_app)} · WEB ${numeroSeguro(comunicacao.visualizacoes_web)}`}
          </Texto>
        </View>
        <View style={estilos.teclas}>
          <TeclaLarga
            reparte
            texto="Editar"
            rotulo={`Editar ${titulo ?? ''}`}
            // Beside three others, a larger word needs the icon's room.
            icone={textoGrande ? undefined : 'create-outline'}
            ocupado={emCurso === 'editar'}
            desabilitado={parada}
            aoTocar={agir('editar')}
          />
          <TeclaLarga
            reparte
            contorno
            texto={ativa ? 'Desativar' : 'Ativar'}
            icone={textoGrande ? undefined : ativa ? 'pause' : 'play'}
            ocupado={emCurso === 'status'}
            desabilitado={parada}
            aoTocar={agir('status')}
            style={estilos.situacao}
          />
          <Tecla
            rotulo="Reexibir"
            icone="refresh"
            ocupado={emCurso === 'reexibir'}
            desabilitado={parada || situacao !== 'ativos'}
            aoTocar={agir('reexibir')}
          />
          <Tecla
            rotulo="Excluir"
            icone="trash-outline"
            fundo={tons.vermelho.fundo}
            cor={cores.textoErro}
            ocupado={emCurso === 'excluir'}
            desabilitado={parada}
            aoTocar={agir('excluir')}
          />
        </View>
      </View>
    </Cartao>
  );
});

/**
 * The card itself has no padding and cuts what overflows, so the picture reaches its edges;
 * `corpo` gives the text its distance instead.
 */
const estilos = StyleSheet.create({
  cartao: { padding: 0, overflow: 'hidden' },
  imagem: { width: '100%', height: 150, backgroundColor: cores.quieto },
  corpo: { padding: 12, gap: 2 },
  pilulas: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginBottom: 6 },
  meta: { marginTop: 6 },
  vistas: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  teclas: { flexDirection: 'row', gap: 8, marginTop: 8 },
  // Its word is the longer one.
  situacao: { flex: 1.3 },
});

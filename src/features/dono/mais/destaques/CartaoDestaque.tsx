/*
 * Draws one login picture as a card, with its state, place, text and dates, and offers three
 * actions on it. The card keeps no state: a button hands its action and the whole record to
 * `aoAgir`, and the parent reports progress back through `emCurso`. While an action runs, every
 * button is disabled and the one whose name matches is marked busy.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { ligado } from '@/lib/valores';
import { urlPublica } from '@/services/dono/chamada';
import type { DestaqueLogin } from '@/services/dono/conteudo';
import { Cartao } from '@/ui/pagina/Cartao';
import { Imagem } from '@/ui/Imagem';
import { Pilula } from '@/ui/pagina/Pilula';
import { cores, tons } from '@/ui/tema';
import { Tecla } from '@/ui/teclas/Tecla';
import { Texto } from '@/ui/Texto';

import { periodoDestaque } from './regras';

export type AcaoDestaque = 'editar' | 'status' | 'excluir';

interface Props {
  arte: DestaqueLogin;
  /** The action under way on it. */
  emCurso: string | undefined;
  aoAgir: (acao: AcaoDestaque, arte: DestaqueLogin) => void;
}

/**
 * `memo` skips the redraw while the props keep their identity, so a changed art must arrive as a
 * new object, not as one altered in place.
 */
export const CartaoDestaque = memo(function CartaoDestaque({ arte, emCurso, aoAgir }: Props) {
  // Only `undefined` means idle; an empty string would still lock the buttons.
  const parada = emCurso !== undefined;
  // An empty or null `slot` marks an extra campaign, which shows its order instead, a missing one
  // as 0. Any slot other than 'didura' is labelled "Gestão".
  const { slot_original: slot, titulo, kicker, imagem_url, ordem } = arte;
  const ativa = ligado(arte.ativo);
  // Empty when neither date is set, and the line is then left out. With only an end it reads like
  // "Já até 17/03/2026 às 08:00".
  const periodo = periodoDestaque(arte);
  return (
    <Cartao elevado>
      <View style={estilos.linha}>
        <Imagem source={urlPublica(imagem_url)} contentFit="cover" style={estilos.imagem} />
        <View style={estilos.textos}>
          <View style={estilos.pilulas}>
            <Pilula texto={ativa ? 'Ativo' : 'Inativo'} tom={ativa ? 'verde' : undefined} />
            {slot ? (
              <Pilula texto={slot === 'didura' ? 'Duzava' : 'Gestão'} tom="violeta" />
            ) : (
              <Pilula texto={`Ordem ${ordem ?? 0}`} />
            )}
          </View>
          <Texto papel="nome" linhas={2}>
            {titulo || kicker || 'Arte sem texto'}
          </Texto>
          {periodo ? <Texto papel="apoio">{periodo}</Texto> : null}
          <View style={estilos.teclas}>
            <Tecla
              rotulo="Editar"
              icone="create-outline"
              ocupado={emCurso === 'editar'}
              desabilitado={parada}
              aoTocar={() => aoAgir('editar', arte)}
            />
            <Tecla
              rotulo={ativa ? 'Desativar' : 'Ativar'}
              icone={ativa ? 'pause' : 'play'}
              ocupado={emCurso === 'status'}
              desabilitado={parada}
              aoTocar={() => aoAgir('status', arte)}
            />
            <Tecla
              rotulo="Excluir"
              icone="trash-outline"
              fundo={tons.vermelho.fundo}
              cor={cores.textoErro}
              ocupado={emCurso === 'excluir'}
              desabilitado={parada}
              aoTocar={() => aoAgir('excluir', arte)}
            />
          </View>
        </View>
      </View>
    </Cartao>
  );
});

const estilos = StyleSheet.create({
  linha: { flexDirection: 'row', gap: 12 },
  imagem: { width: 76, height: 95, borderRadius: 14, backgroundColor: cores.quieto },
  textos: { flex: 1, minWidth: 0, gap: 4 },
  pilulas: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  teclas: { flexDirection: 'row', gap: 8, marginTop: 4 },
});

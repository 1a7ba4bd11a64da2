/*
 * Draws one automation as a card that folds open over the fields passed in as children. The header
 * key opens and closes it, while the switch beside it turns the automation on or off. Neither is
 * stored here: aberto and ativo come in as props, and taps only go out through aoAbrir and
 * aoAlternar. The small lines under the title depend on how this switch, the switch over all and
 * the preview combine.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { AUTOMACOES_INFO, type PreviaRelacionamento } from '@/services/relacionamento';
import { Interruptor } from '@/ui/campos/Interruptor';
import { Petala } from '@/ui/Petala';
import { cores, raios, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import type { AutomacaoEditada } from './rascunho';

/**
 * automacao is the edited state and previa the server's preview, so a switch that was just turned
 * can stand next to a count that doesn't know of it yet.
 */
interface Props {
  info: (typeof AUTOMACOES_INFO)[number];
  automacao: AutomacaoEditada;
  previa: PreviaRelacionamento;
  /** The switch over all of them: while it is off, none goes out. */
  todasLigadas: boolean;
  aberto: boolean;
  /** It holds edits that haven't been saved. */
  editada: boolean;
  aoAbrir: () => void;
  aoAlternar: (ativo: boolean) => void;
  /** Its fields, while it is open. */
  children: ReactNode;
}

/** One kind of automatic message: what it is, whether it runs, and whom it reaches today. */
export function CartaoAutomacao(props: Props) {
  const { info, automacao, previa, todasLigadas, aberto, editada, aoAbrir, aoAlternar, children } = props;
  const { ativo, cupom } = automacao;
  // Undefined when the preview has nothing for this kind; the “Hoje” line is then left out instead
  // of claiming 0 clients.
  const doTipo = previa.por_tipo?.[info.tipo];
  const tom = ativo ? tons.verde : tons.cinza;
  // The two lines for an active card exclude each other: with todasLigadas off it asks for the
  // main switch, with it on it shows the count. For 4 candidates and a coupon that reads “Hoje: 4
  // cliente(s) · com cupom”. The unsaved note appears only on a closed card.
  return (
    <View style={[estilos.cartao, ativo && estilos.ativo]}>
      <View style={[estilos.cabeca, aberto && estilos.peloTopo]}>
        <Toque
          rotulo={`${info.titulo}, ${info.descricao}`}
          accessibilityState={{ expanded: aberto }}
          onPress={aoAbrir}
          style={[estilos.abrir, aberto && estilos.peloTopo]}
        >
          <Petala icone={info.icone} fundo={ativo ? tom.fundo : cores.quieto} cor={tom.forte} />
          <View style={estilos.textos}>
            <Texto papel="tituloCartao">{info.titulo}</Texto>
            <Texto papel="apoio" linhas={aberto ? undefined : 1}>
              {info.descricao}
            </Texto>
            {ativo && !todasLigadas && (
              <Texto papel="pilula" cor={tons.ambar.texto}>
                Ligue “Mensagens automáticas” para enviar.
              </Texto>
            )}
            {ativo && todasLigadas && doTipo && (
              <Texto papel="pilula" cor={tons.verde.texto}>
                {`Hoje: ${Number(doTipo.candidatos) || 0} cliente(s)${cupom.gerar ? ' · com cupom' : ''}`}
              </Texto>
            )}
            {editada && !aberto && (
              <Texto papel="pilula" cor={tons.ambar.texto}>
                Alterações não salvas
              </Texto>
            )}
          </View>
        </Toque>
        <Interruptor rotulo={`${info.titulo} ativo`} ligado={ativo} aoMudar={aoAlternar} />
      </View>
      {aberto && children}
    </View>
  );
}

/**
 * ativo sets nothing but the border colour and must come after cartao in the style array, or the
 * grey border would win.
 */
const estilos = StyleSheet.create({
  cartao: {
    backgroundColor: cores.cartao,
    borderWidth: 1,
    borderColor: cores.linha,
    borderRadius: raios.cartao,
    paddingVertical: 11,
    paddingHorizontal: 13,
  },
  ativo: { borderColor: '#86d8a4' },
  cabeca: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  peloTopo: { alignItems: 'flex-start' },
  abrir: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  textos: { flex: 1, minWidth: 0 },
});

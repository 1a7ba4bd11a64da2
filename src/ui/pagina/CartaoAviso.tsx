/*
 * Shows an amber notice with a petal, up to three lines of text and, if it leads somewhere, a
 * chevron. The same content goes into a plain view or a pressable, depending on `aoTocar`.
 */
import { StyleSheet, View } from 'react-native';

import { Icone, type NomeIcone } from '../Icone';
import { Petala } from '../Petala';
import { raios, tons } from '../tema';
import { Texto } from '../Texto';
import { Toque } from '../teclas/Toque';

type Props = {
  icone?: NomeIcone;
  /** In place of the icon. */
  emoji?: string;
  sobretitulo?: string;
  titulo: string;
  texto: string;
  /**
   * What the screen reader says for the key; unused when the notice can't be tapped.
   */
  rotulo?: string;
  /** Where it is settled. Left out: it only tells. */
  aoTocar?: () => void;
};

/**
 * Read once, when the module loads. The tone's `texto` is renamed to `cor` because the component
 * has a prop called `texto`.
 */
const { fundo, linha, palido, texto: cor } = tons.ambar;

/** What on this page waits for the user, in amber, and the way to it. */
export function CartaoAviso({ icone, emoji, sobretitulo, titulo, texto, rotulo, aoTocar }: Props) {
  const conteudo = (
    <>
      <Petala icone={icone} fundo={fundo} cor={cor}>
        {emoji && <Texto papel="tituloSecao">{emoji}</Texto>}
      </Petala>
      <View style={estilos.textos}>
        {sobretitulo ? (
          <Texto papel="sobretitulo" cor={cor}>
            {sobretitulo}
          </Texto>
        ) : null}
        <Texto papel="tituloCartao" cor={cor}>
          {titulo}
        </Texto>
        <Texto papel="apoio" cor={cor}>
          {texto}
        </Texto>
      </View>
      {aoTocar && <Icone nome="chevron-forward" tamanho={18} cor={cor} />}
    </>
  );
  if (!aoTocar) return <View style={estilos.cartao}>{conteudo}</View>;
  // Without a `rotulo`, the title "Pagamento" and text "Vence hoje" read as "Pagamento. Vence
  // hoje"; `sobretitulo` is left out of that.
  return (
    <Toque rotulo={rotulo ?? `${titulo}. ${texto}`} onPress={aoTocar} style={estilos.cartao}>
      {conteudo}
    </Toque>
  );
}

const estilos = StyleSheet.create({
  cartao: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: raios.cartao,
    borderWidth: 1,
    borderColor: linha,
    backgroundColor: palido,
  },
  textos: { flex: 1, minWidth: 0 },
});

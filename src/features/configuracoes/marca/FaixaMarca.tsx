/*
 * Draws logo, name and segment in one low strip, from the same useMarca values that follow the
 * configuration being edited. It has no state and no actions of its own.
 */
import { StyleSheet, View } from 'react-native';

import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { sobreCor } from '../pecas/contraste';
import type { PropsSecao } from '../useConfiguracoes';
import { LogoPrevia } from './LogoPrevia';
import { useMarca } from './marca';

/** The preview in short, while it is scrolled out of sight: colours are chosen further down. */
export function FaixaMarca({ config }: PropsSecao) {
  // The accent colour goes to the logo only, while the background fills the strip.
  const { nome, segmento, logo, iniciais, destaque, fundo } = useMarca(config);
  // Derived from the background and used for both texts, so they follow when a different
  // background is chosen; a fixed text colour could vanish on it.
  const cor = sobreCor(fundo);
  return (
    <View style={[estilos.faixa, { backgroundColor: fundo }]}>
      <LogoPrevia tamanho={38} borda={3} logo={logo} iniciais={iniciais} cor={destaque} />
      <View style={estilos.textos}>
        <Texto papel="rotulo" peso={700} cor={cor} linhas={1} style={estilos.nome}>
          {nome}
        </Texto>
        <Texto papel="rotuloCampo" peso={400} cor={cor} linhas={1}>
          {segmento}
        </Texto>
      </View>
    </View>
  );
}

const estilos = StyleSheet.create({
  faixa: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 8,
    borderRadius: 18,
    borderWidth: 1,
    borderColor: cores.linha,
  },
  textos: { flex: 1, minWidth: 0 },
  nome: { lineHeight: 18 },
});

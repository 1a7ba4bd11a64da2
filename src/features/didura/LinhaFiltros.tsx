import { StyleSheet, View } from 'react-native';

import { Chips } from '@/ui/escolhas/Chips';
import { Tecla } from '@/ui/teclas/Tecla';
import { cores, espaco } from '@/ui/tema';

import { ATALHOS, type AtalhoFiltro } from './filtros';

interface Props {
  ativo: AtalhoFiltro | null;
  aoEscolher: (atalho: AtalhoFiltro) => void;
  aberto: boolean;
  /** Something is filtered that the chips don't show. */
  filtrado: boolean;
  aoAbrir: () => void;
}

/** The quick chips, and the key that opens the rest. It stays in reach while the list scrolls. */
export function LinhaFiltros({ ativo, aoEscolher, aberto, filtrado, aoAbrir }: Props) {
  return (
    <View style={estilos.linha}>
      <Chips some opcoes={ATALHOS} escolhido={ativo} aoEscolher={aoEscolher} style={estilos.chips} />
      <Tecla
        rotulo={aberto ? 'Fechar filtros' : 'Abrir filtros'}
        icone={aberto ? 'chevron-up' : 'options-outline'}
        canto="baixoEsquerda"
        contorno
        escolhido={aberto}
        ponto={filtrado && !aberto}
        aoTocar={aoAbrir}
      />
    </View>
  );
}

export const ALTURA_LINHA_FILTROS = 56;

const estilos = StyleSheet.create({
  linha: {
    height: ALTURA_LINHA_FILTROS,
    paddingTop: 8,
    paddingRight: espaco.tela,
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 8,
    backgroundColor: cores.fundo,
  },
  chips: { flex: 1, minWidth: 0 },
});

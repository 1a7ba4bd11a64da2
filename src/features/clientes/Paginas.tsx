/*
 * Shows the buttons to the pages before and after, with the range on view between them. It keeps
 * no page of its own: it asks for a number through `aoMudar` and shows what comes back.
 */
import { StyleSheet, View } from 'react-native';

import { Botao } from '@/ui/teclas/Botao';
import { espaco } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

interface Props {
  /**
   * Counts from 1.
   */
  paginaAtual: number;
  totalPaginas: number;
  /** "11–20 de 23" */
  faixa: string;
  aoMudar: (pagina: number) => void;
}

export function Paginas({ paginaAtual, totalPaginas, faixa, aoMudar }: Props) {
  // A single page, or none, needs no buttons.
  if (totalPaginas <= 1) return null;
  // Each button is disabled at its end, and the number is held within bounds as well: on page 3 of
  // 3, min(3, 4) stays 3.
  return (
    <View style={estilos.linha}>
      <Botao
        variante="pequeno"
        texto="Anterior"
        icone="chevron-back"
        desabilitado={paginaAtual <= 1}
        aoTocar={() => aoMudar(Math.max(1, paginaAtual - 1))}
        style={estilos.tecla}
      />
      <Texto papel="pilula" centro style={{ flexShrink: 1 }}>
        {faixa}
      </Texto>
      <Botao
        variante="pequeno"
        texto="Próxima"
        iconeDepois="chevron-forward"
        desabilitado={paginaAtual >= totalPaginas}
        aoTocar={() => aoMudar(Math.min(totalPaginas, paginaAtual + 1))}
        style={estilos.tecla}
      />
    </View>
  );
}

const estilos = StyleSheet.create({
  linha: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    paddingHorizontal: espaco.tela,
    paddingBottom: 8,
  },
  tecla: { minWidth: 116 },
});

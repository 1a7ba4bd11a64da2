/*
 * Draws a card with two separate targets: the heading, which leads to the clients, and the wide
 * key below, which sends the offer to them all. It holds no state; the count, the sending flag and
 * both actions come from the parent.
 */
import { StyleSheet, View } from 'react-native';

import { contar, plural } from '@/lib/texto';
import { Icone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { TeclaLarga } from '@/ui/teclas/TeclaLarga';
import { cores, raios, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

interface Props {
  /**
   * The card is drawn for any number, 0 included, so the parent decides whether to show it.
   */
  quantas: number;
  /**
   * While true, the key is marked busy and its text changes to the queue message. The heading
   * stays open to taps.
   */
  enviando: boolean;
  aoVer: () => void;
  aoEnviar: () => void;
}

/** Clients worth an offer: who they are, and the way to write to all of them. */
export function AvisoRenovacao({ quantas, enviando, aoVer, aoEnviar }: Props) {
  return (
    <View style={estilos.cartao}>
      <Toque onPress={aoVer} style={estilos.cabeca}>
        <Petala icone="refresh" fundo={tons.ambar.fundo} cor={tons.ambar.texto} />
        <View style={estilos.textos}>
          <Texto papel="tituloCartao">{`${quantas} ${plural(quantas, 'oportunidade')} de renovação`}</Texto>
          <Texto papel="apoio">Pacotes com poucos créditos ou perto do vencimento.</Texto>
        </View>
        <Icone nome="chevron-forward" tamanho={20} cor={tons.ambar.texto} />
      </Toque>
      <TeclaLarga
        icone="logo-whatsapp"
        texto={enviando ? 'Adicionando à fila...' : `Enviar oferta para ${contar(quantas, 'cliente')}`}
        cor={tons.verde.texto}
        corIcone={cores.whatsapp}
        ocupado={enviando}
        aoTocar={aoEnviar}
        style={estilos.tecla}
      />
    </View>
  );
}

/**
 * In textos, flex 1 with minWidth 0 lets a long title shrink and wrap instead of pushing the
 * chevron out of the row.
 */
const estilos = StyleSheet.create({
  cartao: {
    padding: 12,
    gap: 10,
    borderRadius: raios.cartao,
    borderWidth: 1,
    borderColor: cores.linhaAtencao,
    backgroundColor: cores.atencao,
  },
  cabeca: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  textos: { flex: 1, minWidth: 0 },
  tecla: { backgroundColor: cores.cartao, borderWidth: 1, borderColor: cores.linhaAtencao },
});

/*
 * Draws a card for one public address of the company, with a button that opens it and one that
 * shares it. The address on show is worked out from the kind and the slug at each render, so the
 * card keeps no state. The buttons don't pass that address on: they hand over the kind and the
 * slug, and the link functions build it again and tell the user themselves when there is none.
 */
import { StyleSheet, View } from 'react-native';

import { Botao } from '@/ui/teclas/Botao';
import { Cartao } from '@/ui/pagina/Cartao';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { abrirLinkPublico, compartilharLinkPublico, obterLinkCompartilhamento, type TipoLink } from './links';

interface Props {
  tipo: TipoLink;
  nome: string;
  dica: string;
  slug: string | undefined;
  empresa: string;
  destaque?: boolean;
}

/** One public address, to open or to hand on. */
export function CartaoLink({ tipo, nome, dica, slug, empresa, destaque }: Props) {
  // Empty without a slug: the card then shows "Link indisponível", while both buttons still answer
  // with a notice.
  const link = obterLinkCompartilhamento(tipo, slug);
  return (
    <Cartao sobretitulo={nome} style={destaque && estilos.destaque}>
      <Texto papel="tituloCartao" encolher>
        {link || 'Link indisponível'}
      </Texto>
      <Texto papel="apoio">{dica}</Texto>
      <View style={estilos.teclas}>
        <Botao
          variante="pequeno"
          icone="open-outline"
          texto="Abrir"
          rotulo={`Abrir ${nome}`}
          aoTocar={() => void abrirLinkPublico(tipo, slug)}
          style={estilos.tecla}
        />
        <Botao
          variante={destaque ? 'marinho' : 'pequeno'}
          icone="share-social-outline"
          texto="Compartilhar"
          rotulo={`Compartilhar ${nome}`}
          aoTocar={() => void compartilharLinkPublico(tipo, slug, empresa)}
          style={estilos.tecla}
        />
      </View>
    </Cartao>
  );
}

const estilos = StyleSheet.create({
  destaque: { borderWidth: 2, borderColor: cores.linhaEscolhido },
  teclas: { flexDirection: 'row', gap: 8, marginTop: 10 },
  // By their texts: "Compartilhar" needs more than half on a narrow phone.
  tecla: { flexGrow: 1, flexShrink: 1 },
});

/*
 * Lists the product's resources as cards that can be ticked. The ticks live in selecao, outside
 * these components: Tour works out from selecao.ids whether a card is marked and passes a tap on
 * to selecao.alternar. CartaoRecurso just draws what it is told, and nothing is saved here.
 */
import { StyleSheet, View } from 'react-native';

import type { RecursoOnboarding } from '@/services/onboarding';
import { Icone, type NomeIcone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { B, Fala } from '../Fala';
import type { SelecaoTour } from '../useSelecaoTour';
import { TituloPasso } from './pecas';

/**
 * Keyed by the icon name that comes with a resource. The type promises an icon for any string, but
 * an unlisted name gives undefined, hence the star that CartaoRecurso falls back on.
 */
const ICONES_RECURSO: Record<string, NomeIcone> = {
  calendar: 'calendar-outline',
  whatsapp: 'logo-whatsapp',
  money: 'wallet-outline',
  heart: 'heart-outline',
  hourglass: 'hourglass-outline',
  gift: 'gift-outline',
  phone: 'phone-portrait-outline',
};

/** What the product offers; what she marks becomes her next steps. */
export function Tour({ recursos, selecao }: { recursos: RecursoOnboarding[]; selecao: SelecaoTour }) {
  return (
    <>
      <Fala>
        Olha tudo o que você vai ter na <B>QAV Duzava</B>! Marque <B>“Quero usar”</B> no que te interessa e eu
        monto seus próximos passos. Não precisa fazer tudo agora 😉
      </Fala>
      <TituloPasso titulo="O que você vai ter" apoio="Toque nos cartões para marcar. Dá para mudar depois." />
      {recursos.map((recurso) => (
        <CartaoRecurso
          key={recurso.id}
          recurso={recurso}
          marcado={selecao.ids.includes(recurso.id)}
          aoTocar={() => selecao.alternar(recurso.id)}
        />
      ))}
    </>
  );
}

interface Props {
  recurso: RecursoOnboarding;
  marcado: boolean;
  /**
   * Called for a tap anywhere on the card. The "Quero usar" pill is a drawing of the state and no
   * button of its own.
   */
  aoTocar: () => void;
}

/**
 * A missing icon becomes '', which is no key of ICONES_RECURSO and so ends up as the star.
 */
function CartaoRecurso({ recurso: { titulo, texto, icone = '' }, marcado, aoTocar }: Props) {
  const cor = marcado ? cores.branco : cores.apoioForte;
  // The spoken label joins title and text with a colon; filter drops an absent part, so no colon
  // is left dangling.
  return (
    <Toque
      papel="checkbox"
      rotulo={[titulo, texto].filter(Boolean).join(': ')}
      marcado={marcado}
      onPress={aoTocar}
      style={[estilos.cartao, marcado && estilos.marcado]}
    >
      <Petala
        icone={ICONES_RECURSO[icone] ?? 'star-outline'}
        fundo={marcado ? cores.cartao : cores.escolhido}
      />
      <View style={estilos.textos}>
        <Texto papel="tituloCartao">{titulo}</Texto>
        <Texto papel="apoio">{texto}</Texto>
        <View style={[estilos.pilula, marcado && { backgroundColor: cores.destaque }]}>
          <Icone nome={marcado ? 'checkbox' : 'square-outline'} tamanho={17} cor={cor} />
          <Texto papel="pilula" cor={cor}>
            Quero usar
          </Texto>
        </View>
      </View>
    </Toque>
  );
}

/**
 * marcado is applied after cartao and overrides its colours alone. The border stays 2 wide in both
 * states, so a card doesn't shift when it is ticked.
 */
const estilos = StyleSheet.create({
  cartao: {
    flexDirection: 'row',
    gap: 12,
    padding: 12,
    borderWidth: 2,
    borderColor: cores.linha,
    borderRadius: raios.cartao,
    backgroundColor: cores.cartao,
  },
  marcado: { borderColor: cores.linhaEscolhido, backgroundColor: cores.escolhido },
  textos: { flex: 1, minWidth: 0 },
  pilula: {
    alignSelf: 'flex-start',
    minHeight: 28,
    marginTop: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingLeft: 8,
    paddingRight: 12,
    borderRadius: raios.pilula,
    backgroundColor: cores.quieto,
  },
});

/*
 * Shows one switch for each entry of SECOES_VISIVEIS and keeps no state of its own. The theme says
 * which are on; a press reports the one changed field to the parent, and the new theme coming back
 * redraws the switch.
 */
import { StyleSheet, View } from 'react-native';

import { Cartao } from '@/ui/pagina/Cartao';
import { Icone } from '@/ui/Icone';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { SECOES_VISIVEIS } from './opcoes';
import type { TemaEditado } from './tema';

interface Props {
  tema: TemaEditado;
  aoMudar: (campos: Partial<TemaEditado>) => void;
}

/** What the page shows, and what it leaves out. */
export const SecoesVisiveis = ({ tema, aoMudar }: Props) => (
  <Cartao
    titulo="Seções visíveis"
    apoio="Ative apenas o que fizer sentido para a empresa aparecer na página pública."
  >
    <View style={estilos.grade}>
      {SECOES_VISIVEIS.map(({ campo, titulo, icone }) => {
        // Taken from the theme at each render, so a press sends the opposite of what is shown: a
        // field that is true goes out as false, alone, and the other sections are left as they
        // are.
        const ativo = tema[campo];
        return (
          <Toque
            key={campo}
            papel="switch"
            rotulo={titulo}
            marcado={ativo}
            onPress={() => aoMudar({ [campo]: !ativo })}
            style={[estilos.secao, ativo && estilos.ativa]}
          >
            <Icone
              nome={ativo ? 'checkmark' : icone}
              tamanho={20}
              cor={ativo ? cores.iconeEscolhido : cores.apoio}
            />
            <Texto papel="pilula" cor={ativo ? cores.marinho : cores.apoio} centro encolher>
              {titulo}
            </Texto>
          </Toque>
        );
      })}
    </View>
  </Cartao>
);

/**
 * A basis of 30% puts at most three switches in a row, since four would need 120%; flexGrow then
 * stretches them over the space left. The border is there in both states and only changes colour,
 * so switching moves nothing.
 */
const estilos = StyleSheet.create({
  grade: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  secao: {
    flexGrow: 1,
    flexBasis: '30%',
    minWidth: 0,
    height: 60,
    borderWidth: 2,
    borderColor: cores.linhaChip,
    borderRadius: 16,
    backgroundColor: cores.cartao,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 3,
  },
  ativa: { backgroundColor: cores.escolhido, borderColor: cores.linhaEscolhido },
});

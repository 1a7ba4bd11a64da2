/*
 * Draws one professional as a fixed-width card with photo, status badge, name, speciality and
 * access level. The whole card is a single button that hands the professional back through
 * aoAbrir. Being inactive dims the parts one by one rather than the card as a whole, and a
 * deletion in progress swaps the word at the foot for a spinner.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { ligado } from '@/lib/valores';
import type { Profissional } from '@/services/admin/equipe';
import { Icone } from '@/ui/Icone';
import { Rodinha } from '@/ui/Rodinha';
import { cores, raios, sombras, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { ehAdmin, nomeDoAcesso } from './equipe';
import { FotoEquipe } from './FotoEquipe';

/**
 * The photo's 126 follows from this: 142 less 7 of padding and 1 of border on either side. Change
 * one and the other has to follow. The team screen also builds its scroll step from this width.
 */
export const LARGURA_CARTAO = 142;
/**
 * Applied by the list as its gap; the card itself adds no outer margin.
 */
export const ENTRE_CARTOES = 9;

interface Props {
  profissional: Profissional;
  logo: string;
  excluindo: boolean;
  /**
   * Takes the professional as an argument, so the list can give every card the same function. A
   * new closure for each item would differ on each render and defeat the memo below.
   */
  aoAbrir: (profissional: Profissional) => void;
}

/** Somebody of the team in the rail: a tap anywhere opens their options. */
export const CartaoProfissional = memo(function CartaoProfissional(props: Props) {
  const { profissional, logo, excluindo, aoAbrir } = props;
  const ativo = ligado(profissional.ativo);
  const tom = tons[ativo ? 'verde' : 'vermelho'];
  // `||` replaces an empty name as well as a missing one, so the button's spoken label has a word
  // after "Opções de".
  const nome = profissional.nome || 'Profissional';
  // Dimmed, what is written must stay legible.
  const apagado = !ativo && estilos.inativo;
  // An inactive card writes its smaller texts in cores.texto to make up for the 0.72 opacity;
  // undefined leaves Texto its own colour.
  const corLinha = ativo ? undefined : cores.texto;
  // The badge is a sibling of the dimmed photo, not its child, so "Inativo" keeps full strength.
  // "Opções" at the foot only looks like a button: the press belongs to the card around it.
  return (
    <Toque
      rotulo={`Opções de ${nome}`}
      accessibilityHint={`${ativo ? 'Ativo' : 'Inativo'}, ${nomeDoAcesso(profissional)}`}
      ocupado={excluindo}
      onPress={() => aoAbrir(profissional)}
      style={estilos.cartao}
    >
      <View>
        <View style={apagado}>
          <FotoEquipe profissional={profissional} logo={logo} tamanho={126} cantos={estilos.cantos} />
        </View>
        <View style={[estilos.status, { backgroundColor: tom.fundo }]}>
          <Texto papel="tecla" peso={700} cor={tom.texto}>
            {ativo ? 'Ativo' : 'Inativo'}
          </Texto>
        </View>
      </View>
      <View style={[estilos.textos, apagado]}>
        <Texto papel="nome" linhas={2}>
          {profissional.nome}
        </Texto>
        <Texto papel="apoio" linhas={2} cor={corLinha}>
          {profissional.especialidade || 'Sem especialidade'}
        </Texto>
        <View style={estilos.acesso}>
          <Icone
            nome={ehAdmin(profissional) ? 'shield-checkmark-outline' : 'person-outline'}
            tamanho={14}
            cor={cores.apoioForte}
          />
          <Texto papel="status" peso={500} linhas={1} cor={corLinha}>
            {nomeDoAcesso(profissional)}
          </Texto>
        </View>
      </View>
      <View style={[estilos.tecla, apagado]}>
        {excluindo ? (
          <Rodinha tamanho={20} cor={cores.marinho} />
        ) : (
          <Texto papel="chip" cor={cores.marinho}>
            Opções
          </Texto>
        )}
      </View>
    </Toque>
  );
});

/**
 * `textos` grows into spare height, which keeps the foot at the bottom when a card is taller than
 * its own texts need.
 */
const estilos = StyleSheet.create({
  cartao: {
    width: LARGURA_CARTAO,
    paddingHorizontal: 7,
    paddingTop: 7,
    paddingBottom: 8,
    borderRadius: raios.cartao,
    borderWidth: 1,
    borderColor: cores.linha,
    backgroundColor: cores.cartao,
    ...sombras.cartao,
  },
  inativo: { opacity: 0.72 },
  cantos: {
    borderTopLeftRadius: 18,
    borderTopRightRadius: 18,
    borderBottomRightRadius: 18,
    borderBottomLeftRadius: 7,
  },
  status: {
    position: 'absolute',
    left: 6,
    bottom: 6,
    height: 24,
    borderRadius: 9,
    paddingHorizontal: 8,
    justifyContent: 'center',
  },
  textos: { flexGrow: 1, paddingTop: 7, paddingHorizontal: 5, paddingBottom: 8 },
  acesso: { flexDirection: 'row', alignItems: 'center', gap: 4, marginTop: 1 },
  tecla: {
    height: 44,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: cores.quieto,
  },
});

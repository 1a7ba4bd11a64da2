/*
 * Shows the avatar beside a balloon whose words depend on the recovery step. The words come from a
 * table keyed by Etapa, so a step change in useRecuperacao is enough to change them.
 */
import { StyleSheet, View } from 'react-native';

import { NiviAvatar } from '@/components/NiviAvatar';
import { emVozAlta } from '@/ui/base/plataforma';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import type { Etapa } from './useRecuperacao';

/**
 * The Record type keeps the table complete: a new Etapa doesn't compile until it has its words
 * here.
 */
const falas: Record<Etapa, (nome: string) => string> = {
  verificar: () =>
    'Oi! Eu sou a Nivi. Vou te ajudar a recuperar o acesso. Escolha a pergunta de segurança que você cadastrou e digite a resposta.',
  // An empty name adds nothing: 'Ana' gives "Tudo certo, Ana!" and '' gives "Tudo certo!". It has
  // to be a string, as undefined would be printed.
  senha: (nome) => `Tudo certo${nome && `, ${nome}`}! ✅ Agora crie uma senha nova. Você tem 10 minutos.`,
  pronto: () => 'Pronto! 🎉 Sua senha foi trocada. Agora é só entrar com o seu e-mail e a nova senha.',
};

/** Nivi's picture with what she says at this step. */
export function FalaNivi({ etapa, nome }: { etapa: Etapa; nome: string }) {
  return (
    <View style={estilos.linha}>
      <NiviAvatar tamanho={46} />
      <View style={estilos.balao} {...emVozAlta}>
        <Texto papel="corpo" peso={400} cor={cores.apoioHero}>
          {falas[etapa](nome)}
        </Texto>
      </View>
    </View>
  );
}

const estilos = StyleSheet.create({
  linha: { flexDirection: 'row', gap: 10 },
  balao: {
    flex: 1,
    paddingVertical: 10,
    paddingHorizontal: 14,
    borderRadius: 20,
    borderTopLeftRadius: 7,
    backgroundColor: cores.escolhido,
  },
});

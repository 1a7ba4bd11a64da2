import { router } from 'expo-router';
import { StyleSheet } from 'react-native';

import { ThemedText } from '@/components/tema/ThemedText';
import { ThemedView } from '@/components/tema/ThemedView';
import { Toque } from '@/ui/teclas/Toque';

/** A placeholder: nothing opens it. */
export default function ModalScreen() {
  return (
    <ThemedView style={estilos.tela}>
      <ThemedText type="title">This is a modal</ThemedText>
      <Toque papel="link" onPress={() => router.dismissTo('/')} style={estilos.link}>
        <ThemedText type="link">Go to home screen</ThemedText>
      </Toque>
    </ThemedView>
  );
}

const estilos = StyleSheet.create({
  tela: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 20 },
  link: { minHeight: 44, marginTop: 12, justifyContent: 'center' },
});

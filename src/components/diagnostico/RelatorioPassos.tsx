/*
 * Shows the login steps in a full-screen overlay, as one selectable text that can be copied or
 * cleared. It works on its own copy of the steps, so clearing empties the view at once without the
 * caller's help. Closing takes two stages: the overlay is first told to hide, and the caller hears
 * of it through `aoSumir`.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { copiarTexto } from '@/lib/device/areaTransferencia';
import { limparPassos, type PassoDiagnostico } from '@/services/debugLogin';
import { Botao } from '@/ui/teclas/Botao';
import { Sobreposicao } from '@/ui/janelas/Sobreposicao';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

type Props = { passosLidos: PassoDiagnostico[]; aoFechar: () => void };

/** The steps as they were when the report was opened, to be copied and sent to support. */
export function RelatorioPassos({ passosLidos, aoFechar }: Props) {
  const insets = useSafeAreaInsets();
  // The prop gives only the starting value; steps passed later to a mounted report would not
  // appear.
  const [passos, setPassos] = useState(passosLidos);
  const [aviso, setAviso] = useState('');
  // `fechar` only lowers this flag. The caller removes the report when `aoFechar` runs, so calling
  // that directly would take the overlay away before it could react to `visivel`.
  const [aberto, setAberto] = useState(true);
  // One line per step, with two spaces between `t` and `msg`. No steps give an empty string, which
  // brings up the fallback text in the box.
  const relatorio = passos.map(({ t, msg }) => `${t}  ${msg}`).join('\n');
  const fechar = () => setAberto(false);

  // The notice waits for the clipboard, and the second handler keeps a rejection from going
  // unhandled.
  const copiar = () =>
    copiarTexto(relatorio).then(
      () => setAviso('Copiado.'),
      () => undefined,
    );
  // The stored steps go first: if that fails, the list on screen and the notice stay as they were.
  const limpar = async () => {
    await limparPassos();
    setPassos([]);
    setAviso('Relatório limpo.');
  };

  return (
    <Sobreposicao
      rotulo="Relatório do login"
      lugar="tela"
      visivel={aberto}
      aoPedirFechar={fechar}
      aoSumir={aoFechar}
    >
      <View style={[estilos.tela, { paddingTop: insets.top + 12, paddingBottom: insets.bottom + 12 }]}>
        <Texto papel="tituloSecao" titulo>
          {`Relatório do login (${passos.length} passos)`}
        </Texto>
        <Texto papel="apoio">Guardado no aparelho. Copie e envie para o suporte.</Texto>
        <ScrollView style={estilos.caixa} contentContainerStyle={estilos.conteudo}>
          <Texto papel="dica" cor={cores.texto} selectable style={estilos.passos}>
            {relatorio || 'Nenhum passo registrado ainda.'}
          </Texto>
        </ScrollView>
        {aviso ? (
          <Texto papel="subrotulo" cor={cores.iconeEscolhido} accessibilityLiveRegion="polite">
            {aviso}
          </Texto>
        ) : null}
        <View style={estilos.acoes}>
          <Botao texto="Copiar" aoTocar={copiar} style={estilos.acao} />
          <Botao texto="Limpar" variante="secundario" aoTocar={limpar} style={estilos.acao} />
          <Botao texto="Fechar" variante="secundario" aoTocar={fechar} style={estilos.acao} />
        </View>
      </View>
    </Sobreposicao>
  );
}

/**
 * `caixa` takes the height that the other parts leave, so a long log scrolls inside it and the
 * keys stay in view.
 */
const estilos = StyleSheet.create({
  tela: { flex: 1, gap: 8, paddingHorizontal: 16, backgroundColor: cores.fundo },
  caixa: {
    flex: 1,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: cores.linha,
    backgroundColor: cores.cartao,
  },
  conteudo: { padding: 12 },
  passos: { fontFamily: 'monospace', lineHeight: 17 },
  acoes: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  acao: { flex: 1 },
});

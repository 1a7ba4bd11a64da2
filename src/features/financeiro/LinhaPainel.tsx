/*
 * Draws one row of a panel: an icon, a title with optional detail, and an amount or other content
 * at the end. The content is built once, then wrapped in a plain view or, when there is something
 * to do on a tap, in a pressable.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icone, type NomeIcone } from '@/ui/Icone';
import { useEstreita } from '@/ui/larguras';
import { Petala } from '@/ui/Petala';
import { cores, tons, type Tom } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

interface Props {
  icone: NomeIcone;
  tom: Tom;
  titulo: string;
  apoio?: string;
  valor?: string;
  /** In place of the value: a count. */
  depois?: ReactNode;
  /** Without the hairline that parts the rows. */
  primeira: boolean;
  aoTocar?: () => void;
}

/** A row of a panel, with an arrow when it leads somewhere. */
export function LinhaPainel({ icone, tom, titulo, apoio, valor, depois, primeira, aoTocar }: Props) {
  const estreita = useEstreita();
  const detalhe = apoio ? (
    <Texto papel="rotuloCampo" peso={400} linhas={aoTocar ? undefined : 2}>
      {apoio}
    </Texto>
  ) : null;
  // Null for an empty string, because text left straight inside a View makes React Native fail. It
  // is placed in one of two spots: under the title on a narrow screen, at the end of the row on a
  // wide one.
  const quanto = valor ? (
    <Texto papel="rotulo" peso={700} cor={tons[tom].texto}>
      {valor}
    </Texto>
  ) : null;
  const conteudo = (
    <>
      <Petala icone={icone} fundo={tons[tom].palido} cor={tons[tom].forte} />
      <View style={estilos.textos}>
        <Texto papel="rotulo" peso={700} linhas={2}>
          {titulo}
        </Texto>
        {detalhe}
        {estreita && quanto}
      </View>
      {!estreita && quanto}
      {depois}
      {aoTocar && <Icone nome="chevron-forward" tamanho={18} cor={cores.sutil} />}
    </>
  );
  // The hairline is a row's top border, so three rows show two lines.
  const estilo = [estilos.linha, !primeira && estilos.divisa];
  if (!aoTocar) return <View style={estilo}>{conteudo}</View>;
  return (
    <Toque onPress={aoTocar} style={estilo}>
      {conteudo}
    </Toque>
  );
}

const estilos = StyleSheet.create({
  linha: { minHeight: 60, paddingVertical: 8, flexDirection: 'row', alignItems: 'center', gap: 12 },
  divisa: { borderTopWidth: 1, borderColor: cores.quieto },
  textos: { flex: 1, minWidth: 0 },
});

/*
 * Draws a system update: a coloured edge and heading, a scrolling middle, and the keys at the
 * bottom. It works only from the already trimmed `dados`, where a missing part is an empty string
 * or an empty list, so plain truth tests decide what appears. It holds no state; both keys report
 * to the caller, which sends `busy` back while it works.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Botao } from '@/ui/teclas/Botao';
import { FaixaLadrilhos } from '@/ui/desenhos/LadrilhosPalidos';
import { Gradiente } from '@/ui/Gradiente';
import { Icone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { Pilula } from '@/ui/pagina/Pilula';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import type { ComunicacaoLida } from './regras';

type Props = { dados: ComunicacaoLida; busy: boolean; onSeen: () => void; onAction: () => void };

export function Atualizacao({ dados, busy, onSeen, onAction }: Props) {
  // `itens` takes precedence over `conteudo`: the plain text is shown only when the list is empty,
  // so a record with both shows just the checked points.
  const { itens, versao, publicadoEm, link } = dados;
  // The row of pills is left out when version and date are both empty, as an empty row would still
  // add the list's gap of 10. While busy, the link's key is disabled and "Entendi" carries the
  // busy look, whichever of them was pressed.
  return (
    <>
      <Gradiente tipo="marca" style={estilos.acento} />
      <View style={estilos.cabeca}>
        <View style={estilos.desenho}>
          <Petala icone="sparkles" tamanho={60} />
          <FaixaLadrilhos cor={tons.petroleo.palido} />
        </View>
        <Texto papel="sobretitulo">ATUALIZAÇÃO DO SISTEMA</Texto>
        <Texto papel="tituloDialogo" titulo>
          {dados.titulo}
        </Texto>
      </View>
      <ScrollView style={estilos.corpo} contentContainerStyle={estilos.textos}>
        {dados.subtitulo ? <Texto papel="rotulo">{dados.subtitulo}</Texto> : null}
        {itens.map((item, i) => (
          <View key={i} style={estilos.item}>
            <Icone nome="checkmark-circle" tamanho={20} cor={tons.verde.forte} />
            <Texto style={estilos.textoItem}>{item}</Texto>
          </View>
        ))}
        {!itens.length && dados.conteudo ? <Texto papel="mensagem">{dados.conteudo}</Texto> : null}
        {versao || publicadoEm ? (
          <View style={estilos.pilulas}>
            {versao ? <Pilula icone="code-slash-outline" texto={`Versão ${versao}`} /> : null}
            {publicadoEm ? <Pilula icone="calendar-outline" texto={publicadoEm} /> : null}
          </View>
        ) : null}
      </ScrollView>
      <View style={estilos.botoes}>
        {link ? (
          <Botao
            texto={dados.rotuloLink || 'Ver detalhes'}
            variante="secundario"
            icone="open-outline"
            desabilitado={busy}
            aoTocar={onAction}
            aoLado
            style={estilos.botao}
          />
        ) : null}
        <Botao texto="Entendi" icone="checkmark" ocupado={busy} aoTocar={onSeen} style={estilos.botao} />
      </View>
    </>
  );
}

/**
 * The gradient strip is 40 high and lies behind the heading, which starts 6 lower with corners of
 * radius 30. The curves end at 36, so the strip fills the corners and shows as a thin edge between
 * them. Only `corpo` may shrink, so a long text scrolls while heading and keys keep their height.
 * The keys share a row, each up to 240 wide, and wrap where they don't fit.
 */
const estilos = StyleSheet.create({
  acento: { position: 'absolute', top: 0, left: 0, right: 0, height: 40 },
  cabeca: {
    marginTop: 6,
    borderTopLeftRadius: 30,
    borderTopRightRadius: 30,
    backgroundColor: cores.cartao,
    padding: 20,
    paddingBottom: 8,
  },
  desenho: { flexDirection: 'row', gap: 8, marginBottom: 12 },
  corpo: { flexShrink: 1, flexGrow: 0 },
  textos: { paddingHorizontal: 20, paddingBottom: 4, gap: 10 },
  item: { flexDirection: 'row', gap: 10 },
  textoItem: { flex: 1 },
  pilulas: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  botoes: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    gap: 8,
    padding: 16,
    paddingTop: 12,
  },
  botao: { flexGrow: 1, maxWidth: 240 },
});

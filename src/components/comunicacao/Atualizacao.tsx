import { ScrollView, StyleSheet, View } from 'react-native';

import { Botao } from '@/ui/Botao';
import { Icone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { Pilula } from '@/ui/Pilula';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import type { ComunicacaoLida } from './regras';

type Props = { dados: ComunicacaoLida; busy: boolean; onSeen: () => void; onAction: () => void };

export function Atualizacao({ dados, busy, onSeen, onAction }: Props) {
  const { itens, versao, publicadoEm, link } = dados;
  return (
    <>
      <View style={estilos.cabeca}>
        <Petala icone="sparkles" tamanho={52} />
        <View style={estilos.titulos}>
          <Texto papel="sobretitulo">ATUALIZAÇÃO DO SISTEMA</Texto>
          <Texto papel="tituloSecao" titulo>
            {dados.titulo}
          </Texto>
        </View>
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
            style={estilos.botao}
          />
        ) : null}
        <Botao texto="Entendi" icone="checkmark" ocupado={busy} aoTocar={onSeen} style={estilos.botao} />
      </View>
    </>
  );
}

const estilos = StyleSheet.create({
  cabeca: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 20,
    paddingBottom: 14,
    borderBottomWidth: 1,
    borderColor: cores.linha,
  },
  titulos: { flex: 1, minWidth: 0 },
  corpo: { flexShrink: 1, flexGrow: 0 },
  textos: { padding: 20, gap: 10 },
  item: { flexDirection: 'row', gap: 10 },
  textoItem: { flex: 1 },
  pilulas: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  botoes: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 8,
    padding: 16,
    paddingTop: 4,
  },
  botao: { flexGrow: 1, maxWidth: 240 },
});

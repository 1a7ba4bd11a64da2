import { StyleSheet, View } from 'react-native';

import type { DestinoEnvio } from '@/services/dono/mensagens';
import { BalaoConversa } from '@/ui/pagina/BalaoConversa';
import { Icone } from '@/ui/Icone';
import { Pilula } from '@/ui/pagina/Pilula';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { detalheDestino, nomeDestino, statusDestino } from './envios';

interface Props {
  destino: DestinoEnvio;
  /** Shows the message as this company got it. */
  aberto: boolean;
  aoTocar: () => void;
}

export function LinhaDestino({ destino, aberto, aoTocar }: Props) {
  const { rotulo, icone, tom } = statusDestino(destino.status);
  const { erro, mensagem } = destino;
  const falha = erro && destino.status !== 'cancelado' ? erro : '';
  const detalhe = detalheDestino(destino);
  return (
    <View style={estilos.destino}>
      <Toque
        rotulo={[nomeDestino(destino), rotulo, detalhe, falha].filter(Boolean).join(', ')}
        aria-expanded={aberto}
        onPress={aoTocar}
        style={estilos.linha}
      >
        <Icone nome={icone} tamanho={22} cor={tom === 'cinza' ? cores.sutil : tons[tom].forte} />
        <View style={estilos.textos}>
          <Texto papel="rotulo" linhas={1}>
            {nomeDestino(destino)}
          </Texto>
          <Texto papel="apoio">{detalhe}</Texto>
        </View>
        <Pilula texto={rotulo} tom={tom === 'cinza' ? undefined : tom} />
      </Toque>
      {falha ? (
        <Texto papel="apoio" cor={cores.textoErro} style={estilos.erro}>
          {falha}
        </Texto>
      ) : null}
      {aberto && mensagem ? (
        <View style={estilos.conversa}>
          <BalaoConversa texto={mensagem} />
        </View>
      ) : null}
    </View>
  );
}

const estilos = StyleSheet.create({
  destino: { borderBottomWidth: 1, borderColor: cores.linha, paddingBottom: 4 },
  linha: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 6 },
  textos: { flex: 1, minWidth: 0 },
  erro: { paddingLeft: 38, paddingBottom: 6 },
  conversa: {
    borderRadius: 20,
    padding: 12,
    paddingRight: 36,
    marginBottom: 8,
    backgroundColor: cores.conversa,
  },
});

import { StyleSheet, View } from 'react-native';

import { lerDataHora } from '@/lib/datas';
import { Cartao } from '@/ui/Cartao';
import { Figura } from '@/ui/Figura';
import { Petala } from '@/ui/Petala';
import { tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { situacaoDe } from './regras';
import type { Whatsapp } from './useWhatsapp';

function ultimaConexao(valor: string | null | undefined): string {
  const data = lerDataHora(valor);
  if (!data) return valor?.trim() || '-';
  return data.toLocaleString('pt-BR', { dateStyle: 'short', timeStyle: 'short' });
}

/** How the connection stands. */
export function CartaoConexao({ whatsapp }: { whatsapp: Whatsapp }) {
  const { texto, tom } = situacaoDe(whatsapp.chave);
  return (
    <Cartao elevado>
      <View style={estilos.cabeca}>
        <Petala icone="logo-whatsapp" fundo={tons[tom].fundo} cor={tons[tom].forte} />
        <View style={estilos.textos}>
          <Texto papel="sobretitulo" cor={tons[tom].texto}>
            WhatsApp
          </Texto>
          <Texto papel="tituloCartao" titulo>
            {texto}
          </Texto>
          <Texto papel="apoio">{whatsapp.numero || 'Nenhum número conectado'}</Texto>
        </View>
      </View>
      <View style={estilos.figuras}>
        <Figura rotulo="Status" valor={texto} />
        <Figura rotulo="Última conexão" valor={ultimaConexao(whatsapp.status?.ultima_conexao_em)} />
      </View>
    </Cartao>
  );
}

const estilos = StyleSheet.create({
  cabeca: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  textos: { flex: 1, minWidth: 0 },
  figuras: { flexDirection: 'row', gap: 8, marginTop: 10 },
});

/*
 * Shows the state of the WhatsApp connection in one card. `situacaoDe` turns the connection's key
 * into a text and a tone; the text serves both as the title and as the status figure.
 */
import { StyleSheet, View } from 'react-native';

import { lerDataHora } from '@/lib/datas';
import { CabecaPetala } from '@/ui/pagina/CabecaPetala';
import { Cartao } from '@/ui/pagina/Cartao';
import { Figura } from '@/ui/pagina/Figura';

import { situacaoDe } from './regras';
import type { Whatsapp } from './useWhatsapp';

function ultimaConexao(valor: string | null | undefined): string {
  const data = lerDataHora(valor);
  // A value that `lerDataHora` can't turn into a date is shown trimmed as it came; null, undefined
  // or blanks become '-'.
  if (!data) return valor?.trim() || '-';
  return data.toLocaleString('pt-BR', { dateStyle: 'short', timeStyle: 'short' });
}

/** How the connection stands. */
export function CartaoConexao({ whatsapp }: { whatsapp: Whatsapp }) {
  const { texto, tom } = situacaoDe(whatsapp.chave);
  return (
    <Cartao elevado>
      <CabecaPetala
        icone="logo-whatsapp"
        tom={tom}
        sobretitulo="WhatsApp"
        titulo={texto}
        apoio={whatsapp.numero || (whatsapp.conhecido ? 'Nenhum número conectado' : undefined)}
      />
      <View style={estilos.figuras}>
        <Figura rotulo="Status" valor={texto} />
        <Figura rotulo="Última conexão" valor={ultimaConexao(whatsapp.status?.ultima_conexao_em)} />
      </View>
    </Cartao>
  );
}

const estilos = StyleSheet.create({
  figuras: { flexDirection: 'row', gap: 8, marginTop: 10 },
});

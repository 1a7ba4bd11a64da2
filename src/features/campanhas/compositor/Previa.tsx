import { StyleSheet, View } from 'react-native';

import { FotoCliente } from '@/components/clientes/FotoCliente';
import type { Cliente } from '@/services/admin/clientes';
import { BalaoConversa } from '@/ui/pagina/BalaoConversa';
import { Gradiente } from '@/ui/Gradiente';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { preencherVariaveisCampanha } from '../modelos';

interface Props {
  mensagem: string;
  cliente: Cliente | null;
}

/** The message as the first of its readers will get it. */
export function Previa({ mensagem, cliente }: Props) {
  return (
    <Gradiente tipo="hero" style={estilos.conversa}>
      <View style={estilos.cabeca}>
        <FotoCliente cliente={cliente ?? { id: 0 }} tamanho={40} />
        <View style={estilos.textos}>
          <Texto papel="sobretitulo" cor={cores.destaqueHero}>
            Prévia da mensagem
          </Texto>
          <Texto papel="tituloCartao" linhas={1}>
            {cliente?.nome?.trim() || 'Cliente exemplo'}
          </Texto>
        </View>
      </View>
      <BalaoConversa
        texto={
          preencherVariaveisCampanha(mensagem, cliente) || 'Escreva uma mensagem para visualizar a prévia.'
        }
        style={estilos.balao}
      />
    </Gradiente>
  );
}

const estilos = StyleSheet.create({
  conversa: { borderRadius: raios.cartao, padding: 12, overflow: 'hidden' },
  cabeca: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  textos: { flex: 1, minWidth: 0 },
  balao: { marginTop: 8, marginRight: 20 },
});

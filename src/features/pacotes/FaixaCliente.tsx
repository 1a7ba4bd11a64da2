import { StyleSheet, View } from 'react-native';

import { FotoRegistro } from '@/components/FotoRegistro';
import { Icone } from '@/ui/Icone';
import { cores, espaco } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { INICIAIS } from './conversoes';

interface Props {
  cliente: { nome?: string | null; foto_url?: string | null };
  /** The client's own card has scrolled away: the name takes its place. */
  comNome: boolean;
  /** Beside the name: the balance. */
  detalhe?: string;
  aoVoltar: () => void;
}

/** The way back to all clients, and whose records these are, at any point of the page. */
export function FaixaCliente({ cliente, comNome, detalhe, aoVoltar }: Props) {
  return (
    <View style={estilos.faixa}>
      <Toque rotulo="Todos os clientes" onPress={aoVoltar} style={estilos.voltar}>
        <Icone nome="arrow-back" tamanho={18} cor={cores.destaque} />
        {!comNome && (
          <Texto papel="subrotulo" cor={cores.destaque}>
            Todos os clientes
          </Texto>
        )}
      </Toque>
      {comNome && (
        <View style={estilos.quem}>
          <FotoRegistro registro={cliente} tipo="cliente" tamanho={32} iniciais={INICIAIS} />
          <Texto papel="rotulo" linhas={1} style={estilos.nome}>
            {cliente.nome}
          </Texto>
          {detalhe ? (
            <Texto papel="subrotulo" linhas={1}>
              {detalhe}
            </Texto>
          ) : null}
        </View>
      )}
    </View>
  );
}

const estilos = StyleSheet.create({
  faixa: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: espaco.tela,
    backgroundColor: cores.fundo,
  },
  voltar: { height: 44, minWidth: 36, flexDirection: 'row', alignItems: 'center', gap: 6 },
  quem: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 8 },
  nome: { flex: 1, minWidth: 0 },
});

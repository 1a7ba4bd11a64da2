import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { FotoCliente } from '@/components/clientes/FotoCliente';
import { formatarTelefone } from '@/lib/telefone';
import type { Cliente } from '@/services/admin/clientes';
import { Etiqueta } from '@/ui/pagina/Etiqueta';
import { Icone } from '@/ui/Icone';
import { LinhaSelecao } from '@/ui/escolhas/LinhaSelecao';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

interface Props {
  cliente: Cliente;
  escolhido: boolean;
  inativo: boolean;
  top: boolean;
  aoAlternar: (id: number) => void;
}

/** A client who may get the campaign. Drawn again only for a choice of its own. */
export const LinhaDestinatario = memo(function LinhaDestinatario(props: Props) {
  const { cliente, escolhido, inativo, top, aoAlternar } = props;
  const telefone = formatarTelefone(cliente.telefone, { vazio: 'Telefone não informado' });
  return (
    <LinhaSelecao
      varias
      titulo={cliente.nome?.trim() || 'Cliente'}
      rotuloApoio={[telefone, inativo && 'Inativo', top && 'Top cliente'].filter(Boolean).join(', ')}
      apoio={
        <View style={estilos.apoio}>
          <View style={estilos.telefone}>
            <Icone nome="call-outline" tamanho={14} cor={cores.apoio} />
            <Texto papel="apoio" linhas={1} style={estilos.encolhe}>
              {telefone}
            </Texto>
          </View>
          {inativo && <Etiqueta texto="Inativo" icone="time-outline" tom="ambar" />}
          {top && <Etiqueta texto="Top cliente" icone="star-outline" tom="violeta" />}
        </View>
      }
      antes={<FotoCliente cliente={cliente} fundo={escolhido ? cores.cartao : undefined} />}
      escolhido={escolhido}
      marca="caixa"
      aoTocar={() => aoAlternar(Number(cliente.id))}
      style={[estilos.linha, escolhido && estilos.escolhida]}
    />
  );
});

const estilos = StyleSheet.create({
  linha: {
    borderWidth: 1,
    borderColor: cores.linha,
    borderRadius: raios.campo,
    backgroundColor: cores.cartao,
    paddingHorizontal: 10,
    paddingVertical: 8,
  },
  escolhida: { backgroundColor: cores.escolhido, borderColor: cores.linhaEscolhido },
  telefone: { flexDirection: 'row', alignItems: 'center', gap: 4, maxWidth: '100%' },
  encolhe: { flexShrink: 1 },
  apoio: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6, rowGap: 4 },
});

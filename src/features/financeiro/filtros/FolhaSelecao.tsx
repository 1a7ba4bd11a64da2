import { useState } from 'react';
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';

import { FotoRegistro } from '@/components/FotoRegistro';
import { Busca } from '@/ui/Busca';
import { EstadoVazio } from '@/ui/EstadoVazio';
import { Folha } from '@/ui/Folha';
import type { PropsJanela } from '@/ui/Janela';
import { LinhaOpcao } from '@/ui/LinhaOpcao';

import { buscarOpcoes, type Selecao } from '../modelo/selecao';

interface Props extends PropsJanela {
  selecao: Selecao;
  escolhida: string;
  aoEscolher: (valor: string) => void;
}

/** One of a filter's values. */
export function FolhaSelecao({ selecao, escolhida, aoEscolher, ...janela }: Props) {
  const [busca, setBusca] = useState('');
  const altura = useWindowDimensions().height * 0.56;
  const { titulo, permiteBusca, opcoes } = selecao;
  return (
    <Folha {...janela} sobretitulo="Selecionar filtro" titulo={titulo} rolavel={false}>
      {permiteBusca && (
        <Busca
          valor={busca}
          aoMudar={setBusca}
          dica={`Buscar ${titulo.toLowerCase()}...`}
          style={estilos.busca}
        />
      )}
      <View accessibilityRole="radiogroup" accessibilityLabel={titulo}>
        <FlatList
          data={buscarOpcoes(opcoes, busca)}
          keyExtractor={({ valor }) => valor}
          keyboardShouldPersistTaps="handled"
          // As high as the whole list, so that the sheet doesn't jump while one types.
          style={{ height: Math.min(altura, opcoes.length * 56) }}
          renderItem={({ item }) => (
            <LinhaOpcao
              titulo={item.label}
              apoio={item.subtitulo}
              icone={item.icon}
              antes={
                item.foto_url === undefined ? undefined : (
                  <FotoRegistro
                    tipo={titulo === 'Serviço' ? 'servico' : 'profissional'}
                    registro={{ nome: item.label, foto_url: item.foto_url }}
                  />
                )
              }
              escolhida={item.valor === escolhida}
              aoTocar={() => {
                aoEscolher(item.valor);
                janela.aoFechar();
              }}
            />
          )}
          ListEmptyComponent={
            <EstadoVazio
              icone="search"
              titulo="Nenhuma opção encontrada"
              texto="Tente buscar por outro nome."
            />
          }
        />
      </View>
    </Folha>
  );
}

const estilos = StyleSheet.create({ busca: { marginBottom: 8 } });

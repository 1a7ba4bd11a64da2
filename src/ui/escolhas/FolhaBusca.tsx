import { useState, type ReactNode } from 'react';
import { FlatList, useWindowDimensions, View } from 'react-native';

import { semAcentos } from '@/lib/texto';

import { Busca } from '../campos/Busca';
import { EstadoVazio } from '../pagina/EstadoVazio';
import { Folha } from '../janelas/Folha';
import type { OpcaoFolha } from './FolhaOpcoes';
import type { PropsJanela } from '../janelas/Janela';
import { LinhaOpcao } from './LinhaOpcao';

interface Props<T> {
  janela: PropsJanela;
  sobretitulo: string;
  titulo: string;
  apoio?: string;
  /** In the search box; left out for a few that need no search. */
  dica?: string;
  opcoes: readonly OpcaoFolha<T>[];
  escolhido: T | null;
  /** The sheet closes by itself after a choice. */
  aoEscolher: (valor: T) => void;
  vazio: { titulo: string; texto?: string };
  /** In place of the list: while it loads, or when that failed. */
  espera?: ReactNode;
  /** Below the list: keys that stay. */
  rodape?: ReactNode;
}

/** One of many, found by its name. `FolhaOpcoes` is for a few. */
export function FolhaBusca<T extends string | number>({
  janela,
  dica,
  opcoes,
  escolhido,
  aoEscolher,
  vazio,
  espera,
  ...folha
}: Props<T>) {
  const [busca, setBusca] = useState('');
  const procurado = semAcentos(busca);
  const maior = useWindowDimensions().height * 0.56;
  return (
    <Folha {...janela} {...folha} semPerda rolavel={false}>
      {dica && <Busca valor={busca} aoMudar={setBusca} dica={dica} style={{ marginBottom: 8 }} />}
      {espera || (
        <View accessibilityRole="radiogroup" accessibilityLabel={folha.titulo} style={{ flexShrink: 1 }}>
          <FlatList
            data={opcoes.filter(({ texto, apoio = '' }) =>
              semAcentos(`${texto} ${apoio}`).includes(procurado),
            )}
            keyExtractor={({ valor }) => String(valor)}
            keyboardShouldPersistTaps="handled"
            // As high as the whole list, so that the sheet doesn't jump while one types.
            style={{ height: Math.min(maior, Math.max(3, opcoes.length) * 56) }}
            renderItem={({ item: { valor, texto, ...opcao } }) => (
              <LinhaOpcao
                {...opcao}
                titulo={texto}
                escolhido={valor === escolhido}
                aoTocar={() => {
                  aoEscolher(valor);
                  janela.aoFechar();
                }}
              />
            )}
            ListEmptyComponent={<EstadoVazio icone="search" {...vazio} />}
          />
        </View>
      )}
    </Folha>
  );
}

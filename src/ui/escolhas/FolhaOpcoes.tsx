import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Folha } from '../janelas/Folha';
import type { NomeIcone } from '../Icone';
import { LinhaOpcao } from './LinhaOpcao';

export type OpcaoFolha<T> = {
  valor: T;
  texto: string;
  apoio?: string;
  icone?: NomeIcone;
  /** In place of the icon: `<Foto tamanho={44} />`. */
  antes?: ReactNode;
  desabilitado?: boolean;
};

type Props<T> = {
  visivel: boolean;
  /** The small capitals at the top: what is being chosen. */
  titulo: string;
  opcoes: readonly OpcaoFolha<T>[];
  escolhido?: T;
  /** The sheet closes by itself (`aoFechar`) after a choice. */
  aoEscolher: (valor: T) => void;
  aoFechar: () => void;
  aoSumir?: () => void;
  alturaLista?: number;
};

/** One of a few, from a sheet. */
export function FolhaOpcoes<T extends string | number | boolean | null>({
  visivel,
  titulo,
  opcoes,
  escolhido,
  aoEscolher,
  aoFechar,
  aoSumir,
  alturaLista,
}: Props<T>) {
  return (
    <Folha
      visivel={visivel}
      aoFechar={aoFechar}
      aoSumir={aoSumir}
      sobretitulo={titulo}
      alturaLista={alturaLista}
      semPerda
    >
      <View accessibilityRole="radiogroup" accessibilityLabel={titulo}>
        {opcoes.map((opcao) => (
          <LinhaOpcao
            key={String(opcao.valor)}
            titulo={opcao.texto}
            apoio={opcao.apoio}
            icone={opcao.icone}
            antes={opcao.antes}
            desabilitado={opcao.desabilitado}
            escolhido={opcao.valor === escolhido}
            aoTocar={() => {
              aoFechar();
              if (opcao.valor !== escolhido) aoEscolher(opcao.valor);
            }}
          />
        ))}
      </View>
    </Folha>
  );
}

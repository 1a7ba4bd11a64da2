import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { Cartao } from '@/ui/pagina/Cartao';
import { Icone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { Pilha } from '@/ui/pagina/Pilha';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { TituloSecao } from '@/ui/pagina/TituloSecao';
import { Toque } from '@/ui/teclas/Toque';

import { formatarData } from './formatos';
import { FotoCliente } from './FotoCliente';
import type { Pessoa } from './pessoa';

interface Props {
  pessoas: readonly Pessoa[];
  aoAbrir: (pessoa: Pessoa) => void;
  aoVerTodos: () => void;
}

/**
 * The most rows in either panel: of 23 people 5 are shown, of 3 all three.
 */
const QUANTOS = 5;

/** This month's first birthdays. */
export function Aniversariantes({ pessoas, aoAbrir, aoVerTodos }: Props) {
  // With nobody to show, the card stays and says so in a line of text.
  return (
    <View>
      <TituloSecao
        sobretitulo="ANIVERSÁRIOS"
        titulo="Este mês"
        acao={{ texto: 'Ver todos', aoTocar: aoVerTodos }}
      />
      <Pilha>
        <Cartao style={estilos.cartao}>
          {pessoas.slice(0, QUANTOS).map((pessoa) => (
            <Linha
              key={pessoa.cliente.id}
              pessoa={pessoa}
              apoio={formatarData(pessoa.cliente.data_nascimento)}
              antes={<FotoCliente cliente={pessoa.cliente} />}
              depois={<Icone nome="gift" tamanho={20} cor={tons.esmeralda.forte} />}
              aoAbrir={aoAbrir}
            />
          ))}
          {!pessoas.length && (
            <Texto papel="apoio" centro style={{ paddingVertical: 12 }}>
              Nenhum aniversariante no mês.
            </Texto>
          )}
        </Cartao>
      </Pilha>
    </View>
  );
}

/** Those who spent most, over the whole base. */
export function Ranking({ pessoas, aoAbrir, aoVerTodos }: Props) {
  // The place is just the position in the list plus one, so an unsorted list would give wrong
  // places. Index 0 is falsy, which is how the first place alone gets the `escolhido` background.
  // With no people the card goes, but the title and its link remain.
  return (
    <View>
      <TituloSecao
        sobretitulo="RANKING"
        titulo="Top clientes"
        acao={{ texto: 'Ver ranking', aoTocar: aoVerTodos }}
      />
      {pessoas.length > 0 && (
        <Pilha>
          <Cartao style={estilos.cartao}>
            {pessoas.slice(0, QUANTOS).map((pessoa, i) => (
              <Linha
                key={pessoa.cliente.id}
                pessoa={pessoa}
                apoio={`${formatarMoeda(pessoa.gasto)} · ${pessoa.agendamentos} agend.`}
                antes={
                  <Petala fundo={i ? cores.quieto : cores.escolhido}>
                    <Texto papel="nome">{i + 1}</Texto>
                  </Petala>
                }
                aoAbrir={aoAbrir}
              />
            ))}
          </Cartao>
        </Pilha>
      )}
    </View>
  );
}

interface PropsLinha {
  pessoa: Pessoa;
  /**
   * The second line under the name, also read out after it in the row's label.
   */
  apoio: string;
  /**
   * What stands before the name: a photo for birthdays, the place for the ranking.
   */
  antes: ReactNode;
  depois?: ReactNode;
  aoAbrir: (pessoa: Pessoa) => void;
}

/**
 * The text column may shrink to nothing (`minWidth: 0`) and each text keeps to one line, so a long
 * name is cut instead of pushing `depois` off the row.
 */
function Linha({ pessoa, apoio, antes, depois, aoAbrir }: PropsLinha) {
  // A name of blanks alone trims to an empty string, so `||` is needed here: `??` would let it
  // through and leave the row nameless.
  const nome = pessoa.cliente.nome?.trim() || 'Cliente';
  return (
    <Toque rotulo={`${nome}, ${apoio}`} onPress={() => aoAbrir(pessoa)} style={estilos.linha}>
      {antes}
      <View style={{ flex: 1, minWidth: 0 }}>
        <Texto papel="nome" linhas={1}>
          {nome}
        </Texto>
        <Texto papel="apoio" linhas={1}>
          {apoio}
        </Texto>
      </View>
      {depois}
    </Toque>
  );
}

const estilos = StyleSheet.create({
  cartao: { paddingVertical: 6 },
  linha: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 12 },
});

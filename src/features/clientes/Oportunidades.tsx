/*
 * Turns the counts in `grupos` into a summary and four cards, each tied to one filter. Touching a
 * card lists its people; the button under it starts a campaign for them, or lists them too where
 * records need correcting first. The cards are plain data built on each render, so a new
 * opportunity is one more entry in the array, and both callbacks get just its filter.
 */
import { StyleSheet, View } from 'react-native';

import { Cartao } from '@/ui/pagina/Cartao';
import { Gradiente } from '@/ui/Gradiente';
import type { NomeIcone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { Pilha } from '@/ui/pagina/Pilha';
import { Pilula } from '@/ui/pagina/Pilula';
import { cores, raios, tons, type Tom } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { TituloSecao } from '@/ui/pagina/TituloSecao';
import { Toque } from '@/ui/teclas/Toque';

import type { Grupos } from './base';
import type { FiltroClientes } from './filtros';

interface Props {
  grupos: Grupos;
  /** Shows the whole list, filtered. */
  aoListar: (filtro: FiltroClientes) => void;
  /**
   * Starts a campaign for the people of this filter; not called for an entry marked `corrigir`.
   */
  aoCampanha: (filtro: FiltroClientes) => void;
}

interface Oportunidade {
  /**
   * Also the card's key, so two entries must not share a filter.
   */
  filtro: FiltroClientes;
  titulo: string;
  descricao: string;
  /**
   * The number on the card, which is also read out in its label; a zero is shown like any other.
   */
  valor: number;
  icone: NomeIcone;
  /**
   * Picks the icon's background and the colour of both icon and number from `tons`.
   */
  tom: Tom;
  /** They can't be written to: their records are put right first. */
  corrigir?: boolean;
}

/** Who needs attention, and the way to them. */
export function Oportunidades({ grupos, aoListar, aoCampanha }: Props) {
  // This group comes as a list of people, while the other three are numbers already.
  const aniversariantes = grupos.clientesAniversariantes.length;
  // Adds up the first three groups: 12 inactive, 3 birthdays and 2 without a phone give 17.
  // `clientesTop` has a card but stays out of the sum. Group sizes are added, not people, so
  // someone in two groups counts twice.
  const total = grupos.clientesParados30 + aniversariantes + grupos.clientesSemTelefone;
  const oportunidades: Oportunidade[] = [
    {
      filtro: 'inativos',
      titulo: 'Clientes inativos',
      descricao: 'Sem visita há mais de 30 dias',
      valor: grupos.clientesParados30,
      icone: 'time-outline',
      tom: 'ambar',
    },
    {
      filtro: 'aniversariantes',
      titulo: 'Aniversariantes',
      descricao: 'Aniversário no mês atual',
      valor: aniversariantes,
      icone: 'gift-outline',
      tom: 'esmeralda',
    },
    {
      filtro: 'sem_telefone',
      titulo: 'Sem telefone',
      descricao: 'Cadastro precisa ser revisado',
      valor: grupos.clientesSemTelefone,
      icone: 'call-outline',
      tom: 'vermelho',
      corrigir: true,
    },
    {
      filtro: 'top_clientes',
      titulo: 'Relacionamento',
      descricao: 'Clientes recorrentes ou com histórico',
      valor: grupos.clientesTop,
      icone: 'star-outline',
      tom: 'violeta',
    },
  ];
  // The choice between the two callbacks is made here, from `corrigir`, so the card just calls
  // `aoAgir`. For `sem_telefone` the card and its button therefore do the same: both list.
  return (
    <View>
      <TituloSecao
        icone="compass-outline"
        sobretitulo="Relacionamento"
        titulo="Oportunidades com clientes"
        apoio="Use estes atalhos para encontrar clientes que precisam de atenção."
      />
      <Pilha>
        <Gradiente tipo="hero" style={estilos.resumo}>
          <Petala icone="bulb-outline" fundo={cores.cartao} cor={cores.marinho} />
          <View style={{ flex: 1, minWidth: 0 }}>
            <Texto papel="nome">{`${total} oportunidade(s)`}</Texto>
            <Texto papel="apoio" cor={cores.apoioHero}>
              Filtre a base e aja mais rápido.
            </Texto>
          </View>
        </Gradiente>
        {oportunidades.map((oportunidade) => (
          <CartaoOportunidade
            key={oportunidade.filtro}
            oportunidade={oportunidade}
            aoTocar={() => aoListar(oportunidade.filtro)}
            aoAgir={() => (oportunidade.corrigir ? aoListar : aoCampanha)(oportunidade.filtro)}
          />
        ))}
      </Pilha>
    </View>
  );
}

interface PropsCartao {
  oportunidade: Oportunidade;
  aoTocar: () => void;
  aoAgir: () => void;
}

/**
 * Card and button are separate touch targets, the button lying outside the `Toque`, so pressing it
 * doesn't open the list as well.
 */
function CartaoOportunidade({ oportunidade, aoTocar, aoAgir }: PropsCartao) {
  const { titulo, descricao, valor, icone, tom, corrigir } = oportunidade;
  // Used for the text and for the spoken label, where the title is added: "Campanha:
  // Aniversariantes" tells apart buttons that look the same.
  const acao = corrigir ? 'Corrigir' : 'Campanha';
  return (
    <Cartao elevado>
      <Toque
        rotulo={`${titulo}: ${valor}`}
        accessibilityHint={descricao}
        onPress={aoTocar}
        style={estilos.linha}
      >
        <Petala icone={icone} fundo={tons[tom].fundo} cor={tons[tom].texto} />
        <View style={{ flex: 1, minWidth: 0 }}>
          <Texto papel="nome">{titulo}</Texto>
          <Texto papel="apoio">{descricao}</Texto>
        </View>
        <Texto papel="numero" cor={tons[tom].texto}>
          {valor}
        </Texto>
      </Toque>
      <Pilula
        tom="violeta"
        texto={acao}
        rotulo={`${acao}: ${titulo}`}
        icone={corrigir ? 'create-outline' : 'megaphone-outline'}
        aoTocar={aoAgir}
        style={estilos.acao}
      />
    </Cartao>
  );
}

const estilos = StyleSheet.create({
  resumo: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 14, borderRadius: raios.cartao },
  linha: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 12 },
  acao: { minHeight: 36, marginTop: 6, marginLeft: 56, paddingHorizontal: 12, alignSelf: 'flex-start' },
});

import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';

import { TelaPainel, TelaPainelLista } from '@/components/tela/TelaPainel';
import { contar } from '@/lib/texto';
import { ligado } from '@/lib/valores';
import { Chip } from '@/ui/escolhas/Chips';
import type { NomeIcone } from '@/ui/Icone';
import { useEstreita } from '@/ui/larguras';
import { Pilha } from '@/ui/pagina/Pilha';
import { Segmentos } from '@/ui/escolhas/Segmentos';

import { contagem } from './conversoes';
import { comprasPendentes } from './pacotes/contratos';
import type { DadosPacotes } from './carregar';
import type { SegmentoFidelidade, SegmentoPacotes, TelaPacotes } from './useTelaPacotes';

export const HERO = {
  selo: 'BENEFÍCIOS',
  iconeSelo: 'gift',
  titulo: 'Pacotes e Fidelidade',
  ladrilhos: ['pente', 'espelho', 'calendario'],
  rotuloAtualizar: 'Atualizar pacotes e fidelidade',
  statusAtualizando: 'Atualizando benefícios...',
} as const;

const ABAS = [
  { valor: 'pacotes', texto: 'Pacotes' },
  { valor: 'fidelidade', texto: 'Fidelidade' },
] as const;

const DE_PACOTES: readonly { valor: SegmentoPacotes; texto: string; icone: NomeIcone }[] = [
  { valor: 'catalogo', texto: 'Catálogo', icone: 'layers-outline' },
  { valor: 'clientes', texto: 'Clientes', icone: 'people-outline' },
  { valor: 'compras', texto: 'Compras', icone: 'receipt-outline' },
];

const DE_FIDELIDADE: readonly { valor: SegmentoFidelidade; texto: string; icone: NomeIcone }[] = [
  { valor: 'programa', texto: 'Programa', icone: 'settings-outline' },
  { valor: 'clientes', texto: 'Clientes', icone: 'people-outline' },
  { valor: 'recompensas', texto: 'Recompensas', icone: 'gift-outline' },
];

function heroDe({ pacotes, resumoFidelidade }: DadosPacotes) {
  const ativos = pacotes.filter(({ ativo }) => ligado(ativo)).length;
  const clientes = contagem(resumoFidelidade.clientes_com_saldo);
  return {
    ...HERO,
    status: `${contar(ativos, 'pacote')} · ${contar(clientes, 'cliente')}`,
    iconeStatus: 'checkmark-circle',
  } as const;
}

/** The tab, and within it the segment: both at the top of every page of this screen. */
function Secoes({ tela, dados }: { tela: TelaPacotes; dados: DadosPacotes }) {
  const estreita = useEstreita();
  const lado = estreita ? 5 : 8;
  const pendentes = comprasPendentes(dados.compras).length;
  const emPacotes = tela.aba === 'pacotes';
  const chip = (texto: string, icone: NomeIcone, escolhido: boolean, aoTocar: () => void, contagem = 0) => (
    <Chip
      key={texto}
      texto={texto}
      icone={estreita ? undefined : icone}
      escolhido={escolhido}
      contagem={contagem > 99 ? '99+' : contagem}
      pendentes
      aoTocar={aoTocar}
      style={{ flexGrow: 1, paddingLeft: lado, paddingRight: lado }}
    />
  );
  return (
    <Pilha>
      <Segmentos opcoes={ABAS} escolhido={tela.aba} aoEscolher={tela.setAba} />
      <View style={{ flexDirection: 'row', gap: 6 }}>
        {emPacotes
          ? DE_PACOTES.map(({ valor, texto, icone }) =>
              chip(
                texto,
                icone,
                valor === tela.segmentoPacotes,
                () => tela.setSegmentoPacotes(valor),
                valor === 'compras' ? pendentes : 0,
              ),
            )
          : DE_FIDELIDADE.map(({ valor, texto, icone }) =>
              chip(texto, icone, valor === tela.segmentoFidelidade, () => tela.setSegmentoFidelidade(valor)),
            )}
      </View>
    </Pilha>
  );
}

interface Comum {
  tela: TelaPacotes;
  dados: DadosPacotes;
}

type PropsLista<T> = Comum &
  Omit<ComponentProps<typeof TelaPainelLista<T>>, 'carga' | 'hero' | 'cabecalho'> & {
    /** Between the segments and the rows. */
    cabecalho: ReactNode;
  };

/** One segment of the screen: its head, and a list of any length. */
export function PaginaLista<T>({ tela, dados, cabecalho, ...lista }: PropsLista<T>) {
  return (
    <TelaPainelLista<T>
      {...lista}
      carga={tela.carga}
      hero={heroDe(dados)}
      cabecalho={
        <View style={{ gap: 12, paddingBottom: 12 }}>
          <Secoes tela={tela} dados={dados} />
          {cabecalho}
        </View>
      }
    />
  );
}

type PropsPagina = Comum &
  Omit<ComponentProps<typeof TelaPainel>, 'carga' | 'hero' | 'fixos'> & {
    /** Between the segments and what stays. */
    antesDoFixo?: ReactNode;
    /** Reads the client's own records again: a refresh is of what is on the screen. */
    reler: () => Promise<unknown>;
    /** Stays at the top while the rest scrolls. */
    fixo: ReactNode;
  };

/** One client's records: whose they are stays in sight. */
export function PaginaCliente({ tela, dados, antesDoFixo, reler, fixo, children, ...pagina }: PropsPagina) {
  const carga = {
    ...tela.carga,
    atualizar: async () => void (await Promise.all([tela.carga.atualizar(), reler()])),
  };
  return (
    // Hero, the gap below it, segments, and then what stays.
    <TelaPainel {...pagina} carga={carga} hero={heroDe(dados)} fixos={[3]}>
      <View style={{ gap: 8 }}>
        <Secoes tela={tela} dados={dados} />
        {antesDoFixo}
      </View>
      <View>{fixo}</View>
      {children}
    </TelaPainel>
  );
}

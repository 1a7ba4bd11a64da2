import { StyleSheet } from 'react-native';

import { useAba } from '@/components/tela/useAba';
import { listarSolicitacoesDono } from '@/services/dono/parceiros';
import { Segmentos } from '@/ui/escolhas/Segmentos';

import type { PropsAba } from '../contexto';
import { useCargaDono } from '../useCargaDono';
import { useAoVoltar } from '../useEmpresas';
import { usePedido } from '../usePedido';
import { Visao } from '../Visao';
import { Comissoes } from './comissoes/Comissoes';
import { Parceiros } from './parceiros/Parceiros';
import { estaAberto } from './repasses/CartaoRepasse';
import { Repasses } from './repasses/Repasses';

const VISOES = [
  { valor: 'parceiros', texto: 'Parceiros' },
  { valor: 'comissoes', texto: 'Comissões' },
  { valor: 'repasses', texto: 'Repasses' },
] as const;
type NomeVisao = (typeof VISOES)[number]['valor'];

const CABECA = {
  kicker: 'Comercial',
  titulo: 'Parceiros e repasses',
  apoio: 'Quem vende a QAV Duzava, comissões e pagamentos.',
};

/** The partners, what they earn, and what they are paid. */
export function ComercialAba({ ativa }: PropsAba) {
  const [visao, setVisao] = useAba<NomeVisao>('parceiros');
  const repasses = useCargaDono({
    chave: ['dono-repasses'],
    falha: 'Erro ao carregar os repasses.',
    carregar: (token) => listarSolicitacoesDono(token),
  });
  useAoVoltar(ativa, repasses.recarregar);
  usePedido('comercial', ativa, ({ sub }) => {
    const pedida = VISOES.find(({ valor }) => valor === sub);
    if (pedida) setVisao(pedida.valor);
  });

  const esperando = repasses.dados?.filter(estaAberto).length ?? 0;
  const opcoes = VISOES.map((opcao) =>
    opcao.valor === 'repasses' ? { ...opcao, contagem: esperando > 99 ? '99+' : esperando } : opcao,
  );
  const comum = {
    cabeca: CABECA,
    visoes: <Segmentos opcoes={opcoes} escolhido={visao} aoEscolher={setVisao} style={estilos.visoes} />,
  };
  return (
    <>
      <Visao visivel={visao === 'parceiros'}>
        <Parceiros {...comum} ativa={ativa && visao === 'parceiros'} />
      </Visao>
      <Visao visivel={visao === 'comissoes'}>
        <Comissoes {...comum} ativa={ativa && visao === 'comissoes'} />
      </Visao>
      <Visao visivel={visao === 'repasses'}>
        <Repasses {...comum} carga={repasses} />
      </Visao>
    </>
  );
}

const estilos = StyleSheet.create({ visoes: { marginHorizontal: 16 } });

import { useState } from 'react';

import { useAcoesPainel, type Lido } from '@/components/tela/useAcoesPainel';
import { useCargaPainel } from '@/components/tela/useCargaPainel';
import { usePerguntaAoSair } from '@/components/tela/usePerguntaAoSair';
import { comEdicoes, edicoesFeitas, edicoesRestantes } from '@/lib/edicoes';
import { dispensavel } from '@/lib/falhas';
import { comoLista, ligado } from '@/lib/valores';
import { listarServicosAdminMobile, type Servico } from '@/services/admin/catalogo';
import { listarProfissionaisAdminMobile, type Profissional } from '@/services/admin/equipe';
import { conferirNaLista, enviarUmaVez } from '@/services/nucleo/enviarUmaVez';
import {
  buscarConfigListaEspera,
  cancelarOfertaListaEspera,
  carregarPainelListaEspera,
  moverNaListaEspera,
  processarListaEspera,
  procurarVagaPedido,
  removerDaListaEspera,
  salvarConfigListaEspera,
  type ConfigListaEspera,
  type PainelListaEspera,
  type PedidoListaEspera,
} from '@/services/listaEspera';

export interface DadosListaEspera {
  painel: PainelListaEspera;
  /** When the offers' remaining seconds were true. */
  lidoEm: number;
  config: ConfigListaEspera | null;
  padroes: ConfigListaEspera;
  /** Null, the team too: they couldn't be read. */
  servicos: Servico[] | null;
  profissionais: Profissional[] | null;
}

const ativos = <T extends { ativo?: unknown }>(lista: readonly T[]) =>
  lista.filter(({ ativo }) => ligado(ativo));

export const FILA_INTEIRA = 'fila';
const CONFIGURACAO = 'config';

/** What works while another action of the same card is under way has an id of its own. */
export const idEdicao = ({ id }: { id: number }) => `editar-${id}`;
export const idRemocao = ({ id }: { id: number }) => `remover-${id}`;

const FALHA = 'Não foi possível concluir.';
const mensagem = (resposta: { message?: string | null }) => resposta.message ?? undefined;

/** The screen's data, what can be done with the queue, and the rules being edited. */
export function useListaEspera() {
  const carga = useCargaPainel({
    chave: ['lista-espera'],
    carregar: async ({ slug, token }, antes: DadosListaEspera | undefined): Promise<DadosListaEspera> => {
      const [{ painel, lidoEm }, { config, padroes }, servicos, profissionais] = await Promise.all([
        carregarPainelListaEspera(slug, token).then((painel) => ({ painel, lidoEm: Date.now() })),
        buscarConfigListaEspera(slug, token),
        dispensavel(listarServicosAdminMobile(slug, token).then(ativos), antes?.servicos ?? null),
        dispensavel(listarProfissionaisAdminMobile(slug, token).then(ativos), antes?.profissionais ?? null),
      ]);
      return {
        painel,
        lidoEm,
        config: config ?? null,
        padroes: padroes ?? {},
        servicos,
        profissionais,
      };
    },
    falha: 'Erro ao carregar a lista de espera.',
  });
  const acoes = useAcoesPainel(carga);
  const { slug = '', token = '' } = carga.acesso ?? {};

  // What was typed stays over whatever is read.
  const [edicoes, setEdicoes] = useState<ConfigListaEspera>({});
  const guardada = carga.dados?.config ?? null;
  const config = comEdicoes(guardada, edicoes);

  // The page says at once that the queue is on, or off: whoever leaves it before the save would believe that.
  const feitas = edicoesFeitas(guardada, edicoes);
  const editada = Object.keys(feitas).length > 0;
  const perderia = !acoes.ocupado(CONFIGURACAO) && editada;
  usePerguntaAoSair(perderia ? 'O que você mudou em Configurar ainda não foi salvo.' : null);

  /** Whoever is offered a time gets the saved message, not the one on the screen. */
  const comOfertas = editada
    ? {
        confirmar: {
          titulo: 'Procurar agora?',
          mensagem:
            'As mensagens de vaga vão pelo WhatsApp. ' +
            'O que você mudou em Configurar ainda não foi salvo, e não vale para elas.',
          textoConfirmar: 'Procurar',
        },
      }
    : {};

  const noPedido = (
    pedido: PedidoListaEspera,
    nome: string,
    chamar: () => Promise<{ message?: string | null }>,
    comPergunta = {},
  ) =>
    acoes.executar(pedido.id, {
      ...comPergunta,
      nome,
      chamar,
      sucesso: mensagem,
      falha: FALHA,
      conferirEm: 'a fila',
    });
  const lerFila = async () => comoLista((await carregarPainelListaEspera(slug, token)).fila);

  return {
    carga,
    acoes,
    config,
    mudarConfig: (campos: ConfigListaEspera) => setEdicoes((antes) => ({ ...antes, ...campos })),

    /** Somebody in the queue as they are now, with the whole queue. */
    abrirPedido: ({ id }: PedidoListaEspera, abrir: (pedido: Lido<PedidoListaEspera>) => void) =>
      acoes.abrirLido(
        idEdicao({ id }),
        async () => {
          const painel = await carregarPainelListaEspera(slug, token);
          carga.trocar((dados) => ({ ...dados, painel, lidoEm: Date.now() }));
          return comoLista(painel.fila).find((pedido) => pedido.id === id);
        },
        abrir,
        { sumiu: 'Este pedido não está mais na fila.' },
      ),
    mover: (pedido: PedidoListaEspera, direcao: 'subir' | 'descer') =>
      noPedido(pedido, direcao, () => moverNaListaEspera(slug, token, pedido.id, direcao)),
    procurarVaga: (pedido: PedidoListaEspera) =>
      noPedido(pedido, 'procurar', () => procurarVagaPedido(slug, token, pedido.id), comOfertas),
    remover: (pedido: PedidoListaEspera) =>
      acoes.executar(idRemocao(pedido), {
        confirmar: {
          titulo: 'Remover da fila',
          mensagem: `Remover ${pedido.nome ?? ''} da lista de espera?`,
          textoConfirmar: 'Remover',
          textoCancelar: 'Cancelar',
          exclui: true,
        },
        chamar: () =>
          enviarUmaVez(
            () => removerDaListaEspera(slug, token, pedido.id),
            async () => {
              const { fila, historico } = await carregarPainelListaEspera(slug, token);
              const este = ({ id }: PedidoListaEspera) => id === pedido.id;
              if (comoLista(fila).some(este)) return false;
              // Whoever has taken an offered time has left the queue too.
              const encerrado = comoLista(historico).find(este);
              return encerrado && encerrado.status === 'cancelado';
            },
          ),
        sucesso: (resposta) => (resposta ? mensagem(resposta) : 'Pedido removido da fila.'),
        falha: FALHA,
      }),
    cancelarOferta: (pedido: PedidoListaEspera) => {
      const oferta = pedido.oferta_atual;
      if (!oferta) return;
      void acoes.executar(pedido.id, {
        nome: 'cancelar-oferta',
        confirmar: {
          titulo: 'Cancelar oferta',
          mensagem: 'O horário será liberado e poderá ser oferecido a outra pessoa da fila.',
          textoConfirmar: 'Cancelar oferta',
          perigo: true,
        },
        chamar: () =>
          enviarUmaVez(
            () => cancelarOfertaListaEspera(slug, token, oferta.id),
            // Taken by its client it has left the queue with the request: that is no cancellation.
            conferirNaLista(pedido.id, lerFila, (atual) => atual.oferta_atual?.id !== oferta.id),
          ),
        sucesso: (resposta) => (resposta ? mensagem(resposta) : 'Oferta cancelada.'),
        falha: FALHA,
      });
    },
    procurarVagasAgora: () =>
      acoes.executar(FILA_INTEIRA, {
        ...comOfertas,
        chamar: () => processarListaEspera(slug, token),
        aoConcluir: ({ ativo }) => {
          if (ativo === false) carga.avisar('A lista de espera está desligada. Ative em Configurar.', 'erro');
        },
        sucesso: ({ ativo, ofertas }) => {
          if (ativo === false) return undefined;
          const feitas = comoLista(ofertas).length;
          return feitas
            ? `${feitas} vaga(s) oferecida(s) pelo WhatsApp.`
            : 'Nenhuma vaga compatível com a fila neste momento.';
        },
        falha: 'Erro ao procurar vagas.',
      }),
    salvarConfig: () => {
      if (!config) return;
      void acoes.executar(CONFIGURACAO, {
        // Over the rules as they are now: the page may have been open for hours.
        chamar: async () => {
          const { config: agora } = await buscarConfigListaEspera(slug, token);
          return salvarConfigListaEspera(slug, token, { ...guardada, ...agora, ...edicoes });
        },
        aoConcluir: ({ config: salva }) => {
          if (salva) carga.trocar((dados) => ({ ...dados, config: salva }));
          setEdicoes((atuais) => edicoesRestantes(atuais, edicoes));
        },
        sucesso: (resposta) => resposta.message || 'Configuração salva.',
        falha: 'Erro ao salvar a configuração.',
        livre: true,
      });
    },
    salvando: acoes.ocupado(CONFIGURACAO),
  };
}

export type ListaEspera = ReturnType<typeof useListaEspera>;

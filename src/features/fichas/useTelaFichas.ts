import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useEffect, useState } from 'react';

import { profissionaisAtivos } from '@/components/fichaAvaliacao/apoio';
import { listarServicosAdminMobile } from '@/services/admin/catalogo';
import { listarProfissionaisAdminMobile } from '@/services/admin/equipe';
import {
  listarConfigServicosFicha,
  listarFichas,
  listarModelosFicha,
  salvarConfigServicoFicha,
  type ConfiguracaoFichaServico,
  type ExigenciaServico,
  type SessaoFichas,
} from '@/services/fichas';
import { verificarAcessoPainel } from '@/services/guardaPainel';

export interface MensagemTela {
  texto: string;
  tipo: 'ok' | 'erro';
}

const CHAVE = ['fichas', 'tela'];
let cargas = 0;

async function carregarListas(sessao: SessaoFichas) {
  const { slug, token } = sessao;
  const [modelos, exigencias, fichas, profissionais, servicos] = await Promise.all([
    listarModelosFicha(sessao, { incluirInativos: true }),
    listarConfigServicosFicha(sessao),
    listarFichas(sessao, { limite: 100 }),
    listarProfissionaisAdminMobile(slug, token).catch(() => []),
    listarServicosAdminMobile(slug, token).catch(() => []),
  ]);
  return {
    /** Tells one load from the next: edits belong to the load that they were made on. */
    carga: ++cargas,
    modelos,
    exigencias,
    fichas,
    profissionais: profissionaisAtivos(profissionais),
    servicos,
  };
}

type Listas = Awaited<ReturnType<typeof carregarListas>>;
const VAZIAS: Listas = { carga: 0, modelos: [], exigencias: [], fichas: [], profissionais: [], servicos: [] };

/** The screen's data, its one message, and the services' requirements being edited. */
export function useTelaFichas() {
  const router = useRouter();
  const consultas = useQueryClient();
  // Known as soon as the access check has passed, even when the lists then fail.
  const [conferida, setConferida] = useState<SessaoFichas | null>(null);
  const [mensagem, setMensagem] = useState<MensagemTela | null>(null);
  const [falhaVista, setFalhaVista] = useState(0);
  const [atualizando, setAtualizando] = useState(false);
  const [edicoes, setEdicoes] = useState<{ carga: number; porServico: Record<number, ExigenciaServico> }>({
    carga: 0,
    porServico: {},
  });

  const consulta = useQuery({
    queryKey: CHAVE,
    queryFn: async () => {
      const acesso = await verificarAcessoPainel({ papel: 'admin', ignoraCaixa: true });
      if (!acesso.liberado) return { destino: acesso.destino, sessao: null, listas: null };
      const { slug, token } = acesso;
      const atual = { slug, token, perfil: 'admin' };
      setConferida((antes) => (antes?.slug === slug && antes.token === token ? antes : atual));
      return { destino: null, sessao: atual, listas: await carregarListas(atual) };
    },
  });
  const sessao = conferida ?? consulta.data?.sessao ?? null;
  const destino = consulta.data?.destino;
  useEffect(() => {
    if (destino) router.replace(destino);
  }, [destino, router]);

  const listas = consulta.data?.listas ?? VAZIAS;
  const falha: MensagemTela | null =
    consulta.isError && consulta.errorUpdatedAt !== falhaVista
      ? { texto: consulta.error.message || 'Erro ao carregar as fichas.', tipo: 'erro' }
      : null;

  const porServico = edicoes.carga === listas.carga ? edicoes.porServico : {};
  function editarServico(servicoId: number, exigencia: ExigenciaServico | null) {
    setEdicoes((antes) => {
      const { [servicoId]: _anterior, ...outras } = antes.carga === listas.carga ? antes.porServico : {};
      return { carga: listas.carga, porServico: exigencia ? { ...outras, [servicoId]: exigencia } : outras };
    });
  }

  async function salvarServico(item: ConfiguracaoFichaServico) {
    const exigencia = porServico[item.servico_id];
    if (!sessao || !exigencia) return;
    try {
      const salvo = (await salvarConfigServicoFicha(sessao, item.servico_id, exigencia)) ?? item;
      consultas.setQueryData<typeof consulta.data>(CHAVE, (antes) =>
        antes?.listas
          ? {
              ...antes,
              listas: {
                ...antes.listas,
                exigencias: antes.listas.exigencias.map((outro) =>
                  outro.servico_id === item.servico_id ? salvo : outro,
                ),
              },
            }
          : antes,
      );
      // A load that began before the save could bring the old requirement back.
      if (consultas.isFetching({ queryKey: CHAVE })) void consulta.refetch();
      // What was changed again while it was being saved still has to be saved.
      setEdicoes((antes) => {
        if (antes.porServico[item.servico_id] !== exigencia) return antes;
        const { [item.servico_id]: _salva, ...outras } = antes.porServico;
        return { ...antes, porServico: outras };
      });
      setMensagem({
        texto: `Ficha do serviço "${salvo.servico_nome || item.servico_nome}" salva.`,
        tipo: 'ok',
      });
    } catch (erro) {
      setMensagem({ texto: (erro as Error).message || 'Não foi possível salvar.', tipo: 'erro' });
    }
  }

  async function recarregar() {
    await consulta.refetch();
  }

  return {
    sessao,
    listas,
    // A refresh after a first load that failed keeps the screen.
    carregando: (consulta.isPending && !atualizando) || Boolean(destino),
    atualizando,
    mensagem: mensagem ?? falha,
    setMensagem,
    limparMensagem() {
      if (mensagem) setMensagem(null);
      else setFalhaVista(consulta.errorUpdatedAt);
    },
    recarregar,
    async onRefresh() {
      setAtualizando(true);
      const { isError } = await consulta.refetch();
      // Its failure takes the place of what the strip said before.
      if (isError) setMensagem(null);
      setAtualizando(false);
    },
    edicaoDoServico: (servicoId: number): ExigenciaServico | undefined => porServico[servicoId],
    editarServico,
    salvarServico,
  };
}

export type TelaFichas = ReturnType<typeof useTelaFichas>;

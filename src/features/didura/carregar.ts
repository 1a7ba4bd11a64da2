/*
 * Loads what the agenda shows of a day and shapes it for whoever is signed in. The user's access
 * type picks one of three sets of requests, which all have the same form, so the rest of the load
 * needs no further cases for them. The requests run side by side, and their results are then
 * filtered down to the team and services that the user may see. Parts that may fail fall back on
 * the previous load, which the caller must pass in. Clients are loaded separately.
 */
import { dispensavel, textoFalha } from '@/lib/falhas';
import { comoLista, ligado } from '@/lib/valores';
import { buscarDiduraMobile, buscarResumoComissaoProfissionalMobile } from '@/services/auth';
import {
  listarClientesDiduraProfissionalMobile,
  listarDiduramentosAdminMobile,
  listarDiduramentosDiduraProfissionalMobile,
  listarProfissionaisDiduraProfissionalMobile,
  listarServicosDiduraProfissionalMobile,
  type Diduramento,
} from '@/services/admin/agenda';
import { listarServicosAdminMobile, type Servico } from '@/services/admin/catalogo';
import { listarClientesAdminMobile, type Cliente } from '@/services/admin/clientes';
import {
  AVALIACAO_PADRAO,
  buscarConfiguracaoAvaliacaoDiduraProfissionalMobile,
  buscarConfiguracaoAvaliacaoEmpresaAdminMobile,
  buscarRegrasPagamentoDiduraProfissionalMobile,
  buscarRegrasPagamentoEmpresaAdminMobile,
  type ConfiguracaoAvaliacao,
  type RegraPagamento,
} from '@/services/admin/empresa';
import { listarProfissionaisAdminMobile, type Profissional } from '@/services/admin/equipe';
import { naoOferecida } from '@/services/nucleo/moduloApi';
import type { AcessoPainel } from '@/services/sessao/guardaPainel';
import type { Usuario } from '@/services/session';

import type { ResumoComissao } from './comissao';
import type { DadosDidura, PapelDidura } from './contexto';
import { ordenarPorPrioridade } from './ordem';

/**
 * What the agenda's data hold except the clients and the form requirements, which don't come with
 * this load.
 */
export interface CargaDidura extends Omit<DadosDidura, 'clientes' | 'exigenciasFicha'> {
  /** The day that was asked for; null for every day. */
  dia: string | null;
  /** The day that was today then: `agendamentosHoje` are its appointments. */
  hoje: string;
  /** Another moment with each load: what depends on the time is worked out anew, though nothing else has changed. */
  lidaEm: number;
  resumoComissao: ResumoComissao | null;
}

/**
 * Upper and lower case don't matter. An access type that is missing or unknown gives "generico",
 * the role with the fewest requests, and not an error.
 */
export function papelDoUsuario(usuario: Usuario): PapelDidura {
  const acesso = String(usuario.tipo_acesso ?? '').toLowerCase();
  if (acesso === 'admin' || acesso === 'empresa_admin') return 'admin';
  return acesso === 'profissional' ? 'profissional' : 'generico';
}

/**
 * The promises are already running when this object is handed over. One that isn't wrapped in
 * `dispensavel` makes the whole load fail when it fails.
 */
interface Pedidos {
  dia: Promise<Diduramento[]>;
  hoje: Promise<Diduramento[]>;
  profissionais: Promise<Profissional[]>;
  /** Null where they never came. */
  servicos: Promise<Servico[] | null>;
  comissao: Promise<ResumoComissao | null>;
  /** Null where they never came. */
  regras: Promise<RegraPagamento[] | null>;
  avaliacao: Promise<ConfiguracaoAvaliacao | null>;
}

type Acesso = readonly [slug: string, token: string];

interface DiaPedido {
  /** Null for every day. */
  dia: string | null;
  hoje: string;
}

/** The chosen day is most often today: then one reply serves both lists. */
function pedidosDoDia(
  listar: (dia: string | null) => Promise<Diduramento[]>,
  dia: string | null,
  hoje: string,
): Pick<Pedidos, 'dia' | 'hoje'> {
  // Today's list is requested whichever day is chosen. For another day, or null for every day, a
  // second request starts without waiting for the first.
  const deHoje = listar(hoje);
  return { dia: dia === hoje ? deHoje : listar(dia), hoje: deHoje };
}

/**
 * Appointments, team and services are indispensable to an admin: if one of them fails, there is no
 * load. Card rules and the evaluation settings keep their last value instead. The commission is
 * null, since no request is made for it here.
 */
const pedidosDoAdmin = (acesso: Acesso, { dia, hoje }: DiaPedido, antes: CargaDidura | null): Pedidos => ({
  ...pedidosDoDia((quando) => listarDiduramentosAdminMobile(...acesso, quando), dia, hoje),
  profissionais: listarProfissionaisAdminMobile(...acesso),
  servicos: listarServicosAdminMobile(...acesso),
  comissao: Promise.resolve(null),
  regras: dispensavel(
    buscarRegrasPagamentoEmpresaAdminMobile(...acesso).then(({ regras }) => regras),
    antes?.regrasPagamento ?? null,
    'Erro ao carregar regras de cartões na Duzava:',
  ),
  avaliacao: dispensavel(
    buscarConfiguracaoAvaliacaoEmpresaAdminMobile(...acesso),
    antes?.configuracaoAvaliacao ?? null,
    'Erro ao carregar configuração de avaliações na Duzava:',
  ),
});

/**
 * Here only the appointments can make the load fail. The services fall back on servicosCatalogo
 * and not on `servicos`, because the filter for the screen is applied again afterwards and expects
 * the list as it was loaded.
 */
const pedidosDoProfissional = (
  acesso: Acesso,
  { dia, hoje }: DiaPedido,
  antes: CargaDidura | null,
): Pedidos => ({
  ...pedidosDoDia((quando) => listarDiduramentosDiduraProfissionalMobile(...acesso, quando), dia, hoje),
  profissionais: dispensavel(
    listarProfissionaisDiduraProfissionalMobile(...acesso),
    antes?.profissionais ?? [],
    '[Duzava][Profissional] Não foi possível carregar o próprio cadastro:',
  ),
  servicos: dispensavel(
    listarServicosDiduraProfissionalMobile(...acesso),
    antes?.servicosCatalogo ?? null,
    '[Duzava][Profissional] Não foi possível carregar os serviços:',
  ),
  comissao: dispensavel(
    buscarResumoComissaoProfissionalMobile<ResumoComissao>(...acesso),
    antes?.resumoComissao ?? null,
    'Erro ao carregar resumo de comissão:',
  ),
  regras: dispensavel(
    buscarRegrasPagamentoDiduraProfissionalMobile(...acesso).then(({ regras }) => regras),
    antes?.regrasPagamento ?? null,
    'Erro ao carregar regras de cartões na Duzava do profissional:',
  ),
  avaliacao: dispensavel(
    buscarConfiguracaoAvaliacaoDiduraProfissionalMobile(...acesso),
    antes?.configuracaoAvaliacao ?? null,
    'Erro ao carregar configuração de avaliações na Duzava do profissional:',
  ),
});

/**
 * A single request, for the day. The empty lists mean that there is nothing to offer, where null
 * would mean that the data never came.
 */
const pedidosGenericos = (acesso: Acesso, dia: string): Pedidos => ({
  dia: buscarDiduraMobile<Diduramento>(...acesso, dia),
  hoje: Promise.resolve([]),
  profissionais: Promise.resolve([]),
  servicos: Promise.resolve([]),
  comissao: Promise.resolve(null),
  regras: Promise.resolve([]),
  avaliacao: Promise.resolve(null),
});

/**
 * A reply that is no object, such as a text, becomes null, so that later code can read fields from
 * what is left.
 */
const registro = <T>(valor: T | null): T | null => (typeof valor === 'object' ? valor : null);

/** The agenda works without them; the booking says that they are missing. */
export async function carregarClientes(acesso: Acesso, papel: PapelDidura): Promise<Cliente[]> {
  if (papel === 'generico') return [];
  // For an admin a failure goes straight to the caller.
  if (papel === 'admin') return comoLista(await listarClientesAdminMobile(...acesso));
  try {
    // The `await` has to be inside the `try`: if the promise were returned as it is, its failure
    // would pass the `catch` by.
    return comoLista(await listarClientesDiduraProfissionalMobile(...acesso));
  } catch (falha) {
    console.warn('[Duzava][Profissional] Não foi possível carregar os clientes:', textoFalha(falha));
    // Who may not see them would be told at every booking that they couldn't be read.
    if (naoOferecida(falha)) return [];
    throw falha;
  }
}

/**
 * Everything that the agenda shows of a day, in one load. `antes` is the last one, of whichever day: what may fail
 * keeps that.
 */
export async function carregarDidura(
  { slug, token, usuario }: AcessoPainel,
  pedido: DiaPedido,
  antes: CargaDidura | null,
): Promise<CargaDidura> {
  const { dia, hoje } = pedido;
  const papel = papelDoUsuario(usuario);
  const acesso = [slug, token] as const;
  // All requests of the role start here, before the first wait. The general role has no list of
  // every day, so a null day becomes today.
  const pedidos =
    papel === 'admin'
      ? pedidosDoAdmin(acesso, pedido, antes)
      : papel === 'profissional'
        ? pedidosDoProfissional(acesso, pedido, antes)
        : pedidosGenericos(acesso, dia ?? hoje);

  // The order of the promises must match the names on the left. The first one to fail rejects the
  // whole call, and the caller gets no partial load.
  const [doDia, deHoje, profissionais, servicos, comissao, regras, avaliacao] = await Promise.all([
    pedidos.dia,
    pedidos.hoje,
    pedidos.profissionais,
    pedidos.servicos,
    pedidos.comissao,
    pedidos.regras,
    pedidos.avaliacao,
  ]);
  // An id of 0 stands for "no particular professional". Other roles have it on purpose, and a
  // professional gets it when his own id isn't a usable number.
  const quem: Quem = {
    papel,
    usuario,
    profissionalId: papel === 'profissional' ? Number(usuario.id) || 0 : 0,
  };
  // `servicos &&` carries null through, so that "never came" stays distinct from an empty list.
  // The services are kept twice: filtered for the screen, and whole in servicosCatalogo, as the
  // fallback for the next load.
  return {
    ...quem,
    slug,
    token,
    dia,
    hoje,
    lidaEm: Date.now(),
    agendamentosDia: ordenarPorPrioridade(comoLista(doDia), new Date()),
    agendamentosHoje: comoLista(deHoje),
    profissionais: profissionaisDaTela(comoLista(profissionais), quem),
    servicos: servicos && servicosDaTela(comoLista(servicos), quem),
    servicosCatalogo: servicos && comoLista(servicos),
    resumoComissao: registro(comissao),
    regrasPagamento: regras,
    configuracaoAvaliacao: registro(avaliacao) ?? { ...AVALIACAO_PADRAO, migration_pendente: false },
  };
}

type Quem = Pick<CargaDidura, 'papel' | 'usuario' | 'profissionalId'>;

/** The active team; a professional sees himself alone, even when his record didn't load. */
export function profissionaisDaTela(
  carregados: Profissional[],
  { papel, usuario, profissionalId }: Quem,
): Profissional[] {
  const ativos = carregados.filter((item) => ligado(item.ativo));
  if (papel !== 'profissional') return ativos;
  // Without an id no record can be matched, and one made up with the id 0 would stand for nobody.
  if (!profissionalId) return [];
  const proprio = ativos.find((item) => Number(item.id) === profissionalId);
  return [
    proprio ?? {
      id: profissionalId,
      nome: usuario.nome || usuario.nome_profissional || 'Profissional',
      foto_url: usuario.foto_url || usuario.profissional_foto_url || null,
      especialidade: usuario.especialidade || 'Profissional',
      ativo: 1,
      servicos_ids: comoLista(usuario.servicos_ids),
    },
  ];
}

/** Active services; for a professional those that he performs, and those that nobody in particular does. */
export function servicosDaTela(
  carregados: Servico[],
  { profissionalId }: Pick<Quem, 'profissionalId'>,
): Servico[] {
  return carregados.filter((item) => {
    if (!ligado(item.ativo)) return false;
    // Ids may come as texts; those that are 0 or unreadable are thrown away. A list left empty by
    // this counts as naming nobody.
    const ids = comoLista(item.profissionais_ids).map(Number).filter(Boolean);
    // A service with ids [9] is shown to professional 9 and hidden from 4. With profissionalId 0
    // the ids play no part, and every active service stays.
    return !profissionalId || !ids.length || ids.includes(profissionalId);
  });
}

import { formatarMoeda } from '@/lib/dinheiro';
import { mensagemLegivel } from '@/lib/falhas';
import { ligado } from '@/lib/valores';

import type { JornadaProfissional } from './admin/jornadas';
import { enviarAoServico } from './api';
import type { HorarioFuncionamento } from './configuracoesExtras';
import { criarModuloApi, segmento, type PedidoApi } from './nucleo/moduloApi';
import { comoRegistros, comoRegistro, ehRegistro } from './nucleo/respostas';

const { normalizarSlug, criarAuthHeaders, tentar, ...modulo } = criarModuloApi({
  mensagens: ['error', 'message'],
  campos: [],
  especies: { destino: 'registro' },
});

/** Something that has to be set up before clients can book. */
export interface ItemEssencial {
  id: string;
  titulo?: string;
  descricao?: string;
  obrigatorio?: boolean;
  feito?: boolean;
  pulado?: boolean;
}

export interface ProximoPasso {
  id: string;
  titulo?: string;
  texto?: string;
  feito?: boolean;
  pulado?: boolean;
  /** The server marks it as done by itself. */
  automatico?: boolean;
  destino?: { app?: { rota?: string } | null } | null;
}

/** Neither done nor put aside. */
export const aFazer = ({ feito, pulado }: { feito?: boolean; pulado?: boolean }): boolean =>
  !feito && !pulado;

export interface RecursoOnboarding {
  id: string;
  titulo?: string;
  texto?: string;
  icone?: string;
}

export interface ServicoOnboarding {
  id: number;
  nome?: string;
  preco?: number | string | null;
  duracao_minutos?: number | string | null;
}

export interface ProfissionalOnboarding {
  id: number;
  nome?: string;
  tem_horario?: boolean;
}

export interface DadosOnboarding {
  horarios_funcionamento: HorarioFuncionamento[];
  categorias: { id: number; nome?: string }[];
  servicos: ServicoOnboarding[];
  profissionais: ProfissionalOnboarding[];
}

/** How far the company has come. The server works it out and gives it whole each time. */
export interface StatusOnboarding {
  mostrar_cartao: boolean;
  abrir_automaticamente: boolean;
  /** Clients can book. */
  pronto: boolean;
  estado: { boas_vindas_vista: boolean; dispensado: boolean };
  essenciais: ItemEssencial[];
  proximos: ProximoPasso[];
  progresso: { percentual: number; feitos: number; total: number };
  /** Ids of the resources chosen in the tour. */
  interesses: string[];
  recursos: RecursoOnboarding[];
  empresa: { nome?: string; whatsapp?: string; logo_url?: string | null };
  dados: DadosOnboarding;
  links: { agendamento?: string; pagina?: string; qr_agendamento?: string };
}

/** As the home holds them. */
export interface StatusDoInicio extends StatusOnboarding {
  /** Read by a load of the page, and only then may it open the assistant by itself. */
  daCarga: boolean;
}

/** Where the home keeps them: the assistant needn't ask again for what was read a moment ago. */
export const chaveDoInicio = (slug: string, token: string) => ['painel', 'onboarding', slug, token] as const;

/** Exactly one of these at a time. */
export type MudancaEstadoOnboarding =
  | { boas_vindas_vista: true }
  | { interesses: string[] }
  | { pular: string }
  | { despular: string }
  | { feito: string }
  | { dispensado: boolean };

/** What the forms start from must have come: a week that is missing would be saved as an empty one. */
function lerStatus(corpo: Record<string, unknown>): StatusOnboarding {
  const dados = comoRegistro<Partial<DadosOnboarding>>(corpo.dados);
  if (!ehRegistro(corpo.estado) || ![corpo.essenciais, dados.horarios_funcionamento].every(Array.isArray)) {
    throw new Error('O servidor não enviou os primeiros passos. Tente novamente.');
  }
  const { percentual, feitos, total } = comoRegistro<Record<string, unknown>>(corpo.progresso);
  const { boas_vindas_vista, dispensado } = corpo.estado;
  return {
    mostrar_cartao: corpo.mostrar_cartao === true,
    abrir_automaticamente: corpo.abrir_automaticamente === true,
    pronto: corpo.pronto === true,
    estado: { boas_vindas_vista: ligado(boas_vindas_vista), dispensado: ligado(dispensado) },
    essenciais: comoRegistros(corpo.essenciais),
    proximos: comoRegistros(corpo.proximos),
    progresso: {
      percentual: Number(percentual) || 0,
      feitos: Math.trunc(Number(feitos)) || 0,
      total: Math.trunc(Number(total)) || 0,
    },
    interesses: Array.isArray(corpo.interesses) ? corpo.interesses.map(String) : [],
    recursos: comoRegistros<RecursoOnboarding>(corpo.recursos).map((r) => ({ ...r, id: String(r.id) })),
    empresa: comoRegistro(corpo.empresa),
    dados: {
      horarios_funcionamento: comoRegistros(dados.horarios_funcionamento),
      categorias: comoRegistros(dados.categorias),
      servicos: comoRegistros(dados.servicos),
      profissionais: comoRegistros(dados.profissionais),
    },
    links: comoRegistro(corpo.links),
  };
}

type Pedido = Omit<PedidoApi, 'caminho' | 'token'>;

const chamar = <T = unknown>(slug: string, token: string, recurso: string, pedido?: Pedido) =>
  modulo.chamar<T>(slug, token, `mobile-admin/onboarding/${recurso}`, pedido);

const chamarStatus = (slug: string, token: string, recurso: string, pedido?: Pedido) =>
  tentar(async () => lerStatus(await chamar(slug, token, recurso, pedido)));

export const buscarStatusOnboarding = (slug: string, token: string) => chamarStatus(slug, token, 'status');

export const salvarEstadoOnboarding = (slug: string, token: string, mudanca: MudancaEstadoOnboarding) =>
  chamarStatus(slug, token, 'estado', { metodo: 'PUT', corpo: mudanca });

export const salvarEmpresaOnboarding = (
  slug: string,
  token: string,
  dados: { nome: string; whatsapp: string; logo_url?: string },
) => chamar(slug, token, 'empresa', { metodo: 'PUT', corpo: dados });

export const salvarHorariosOnboarding = (slug: string, token: string, horarios: HorarioFuncionamento[]) =>
  chamar(slug, token, 'horarios-funcionamento', { metodo: 'PUT', corpo: { horarios } });

export const criarCategoriaOnboarding = (slug: string, token: string, nome: string) =>
  chamar<{ id: number }>(slug, token, 'categorias', { metodo: 'POST', corpo: { nome } });

export interface NovoServico {
  categoria_id: number;
  nome: string;
  /** As the money field shows it: "1.234,56". */
  preco: string;
  duracao_minutos: number;
  foto_url?: string;
}

export const criarServicoOnboarding = (slug: string, token: string, dados: NovoServico) =>
  chamar(slug, token, 'servicos', { metodo: 'POST', corpo: dados });

export interface NovoProfissional {
  nome: string;
  senha: string;
  servicos_ids: number[];
  foto_url?: string;
}

export const criarProfissionalOnboarding = (slug: string, token: string, dados: NovoProfissional) =>
  chamar<{ id: number; login?: string }>(slug, token, 'profissionais', { metodo: 'POST', corpo: dados });

export type JornadaPadrao = Pick<JornadaProfissional, 'dia_semana' | 'hora_inicio' | 'hora_fim' | 'ativo'>;

/** Without a week the professional gets the company's opening hours. */
export const aplicarHorarioProfissionalOnboarding = (
  slug: string,
  token: string,
  id: number,
  jornadas?: JornadaPadrao[],
) =>
  chamar(slug, token, `profissionais/${segmento(id)}/horarios`, {
    metodo: 'POST',
    corpo: jornadas ? { jornadas } : {},
  });

/** Monday to Saturday from nine to six. */
export const jornadasPadrao = (): JornadaPadrao[] =>
  Array.from({ length: 7 }, (_, dia_semana) =>
    dia_semana === 0
      ? { dia_semana, ativo: 0 }
      : { dia_semana, ativo: 1, hora_inicio: '09:00', hora_fim: '18:00' },
  );

export type TipoFotoOnboarding = 'logo' | 'servico' | 'profissional';

/** Sends a prepared picture; gives the address under which the record keeps it. */
export async function enviarFotoOnboarding(
  slug: string,
  token: string,
  tipo: TipoFotoOnboarding,
  uri: string,
  mimeType = 'image/jpeg',
): Promise<string> {
  const empresa = normalizarSlug(slug);
  const { status, aceito, corpo } = await enviarAoServico({
    caminho: `/${empresa}/mobile-admin/onboarding/upload/${tipo}`,
    uri,
    campo: 'foto',
    nome: 'foto.jpg',
    tipo: mimeType,
    cabecalhos: criarAuthHeaders(token),
  });
  if (!corpo) throw new Error('Resposta inválida do servidor ao enviar a foto.');
  if (!aceito) {
    throw new Error(
      mensagemLegivel(corpo.error) ||
        mensagemLegivel(corpo.message) ||
        `Erro ao enviar a foto (código ${status}).`,
    );
  }
  const url = String(corpo.url ?? '');
  if (!url) throw new Error('O servidor não devolveu a foto.');
  return url;
}

/** Money as the assistant writes it, with an ordinary blank after the sign. */
export const moedaBR = (valor: unknown): string => formatarMoeda(valor).replace('\u00a0', ' ');

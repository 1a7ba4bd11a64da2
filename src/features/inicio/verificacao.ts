import { buscarDashboardParceiroMobile } from '@/services/auth';
import { registrarPasso } from '@/services/debugLogin';
import { perguntarQuemE } from '@/services/sessao/guardaPainel';
import { ehAdministrador, obterPerfilSessao } from '@/services/sessao/perfil';
import { carregarSessao, encerrarSessaoDe, type Sessao } from '@/services/session';

export type Destino = '/login' | '/admin' | '/didura' | '/parceiro' | '/dono';

export interface FalhaInicializacao {
  titulo: string;
  descricao: string;
  codigoSuporte?: string;
  permitirNovoLogin?: boolean;
}

const CONTATO = 'Tente novamente e, se o problema continuar, entre em contato com o suporte.';

/** `status` is 0 when the server didn't answer. */
export function montarFalhaInicializacao(status: number): FalhaInicializacao {
  if (!status) {
    return {
      titulo: 'Não foi possível conectar',
      descricao: 'Verifique sua conexão com a internet e tente novamente. Sua sessão continua salva.',
    };
  }
  if (status === 403) {
    return {
      titulo: 'Não foi possível validar seu acesso',
      descricao: `Sua sessão foi preservada. ${CONTATO}`,
      codigoSuporte: 'QAV-ACESSO-403',
      permitirNovoLogin: true,
    };
  }
  if (status >= 500) {
    return {
      titulo: 'Serviço temporariamente indisponível',
      descricao:
        'Não conseguimos falar com o servidor agora. Sua sessão continua salva. Tente novamente em instantes.',
      codigoSuporte: `QAV-SERVIDOR-${status}`,
    };
  }
  return {
    titulo: 'Não foi possível iniciar o aplicativo',
    descricao: `Sua sessão continua salva. ${CONTATO}`,
    codigoSuporte: `QAV-HTTP-${status}`,
    // It may refuse for good, as after a new address of the company: only another login gets in then.
    permitirNovoLogin: status >= 400,
  };
}

async function encerrar(token: string): Promise<Destino> {
  await encerrarSessaoDe(token);
  return '/login';
}

/** Where the stored session lands. `avisar` gets the line that the user reads meanwhile. */
async function escolherDestino(sessao: Sessao | null, avisar: (mensagem: string) => void): Promise<Destino> {
  const abrir = (rota: Destino) => {
    registrarPasso(`index: → ${rota}`);
    return rota;
  };
  const perfil = sessao ? obterPerfilSessao(sessao) : null;
  registrarPasso('index: sessão lida', {
    tem_token: Boolean(sessao?.token),
    perfil,
    slug: sessao?.slug ?? null,
  });
  if (!sessao?.token) {
    registrarPasso('index: sem sessão → /login');
    return '/login';
  }

  if (perfil === 'parceiro') {
    avisar('Validando acesso do parceiro...');
    await buscarDashboardParceiroMobile(sessao.token);
    return abrir('/parceiro');
  }
  if (perfil === 'dono') {
    avisar('Abrindo administração da plataforma...');
    return abrir('/dono');
  }
  if (!sessao.slug) return encerrar(sessao.token);

  avisar('Validando sessão...');
  const eu = await perguntarQuemE(sessao);
  if (!eu?.autenticado) return encerrar(sessao.token);
  const papel = String(eu.usuario?.tipo_acesso ?? '');
  return abrir(ehAdministrador(papel.trim().toLowerCase()) ? '/admin' : '/didura');
}

/** The start-up check. Only a refused session ends; any other failure keeps it. */
export async function verificarInicio(
  avisar: (mensagem: string) => void,
): Promise<{ destino: Destino } | { falha: FalhaInicializacao }> {
  // Somebody else may sign in while the reply is on its way: only the session that was asked about can end.
  let pedida = '';
  try {
    const sessao = await carregarSessao();
    pedida = sessao?.token ?? '';
    return { destino: await escolherDestino(sessao, avisar) };
  } catch (erro) {
    const { status, message } = (erro ?? {}) as { status?: number; message?: string };
    registrarPasso('index: falha ao iniciar', { status: Number(status) || 0, erro: message });
    if (status !== 401) return { falha: montarFalhaInicializacao(Number(status) || 0) };
    await encerrarSessaoDe(pedida).catch(() => undefined);
    return { destino: '/login' };
  }
}

/*
 * Registers companies and partners through the public paths and lists the lines of business on
 * offer. Both registrations pick their known fields, then go through `cadastrar`, which cleans the
 * data and posts it. No call passes a token, since whoever registers has no account yet.
 */
import { criarModuloApi } from './nucleo/moduloApi';
import { comoRegistros } from './nucleo/respostas';

/**
 * With no `campos` an error carries its message and nothing of the request, which holds a security
 * answer and personal data.
 */
const { tentar, pedir } = criarModuloApi({ sufixoHttp: true, campos: [] });

/** A line of business. */
export interface SegmentoEmpresa {
  /** 0 or missing: it has none on the server. */
  id?: number | string | null;
  nome?: string;
  slug?: string;
  icone?: string | null;
}

/** The way into an account that the server has just made. */
export interface AcessoProvisorio {
  /**
   * Every field may be missing, and the password has two possible names, `senha_provisoria` and
   * `senha`. A reader has to check both.
   */
  login?: string;
  email?: string;
  senha_provisoria?: string;
  senha?: string;
  url_painel?: string;
}

export interface CadastroEmpresa {
  nome: string;
  responsavel_nome: string;
  responsavel_email: string;
  responsavel_telefone: string;
  /** Its slug. */
  segmento: string;
  /**
   * Null may be passed when there is no id; `limparPayload` then leaves the field out.
   */
  segmento_id?: number | null;
  documento?: string;
  pergunta_seguranca_id: number | null;
  resposta_seguranca: string;
}

/**
 * The access may come as `usuario_admin` or as `acesso`, and either may be null. The reply is
 * handed on as it came.
 */
export interface RespostaCadastroEmpresa {
  empresa?: { slug?: string } | null;
  usuario_admin?: AcessoProvisorio | null;
  acesso?: AcessoProvisorio | null;
}

export interface CadastroParceiro {
  nome: string;
  email: string;
  telefone: string;
  documento?: string;
  cidade?: string;
  estado?: string;
}

/**
 * Here the access has three possible places, `acesso`, `usuario` and `parceiro`, the last without
 * a login field.
 */
export interface RespostaCadastroParceiro {
  acesso?: AcessoProvisorio | null;
  usuario?: AcessoProvisorio | null;
  parceiro?: { email?: string; senha_provisoria?: string; slug?: string } | null;
  empresa?: { slug?: string } | null;
}

/** Texts trimmed, and nothing that is empty. */
function limparPayload(dados: object): Record<string, unknown> {
  // Trimming has to come before the filter: a text of blanks becomes empty here and is dropped
  // below.
  const aparados = Object.entries(dados).map(([nome, valor]: [string, unknown]) => [
    nome,
    typeof valor === 'string' ? valor.trim() : valor,
  ]);
  // Compares with the three empty values instead of testing truth, so 0 and false are still sent.
  return Object.fromEntries(
    aparados.filter(([, valor]) => valor !== '' && valor !== null && valor !== undefined),
  );
}

export const buscarSegmentosEmpresaMobile = () =>
  tentar(async () =>
    comoRegistros<SegmentoEmpresa>(
      (await pedir<{ segmentos?: unknown }>({ caminho: '/api/publico/segmentos' })).segmentos,
    ),
  );

const cadastrar = <T>(quem: 'empresas' | 'parceiros', dados: object) =>
  tentar(() =>
    pedir<T>({
      metodo: 'POST',
      caminho: `/api/publico/${quem}/auto-cadastro`,
      corpo: limparPayload(dados),
    }),
  );

/**
 * Names each field instead of passing the object on, so an extra property that a form keeps there
 * doesn't reach the server. A new field must be added in both lists.
 */
export const cadastrarEmpresaMobile = ({
  nome,
  responsavel_nome,
  responsavel_email,
  responsavel_telefone,
  segmento,
  segmento_id,
  documento,
  pergunta_seguranca_id,
  resposta_seguranca,
}: CadastroEmpresa) =>
  cadastrar<RespostaCadastroEmpresa>('empresas', {
    nome,
    responsavel_nome,
    responsavel_email,
    responsavel_telefone,
    segmento,
    segmento_id,
    documento,
    pergunta_seguranca_id,
    resposta_seguranca,
  });

export const cadastrarParceiroMobile = ({
  nome,
  email,
  telefone,
  documento,
  cidade,
  estado,
}: CadastroParceiro) =>
  cadastrar<RespostaCadastroParceiro>('parceiros', { nome, email, telefone, documento, cidade, estado });

/*
 * Holds the register of companies and opens each one's own data. The slug ties it together: it
 * finds the company here, names its state among the platform's states, and is written into its
 * administrator's user. A new company passes through checks, a free slug and the creation of its
 * login before it enters the list. Its state is not made then, but the first time somebody asks
 * for it.
 */
import { somarDias } from '@/lib/datas';

import { dia } from '../nucleo/datas';
import { fatiaDaPlataforma, type Estado, type Plataforma } from '../nucleo/estado';
import { incluir, numero } from '../nucleo/registros';
import { exigirTexto, falhar, type Pedido, type UsuarioLocal } from '../nucleo/rotas';
import { comoSlug } from '../nucleo/textos';
import { AURORA, criarAcesso, MANACA } from './usuarios';

/** The companies as the platform knows them: who answers for each, who brought it, and its subscription. */

export interface EmpresaLocal {
  id: number;
  slug: string;
  nome: string;
  documento: string;
  segmento_id: number | null;
  responsavel_nome: string;
  responsavel_email: string;
  responsavel_telefone: string;
  /**
   * Null for a company that no partner brought; its fees then earn no commission.
   */
  parceiro_id: number | null;
  logo_url: string | null;
  assinatura_status: string;
  plano_nome: string;
  /**
   * What the company pays each month. The part above valor_base_plataforma is the partner's
   * commission.
   */
  valor_cliente_final: number;
  valor_base_plataforma: number;
  trial_fim: string | null;
  /**
   * The date from which the monthly fees are worked out, backwards and forwards. In the past it
   * means that the company owes.
   */
  proxima_cobranca_em: string | null;
  criado_em: string;
}

const DIAS_DE_TESTE = 7;

const NOVA = {
  documento: '',
  segmento_id: null,
  responsavel_nome: '',
  responsavel_email: '',
  responsavel_telefone: '',
  parceiro_id: null,
  logo_url: null,
  assinatura_status: 'trial',
  plano_nome: 'Mensal',
  valor_cliente_final: 40,
  valor_base_plataforma: 20,
};

/** Of the sample's companies, those that have sent one. */
const COM_LOGO = [AURORA, 'barbearia-do-cais', 'clinica-vida-leve', 'esmalteria-flor-de-lis'];

/**
 * Fills in what the caller leaves out; the id is still missing, and comes from incluir. "dados" is
 * spread last, so whatever it names wins, even a null: the sample's Aurora keeps trial_fim null.
 * Otherwise the trial's end and the first bill fall on the same day: created on 2025-03-01, both
 * are 2025-03-08.
 */
const registro = (
  plataforma: Plataforma,
  dados: Partial<EmpresaLocal> & Pick<EmpresaLocal, 'slug' | 'nome'>,
): Omit<EmpresaLocal, 'id'> => {
  const criado_em = dados.criado_em ?? dia(plataforma);
  const fim = somarDias(criado_em, DIAS_DE_TESTE);
  return { ...NOVA, trial_fim: fim, proxima_cobranca_em: fim, criado_em, ...dados };
};

// name | segment | subscription | partner | price | days since it came | days to the next bill | who answers | phone
const CARTEIRA: [string, number, string, number | null, number, number, number, string, string][] = [
  ['Barbearia do Cais', 2, 'ativa', 7, 69.9, 310, 3, 'Nelson Prado', '13997802214'],
  ['Esmalteria Flor de Lis', 4, 'ativa', 7, 59.9, 190, 18, 'Regina Sales', '11982237740'],
  ['Clínica Vida Leve', 8, 'inadimplente', 7, 89.9, 260, -12, 'Otávio Mendes', '11970415582'],
  ['Studio Olhar', 5, 'trial', 7, 69.9, 5, 2, 'Bruna Castro', '11964408831'],
  ['Spa Águas Claras', 6, 'vencida', 8, 40, 40, -3, 'Débora Pinto', ''],
  ['Tinta Viva Tattoo', 7, 'bloqueada', null, 79.9, 350, -48, 'Igor Queiroz', '21988120934'],
  ['Pet & Pelo', 9, 'cancelada', null, 59.9, 420, -90, 'Simone Barros', '11973306128'],
  ['Salão da Lu', 1, 'ativa', 8, 49.9, 33, 27, 'Luana Moraes', '21997430087'],
  ['Espaço Nara', 6, 'ativa', 7, 79.9, 75, 9, 'Nara Teles', ''],
];

export const empresas = fatiaDaPlataforma((plataforma) => {
  const lista: EmpresaLocal[] = [];
  const amostra = (dados: Parameters<typeof registro>[1]) => {
    // The companies outside COM_LOGO get null, so no screen asks for an image that was never sent.
    const logo_url = COM_LOGO.includes(dados.slug) ? `/assets/uploads/marcas/${dados.slug}.svg` : null;
    incluir(lista, registro(plataforma, { logo_url, ...dados }));
  };
  amostra({
    slug: AURORA,
    nome: 'Studio Aurora',
    documento: '12345678000195',
    segmento_id: 1,
    responsavel_nome: 'Bia Aurora',
    responsavel_email: 'bia@studioaurora.com.br',
    responsavel_telefone: '11977004400',
    parceiro_id: 7,
    assinatura_status: 'ativa',
    valor_cliente_final: 89.9,
    trial_fim: null,
    proxima_cobranca_em: dia(plataforma, 12),
    criado_em: dia(plataforma, -400),
  });
  // Nothing is said of its subscription, so it takes the defaults: on trial since today, with the
  // first bill in seven days.
  amostra({
    slug: MANACA,
    nome: 'Ateliê Manacá',
    segmento_id: 4,
    responsavel_nome: 'Lia Sampaio',
    responsavel_email: 'lia@ateliemanaca.com.br',
    responsavel_telefone: '11964120873',
  });
  // Days count from today, so the sample never grows old. "idade" is turned negative to go back;
  // "cobranca" already has its sign: -12 for Clínica Vida Leve is a bill twelve days late.
  for (const [nome, segmento_id, status, parceiro_id, valor, idade, cobranca, quem, telefone] of CARTEIRA) {
    // The sample's slugs keep their hyphens, as in "barbearia-do-cais", while those of companies
    // that register lose them.
    const slug = comoSlug(nome);
    amostra({
      slug,
      nome,
      segmento_id,
      responsavel_nome: quem,
      responsavel_email: `contato@${slug}.com.br`,
      responsavel_telefone: telefone,
      parceiro_id,
      assinatura_status: status,
      valor_cliente_final: valor,
      trial_fim: status === 'trial' ? dia(plataforma, cobranca) : null,
      proxima_cobranca_em: dia(plataforma, cobranca),
      criado_em: dia(plataforma, -idade),
    });
  }
  return lista;
});

export const empresaDoSlug = (plataforma: Plataforma, slug: unknown): EmpresaLocal | undefined =>
  empresas(plataforma).find((e) => e.slug === slug);

/** A company's own data: its clients, agenda, money and all the rest. */
export function estadoDaEmpresa(plataforma: Plataforma, slug: string): Estado {
  // Checked before anything is created, so an unknown slug leaves no empty state behind.
  if (!empresaDoSlug(plataforma, slug)) return falhar(404, 'Empresa não encontrada.');
  const { agora, estados } = plataforma;
  // Made on first use and then handed out again, so what one request changes the next one finds.
  // Only AURORA is marked to be filled with sample data.
  const estado = estados.get(slug) ?? {
    agora,
    fatias: new Map(),
    plataforma,
    slug,
    amostra: slug === AURORA,
  };
  estados.set(slug, estado);
  return estado;
}

/** Letters and digits alone, as the form shows it while the name is typed. */
function slugLivre(plataforma: Plataforma, nome: string): string {
  // A name with no letter or digit to use would give an empty slug, hence the fallback.
  const slug = comoSlug(nome).replaceAll('-', '') || 'empresa';
  let vez = 1;
  // Counts up until nobody has the slug. The first try has no number: if "studioaurora" is taken,
  // "studioaurora2" is next.
  while (empresaDoSlug(plataforma, vez > 1 ? `${slug}${vez}` : slug)) vez++;
  return vez > 1 ? `${slug}${vez}` : slug;
}

/**
 * A new company with nothing in it but its administrator, however it was registered: by itself, by a partner
 * or by the platform's owner.
 */
export function criarEmpresa(
  plataforma: Plataforma,
  corpo: Pedido['corpo'],
  extras: Partial<EmpresaLocal> = {},
): { empresa: EmpresaLocal; usuario: UsuarioLocal } {
  const nome = exigirTexto(corpo.nome, 'Informe o nome da empresa.');
  const responsavel_nome = exigirTexto(corpo.responsavel_nome, 'Informe o nome do responsável.');
  const responsavel_email = String(corpo.responsavel_email ?? '').trim();
  // A login chosen in the form comes before the e-mail; one of the two is needed.
  const login = exigirTexto(corpo.admin_login || responsavel_email, 'Informe o e-mail do responsável.');
  // Chosen before the user is created, because the user carries it as well.
  const slug = slugLivre(plataforma, nome);
  // Before the company enters the list: a login that is already taken throws here, and no company
  // is left without an administrator.
  const usuario = criarAcesso(plataforma, {
    id: 1,
    login,
    nome: String(corpo.admin_nome ?? '').trim() || responsavel_nome,
    tipo_acesso: 'admin',
    slug,
  });
  // The extras come last and win over the form, so a caller in the code can set what the form
  // doesn't decide. A segment that is blank or zero is kept as null.
  const empresa = incluir<EmpresaLocal>(
    empresas(plataforma),
    registro(plataforma, {
      slug,
      nome,
      documento: String(corpo.documento ?? ''),
      segmento_id: numero(corpo.segmento_id) || null,
      responsavel_nome,
      responsavel_email,
      responsavel_telefone: String(corpo.responsavel_telefone ?? ''),
      ...extras,
    }),
  );
  return { empresa, usuario };
}

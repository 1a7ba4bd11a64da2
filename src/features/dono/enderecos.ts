import { baseUrlApi } from '@/services/api';

const daEmpresa = (slug: unknown) => `${baseUrlApi()}/${encodeURIComponent(String(slug ?? ''))}`;

/** Where a company's clients book. */
export const urlAgendamento = daEmpresa;

/** Where a company signs in to its panel on the web. */
export const urlPainel = (slug: unknown) => `${daEmpresa(slug)}/login.html`;

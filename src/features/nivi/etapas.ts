import { aFazer, type StatusOnboarding } from '@/services/onboarding';

/** Ids that are also those of the essential items. */
export const ETAPAS_ONBOARDING = [
  { id: 'boas_vindas', titulo: 'Boas-vindas' },
  { id: 'tour', titulo: 'O que você vai ter' },
  { id: 'empresa', titulo: 'Sua empresa' },
  { id: 'horario', titulo: 'Horário de funcionamento' },
  { id: 'servico', titulo: 'Primeiro serviço', obrigatoria: true },
  { id: 'profissional', titulo: 'Primeiro profissional', obrigatoria: true },
  { id: 'no_ar', titulo: 'Duzava no ar' },
  { id: 'proximos', titulo: 'Próximos passos' },
] as const satisfies readonly { id: string; titulo: string; obrigatoria?: boolean }[];

export type IdEtapa = (typeof ETAPAS_ONBOARDING)[number]['id'];

const CADASTROS: readonly IdEtapa[] = ['empresa', 'horario', 'servico', 'profissional'];

export const indiceDa = (id: IdEtapa): number => ETAPAS_ONBOARDING.findIndex((etapa) => etapa.id === id);

export const itemEssencial = (status: StatusOnboarding, id: string) =>
  status.essenciais.find((item) => item.id === id);

/** Where the assistant opens: where the caller wants, else at the first thing that is still open. */
export function etapaInicial(status: StatusOnboarding, pedida?: string): number {
  const escolhida = ETAPAS_ONBOARDING.findIndex((etapa) => etapa.id === pedida);
  if (escolhida >= 0) return escolhida;
  if (!status.estado.boas_vindas_vista) return 0;
  const aberta = CADASTROS.find((id) => aFazer(itemEssencial(status, id) ?? {}));
  return indiceDa(aberta ?? (status.pronto ? 'proximos' : 'servico'));
}

export function etapaFeita(status: StatusOnboarding, id: IdEtapa): boolean {
  const vista = status.estado.boas_vindas_vista;
  if (id === 'boas_vindas') return vista;
  if (id === 'tour') return vista && status.interesses.length > 0;
  if (id === 'no_ar') return status.pronto;
  if (id === 'proximos') return status.proximos.length > 0 && !status.proximos.some(aFazer);
  return itemEssencial(status, id)?.feito === true;
}

/** What comes after the agenda is live can't be chosen before. */
export const podeEscolher = (status: StatusOnboarding, id: IdEtapa): boolean =>
  status.pronto || (id !== 'no_ar' && id !== 'proximos');

/** The words on the key that leads on. */
export function rotuloContinuar(status: StatusOnboarding, id: IdEtapa): string {
  if (id === 'boas_vindas') return 'Vamos começar';
  if (id === 'empresa' || id === 'horario') return 'Salvar e continuar';
  if (id === 'no_ar') return status.interesses.length ? 'Ver próximos passos' : 'Concluir';
  return id === 'proximos' ? 'Concluir' : 'Continuar';
}

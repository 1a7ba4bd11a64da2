import type { PacoteCliente } from '@/services/admin/pacotes';

/** Service id -> the client's package that covers it. */
export type Coberturas = Readonly<Record<number, number>>;

export interface PacoteDoCliente extends PacoteCliente {
  /** The client record through which the package was found. */
  _cliente_id_origem: number;
}

export interface ReservaPacote {
  servico_id: number;
  cliente_pacote_id: number;
  quantidade: 1;
}

/** One list from the listings of a person's records, each package once. */
export function juntarPacotes(listas: readonly { clienteId: number; pacotes: readonly PacoteCliente[] }[]) {
  const unicos = new Map<number, PacoteDoCliente>();
  for (const { clienteId, pacotes } of listas) {
    for (const pacote of pacotes) {
      const id = Number(pacote.id || 0);
      if (id && !unicos.has(id)) unicos.set(id, { ...pacote, _cliente_id_origem: clienteId });
    }
  }
  return [...unicos.values()];
}

export function obterCreditoDisponivelPacoteNovo(pacote: PacoteCliente, servicoId: number): number {
  const saldo = pacote.servicos?.find((item) => Number(item.servico_id) === servicoId);
  return Math.max(0, Number(saldo?.disponivel ?? saldo?.saldo?.disponivel ?? 0) || 0);
}

/** Active, paid and within its dates. */
function vale(pacote: PacoteCliente, hoje: string): boolean {
  const inicio = String(pacote.data_inicio || '').slice(0, 10);
  const validade = String(pacote.data_validade || '').slice(0, 10);
  return (
    String(pacote.status || '').toLowerCase() === 'ativo' &&
    (Number(pacote.valor_contratado || 0) <= 0 ||
      String(pacote.pagamento_status || '').toLowerCase() === 'pago') &&
    (!validade || validade >= hoje) &&
    (!inicio || inicio <= hoje)
  );
}

function atende(pacote: PacoteCliente, profissionalId: number): boolean {
  const todos = pacote.permitir_qualquer_profissional_snapshot || pacote.permitir_qualquer_profissional;
  return (
    Number(todos) === 1 ||
    !pacote.profissionais?.length ||
    pacote.profissionais.some((item) => Number(item.profissional_id || item.id) === profissionalId)
  );
}

export function pacotesCompativeisServicoNovo(
  pacotes: readonly PacoteDoCliente[],
  servicoId: number,
  profissionalId: number,
  hoje: string,
): PacoteDoCliente[] {
  return pacotes.filter(
    (pacote) =>
      vale(pacote, hoje) &&
      obterCreditoDisponivelPacoteNovo(pacote, servicoId) > 0 &&
      atende(pacote, profissionalId),
  );
}

/** Whether a package would pay for the service, were the package itself paid in full. */
export const creditoPorPagar = (
  pacotes: readonly PacoteDoCliente[],
  ...pedido: [servicoId: number, profissionalId: number, hoje: string]
): boolean =>
  pacotesCompativeisServicoNovo(
    pacotes.map((pacote) => ({ ...pacote, pagamento_status: 'pago' })),
    ...pedido,
  ).length > 0;

/** What the client holds for a service, whoever performs it. */
export const creditosDoServico = (
  pacotes: readonly PacoteDoCliente[],
  servicoId: number,
  hoje: string,
): number =>
  pacotes
    .filter((pacote) => vale(pacote, hoje))
    .reduce((soma, pacote) => soma + obterCreditoDisponivelPacoteNovo(pacote, servicoId), 0);

/** The credits chosen for these services. One that isn't for this professional waits until somebody is chosen whom it is for. */
export function reservarPacotes(
  servicos: readonly number[],
  coberturas: Coberturas,
  pacotes: readonly PacoteDoCliente[],
  profissional: number | null,
): ReservaPacote[] {
  const deOutro = (pacoteId: number) =>
    pacotes.some((pacote) => Number(pacote.id) === pacoteId && profissional && !atende(pacote, profissional));
  return [...servicos]
    .sort((a, b) => a - b)
    .flatMap((id) => {
      const pacoteId = coberturas[id];
      return pacoteId && !deOutro(pacoteId)
        ? [{ servico_id: id, cliente_pacote_id: pacoteId, quantidade: 1 as const }]
        : [];
    });
}

/** The client records that the reserved packages come from. */
export const origensDasReservas = (
  reservas: readonly ReservaPacote[],
  pacotes: readonly PacoteDoCliente[],
): number[] => {
  const origens = reservas.map(
    (reserva) => pacotes.find(({ id }) => Number(id) === reserva.cliente_pacote_id)?._cliente_id_origem ?? 0,
  );
  return [...new Set(origens)].filter((id) => id > 0);
};

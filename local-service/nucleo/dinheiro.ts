import { arredondarCentavos } from '@/lib/dinheiro';

import { numero } from './registros';

export const centavos = (valor: unknown): number => arredondarCentavos(numero(valor));

const inteiros = (valor: unknown) => Math.round(centavos(valor) * 100);

/** A sum in whole cents: added as they are, 0.1 and 0.2 would make a little more than 0.3. */
export const somar = <T>(lista: readonly T[], ler: (item: T) => unknown = (item) => item): number =>
  lista.reduce((total, item) => total + inteiros(ler(item)), 0) / 100;

/** Splits an amount into equal parts; the first ones carry the cents that are left over. */
export function dividir(valor: number, partes: number): number[] {
  const total = inteiros(valor);
  const cota = Math.floor(total / partes);
  return Array.from({ length: partes }, (_, i) => (cota + (i < total - cota * partes ? 1 : 0)) / 100);
}

/** Shares out payments over amounts, in order: the first amount is filled before the next one gets any. */
export function repartir<P extends { valor: number }>(
  valores: readonly number[],
  pagamentos: readonly P[],
): P[][] {
  const restantes = pagamentos.map((p) => ({ ...p, valor: inteiros(p.valor) }));
  return valores.map((valor) => {
    let falta = inteiros(valor);
    return restantes.flatMap((pagamento) => {
      const parte = Math.min(falta, pagamento.valor);
      falta -= parte;
      pagamento.valor -= parte;
      return parte > 0 ? [{ ...pagamento, valor: parte / 100 }] : [];
    });
  });
}

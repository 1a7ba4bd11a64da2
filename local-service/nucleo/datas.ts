interface Relogio {
  agora: () => Date;
}

const dois = (n: number) => String(n).padStart(2, '0');
const comoDia = (d: Date) => `${d.getFullYear()}-${dois(d.getMonth() + 1)}-${dois(d.getDate())}`;

/** A local day, `dias` away from the service's today, as year-month-day. */
export function dia({ agora }: Relogio, dias = 0): string {
  const d = agora();
  d.setDate(d.getDate() + dias);
  return comoDia(d);
}

/** The service's clock as it writes it: "2025-03-09 14:30:00". */
export function dataHora(relogio: Relogio): string {
  const d = relogio.agora();
  return `${comoDia(d)} ${dois(d.getHours())}:${dois(d.getMinutes())}:${dois(d.getSeconds())}`;
}

/** The day that is `dias` after the given one. */
export function depois(data: string, dias: number): string {
  const d = new Date(`${data.slice(0, 10)}T12:00:00`);
  d.setDate(d.getDate() + dias);
  return comoDia(d);
}

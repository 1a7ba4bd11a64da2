import { formatarDataHora } from '@/lib/datas';
import { formatarTelefone } from '@/lib/telefone';
import { plural } from '@/lib/texto';
import { numeroSeguro } from '@/lib/valores';
import type { DestinoEnvio, EnvioMensagem } from '@/services/dono/mensagens';
import type { NomeIcone } from '@/ui/Icone';
import type { Tom } from '@/ui/tema';

interface Tipo {
  nome: string;
  icone: NomeIcone;
  tom: Tom;
}

/** What kind of send it is; whatever else there may be counts as a campaign. */
export function tipoEnvio(tipo: unknown): Tipo {
  if (tipo === 'cobranca') return { nome: 'Cobrança', icone: 'cash-outline', tom: 'vermelho' };
  if (tipo === 'boas_vindas') return { nome: 'Boas-vindas', icone: 'hand-left-outline', tom: 'verde' };
  return { nome: 'Campanha', icone: 'megaphone-outline', tom: 'ciano' };
}

const CANCELADO = { rotulo: 'Cancelado', icone: 'ban-outline', tom: 'cinza' } as const;
const STATUS_DESTINO: Record<string, { rotulo: string; icone: NomeIcone; tom: Tom }> = {
  pendente: { rotulo: 'Na fila', icone: 'time-outline', tom: 'ambar' },
  enviando: { rotulo: 'Enviando', icone: 'paper-plane-outline', tom: 'ciano' },
  enviado: { rotulo: 'Enviado', icone: 'checkmark-done', tom: 'verde' },
  erro: { rotulo: 'Falhou', icone: 'close-circle-outline', tom: 'vermelho' },
  cancelado: CANCELADO,
};

export const statusDestino = (status: unknown) =>
  Object.hasOwn(STATUS_DESTINO, String(status)) ? STATUS_DESTINO[String(status)]! : CANCELADO;

export const nomeDestino = ({ empresa_nome, telefone }: DestinoEnvio): string =>
  empresa_nome || formatarTelefone(telefone, { vazio: '—' });

/** Below the name: the number, and when its message left or will leave. */
export function detalheDestino({ telefone, status, enviado_em, agendado_para }: DestinoEnvio): string {
  const numero = formatarTelefone(telefone, { vazio: '—' });
  if (status === 'enviado' && enviado_em) return `${numero} · ${formatarDataHora(enviado_em)}`;
  if (status !== 'pendente' || !agendado_para) return numero;
  return `${numero} · previsto ${formatarDataHora(agendado_para).split(' às ')[1] ?? ''}`;
}

/** How far a send has come. */
export function progresso(envio: EnvioMensagem) {
  const [total, enviados, pendentes] = [
    numeroSeguro(envio.total),
    numeroSeguro(envio.enviados),
    numeroSeguro(envio.pendentes),
  ];
  const [erros, cancelados] = [numeroSeguro(envio.erros), numeroSeguro(envio.cancelados)];
  return {
    enviando: pendentes > 0,
    fracao: total ? Math.min(1, enviados / total) : 0,
    processados: `${enviados + erros + cancelados}/${total}`,
    contagens: [
      { valor: enviados, palavra: plural(enviados, 'enviada'), tom: 'verde', sempre: true },
      { valor: pendentes, palavra: 'na fila', tom: 'ambar' },
      { valor: erros, palavra: plural(erros, 'falhou', 'falharam'), tom: 'vermelho' },
      { valor: cancelados, palavra: plural(cancelados, 'cancelada'), tom: 'cinza' },
    ].filter(({ valor, sempre }) => sempre || valor > 0) as { valor: number; palavra: string; tom: Tom }[],
  };
}

import { dataParaISO, formatarData, lerDataHora } from '@/lib/datas';
import { formasDoTelefone, formatarTelefone, somenteDigitos } from '@/lib/telefone';
import { procurarNaLista, semAcentos } from '@/lib/texto';
import { moedaCupom } from '@/services/cupons';
import { SITUACOES_VALE, type MovimentoVale, type ValePresente } from '@/services/valePresente';
import { tons, type Tom } from '@/ui/tema';

/** Today plus so many calendar months; a day that the month lacks runs over into the next. */
export function isoMaisMeses(meses: number, hoje = new Date()): string {
  return dataParaISO(new Date(hoje.getFullYear(), hoje.getMonth() + meses, hoje.getDate()));
}

/** The phone without its country code; one of another length as its bare digits. */
export const telefoneExibicao = (valor: unknown): string => formatarTelefone(valor, { outros: 'digitos' });

/**
 * Where the card's code goes: to whom the gift is for, else to the buyer. Without either phone WhatsApp lets the user
 * choose.
 */
export const telefoneParaEnvio = ({
  presenteado_telefone,
  comprador_telefone,
}: ValePresente): string | null =>
  [presenteado_telefone, comprador_telefone].find((telefone) => somenteDigitos(telefone)) ?? null;

/** Names are kept as they were typed, blanks and all. */
export const nomeNoVale = (nome: string | null | undefined): string => nome?.trim() ?? '';

export const filtrarVales = (vales: readonly ValePresente[], busca: string): ValePresente[] => {
  const codigo = semAcentos(busca).replace(/[\s-]/g, '');
  return procurarNaLista(vales, busca, (vale) => ({
    texto: semAcentos(
      [
        vale.comprador_nome,
        vale.presenteado_nome,
        ...formasDoTelefone(vale.comprador_telefone),
        ...formasDoTelefone(vale.presenteado_telefone),
        // A code is found however it is typed.
        codigo !== '' && semAcentos(vale.codigo).includes(codigo) ? busca : '',
      ].join(' '),
    ),
  }));
};

const TONS: Record<string, Tom> = {
  aguardando: 'ambar',
  ativo: 'verde',
  usado: 'azul',
  vencido: 'ambar',
  cancelado: 'vermelho',
};

export function situacaoVale({ situacao }: ValePresente) {
  const chave = situacao && situacao in SITUACOES_VALE ? situacao : 'ativo';
  return { ...SITUACOES_VALE[chave]!, tom: TONS[chave]! };
}

/** Less than a cent counts as nothing spent. */
export const podeCancelarVenda = ({ situacao, usado }: ValePresente): boolean =>
  situacao !== 'cancelado' && situacao !== 'aguardando' && Number(usado ?? NaN) <= 0.009;

/** How much of the card is left, 0 to 1. */
export function parteDoSaldo({ saldo, valor_inicial }: ValePresente): number {
  const inicial = Number(valor_inicial) || 0;
  return inicial > 0 ? (Number(saldo) || 0) / inicial : 0;
}

export const textoUsado = ({ usado }: ValePresente): string =>
  Number(usado) > 0 ? `${moedaCupom(usado)} já usado` : 'ainda não usado';

export const textoValidadeVale = ({ validade }: ValePresente): string =>
  validade ? formatarData(validade, { ilegivel: '' }) : 'Sem validade';

const TIPOS_MOVIMENTO_VALE: Record<string, { rotulo: string; cor: string; sinal: string }> = {
  pedido: { rotulo: 'Pedido pelo site', cor: tons.ambar.texto, sinal: '' },
  venda: { rotulo: 'Venda', cor: tons.esmeralda.texto, sinal: '+' },
  uso: { rotulo: 'Usado', cor: tons.vermelho.texto, sinal: '-' },
  estorno: { rotulo: 'Devolvido', cor: tons.azul.texto, sinal: '+' },
  cancelamento: { rotulo: 'Venda cancelada', cor: tons.cinza.texto, sinal: '-' },
};

export function tipoMovimento({ tipo }: MovimentoVale) {
  const chave = String(tipo ?? '');
  return TIPOS_MOVIMENTO_VALE[chave] ?? { rotulo: chave, cor: tons.cinza.texto, sinal: '' };
}

/** The appointment that used the card, else what was written. */
export function descricaoMovimento(movimento: MovimentoVale): string {
  if (!movimento.agendamento_id) return movimento.descricao ?? '';
  const { data_agendamento, hora_agendamento } = movimento;
  const quando = data_agendamento
    ? `${formatarData(data_agendamento, { ilegivel: '' })} ${hora_agendamento ?? ''}`
    : '';
  return [movimento.servico_nome || 'Atendimento', movimento.cliente_nome, quando.trim()]
    .filter(Boolean)
    .join(' · ');
}

/** "19/11/25 14:52" in one piece, in the user's own time; empty for what is no moment. */
export function momentoMovimento({ criado_em }: MovimentoVale): string {
  const data = lerDataHora(criado_em);
  if (!data) return '';
  const dois = (n: number) => String(n).padStart(2, '0');
  return `${dois(data.getDate())}/${dois(data.getMonth() + 1)}/${dois(data.getFullYear() % 100)}\u00a0${dois(data.getHours())}:${dois(data.getMinutes())}`;
}

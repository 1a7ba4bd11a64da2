import didura from '@assets/login-destaque-didura.webp';
import gestao from '@assets/login-destaque-gestao.webp';
import { semAcentos } from '@/lib/texto';
import { baseUrlApi } from '@/services/api';
import type { NomeIcone } from '@/ui/Icone';

type Slot = 'didura' | 'gestao';

export interface SlideDestaque {
  id: string;
  /** A picture that ships with the app, or an address. */
  imagem: number | string;
  kicker: string;
  titulo: string;
  texto: string;
  icone: NomeIcone;
  remoto: boolean;
  /** The built-in slide that a remote one customises; null for an extra slide. */
  slotOriginal?: Slot | null;
}

export const DESTAQUES_PADRAO: readonly SlideDestaque[] = [
  {
    id: 'didura',
    imagem: didura,
    kicker: 'Duzava inteligente',
    titulo: 'Sua agenda trabalhando por você',
    texto: 'Diduramento online, confirmações e lembretes para seus clientes.',
    icone: 'calendar-outline',
    remoto: false,
  },
  {
    id: 'gestao',
    imagem: gestao,
    kicker: 'Gestão completa',
    titulo: 'Seu negócio na palma da mão',
    texto: 'Clientes, financeiro, vendas e gestão em um único aplicativo.',
    icone: 'stats-chart-outline',
    remoto: false,
  },
];

const texto = (valor: unknown): string => String(valor ?? '').trim();

/** One published highlight as a slide; null without a picture. */
function lerDestaque(item: Record<string, unknown>): SlideDestaque | null {
  const imagem = texto(item.imagem_url);
  if (!imagem) return null;
  const slot = item.slot_original;
  const slotOriginal = slot === 'didura' || slot === 'gestao' ? slot : null;
  return {
    id: `remoto-${item.id || imagem}`,
    imagem,
    kicker: texto(item.kicker),
    titulo: texto(item.titulo),
    texto: texto(item.texto),
    icone: DESTAQUES_PADRAO.find((padrao) => padrao.id === slotOriginal)?.icone ?? 'sparkles-outline',
    remoto: true,
    slotOriginal,
  };
}

/** The highlights that the platform's owner publishes; null when the list is not to be had. */
export async function buscarDestaquesRemotos(): Promise<SlideDestaque[] | null> {
  const resposta = await fetch(`${baseUrlApi()}/api/plataforma/destaques-login`, {
    headers: { Accept: 'application/json' },
  });
  if (!resposta.ok) return null;
  return lerDestaques(await resposta.json());
}

export function lerDestaques(corpo: unknown): SlideDestaque[] {
  const { destaques } = (corpo ?? {}) as { destaques?: unknown };
  const lista = Array.isArray(destaques) ? (destaques as (Record<string, unknown> | null)[]) : [];
  return lista.flatMap((item) => lerDestaque(item ?? {}) ?? []);
}

/** A text that only repeats the built-in one is not shown at all. */
const proprio = (novo: string, padrao: string) => (semAcentos(novo) === semAcentos(padrao) ? '' : novo);

/** Extra slides first, then the two built-in places, customised or not. */
export function mesclarDestaques(remotos: readonly SlideDestaque[]): SlideDestaque[] {
  const extras = remotos.filter((remoto) => !remoto.slotOriginal);
  const fixos = DESTAQUES_PADRAO.map((padrao): SlideDestaque => {
    const remoto = remotos.find((candidato) => candidato.slotOriginal === padrao.id);
    if (!remoto) return padrao;
    return {
      ...remoto,
      id: `personalizado-${padrao.id}-${remoto.id}`,
      kicker: proprio(remoto.kicker, padrao.kicker),
      titulo: proprio(remoto.titulo, padrao.titulo),
      texto: proprio(remoto.texto, padrao.texto),
    };
  });
  return [...extras, ...fixos];
}

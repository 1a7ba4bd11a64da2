/*
 * Holds the fixed list of question types with the name, description and icon shown for each, and a
 * lookup that turns a stored type into its entry. The lookup falls back to `texto_curto`, so it
 * has a result for an unknown or empty type as well. That entry must stay in the list: the
 * non-null assertion on the fallback relies on it.
 */
import type { NomeIcone } from '@/ui/Icone';

/** The question types as the editor offers them. */
export const CATALOGO_TIPOS_PERGUNTA: readonly {
  tipo: string;
  nome: string;
  desc: string;
  icone: NomeIcone;
}[] = [
  { tipo: 'sim_nao', nome: 'Sim ou Não', desc: 'Duas opções rápidas', icone: 'checkmark-circle-outline' },
  {
    tipo: 'selecao_unica',
    nome: 'Escolha única',
    desc: 'Marca apenas uma opção da lista',
    icone: 'radio-button-on',
  },
  {
    tipo: 'selecao_multipla',
    nome: 'Várias opções',
    desc: 'Pode marcar mais de uma opção',
    icone: 'checkbox-outline',
  },
  { tipo: 'texto_curto', nome: 'Texto curto', desc: 'Resposta de uma linha', icone: 'remove' },
  {
    tipo: 'texto_longo',
    nome: 'Texto longo',
    desc: 'Parágrafo para detalhes e observações',
    icone: 'reorder-four',
  },
  { tipo: 'numero', nome: 'Número', desc: 'Idade, medida, quantidade', icone: 'keypad-outline' },
  { tipo: 'data', nome: 'Data', desc: 'Ex.: data da última química', icone: 'calendar-outline' },
];

/** A type that isn't in the catalogue is shown as a short text. */
export const tipoDaPergunta = (tipo: string) =>
  CATALOGO_TIPOS_PERGUNTA.find((item) => item.tipo === tipo) ??
  CATALOGO_TIPOS_PERGUNTA.find((item) => item.tipo === 'texto_curto')!;

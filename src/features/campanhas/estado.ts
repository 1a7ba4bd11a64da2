import type { Falta } from '@/lib/falta';
import { mesmos } from '@/lib/valores';
import type { TipoCampanha } from '@/services/admin/campanhas';
import { comVariavel } from '@/ui/campos/CampoMensagem';

import { gerarMensagemPorConfiguracao, MODELOS_CAMPANHA, type ChaveModelo, type ChaveTom } from './modelos';
import type { ChavePublico } from './publicos';

/** The campaign being written, and who gets it. */
export interface EstadoCampanha {
  modelo: ChaveModelo;
  nome: string;
  tipo: TipoCampanha;
  assunto: string;
  tom: ChaveTom;
  mensagem: string;
  /** The user has written in the message: only what she asks for replaces it. */
  escrita: boolean;
  /** The subject that the message was made with. */
  assuntoUsado: string;
  publico: ChavePublico;
  /** In the order in which they were chosen. */
  selecao: readonly number[];
  /** What the app has filled in by itself. */
  preparada: Pick<EstadoCampanha, 'nome' | 'assunto' | 'selecao'>;
  /** It came with one client who was picked on the clients page: she is no audience. */
  umaSo?: boolean;
}

/** Replaces everything that was written; `selecao` none keeps the recipients. */
export interface EventoModelo {
  tipo: 'modelo';
  modelo: ChaveModelo;
  selecao?: readonly number[];
  publico?: ChavePublico;
  assunto?: string;
  umaSo?: boolean;
}

export type EventoCampanha =
  | EventoModelo
  | { tipo: 'nome'; texto: string }
  | { tipo: 'assunto'; texto: string }
  | { tipo: 'sairDoAssunto' }
  | { tipo: 'tom'; tom: ChaveTom }
  | { tipo: 'gerar' }
  | { tipo: 'mensagem'; texto: string }
  /** Its key takes the tap while the subject is still being typed: the message follows that first. */
  | { tipo: 'variavel'; variavel: string }
  | { tipo: 'publico'; publico: ChavePublico }
  /** An audience for a message that stays as it is. */
  | { tipo: 'destinar'; publico: ChavePublico; selecao: readonly number[] }
  | { tipo: 'selecao'; ids: readonly number[] }
  | { tipo: 'alternar'; id: number }
  | { tipo: 'enviada' };

function doModelo(modelo: ChaveModelo) {
  const { nomeCampanha, tipo, assuntoPadrao, tomPadrao, mensagem } = MODELOS_CAMPANHA[modelo];
  return {
    modelo,
    nome: nomeCampanha,
    tipo,
    assunto: assuntoPadrao,
    tom: tomPadrao,
    mensagem,
    escrita: false,
    assuntoUsado: assuntoPadrao,
  };
}

/** Its user has chosen the clients, not a template: they never become a whole audience unasked. */
export const escolhidosAMao = ({ selecao, preparada, umaSo }: EstadoCampanha): boolean =>
  selecao.length > 0 && (umaSo || !mesmos(selecao, preparada.selecao));

const comPreparada = (
  estado: Omit<EstadoCampanha, 'preparada'>,
  selecao = estado.selecao,
): EstadoCampanha => ({
  ...estado,
  preparada: { nome: estado.nome, assunto: estado.assunto, selecao },
});

export const CAMPANHA_INICIAL = comPreparada({ ...doModelo('manual'), publico: 'todos', selecao: [] });

const gerada = (estado: EstadoCampanha): EstadoCampanha => ({
  ...estado,
  mensagem: gerarMensagemPorConfiguracao(estado.modelo, estado.tom, estado.assunto),
  escrita: false,
  assuntoUsado: estado.assunto,
});

export function reduzir(estado: EstadoCampanha, evento: EventoCampanha): EstadoCampanha {
  switch (evento.tipo) {
    case 'modelo': {
      const novo = {
        ...estado,
        ...doModelo(evento.modelo),
        selecao: evento.selecao ?? estado.selecao,
        publico: evento.publico ?? estado.publico,
        umaSo: evento.selecao ? evento.umaSo : estado.umaSo,
      };
      // Those who were chosen by hand for the model before are still her choice.
      const selecao = evento.selecao ?? estado.preparada.selecao;
      return comPreparada(evento.assunto ? gerada({ ...novo, assunto: evento.assunto }) : novo, selecao);
    }
    case 'nome':
      return { ...estado, nome: evento.texto };
    case 'assunto':
      return { ...estado, assunto: evento.texto };
    case 'sairDoAssunto':
      return estado.escrita || estado.assunto === estado.assuntoUsado ? estado : gerada(estado);
    case 'tom':
      return gerada({ ...estado, tom: evento.tom });
    case 'gerar':
      return gerada(estado);
    case 'mensagem':
      return { ...estado, mensagem: evento.texto, escrita: true };
    case 'variavel': {
      const atual = reduzir(estado, { tipo: 'sairDoAssunto' });
      return { ...atual, mensagem: comVariavel(atual.mensagem, evento.variavel), escrita: true };
    }
    case 'publico':
      return { ...estado, publico: evento.publico };
    case 'destinar': {
      const { preparada } = estado;
      const { publico, selecao } = evento;
      if (escolhidosAMao(estado)) return estado;
      return { ...estado, publico, selecao, umaSo: false, preparada: { ...preparada, selecao } };
    }
    case 'selecao':
      return { ...estado, selecao: evento.ids };
    case 'alternar': {
      const outros = estado.selecao.filter((id) => id !== evento.id);
      const tinha = outros.length < estado.selecao.length;
      return { ...estado, selecao: tinha ? outros : [...outros, evento.id] };
    }
    case 'enviada':
      return comPreparada({ ...estado, ...doModelo('manual'), selecao: [] });
  }
}

interface FaltaCampanha extends Falta {
  titulo: string;
}

/** The first thing that keeps the campaign from being sent. */
export function validarCampanha({ nome, mensagem, selecao }: EstadoCampanha): FaltaCampanha | null {
  const falta = (campo: string, titulo: string, texto: string) => ({ campo, titulo, mensagem: texto });
  if (!nome.trim()) return falta('nome', 'Nome obrigatório', 'Informe o nome da campanha.');
  if (!mensagem.trim()) return falta('mensagem', 'Mensagem obrigatória', 'Informe a mensagem da campanha.');
  if (selecao.length) return null;
  return falta(
    'selecao',
    'Nenhum cliente selecionado',
    'Selecione pelo menos um cliente para enviar a campanha.',
  );
}

/** Words of her own, which nothing replaces out of her sight. */
export const temMensagemPropria = ({ escrita, mensagem }: Pick<EstadoCampanha, 'escrita' | 'mensagem'>) =>
  escrita && mensagem.trim() !== '';

/** What would go with the page of a campaign that wasn't sent; null where its user has filled in nothing. */
export function perdaAoSair(atual: EstadoCampanha): string | null {
  if (temMensagemPropria(atual)) return 'A mensagem que você escreveu será perdida.';
  const { nome, assunto, selecao } = atual.preparada;
  const mudou = atual.nome !== nome || atual.assunto !== assunto || !mesmos(atual.selecao, selecao);
  return mudou ? 'O que você preencheu na campanha será perdido.' : null;
}

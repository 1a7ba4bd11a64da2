/*
 * Finds the first thing that stops a service from being saved and says which field it is in, in
 * words for the user. Category, name and deposit are checked for both types of service, then
 * either the simple price or the options with their configurations. Each check returns null when
 * it has nothing to say, which lets the next one run. Today's date is passed in, so the result
 * depends on the arguments alone.
 */
import { formatarData } from '@/lib/datas';
import { lerDinheiro } from '@/lib/dinheiro';
import type { Falta } from '@/lib/falta';
import { lerFimPromocao } from '@/services/precoServico';

import { valores } from './configuracoes';
import { gruposAtivos, opcoesUsaveis } from './grupos';
import { lerValorSinal, type RascunhoServico } from './rascunho';

export interface Problema extends Falta {
  titulo: string;
  /** The group or the configuration that it lies in, to be opened. */
  grupo?: string;
  /**
   * The position in the draft's list, not an id.
   */
  configuracao?: number;
}

const problema = (
  campo: string,
  titulo: string,
  mensagem: string,
  onde?: Pick<Problema, 'grupo' | 'configuracao' | 'com'>,
): Problema => ({ campo, titulo, mensagem, ...onde });

/**
 * Null, an empty field, passes. Written as a negated comparison so that NaN fails as well as a
 * negative amount; `valor < 0` would let NaN through.
 */
const naoEhValor = (valor: number | null) => valor !== null && !(valor >= 0);
/**
 * Also catches NaN, as from "30,5", and the 0 that an empty field turns into.
 */
const duracaoInvalida = (minutos: number) => !(minutos >= 1);

/** The first thing that keeps the service from being saved; `inicial` is what its editor opened with. */
export function problemaDoServico(
  rascunho: RascunhoServico,
  inicial: RascunhoServico,
  hoje: string,
): Problema | null {
  if (!rascunho.categoria) {
    return problema('categoria', 'Selecione uma categoria', 'Escolha a categoria do serviço para continuar.');
  }
  if (!rascunho.nome.trim()) {
    return problema('nome', 'Informe o nome', 'Digite o nome do serviço para continuar.');
  }
  // Only the fields of the chosen type are checked, since `montarServico` sends fixed values for
  // those of the other.
  return (
    problemaDoSinal(rascunho) ??
    (rascunho.tipo === 'personalizavel'
      ? problemaDasOpcoes(rascunho)
      : problemaDoPreco(rascunho, inicial, hoje))
  );
}

function problemaDoSinal(rascunho: RascunhoServico): Problema | null {
  const { sinalTipo } = rascunho;
  if (sinalTipo === 'nenhum') return null;
  // An empty field becomes 0 and an unreadable one isn't greater than 0, so both end in the same
  // message. A fixed deposit has no upper limit here.
  const valor = lerValorSinal(rascunho) ?? 0;
  if (!(valor > 0)) return problema('sinal', 'Informe o sinal', 'Digite um valor de sinal válido.');
  if (sinalTipo === 'percentual' && valor > 100) {
    return problema('sinal', 'Percentual inválido', 'O sinal percentual não pode passar de 100%.');
  }
  return null;
}

function problemaDoPreco(
  { preco, precoPromocional, promocaoAte, duracao }: RascunhoServico,
  inicial: RascunhoServico,
  hoje: string,
): Problema | null {
  // Has to be asked apart, because `naoEhValor` accepts null. A price of 0 passes both.
  if (lerDinheiro(preco) === null) {
    return problema('preco', 'Informe o preço', 'Digite o preço do serviço (pode ser 0,00).');
  }
  if (naoEhValor(lerDinheiro(preco))) {
    return problema('preco', 'Revise o preço', 'Digite um preço válido, como 1200 ou 1.200,50.');
  }
  if (naoEhValor(lerDinheiro(precoPromocional))) {
    return problema(
      'promocao',
      'Revise a promoção',
      'Digite um preço promocional válido, como 1200 ou 1.200,50.',
    );
  }
  // No promotion and one of 0 both become 0, which skips the check of the date.
  const promocao = lerDinheiro(precoPromocional) || 0;
  // ISO days compare correctly as text: "2026-02-28" comes before "2026-03-18". An end that is
  // empty or can't be read stops nothing here.
  const fim = lerFimPromocao(promocaoAte);
  // One that has ended and that nobody changed stays as it is.
  if (promocao && promocao !== lerDinheiro(inicial.precoPromocional) && fim && fim < hoje) {
    return problema(
      'promocaoAte',
      'Revise a data da promoção',
      `Ela terminou em ${formatarData(fim)}. Escolha outra data para o novo preço valer.`,
      { com: 'promocao' },
    );
  }
  if (duracaoInvalida(Number(duracao))) {
    return problema('duracao', 'Informe a duração', 'Digite a duração do serviço em minutos.');
  }
  return null;
}

function problemaDasOpcoes({ grupos, configuracoes }: RascunhoServico): Problema | null {
  // Groups that are switched off are left out, so they may lack a name or options.
  const ativos = gruposAtivos(grupos);
  if (!ativos.length) {
    return problema(
      'personalizacoes',
      'Personalização necessária',
      'Cadastre pelo menos uma personalização ativa.',
    );
  }
  for (const grupo of ativos) {
    const nome = grupo.nome.trim();
    const onde = { grupo: grupo.uid };
    if (!nome) {
      return problema(
        'nomeGrupo',
        'Nome da personalização',
        'Informe o nome de todos os grupos de personalização.',
        onde,
      );
    }
    // This holds for an optional group too, although generating combinations accepts one without
    // options.
    if (!opcoesUsaveis(grupo).length) {
      return problema('opcoes', 'Opções necessárias', `Adicione pelo menos uma opção em "${nome}".`, onde);
    }
  }
  // Also reached after any change of the groups, because `editarServico` then empties the list.
  if (!configuracoes.length) {
    return problema(
      'personalizacoes',
      'Gere as combinações',
      'Depois de cadastrar as opções, toque em “Gerar combinações”.',
    );
  }
  // `comoListado` takes the lowest price among the active ones, which would be Infinity if there
  // were none.
  if (!configuracoes.some(({ ativo }) => ativo)) {
    return problema('configuracoes', 'Configuração ativa', 'Mantenha pelo menos uma configuração ativa.');
  }
  return problemaDasConfiguracoes(configuracoes);
}

function problemaDasConfiguracoes(lista: RascunhoServico['configuracoes']): Problema | null {
  // Keeps the order of `lista`, so a position found here fits there and in the editor.
  const lidas = lista.map((configuracao) => ({ ...valores(configuracao), ativo: configuracao.ativo }));
  // The duration is asked of active configurations only; the second search looks at amounts and
  // dates whether they are on or off.
  const semPreco = lidas.findIndex(
    ({ ativo, preco, duracao }) => ativo && (naoEhValor(preco) || duracaoInvalida(duracao)),
  );
  if (semPreco >= 0) {
    return problema(
      naoEhValor(lidas[semPreco]!.preco) ? 'precoFinal' : 'duracaoFinal',
      'Revise preço e duração',
      'Todas as configurações ativas precisam de preço e duração válidos.',
      { configuracao: semPreco },
    );
  }
  // A switched-off configuration is saved too: what was typed there must not become nothing.
  const ilegivel = lidas.findIndex(
    ({ preco, promocao, promocaoAte }) => naoEhValor(preco) || naoEhValor(promocao) || promocaoAte === null,
  );
  if (ilegivel < 0) return null;
  const { preco, promocaoAte } = lidas[ilegivel]!;
  // Null stands for a typed date that doesn't exist, such as 30/02/2026; an empty end or an
  // unreadable one from the record isn't null. If an amount is wrong as well, the date is told
  // first.
  const semData = promocaoAte === null;
  return problema(
    semData ? 'fimPromocao' : naoEhValor(preco) ? 'precoFinal' : 'promocaoFinal',
    semData ? 'Revise a data da promoção' : 'Revise os valores',
    `${semData ? 'Digite uma data que exista, como 31/12/2026,' : 'Digite valores válidos, como 1200 ou 1.200,50,'} em "${lista[ilegivel]?.nome.trim() || `Configuração ${ilegivel + 1}`}".`,
    { configuracao: ilegivel },
  );
}

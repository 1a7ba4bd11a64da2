import { numeroDecimal } from '@/lib/dinheiro';

import { valores } from './configuracoes';
import { gruposAtivos, opcoesUsaveis } from './grupos';
import type { RascunhoServico } from './rascunho';

export interface Problema {
  titulo: string;
  mensagem: string;
  /** The group or the configuration that it lies in, to be opened. */
  grupo?: string;
  configuracao?: number;
}

const naoEhValor = (valor: number | null) => valor !== null && !(valor >= 0);
const duracaoInvalida = (minutos: number) => !(minutos >= 1);

/** The first thing that keeps the service from being saved. */
export function problemaDoServico(rascunho: RascunhoServico): Problema | null {
  if (!rascunho.categoria) {
    return {
      titulo: 'Selecione uma categoria',
      mensagem: 'Escolha a categoria do serviço para continuar.',
    };
  }
  if (!rascunho.nome.trim()) {
    return { titulo: 'Informe o nome', mensagem: 'Digite o nome do serviço para continuar.' };
  }
  return (
    problemaDoSinal(rascunho) ??
    (rascunho.tipo === 'personalizavel' ? problemaDasOpcoes(rascunho) : problemaDoPreco(rascunho))
  );
}

function problemaDoSinal({ sinalTipo, sinalValor }: RascunhoServico): Problema | null {
  if (sinalTipo === 'nenhum') return null;
  const valor = numeroDecimal(sinalValor);
  if (!(valor > 0)) return { titulo: 'Informe o sinal', mensagem: 'Digite um valor de sinal válido.' };
  if (sinalTipo === 'percentual' && valor > 100) {
    return { titulo: 'Percentual inválido', mensagem: 'O sinal percentual não pode passar de 100%.' };
  }
  return null;
}

function problemaDoPreco({ preco, precoPromocional, duracao }: RascunhoServico): Problema | null {
  if (naoEhValor(numeroDecimal(preco))) {
    return { titulo: 'Revise o preço', mensagem: 'Digite um preço válido, como 1200 ou 1.200,50.' };
  }
  if (naoEhValor(numeroDecimal(precoPromocional))) {
    return {
      titulo: 'Revise a promoção',
      mensagem: 'Digite um preço promocional válido, como 1200 ou 1.200,50.',
    };
  }
  if (duracaoInvalida(Number(duracao.trim()))) {
    return { titulo: 'Informe a duração', mensagem: 'Digite a duração do serviço em minutos.' };
  }
  return null;
}

function problemaDasOpcoes({ grupos, configuracoes, incompleto }: RascunhoServico): Problema | null {
  const ativos = gruposAtivos(grupos);
  if (!ativos.length || incompleto) {
    return {
      titulo: 'Personalização necessária',
      mensagem: 'Cadastre pelo menos uma personalização ativa.',
    };
  }
  for (const grupo of ativos) {
    const nome = grupo.nome.trim();
    if (!nome) {
      return {
        titulo: 'Nome da personalização',
        mensagem: 'Informe o nome de todos os grupos de personalização.',
        grupo: grupo.uid,
      };
    }
    if (!opcoesUsaveis(grupo).length) {
      return {
        titulo: 'Opções necessárias',
        mensagem: `Adicione pelo menos uma opção em "${nome}".`,
        grupo: grupo.uid,
      };
    }
  }
  if (!configuracoes.length) {
    return {
      titulo: 'Gere as combinações',
      mensagem: 'Depois de cadastrar as opções, toque em “Gerar combinações”.',
    };
  }
  if (!configuracoes.some(({ ativo }) => ativo)) {
    return {
      titulo: 'Configuração ativa',
      mensagem: 'Mantenha pelo menos uma configuração ativa.',
    };
  }
  return problemaDasConfiguracoes(configuracoes);
}

function problemaDasConfiguracoes(lista: RascunhoServico['configuracoes']): Problema | null {
  const lidas = lista.map((configuracao) => ({ ...valores(configuracao), ativo: configuracao.ativo }));
  const semPreco = lidas.findIndex(
    ({ ativo, preco, duracao }) => ativo && (naoEhValor(preco) || duracaoInvalida(duracao)),
  );
  if (semPreco >= 0) {
    return {
      titulo: 'Revise preço e duração',
      mensagem: 'Todas as configurações ativas precisam de preço e duração válidos.',
      configuracao: semPreco,
    };
  }
  // A switched-off configuration is saved too: what was typed there must not become nothing.
  const ilegivel = lidas.findIndex(
    ({ preco, duracao, promocao, promocaoAte }) =>
      naoEhValor(preco) || naoEhValor(duracao) || naoEhValor(promocao) || promocaoAte === null,
  );
  if (ilegivel < 0) return null;
  const semData = lidas[ilegivel]?.promocaoAte === null;
  return {
    titulo: semData ? 'Revise a data da promoção' : 'Revise os valores',
    mensagem: `${semData ? 'Digite uma data que exista, como 31/12/2026,' : 'Digite valores válidos, como 1200 ou 1.200,50,'} em "${lista[ilegivel]?.nome.trim() || `Configuração ${ilegivel + 1}`}".`,
    configuracao: ilegivel,
  };
}

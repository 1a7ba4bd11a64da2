import { useQuery } from '@tanstack/react-query';
import { useId, useReducer, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';

import { comSalvo } from '@/components/tela/naLista';
import { perfisFoto } from '@/components/foto/perfis';
import { useFoto } from '@/components/foto/useFoto';
import { comEsseNome } from '@/lib/texto';
import {
  atualizarServicoAdminMobile,
  buscarPersonalizacaoParaEditar,
  criarServicoAdminMobile,
  type Servico,
  type ServicoPayload,
} from '@/services/admin/catalogo';
import { uploadFotoServicoAdminMobile } from '@/services/admin/imagens';
import { textoPrecoServico } from '@/services/precoServico';
import { dialogos } from '@/ui/dialogos';
import { useFaltas } from '@/ui/useFaltas';

import { chaveServico } from '../useExclusoes';
import { mostrarFeedback, type PropsJanelaServicos } from '../useTelaServicos';
import { comoListado, montarServico } from './payload';
import { editarServico, rascunhoDoServico, rascunhoNovo, rascunhoSeguinte } from './rascunho';
import { problemaDoServico } from './validacao';

export interface PropsEditorServico extends PropsJanelaServicos {
  /** None for a new one. */
  servico: Servico | null;
  /** The category that a new one starts in; left out, the first. */
  categoria?: number;
}

const AVISOS_FOTO = {
  semAcesso: ['warning', 'Permissão necessária', 'Permita o acesso à galeria para escolher uma foto.'],
  invalida: ['error', 'Imagem inválida', 'Não foi possível carregar a imagem selecionada.'],
  escolhida: ['info', 'Foto selecionada', 'A nova imagem será enviada quando você salvar o serviço.'],
  falhou: ['error', 'Erro ao preparar imagem', 'Não foi possível preparar a imagem selecionada.'],
} as const;

/** One opening of the editor: its draft, its picture, its stored options, its save. */
export function useEditorServico(props: PropsEditorServico) {
  const { servico, categoria, dados, acesso, acoes, carga, aoFechar } = props;
  const { slug, token } = acesso;
  const abertura = useId();
  /** Counts the new services that were made in a row. */
  const [ordem, setOrdem] = useState(0);
  const faltas = useFaltas();
  const rolagem = useRef<ScrollView>(null);
  const [rascunho, editar] = useReducer(editarServico, null, () =>
    servico
      ? rascunhoDoServico(servico, dados.profissionais)
      : rascunhoNovo(categoria ?? (Number(dados.categorias[0]?.id) || null)),
  );

  const opcoes = useQuery({
    queryKey: ['servicos', 'personalizacao', abertura, { slug, token, id: servico?.id }],
    queryFn: () => buscarPersonalizacaoParaEditar(slug, token, servico!.id),
    enabled: rascunho.incompleto,
    gcTime: 0,
  });
  if (rascunho.incompleto && opcoes.data) editar({ tipo: 'carregou', personalizacao: opcoes.data });

  const foto = useFoto({
    rascunho: ordem,
    inicial: servico?.foto_url,
    perfil: perfisFoto.servico,
    quando: 'salvar',
    enviar: (preparada) => uploadFotoServicoAdminMobile(slug, token, preparada),
    aoAvisar: (aviso) => {
      const dito = AVISOS_FOTO[aviso as keyof typeof AVISOS_FOTO];
      if (dito) void mostrarFeedback(dito[0], dito[1], dito[2]);
    },
  });

  function recomecar() {
    editar({ tipo: 'comecar', rascunho: rascunhoSeguinte(rascunho) });
    setOrdem(ordem + 1);
    rolagem.current?.scrollTo({ y: 0, animated: false });
    dialogos.toast({ tipo: 'success', texto: `Serviço cadastrado: ${rascunho.nome.trim()}` });
  }

  /** What may not be saved yet, told and opened. */
  function recusar(): boolean {
    if (rascunho.incompleto && (opcoes.isError || rascunho.tipo === 'simples')) {
      void mostrarFeedback(
        'warning',
        'Personalizações não carregadas',
        'Carregue as personalizações deste serviço antes de salvar.',
      );
      return true;
    }
    const problema = problemaDoServico(rascunho);
    const { grupo, configuracao } = problema ?? {};
    if (grupo !== undefined) editar({ tipo: 'campos', campos: { grupoAberto: grupo } });
    if (configuracao !== undefined) editar({ tipo: 'campos', campos: { configuracaoAberta: configuracao } });
    return faltas.apontar(problema, ({ titulo, mensagem }) => mostrarFeedback('warning', titulo, mensagem));
  }

  const chave = servico ? chaveServico(servico.id) : `${abertura}${ordem}`;

  /** `seguinte`: the editor stays, for the next new service. */
  function salvarServico(seguinte = false) {
    if (recusar()) return;
    let envio: ServicoPayload;
    const mostrarSalvo = (id: number) =>
      carga.trocar((antes) => ({
        ...antes,
        servicos: comSalvo(antes.servicos, id, comoListado(envio, antes)),
      }));
    void acoes.executar(chave, {
      chamar: () =>
        foto.gravar<unknown>((url) => {
          envio = montarServico(rascunho, url);
          return servico
            ? atualizarServicoAdminMobile(slug, token, servico.id, envio)
            : criarServicoAdminMobile(slug, token, envio);
        }),
      aoConcluir: () => {
        if (seguinte) recomecar();
        else aoFechar();
        if (servico) mostrarSalvo(servico.id);
      },
      sucesso: () =>
        seguinte
          ? undefined
          : servico
            ? { titulo: 'Serviço atualizado', mensagem: 'As alterações foram salvas com sucesso.' }
            : { titulo: 'Serviço cadastrado', mensagem: 'O novo serviço foi cadastrado com sucesso.' },
      falha: { titulo: 'Erro ao salvar serviço', mensagem: 'Tente novamente em instantes.' },
      conferirEm: 'a lista de serviços',
      parecidos: () => comEsseNome(dados.servicos, rascunho.nome, (servico) => textoPrecoServico(servico)),
    });
  }

  return {
    rascunho,
    editar,
    faltas,
    ordem,
    rolagem,
    opcoes: {
      falhou: opcoes.isError && !opcoes.isFetching,
      erro: opcoes.error,
      tentar: () => void opcoes.refetch(),
    },
    foto,
    salvando: acoes.ocupado(chave),
    salvarServico,
  };
}

/*
 * Holds the state of one open service editor and carries out its save. The draft lives in a
 * reducer over `editarServico`, the picture in `useFoto`, and marked fields in `useFaltas`. A save
 * first passes `recusar`; then `foto.gravar` supplies the picture's address, the payload is built
 * with it and sent, and the window closes.
 */
import { useReducer, useState } from 'react';

import { useIdNovo } from '@/components/tela/useAcoesPainel';
import { comSalvo } from '@/components/tela/naLista';
import { perfisFoto } from '@/components/foto/perfis';
import { useFoto } from '@/components/foto/useFoto';
import { hojeLocal } from '@/lib/datas';
import { comEsseNome } from '@/lib/texto';
import {
  atualizarServicoAdminMobile,
  criarServicoAdminMobile,
  type Servico,
  type ServicoPayload,
} from '@/services/admin/catalogo';
import { uploadFotoServicoAdminMobile } from '@/services/admin/imagens';
import { textoPrecoServico } from '@/services/precoServico';
import { useFaltas } from '@/ui/campos/useFaltas';

import { chaveServico } from '../useExclusoes';
import { mostrarFeedback, type PropsJanelaServicos } from '../useTelaServicos';
import { comoListado, montarServico } from './payload';
import { editarServico, type RascunhoServico } from './rascunho';
import { problemaDoServico } from './validacao';

export interface PropsEditorServico extends PropsJanelaServicos {
  /** None for a new one. */
  servico: Servico | null;
  /**
   * Starts the draft and is also what the check compares it with. The reducer reads it on the
   * first render only, so a later value would not reach the draft.
   */
  inicial: RascunhoServico;
}

/**
 * Keyed by the notice that `useFoto` gives; one that has no entry here is passed over silently.
 */
const AVISOS_FOTO = {
  semAcesso: ['warning', 'Permissão necessária', 'Permita o acesso à galeria para escolher uma foto.'],
  invalida: ['error', 'Imagem inválida', 'Não foi possível carregar a imagem selecionada.'],
  escolhida: ['info', 'Foto selecionada', 'A nova imagem será enviada quando você salvar o serviço.'],
  falhou: ['error', 'Erro ao preparar imagem', 'Não foi possível preparar a imagem selecionada.'],
} as const;

/** One opening of the editor: its draft, its picture, its save. */
export function useEditorServico(props: PropsEditorServico) {
  const { servico, inicial, dados, acesso, acoes, carga, aoFechar } = props;
  const { slug, token } = acesso;
  const abertura = useIdNovo('servico');
  const faltas = useFaltas();
  const [rascunho, editar] = useReducer(editarServico, inicial);
  const { categorias } = dados;
  const [lidas, setLidas] = useState(categorias);
  // A category that has gone since the editor was opened makes room for the first one.
  if (lidas !== categorias) {
    // Setting state while rendering makes React render again at once. This line has to run
    // whenever the lists differ, or the condition would stay true and the rendering would never
    // end.
    setLidas(categorias);
    if (!categorias.some(({ id }) => Number(id) === rascunho.categoria)) {
      // A draft without a category gets the first one here too, and with an empty list it becomes
      // null, which the check then refuses.
      editar({ tipo: 'campos', campos: { categoria: Number(categorias[0]?.id) || null } });
    }
  }

  const foto = useFoto({
    rascunho: abertura,
    inicial: servico?.foto_url,
    perfil: perfisFoto.servico,
    quando: 'salvar',
    enviar: (preparada) => uploadFotoServicoAdminMobile(slug, token, preparada),
    aoAvisar: (aviso) => {
      const dito = AVISOS_FOTO[aviso as keyof typeof AVISOS_FOTO];
      if (dito) void mostrarFeedback(dito[0], dito[1], dito[2]);
    },
  });

  /** What may not be saved yet, told and opened. */
  function recusar(): boolean {
    const problema = problemaDoServico(rascunho, inicial, hojeLocal());
    const { grupo, configuracao } = problema ?? {};
    if (grupo !== undefined) editar({ tipo: 'campos', campos: { grupoAberto: grupo } });
    // Compared with undefined because the first configuration has position 0.
    if (configuracao !== undefined) editar({ tipo: 'campos', campos: { configuracaoAberta: configuracao } });
    return faltas.apontar(problema, ({ titulo, mensagem }) => mostrarFeedback('warning', titulo, mensagem));
  }

  // A new service has no id yet, so the id of this opening stands in for it.
  const chave = servico ? chaveServico(servico.id) : abertura;

  function salvarServico() {
    if (recusar()) return;
    let envio: ServicoPayload;
    // `envio` is assigned inside `chamar`, so this may run only after the call has got that far,
    // as it does from `aoConcluir`.
    const mostrarSalvo = (id: number) =>
      carga.trocar((antes) => ({
        ...antes,
        servicos: comSalvo(antes.servicos, id, comoListado(envio, antes)),
      }));
    void acoes.executar(chave, {
      chamar: () =>
        foto.gravar<unknown>((url) => {
          // The stored service goes along so that numbers which their fields show cut can be sent
          // back whole.
          envio = montarServico(rascunho, url, servico);
          return servico
            ? atualizarServicoAdminMobile(slug, token, servico.id, envio)
            : criarServicoAdminMobile(slug, token, envio);
        }),
      // Only a service that was there before is changed in the list, as no id of a new one is read
      // from the answer.
      aoConcluir: () => {
        aoFechar();
        if (servico) mostrarSalvo(servico.id);
      },
      sucesso: servico
        ? { titulo: 'Serviço atualizado', mensagem: 'As alterações foram salvas com sucesso.' }
        : { titulo: 'Serviço cadastrado', mensagem: 'O novo serviço foi cadastrado com sucesso.' },
      falha: { titulo: 'Erro ao salvar serviço', mensagem: 'Tente novamente em instantes.' },
      registro: rascunho.nome,
      conferirEm: servico ? undefined : 'a lista de serviços',
      parecidos: () => comEsseNome(dados.servicos, rascunho.nome, (servico) => textoPrecoServico(servico)),
    });
  }

  return {
    rascunho,
    editar,
    faltas,
    foto,
    salvando: acoes.ocupado(chave),
    salvarServico,
  };
}

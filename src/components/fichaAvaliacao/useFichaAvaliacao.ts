import { useEffect, useReducer, useRef } from 'react';

import { clienteConsultas } from '@/lib/consultas';
import { apagarCopia } from '@/lib/device/envio';
import { ErroAcessoFotos, escolherImagens, prepararJpeg, type ImagemEscolhida } from '@/lib/device/imagens';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import {
  buscarFicha,
  descartarFicha,
  enviarFotoFicha,
  ErroFichas,
  finalizarFicha,
  iniciarFicha,
  listarConfigServicosFicha,
  listarModelosFicha,
  removerFotoFicha,
  salvarRascunhoFicha,
  type AberturaFicha,
  type Ficha,
  type SessaoFichas,
} from '@/services/fichas';
import { useDialogos } from '@/ui/dialogos';

import {
  ESTADO_INICIAL,
  payloadRascunho,
  reduzirFicha,
  temEdicoesPorSalvar,
  type MensagemFicha,
} from './estado';
import { gravacoesPendentes, gravarNaVez } from './gravacoes';
import { idOuNada, MAXIMO_FOTOS, type EtapaFicha } from './regras';
import type { ServicoFicha } from './tipos';

const LARGURA_FOTO = 1600;

const textoDo = (erro: unknown, reserva: string) => (erro instanceof Error && erro.message) || reserva;

/** Shrinks and sends one photo. The copies made on the way don't stay on the phone. */
async function enviarFoto(sessao: SessaoFichas, fichaId: number, imagem: ImagemEscolhida): Promise<Ficha> {
  const copias = [imagem.uri];
  try {
    const largura = imagem.largura > LARGURA_FOTO ? LARGURA_FOTO : undefined;
    const { uri } = await prepararJpeg(imagem.uri, { largura, qualidade: 0.8 });
    copias.push(uri);
    return await enviarFotoFicha(sessao, fichaId, uri, 'image/jpeg');
  } finally {
    copias.forEach(apagarCopia);
  }
}

export interface OpcoesFichaAvaliacao {
  sessao: SessaoFichas;
  abertura: AberturaFicha;
  profissionalLogadoId: number | null;
  servicosCatalogo: readonly ServicoFicha[];
  onClose: (alterou: boolean) => void;
}

/**
 * One opening of the fill-in modal, from its load to its closing. It is mounted anew for each opening, so a late
 * reply has nowhere to land but here; `sessao` and `abertura` are those it was mounted with.
 */
export function useFichaAvaliacao(opcoes: OpcoesFichaAvaliacao) {
  const { sessao, abertura, onClose } = opcoes;
  const modoProfissional = sessao.perfil === 'profissional';
  const profissionalLogado = idOuNada(opcoes.profissionalLogadoId);
  const [estado, dispatch] = useReducer(reduzirFicha, ESTADO_INICIAL);
  const dialogos = useDialogos();
  const [executar, salvando] = useAcaoUnica((acao: () => Promise<unknown>) => acao());
  const { ficha } = estado;

  const catalogo = useRef(opcoes.servicosCatalogo);
  const alterou = useRef(false);
  const aberta = useRef(false);
  useEffect(() => {
    catalogo.current = opcoes.servicosCatalogo;
  });
  useEffect(() => {
    aberta.current = true;
    return () => {
      aberta.current = false;
    };
  }, []);

  useEffect(() => {
    let cancelada = false;
    async function abrir() {
      const aAbrir =
        abertura.tipo === 'abrir'
          ? gravacoesPendentes(abertura.fichaId).then(() => buscarFicha(sessao, abertura.fichaId))
          : null;
      aAbrir?.catch(() => undefined);
      const [modelos, configServicos] = await Promise.all([
        listarModelosFicha(sessao).catch(() => []),
        listarConfigServicosFicha(sessao).catch(() => []),
      ]);
      if (cancelada) return;
      dispatch({ tipo: 'listas', modelos, configServicos });
      if (abertura.tipo === 'nova') {
        const avaliadorId = modoProfissional ? profissionalLogado : idOuNada(abertura.profissionalId);
        dispatch({ tipo: 'preparar', abertura, avaliadorId });
        return;
      }
      try {
        const aberta = await aAbrir;
        if (!aberta) throw new Error('');
        if (!cancelada) dispatch({ tipo: 'aplicar', ficha: aberta, catalogo: catalogo.current });
      } catch (erro) {
        const texto = textoDo(erro, 'Não foi possível abrir a ficha.');
        if (!cancelada) dispatch({ tipo: 'falhaAbertura', abertura, texto });
      }
    }
    void abrir();
    return () => {
      cancelada = true;
    };
  }, [sessao, abertura, modoProfissional, profissionalLogado]);

  function mostrarMensagem(texto: string, tipo: MensagemFicha['tipo'] = 'erro') {
    dispatch({ tipo: 'mensagem', mensagem: { texto, tipo } });
  }
  const limparMensagem = () => dispatch({ tipo: 'mensagem', mensagem: null });

  /** Something reached the server. After the closing, whoever shows forms is told by way of its queries. */
  function marcarAlteracao() {
    alterou.current = true;
    if (!aberta.current) void clienteConsultas.invalidateQueries({ queryKey: ['fichas'] });
  }

  async function salvarRascunho({ silencioso = false } = {}): Promise<boolean> {
    if (!ficha || ficha.status !== 'rascunho') return true;
    const { edicoes } = estado;
    const dados = payloadRascunho(estado);
    try {
      const salva = await gravarNaVez(ficha.id, () => salvarRascunhoFicha(sessao, ficha.id, dados));
      marcarAlteracao();
      dispatch({ tipo: 'salvo', ficha: salva, edicoes });
      if (!silencioso) mostrarMensagem('Rascunho salvo.', 'ok');
      return true;
    } catch (erro) {
      mostrarMensagem(textoDo(erro, 'Não foi possível salvar o rascunho.'));
      return false;
    }
  }

  const irPara = (etapa: EtapaFicha) =>
    executar(async () => {
      if (etapa === estado.etapa || !(await salvarRascunho({ silencioso: true }))) return;
      limparMensagem();
      dispatch({ tipo: 'ir', etapa });
    });

  const iniciarComContexto = () =>
    executar(async () => {
      const { contextoReavaliacao: contexto, modeloSelecionado, avaliadorSelecionado } = estado;
      const clienteId = contexto?.clienteId ?? (abertura.tipo === 'nova' ? abertura.clienteId : null);
      if (!clienteId) return;
      if (!modeloSelecionado) return mostrarMensagem('Selecione o modelo da ficha.');
      if (!avaliadorSelecionado) return mostrarMensagem('Selecione o profissional que realiza a avaliação.');
      try {
        const nova = await iniciarFicha(sessao, {
          modelo_id: modeloSelecionado,
          servico_id: estado.servicoSelecionado,
          profissional_id: avaliadorSelecionado,
          cliente_id: clienteId,
          agendamento_id: (abertura.tipo === 'nova' && abertura.agendamentoId) || null,
          ficha_anterior_id: contexto?.fichaAnteriorId ?? null,
        });
        marcarAlteracao();
        limparMensagem();
        dispatch({ tipo: 'aplicar', ficha: nova, catalogo: catalogo.current });
      } catch (erro) {
        mostrarMensagem(textoDo(erro, 'Não foi possível iniciar a ficha.'));
      }
    });

  function reavaliar() {
    dispatch({ tipo: 'reavaliar', profissionalLogado, modoProfissional });
  }

  /** The whole batch goes to the form it was started for, even when the modal closes meanwhile. */
  const adicionarFotos = () =>
    executar(async () => {
      if (!ficha) return;
      let enviadas = 0;
      let total = 0;
      try {
        const limite = Math.max(1, MAXIMO_FOTOS - (ficha.fotos?.length ?? 0));
        const imagens = await escolherImagens({ limite, qualidade: 0.85 });
        total = imagens.length;
        for (const imagem of imagens) {
          mostrarMensagem(`Enviando foto ${enviadas + 1} de ${total}...`, 'info');
          const atual = await enviarFoto(sessao, ficha.id, imagem);
          enviadas += 1;
          marcarAlteracao();
          dispatch({ tipo: 'fotos', ficha: atual });
        }
        if (total) mostrarMensagem('Fotos enviadas.', 'ok');
      } catch (erro) {
        const texto =
          erro instanceof ErroAcessoFotos
            ? 'Permita o acesso à galeria para adicionar fotos.'
            : textoDo(erro, 'Não foi possível enviar a foto.');
        mostrarMensagem(texto);
        if (aberta.current) return;
        // The user has left this form: nobody would read the strip, and the photos would be missed too late.
        await dialogos.avisar({
          tipo: 'error',
          titulo: 'Fotos não enviadas',
          mensagem: `${enviadas} de ${total} fotos foram para a ficha de ${ficha.cliente_nome}. ${texto}`,
        });
      }
    });

  async function removerFoto(fotoId: number) {
    if (!ficha) return;
    const confirmou = await dialogos.confirmar({
      titulo: 'Remover foto',
      mensagem: 'Remover esta foto da ficha?',
      textoConfirmar: 'Remover',
      perigo: true,
    });
    if (!confirmou) return;
    await executar(async () => {
      try {
        const atual = await removerFotoFicha(sessao, ficha.id, fotoId);
        marcarAlteracao();
        dispatch({ tipo: 'fotos', ficha: atual });
      } catch (erro) {
        mostrarMensagem(textoDo(erro, 'Não foi possível remover a foto.'));
      }
    });
  }

  /** Closes this opening, once: a late discard never closes the one that came after it. */
  function encerrar() {
    if (!aberta.current) return;
    aberta.current = false;
    onClose(alterou.current);
  }

  async function confirmarDescarte() {
    if (!ficha) return;
    const confirmou = await dialogos.confirmar({
      titulo: 'Descartar ficha',
      mensagem: 'Descartar esta ficha em preenchimento? Ela ficará registrada como descartada.',
      textoConfirmar: 'Descartar',
      perigo: true,
    });
    if (!confirmou) return;
    await executar(async () => {
      try {
        await gravarNaVez(ficha.id, () => descartarFicha(sessao, ficha.id));
        marcarAlteracao();
        encerrar();
      } catch (erro) {
        mostrarMensagem(textoDo(erro, 'Não foi possível descartar a ficha.'));
      }
    });
  }

  const finalizar = () =>
    executar(async () => {
      if (!ficha) return;
      if (!estado.resultado) return mostrarMensagem('Escolha o resultado da avaliação.');
      mostrarMensagem('Finalizando...', 'info');
      const dados = payloadRascunho(estado);
      try {
        const concluida = await gravarNaVez(ficha.id, () => finalizarFicha(sessao, ficha.id, dados));
        marcarAlteracao();
        dispatch({ tipo: 'aplicar', ficha: concluida, catalogo: catalogo.current });
        mostrarMensagem('Avaliação finalizada.', 'ok');
      } catch (erro) {
        const codigo = erro instanceof ErroFichas ? erro.code : undefined;
        if (codigo === 'FICHA_PERGUNTAS_PENDENTES') dispatch({ tipo: 'ir', etapa: 'perguntas' });
        if (codigo === 'FICHA_FOTOS_PENDENTES') dispatch({ tipo: 'ir', etapa: 'fotos' });
        mostrarMensagem(textoDo(erro, 'Não foi possível finalizar a ficha.'));
      }
    });

  /** Closing saves nothing by itself: with answers that the server doesn't have, the user decides. */
  async function fechar() {
    if (!temEdicoesPorSalvar(estado)) return encerrar();
    const escolha = await dialogos.perguntar<'salvar' | 'fechar' | 'voltar'>({
      tipo: 'warning',
      titulo: 'Respostas não salvas',
      mensagem: 'O que você preencheu desde o último salvamento ainda não está na ficha.',
      opcoes: [
        { valor: 'salvar', texto: 'Salvar e fechar', tom: 'success' },
        { valor: 'fechar', texto: 'Fechar sem salvar', tom: 'error' },
        { valor: 'voltar', texto: 'Voltar' },
      ],
      aoVoltar: 'voltar',
    });
    if (escolha === 'fechar') encerrar();
    // Not through the latch: a save that is still running must not swallow this one.
    if (escolha === 'salvar' && (await salvarRascunho({ silencioso: true }))) encerrar();
  }

  return {
    estado,
    dispatch,
    salvando,
    modoProfissional,
    profissionalLogado,
    salvarRascunho: () => executar(() => salvarRascunho()),
    irPara,
    iniciarComContexto,
    reavaliar,
    adicionarFotos,
    removerFoto,
    confirmarDescarte,
    finalizar,
    fechar,
  };
}

export type FichaEmUso = ReturnType<typeof useFichaAvaliacao>;

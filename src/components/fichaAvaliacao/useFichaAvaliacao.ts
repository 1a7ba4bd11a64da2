import type { Query } from '@tanstack/react-query';
import { useEffect, useReducer, useRef, useState } from 'react';

import { clienteConsultas } from '@/lib/consultas';
import { ErroAcessoFotos, escolherImagens } from '@/lib/device/imagens';
import type { Falta } from '@/lib/falta';
import { textoFalha } from '@/lib/falhas';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { enviarUmaVez } from '@/services/nucleo/enviarUmaVez';
import {
  buscarFicha,
  descartarFicha,
  ErroFichas,
  finalizarFicha,
  iniciarFicha,
  removerFotoFicha,
  salvarRascunhoFicha,
  type AberturaFicha,
  type Ficha,
  type InicioFicha,
  type SessaoFichas,
} from '@/services/fichas';
import { fariaDeNovo, foiRecusada, semLogin } from '@/services/nucleo/moduloApi';
import { marcarSessao } from '@/services/session';
import { dialogos } from '@/ui/dialogos/dialogos';
import { useFaltas } from '@/ui/campos/useFaltas';

import { textoIncerto } from '../tela/incerteza';
import { acharIniciada } from './acharIniciada';
import { enviarFotos } from './enviarFotos';
import {
  ESTADO_INICIAL,
  payloadRascunho,
  reduzirFicha,
  temEdicoesPorSalvar,
  type MensagemFicha,
} from './estado';
import { gravacoes, lotesDeFotos } from './gravacoes';
import {
  conferirDigitado,
  exigirFicha,
  idOuNada,
  MAXIMO_FOTOS,
  obrigatoriasSemResposta,
  type EtapaFicha,
} from './regras';
import type { ProfissionalFicha, ServicoFicha } from './tipos';
import { useCargaFicha } from './useCargaFicha';

interface OpcoesFichaAvaliacao {
  sessao: SessaoFichas;
  abertura: AberturaFicha;
  profissionalLogadoId: number | null;
  profissionais: readonly ProfissionalFicha[];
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
  const [executar, salvando] = useAcaoUnica((acao: () => Promise<unknown>) => acao());
  const { ficha } = estado;
  const faltas = useFaltas();
  const aConferir = conferirDigitado(ficha, estado.respostas, estado.valorTexto);

  const [daSessao] = useState(marcarSessao);
  const catalogo = useRef(opcoes.servicosCatalogo);
  const alterou = useRef(false);
  const aberta = useRef(false);
  const finalizada = useRef<number | null>(null);
  /** A start that failed may have made its form all the same: the next try looks for it first. */
  const inicioIncerto = useRef(false);
  useEffect(() => {
    catalogo.current = opcoes.servicosCatalogo;
  });
  useEffect(() => {
    aberta.current = true;
    return () => {
      aberta.current = false;
    };
  }, []);

  const relerListas = useCargaFicha({
    sessao,
    abertura,
    modoProfissional,
    profissionalLogado,
    catalogo,
    dispatch,
  });

  function mostrarMensagem(texto: string, tipo: MensagemFicha['tipo'] = 'erro') {
    dispatch({ tipo: 'mensagem', mensagem: { texto, tipo } });
  }
  /** In the strip, and where it is missing. */
  function apontar(falta: Falta) {
    mostrarMensagem(falta.mensagem);
    faltas.apontar(falta);
  }
  function apontarNaEtapa(digitado: NonNullable<typeof aConferir>) {
    dispatch({ tipo: 'ir', etapa: digitado.etapa });
    apontar(digitado);
  }
  const limparMensagem = () => dispatch({ tipo: 'mensagem', mensagem: null });

  /** Something reached the server. After the closing, whoever shows forms is told by way of its queries. */
  function marcarAlteracao() {
    alterou.current = true;
    if (aberta.current) return;
    const deFichas = ({ queryKey }: Query) => queryKey.includes('fichas') || queryKey.includes('ficha');
    void clienteConsultas.invalidateQueries({ predicate: deFichas });
  }

  /** Somebody else may have finalised or discarded the form: whoever lists it reads it again after the closing. */
  function lembrarRecusa(erro: unknown) {
    if (foiRecusada(erro)) marcarAlteracao();
  }

  /**
   * In the strip; when the user has left this form meanwhile, in a dialog that names its client. Whoever signs in
   * after that user learns nothing.
   */
  function contarFalha(titulo: string, texto: string) {
    mostrarMensagem(texto);
    if (aberta.current || !daSessao()) return;
    const mensagem = `Ficha de ${ficha?.cliente_nome || 'Cliente'}: ${texto}`;
    void dialogos.avisar({ tipo: 'error', titulo, mensagem });
  }

  /** The form as the service has it by now. */
  const reler = async () => ficha && buscarFicha(sessao, ficha.id);

  async function salvarRascunho({ silencioso = false } = {}): Promise<boolean> {
    if (!ficha || ficha.status !== 'rascunho') return true;
    const { edicoes } = estado;
    const dados = payloadRascunho(estado);
    try {
      const salva = await gravacoes.naVez(ficha.id, async () =>
        // Finalised a moment before: everything went along with that.
        finalizada.current === ficha.id
          ? null
          : exigirFicha((await salvarRascunhoFicha(sessao, ficha.id, dados)) ?? (await reler())),
      );
      if (!salva) return true;
      marcarAlteracao();
      dispatch({ tipo: 'salvo', ficha: salva, edicoes });
      if (silencioso) return true;
      if (!aConferir) mostrarMensagem('Rascunho salvo.', 'ok');
      else {
        apontarNaEtapa(aConferir);
        mostrarMensagem(`O restante foi salvo. ${aConferir.mensagem}`);
      }
      return true;
    } catch (erro) {
      lembrarRecusa(erro);
      mostrarMensagem(textoFalha(erro, 'Não foi possível salvar o rascunho.'));
      return false;
    }
  }

  const irPara = (etapa: EtapaFicha) =>
    executar(async () => {
      if (etapa === estado.etapa) return;
      // Out of sight it would be lost without a word.
      if (aConferir?.etapa === estado.etapa) return apontar(aConferir);
      if (!(await salvarRascunho({ silencioso: true }))) return;
      limparMensagem();
      dispatch({ tipo: 'ir', etapa });
    });

  async function iniciar(inicio: InicioFicha): Promise<Ficha> {
    try {
      return exigirFicha(await iniciarFicha(sessao, inicio));
    } catch (erro) {
      if (foiRecusada(erro) || semLogin(erro)) throw erro;
      inicioIncerto.current = true;
      const feita = await acharIniciada(sessao, inicio).catch(() => null);
      if (!feita) throw erro;
      return feita;
    }
  }

  const iniciarComContexto = () =>
    executar(async () => {
      const { contextoReavaliacao: contexto, modeloSelecionado, avaliadorSelecionado } = estado;
      // None for an appointment without an identified client: the form then belongs to the appointment alone.
      const clienteId = contexto?.clienteId ?? (abertura.tipo === 'nova' ? abertura.clienteId : null);
      if (!modeloSelecionado) return apontar({ campo: 'modelo', mensagem: 'Selecione o modelo da ficha.' });
      // Somebody who has left the team stands in no row, so nobody is marked there.
      const { profissionais } = opcoes;
      const saiu =
        !modoProfissional &&
        profissionais.length > 0 &&
        !profissionais.some(({ id }) => Number(id) === avaliadorSelecionado);
      if (!avaliadorSelecionado || saiu) {
        const mensagem = 'Selecione o profissional que realiza a avaliação.';
        return apontar({ campo: 'avaliador', mensagem });
      }
      const inicio = {
        modelo_id: modeloSelecionado,
        servico_id: estado.servicoSelecionado,
        profissional_id: avaliadorSelecionado,
        cliente_id: clienteId || null,
        agendamento_id: (abertura.tipo === 'nova' && abertura.agendamentoId) || null,
        ficha_anterior_id: contexto?.fichaAnteriorId ?? null,
      };
      try {
        const deAntes = inicioIncerto.current ? await acharIniciada(sessao, inicio) : null;
        const nova = deAntes ?? (await iniciar(inicio));
        inicioIncerto.current = false;
        marcarAlteracao();
        limparMensagem();
        dispatch({ tipo: 'aplicar', ficha: nova, catalogo: catalogo.current });
      } catch (erro) {
        if (fariaDeNovo(erro)) marcarAlteracao();
        mostrarMensagem(textoFalha(erro, 'Não foi possível iniciar a ficha.'));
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
        if (!imagens.length) return;
        total = imagens.length;
        await enviarFotos(sessao, ficha.id, imagens, {
          aoComecar: (numero) => mostrarMensagem(`Enviando foto ${numero} de ${total}...`, 'info'),
          aoChegar(atual) {
            enviadas += 1;
            marcarAlteracao();
            dispatch({ tipo: 'fotos', ficha: atual });
          },
        });
        mostrarMensagem('Fotos enviadas.', 'ok');
      } catch (erro) {
        lembrarRecusa(erro);
        let texto =
          erro instanceof ErroAcessoFotos
            ? 'Permita o acesso à galeria para adicionar fotos.'
            : textoFalha(erro, 'Não foi possível enviar a foto.');
        if (fariaDeNovo(erro)) {
          // It may have arrived all the same: then it shows.
          const atual = await reler().catch(() => undefined);
          if (atual) dispatch({ tipo: 'fotos', ficha: atual });
          texto = textoIncerto(texto, { conferirEm: 'as fotos da ficha' });
        }
        const ficaram = aberta.current ? '' : `${enviadas} de ${total} fotos foram enviadas. `;
        contarFalha('Fotos não enviadas', ficaram + texto);
      }
    });

  async function removerFoto(fotoId: number) {
    if (!ficha) return;
    const confirmou = await dialogos.confirmar({
      titulo: 'Remover foto',
      mensagem: 'Remover esta foto da ficha?',
      textoConfirmar: 'Remover',
      exclui: true,
    });
    if (!confirmou) return;
    await executar(async () => {
      try {
        const atual = await gravacoes.naVez(ficha.id, () =>
          enviarUmaVez(
            () => removerFotoFicha(sessao, ficha.id, fotoId),
            // The form itself was read: without any photo it lacks this one too.
            async () => !exigirFicha(await reler()).fotos?.some((foto) => foto.id === fotoId),
            { ateSaber: true },
          ),
        );
        marcarAlteracao();
        const restantes = ficha.fotos?.filter((foto) => foto.id !== fotoId);
        dispatch({ tipo: 'fotos', ficha: atual ?? { ...ficha, fotos: restantes } });
      } catch (erro) {
        lembrarRecusa(erro);
        contarFalha('Foto não removida', textoFalha(erro, 'Não foi possível remover a foto.'));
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
        await gravacoes.naVez(ficha.id, () =>
          enviarUmaVez(
            () => descartarFicha(sessao, ficha.id),
            async () => {
              const atual = await reler();
              return atual && atual.status === 'cancelada';
            },
            { ateSaber: true },
          ),
        );
        marcarAlteracao();
        encerrar();
      } catch (erro) {
        lembrarRecusa(erro);
        contarFalha('Ficha não descartada', textoFalha(erro, 'Não foi possível descartar a ficha.'));
      }
    });
  }

  const finalizar = () =>
    executar(async () => {
      if (!ficha) return;
      if (!estado.resultado) {
        return apontar({ campo: 'resultado', mensagem: 'Escolha o resultado da avaliação.' });
      }
      if (aConferir) return apontarNaEtapa(aConferir);
      mostrarMensagem('Finalizando...', 'info');
      const dados = payloadRascunho(estado);
      try {
        // A finalised form takes no more photos: those on their way come first.
        await lotesDeFotos.vazia(ficha.id);
        const concluida = await gravacoes.naVez(ficha.id, async () => {
          let agora: Promise<Ficha | null> | undefined;
          const lerConcluida = () =>
            (agora ??= reler().then((lida) => (lida?.status === 'concluida' ? lida : null)));
          const resposta = await enviarUmaVez(
            () => finalizarFicha(sessao, ficha.id, dados),
            async () => Boolean(await lerConcluida()),
            { ateSaber: true },
          );
          const concluida = exigirFicha(resposta ?? (await lerConcluida()));
          finalizada.current = ficha.id;
          return concluida;
        });
        marcarAlteracao();
        dispatch({ tipo: 'aplicar', ficha: concluida, catalogo: catalogo.current });
        const continuam = estado.resultado === 'aprovado' ? '' : ' Horários já marcados continuam na agenda.';
        mostrarMensagem(`Avaliação finalizada.${continuam}`, 'ok');
      } catch (erro) {
        lembrarRecusa(erro);
        const codigo = erro instanceof ErroFichas ? erro.code : undefined;
        if (codigo === 'FICHA_PERGUNTAS_PENDENTES') {
          dispatch({ tipo: 'ir', etapa: 'perguntas' });
          faltas.apontar(obrigatoriasSemResposta(ficha, estado.respostas));
        }
        if (codigo === 'FICHA_FOTOS_PENDENTES') dispatch({ tipo: 'ir', etapa: 'fotos' });
        contarFalha('Avaliação não finalizada', textoFalha(erro, 'Não foi possível finalizar a ficha.'));
      }
    });

  /** Closing saves nothing by itself: with answers that the server doesn't have, the user decides. */
  async function fechar() {
    if (!temEdicoesPorSalvar(estado) && !aConferir) return encerrar();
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
    if (escolha === 'salvar') {
      mostrarMensagem('Salvando...', 'info');
      // What could not be saved stays in sight.
      if ((await salvarRascunho({ silencioso: !aConferir })) && !aConferir) encerrar();
    }
  }

  return {
    estado,
    dispatch,
    faltas,
    salvando,
    modoProfissional,
    profissionalLogado,
    salvarRascunho: () => executar(() => salvarRascunho()),
    irPara,
    relerListas: () => executar(relerListas),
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

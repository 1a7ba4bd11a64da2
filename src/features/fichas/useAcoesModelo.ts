import { useRef, useState } from 'react';

import {
  alterarStatusModeloFicha,
  buscarModeloFicha,
  duplicarModeloFicha,
  excluirModeloFicha,
  type ModeloFicha,
} from '@/services/fichas';
import { useDialogos } from '@/ui/dialogos';

import { textoExcluirModelo, textoModeloUsado } from './listas';
import type { TelaFichas } from './useTelaFichas';

export type AcaoModelo = 'editar' | 'duplicar' | 'ativar' | 'desativar' | 'excluir';

/** What a model's card can do: one thing at a time on each card. */
export function useAcoesModelo(
  { sessao, setMensagem, recarregar }: TelaFichas,
  abrirEditor: (modelo: ModeloFicha) => void,
) {
  const dialogos = useDialogos();
  const ocupados = useRef(new Set<number>());
  const [emCurso, setEmCurso] = useState<Readonly<Record<number, AcaoModelo | undefined>>>({});

  async function excluir(modelo: ModeloFicha) {
    if (!sessao) return;
    if ((modelo.total_fichas ?? 0) > 0) return setMensagem({ texto: textoModeloUsado(modelo), tipo: 'erro' });
    const confirmou = await dialogos.confirmar({
      titulo: 'Excluir modelo',
      mensagem: textoExcluirModelo(modelo),
      textoConfirmar: 'Excluir',
      perigo: true,
    });
    if (!confirmou) return;
    try {
      await excluirModeloFicha(sessao, modelo.id);
      setMensagem({ texto: 'Modelo excluído.', tipo: 'ok' });
    } catch (erro) {
      setMensagem({ texto: (erro as Error).message || 'Não foi possível excluir o modelo.', tipo: 'erro' });
      return;
    }
    await recarregar();
  }

  async function acaoModelo(acao: AcaoModelo, modelo: ModeloFicha) {
    if (!sessao || ocupados.current.has(modelo.id)) return;
    ocupados.current.add(modelo.id);
    setEmCurso((antes) => ({ ...antes, [modelo.id]: acao }));
    try {
      if (acao === 'editar') abrirEditor(await buscarModeloFicha(sessao, modelo.id));
      else if (acao === 'excluir') await excluir(modelo);
      else {
        if (acao === 'duplicar') {
          await duplicarModeloFicha(sessao, modelo.id);
          const texto = 'Modelo duplicado (a cópia fica inativa até você revisar).';
          setMensagem({ texto, tipo: 'ok' });
        } else {
          await alterarStatusModeloFicha(sessao, modelo.id, acao === 'ativar');
        }
        await recarregar();
      }
    } catch (erro) {
      setMensagem({
        texto: (erro as Error).message || 'Não foi possível concluir a operação.',
        tipo: 'erro',
      });
    } finally {
      ocupados.current.delete(modelo.id);
      setEmCurso((antes) => ({ ...antes, [modelo.id]: undefined }));
    }
  }

  return { acaoModelo, emCurso };
}

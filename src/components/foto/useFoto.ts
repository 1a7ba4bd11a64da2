import { useEffect, useRef, useState, useSyncExternalStore } from 'react';

import { dialogos } from '@/ui/dialogos/dialogos';

import { criarFoto, type EstadoFoto, type FotoDoRascunho, type OpcoesFoto } from './fotoDoRascunho';

/** Words for `tarde`: the picture isn't in the record that it was picked for. */
export const textosFotoTarde = {
  /** The form starts afresh after its save. */
  formularioNovo:
    'O cadastro foi salvo sem a foto, que ainda estava sendo enviada. Para incluir, edite o cadastro.',
  /** The form stays as it was: its next save takes the picture along. */
  mesmoFormulario: 'A foto só terminou de ser enviada depois de salvar. Salve de novo para incluir.',
} as const;

export type Foto = EstadoFoto &
  Pick<FotoDoRascunho, 'escolher' | 'tentarDeNovo' | 'usar' | 'remover' | 'gravar'> & {
    /** Being prepared, sent or removed: a form that must not leave it behind waits with its save. */
    ocupado: boolean;
  };

type Opcoes = OpcoesFoto & {
  /**
   * Whose picture it is. Another value is another draft, which starts with its own `inicial`: count openings and
   * fresh forms, or take the record's id. `inicial` counts only then, so load the record first.
   */
  rascunho: string | number;
};

/** The picture of one draft: picked, cropped, prepared, sent, replaced, removed, and saved with its record. */
export function useFoto({ rascunho, ...opcoes }: Opcoes): Foto {
  const [aberta, setAberta] = useState(() => ({ rascunho, foto: criarFoto(opcoes) }));
  if (aberta.rascunho !== rascunho) setAberta({ rascunho, foto: criarFoto(opcoes) });
  const { foto } = aberta;
  const estado = useSyncExternalStore(foto.ouvir, foto.ler, foto.ler);

  const naTela = useRef(true);
  useEffect(() => {
    naTela.current = true;
    return () => {
      naTela.current = false;
    };
  }, []);
  useEffect(() => {
    foto.atualizar({
      ...opcoes,
      // What still has to be said when the screen has gone is said above whichever is there.
      aoAvisar: (aviso, detalhe) => {
        if (naTela.current) opcoes.aoAvisar?.(aviso, detalhe);
        else dialogos.toast({ tipo: 'warning', texto: textoSemTela(aviso, detalhe), duracao: 6000 });
      },
    });
  });
  useEffect(() => {
    foto.entrar();
    return foto.deixar;
  }, [foto]);

  const { escolher, tentarDeNovo, usar, remover, gravar } = foto;
  const ocupado = ['preparando', 'enviando', 'removendo'].includes(estado.situacao);
  return { ...estado, ocupado, escolher, tentarDeNovo, usar, remover, gravar };
}

const textoSemTela = (aviso: string, detalhe: string) =>
  aviso === 'tarde'
    ? textosFotoTarde.formularioNovo
    : detalhe || (aviso === 'naoRemovida' ? 'A foto não foi removida.' : 'Não foi possível enviar a foto.');

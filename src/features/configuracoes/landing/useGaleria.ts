/*
 * Reads the landing page's photos and adds, shows or hides, moves and deletes those of the
 * gallery. The shared fotos record is where it all meets: ler replaces its list with the server's,
 * while adicionar and mudar patch it with what they have just written. Actions run through
 * useAcoesPainel under a key, the photo's id or 'landing' for adding, and the busy state is asked
 * for by the same key. A failed reload is kept in naoLida, apart from the result of the action
 * before it.
 */
import { useRef, useState } from 'react';

import { perfisFoto } from '@/components/foto/perfis';
import { useAcoesPainel, type Relato } from '@/components/tela/useAcoesPainel';
import { escolherImagens, type ImagemEscolhida } from '@/lib/device/imagens';
import { textoFalha } from '@/lib/falhas';
import { iguais } from '@/lib/iguais';
import { paraBoolean } from '@/lib/valores';
import {
  atualizarLandingFotoAdminMobile,
  criarLandingFotoAdminMobile,
  excluirLandingFotoAdminMobile,
  listarLandingFotosAdminMobile,
  type FotoLanding,
} from '@/services/admin/landing';
import { conferirNaLista, enviarUmaVez } from '@/services/nucleo/enviarUmaVez';
import type { AcessoPainel } from '@/services/sessao/guardaPainel';
import { marcarSessao } from '@/services/session';
import { dialogos } from '@/ui/dialogos/dialogos';

import { abrirGaleria, enviarFotoLanding } from './enviarFoto';
import { maiorOrdem, ordemDe, type TipoFotoGaleria } from './fotos';
import { antesDeEnviar } from '../useRegistro';
import type { RegistrosLanding } from './useRegistrosLanding';

const MAXIMO = 10;
const PERFIL = perfisFoto.landingGaleria;
const FALHA_ADICIONAR = {
  titulo: 'Erro ao adicionar foto',
  mensagem: 'Não foi possível adicionar foto na galeria.',
};

export const fotoAtiva = (foto: FotoLanding): boolean => paraBoolean(foto.ativa, true);

/**
 * The fields that an update sends, with their defaults filled in. mudar also uses it to compare,
 * so a field added here is both written and checked.
 */
const paraEnviar = (foto: FotoLanding) => ({
  titulo: foto.titulo,
  descricao: foto.descricao,
  imagem_url: foto.imagem_url,
  tipo: foto.tipo || 'ambiente',
  ordem: ordemDe(foto),
  ativa: fotoAtiva(foto),
});

/** The page's photos: their reload, and the gallery's own actions. Each is written at once. */
export function useGaleria(acesso: AcessoPainel | null, { fotos }: RegistrosLanding) {
  const [carregando, setCarregando] = useState(false);
  // Number of the latest load. It is a ref so that a load still waiting sees the current number,
  // not the one of its own render.
  const ultimaCarga = useRef(0);
  const [padrao, setPadrao] = useState<{ tipo: TipoFotoGaleria; titulo: string }>({
    tipo: 'ambiente',
    titulo: '',
  });

  async function ler() {
    // Without access nothing is read and nothing fails, so recarregar answers true.
    if (!acesso) return;
    const vez = ++ultimaCarga.current;
    setCarregando(true);
    try {
      const lista = await listarLandingFotosAdminMobile(acesso.slug, acesso.token);
      // Only the latest load may fill the list: if load 1 answers after load 2 has started, 1 is
      // no longer the current number and its list is dropped.
      if (vez === ultimaCarga.current) fotos.trocar({ lista });
    } finally {
      // An overtaken load leaves the indicator on, because the newer one is still running.
      if (vez === ultimaCarga.current) setCarregando(false);
    }
  }
  // Why the last finished reload failed, or null after a success. recarregar never rejects;
  // callers that want to report the failure read it from here.
  const naoLida = useRef<unknown>(null);
  /** After an action, without a word of its own; tells whether it succeeded. */
  const recarregar = () =>
    ler().then(
      () => {
        naoLida.current = null;
        return true;
      },
      (falha: unknown) => {
        naoLida.current = falha;
        return false;
      },
    );
  const dizerNaoLida = () =>
    void dialogos.avisar({
      tipo: 'error',
      titulo: 'Erro ao carregar galeria',
      mensagem: textoFalha(naoLida.current, 'Não foi possível carregar as fotos da landing.'),
    });
  /** As its user asked for. */
  async function carregarGaleriaLanding() {
    // Taken before the wait and asked after it, so that the error shows only if the mark still
    // holds by then.
    const daSessao = marcarSessao();
    if (!(await recarregar()) && daSessao()) dizerNaoLida();
  }

  const acoes = useAcoesPainel({
    recarregar,
    carregadoEm: fotos.carregadoEm,
    // Silent, because carregarGaleriaLanding and mudar tell of a failed reload through
    // dizerNaoLida.
    avisar: () => undefined,
  });

  async function adicionar(imagens: readonly ImagemEscolhida[]): Promise<Relato> {
    const { slug, token } = acesso!;
    // Read once before the loop, as the list grows during it. With a highest order of 4, three
    // pictures get 5, 6 and 7.
    const base = maiorOrdem(fotos.atual()?.lista ?? []);
    // One at a time, in the order picked. A failure ends the loop and leaves the photos before it
    // in place.
    for (const [i, imagem] of imagens.entries()) {
      const ordem = base + i + 1;
      const foto = {
        imagem_url: await enviarFotoLanding(acesso!, imagem, PERFIL),
        titulo: padrao.titulo.trim() || `Foto da galeria ${ordem}`,
        tipo: padrao.tipo,
        finalidade: 'galeria_publica',
        ordem,
        ativa: true,
      };
      const resposta = await criarLandingFotoAdminMobile(slug, token, foto);
      // What is there shows, also when the next one fails.
      const id = Number((resposta.foto ?? resposta.data ?? resposta).id);
      // Later actions find a photo by its id, so one whose answer carries no usable id (NaN or 0)
      // isn't put in the list. The list is read again on each turn to keep what was added before.
      if (id) fotos.trocar({ lista: [...(fotos.atual()?.lista ?? []), { ...foto, id }] });
    }
    const quantas = imagens.length;
    return quantas > 1
      ? { titulo: 'Fotos adicionadas', mensagem: `${quantas} fotos foram adicionadas à galeria da landing.` }
      : { titulo: 'Foto adicionada', mensagem: 'A foto foi adicionada à galeria da landing.' };
  }

  /**
   * A photo is written whole: its one change goes over the photo as it is now. It has no success of its own to tell, so
   * it says by itself that the list couldn't be read again.
   */
  async function mudar(
    { id }: FotoLanding,
    campos: (foto: FotoLanding) => Partial<FotoLanding>,
    titulo: string,
    mensagem: string,
  ): Promise<boolean> {
    const daSessao = marcarSessao();
    const feito = await acoes.executar(id, {
      chamar: async () => {
        // The photo passed in may be stale, so it is looked up again in a fresh list; otherwise
        // writing it whole would put old values back over newer ones. If it has gone, the action
        // fails here.
        const { lista } = await antesDeEnviar(fotos.lerAgora());
        const foto = lista.find((lida) => lida.id === id);
        if (!foto) throw new Error('Esta foto não está mais na galeria.');
        const { slug, token } = acesso!;
        const enviada = { ...paraEnviar(foto), ...campos(foto) };
        // The check puts the photo read back through paraEnviar as well, so that a default, such
        // as 'ambiente' for an empty tipo, doesn't count as a difference from what was sent.
        await enviarUmaVez(
          () => atualizarLandingFotoAdminMobile(slug, token, id, enviada),
          conferirNaLista(
            id,
            () => listarLandingFotosAdminMobile(slug, token),
            (lida) => iguais(paraEnviar(lida), enviada),
          ),
        );
        return enviada;
      },
      // Patches the list as it is at this moment, not the one read before sending, so other
      // changes made meanwhile stay.
      aoConcluir: (enviada) => {
        const lista = fotos.atual()?.lista ?? [];
        fotos.trocar({ lista: lista.map((foto) => (foto.id === id ? { ...foto, ...enviada } : foto)) });
      },
      falha: { titulo, mensagem },
    });
    // The change itself worked, so this speaks only of the list that couldn't be read after it.
    if (feito && naoLida.current && daSessao()) dizerNaoLida();
    return feito;
  }

  return {
    carregando,
    /** Type and title of the next photos. */
    padrao,
    mudarPadrao: (campos: Partial<typeof padrao>) => setPadrao((antes) => ({ ...antes, ...campos })),
    ocupada: (foto: FotoLanding) => acoes.ocupado(foto.id),
    enviando: acoes.ocupado('landing'),
    recarregar,
    carregarGaleriaLanding,
    adicionarFotosGaleriaLanding: () => {
      // Carries the pictures from confirmar, which picks them, to chamar, which sends them; each
      // call has its own.
      let imagens: ImagemEscolhida[] = [];
      return acoes.executar('landing', {
        confirmar: async () => {
          const escolhidas = await abrirGaleria(
            () => escolherImagens({ limite: MAXIMO, qualidade: PERFIL.qualidadeGaleria }),
            'Permita acesso às fotos para enviar imagens para a galeria.',
            FALHA_ADICIONAR,
          );
          // A picker closed without a choice becomes an empty list, and the false below means
          // there is nothing to send.
          imagens = escolhidas?.filter(({ uri }) => uri) ?? [];
          return imagens.length > 0;
        },
        chamar: () => adicionar(imagens),
        sucesso: (relato) => relato,
        falha: FALHA_ADICIONAR,
        conferirEm: 'as fotos cadastradas',
      });
    },
    // The new state is the opposite of the photo as it was shown, not as read again: pressing on a
    // visible photo hides it even if it was hidden elsewhere meanwhile.
    alternarFotoGaleriaLanding: (foto: FotoLanding) =>
      mudar(
        foto,
        () => ({ ativa: !fotoAtiva(foto) }),
        'Erro ao atualizar foto',
        'Não foi possível atualizar a foto.',
      ),
    // Counts from the order just read, so from 3 a step of -1 gives 2. The lowest is 1, where a
    // further -1 changes nothing.
    moverFotoGaleriaLanding: (foto: FotoLanding, passo: -1 | 1) =>
      mudar(
        foto,
        (agora) => ({ ordem: Math.max(1, ordemDe(agora) + passo) }),
        'Erro ao ordenar foto',
        'Não foi possível reordenar a foto.',
      ),
    excluirFoto: (foto: FotoLanding) =>
      acoes.executar(foto.id, {
        confirmar: {
          titulo: 'Remover foto',
          mensagem: 'Deseja remover esta foto da galeria da página pública?',
          textoConfirmar: 'Remover',
          exclui: true,
        },
        // No comparison is given to conferirNaLista, unlike in mudar: a deletion has no fields to
        // match.
        chamar: () =>
          enviarUmaVez(
            () => excluirLandingFotoAdminMobile(acesso!.slug, acesso!.token, foto.id),
            conferirNaLista(foto.id, () => listarLandingFotosAdminMobile(acesso!.slug, acesso!.token)),
          ),
        sucesso: { titulo: 'Foto removida', mensagem: 'A foto foi removida da galeria.' },
        falha: { titulo: 'Erro ao remover', mensagem: 'Não foi possível remover a foto.' },
      }),
  };
}

export type Galeria = ReturnType<typeof useGaleria>;

/*
 * Uploads, replaces and removes the pictures of the hero and of the about and contact sections. A
 * hero picture is just an address in the configuration, and for the computer also in the theme; a
 * section's is a photo record that the configuration points to. That is why sections go through
 * the shared photo list, link or unlink first and delete afterwards. Actions run under 'landing-'
 * plus the picture's name, so each picture has its own busy state.
 */
import { useRef } from 'react';

import { perfisFoto, type PerfilFoto } from '@/components/foto/perfis';
import { useAcoesPainel, type Relato } from '@/components/tela/useAcoesPainel';
import { escolherImagem, type ImagemEscolhida } from '@/lib/device/imagens';
import { textoFalha } from '@/lib/falhas';
import {
  atualizarLandingFotoAdminMobile,
  criarLandingFotoAdminMobile,
  excluirLandingFotoAdminMobile,
  type FotoLanding,
} from '@/services/admin/landing';
import { resolverUrlArquivo } from '@/services/configuracoes';
import { gerarHeroMobileAutomaticoMobile } from '@/services/configuracoesUpload';
import type { AcessoPainel } from '@/services/sessao/guardaPainel';

import { ligarImagem } from './configuracao';
import { abrirGaleria, enviarFotoLanding } from './enviarFoto';
import { encontrarFotoInternaLanding, maiorOrdem, ordemDe, servePara } from './fotos';
import { SECOES_IMAGEM, type ChaveSecaoImagem } from './secoesImagem';
import type { RegistrosLanding } from './useRegistrosLanding';

export type TipoHero = 'web' | 'mobile';

const PERFIS_HERO = { web: perfisFoto.landingWeb, mobile: perfisFoto.landingMobile } as const;

/** The pictures of the hero and of the two sections. Each is written at once, and changes nothing but its own. */
export function useImagensLanding(
  acesso: AcessoPainel | null,
  { config, fotos, gravarConfig, gravarTema }: RegistrosLanding,
  recarregar: () => Promise<boolean>,
) {
  const acoes = useAcoesPainel({
    recarregar,
    carregadoEm: fotos.carregadoEm,
    avisar: () => undefined,
  });
  /** Counts the phone's own hero pictures as they are saved. */
  const doCelular = useRef(0);

  async function trocarHero(tipo: TipoHero, imagem: ImagemEscolhida): Promise<Relato> {
    // Noted before the first wait. If it is 2 here and a phone picture is saved during the upload,
    // it becomes 3, and temPropria sees the difference.
    const antes = doCelular.current;
    const url = await enviarFotoLanding(acesso!, imagem, PERFIS_HERO[tipo]);
    if (tipo === 'mobile') {
      await gravarConfig({ hero_visual_modo: 'png', hero_mobile_url: url });
      // Counted after the write, so a phone picture that failed to save doesn't hold back a
      // generated one.
      doCelular.current++;
      return { titulo: 'Hero mobile atualizado', mensagem: 'A arte do celular foi substituída manualmente.' };
    }

    let gerada: { hero_mobile_url: string } | undefined;
    let nota = '';
    try {
      // A failure here is caught: the computer's picture is already uploaded and is still saved,
      // and the result becomes a warning with the reason.
      const hero_mobile_url = await gerarHeroMobileAutomaticoMobile(acesso!.slug, acesso!.token, url);
      gerada = { hero_mobile_url };
    } catch (falha) {
      nota = ` Não foi possível gerar a do celular (${textoFalha(falha, 'erro')}); ela pode ser trocada manualmente.`;
    }
    // One that was chosen for the phone meanwhile stays.
    const temPropria = () => doCelular.current !== antes;
    // A function, so that temPropria is asked when gravarConfig calls it, not when the call is set
    // up. Spreading false or undefined adds nothing, so hero_mobile_url is then left out and keeps
    // its value.
    await gravarConfig(() => ({ hero_visual_modo: 'png', hero_png_url: url, ...(!temPropria() && gerada) }));
    await gravarTema({ hero_bg_url: url });
    // With a phone picture of the user's own in place, a failed generation no longer matters.
    if (temPropria()) nota = '';
    const tambem = temPropria()
      ? '; a do celular continua a que você escolheu'
      : gerada
        ? ' e a do celular foi gerada automaticamente'
        : '';
    return {
      tipo: nota ? 'warning' : 'success',
      titulo: 'Hero atualizado',
      mensagem: `A imagem do computador foi salva${tambem}.${nota}`,
    };
  }

  // A function, because the list changes between the steps below and each must see the current
  // one.
  const lista = () => fotos.atual()?.lista ?? [];
  const fotoDa = (secao: ChaveSecaoImagem) => {
    const { campos, finalidade } = SECOES_IMAGEM[secao];
    return encontrarFotoInternaLanding(lista(), config.atual()?.[campos.fotoId], finalidade);
  };
  /** A gallery photo that the section only borrows is never changed nor deleted. */
  const propriaDa = (secao: ChaveSecaoImagem) => {
    // May be a photo of the gallery that the configuration points to by id; the check of
    // finalidade below tells it from the section's own.
    const foto = fotoDa(secao);
    return foto && servePara(foto, SECOES_IMAGEM[secao].finalidade) ? foto : undefined;
  };
  const excluir = (id: number) => excluirLandingFotoAdminMobile(acesso!.slug, acesso!.token, id);

  /** What the section had before its picture of now. */
  async function limparAntigas(secao: ChaveSecaoImagem, menos?: number) {
    const { finalidade } = SECOES_IMAGEM[secao];
    // Without menos, each photo of this purpose goes. The filter is done before the first
    // deletion, and one that fails is only logged, so it stops neither the others nor the action
    // that called.
    for (const { id } of lista().filter((foto) => servePara(foto, finalidade) && foto.id !== menos)) {
      await excluir(id).catch((falha) =>
        console.warn(
          '[LANDING_INTERNA] Não foi possível limpar duplicado antigo:',
          secao,
          id,
          textoFalha(falha),
        ),
      );
    }
  }

  async function trocarSecao(secao: ChaveSecaoImagem, imagem: ImagemEscolhida): Promise<Relato> {
    const { perfil, finalidade, foto: textos } = SECOES_IMAGEM[secao];
    const enviada = await enviarFotoLanding(acesso!, imagem, perfil);

    // Decides only the wording of the result. Whether a record is updated or created depends on
    // propria, so a borrowed gallery photo counts as replaced but isn't written to.
    const anterior = fotoDa(secao);
    const propria = propriaDa(secao);
    // An own photo keeps its place. With none, or with order 0, it goes last: after a highest
    // order of 7 it gets 8.
    const ordem = (propria && ordemDe(propria)) || maiorOrdem(lista()) + 1;
    const corpo = { ...textos, imagem_url: enviada, tipo: 'outro', finalidade, ativa: true, ordem };
    const { slug, token } = acesso!;
    const resposta = propria
      ? await atualizarLandingFotoAdminMobile(slug, token, propria.id, corpo)
      : await criarLandingFotoAdminMobile(slug, token, corpo);
    const salva = resposta.foto ?? resposta.data ?? resposta;
    // An update whose answer has no id falls back on the id it was sent to; a creation has no such
    // fallback.
    const id = Number(salva.id ?? propria?.id);
    // NaN and 0 both end here, before the configuration is touched and before older pictures are
    // deleted.
    if (!id) {
      throw new Error('A imagem foi enviada, mas o vínculo com a seção não pôde ser confirmado.');
    }
    const url = resolverUrlArquivo(salva.imagem_url || enviada);
    const nova: FotoLanding = { ...corpo, id, imagem_url: url };
    // Taking out the same id first keeps an updated photo from being listed twice.
    fotos.trocar({ lista: [...lista().filter((foto) => foto.id !== id), nova] });
    // Linked before the cleaning, so a failed write leaves the older pictures undeleted and the
    // configuration never points to one just removed.
    await gravarConfig(ligarImagem(secao, { id, url }));
    await limparAntigas(secao, id);
    return {
      titulo: anterior ? 'Imagem substituída' : 'Imagem adicionada',
      mensagem: `${textos.titulo} foi salva. A imagem antiga, quando não é usada em outro lugar, é removida do servidor.`,
    };
  }

  async function tirarDaSecao(secao: ChaveSecaoImagem) {
    const { origem, fotoId, mostrar, urls } = SECOES_IMAGEM[secao].campos;
    // Looked up before the unlinking, since the search uses the photo id that the next step
    // clears.
    const propria = propriaDa(secao);
    // The result is kept for its earlier values, which are written back if the photo turns out not
    // to be deleted.
    const antes = await gravarConfig(ligarImagem(secao, null));
    if (propria) {
      await excluir(propria.id).catch(async (falha: unknown) => {
        // The answer may have been lost after the work: only a picture that is still there is shown again.
        const aindaLa = () => lista().some(({ id }) => id === propria.id);
        // When this read fails too, the list already held decides.
        await fotos.lerAgora().catch(() => undefined);
        // Gone from the list, so the deletion counts as done and its error is dropped.
        if (!aindaLa()) return;
        const campos = [origem, fotoId, mostrar, ...urls] as const;
        // Asked again when the change is made: if the photo has vanished by then, the empty object
        // changes nothing. A failure to restore is ignored in favour of the original error.
        await gravarConfig(() =>
          aindaLa() ? Object.fromEntries(campos.map((campo) => [campo, antes[campo]])) : {},
        ).catch(() => undefined);
        if (aindaLa()) throw falha;
      });
    }
    // The own photo was dealt with above, so only its leftovers are deleted here.
    await limparAntigas(secao, propria?.id);
  }

  /** Picks a picture, and only then writes. */
  function adicionar(
    qual: TipoHero | ChaveSecaoImagem,
    { recorte, qualidadeGaleria }: PerfilFoto,
    /** "a imagem", or what else it is called. */
    aImagem: string,
    trocar: (imagem: ImagemEscolhida) => Promise<Relato>,
    recarrega?: false,
  ) {
    // Filled by confirmar and read by chamar, which relies on confirmar having returned true for
    // its non-null assertion.
    let imagem: ImagemEscolhida | null = null;
    const falha = { titulo: 'Erro ao adicionar imagem', mensagem: `Não foi possível enviar ${aImagem}.` };
    return acoes.executar(`landing-${qual}`, {
      nome: 'enviar',
      confirmar: async () => {
        imagem = await abrirGaleria(
          () => escolherImagem({ recorte, qualidade: qualidadeGaleria }),
          `Permita acesso às fotos para enviar ${aImagem}.`,
          falha,
        );
        return Boolean(imagem?.uri);
      },
      chamar: () => trocar(imagem!),
      sucesso: (relato) => relato,
      falha,
      recarrega,
    });
  }

  return {
    /** "enviar" or "remover" while that is under way: only the picture's own keys rest. */
    andamento: (imagem: TipoHero | ChaveSecaoImagem) => acoes.qual(`landing-${imagem}`),
    // The false is for recarrega: a hero picture changes no photo record, so the list needn't be
    // read again.
    adicionarImagemHeroLanding: (tipo: TipoHero) =>
      adicionar(tipo, PERFIS_HERO[tipo], 'a imagem do Hero', (imagem) => trocarHero(tipo, imagem), false),
    removerImagemHeroLanding: (tipo: TipoHero) =>
      acoes.executar(`landing-${tipo}`, {
        nome: 'remover',
        // Removing the computer's picture also sets the mode to 'nenhuma'; removing the phone's
        // clears its address and leaves the mode alone.
        chamar: () =>
          gravarConfig(
            tipo === 'web' ? { hero_visual_modo: 'nenhuma', hero_png_url: '' } : { hero_mobile_url: '' },
          ),
        falha: { titulo: 'Erro ao remover imagem', mensagem: 'Não foi possível remover a imagem do Hero.' },
        recarrega: false,
      }),
    // recarrega is left undefined here, unlike for the hero, because these actions do change the
    // photo list.
    adicionarImagemSecaoLanding: (secao: ChaveSecaoImagem) =>
      adicionar(secao, SECOES_IMAGEM[secao].perfil, 'a imagem', (imagem) => trocarSecao(secao, imagem)),
    removerImagemSecaoLanding: (secao: ChaveSecaoImagem) =>
      acoes.executar(`landing-${secao}`, {
        nome: 'remover',
        chamar: () => tirarDaSecao(secao),
        sucesso: {
          titulo: 'Imagem removida',
          mensagem: `${SECOES_IMAGEM[secao].foto.titulo} foi removida da landing e o arquivo órfão foi limpo do servidor.`,
        },
        falha: {
          titulo: 'Erro ao remover imagem',
          mensagem: 'Não foi possível remover a imagem da seção.',
        },
      }),
  };
}

export type ImagensLanding = ReturnType<typeof useImagensLanding>;

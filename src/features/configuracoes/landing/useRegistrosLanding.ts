import { useEffect, useRef } from 'react';

import { iguais } from '@/lib/iguais';
import {
  atualizarLandingConfigAdminMobile,
  atualizarLandingTemaAdminMobile,
  buscarLandingConfigAdminMobile,
  buscarLandingTemaAdminMobile,
  listarLandingFotosAdminMobile,
} from '@/services/admin/landing';
import type { AcessoPainel } from '@/services/sessao/guardaPainel';

import { participar, type Parte } from '../salvar';
import { useRegistro } from '../useRegistro';
import {
  lerConfiguracaoLanding,
  montarLandingConfigPayload,
  previasDasSecoes,
  type ConfiguracaoEditada,
} from './configuracao';
import { carregarPreviewSecoesLandingLocal, salvarPreviewSecoesLandingLocal } from './lembradas';
import { lerTemaLanding, montarPayloadLandingTemaApp, type CoresDiduramento, type TemaEditado } from './tema';

const falha = 'Erro ao carregar configurações.';
const NENHUMA = { sobre: '', contato: '' };

/** Writes of the same record, one after the other: each begins with what the one before it has left. */
function useFila() {
  const ultima = useRef<Promise<unknown>>(Promise.resolve());
  return <T>(acao: () => Promise<T>): Promise<T> => {
    const vez = ultima.current.then(acao);
    ultima.current = vez.catch(() => undefined);
    return vez;
  };
}

/** The records of the company's public page, and how they are written without harming each other. */
export function useRegistrosLanding(acesso: AcessoPainel | null, coresDiduramento: () => CoresDiduramento) {
  const emOrdem = useFila();
  const tema = useRegistro({
    nome: 'landing-tema',
    acesso,
    falha,
    ler: async (slug, token) => lerTemaLanding(await buscarLandingTemaAdminMobile(slug, token)),
  });
  const config = useRegistro({
    nome: 'landing-config',
    acesso,
    falha,
    ler: async (slug, token) => lerConfiguracaoLanding(await buscarLandingConfigAdminMobile(slug, token)),
  });
  const fotos = useRegistro({
    nome: 'landing-fotos',
    acesso,
    falha,
    ler: async (slug, token) => {
      const [lista, lembradas] = await Promise.all([
        listarLandingFotosAdminMobile(slug, token),
        carregarPreviewSecoesLandingLocal(slug),
      ]);
      return { lista, lembradas };
    },
  });

  /** What the sections show with these settings. */
  const previasDe = (configuracao: ConfiguracaoEditada, lidas: typeof fotos.dados) =>
    previasDasSecoes(configuracao, lidas?.lista ?? [], lidas?.lembradas ?? NENHUMA);
  const enviarTema = (dados: TemaEditado) =>
    atualizarLandingTemaAdminMobile(
      acesso!.slug,
      acesso!.token,
      montarPayloadLandingTemaApp(dados, coresDiduramento()),
    );

  /**
   * The settings name photos: which one a section shows is known only by the photos of now. Never read, they keep
   * nothing from being saved: the settings have the pictures' addresses.
   */
  const lerFotos = async () => fotos.atual() && fotos.lerAgora();
  const lerConfig = () => Promise.all([config.lerAgora(), lerFotos()]);
  /** Writes the settings just read with these fields changed; gives them as they were before. */
  async function enviarConfig(campos: Partial<ConfiguracaoEditada>): Promise<ConfiguracaoEditada> {
    const antes = config.atual()!;
    const nova = { ...antes, ...campos };
    await atualizarLandingConfigAdminMobile(
      acesso!.slug,
      acesso!.token,
      montarLandingConfigPayload(nova, previasDe(nova, fotos.atual())),
    );
    config.trocar(campos);
    return antes;
  }
  /** One write after the other: pictures that are sent at once don't lose each other. A function decides at its turn. */
  const gravarConfig = (campos: Partial<ConfiguracaoEditada> | (() => Partial<ConfiguracaoEditada>)) =>
    emOrdem(async () => {
      await lerConfig();
      return enviarConfig(typeof campos === 'function' ? campos() : campos);
    });
  /** The same for the look, in the form of a save: what was edited until now goes with it. */
  const gravarTema = (campos: Partial<TemaEditado>) =>
    emOrdem(async () => {
      const marca = tema.marcar();
      await enviarTema({ ...(await marca.sobreAgora()), ...campos });
      marca.assentar();
      tema.trocar(campos);
    });

  const previas = config.dados && fotos.dados ? previasDe(config.dados, fotos.dados) : null;
  const slug = acesso?.slug ?? '';
  const aLembrar = previas && !iguais(previas, fotos.dados?.lembradas) ? JSON.stringify(previas) : null;
  useEffect(() => {
    if (aLembrar) void salvarPreviewSecoesLandingLocal(slug, JSON.parse(aLembrar));
  }, [slug, aLembrar]);

  const partes: Parte[] = [
    participar(tema, {
      enviar: (dados) =>
        emOrdem(() => {
          // A hero picture that was sent meanwhile is newer than what the save began with.
          const { hero_bg_url } = tema.atual() ?? dados;
          return enviarTema({ ...dados, hero_bg_url });
        }),
    }),
    participar(config, { lerTambem: lerFotos, enviar: () => emOrdem(() => enviarConfig({})) }),
  ];
  return { tema, config, fotos, partes, previas, gravarConfig, gravarTema };
}

export type RegistrosLanding = ReturnType<typeof useRegistrosLanding>;

import { useEffect, useRef, useState } from 'react';

import { apagarCopia } from '@/lib/device/envio';
import { ErroAcessoFotos, escolherImagens } from '@/lib/device/imagens';

import { semResposta } from '@/services/nucleo/moduloApi';

import { fotosDeEnderecos, juntarFotos, moverFoto, type FotoGaleria } from './galeria';
import type { PerfilFoto } from './perfis';
import { prepararFoto, type FotoPreparada } from './preparar';
import { executarUploadFotoComRetry } from './repetir';

interface Opcoes {
  /** Whose pictures these are; another value starts with its own `iniciais`. */
  rascunho: string | number;
  iniciais: readonly (string | null | undefined)[];
  limite: number;
  perfil: PerfilFoto;
  enviar: (foto: FotoPreparada) => Promise<string | { url: string }>;
  /** Pictures that were sent for a save that then failed. */
  descartar?: (urls: string[]) => Promise<unknown>;
  textoSemEndereco: string;
}

/** What came of a look into the phone's gallery. */
type EscolhaGaleria =
  { resultado: 'desistiu' | 'cheia' | 'semAcesso' | 'falhou' } | { resultado: 'escolhidas'; quantas: number };

/** Several pictures of one draft, in order. The new ones wait on the phone for the save. */
export function useGaleriaFotos({ rascunho, iniciais, limite, ...opcoes }: Opcoes) {
  const abrir = () => ({ rascunho, fotos: fotosDeEnderecos(iniciais, limite) as readonly FotoGaleria[] });
  const [aberta, setAberta] = useState(abrir);
  if (aberta.rascunho !== rascunho) setAberta(abrir());
  const [enviando, setEnviando] = useState<string | null>(null);
  const abrindo = useRef(false);
  const { fotos } = aberta;
  /** What was just picked, until it stands among `fotos`: a save that begins meanwhile takes it along. */
  const escolhidas = useRef<Promise<readonly FotoPreparada[]> | null>(null);
  const levadas = useRef(false);
  useEffect(() => {
    if (!abrindo.current) escolhidas.current = null;
  }, [fotos]);

  // The phone's copies of pictures go with their draft.
  const copias = useRef(new Set<string>());
  useEffect(() => {
    const { current } = copias;
    return () => {
      current.forEach(apagarCopia);
      current.clear();
    };
  }, [rascunho]);

  /** Changes the list of this draft alone, whichever is open by then. */
  const mudar = (mudanca: (fotos: readonly FotoGaleria[]) => readonly FotoGaleria[]) =>
    setAberta((agora) => (agora.rascunho === rascunho ? { ...agora, fotos: mudanca(agora.fotos) } : agora));

  async function prepararEscolhidas(vagas: number): Promise<readonly FotoPreparada[]> {
    const imagens = await escolherImagens({ limite: vagas, qualidade: opcoes.perfil.qualidadeGaleria });
    const novas: FotoPreparada[] = [];
    for (const imagem of imagens) {
      if (!imagem.uri?.trim()) continue;
      copias.current.add(imagem.uri);
      const nova = await prepararFoto(imagem, opcoes.perfil);
      copias.current.add(nova.uri);
      novas.push(nova);
    }
    return novas;
  }

  async function escolher(): Promise<EscolhaGaleria> {
    if (abrindo.current) return { resultado: 'desistiu' };
    const vagas = limite - fotos.length;
    if (vagas <= 0) return { resultado: 'cheia' };
    abrindo.current = true;
    try {
      const novas = await (escolhidas.current = prepararEscolhidas(vagas));
      const quantas = juntarFotos(fotos, novas, limite).length - fotos.length;
      mudar((agora) => juntarFotos(agora, novas, limite));
      return quantas > 0 && !levadas.current
        ? { resultado: 'escolhidas', quantas }
        : { resultado: 'desistiu' };
    } catch (falha) {
      return { resultado: falha instanceof ErroAcessoFotos ? 'semAcesso' : 'falhou' };
    } finally {
      abrindo.current = false;
    }
  }

  /** Sends the new pictures one after another, then saves the record with all addresses in order. */
  async function gravar<T>(acao: (urls: string[]) => Promise<T>): Promise<T> {
    const enviadas: string[] = [];
    const urls: string[] = [];
    levadas.current = true;
    const novas = (await escolhidas.current?.catch(() => undefined)) ?? [];
    levadas.current = false;
    try {
      for (const { url, pendente } of juntarFotos(fotos, novas, limite)) {
        let endereco = url;
        if (pendente) {
          setEnviando(url);
          const resposta = await executarUploadFotoComRetry(
            () => opcoes.enviar(pendente),
            opcoes.perfil.tentativas,
          );
          endereco = String((typeof resposta === 'string' ? resposta : resposta?.url) ?? '').trim();
          if (!endereco) throw new Error(opcoes.textoSemEndereco);
          enviadas.push(endereco);
        }
        if (!urls.includes(endereco)) urls.push(endereco);
      }
      setEnviando(null);
      const resultado = await acao(urls).catch((falha: unknown) => {
        // The record may have been saved all the same, and then shows them.
        if (semResposta(falha)) enviadas.length = 0;
        throw falha;
      });
      mudar(() => fotosDeEnderecos(urls, limite));
      return resultado;
    } catch (falha) {
      // They stay pending here: the next save sends them again.
      if (enviadas.length > 0) void opcoes.descartar?.(enviadas).catch(() => undefined);
      throw falha;
    } finally {
      setEnviando(null);
    }
  }

  return {
    fotos,
    pendentes: fotos.filter(({ pendente }) => pendente).length,
    /** The `url` of the picture on its way, or null. */
    enviando,
    escolher,
    gravar,
    mover: (de: number, para: number) => mudar((agora) => moverFoto(agora, de, para)),
    usarComoCapa: (indice: number) => mudar((agora) => moverFoto(agora, indice, 0)),
    remover: (url: string) => mudar((agora) => agora.filter((foto) => foto.url !== url)),
    esvaziar: () => mudar(() => []),
  };
}

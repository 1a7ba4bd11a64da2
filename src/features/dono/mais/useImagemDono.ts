import type { PerfilFoto } from '@/components/foto/perfis';
import { useFoto } from '@/components/foto/useFoto';
import { urlPublica } from '@/services/dono/chamada';
import { enviarImagemDono } from '@/services/dono/conteudo';
import { dialogos } from '@/ui/dialogos/dialogos';

import { useDono } from '../contexto';
import { comSessao } from '../sessao';

const erro = (texto: string) => dialogos.toast({ tipo: 'error', texto });

/** The picture of what the owner publishes: sent as soon as it is picked. `endereco` is what its record keeps. */
export function useImagemDono(inicial: string | null | undefined, recorte?: [number, number]) {
  const { token } = useDono();
  const perfil: PerfilFoto = { recorte, qualidadeGaleria: 0.8, tentativas: 1 };
  const visivel = urlPublica(inicial);
  const foto = useFoto({
    rascunho: 'aberto',
    inicial: visivel,
    perfil,
    quando: 'escolher',
    enviar: ({ uri, type }) => comSessao(token, () => enviarImagemDono(token, uri, type)),
    aoAvisar: (aviso, detalhe) => {
      if (aviso === 'semAcesso') erro('Permita o acesso às fotos para escolher a imagem.');
      if (aviso === 'falhou' || aviso === 'invalida') erro(detalhe || 'Erro ao enviar a imagem.');
    },
  });
  // One that wasn't touched goes back as it came.
  return { foto, endereco: foto.url === visivel ? (inicial ?? '') : foto.url };
}

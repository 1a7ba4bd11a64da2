import { useRef } from 'react';

import { perfisFoto } from '@/components/foto/perfis';
import { useFoto } from '@/components/foto/useFoto';
import { resolverUrlArquivo } from '@/services/configuracoes';
import { uploadImagemConfiguracaoMobile } from '@/services/configuracoesUpload';
import { dialogos } from '@/ui/dialogos';

import type { Configuracoes } from '../useConfiguracoes';

const AVISO_TENTATIVAS =
  'Tentamos enviar a imagem 3 vezes. Se continuar acontecendo, teste uma imagem menor ou verifique os logs do servidor.';

/** Counts the uploads as they begin: a section closed and opened again may have two on their way. */
const comecados = { logo: 0, capa: 0 };

/** The company's logo or cover: sent as soon as it is picked, recorded by the next save. */
export function useImagemEmpresa({ acesso, empresa }: Configuracoes, qual: 'logo' | 'capa') {
  const campo = `${qual}_url` as const;
  const { registro } = empresa;
  const vez = useRef(0);
  const foto = useFoto({
    rascunho: qual,
    inicial: resolverUrlArquivo(registro.dados?.[campo]),
    perfil: perfisFoto[qual],
    quando: 'escolher',
    textoSemEndereco: 'O servidor não retornou a URL da imagem.',
    enviar: async ({ uri, type }) => {
      const tipo = `empresa-${qual}` as const;
      const { url } = await uploadImagemConfiguracaoMobile(acesso!.slug, acesso!.token, tipo, uri, type);
      // Also when the section was closed meanwhile, but never over a newer picture.
      if (vez.current === comecados[qual]) registro.mudar({ [campo]: url });
      return url;
    },
    aoAvisar: (aviso, detalhe) => {
      if (aviso === 'enviando') {
        vez.current = ++comecados[qual];
      } else if (aviso === 'semAcesso') {
        void dialogos.avisar({
          tipo: 'warning',
          titulo: 'Permissão necessária',
          mensagem: 'Permita acesso às fotos para enviar a imagem.',
        });
      } else if (aviso === 'enviada') {
        void dialogos.avisar({
          tipo: 'success',
          titulo: 'Imagem enviada',
          mensagem: 'Clique em salvar para gravar a alteração na empresa.',
        });
      } else if (aviso === 'falhou' || aviso === 'invalida') {
        void dialogos.avisar({
          tipo: 'error',
          titulo: 'Erro ao enviar imagem',
          mensagem: `${detalhe || 'Não foi possível enviar a imagem.'}\n\n${AVISO_TENTATIVAS}`,
        });
      }
    },
  });
  return {
    foto,
    remover: () => {
      comecados[qual]++;
      void foto.remover();
      registro.mudar({ [campo]: '' });
    },
  };
}

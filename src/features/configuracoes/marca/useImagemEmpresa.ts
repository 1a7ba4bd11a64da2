/*
 * Joins one picture of the company to its upload and to the unsaved record. useFoto sends it
 * through enviar; aoEnviar gives the running upload to imagens, which writes the address into the
 * record when it arrives. As imagens comes with config and isn't made by this hook, an upload can
 * outlive the open section.
 */
import { useState } from 'react';

import { perfisFoto } from '@/components/foto/perfis';
import { useFoto } from '@/components/foto/useFoto';
import { resolverUrlArquivo } from '@/services/configuracoes';
import { uploadImagemConfiguracaoMobile } from '@/services/configuracoesUpload';
import { dialogos } from '@/ui/dialogos/dialogos';

import type { Configuracoes } from '../useConfiguracoes';

const AVISO_TENTATIVAS =
  'Tentamos enviar a imagem 3 vezes. Se continuar acontecendo, teste uma imagem menor ou verifique os logs do servidor.';

/** The company's logo or cover: sent as soon as it is picked, recorded by the next save. */
export function useImagemEmpresa({ acesso, empresa }: Configuracoes, qual: 'logo' | 'capa') {
  const campo = `${qual}_url` as const;
  const { registro, imagens } = empresa;
  // One that was sent before the section was closed and opened again shows when it arrives.
  const [jaACaminho] = useState(() => imagens.aCaminho(campo));
  // With an upload already on its way the draft's key holds the address, so 'logo /velha.jpg'
  // becomes 'logo /nova.jpg' on arrival and the new picture is taken up. Otherwise the key stays
  // 'logo'.
  const foto = useFoto({
    rascunho: jaACaminho ? `${qual} ${registro.dados?.[campo]}` : qual,
    inicial: resolverUrlArquivo(registro.dados?.[campo]),
    perfil: perfisFoto[qual],
    quando: 'escolher',
    textoSemEndereco: 'O servidor não retornou a URL da imagem.',
    enviar: async ({ uri, type }) => {
      const tipo = `empresa-${qual}` as const;
      const { url } = await uploadImagemConfiguracaoMobile(acesso!.slug, acesso!.token, tipo, uri, type);
      return url;
    },
    aoEnviar: (envio) => imagens.acompanhar(campo, envio, registro.mudar),
    aoAvisar: (aviso, detalhe) => {
      if (aviso === 'semAcesso') {
        void dialogos.avisar({
          tipo: 'warning',
          titulo: 'Permissão necessária',
          mensagem: 'Permita acesso às fotos para enviar a imagem.',
        });
      } else if (aviso === 'enviada' && !imagens.aguardadas()) {
        // Not said while a save is waiting for the pictures: it records this one itself, so nobody
        // has to save again.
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
      // Comes first: an upload still running then finds itself forgotten and drops its address,
      // which would otherwise overwrite the emptied field.
      imagens.esquecer(campo);
      void foto.remover();
      registro.mudar({ [campo]: '' });
    },
  };
}

import { useState } from 'react';

import { iniciais } from '@/lib/texto';
import { resolverUrlArquivo } from '@/services/configuracoes';

import { sanitizarCorHex } from '../cores';
import { COR_PRIMARIA_PADRAO, COR_SECUNDARIA_PADRAO } from '../tabelas';
import type { Configuracoes } from '../useConfiguracoes';

/** The typed colour; while it is only half typed, the last one that was one. */
function useCorDigitada(texto: string, padrao: string): string {
  const [ultima, setUltima] = useState(() => sanitizarCorHex(texto, padrao));
  const cor = sanitizarCorHex(texto, ultima);
  if (cor !== ultima) setUltima(cor);
  return cor;
}

/** The booking page's top as the section's edits make it. */
export function useMarca({ empresa }: Configuracoes) {
  const { dados } = empresa.registro;
  const nome = dados?.nome.trim() || 'Sua empresa';
  return {
    nome,
    iniciais: iniciais(nome, { vazio: 'SE' }),
    segmento: empresa.segmento?.nome || 'Tipo de negócio',
    texto:
      dados?.texto_boas_vindas.trim() || 'Agende seu horário com nossa equipe de forma rápida e simples.',
    logo: resolverUrlArquivo(dados?.logo_url),
    capa: resolverUrlArquivo(dados?.capa_url),
    destaque: useCorDigitada(dados?.cor_primaria ?? '', COR_PRIMARIA_PADRAO),
    fundo: useCorDigitada(dados?.cor_secundaria ?? '', COR_SECUNDARIA_PADRAO),
  };
}

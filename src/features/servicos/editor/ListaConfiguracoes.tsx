/*
 * Turns the draft's configurations into rows and works out what depends on a row's place: whether
 * it is open, whether it is last and whether a line separates it from the one above. It keeps no
 * state; the index serves as key and as the address that rows send with their changes.
 */
import type { Dispatch } from 'react';
import { View } from 'react-native';

import { Cartao } from '@/ui/pagina/Cartao';
import { Texto } from '@/ui/Texto';

import { nomeDaCombinacao, type ConfiguracaoRascunho } from './configuracoes';
import type { GrupoRascunho } from './grupos';
import { LinhaConfiguracao } from './LinhaConfiguracao';
import { Numero } from './Numero';
import type { EdicaoServico } from './rascunho';

interface Props {
  configuracoes: readonly ConfiguracaoRascunho[];
  /**
   * Needed for a configuration whose own name is blank: its options are looked up here, and one
   * that is gone reads "Opção", as in "Curto + Opção".
   */
  grupos: readonly GrupoRascunho[];
  /** The one whose fields show. */
  aberta: number | null;
  /**
   * Passed on unwrapped, so that its identity stays the same for the memoized rows.
   */
  editar: Dispatch<EdicaoServico>;
}

/** The price list: a row for each combination, one of them open. */
export function ListaConfiguracoes({ configuracoes, grupos, aberta, editar }: Props) {
  return (
    <Cartao style={{ paddingBottom: 6 }}>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
        <Texto papel="tituloCartao" titulo>
          Configurações e preços
        </Texto>
        <Numero valor={configuracoes.length} destaque />
      </View>
      <Texto papel="apoio" style={{ marginBottom: 6 }}>
        Informe o preço final e a duração de cada combinação.
      </Texto>
      {configuracoes.map((configuracao, i) => (
        <LinhaConfiguracao
          key={i}
          configuracao={configuracao}
          nome={configuracao.nome.trim() || nomeDaCombinacao(configuracao.opcoes, grupos)}
          posicao={i}
          aberta={i === aberta}
          semLinha={i === 0 || i === aberta || i - 1 === aberta}
          ultima={i === configuracoes.length - 1}
          editar={editar}
        />
      ))}
    </Cartao>
  );
}

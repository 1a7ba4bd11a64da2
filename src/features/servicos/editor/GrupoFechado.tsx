/*
 * Sums up an option group in one row: its number, rules, name and options. Nothing is edited here;
 * the two keys only call back, and Personalizacoes then opens the group or takes it out of the
 * draft.
 */
import { StyleSheet, View } from 'react-native';

import { Petala } from '@/ui/Petala';
import { Tecla } from '@/ui/teclas/Tecla';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import type { GrupoRascunho } from './grupos';

interface Props {
  grupo: GrupoRascunho;
  /**
   * Counted from zero and shown with one added: position 0 reads "Personalização 1", in the keys'
   * labels too.
   */
  posicao: number;
  aoAbrir: () => void;
  aoExcluir: () => void;
}

/** An option group as it reads, while another one is being worked on. */
export function GrupoFechado({ grupo, posicao, aoAbrir, aoExcluir }: Props) {
  const titulo = `Personalização ${posicao + 1}`;
  // Entries that don't apply are false and get filtered out before the join: a required, active,
  // single-choice group in first place reads "Personalização 1 · Obrigatória".
  const regras = [
    titulo,
    grupo.obrigatorio ? 'Obrigatória' : 'Opcional',
    grupo.selecao_multipla && 'Várias escolhas',
    !grupo.ativo && 'Inativa',
  ];
  // Drops options with blank names but keeps inactive ones, unlike opcoesUsaveis, so an option
  // listed here may still take no part in the combinations.
  const opcoes = grupo.opcoes.map(({ nome }) => nome.trim()).filter(Boolean);
  return (
    <View style={estilos.linha}>
      <Petala tamanho={36} fundo={cores.quieto}>
        <Texto papel="nome">{posicao + 1}</Texto>
      </Petala>
      <View style={estilos.textos}>
        <Texto papel="rotuloCampo">{regras.filter(Boolean).join(' · ')}</Texto>
        <Texto papel="tituloCartao">{grupo.nome.trim() || 'Sem nome'}</Texto>
        <Texto papel="rotuloCampo" peso={400}>
          {opcoes.join(' · ') || 'Sem opções'}
        </Texto>
      </View>
      <View style={estilos.teclas}>
        <Tecla rotulo={`Editar ${titulo}`} icone="create-outline" fundo="transparent" aoTocar={aoAbrir} />
        <Tecla
          rotulo={`Excluir ${titulo}`}
          icone="trash-outline"
          cor={cores.textoErro}
          fundo="transparent"
          aoTocar={aoExcluir}
        />
      </View>
    </View>
  );
}

const estilos = StyleSheet.create({
  linha: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 8,
    paddingLeft: 10,
    paddingRight: 2,
    borderWidth: 1,
    borderColor: cores.linha,
    borderRadius: raios.campo,
  },
  textos: { flex: 1, minWidth: 0 },
  teclas: { flexDirection: 'row' },
});

/*
 * Edits one option group of a customisable service: its name, description, two rules and list of
 * options. The group belongs to the parent, and a change sends up a whole new group object instead
 * of altering the one received. CartaoGrupo handles the group's own fields, and Opcoes the list
 * inside it; both report through the same aoMudar. They also share a ref to the first option's
 * field, which carries the keyboard from the group's name into the list.
 */
import { useRef, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { Botao } from '@/ui/teclas/Botao';
import { Campo, type EntradaTexto } from '@/ui/campos/Campo';
import { LadoALado } from '@/ui/pagina/LadoALado';
import { Marcador } from '@/ui/campos/Marcador';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { Petala } from '@/ui/Petala';
import { Tecla } from '@/ui/teclas/Tecla';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { acrescentarOpcao, type GrupoRascunho } from './grupos';
import { Numero } from './Numero';

/**
 * posicao counts from 0 and is shown from 1, so position 0 reads "Personalização 1". aoMudar takes
 * the complete group, not just the changed fields.
 */
interface Props {
  grupo: GrupoRascunho;
  posicao: number;
  aoMudar: (grupo: GrupoRascunho) => void;
  aoExcluir: () => void;
}

/** An option group being worked on. */
export function CartaoGrupo({ grupo, posicao, aoMudar, aoExcluir }: Props) {
  // Filled by Opcoes with the field of option 1. The name field submits without closing the
  // keyboard and then moves the focus here; with no options there is no field, and the optional
  // call does nothing.
  const primeira = useRef<EntradaTexto>(null);
  const titulo = `Personalização ${posicao + 1}`;
  // Lays the changed fields over the group of the current render, so the options and the other
  // fields stay as they were.
  const mudar = (campos: Partial<GrupoRascunho>) => aoMudar({ ...grupo, ...campos });
  return (
    <View style={estilos.poco}>
      <View style={estilos.cabeca}>
        <Petala tamanho={36}>
          <Texto papel="nome" cor={cores.destaqueHero}>
            {posicao + 1}
          </Texto>
        </Petala>
        <Texto papel="tituloCartao" style={{ flex: 1 }}>
          {titulo}
        </Texto>
        <Tecla
          rotulo={`Excluir ${titulo}`}
          icone="trash-outline"
          cor={cores.textoErro}
          fundo="transparent"
          aoTocar={aoExcluir}
          style={{ marginRight: -8 }}
        />
      </View>
      <Campo
        nome="nomeGrupo"
        rotulo="Nome"
        valor={grupo.nome}
        aoMudar={(nome) => mudar({ nome })}
        dica="Ex.: Comprimento, Material, Volume"
        autoCapitalize="sentences"
        autoFocus={posicao > 0 && grupo.nome === ''}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => primeira.current?.focus()}
      />
      <Campo
        rotulo="Descrição"
        valor={grupo.descricao}
        aoMudar={(descricao) => mudar({ descricao })}
        dica="Opcional"
      />
      <LadoALado>
        <Marcador
          texto="Obrigatória"
          marcado={grupo.obrigatorio}
          aoMudar={(obrigatorio) => mudar({ obrigatorio })}
          style={[estilos.regra, grupo.obrigatorio && estilos.ligada]}
        />
        <Marcador
          texto="Várias escolhas"
          marcado={grupo.selecao_multipla}
          aoMudar={(selecao_multipla) => mudar({ selecao_multipla })}
          style={[estilos.regra, grupo.selecao_multipla && estilos.ligada]}
        />
      </LadoALado>
      <ParteFormulario nome="opcoes" valor={grupo.opcoes} folga={7}>
        <Opcoes grupo={grupo} aoMudar={aoMudar} refPrimeira={primeira} />
      </ParteFormulario>
    </View>
  );
}

/**
 * Takes the two props straight from Props, so their types can't drift apart from the card's.
 */
interface PropsOpcoes extends Pick<Props, 'grupo' | 'aoMudar'> {
  /** Where the keyboard goes on after the group's name. */
  refPrimeira: Ref<EntradaTexto>;
}

/**
 * Options are found by uid, not by place, when they are renamed or removed. If the second of three
 * goes, the third is shown as option 2 but keeps its key, and with it its mounted field. If the
 * first goes, the next one takes over the ref, since that follows index 0.
 */
function Opcoes({ grupo, aoMudar, refPrimeira }: PropsOpcoes) {
  // An added option has an empty name, and its field takes the cursor as it mounts. Option 1 is
  // left out of this, so a group that appears with one blank option doesn't pull the cursor away
  // from its name.
  const { opcoes } = grupo;
  return (
    <View>
      <View style={estilos.cabeca}>
        <Texto papel="rotulo" style={{ flex: 1 }}>
          Opções
        </Texto>
        <Botao
          variante="link"
          icone="add"
          texto="Adicionar opção"
          aoTocar={() => aoMudar(acrescentarOpcao(grupo))}
        />
      </View>
      <View style={{ gap: 6 }}>
        {opcoes.map((opcao, i) => (
          <View key={opcao.uid} style={estilos.opcao}>
            <Numero valor={i + 1} claro />
            <Campo
              compacto
              refCampo={i === 0 ? refPrimeira : undefined}
              rotulo={`Opção ${i + 1}`}
              valor={opcao.nome}
              aoMudar={(nome) =>
                aoMudar({
                  ...grupo,
                  opcoes: opcoes.map((outra) => (outra.uid === opcao.uid ? { ...outra, nome } : outra)),
                })
              }
              dica="Ex.: Curto"
              autoCapitalize="sentences"
              // One that was just added gets the cursor.
              autoFocus={i > 0 && opcao.nome === ''}
              returnKeyType="done"
              style={{ flex: 1 }}
            />
            <Tecla
              rotulo={`Remover opção ${i + 1}`}
              icone="close"
              fundo="transparent"
              aoTocar={() => aoMudar({ ...grupo, opcoes: opcoes.filter((outra) => outra.uid !== opcao.uid) })}
              style={{ marginLeft: -6, marginRight: -8 }}
            />
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * ligada holds just colours and must come after regra in the style list to win over it. The border
 * width stays at 2 in both states, so a rule doesn't change size when it is switched.
 */
const estilos = StyleSheet.create({
  poco: {
    gap: 8,
    paddingTop: 8,
    paddingHorizontal: 10,
    paddingBottom: 12,
    borderWidth: 1,
    borderColor: cores.linha,
    borderRadius: raios.campo,
    backgroundColor: cores.fundo,
  },
  cabeca: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  regra: {
    flex: 1,
    minWidth: 0,
    minHeight: 48,
    gap: 8,
    paddingHorizontal: 10,
    borderRadius: raios.chip,
    borderWidth: 2,
    borderColor: cores.linhaChip,
    backgroundColor: cores.cartao,
  },
  ligada: { backgroundColor: cores.escolhido, borderColor: cores.linhaEscolhido },
  opcao: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});

/*
 * Puts together the fields of one automation: its parameters, the message with its variables, the
 * coupon and an example of the result. Every child reports through the same aoMudar with a partial
 * edit, so the owner of the draft has a single way in and nothing is kept here.
 */
import { StyleSheet, View } from 'react-native';

import type { Servico } from '@/services/admin/catalogo';
import {
  VARIAVEIS_AUTOMACAO,
  type PreviaRelacionamento,
  type TipoAutomacao,
} from '@/services/relacionamento';
import { BalaoConversa } from '@/ui/pagina/BalaoConversa';
import { Botao } from '@/ui/teclas/Botao';
import { CampoMensagem, comVariavel } from '@/ui/campos/CampoMensagem';
import { Gradiente } from '@/ui/Gradiente';
import { Texto } from '@/ui/Texto';

import { CupomDePresente } from './CupomDePresente';
import { Parametros } from './Parametros';
import type { AutomacaoEditada, EdicaoAutomacao } from './rascunho';

/**
 * Built once at load, since the list is fixed; each variable is its own label, so the user sees
 * exactly the text that is inserted.
 */
const VARIAVEIS = VARIAVEIS_AUTOMACAO.map((valor) => ({ label: valor, valor }));

interface Props {
  tipo: TipoAutomacao;
  automacao: AutomacaoEditada;
  servicos: readonly Servico[] | null;
  /**
   * Indexed by automation type and possibly absent. It comes from the preview and not from the
   * field above it, so typing doesn't change the example by itself.
   */
  exemplo: NonNullable<PreviaRelacionamento['exemplos']>[TipoAutomacao];
  aoMudar: (campos: EdicaoAutomacao) => void;
}

/** What an automatic message says, to whom, and what it brings along. */
export function EditorAutomacao({ tipo, automacao, servicos, exemplo, aoMudar }: Props) {
  // Inserting a variable and restoring the default are ordinary edits of mensagem: comVariavel
  // returns the whole new text, and the restore key sends mensagem_padrao in its place. Without a
  // default text there is nothing to go back to, so that key isn't drawn.
  const { mensagem, mensagem_padrao, parametros, cupom } = automacao;
  return (
    <View style={estilos.campos}>
      <Parametros tipo={tipo} parametros={parametros} servicos={servicos} aoMudar={aoMudar} />
      <View>
        <CampoMensagem
          rotulo="Mensagem"
          valor={mensagem}
          aoMudar={(texto) => aoMudar({ mensagem: texto })}
          aoInserir={(variavel) => aoMudar({ mensagem: comVariavel(mensagem, variavel, true) })}
          maxLength={1500}
          variaveis={VARIAVEIS}
          instrucao=""
        />
        {mensagem_padrao ? (
          <Botao
            variante="link"
            icone="arrow-undo-outline"
            texto="Restaurar texto padrão"
            aoTocar={() => aoMudar({ mensagem: mensagem_padrao })}
            style={estilos.restaurar}
          />
        ) : null}
      </View>
      <CupomDePresente cupom={cupom} aoMudar={aoMudar} />
      {exemplo?.mensagem ? (
        <Gradiente tipo="hero" style={estilos.exemplo}>
          <Texto papel="subrotulo" style={estilos.tituloExemplo}>
            {exemplo.cliente ? `Exemplo (para ${exemplo.cliente})` : 'Exemplo'}
          </Texto>
          <BalaoConversa texto={exemplo.mensagem} style={estilos.balao} />
        </Gradiente>
      ) : null}
    </View>
  );
}

/**
 * overflow hidden clips the gradient to the rounded corners of the example box.
 */
const estilos = StyleSheet.create({
  campos: { gap: 8, marginTop: 8 },
  restaurar: { alignSelf: 'flex-start' },
  exemplo: { borderRadius: 20, padding: 10, overflow: 'hidden' },
  tituloExemplo: { marginHorizontal: 4, marginBottom: 6 },
  balao: { alignSelf: 'stretch', borderRadius: 16, borderTopLeftRadius: 6 },
});

/*
 * Lets a bill repeat and, for a record opened for editing, sets how far the change reaches. The
 * component holds no state: it draws from the draft and reports each touch as a partial draft
 * through aoMudar, for the owner to merge. The switch opens the frequency and count fields, while
 * the scope choices depend on the opened record itself, and a warning follows when a settled
 * record is changed together with others.
 */
import { StyleSheet, View } from 'react-native';

import type { EscopoRecorrencia } from '@/services/admin/financeiro';
import { CampoNumero } from '@/ui/campos/CampoNumero';
import { AVista } from '@/ui/pagina/AVista';
import { Cartao } from '@/ui/pagina/Cartao';
import { Chips } from '@/ui/escolhas/Chips';
import { FaixaMensagem } from '@/ui/pagina/FaixaMensagem';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { LinhaOpcao } from '@/ui/escolhas/LinhaOpcao';
import { Texto } from '@/ui/Texto';

import { ehRecorrente } from '../modelo/acoes';
import { estaQuitado } from '../modelo/item';
import { MAXIMO_DA_SERIE, type RascunhoLancamento } from '../modelo/lancamento';
import { ESCOPOS_RECORRENCIA, RECORRENCIAS_FINANCEIRAS } from '../modelo/tabelas';

interface Props {
  rascunho: RascunhoLancamento;
  /**
   * Gets just the fields that changed, so the owner has to merge them into the draft rather than
   * replace it.
   */
  aoMudar: (mudancas: Partial<RascunhoLancamento>) => void;
}

/**
 * Mapped once at module load into the valor and texto pairs that the chips take.
 */
const FREQUENCIAS = RECORRENCIAS_FINANCEIRAS.map(({ valor, label }) => ({
  valor: valor as string,
  texto: label,
}));

/** A bill that comes again, and how far a change to it reaches. */
export function CartaoRecorrencia({ rascunho, aoMudar }: Props) {
  // The scope choices ask the opened record whether it recurs, not the draft's switch, so turning
  // the switch off leaves them in place. The count stays text while it is typed: with a maximum of
  // 60, "75" becomes "60", but an empty field reads as 0 and is kept as it is. The minimum isn't
  // enforced here.
  const { recorrente, recorrencia, quantidadeRecorrencias, escopo, alvo } = rascunho;
  return (
    <Cartao style={estilos.cartao}>
      <LinhaInterruptor
        titulo="Lançamento recorrente"
        apoio="Ideal para aluguel, internet, assinaturas e parcelamentos."
        estado={recorrente ? 'Sim' : 'Não'}
        ligado={recorrente}
        aoMudar={(ligado) => aoMudar({ recorrente: ligado })}
      />
      {recorrente && (
        <>
          <Texto papel="rotulo">Frequência</Texto>
          <Chips
            opcoes={FREQUENCIAS}
            escolhido={recorrencia}
            aoEscolher={(valor) => aoMudar({ recorrencia: valor })}
            cheio
            margem={14}
            style={estilos.chips}
          />
          <CampoNumero
            nome="quantidadeRecorrencias"
            rotulo="Quantidade de lançamentos"
            dica="Ex.: 12"
            valor={quantidadeRecorrencias}
            aoMudar={(texto) =>
              aoMudar({
                quantidadeRecorrencias: Number(texto) > MAXIMO_DA_SERIE ? String(MAXIMO_DA_SERIE) : texto,
              })
            }
            ajuda="Mínimo 2 e máximo 60 lançamentos. O primeiro usa a data selecionada acima."
          />
        </>
      )}
      {alvo && ehRecorrente(alvo.item) && (
        <View accessibilityRole="radiogroup">
          <Texto papel="rotulo">Aplicar alteração em</Texto>
          {ESCOPOS_RECORRENCIA.map(({ valor, label, descricao }) => (
            <LinhaOpcao
              key={valor}
              titulo={label}
              apoio={descricao}
              escolhido={valor === escopo}
              aoTocar={() => aoMudar({ escopo: valor as EscopoRecorrencia })}
            />
          ))}
        </View>
      )}
      {alvo && escopo !== 'este' && estaQuitado(alvo.item) && (
        <AVista quando>
          <FaixaMensagem
            tipo="warning"
            texto="Este já foi pago, e muda também. Para mudar só os próximos, abra o seguinte."
          />
        </AVista>
      )}
    </Cartao>
  );
}

/**
 * The -14 mirrors the margem of 14 given to the chips; change both together.
 */
const estilos = StyleSheet.create({ cartao: { gap: 10 }, chips: { marginHorizontal: -14 } });

/*
 * Shows the loyalty benefits offered for this appointment and lets them be chosen. The fidelidade
 * object brings the offers, the query's state and a possible block; the conclusion object brings
 * the choices and the discount. A touch sends the benefit together with the current offers, and
 * the card is drawn again from the resulting state. Its parts are independent, so a failed query
 * can show its retry button beside offers that are still held.
 */
import { View } from 'react-native';

import { CartaoBeneficio } from '@/components/CartaoBeneficio';
import { contar, plural } from '@/lib/texto';
import { Cartao } from '@/ui/pagina/Cartao';
import { FaixaMensagem } from '@/ui/pagina/FaixaMensagem';
import { Rodinha } from '@/ui/Rodinha';
import { Botao } from '@/ui/teclas/Botao';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { formatarMoeda } from '../formatos';
import { descricaoBeneficioFidelidadeDidura, idResgate, tituloBeneficio } from './fidelidade';
import type { Conclusao } from './useConclusao';

/** The client's loyalty benefits, to be used on this appointment. */
export function CartaoFidelidade({ conclusao }: { conclusao: Conclusao }) {
  // Two lists are kept apart: escolhidos is what was picked, beneficios is what counts towards the
  // discount. The first marks the cards, the second feeds the total, and the difference in length
  // is explained at the bottom.
  const { fidelidade, beneficiosEscolhidos: escolhidos, beneficios, valores } = conclusao;
  const {
    beneficiosFidelidadeConclusao: ofertados,
    carregandoFidelidade,
    bloqueioFidelidade,
    falhouFidelidade,
  } = fidelidade;
  // A client without benefits isn't announced again at every digit of the value.
  if (!fidelidade.primeiraConsulta && !ofertados.length && !bloqueioFidelidade && !falhouFidelidade)
    return null;
  // The order matters: loading hides the other states, and offers still held take precedence over
  // a failure. A block without offers gets the last text, with its own reason in the banner below.
  const apoio = carregandoFidelidade
    ? 'Consultando benefícios deste cliente...'
    : ofertados.length
      ? 'Este cliente possui benefícios de Fidelidade compatíveis com o atendimento.'
      : falhouFidelidade
        ? 'Não foi possível consultar os benefícios.'
        : 'Nenhum benefício pode ser aplicado neste atendimento.';
  // A benefit is marked as selected by object identity, so the choices must be the same objects as
  // the offers. Old offers stay mounted but dimmed and untouchable during a query, which keeps the
  // card from jumping.
  return (
    <Cartao titulo="Fidelidade" apoio={apoio} aoLado={carregandoFidelidade ? <Rodinha /> : undefined}>
      {(ofertados.length > 0 || bloqueioFidelidade) && (
        // While the value is being typed they stay where they are, and can't be chosen.
        <View
          style={{
            gap: 8,
            opacity: carregandoFidelidade ? 0.5 : 1,
            pointerEvents: carregandoFidelidade ? 'none' : 'auto',
          }}
        >
          {bloqueioFidelidade ? <FaixaMensagem tipo="warning" texto={bloqueioFidelidade} /> : null}
          {ofertados.map((item) => (
            <CartaoBeneficio
              key={idResgate(item)}
              titulo={tituloBeneficio(item)}
              descricao={descricaoBeneficioFidelidadeDidura(item)}
              situacao={escolhidos.includes(item) ? 'SELECIONADO' : 'DISPONÍVEL'}
              escolhido={escolhidos.includes(item)}
              aoTocar={() => conclusao.enviar({ tipo: 'beneficio', tocado: item, ofertados })}
            />
          ))}
        </View>
      )}
      {falhouFidelidade && (
        <Botao
          variante="pequeno"
          icone="refresh"
          texto="Tentar novamente"
          ocupado={carregandoFidelidade}
          aoTocar={fidelidade.consultarFidelidade}
          style={{ marginTop: 8 }}
        />
      )}
      {beneficios.length > 0 && (
        <View style={{ flexDirection: 'row', justifyContent: 'space-between', gap: 12, marginTop: 10 }}>
          <Texto papel="apoio" style={{ flexShrink: 1 }}>
            {`${contar(beneficios.length, 'benefício')} ${plural(beneficios.length, 'selecionado')}`}
          </Texto>
          <Texto papel="apoio" peso={700} cor={cores.iconeEscolhido}>
            {`- ${formatarMoeda(valores.descontoFidelidade)}`}
          </Texto>
        </View>
      )}
      {beneficios.length < escolhidos.length && (
        <Texto papel="apoio" accessibilityLiveRegion="polite" style={{ marginTop: 8 }}>
          {textoSemUso(escolhidos.length - beneficios.length)}
        </Texto>
      )}
    </Cartao>
  );
}

/**
 * Called just when at least one choice has no effect: three chosen and two counted gives 1 and the
 * singular text; three chosen and one counted gives 2 and the plural.
 */
const textoSemUso = (quantos: number) =>
  quantos === 1
    ? 'Um benefício escolhido não reduz o valor a pagar agora. Ele continua disponível para um próximo atendimento.'
    : `${quantos} benefícios escolhidos não reduzem o valor a pagar agora. Eles continuam disponíveis para um próximo atendimento.`;

import { View } from 'react-native';

import { contar, plural } from '@/lib/texto';
import { Cartao } from '@/ui/Cartao';
import { Etiqueta } from '@/ui/Etiqueta';
import { FaixaMensagem } from '@/ui/FaixaMensagem';
import { Rodinha } from '@/ui/Rodinha';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/Toque';

import { formatarMoeda } from '../formatos';
import { descricaoBeneficioFidelidadeDidura, idResgate, tituloBeneficio } from './fidelidade';
import type { Conclusao } from './useConclusao';

/** The client's loyalty benefits, to be used on this appointment. */
export function CartaoFidelidade({ conclusao }: { conclusao: Conclusao }) {
  const { fidelidade, beneficiosEscolhidos: escolhidos, beneficios, valores } = conclusao;
  const { beneficiosFidelidadeConclusao: ofertados, carregandoFidelidade, bloqueioFidelidade } = fidelidade;
  // A client without benefits isn't announced again at every digit of the value.
  if (!fidelidade.primeiraConsulta && !ofertados.length && !bloqueioFidelidade) return null;
  const apoio = carregandoFidelidade
    ? 'Consultando benefícios deste cliente...'
    : ofertados.length
      ? 'Este cliente possui benefícios de Fidelidade compatíveis com o atendimento.'
      : 'Nenhum benefício pode ser aplicado neste atendimento.';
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
            <Beneficio
              key={idResgate(item)}
              titulo={tituloBeneficio(item)}
              descricao={descricaoBeneficioFidelidadeDidura(item)}
              escolhido={escolhidos.includes(item)}
              aoTocar={() => conclusao.enviar({ tipo: 'beneficio', tocado: item, ofertados })}
            />
          ))}
        </View>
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

const textoSemUso = (quantos: number) =>
  quantos === 1
    ? 'Um benefício escolhido não reduz o valor a pagar agora. Ele continua disponível para um próximo atendimento.'
    : `${quantos} benefícios escolhidos não reduzem o valor a pagar agora. Eles continuam disponíveis para um próximo atendimento.`;

interface PropsBeneficio {
  titulo: string;
  descricao: string;
  escolhido: boolean;
  aoTocar: () => void;
}

function Beneficio({ titulo, descricao, escolhido, aoTocar }: PropsBeneficio) {
  return (
    <Toque
      papel="checkbox"
      rotulo={`${titulo}, ${descricao}`}
      marcado={escolhido}
      onPress={aoTocar}
      style={{
        minHeight: 56,
        flexDirection: 'row',
        alignItems: 'center',
        gap: 10,
        paddingHorizontal: 12,
        paddingVertical: 8,
        borderRadius: 18,
        borderWidth: 2,
        borderColor: escolhido ? cores.linhaEscolhido : cores.linhaChip,
        backgroundColor: escolhido ? cores.escolhido : cores.cartao,
      }}
    >
      <View style={{ flex: 1, minWidth: 0 }}>
        <Texto papel="rotulo">{titulo}</Texto>
        <Texto papel="apoio" linhas={2}>
          {descricao}
        </Texto>
      </View>
      <Etiqueta texto={escolhido ? 'APLICAR' : 'DISPONÍVEL'} tom={escolhido ? 'petroleo' : 'cinza'} />
    </Toque>
  );
}

/*
 * Draws the wizard step where the services performed and their value are settled. The components
 * keep no form data: they read the shared conclusao and send changes back as events or through
 * removerServico, and the new state redraws the step. The cards run from the services to their
 * value, then to deductions and the total. Those below the late credits ignore touches until the
 * layout has settled.
 */
import { View } from 'react-native';

import { CampoDinheiro } from '@/ui/campos/CampoDinheiro';
import { Cartao } from '@/ui/pagina/Cartao';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { Pilula } from '@/ui/pagina/Pilula';
import { Tecla } from '@/ui/teclas/Tecla';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { useAssentado } from '@/ui/teclas/useAssentado';

import { formatarMoeda } from '../formatos';
import { CartaoAvaliacao } from './CartaoAvaliacao';
import { CartaoCreditos } from './CartaoCreditos';
import { CartaoFidelidade } from './CartaoFidelidade';
import { CartaoVale } from './CartaoVale';
import { CabecaEtapa } from './CabecaEtapa';
import { NotasDoValor } from './Notas';
import { SeletorExtras } from './SeletorExtras';
import { pagamentoUnico, valorPrincipal } from './servicosRealizados';
import type { Conclusao, PropsEtapa } from './useConclusao';

/** What was really done, and what it is worth. */
export function EtapaServicos({ conclusao, rolar }: PropsEtapa) {
  // avaliado decides the layout: a value shows CartaoAvaliacao and hides SeletorExtras, null does
  // the reverse.
  const { estado, avaliado } = conclusao;
  // They come late, and push down what follows.
  const assentado = useAssentado(
    conclusao.falhouCreditos ? 'falhou' : conclusao.creditosAvaliacaoConclusao.length,
  );
  // CartaoCreditos stays outside the wrapper with pointerEvents because it is what appears late;
  // the cards below it get 'none' until assentado holds. Without that, a tap aimed at one card
  // could land on another that has just moved under the finger.
  return (
    <View style={{ gap: 10 }}>
      <CabecaEtapa
        numero={1}
        titulo="Serviços realizados"
        apoio="Confirme o principal e adicione extras se necessário."
      />
      {avaliado !== null && (
        <ParteFormulario nome="ficha" valor={conclusao.fichaConclusao.ficha}>
          <CartaoAvaliacao conclusao={conclusao} avaliado={avaliado} />
        </ParteFormulario>
      )}
      <ParteFormulario nome="servicos" valor={estado.servicosRealizados}>
        <Cartao>
          <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
            <View style={{ flex: 1, minWidth: 0 }}>
              <Texto papel="sobretitulo">SERVIÇO PRINCIPAL</Texto>
              <Texto papel="nome">{estado.agendamentoConclusao.servico_nome || 'Serviço principal'}</Texto>
              <Texto papel="corpo">{formatarMoeda(valorPrincipal(estado))}</Texto>
            </View>
            <Pilula texto="Incluído" icone="checkmark-circle" tom="verde" />
          </View>
          <ExtrasAdicionados conclusao={conclusao} />
        </Cartao>
      </ParteFormulario>
      {avaliado === null && <SeletorExtras conclusao={conclusao} rolar={rolar} />}
      <NotasDoValor conclusao={conclusao} />
      <ParteFormulario nome="valor" valor={estado.valorConclusaoTexto}>
        <ValorAtendimento conclusao={conclusao} />
      </ParteFormulario>
      <CartaoCreditos conclusao={conclusao} />
      <View style={{ gap: 10, pointerEvents: assentado ? 'auto' : 'none' }}>
        <CartaoVale conclusao={conclusao} />
        <CartaoFidelidade conclusao={conclusao} />
        <Total conclusao={conclusao} />
      </View>
    </View>
  );
}

/**
 * Lists what was performed besides the main service, with a button to take each one out. For a
 * main service 1 and servicos 1 and 3, the pill says 1 and a single row shows service 3.
 */
function ExtrasAdicionados({ conclusao: { estado, removerServico, servicos } }: { conclusao: Conclusao }) {
  // The filter compares strictly, so the booking's servico_id has to be a number like the ids. An
  // undefined one becomes NaN, which equals nothing, and every service is then listed as an extra.
  const principal = Number(estado.agendamentoConclusao.servico_id);
  const extras = servicos.filter(({ id }) => id !== principal);
  if (!extras.length) return null;
  return (
    <View style={{ marginTop: 12, paddingTop: 8, borderTopWidth: 1, borderColor: cores.linha }}>
      <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' }}>
        <Texto papel="rotulo">Extras adicionados</Texto>
        <Pilula texto={String(extras.length)} />
      </View>
      {extras.map(({ id, nome, preco }) => (
        <View key={id} style={{ minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 }}>
          <Texto papel="corpo" style={{ flex: 1, minWidth: 0 }}>
            {nome}
          </Texto>
          <Texto papel="corpo" peso={700} cor={cores.marinho}>
            {preco}
          </Texto>
          <Tecla
            rotulo={`Remover ${nome}`}
            icone="trash-outline"
            tamanho={40}
            fundo={cores.cartao}
            cor={cores.apoioForte}
            aoTocar={() => removerServico(id)}
            style={{ marginRight: -8 }}
          />
        </View>
      ))}
    </View>
  );
}

/**
 * Edits the closing value as raw text. Each keystroke goes out as 'valor' and leaving the field as
 * 'valorDeixado', which tidies what is clear: '1200' becomes '1200,00', while '1.200' stays as
 * typed, to be corrected.
 */
function ValorAtendimento({ conclusao: { estado, enviar, valores } }: { conclusao: Conclusao }) {
  // A contract price locks the field and changes the explanation beside it; charging the
  // evaluation together with its service locks the field too.
  const contratado = pagamentoUnico(estado.agendamentoConclusao);
  // What the closing value differs from the subtotal. Amounts up to 0.009 are hidden, so a
  // rounding remainder below a cent doesn't show as an adjustment; -10 gives a minus, the amount
  // without its sign, and the amber colour.
  const { ajusteConclusao: ajuste } = valores;
  return (
    <Cartao>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
        <View style={{ flex: 1, minWidth: 0 }}>
          <Texto papel="tituloCartao" titulo>
            Valor do atendimento
          </Texto>
          <Texto papel="apoio">
            {contratado
              ? 'Valor controlado pelo contrato da recorrência.'
              : 'Ajuste somente este encerramento, sem alterar o preço do catálogo.'}
          </Texto>
        </View>
        <CampoDinheiro
          rotulo="Valor do atendimento"
          compacto
          dica="0,00"
          selectTextOnFocus
          desabilitado={contratado || estado.cobrarAvaliacaoJunto}
          valor={estado.valorConclusaoTexto}
          aoMudar={(texto) => enviar({ tipo: 'valor', texto })}
          onBlur={() => enviar({ tipo: 'valorDeixado' })}
          style={{ width: 132 }}
        />
      </View>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', columnGap: 10, marginTop: 8 }}>
        <Texto papel="apoio">
          {'Calculado pelos serviços: '}
          <Texto papel="apoio" peso={700} cor={cores.marinho}>
            {formatarMoeda(valores.subtotalServicos)}
          </Texto>
        </Texto>
        {Math.abs(ajuste) > 0.009 && (
          <Texto papel="apoio" peso={700} cor={ajuste > 0 ? tons.verde.texto : tons.ambar.texto}>
            {`${ajuste > 0 ? '+' : '-'} ${formatarMoeda(Math.abs(ajuste))}`}
          </Texto>
        )}
      </View>
    </Cartao>
  );
}

function Total({ conclusao: { beneficios, valores } }: { conclusao: Conclusao }) {
  // One flag picks both the caption and the figure, so the two can't contradict each other. With a
  // value of 90 and a benefit of 25 the card shows totalAposFidelidade, 65; without benefits it
  // shows valorConclusao.
  const comFidelidade = beneficios.length > 0;
  return (
    <Cartao>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
        <View style={{ flex: 1, minWidth: 0 }}>
          <Texto papel="sobretitulo">TOTAL DO ATENDIMENTO</Texto>
          <Texto papel="apoio">
            {comFidelidade ? 'Após benefícios de Fidelidade' : 'Serviços selecionados'}
          </Texto>
        </View>
        <Texto papel="numero">
          {formatarMoeda(comFidelidade ? valores.totalAposFidelidade : valores.valorConclusao)}
        </Texto>
      </View>
    </Cartao>
  );
}

import { useRef } from 'react';
import { ScrollView, View, type LayoutChangeEvent } from 'react-native';

import { Campo } from '@/ui/Campo';
import { Tecla } from '@/ui/Tecla';
import { cores, espaco, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/Toque';

import { agendamentoTemReservaPacoteMobile } from '../agendamento';
import { FotoPequena } from '../FotoPequena';
import { formatarMoeda } from '../formatos';
import { CartaoPagamento } from './CartaoPagamento';
import { pagamentoAberto } from './estado';
import { descricaoBeneficioFidelidadeDidura, idResgate, tituloBeneficio } from './fidelidade';
import { valorDaLinha, type SomasPagamento } from './pagamentos';
import { PagamentoDobrado } from './PagamentoDobrado';
import { CabecaEtapa, LinhaValor, Nota } from './pecas';
import { pagamentoUnico, tituloPacote } from './servicosRealizados';
import type { Conclusao, PropsEtapa } from './useConclusao';

/** Who did it, and how it is paid. */
export function EtapaPagamento({ conclusao }: PropsEtapa) {
  const { contexto, estado, enviar, valores } = conclusao;
  return (
    <View style={{ gap: 10 }}>
      <CabecaEtapa numero={2} titulo="Pagamento" apoio="Informe profissional, forma e valor recebido." />
      {contexto.papel === 'admin' && <Profissionais conclusao={conclusao} />}
      <Notas conclusao={conclusao} />
      {valores.saldoAPagar > 0 ? (
        <Formas conclusao={conclusao} />
      ) : (
        <Nota tipo="success" texto="Nenhum valor precisa ser recebido neste atendimento." />
      )}
      <Campo
        rotulo="Observação do pagamento"
        dica="Ex.: parte em Pix e parte em dinheiro"
        multilinha
        valor={estado.observacaoPagamento}
        aoMudar={(texto) => enviar({ tipo: 'observacao', texto })}
      />
    </View>
  );
}

function Profissionais({ conclusao: { contexto, estado, enviar } }: { conclusao: Conclusao }) {
  const rolagem = useRef<ScrollView>(null);
  const mostrado = useRef(false);
  /** Who is chosen when the step opens may stand off the right edge. */
  function mostrar({ nativeEvent: { layout } }: LayoutChangeEvent) {
    if (!mostrado.current && layout.x > 200) {
      rolagem.current?.scrollTo({ x: layout.x - espaco.tela * 4, animated: false });
    }
    mostrado.current = true;
  }
  return (
    <View style={{ gap: 6 }}>
      <Texto papel="rotulo">Profissional que realizou</Texto>
      <ScrollView
        ref={rolagem}
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        accessibilityRole="radiogroup"
        style={{ marginHorizontal: -espaco.tela, flexGrow: 0 }}
        contentContainerStyle={{ gap: 8, paddingHorizontal: espaco.tela }}
      >
        {contexto.profissionais.map((profissional) => {
          const id = Number(profissional.id);
          const escolhido = id === estado.profissionalRealizadoId;
          const especialidade = profissional.especialidade || 'Profissional';
          return (
            <Toque
              key={id}
              papel="radio"
              rotulo={`${profissional.nome}, ${especialidade}`}
              marcado={escolhido}
              onLayout={escolhido ? mostrar : undefined}
              onPress={() => enviar({ tipo: 'profissional', id })}
              style={{
                height: 52,
                flexDirection: 'row',
                alignItems: 'center',
                gap: 8,
                paddingLeft: 4,
                paddingRight: 14,
                borderRadius: 18,
                borderWidth: 2,
                borderColor: escolhido ? cores.linhaEscolhido : cores.linhaChip,
                backgroundColor: escolhido ? cores.escolhido : cores.cartao,
              }}
            >
              <FotoPequena registro={profissional} tipo="profissional" tamanho={42} />
              <View>
                <Texto papel="rotulo" peso={700} linhas={1} style={{ lineHeight: 18 }}>
                  {profissional.nome}
                </Texto>
                <Texto papel="rotuloCampo" peso={400} linhas={1}>
                  {especialidade}
                </Texto>
              </View>
            </Toque>
          );
        })}
      </ScrollView>
    </View>
  );
}

/** What is already covered, deducted or received. */
function Notas({ conclusao: { estado, valores, beneficios } }: { conclusao: Conclusao }) {
  const agendamento = estado.agendamentoConclusao;
  const { sinalAbatido, abatimentoAvaliacao, valorCobravel, saldoAPagar } = valores;
  const creditos = Math.max(1, Number(agendamento.pacote_reservas_ativas_count) || 1);
  return (
    <>
      {pagamentoUnico(agendamento) ? (
        <Nota
          icone="repeat"
          titulo="Cobrança vinculada à recorrência"
          texto="Este atendimento não gera uma nova cobrança individual."
        />
      ) : (
        agendamentoTemReservaPacoteMobile(agendamento) && (
          <Nota
            icone="layers-outline"
            titulo={tituloPacote(agendamento)}
            texto={
              valorCobravel === 0
                ? `${creditos} crédito(s) cobrem integralmente os serviços vinculados.`
                : `Créditos aplicados aos serviços compatíveis · saldo antes da Fidelidade: ${formatarMoeda(valorCobravel)}`
            }
          />
        )
      )}
      {beneficios.map((item) => (
        <Nota
          key={idResgate(item)}
          tipo="success"
          icone="ribbon-outline"
          titulo={tituloBeneficio(item)}
          texto={`${descricaoBeneficioFidelidadeDidura(item)} · desconto aplicado ${formatarMoeda(item.valor_desconto_aplicavel)}`}
        />
      ))}
      {sinalAbatido > 0 && (
        <Nota
          tipo="success"
          titulo="Sinal já recebido"
          texto={[
            `${formatarMoeda(sinalAbatido)} já foi confirmado`,
            abatimentoAvaliacao > 0 && `avaliação abatida: ${formatarMoeda(abatimentoAvaliacao)}`,
            `saldo a receber agora: ${formatarMoeda(saldoAPagar)}`,
          ]
            .filter(Boolean)
            .join(' · ')}
        />
      )}
    </>
  );
}

function Formas({ conclusao }: { conclusao: Conclusao }) {
  const { estado, enviar, somas, valores, cartao } = conclusao;
  const linhas = estado.pagamentosConclusao;
  const aberto = pagamentoAberto(estado);
  return (
    <View>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 8 }}>
        <View style={{ flex: 1, minWidth: 0 }}>
          <Texto papel="tituloCartao" titulo>
            Formas de pagamento
          </Texto>
          <Texto papel="apoio" style={{ lineHeight: 16 }}>
            Divida o saldo entre Pix, dinheiro, cartão ou deixe uma parte fiada.
          </Texto>
        </View>
        <Tecla
          rotulo="Adicionar"
          texto="Adicionar"
          icone="add"
          fundo={cores.escolhido}
          desabilitada={somas.situacao !== 'falta'}
          aoTocar={() => enviar({ tipo: 'adicionarPagamento', valor: somas.diferencaPagamentos })}
        />
      </View>
      <View style={{ gap: 8 }}>
        {linhas.map((linha, i) =>
          linha === aberto ? (
            <CartaoPagamento key={linha.id} conclusao={conclusao} linha={linha} posicao={i + 1} />
          ) : (
            <PagamentoDobrado key={linha.id} conclusao={conclusao} linha={linha} posicao={i + 1} />
          ),
        )}
      </View>
      <View style={{ marginTop: 8, paddingHorizontal: 4 }}>
        <LinhaValor rotulo="Saldo do atendimento" valor={formatarMoeda(valores.saldoAPagar)} />
        <LinhaValor rotulo="Recebido / pago agora" valor={formatarMoeda(somas.recebidoAgora)} />
        {somas.aReceberDepois > 0 && (
          <LinhaValor rotulo="A receber (fiado)" valor={formatarMoeda(somas.aReceberDepois)} />
        )}
        <Situacao somas={somas} />
        {cartao && (
          <Texto papel="dica" style={{ marginTop: 6 }}>
            {`A taxa do cartão é calculada somente sobre ${formatarMoeda(valorDaLinha(cartao))}, que é a parte paga no cartão.`}
          </Texto>
        )}
      </View>
    </View>
  );
}

const SITUACOES = {
  falta: { rotulo: 'Restante para distribuir', cor: cores.textoErro, icone: 'alert-circle' },
  excede: { rotulo: 'Valor excedente', cor: tons.ambar.texto, icone: 'warning' },
  distribuido: { rotulo: 'Pagamento distribuído', cor: tons.verde.texto, icone: 'checkmark-circle' },
} as const;

function Situacao({ somas }: { somas: SomasPagamento }) {
  const { rotulo, cor, icone } = SITUACOES[somas.situacao];
  return (
    <View accessibilityLiveRegion="polite">
      <LinhaValor
        forte
        rotulo={rotulo}
        cor={cor}
        icone={icone}
        valor={formatarMoeda(Math.abs(somas.diferencaPagamentos))}
      />
    </View>
  );
}

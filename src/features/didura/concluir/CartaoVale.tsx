/*
 * Offers the payment of a visit out of a gift card, in two states that share
 * `estado.valeConclusao`. Without a card in the state it shows a code field, and both the
 * keyboard's submit and the key run `aplicarValeConclusao`. Once `vale` is set, the second
 * component takes over with the balance, an amount field and a key that takes the card off again.
 * Neither state computes the deduction: typed text goes out through `enviar`, and the amount
 * really used comes back in `valores.valorValeUsado`.
 */
import { View } from 'react-native';

import type { ValePresente } from '@/services/valePresente';
import { Botao } from '@/ui/teclas/Botao';
import { CampoCodigo } from '@/ui/campos/CampoCodigo';
import { CampoDinheiro } from '@/ui/campos/CampoDinheiro';
import { Cartao } from '@/ui/pagina/Cartao';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { formatarMoeda } from '../formatos';
import { pagamentoUnico } from './servicosRealizados';
import type { Conclusao } from './useConclusao';

/** A gift card of the client's: looked up by its code, then used for as much as is wanted. */
export function CartaoVale({ conclusao }: { conclusao: Conclusao }) {
  const { contexto, estado, avaliado, enviar, aplicarValeConclusao } = conclusao;
  const { vale, codigo, erro, carregando } = estado.valeConclusao;
  // Two cases leave no room for a gift card: an evaluation (`avaliado` is set) and a visit for
  // which `pagamentoUnico` holds. The next line hides the card from roles other than admin as
  // well.
  const cabe = avaliado === null && !pagamentoUnico(estado.agendamentoConclusao);
  if (contexto.papel !== 'admin' || !cabe) return null;
  if (vale) {
    return (
      <ParteFormulario nome="vale" valor={estado.valeConclusao.valorDesejado}>
        <ValeEncontrado conclusao={conclusao} vale={vale} />
      </ParteFormulario>
    );
  }
  return (
    <Cartao
      titulo="🎁 Vale-presente"
      apoio="Se o cliente tem um vale-presente, informe o código. O valor é abatido e o restante é pago normalmente."
    >
      <View style={{ flexDirection: 'row', alignItems: 'flex-start', gap: 8 }}>
        <CampoCodigo
          nome="vale"
          rotulo="Código do vale"
          dica="VP-XXXX-XXXX"
          valor={codigo}
          aoMudar={(texto) => enviar({ tipo: 'valeCodigo', texto })}
          onSubmitEditing={() => void aplicarValeConclusao()}
          erro={erro}
          style={{ flex: 1 }}
        />
        <Botao
          variante="secundario"
          texto="Aplicar"
          ocupado={carregando}
          aoTocar={() => void aplicarValeConclusao()}
          style={{ minHeight: 60 }}
        />
      </View>
    </Cartao>
  );
}

function ValeEncontrado({ conclusao, vale }: { conclusao: Conclusao; vale: ValePresente }) {
  const { estado, enviar, valores } = conclusao;
  // A missing or unreadable balance counts as 0, so that no NaN gets into the hint or into the
  // sentence about what remains.
  const saldo = Number(vale.saldo) || 0;
  const usado = valores.valorValeUsado;
  // What is still open after the deposit and the evaluation's credit, never below zero. It only
  // feeds the hint, which shows the smaller figure: with a balance of 50 and 30 still open, the
  // field suggests 30.
  const cabe = Math.max(0, valores.saldoAposSinal - valores.abatimentoAvaliacao);
  return (
    <Cartao
      titulo="🎁 Vale-presente"
      aoLado={<Botao variante="perigo" texto="Remover" aoTocar={() => enviar({ tipo: 'valeRemovido' })} />}
    >
      <View style={{ flexDirection: 'row', justifyContent: 'space-between', gap: 12 }}>
        <Texto papel="nome" style={{ flexShrink: 1 }}>
          {vale.codigo_exibicao}
        </Texto>
        <Texto papel="nome" cor={cores.iconeEscolhido}>{`Saldo ${formatarMoeda(saldo)}`}</Texto>
      </View>
      <Texto papel="apoio">
        {vale.presenteado_nome
          ? `Para ${vale.presenteado_nome}`
          : `Comprado por ${vale.comprador_nome || '—'}`}
      </Texto>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 8 }}>
        <Texto papel="rotulo" style={{ flex: 1 }}>
          Usar do vale
        </Texto>
        <CampoDinheiro
          rotulo="Usar do vale"
          compacto
          dica={formatarMoeda(Math.min(saldo, cabe))}
          valor={estado.valeConclusao.valorDesejado}
          aoMudar={(texto) => enviar({ tipo: 'valeDesejado', texto })}
          style={{ width: 132 }}
        />
      </View>
      <Texto papel="apoio" style={{ marginTop: 8 }}>
        {usado > 0
          ? `Será abatido ${formatarMoeda(usado)} · o vale fica com ${formatarMoeda(Math.max(0, saldo - usado))}.`
          : 'Nada a abater agora: o saldo deste atendimento já está zerado.'}
      </Texto>
    </Cartao>
  );
}

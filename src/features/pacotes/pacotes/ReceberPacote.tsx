/*
 * Shows a full-screen editor that settles the open balance of one purchase. The user picks a form
 * of payment and, for a credit card, the instalments; the card estimate is worked out again on
 * each render from the balance, these choices and the card rules. Confirming hands the purchase,
 * form and instalments to acoes, together with retorno from the dialog's message hook. No amount
 * is sent along, so the balance shown here is for reading only.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { EstimativaCartao } from '@/components/pagamento/EstimativaCartao';
import type { FormaPagamento } from '@/components/pagamento/formas';
import { GradeFormas } from '@/components/pagamento/GradeFormas';
import { Parcelas } from '@/components/pagamento/Parcelas';
import { SemRegrasCartao } from '@/components/pagamento/SemRegrasCartao';
import { useComoAgora } from '@/components/tela/naLista';
import { formatarMoeda } from '@/lib/dinheiro';
import { normalizarUrlImagem } from '@/services/admin/imagens';
import type { PacoteCliente } from '@/services/admin/pacotes';
import { ehCartao, parcelasCreditoConfiguradas } from '@/services/cartaoResumo';
import { Cartao } from '@/ui/pagina/Cartao';
import { EditorTelaCheia } from '@/ui/janelas/EditorTelaCheia';
import { Figura } from '@/ui/pagina/Figura';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { Nota } from '@/ui/pagina/Nota';
import { Texto } from '@/ui/Texto';

import type { DadosPacotes } from '../carregar';
import { REGRAS_CARTAO, useRegrasCartao, type Quem } from '../consultas';
import { dataOuSemValidade } from '../conversoes';
import { useMensagemDialogo } from '../dialogo';
import { ImagemPacoteCatalogo } from '../ImagemPacoteCatalogo';
import { fotoDoPacote, nomeDoPacote, saldoAberto, temSaldo } from './contratos';
import { estimarRecebimento, FORMAS_RECEBIMENTO_PACOTE } from './estimativa';
import { clienteDa, type AcoesPacotes } from './useAcoesPacotes';

interface Props {
  janela: PropsJanela;
  dados: DadosPacotes;
  acoes: AcoesPacotes;
  acesso: Quem;
  compra: PacoteCliente;
}

/** Takes what is still owed for a purchase, all of it, in one way. */
export function ReceberPacote({ janela, dados, acoes, acesso, compra: aberta }: Props) {
  // Balance, busy state and confirmation all read this value and not the prop, which is the
  // purchase as it was when the window opened.
  const compra = useComoAgora(aberta, dados.compras);
  const [forma, setForma] = useState<FormaPagamento | null>(null);
  const [parcelas, setParcelas] = useState(1);
  const { mensagem, dizer, retorno } = useMensagemDialogo(janela, (texto) =>
    acoes.avisarFalha(texto, clienteDa(compra)),
  );
  const consultaRegras = useRegrasCartao(acesso);
  // An empty list stands in until the rules have been read, so the code below can use it without
  // checks. It can't tell loading from failure, which is why Estimativa gets the query itself.
  const regras = consultaRegras.data ?? [];
  const saldo = saldoAberto(compra);
  // RenovarPacote asks with the same kind of key, so work under way as 'compra-12' shows as busy
  // in either window for purchase 12.
  const ocupado = acoes.ocupado(`compra-${compra.id}`);

  // The order of the checks matters: a purchase with nothing owed closes the window before the
  // form is looked at, and only then is a missing form reported. The message is emptied before the
  // action starts, so an old failure doesn't stay on screen during a new attempt.
  function confirmar() {
    if (!temSaldo(compra)) return janela.aoFechar();
    if (!forma) return dizer('Selecione a forma de pagamento recebida.');
    dizer('');
    void acoes.confirmarRecebimentoPacote(compra, forma, parcelas, retorno);
  }

  return (
    <EditorTelaCheia
      {...janela}
      sobretitulo="RECEBIMENTO"
      titulo="Confirmar pagamento"
      quem={compra.cliente_nome || 'Cliente'}
      textoSalvar="Confirmar recebimento"
      aoSalvar={confirmar}
      salvando={ocupado}
      textoSalvando=""
      salvarDesabilitado={!forma}
      erro={mensagem}
    >
      <Cartao style={estilos.cartao}>
        <View style={estilos.compra}>
          <ImagemPacoteCatalogo
            // A client's own purchases bring it as it is stored.
            foto={normalizarUrlImagem(acesso.slug, fotoDoPacote(compra), 'pacotes')}
            logo={dados.logo}
            tamanho={58}
          />
          <View style={estilos.textos}>
            <Texto papel="nome" linhas={2}>
              {nomeDoPacote(compra)}
            </Texto>
            <Texto papel="apoio">{`Compra #${compra.id} · ${dataOuSemValidade(compra.data_compra)}`}</Texto>
          </View>
        </View>
        <Figura
          grande
          rotulo="SALDO A RECEBER"
          valor={formatarMoeda(saldo)}
          dica="O recebimento quita o saldo pendente desta compra."
        />
        {!temSaldo(compra) && <Nota texto="Esta compra não possui saldo pendente." />}
      </Cartao>
      <Cartao titulo="Como o cliente pagou?">
        <View style={estilos.cartao}>
          <GradeFormas
            formas={FORMAS_RECEBIMENTO_PACOTE}
            escolhido={forma}
            desabilitado={ocupado}
            aoEscolher={(nova) => {
              setForma(nova);
              // Choosing the credit card sets the count anew, so one left from an earlier choice
              // isn't carried over. It takes the first entry of the configured list, such as 2
              // from [2, 3, 6], or 1 when the list is empty.
              if (nova === 'cartao_credito') setParcelas(parcelasCreditoConfiguradas(regras)[0] ?? 1);
              dizer('');
            }}
          />
          {forma === 'cartao_credito' && (
            <Parcelas regras={regras} escolhido={parcelas} aoEscolher={setParcelas} />
          )}
          {forma && ehCartao(forma) && (
            <Estimativa
              consulta={consultaRegras}
              textos={estimarRecebimento(saldo, forma, parcelas, regras)}
            />
          )}
        </View>
      </Cartao>
      <Nota texto="Ao confirmar, o pacote é liberado e a conta a receber vinculada é atualizada no Financeiro." />
    </EditorTelaCheia>
  );
}

/**
 * Chooses what to show for a card payment. Data is asked for first, so rules already read stay in
 * use even when the query also reports an error. An empty list counts as data too, since [] is
 * truthy; then it is up to the texts of estimarRecebimento to say that no rule applies.
 */
function Estimativa({
  consulta,
  textos,
}: {
  consulta: { data?: unknown; isError: boolean };
  /**
   * Tied to what estimarRecebimento returns, because the value is spread straight into the props
   * of EstimativaCartao; a change to one has to fit the other.
   */
  textos: ReturnType<typeof estimarRecebimento>;
}) {
  if (consulta.data) return <EstimativaCartao {...textos} />;
  if (consulta.isError) return <SemRegrasCartao de={REGRAS_CARTAO} />;
  return <EstimativaCartao linhas={['Carregando taxas do cartão...']} />;
}

const estilos = StyleSheet.create({
  cartao: { gap: 12 },
  compra: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  textos: { flex: 1, minWidth: 0 },
});

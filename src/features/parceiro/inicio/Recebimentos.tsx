/*
 * Holds two cards about being paid: one sums up the commissions and leads to the history, the
 * other shows the Pix data and lets it be edited. Both get the same Solicitacao, so their request
 * keys start the same function and follow the same busy flag. The figures and the actions come
 * from the parent; the cards keep no state.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { contar } from '@/lib/texto';
import type { Parceiro } from '@/services/parceiro';
import { Botao } from '@/ui/teclas/Botao';
import { Cartao } from '@/ui/pagina/Cartao';
import { Figura } from '@/ui/pagina/Figura';
import { LinhaOpcao } from '@/ui/escolhas/LinhaOpcao';
import { Petala } from '@/ui/Petala';
import { tons } from '@/ui/tema';

import { TresFiguras } from '../TresFiguras';
import type { ResumoCarteira } from './indicadores';

/**
 * The part of what useSolicitacao returns that the cards need.
 */
interface Solicitacao {
  temPix: boolean;
  /**
   * Disables the key in the summary card, and shows the one in the Pix card as busy.
   */
  solicitandoPagamento: boolean;
  /**
   * Starts the choice of commissions; the request itself is sent later with enviar.
   */
  solicitarPagamento: () => void;
}

/** What is free, what was asked for and what came. */
export const ResumoComissoes = ({
  resumo,
  solicitacao: { temPix, solicitandoPagamento, solicitarPagamento },
}: {
  /**
   * 'Liberado' shows valorDisponivel and not valorLiberado, so a commission already asked for
   * isn't counted in two columns. With five released commissions of 10, three of them asked for,
   * the columns read 20 and 30. At 0 the request key is disabled.
   */
  resumo: ResumoCarteira;
  solicitacao: Solicitacao;
}) => (
  <Cartao
    sobretitulo="Recebimentos"
    titulo="Comissões do parceiro"
    apoio="Veja o que está liberado, solicitado e pago."
    aoLado={
      <Botao
        variante="marinho"
        texto="Solicitar"
        desabilitado={!temPix || solicitandoPagamento || resumo.valorDisponivel <= 0}
        aoTocar={solicitarPagamento}
      />
    }
  >
    <TresFiguras
      itens={[
        {
          rotulo: 'Liberado',
          valor: formatarMoeda(resumo.valorDisponivel),
          dica: contar(resumo.comissoesDisponiveis, 'comissão', 'comissões'),
          corValor: tons.esmeralda.texto,
        },
        { rotulo: 'Solicitado', valor: formatarMoeda(resumo.valorAguardando), dica: 'aguardando repasse' },
        { rotulo: 'Pago', valor: formatarMoeda(resumo.valorPago), dica: 'histórico' },
      ]}
    />
    <LinhaOpcao
      icone="receipt-outline"
      titulo="Histórico de solicitações e pagamentos"
      aoTocar={() => router.navigate('/parceiro-historico')}
      style={estilos.historico}
    />
  </Cartao>
);

/** Where the money goes. */
export function DadosPagamento({
  parceiro,
  solicitacao: { temPix, solicitandoPagamento, solicitarPagamento },
  pix,
}: {
  /**
   * Should be the same partner that temPix was worked out from, because the key is printed without
   * a fallback when temPix is true. Type, holder and bank do have one.
   */
  parceiro: Parceiro;
  solicitacao: Solicitacao;
  /**
   * abrir serves both first entry and editing; the key's wording follows temPix.
   */
  pix: { abrir: () => void; abrindo: boolean };
}) {
  // Green once there is a Pix key, amber until then; the petal's icon and the texts switch on the
  // same flag.
  const tom = temPix ? tons.verde : tons.ambar;
  return (
    <Cartao
      sobretitulo="Pix"
      titulo="Dados de pagamento"
      apoio={
        temPix
          ? `${parceiro.pix_tipo || 'Pix'} · ${parceiro.pix_chave}`
          : 'Cadastre seu Pix pelo app para receber repasses.'
      }
      aoLado={
        <Petala
          icone={temPix ? 'checkmark-circle' : 'alert-circle'}
          fundo={tom.fundo}
          cor={tom.texto}
          canto="baixoEsquerda"
        />
      }
    >
      <View style={estilos.linha}>
        <Figura rotulo="Titular" valor={parceiro.pix_nome_titular || '-'} />
        <Figura rotulo="Banco" valor={parceiro.pix_banco || '-'} />
      </View>
      <View style={estilos.teclas}>
        <Botao
          variante="pequeno"
          icone="create-outline"
          texto={temPix ? 'Editar dados Pix' : 'Cadastrar dados Pix'}
          ocupado={pix.abrindo}
          aoTocar={pix.abrir}
        />
        <Botao
          variante="marinho"
          icone="cash-outline"
          texto="Escolher comissões para pagamento"
          ocupado={solicitandoPagamento}
          textoOcupado=""
          desabilitado={!temPix}
          aoTocar={solicitarPagamento}
        />
      </View>
    </Cartao>
  );
}

const estilos = StyleSheet.create({
  linha: { flexDirection: 'row', gap: 8 },
  teclas: { gap: 8, marginTop: 10 },
  historico: { marginTop: 8, marginBottom: -8, marginHorizontal: -6 },
});

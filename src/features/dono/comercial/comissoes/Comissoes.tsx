import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { numeroSeguro } from '@/lib/valores';
import { listarComissoesDono, marcarComissaoPagaDono, type ComissaoDono } from '@/services/dono/parceiros';
import { Chips } from '@/ui/escolhas/Chips';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Figura } from '@/ui/pagina/Figura';
import { Pilha } from '@/ui/pagina/Pilha';
import { cores, tons } from '@/ui/tema';

import { useDono } from '../../contexto';
import { EstadoLista, mensagemDaLista } from '../../EstadoLista';
import { JanelaAba } from '../../JanelaAba';
import { TelaAbaLista } from '../../TelaAba';
import { useCargaDono } from '../../useCargaDono';
import { useAoVoltar } from '../../useEmpresas';
import type { PropsVisao } from '../../visoes';
import { PagarFolha } from '../pagar/PagarFolha';
import { usePagamentos } from '../pagar/usePagamentos';
import { CartaoComissao } from './CartaoComissao';
import { estaPaga, filtrarComissoes, foraDaqui, type FiltroComissoes } from './comissoes';

const FILTROS = [
  { valor: 'abertas', texto: 'Em aberto' },
  { valor: 'pagas', texto: 'Pagas' },
  { valor: 'todas', texto: 'Todas' },
] as const;

const oQue = ({ empresa_nome, valor_comissao, parceiro_nome }: ComissaoDono) =>
  `${empresa_nome ?? ''} · ${formatarMoeda(numeroSeguro(valor_comissao))} para ${parceiro_nome || 'o parceiro'}`;

/** What the partners earned on each paid fee. */
export function Comissoes({ ativa, cabeca, visoes }: PropsVisao & { ativa: boolean }) {
  const { parceiros, carregandoParceiros } = useDono();
  const carga = useCargaDono({
    chave: ['dono-comissoes'],
    falha: 'Erro ao carregar comissões.',
    carregar: (atual) => listarComissoesDono(atual),
  });
  useAoVoltar(ativa, carga.recarregar);
  const [filtro, setFiltro] = useState<FiltroComissoes>('abertas');
  const [doParceiro, setParceiro] = useState('');
  // Who isn't a partner any more narrows nothing.
  const parceiro = parceiros.some(({ id }) => String(id) === doParceiro) ? doParceiro : '';
  const { lista, aPagar, jaPagas } = filtrarComissoes(carga.dados ?? [], { parceiro, filtro });
  const pagamentos = usePagamentos({
    carga,
    listar: listarComissoesDono,
    oQue,
    foraDaqui,
    estaPago: estaPaga,
    marcarPago: (token, id, { pagoEm: pago_em, observacao, arquivo }) =>
      marcarComissaoPagaDono(token, id, { pago_em, observacao }, arquivo),
    comoPago: ({ pagoEm: pago_em, observacao }) => ({ status: 'paga', pago_em, observacao }),
  });

  const valor = (soma: number) => (carga.dados ? formatarMoeda(soma) : '—');
  return (
    <>
      <TelaAbaLista
        {...cabeca}
        data={lista}
        keyExtractor={({ id }) => String(id)}
        aoAtualizar={carga.atualizar}
        mensagem={mensagemDaLista(carga)}
        cabecalho={
          <View style={estilos.cabecalho}>
            {visoes}
            <Pilha style={estilos.totais}>
              <Figura
                rotulo="A pagar"
                valor={valor(aPagar)}
                corValor={tons.violeta.texto}
                style={[estilos.total, { backgroundColor: tons.violeta.fundo }]}
              />
              <Figura rotulo="Já pagas" valor={valor(jaPagas)} style={[estilos.total, estilos.branco]} />
            </Pilha>
            <Chips opcoes={FILTROS} escolhido={filtro} aoEscolher={setFiltro} />
            {parceiros.length > 0 ? (
              <Chips
                opcoes={[
                  { valor: '', texto: 'Todos os parceiros' },
                  ...parceiros.map(({ id, nome }) => ({
                    valor: String(id),
                    texto: nome || `Parceiro #${id}`,
                  })),
                ]}
                escolhido={parceiro}
                aoEscolher={setParceiro}
              />
            ) : (
              carregandoParceiros && <View style={estilos.lugarChips} />
            )}
            <EstadoLista carga={carga} />
          </View>
        }
        renderItem={({ item }) => (
          <CartaoComissao comissao={item} pagando={pagamentos.ocupado(item.id)} aoPagar={pagamentos.abrir} />
        )}
        ListEmptyComponent={
          carga.dados ? (
            <Pilha>
              <EstadoVazio
                icone="pie-chart-outline"
                titulo="Nenhuma comissão aqui"
                texto="Cada mensalidade paga por uma empresa de parceiro gera uma comissão."
              />
            </Pilha>
          ) : null
        }
      />
      <JanelaAba de={pagamentos.folha}>
        {(comissao, janela) => (
          <PagarFolha
            {...janela}
            titulo="Marcar comissão como paga"
            aberto={comissao}
            pagamentos={pagamentos}
          />
        )}
      </JanelaAba>
    </>
  );
}

const estilos = StyleSheet.create({
  cabecalho: { gap: 10, paddingTop: 8, paddingBottom: 12 },
  totais: { flexDirection: 'row' },
  total: { flex: 1 },
  lugarChips: { height: 44 },
  branco: { backgroundColor: cores.cartao },
});

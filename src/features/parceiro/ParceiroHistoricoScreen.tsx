/*
 * Lists the partner's payment requests, opens their receipts and lets the partner confirm that a
 * PIX has arrived. The loaded answer is held by `carga`; the filter picks from it what the list
 * shows, and the summary above keeps counting everything. A card's confirm key puts its request
 * into `confirmacao`, which opens the sheet. From there the confirmation is sent, the loaded data
 * are changed in place and the sheet is closed.
 */
import { useMemo, useState } from 'react';
import { View } from 'react-native';

import { mensagemDaPagina } from '@/components/tela/mensagemDaPagina';
import { comSalvo } from '@/components/tela/naLista';
import { useAcoesPainel } from '@/components/tela/useAcoesPainel';
import { useCargaPainel } from '@/components/tela/useCargaPainel';
import { hojeLocal } from '@/lib/datas';
import { comoLista, numeroSeguro } from '@/lib/valores';
import { abrirComprovante } from '@/services/abrirComprovante';
import { conferirNaLista, enviarUmaVez } from '@/services/nucleo/enviarUmaVez';
import { verificarAcessoParceiro } from '@/services/sessao/guardaParceiro';
import {
  buscarHistoricoPagamentosParceiroMobile,
  confirmarRecebimentoPagamentoParceiroMobile,
  gerarLinkComprovanteParceiroMobile,
  type SolicitacaoPagamento,
} from '@/services/parceiro';
import { CartaoAviso } from '@/ui/pagina/CartaoAviso';
import { Chips } from '@/ui/escolhas/Chips';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Janela } from '@/ui/janelas/Janela';
import { Pilha } from '@/ui/pagina/Pilha';
import { Quantidade } from '@/ui/base/Quantidade';
import { TelaLista } from '@/ui/pagina/Tela';
import { TituloSecao } from '@/ui/pagina/TituloSecao';
import { useAbertura } from '@/ui/janelas/useAbertura';

import { Espera } from './Espera';
import { HeroParceiro } from './HeroParceiro';
import { CartaoSolicitacao } from './historico/CartaoSolicitacao';
import { ConfirmarRecebimento } from './historico/ConfirmarRecebimento';
import { Repasses } from './historico/Repasses';
import { confirmada, filtrar, FILTROS, type IdFiltro } from './historico/solicitacoes';

/**
 * Depends on no data, so one element made outside the component serves both the waiting page and
 * the list.
 */
const HERO = (
  <HeroParceiro
    selo="Recebimentos"
    iconeSelo="cash"
    titulo="Histórico de pagamentos"
    iconeStatus="receipt"
    status="Acompanhe solicitações, comprovantes e confirme quando o PIX cair."
  />
);

/** What was asked for and what came of it; the partner confirms that the money has arrived. */
export default function ParceiroHistoricoScreen() {
  const carga = useCargaPainel({
    chave: ['parceiro-historico'],
    guarda: () => verificarAcessoParceiro({ soToken: true }),
    // Brings the answer into a steady shape before it is kept: the requests go through
    // `comoLista`, and a summary that is absent becomes an empty object. The code below can then
    // read fields of `resumo` without checking for it first.
    carregar: async ({ token }) => {
      const { solicitacoes, resumo } = await buscarHistoricoPagamentosParceiroMobile(token);
      return { solicitacoes: comoLista<SolicitacaoPagamento>(solicitacoes), resumo: resumo ?? {} };
    },
    falha: 'Não foi possível carregar o histórico.',
  });
  const acoes = useAcoesPainel(carga);
  const [filtro, setFiltro] = useState<IdFiltro>('todos');
  // Holds the request being confirmed while the sheet is open: the card passes it to `abrir`, and
  // `Janela` hands it to the form.
  const confirmacao = useAbertura<SolicitacaoPagamento>();
  const { dados } = carga;
  // Stands before the early return because hooks must run in the same order at each render, hence
  // the empty list while there are no data.
  const visiveis = useMemo(() => filtrar(dados?.solicitacoes ?? [], filtro), [dados, filtro]);
  const token = carga.acesso?.token ?? '';
  if (!dados) return <Espera carga={carga} hero={HERO} frase="Carregando histórico..." />;

  // The link is passed as a function and not as a result, so asking for it is left to
  // `abrirComprovante`.
  const verComprovante = (id: number) =>
    abrirComprovante(() => gerarLinkComprovanteParceiroMobile(token, 'solicitacao', id));

  // Sends one confirmation as an action kept under the request's id. The sheet asks
  // `acoes.ocupado` with the same number to show that it is under way, so both must turn the id
  // into a number alike. `aoConcluir` is the sheet's own closing function.
  const confirmar = (id: number, observacao: string, aoConcluir: () => void) =>
    void acoes.executar(id, {
      // Pairs the sending with a way to check it: the history is read afresh, and `confirmada`
      // judges the entry with this id. A confirmation whose answer got lost can be found there
      // instead of being sent a second time.
      chamar: () =>
        enviarUmaVez(
          () => confirmarRecebimentoPagamentoParceiroMobile(token, id, observacao),
          conferirNaLista(
            id,
            async () =>
              comoLista<SolicitacaoPagamento>(
                (await buscarHistoricoPagamentosParceiroMobile(token)).solicitacoes,
              ),
            confirmada,
          ),
        ),
      aoConcluir: () => {
        // A reload that fails doesn't ask for it again.
        const salvo = { recebimento_confirmado_em: hojeLocal() };
        // List and summary change together, so the card and the figures agree. With 1 awaiting and
        // 4 confirmed, the result is 0 and 5. Where the awaiting count is already 0, `Math.max`
        // keeps it from becoming -1. The summary's other fields are carried over as they are.
        carga.trocar(({ solicitacoes, resumo }) => ({
          solicitacoes: comSalvo(solicitacoes, id, salvo),
          resumo: {
            ...resumo,
            aguardando_confirmacao: Math.max(0, numeroSeguro(resumo.aguardando_confirmacao) - 1),
            confirmados: numeroSeguro(resumo.confirmados) + 1,
          },
        }));
        // Comes after the change to the data, so the list behind the closing sheet is already up
        // to date.
        aoConcluir();
      },
      sucesso: {
        titulo: 'Recebimento confirmado',
        mensagem: 'Registramos que o PIX foi recebido por você.',
      },
      falha: { titulo: 'Não foi possível confirmar', mensagem: 'Tente novamente em instantes.' },
    });

  // A request without an id takes its place in the list as key, such as `sem-2` for the third, so
  // that two of them don't share one. The notice hangs on the summary's count and not on the
  // filter: it goes away once the last awaiting payment is confirmed. The number beside the title
  // counts what the filter lets through.
  return (
    <>
      <TelaLista
        noite
        hero={HERO}
        aoAtualizar={carga.atualizar}
        mensagem={mensagemDaPagina(carga)}
        data={visiveis}
        keyExtractor={({ id }, i) => String(id ?? `sem-${i}`)}
        renderItem={({ item }) => (
          <CartaoSolicitacao
            solicitacao={item}
            aoVerComprovante={verComprovante}
            aoConfirmar={confirmacao.abrir}
          />
        )}
        ListHeaderComponent={
          <View style={{ paddingTop: 8 }}>
            <Pilha style={{ marginBottom: 12 }}>
              <Repasses resumo={dados.resumo} />
              {numeroSeguro(dados.resumo.aguardando_confirmacao) > 0 && (
                <CartaoAviso
                  icone="notifications"
                  titulo="Você tem pagamento para confirmar"
                  texto="Verifique o seu banco e confirme somente depois que o PIX estiver disponível."
                />
              )}
            </Pilha>
            <Chips cheio opcoes={FILTROS} escolhido={filtro} aoEscolher={setFiltro} />
            <TituloSecao
              sobretitulo="Movimentações"
              titulo="Solicitações e pagamentos"
              aoLado={<Quantidade texto={visiveis.length} />}
            />
          </View>
        }
        ListEmptyComponent={
          <Pilha>
            <EstadoVazio
              icone="receipt-outline"
              titulo="Nenhum registro encontrado"
              texto="As solicitações e pagamentos aparecerão aqui."
            />
          </Pilha>
        }
      />
      <Janela de={confirmacao}>
        {(solicitacao, janela) => (
          <ConfirmarRecebimento
            {...janela}
            solicitacao={solicitacao}
            confirmando={acoes.ocupado(Number(solicitacao.id))}
            aoConfirmar={(observacao) => confirmar(Number(solicitacao.id), observacao, janela.aoFechar)}
          />
        )}
      </Janela>
    </>
  );
}

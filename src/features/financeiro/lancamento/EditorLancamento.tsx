/*
 * Edits one financial entry, new or existing, in a full-screen window. A single draft in state
 * feeds the cards, and their partial changes are merged back into it. Saving first checks the
 * draft, then hands the request to the shared actions together with the messages and the window's
 * close callback. Deleting takes another path: it is stored, the window closes, and the deletion
 * starts once the window has gone. Whether the draft has an alvo decides between editing and
 * creating throughout.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { useIdNovo } from '@/components/tela/useAcoesPainel';
import { formatarData, hojeLocal } from '@/lib/datas';
import type { RelatorioFinanceiro } from '@/services/admin/financeiro';
import { Botao } from '@/ui/teclas/Botao';
import { Campo } from '@/ui/campos/Campo';
import { CampoCalendario } from '@/ui/campos/CampoCalendario';
import { CampoDinheiro } from '@/ui/campos/CampoDinheiro';
import { Cartao } from '@/ui/pagina/Cartao';
import { Chips } from '@/ui/escolhas/Chips';
import { EditorTelaCheia } from '@/ui/janelas/EditorTelaCheia';
import type { NomeIcone } from '@/ui/Icone';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { LadoALado } from '@/ui/pagina/LadoALado';
import { Tecla } from '@/ui/teclas/Tecla';
import { useFaltas } from '@/ui/campos/useFaltas';

import { avisarFalta } from '../alertas';
import { ehRecorrente } from '../modelo/acoes';
import type { Filtros } from '../modelo/filtros';
import {
  avisoForaDoPeriodo,
  conferirLancamento,
  direcaoDoTipo,
  ehConta,
  novoLancamento,
  type RascunhoLancamento,
} from '../modelo/lancamento';
import { FORMAS_PAGAMENTO_LANCAMENTO } from '../modelo/tabelas';
import { textosTipoLancamento } from '../modelo/textos';
import type { AcoesFinanceiras, LancamentoAberto } from '../useAcoesFinanceiras';
import { CartaoCategoria } from './CartaoCategoria';
import { CartaoRecorrencia } from './CartaoRecorrencia';
import { CartoesTipo } from './CartoesTipo';
import { salvarLancamentoFinanceiro } from './salvar';

interface Props extends PropsJanela, LancamentoAberto {
  relatorio: RelatorioFinanceiro | null;
  /** The period that the page shows. */
  filtros: Filtros;
  acoes: AcoesFinanceiras;
}

/**
 * Matches by prefix, so "cartao_credito" and any other value starting with "cartao" get the card
 * icon; whatever is neither that nor "pix" falls back to the cash icon.
 */
const iconeDaForma = (forma: string): NomeIcone =>
  forma === 'pix' ? 'qr-code-outline' : forma.startsWith('cartao') ? 'card-outline' : 'cash-outline';

/**
 * Built once at module load, as neither the methods nor their icons depend on the draft.
 */
const FORMAS = FORMAS_PAGAMENTO_LANCAMENTO.map(({ valor, label }) => ({
  valor: valor as string,
  texto: label,
  icone: iconeDaForma(valor),
}));

/** Money that moved or will move, typed in by hand. */
export function EditorLancamento({ inicial, reler, relatorio, filtros, acoes, aoSumir, ...janela }: Props) {
  // The initial draft is read on the first render alone. Passing another inicial to a mounted
  // editor doesn't replace what was typed; a different entry needs a fresh mount.
  const [rascunho, setRascunho] = useState(inicial);
  // Merges into the latest state rather than the rendered draft, so two changes made before the
  // next render both survive.
  const mudar = (mudancas: Partial<RascunhoLancamento>) =>
    setRascunho((antes) => ({ ...antes, ...mudancas }));
  const faltas = useFaltas();
  // What is to run once the window has gone. A ref serves because nothing drawn depends on it and
  // setting it must not cause a render.
  const depoisDeSair = useRef<() => void>(undefined);
  const { tipoLancamento, alvo } = rascunho;
  const textos = textosTipoLancamento[tipoLancamento];
  // Identifies the entry being created to the shared actions, which are asked about it below and
  // given it again on save.
  const novo = useIdNovo('lancamento');
  // An existing record waits on the general processando flag, a new one on the state of its own
  // id.
  const salvando = alvo ? acoes.processando : acoes.ocupado(novo);

  function salvar() {
    // A fault ends the save here, before any request is made.
    if (faltas.apontar(conferirLancamento(rascunho), avisarFalta)) return;
    // Worked out before sending, from the draft as it stands, with the date the editor opened with
    // and the page's period. The text is appended to the success message, and the trim there drops
    // the trailing space when there is nothing to add.
    const fora = avisoForaDoPeriodo(rascunho, inicial.dataMovimento, filtros);
    // Nothing awaits the result: messages and closing are left to executar. The id, the
    // description and the place to check are given for a new entry only. An existing record relies
    // instead on reler, which salvarLancamentoFinanceiro calls before the edit to see whether the
    // money has changed meanwhile.
    void acoes.executar(
      (slug, token) => salvarLancamentoFinanceiro(slug, token, rascunho, reler),
      {
        sucesso: {
          titulo: 'Sucesso',
          mensagem: `Lançamento financeiro salvo com sucesso. ${fora}`.trim(),
        },
        falha: 'Erro ao salvar lançamento financeiro.',
        id: alvo ? undefined : novo,
        registro: alvo ? undefined : rascunho.descricao,
        conferirEm: alvo ? undefined : 'os lançamentos',
      },
      janela.aoFechar,
    );
  }

  return (
    <EditorTelaCheia
      {...janela}
      aoSumir={() => {
        // The owner hears first that the window has gone, then the stored step runs. After an
        // ordinary close the ref is still undefined and the optional call does nothing.
        aoSumir();
        depoisDeSair.current?.();
      }}
      sobretitulo="Financeiro"
      titulo={alvo ? 'Editar lançamento' : 'Novo lançamento'}
      depois={
        <Tecla
          rotulo="Limpar formulário"
          icone="refresh"
          canto="baixoEsquerda"
          desabilitado={salvando}
          aoTocar={() => setRascunho(novoLancamento(hojeLocal(), tipoLancamento))}
        />
      }
      textoSalvar="Salvar lançamento"
      textoSalvando="Salvando..."
      aoSalvar={salvar}
      salvando={salvando}
      faltas={faltas}
    >
      <Cartao
        titulo="O que você quer registrar?"
        apoio="Escolha o tipo primeiro para o financeiro tratar o lançamento corretamente."
      >
        <CartoesTipo
          rascunho={rascunho}
          aoEscolher={(tipo) => {
            // The current type can be pressed again; leaving early spares a pointless state
            // update.
            if (tipo === tipoLancamento) return;
            // Whoever turns an income into a bill, as the paid amount's help tells, has described it already.
            const mesma = direcaoDoTipo(tipo) === direcaoDoTipo(tipoLancamento);
            // The description survives a change within one direction, as from receita to
            // conta_receber, and is emptied when the direction flips, as from receita to despesa.
            // Spreading false adds no key, so in the first case the old text stays untouched.
            mudar({ tipoLancamento: tipo, ...(!mesma && { descricao: '' }) });
          }}
        />
      </Cartao>
      <Cartao style={estilos.campos}>
        <Campo
          nome="descricao"
          rotulo="Descrição"
          dica={textos.descricao}
          valor={rascunho.descricao}
          aoMudar={(descricao) => mudar({ descricao })}
        />
        <Campo
          rotulo="Pessoa / fornecedor / cliente"
          dica={textos.pessoa}
          valor={rascunho.pessoa}
          aoMudar={(pessoa) => mudar({ pessoa })}
          autoCapitalize="words"
        />
      </Cartao>
      <CartaoCategoria rascunho={rascunho} aoMudar={mudar} relatorio={relatorio} acoes={acoes} />
      <Cartao style={estilos.campos}>
        <LadoALado>
          <CampoDinheiro
            nome="valor"
            rotulo="Valor"
            dica="0,00"
            valor={rascunho.valor}
            aoMudar={(valor) => mudar({ valor })}
            style={estilos.cresce}
          />
          <CampoDinheiro
            nome="valorPago"
            rotulo={textos.rotuloPago}
            dica="0,00"
            valor={rascunho.valorPago}
            aoMudar={(valorPago) => mudar({ valorPago })}
            ajuda={(!alvo && textos.dicaPagoNovo) || textos.dicaPago}
            style={estilos.cresce}
          />
        </LadoALado>
        <CampoCalendario
          usarHoje
          nome="dataMovimento"
          rotulo={textos.data}
          valor={rascunho.dataMovimento}
          texto={formatarData(rascunho.dataMovimento, { vazio: 'Não informado' })}
          ajuda="Toque para escolher no calendário"
          aoEscolher={(dataMovimento) => mudar({ dataMovimento })}
        />
      </Cartao>
      {ehConta(tipoLancamento) && <CartaoRecorrencia rascunho={rascunho} aoMudar={mudar} />}
      <Cartao titulo="Forma de pagamento">
        <Chips
          opcoes={FORMAS}
          escolhido={rascunho.formaPagamento}
          aoEscolher={(formaPagamento) => mudar({ formaPagamento })}
          cheio
          margem={14}
          style={estilos.chips}
        />
      </Cartao>
      <Cartao>
        <Campo
          rotulo="Observação"
          dica="Opcional"
          multilinha
          valor={rascunho.observacao}
          aoMudar={(observacao) => mudar({ observacao })}
        />
      </Cartao>
      {alvo && (
        <Botao
          variante="perigo"
          icone="trash-outline"
          texto="Excluir lançamento"
          desabilitado={salvando}
          aoTocar={() => {
            // Must be set before closing, since aoSumir reads it afterwards. It keeps the record
            // and scope of this press. A record that doesn't recur goes with "este", whatever
            // scope the draft holds.
            depoisDeSair.current = () =>
              acoes.excluir(alvo, ehRecorrente(alvo.item) ? rascunho.escopo : 'este');
            janela.aoFechar();
          }}
        />
      )}
    </EditorTelaCheia>
  );
}

/**
 * Both money fields take cresce, which gives them equal shares of their row.
 */
const estilos = StyleSheet.create({
  campos: { gap: 10 },
  cresce: { flex: 1 },
  chips: { marginHorizontal: -14 },
});

/*
 * Shows a full-screen form that makes a new purchase out of an existing contract. A draft with
 * value and payment is filled in once and then edited through CamposContratacao. Confirming reads
 * it with lerContratacao: a draft that can't be used marks the value field, a good one goes to
 * acoes with the client and the contract.
 */
import { useState } from 'react';

import { useComoAgora } from '@/components/tela/naLista';
import { numeroParaValorTexto } from '@/lib/dinheiro';
import type { Cliente } from '@/services/admin/clientes';
import type { PacoteCliente } from '@/services/admin/pacotes';
import { Cartao } from '@/ui/pagina/Cartao';
import { EditorTelaCheia } from '@/ui/janelas/EditorTelaCheia';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { Nota } from '@/ui/pagina/Nota';
import { useFaltas } from '@/ui/campos/useFaltas';

import type { DadosPacotes } from '../carregar';
import { useMensagemDialogo } from '../dialogo';
import { CamposContratacao, lerContratacao, type RascunhoContratacao } from './CamposContratacao';
import { precoParaRenovar } from './contratos';
import type { AcoesPacotes } from './useAcoesPacotes';

interface Props {
  janela: PropsJanela;
  dados: DadosPacotes;
  acoes: AcoesPacotes;
  cliente: Cliente;
  contrato: PacoteCliente;
}

/** A new cycle of a client's package, at today's price of the catalogue. */
export function RenovarPacote({ janela, dados, acoes, cliente, contrato: aberto }: Props) {
  const contrato = useComoAgora(aberto, dados.compras);
  // Runs on the first render only, so a catalogue that changes while the window is open doesn't
  // overwrite what was typed. The price falls back to the agreed value when the catalogue's can't
  // be read: '180,50' gives 180.5, 'a combinar' keeps the contract's 150.
  const [rascunho, setRascunho] = useState<RascunhoContratacao>(() => ({
    valor: numeroParaValorTexto(precoParaRenovar(contrato, dados.pacotes)),
    pagamento: 'pendente',
  }));
  const faltas = useFaltas();
  const { mensagem, dizer, retorno } = useMensagemDialogo(janela, (texto) =>
    acoes.avisarFalha(texto, cliente),
  );
  // Keyed by the contract being renewed, as the new purchase has no id yet.
  const ocupado = acoes.ocupado(`compra-${contrato.id}`);

  // Reports to faltas on both outcomes, with null when the draft is good, so that a mark from an
  // earlier try doesn't outlive its cause. Nothing is sent unless lerContratacao returned a value.
  function confirmar() {
    const contratacao = lerContratacao(rascunho);
    dizer('');
    faltas.apontar(
      contratacao ? null : { campo: 'valor', mensagem: 'Informe um valor válido para a renovação.' },
    );
    if (contratacao) void acoes.efetivarRenovacaoPacote(cliente, contrato, contratacao, retorno);
  }

  return (
    <EditorTelaCheia
      {...janela}
      sobretitulo="RENOVAÇÃO"
      titulo="Novo ciclo do pacote"
      quem={cliente.nome ?? ''}
      textoSalvar="Confirmar renovação"
      aoSalvar={confirmar}
      salvando={ocupado}
      textoSalvando=""
      fechaSalvando="sempre"
      textoCancelar="Cancelar"
      erro={mensagem || faltas.mensagem}
      faltas={faltas}
    >
      <Cartao
        titulo={contrato.pacote_nome_snapshot || 'Pacote'}
        apoio="O contrato anterior continuará disponível no histórico."
      />
      <Nota texto="A renovação cria uma nova compra com novos créditos e validade. Nenhum crédito ou movimento do ciclo anterior é apagado." />
      <CamposContratacao rotulo="Valor da renovação *" rascunho={rascunho} aoMudar={setRascunho} />
    </EditorTelaCheia>
  );
}

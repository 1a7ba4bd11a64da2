/*
 * Shows a full-screen form that sells one active package of the catalogue to a given client. The
 * chosen id and the draft with value and payment are kept apart, and picking another package
 * changes both, so that the value starts from that package's price. Confirming reads the draft
 * with lerContratacao and passes it to acoes under a key made for this sale; the same key tells
 * whether the sale is under way.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Rolantes } from '@/components/Rolantes';
import { useIdNovo } from '@/components/tela/useAcoesPainel';
import { numeroParaValorTexto } from '@/lib/dinheiro';
import { ligado } from '@/lib/valores';
import type { Cliente } from '@/services/admin/clientes';
import type { Pacote } from '@/services/admin/pacotes';
import { Cartao } from '@/ui/pagina/Cartao';
import { EditorTelaCheia } from '@/ui/janelas/EditorTelaCheia';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { LinhaSelecao } from '@/ui/escolhas/LinhaSelecao';
import { Pente } from '@/ui/Pente';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { useFaltas } from '@/ui/campos/useFaltas';

import type { DadosPacotes } from '../carregar';
import { contagem, moeda } from '../conversoes';
import { useMensagemDialogo } from '../dialogo';
import { CamposContratacao, lerContratacao, type RascunhoContratacao } from './CamposContratacao';
import type { AcoesPacotes } from './useAcoesPacotes';

interface Props {
  janela: PropsJanela;
  dados: DadosPacotes;
  acoes: AcoesPacotes;
  cliente: Cliente;
}

/**
 * Takes undefined as well, because the catalogue may have no active package to start from.
 */
const precoDe = (pacote: Pacote | undefined) => numeroParaValorTexto(pacote?.valor);

/** Sells a package of the catalogue to the client whose name is at the top. */
export function VenderPacote({ janela, dados, acoes, cliente }: Props) {
  const aVenda = dados.pacotes.filter(({ ativo }) => ligado(ativo));
  // The first active package is chosen from the start, and the draft below takes its price from
  // the same entry; the two have to agree. Both are read on the first render only, so if the list
  // was empty then, a package that turns up later has to be tapped.
  const [pacoteId, setPacoteId] = useState(aVenda[0]?.id);
  const [rascunho, setRascunho] = useState<RascunhoContratacao>({
    valor: precoDe(aVenda[0]),
    pagamento: 'pendente',
  });
  const faltas = useFaltas();
  // Goes both to efetivarVenda and to the busy check further down. With two different keys the
  // form would not show that its own sale is being saved.
  const chave = useIdNovo(`venda-${cliente.id}`);
  const { mensagem, dizer, retorno } = useMensagemDialogo(janela, (texto) =>
    acoes.avisarFalha(texto, cliente),
  );
  // Looked up on each render among the packages still active. If the chosen one leaves that list
  // while the window is open, this becomes undefined and saving is disabled until another is
  // picked.
  const escolhido = aVenda.find(({ id }) => id === pacoteId);

  function confirmar() {
    if (!escolhido) return;
    const contratacao = lerContratacao(rascunho);
    // Has to be emptied before the value is checked: the editor shows mensagem ahead of
    // faltas.mensagem, so an old failure would hide the hint about the value.
    dizer('');
    faltas.apontar(
      contratacao ? null : { campo: 'valor', mensagem: 'Informe um valor válido para o pacote.' },
    );
    // Sends the id of the package found in the current list, with the value as typed and read,
    // which may differ from the catalogue's price.
    if (contratacao) void acoes.efetivarVenda(chave, cliente, escolhido.id, contratacao, retorno);
  }

  const ocupado = acoes.ocupado(chave);
  return (
    <EditorTelaCheia
      {...janela}
      sobretitulo="VENDA"
      titulo="Vender pacote"
      quem={cliente.nome ?? ''}
      textoSalvar="Confirmar venda"
      aoSalvar={confirmar}
      salvando={ocupado}
      textoSalvando=""
      fechaSalvando="sempre"
      salvarDesabilitado={!escolhido}
      erro={mensagem || faltas.mensagem}
      faltas={faltas}
    >
      <Cartao style={estilos.pacotes}>
        <Texto papel="tituloCartao" titulo style={estilos.titulo}>
          Escolha o pacote
        </Texto>
        {!aVenda.length && (
          <Texto papel="apoio" style={estilos.titulo}>
            Nenhum pacote ativo no catálogo. Crie ou reative um pacote para vender.
          </Texto>
        )}
        <View accessibilityRole="radiogroup" accessibilityLabel="Escolha o pacote">
          <Rolantes itens={aVenda} altura={236}>
            {(pacote) => (
              <LinhaSelecao
                titulo={pacote.nome ?? ''}
                apoio={<Creditos total={contagem(pacote.total_sessoes)} escolhido={pacote.id === pacoteId} />}
                rotuloApoio={`${contagem(pacote.total_sessoes)} créditos`}
                valor={moeda(pacote.valor)}
                escolhido={pacote.id === pacoteId}
                aoTocar={() => {
                  // The value typed for it stays.
                  if (pacote.id === pacoteId) return;
                  setPacoteId(pacote.id);
                  // Replaces the value with the new package's price but keeps the payment already
                  // chosen. Starting from antes builds on the latest draft and not on the one this
                  // row was drawn with.
                  setRascunho((antes) => ({ ...antes, valor: precoDe(pacote) }));
                }}
                style={estilos.linha}
              />
            )}
          </Rolantes>
        </View>
      </Cartao>
      <CamposContratacao rotulo="Valor contratado" rascunho={rascunho} aoMudar={setRascunho} />
    </EditorTelaCheia>
  );
}

/**
 * Draws the credits as a comb beside their number. The comb stops at 12 teeth while the text gives
 * the full total, so 30 credits show 12 teeth and '30 créditos'. The width is 7 per tooth less 2,
 * which is 26 for 4 teeth and 82 for 12; with no credits the comb is left out, as its width would
 * be negative.
 */
function Creditos({ total, escolhido }: { total: number; escolhido: boolean }) {
  const dentes = Math.min(total, 12);
  return (
    <View style={estilos.creditos}>
      {dentes > 0 && (
        <Pente
          altura={12}
          dentes={dentes}
          valor={1}
          cor={escolhido ? cores.iconeEscolhido : cores.marca}
          style={{ width: dentes * 7 - 2 }}
        />
      )}
      <Texto papel="apoio" style={estilos.encolhe}>{`${total} créditos`}</Texto>
    </View>
  );
}

const estilos = StyleSheet.create({
  pacotes: { paddingHorizontal: 8, paddingBottom: 8 },
  titulo: { paddingHorizontal: 8, paddingBottom: 6 },
  linha: { minHeight: 64, paddingHorizontal: 8 },
  creditos: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  encolhe: { flexShrink: 1 },
});

/*
 * One full-screen form for two jobs, told apart by the id in the form: without it a card is sold,
 * with it an existing one is changed. Amount, payment and buyer are asked only in a sale;
 * recipient, message, validity and note in both. Saving checks the form, runs the matching call
 * through acoes, closes the window and, after a sale, hands the new card to aoVender. Both people
 * are picked with the same client search.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useIdNovo, type Lido } from '@/components/tela/useAcoesPainel';
import { useClientesBusca } from '@/components/clientes/useClientesBusca';
import { escolherData } from '@/lib/device/seletorData';
import { useHoje } from '@/lib/useHoje';
import { editarVale, FORMAS_VENDA_VALE, venderVale, type ValePresente } from '@/services/valePresente';
import { Campo } from '@/ui/campos/Campo';
import { CampoData } from '@/ui/campos/CampoData';
import { CampoDinheiro } from '@/ui/campos/CampoDinheiro';
import { Cartao } from '@/ui/pagina/Cartao';
import { Chip } from '@/ui/escolhas/Chips';
import { EditorTelaCheia } from '@/ui/janelas/EditorTelaCheia';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { Texto } from '@/ui/Texto';
import { useFaltas } from '@/ui/campos/useFaltas';

import type { TelaCupons } from '../useCupons';
import {
  formularioDoVale,
  mesmoValor,
  MODOS_VALIDADE,
  payloadEdicao,
  payloadVenda,
  problemaDoVale,
} from './formularioVale';
import { QuemE } from './QuemE';

interface Props extends PropsJanela {
  /** Null for a sale. */
  vale: Lido<ValePresente> | null;
  tela: TelaCupons;
  /**
   * Called only after a sale whose answer brought the card, never after an edit.
   */
  aoVender: (vendido: ValePresente) => void;
}

/**
 * Shared by both calls; either part may be absent even when the call succeeded, so each use has a
 * fallback or a test.
 */
type RespostaVale = { message?: string | null; vale?: ValePresente | null };

/**
 * Shortcuts in whole reais. Pressing 50 writes "50,00" into the amount field, and the lit chip is
 * found by comparing that field with each number, so the field remains the one source of the
 * amount.
 */
const VALORES = [50, 100, 150, 200, 300];

/** Sells a gift card at the counter, or changes for whom an existing one is. */
export function VendaVale({ vale, tela: { slug, token, acoes }, aoVender, ...janela }: Props) {
  // Filled once as the window opens; a newer copy of the card arriving later doesn't replace what
  // was typed.
  const [formulario, setFormulario] = useState(() => formularioDoVale(vale));
  const [erro, setErro] = useState('');
  const faltas = useFaltas();
  // The earliest day that both the date picker and the date field accept.
  const hoje = useHoje();
  // Merges into the latest state, which matters after the wait for the date picker: changes made
  // in the meantime aren't undone.
  const mudar = (campos: Partial<typeof formulario>) => setFormulario((antes) => ({ ...antes, ...campos }));
  // This id decides between sale and edit everywhere below: texts, sections, key and call.
  const { id, valor, forma, modoValidade } = formulario;

  const fonte = useClientesBusca({ slug, token }, 6, { simples: true });

  async function escolherValidade() {
    // Only the first ten characters are passed, the day of an ISO date, so a time after it is cut
    // off.
    const dia = await escolherData({ valor: formulario.validade.slice(0, 10), minimo: hoje });
    // Leaving the picker without a day keeps the earlier validity.
    if (dia) mudar({ validade: dia });
  }

  // A hook, so it runs in an edit too, where its value goes unused.
  const novo = useIdNovo('vale');
  // Card 7 is edited under "vale-7", while a sale has no id yet and uses the new one. The save
  // button asks about this same key.
  const chave = id ? `vale-${id}` : novo;

  async function salvar() {
    // Emptied first, as an old failure would otherwise hide the message from the check below.
    setErro('');
    if (faltas.apontar(problemaDoVale(formulario))) return;
    // Set inside aoConcluir and read after the wait, so it has to live outside both.
    let vendido: ValePresente | null | undefined;
    const salvo = await acoes.executar<RespostaVale>(chave, {
      // The id picks both the call and its payload; the two must change together, as each payload
      // is built for its own call.
      chamar: () =>
        id
          ? editarVale(slug, token, id, payloadEdicao(formulario))
          : venderVale(slug, token, payloadVenda(formulario)),
      aoConcluir: (resposta) => {
        // May be null or undefined although the sale went through; the window still closes, but
        // nothing is handed on.
        vendido = resposta.vale;
        janela.aoFechar();
      },
      // The server's message comes first; if it is empty or missing, the text depends on sale or
      // edit.
      sucesso: ({ message }) => message || (id ? 'Vale-presente atualizado.' : 'Vale-presente vendido.'),
      falha: 'Não foi possível salvar.',
      aoFalhar: setErro,
      registro: formulario.comprador.nome,
      conferirEm: id ? undefined : 'a lista de vales',
    });
    // Runs once executar has finished, thus after this window was told to close, so whatever the
    // caller opens next comes after it. A failed save, an edit or an answer without the card stops
    // here.
    if (salvo && !id && vendido) aoVender(vendido);
  }
  // A sale has four sections and an edit two, so the shared ones need two numbers: numero(3, 1)
  // heads the recipient with 3 in a sale and 1 in an edit.
  const numero = (venda: number, edicao: number) => (id ? edicao : venda);

  return (
    <EditorTelaCheia
      {...janela}
      sobretitulo="VALE-PRESENTE"
      titulo={id ? 'Editar vale-presente' : 'Vender vale-presente'}
      textoSalvar={id ? 'Salvar alterações' : 'Registrar venda'}
      iconeSalvar={id ? 'checkmark' : 'gift-outline'}
      aoSalvar={() => void salvar()}
      salvando={acoes.ocupado(chave)}
      erro={erro || faltas.mensagem}
      faltas={faltas}
    >
      {!id && (
        <>
          <Cartao titulo="1. Valor e pagamento">
            <View style={estilos.grupo}>
              <View style={estilos.grade}>
                {VALORES.map((opcao) => (
                  <Chip
                    key={opcao}
                    texto={`R$ ${opcao}`}
                    escolhido={mesmoValor(valor, opcao)}
                    aoTocar={() => mudar({ valor: `${opcao},00` })}
                    style={[estilos.opcao, estilos.quantia]}
                  />
                ))}
              </View>
              <CampoDinheiro
                nome="valor"
                rotulo="Valor do vale"
                valor={valor}
                aoMudar={(texto) => mudar({ valor: texto })}
                dica="R$ 0,00"
              />
              <Texto papel="rotulo">Como foi pago</Texto>
              <View style={estilos.grade}>
                {FORMAS_VENDA_VALE.map(([opcao, texto]) => (
                  <Chip
                    key={opcao}
                    texto={texto}
                    escolhido={forma === opcao}
                    aoTocar={() => mudar({ forma: opcao })}
                    style={estilos.opcao}
                  />
                ))}
              </View>
            </View>
          </Cartao>
          <Cartao titulo="2. Quem está comprando">
            <QuemE
              nome="comprador"
              fonte={fonte}
              pessoa={formulario.comprador}
              aoMudar={(comprador) => mudar({ comprador })}
              rotuloNome="Nome"
            />
          </Cartao>
        </>
      )}
      <Cartao titulo={`${numero(3, 1)}. Para quem é o presente`}>
        <View style={estilos.grupo}>
          <QuemE
            fonte={fonte}
            pessoa={formulario.presenteado}
            aoMudar={(presenteado) => mudar({ presenteado })}
            rotuloNome="Nome (opcional)"
          />
          <Campo
            multilinha
            rotulo="Mensagem no cartão (opcional)"
            valor={formulario.mensagem}
            aoMudar={(mensagem) => mudar({ mensagem })}
            dica="Ex.: Feliz aniversário! Aproveite seu dia de cuidado."
            maxLength={300}
          />
        </View>
      </Cartao>
      <Cartao titulo={`${numero(4, 2)}. Validade`}>
        <View style={estilos.grupo}>
          <View style={estilos.grade}>
            {MODOS_VALIDADE.map(({ valor: modo, texto }) => (
              <Chip
                key={modo}
                texto={texto}
                escolhido={modoValidade === modo}
                aoTocar={() => {
                  // Set before the picker opens, so leaving the picker still shows the date field,
                  // where the day can be entered.
                  mudar({ modoValidade: modo });
                  // Pressing the chip again while it is lit opens the picker once more.
                  if (modo === 'data') void escolherValidade();
                }}
                style={[estilos.opcao, estilos.metade]}
              />
            ))}
          </View>
          {modoValidade === 'data' && (
            <CampoData
              nome="validade"
              rotulo="Válido até"
              valor={formulario.validade.slice(0, 10)}
              aoMudar={(validade) => mudar({ validade })}
              minimo={hoje}
            />
          )}
          <Campo
            rotulo="Observação interna (opcional)"
            valor={formulario.observacao}
            aoMudar={(observacao) => mudar({ observacao })}
            maxLength={300}
          />
        </View>
      </Cartao>
    </EditorTelaCheia>
  );
}

/**
 * quantia and metade come after opcao in the style arrays and replace its basis of 104. At 40% two
 * validity chips fit in a row and a third wraps; flexGrow then fills what is left.
 */
const estilos = StyleSheet.create({
  grupo: { gap: 10 },
  grade: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  opcao: { flexGrow: 1, flexBasis: 104, paddingLeft: 8, paddingRight: 8 },
  quantia: { flexBasis: 84 },
  metade: { flexBasis: '40%' },
});

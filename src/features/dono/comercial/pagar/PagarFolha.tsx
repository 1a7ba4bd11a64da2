/*
 * Shows the sheet where the owner confirms a payment to a partner, with its date, a note and an
 * optional receipt, and the Pix key to copy. The sheet keeps the record it displays in state;
 * confirming hands pagar a check that reads the record again and compares the two before anything
 * is sent. If they differ, the fresh record is displayed and the payment stops until it is
 * confirmed once more. The receipt's copy is managed by useComprovante, which wraps the payment
 * call so that the file outlasts the sending.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { copiar } from '@/components/copiar';
import type { Lido } from '@/components/tela/useAcoesPainel';
import { mascararData } from '@/lib/datas';
import { textoFalha } from '@/lib/falhas';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import type { ArquivoComprovante } from '@/services/dono/parceiros';
import { Campo } from '@/ui/campos/Campo';
import { dialogos } from '@/ui/dialogos/dialogos';
import { Folha } from '@/ui/janelas/Folha';
import { useMexidaQuando } from '@/ui/base/janelas';
import { Icone } from '@/ui/Icone';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { Nota } from '@/ui/pagina/Nota';
import { Tecla } from '@/ui/teclas/Tecla';
import { TeclaLarga } from '@/ui/teclas/TeclaLarga';
import { useAssentado } from '@/ui/teclas/useAssentado';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { useFaltas } from '@/ui/campos/useFaltas';

import { agoraDigitada, dataDigitadaParaMysql } from '../../formatos';
import { TeclasFolha } from '../../TeclasFolha';
import { erroToast } from '../../useAcoesToast';
import { useFicou } from '../../useFicou';
import { escolherFotoComprovante, escolherPdfComprovante, PDF } from './comprovante';
import { encerrado, PagamentoMudou, relatoPagamento } from './relato';
import { useComprovante } from './useComprovante';
import type { APagar, Pagamentos } from './usePagamentos';

/**
 * T only has to have an id and possibly a Pix key. Everything else about the record reaches the
 * sheet through the functions in pagamentos, so one sheet serves different kinds of payment.
 */
interface Props<T extends APagar> extends PropsJanela {
  titulo: string;
  aberto: Lido<T>;
  pagamentos: Pagamentos<T>;
}

/**
 * Null means that nothing was picked, and the receipt then stays as it was.
 */
type EscolherArquivo = () => Promise<ArquivoComprovante | null>;

/** When a partner was paid, with a note and the receipt that they can see. */
export function PagarFolha<T extends APagar>({
  titulo,
  aberto,
  pagamentos: { ler, oQue, foraDaqui, pagar, ocupado },
  ...janela
}: Props<T>) {
  const { id } = aberto;
  const pagando = ocupado(id);
  // Whoever pays has this before them: it changes only as they are told.
  const [mostrado, setMostrado] = useState<T>(aberto);
  const assentado = useAssentado(mostrado);
  const { pix_chave: pixChave } = mostrado;
  // This text is the sheet's subtitle and also the reference for conferir: a change in anything
  // that oQue puts into words counts as a change of the payment.
  const apoio = oQue(mostrado);
  // The function is passed without being called, so the current time is taken on the first render
  // only and later renders don't overwrite what was typed.
  const [quando, setQuando] = useState(agoraDigitada);
  const [observacao, setObservacao] = useState('');
  const { arquivo, anexar, remover, comEle } = useComprovante();
  const ficou = useFicou(janela.visivel);
  const faltas = useFaltas();
  // Both pickers share this action, so escolhendo covers either of them and also holds back the
  // confirm button.
  const [escolher, escolhendo] = useAcaoUnica(async (abrir: EscolherArquivo) => {
    try {
      const escolhido = await abrir();
      if (escolhido) anexar(escolhido);
    } catch (falha) {
      dialogos.toast({ tipo: 'error', texto: textoFalha(falha, 'Não foi possível abrir o arquivo.') });
    }
  });

  const confirmar = () => {
    const pagoEm = dataDigitadaParaMysql(quando, '12:00');
    // Only null stops the payment here. An empty pagoEm is a valid value and stands for no date.
    if (pagoEm === null) {
      return faltas.apontar({ campo: 'quando', mensagem: 'Data inválida. Use dd/mm/aaaa hh:mm.' }, erroToast);
    }
    // Taken when the owner confirms and asked again later: it decides whether conferir may go on,
    // and how relatoPagamento words the outcome.
    const naFolha = ficou();
    // A colleague may have paid it meanwhile, or the partner have called it off or changed the key.
    const conferir = async () => {
      const agora = await ler(id);
      // Nothing has been sent yet, and whoever has left has changed their mind.
      if (!naFolha()) throw new Error('Pagamento não registrado.');
      // A record that is gone from the list is treated as no longer open.
      const motivo = agora ? foraDaqui(agora) : encerrado(false);
      // There is nothing left to confirm, so the sheet closes. The error below is still needed: it
      // is what keeps the payment from being sent.
      if (motivo) janela.aoFechar();
      // A missing record already has a motivo, so testing agora adds no case at run time; it tells
      // the compiler that agora is defined from here on.
      if (motivo || !agora) throw new Error(motivo);
      // Returning without an error is what lets the payment go out. Both the wording and the key
      // must be the same as displayed, since a new key would send the money elsewhere.
      if (oQue(agora) === apoio && agora.pix_chave === pixChave) return;
      // The fresh record has to be displayed before the error goes out, or no later confirmation
      // could pass. With key A on the sheet and B on the server, the first attempt throws; the
      // next one compares B with B and goes on.
      setMostrado(agora);
      throw new PagamentoMudou(
        'Confira o valor e a chave Pix e confirme de novo. Se você já pagou, veja para qual chave foi o dinheiro.',
      );
    };
    // Uses the apoio of this render, so the messages name the payment as it was confirmed, even
    // after conferir has put newer data on the sheet.
    const envio = { ...relatoPagamento(apoio, naFolha), conferir, aoConcluir: janela.aoFechar };
    // comEle waits for the boolean that pagar resolves to: true deletes the receipt's copy, false
    // leaves it attached in the open sheet for another try.
    void comEle(() => pagar(id, { pagoEm, observacao: observacao.trim(), arquivo }, envio));
  };

  return (
    <Folha
      {...janela}
      faltas={faltas}
      salvando={pagando}
      titulo={titulo}
      apoio={apoio}
      rodape={
        <TeclasFolha
          texto="Confirmar"
          icone="checkmark"
          // The rest of a double tap doesn't confirm what nobody has read yet.
          ocupado={pagando || !assentado}
          // A receipt on its way can't be added once the payment stands.
          desabilitado={escolhendo}
          aoTocar={confirmar}
          aoCancelar={janela.aoFechar}
        />
      }
    >
      <View style={estilos.campos}>
        {pixChave ? (
          <Nota
            tipo="success"
            icone="wallet-outline"
            titulo="Chave Pix do parceiro"
            texto={String(pixChave)}
            acao={{
              texto: 'Copiar chave',
              icone: 'copy-outline',
              aoTocar: () => void copiar(pixChave, 'Chave copiada.'),
            }}
          />
        ) : null}
        <Campo
          nome="quando"
          rotulo="Pago em"
          dica="dd/mm/aaaa hh:mm"
          keyboardType="number-pad"
          valor={quando}
          aoMudar={(texto) => setQuando(mascararData(texto, true))}
        />
        <Campo
          rotulo="Observação"
          dica="Ex.: Pago via Pix para a chave do parceiro."
          valor={observacao}
          aoMudar={setObservacao}
          multilinha
          maxLength={255}
        />
        <Comprovante
          arquivo={arquivo}
          escolhendo={escolhendo}
          aoEscolher={(abrir) => void escolher(abrir)}
          aoRemover={remover}
        />
      </View>
    </Folha>
  );
}

interface PropsComprovante {
  arquivo: ArquivoComprovante | null;
  escolhendo: boolean;
  /**
   * Receives the picker itself and not a file. PagarFolha runs it, so progress and failures are
   * handled in one place for both buttons.
   */
  aoEscolher: (abrir: EscolherArquivo) => void;
  aoRemover: () => void;
}

function Comprovante({ arquivo, escolhendo, aoEscolher, aoRemover }: PropsComprovante) {
  useMexidaQuando(arquivo !== null);
  return (
    <View style={estilos.comprovante}>
      <Texto papel="rotulo">Comprovante (o parceiro consegue ver e baixar)</Texto>
      {arquivo ? (
        <View style={estilos.arquivo}>
          <Icone nome={arquivo.mime === PDF ? 'document-text-outline' : 'image-outline'} />
          <Texto papel="corpo" linhas={1} style={estilos.cheia}>
            {arquivo.nome}
          </Texto>
          <Tecla rotulo="Remover comprovante" icone="close" aoTocar={aoRemover} />
        </View>
      ) : (
        <View style={estilos.teclas}>
          <TeclaLarga
            reparte
            contorno
            texto="Foto ou print"
            icone="image-outline"
            ocupado={escolhendo}
            aoTocar={() => aoEscolher(escolherFotoComprovante)}
          />
          <TeclaLarga
            reparte
            contorno
            texto="Arquivo PDF"
            icone="attach"
            ocupado={escolhendo}
            aoTocar={() => aoEscolher(escolherPdfComprovante)}
          />
        </View>
      )}
      <Texto papel="dica">JPG, PNG, WEBP ou PDF, até 10 MB. Opcional.</Texto>
    </View>
  );
}

const estilos = StyleSheet.create({
  cheia: { flex: 1 },
  campos: { gap: 10, paddingTop: 6 },
  teclas: { flexDirection: 'row', gap: 8 },
  comprovante: { gap: 8, paddingTop: 4 },
  arquivo: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingLeft: 14,
    paddingRight: 6,
    borderRadius: raios.campo,
    backgroundColor: cores.fundo,
  },
});

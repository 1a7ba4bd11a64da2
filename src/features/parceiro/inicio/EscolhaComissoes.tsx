/*
 * Lets the partner pick released commissions and request their payout. The list is fetched when
 * the sheet opens; selection, total and count are recomputed from it on each render instead of
 * being stored. The footer button opens a confirmation dialog, and its confirm button sends the
 * ids. A successful request closes the sheet, an unsuccessful one loads the list again.
 */
import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { textoFalha } from '@/lib/falhas';
import { plural } from '@/lib/texto';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { comoLista, normalizarIdsNumericos } from '@/lib/valores';
import { buscarComissoesDisponiveisParceiroMobile, type ComissaoParceiro } from '@/services/parceiro';
import { Botao } from '@/ui/teclas/Botao';
import { DialogoConfirmacao } from '@/ui/dialogos/DialogoConfirmacao';
import { dialogos } from '@/ui/dialogos/dialogos';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Figura } from '@/ui/pagina/Figura';
import { Folha } from '@/ui/janelas/Folha';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { Rodinha } from '@/ui/Rodinha';
import { Texto } from '@/ui/Texto';

import { somarComissoes } from '../comissao';
import { LinhaComissao } from './LinhaComissao';

interface Props extends PropsJanela {
  token: string;
  /** Sends the request; tells whether it was made. */
  aoSolicitar: (ids: readonly number[]) => Promise<boolean>;
}

/** Which of the released commissions are to be paid out: all of them, until the partner says otherwise. */
export function EscolhaComissoes({ token, aoSolicitar, aoFechar, ...janela }: Props) {
  // Kept in state so that it stays fixed while the sheet is mounted. Calling Date.now() in the key
  // itself would make a new query on each render.
  const [abertaEm] = useState(() => Date.now());
  // The opening time in the key and a gcTime of 0 keep a former opening's list from being reused,
  // as its commissions may have been requested since.
  const { data, error, refetch } = useQuery({
    queryKey: ['parceiro-disponiveis', token, abertaEm],
    gcTime: 0,
    queryFn: async () =>
      comoLista<ComissaoParceiro>((await buscarComissoesDisponiveisParceiroMobile(token)).comissoes),
  });
  const comissoesDisponiveis = data ?? [];
  /** In the order in which they were chosen; none of it while all are. */
  const [escolhidas, setEscolhidas] = useState<readonly number[]>();
  // Whether the confirmation dialog is showing on top of the sheet.
  const [conferindo, setConferindo] = useState(false);

  const todas = normalizarIdsNumericos(comissoesDisponiveis.map(({ id }) => id));
  // Undefined stands for all, an empty array for none. Filtering against the current list drops
  // ids that a reload removed: with 3 and 5 chosen and 5 and 8 returned, just 5 stays selected.
  const comissoesSelecionadas = escolhidas?.filter((id) => todas.includes(id)) ?? todas;
  // The ids in the selection are numbers, and includes compares strictly, so the record's id is
  // converted first.
  const totalSelecionado = somarComissoes(
    comissoesDisponiveis.filter(({ id }) => comissoesSelecionadas.includes(Number(id))),
  );
  // Decides between 'Limpar' and 'Todas' and tells the sheet that closing loses nothing, as the
  // full selection is the starting state. An empty list counts as complete too, 0 of 0.
  const completa = comissoesSelecionadas.length === comissoesDisponiveis.length;

  // True when there is no list to show at all. A failed reload keeps the earlier data, so the
  // sheet stays open then.
  const semLista = error && !data;
  useEffect(() => {
    if (!semLista) return;
    aoFechar();
    const mensagem = textoFalha(error, 'Erro ao buscar comissões disponíveis.');
    void dialogos.avisar({ tipo: 'error', titulo: 'Erro', mensagem });
    // Said once.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [semLista]);

  const [enviar, enviando] = useAcaoUnica(async () => {
    const feita = await aoSolicitar(comissoesSelecionadas);
    // The dialog goes away whatever the answer; the sheet beneath it closes just on success.
    setConferindo(false);
    if (feita) aoFechar();
    // Its answer may have got lost: what a request holds by now can't be chosen again.
    else void refetch();
  });

  // The default parameter turns the undefined state into the full list, so the first tap removes
  // one from all: from 1, 2, 3 a tap on 2 leaves 1, 3, and a second tap gives 1, 3, 2. The updater
  // form builds on the latest state when taps follow quickly.
  const alternar = (id: number) =>
    setEscolhidas((antes = todas) =>
      antes.includes(id) ? antes.filter((outra) => outra !== id) : [...antes, id],
    );

  // The sheet's own scrolling is off because the FlatList inside scrolls by itself.
  return (
    <>
      <Folha
        {...janela}
        guardaTexto
        semPerda={completa}
        aoFechar={aoFechar}
        rolavel={false}
        sobretitulo="Solicitar pagamento"
        titulo="Escolha as comissões"
        apoio="Selecione os pagamentos liberados que deseja incluir nesta solicitação."
        rodape={
          data && (
            <Botao
              icone="cash-outline"
              texto={`Solicitar ${formatarMoeda(totalSelecionado)}`}
              desabilitado={comissoesSelecionadas.length === 0}
              aoTocar={() => setConferindo(true)}
            />
          )
        }
      >
        {data ? (
          <FlatList
            data={comissoesDisponiveis}
            keyExtractor={({ id }, i) => String(id ?? `sem-${i}`)}
            style={estilos.lista}
            contentContainerStyle={estilos.conteudo}
            ListHeaderComponent={
              <Figura
                destaque
                grande
                rotulo="Selecionado"
                valor={formatarMoeda(totalSelecionado)}
                dica={`${comissoesSelecionadas.length} de ${comissoesDisponiveis.length} ${plural(comissoesDisponiveis.length, 'comissão', 'comissões')}`}
              >
                <Botao
                  variante="link"
                  icone={completa ? 'remove-circle-outline' : 'checkmark-done'}
                  texto={completa ? 'Limpar' : 'Todas'}
                  aoTocar={() =>
                    setEscolhidas(comissoesSelecionadas.length === todas.length ? [] : undefined)
                  }
                />
              </Figura>
            }
            ListEmptyComponent={
              <EstadoVazio
                icone="receipt-outline"
                titulo="Nenhuma comissão liberada para solicitar pagamento."
              />
            }
            renderItem={({ item }) => (
              <LinhaComissao
                comissao={item}
                escolhida={comissoesSelecionadas.includes(Number(item.id))}
                aoTocar={() => {
                  // A missing id converts to NaN or 0, so such a row ignores taps rather than
                  // adding an unusable id to the selection.
                  if (Number(item.id)) alternar(Number(item.id));
                }}
              />
            )}
          />
        ) : (
          <View style={estilos.espera}>
            <Rodinha tamanho={28} />
            <Texto papel="apoio">Buscando comissões liberadas...</Texto>
          </View>
        )}
      </Folha>
      <DialogoConfirmacao
        visivel={conferindo}
        tipo="success"
        icone="cash-outline"
        sobretitulo="Recebimento"
        titulo="Confirmar solicitação"
        mensagem="Confira os dados abaixo antes de enviar sua solicitação de pagamento."
        textoConfirmar="Solicitar"
        textoCancelar="Cancelar"
        ocupado={enviando}
        aoConfirmar={() => void enviar()}
        aoCancelar={() => setConferindo(false)}
      >
        <View style={estilos.valor}>
          <Figura
            destaque
            grande
            rotulo="Valor solicitado"
            valor={formatarMoeda(totalSelecionado)}
            dica={`${comissoesSelecionadas.length} ${plural(comissoesSelecionadas.length, 'comissão selecionada', 'comissões selecionadas')}`}
          />
          <Texto papel="apoio">Após o envio, a solicitação ficará em análise para pagamento.</Texto>
        </View>
      </DialogoConfirmacao>
    </>
  );
}

/**
 * With flexGrow at 0 the list is as tall as its content when that is short, instead of stretching
 * to fill the sheet.
 */
const estilos = StyleSheet.create({
  lista: { flexGrow: 0 },
  conteudo: { gap: 8, paddingTop: 4, paddingBottom: 4 },
  espera: { alignItems: 'center', gap: 12, paddingVertical: 48 },
  valor: { gap: 10, marginTop: 12 },
});

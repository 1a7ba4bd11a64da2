/*
 * Reads one gift card with its movements and shows them in a window, as a card, a skeleton or a
 * failure with a retry. Actions belong to the caller and come in through uso, whose emCurso names
 * what is being done with a card. An effect watches that name and reads the card again once an
 * action ends. While any read runs, or after one failed, the card is withheld, so its keys
 * disappear along with the old figures. Resumo draws the figures and Teclas the keys, both from
 * the same card.
 */
import { useQuery } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTentarDeNovo } from '@/components/tela/useTentarDeNovo';
import { textoFalha } from '@/lib/falhas';
import { semQuebra } from '@/lib/texto';
import { comoLista } from '@/lib/valores';
import { moedaCupom } from '@/services/cupons';
import { detalharVale, type ValePresente } from '@/services/valePresente';
import { Botao } from '@/ui/teclas/Botao';
import { Cartao } from '@/ui/pagina/Cartao';
import { EsqueletoLista } from '@/ui/pagina/Esqueleto';
import { EstadoFalha } from '@/ui/pagina/EstadoFalha';
import { FaixaMensagem } from '@/ui/pagina/FaixaMensagem';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { JanelaTela } from '@/ui/janelas/JanelaTela';
import { LinhaForte } from '@/ui/pagina/LinhaForte';
import { Pente } from '@/ui/Pente';
import { Pilula } from '@/ui/pagina/Pilula';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { TituloSecao } from '@/ui/pagina/TituloSecao';

import { CartaoVale } from './CartaoVale';
import { LinhaMovimento } from './LinhaMovimento';
import { PagamentoDoPedido } from './PagamentoDoPedido';
import {
  nomeNoVale,
  parteDoSaldo,
  podeCancelarVenda,
  situacaoVale,
  telefoneExibicao,
  textoValidadeVale,
} from './regras';
import type { UsoDoVale } from './useAcoesVale';

interface Props extends PropsJanela {
  /**
   * Part of the query key and also what uso.emCurso is asked about, so it has to be the id of the
   * card itself.
   */
  id: number;
  /**
   * Changes only the title and adds the message about sending the code; the reading and the keys
   * are the same either way.
   */
  recemVendido: boolean;
  acesso: { slug: string; token: string };
  /**
   * Its emCurso gives undefined when nothing is under way for a card, otherwise a name;
   * 'confirmar', 'editar' and 'cancelar' are told apart here.
   */
  uso: UsoDoVale;
  aoCopiar: (codigo: string) => void;
  aoEditar: (vale: ValePresente) => void;
}

/** One gift card: what it is worth, for whom, what can be done with it, and where its money went. */
export function ExtratoVale({ id, recemVendido, acesso, uso, aoCopiar, aoEditar, ...janela }: Props) {
  const { slug, token } = acesso;
  const tentarDeNovo = useTentarDeNovo();
  // Slug and token are in the key along with the id, so a card read under one access is never
  // shown under another.
  const { data, error, isFetching, refetch } = useQuery({
    queryKey: ['cupons', 'vale', slug, token, id],
    queryFn: async () => {
      const { vale, movimentos } = await detalharVale(slug, token, id);
      // An answer without a card has to become an error: merely returned, it would leave neither
      // card nor error, and the skeleton would stay for good.
      if (!vale) throw new Error('Erro ao carregar o vale-presente.');
      return { vale, movimentos: comoLista(movimentos) };
    },
    // Another opening never begins with an old balance, or with a payment that was confirmed since.
    gcTime: 0,
  });
  const emCurso = uso.emCurso(id);
  // Holds the action seen by the last run of the effect. It starts with the present one, so a
  // window opened in the middle of an action still notices its end.
  const fazia = useRef(emCurso);
  useEffect(() => {
    // Done, or refused as a colleague was quicker: the card isn't what it was.
    const terminou = !emCurso && fazia.current && fazia.current !== 'editar';
    // Written after terminou is worked out; the other way round the action would be compared with
    // itself and no end would be seen. Going from 'confirmar' to undefined reads the card again,
    // from 'editar' to undefined doesn't, and from undefined to 'cancelar' only stores the name.
    fazia.current = emCurso;
    if (terminou) void refetch();
  }, [emCurso, refetch]);
  // No key of the state before can be pressed while it is read.
  const vale = error || isFetching ? undefined : data?.vale;
  // May still hold the earlier list during a new read, but it is drawn only inside the card's
  // branch, so it never appears without its card.
  const movimentos = data?.movimentos ?? [];
  // Until the card is there the code is empty, and trim leaves just "Extrato" without a trailing
  // space.
  const titulo = recemVendido ? 'Venda registrada' : `Extrato ${vale?.codigo_exibicao ?? ''}`.trim();
  return (
    <JanelaTela janela={janela} sobretitulo="VALE-PRESENTE" titulo={titulo}>
      {vale ? (
        <>
          {recemVendido && (
            <FaixaMensagem
              tipo="success"
              texto="Pronto! A venda já entrou no Financeiro. Envie o código para quem vai usar o presente."
            />
          )}
          <CartaoVale v={vale} grande />
          <Resumo vale={vale} />
          {vale.situacao === 'aguardando' && (
            <PagamentoDoPedido
              ocupado={emCurso !== undefined}
              confirmando={emCurso === 'confirmar'}
              aoConfirmar={() => void uso.confirmar(vale)}
              aoRecusar={() => uso.recusar(vale)}
            />
          )}
          <Teclas vale={vale} uso={uso} aoCopiar={aoCopiar} aoEditar={aoEditar} />
          <TituloSecao titulo="Movimentações" recuo={false} style={estilos.titulo} />
          {movimentos.length > 0 && (
            <Cartao style={estilos.movimentos}>
              {movimentos.map((movimento, i) => (
                <LinhaMovimento key={movimento.id} movimento={movimento} primeira={i === 0} />
              ))}
            </Cartao>
          )}
        </>
      ) : error ? (
        <EstadoFalha
          texto={textoFalha(error, 'Erro ao carregar o vale-presente.')}
          aoTentar={() => void tentarDeNovo({ error, refetch })}
          tentando={isFetching}
        />
      ) : (
        <EsqueletoLista itens={3} />
      )}
    </JanelaTela>
  );
}

/**
 * The card's present worth: balance, state, remaining share as a bar, buyer, validity and message.
 * A message of blanks alone counts as none, as it is trimmed before the test.
 */
function Resumo({ vale }: { vale: ValePresente }) {
  // One tone colours both the pill and the bar, so the two can't disagree about the state.
  const { rotulo, tom } = situacaoVale(vale);
  const telefone = semQuebra(telefoneExibicao(vale.comprador_telefone));
  // The dash keeps the name's place, while an empty phone is filtered out before joining: "Ana"
  // without a phone shows as "Ana" with no loose separator, and a buyer without either shows as
  // "—".
  const comprador = [nomeNoVale(vale.comprador_nome) || '—', telefone];
  return (
    <Cartao>
      <View style={estilos.linha}>
        <Texto papel="nome">Saldo:</Texto>
        <Texto papel="numero" encolher style={estilos.cresce}>
          {moedaCupom(vale.saldo)}
        </Texto>
        <Pilula texto={rotulo} tom={tom} />
      </View>
      <Pente valor={parteDoSaldo(vale)} altura={10} cor={tons[tom].forte} style={estilos.pente} />
      <LinhaForte inicio="Comprado por:" texto={comprador.filter(Boolean).join(' · ')} />
      <LinhaForte inicio="Validade:" texto={textoValidadeVale(vale)} />
      {vale.mensagem?.trim() ? (
        <View style={estilos.mensagem}>
          <Texto cor={tons.violeta.texto}>{`“${vale.mensagem.trim()}”`}</Texto>
        </View>
      ) : null}
    </Cartao>
  );
}

/**
 * Taken from Props, so a changed signature there reaches the keys as well.
 */
type PropsTeclas = Pick<Props, 'uso' | 'aoCopiar' | 'aoEditar'> & { vale: ValePresente };

/** Only what the card's state allows. */
function Teclas({ vale, uso, aoCopiar, aoEditar }: PropsTeclas) {
  // An 'ativo' card gets WhatsApp, copy and edit; an 'aguardando' one can be edited but its code
  // can't be copied; a 'cancelado' one can be copied but not edited. Whether the sale can be
  // cancelled is left to podeCancelarVenda.
  const { situacao } = vale;
  // Any action on this card blocks editing, but the edit key looks busy only when the action is
  // 'editar' itself.
  const parado = uso.emCurso(vale.id) !== undefined;
  return (
    <View style={estilos.teclas}>
      {situacao === 'ativo' && (
        <Botao
          variante="sucesso"
          icone="logo-whatsapp"
          texto="Enviar pelo WhatsApp"
          aoTocar={() => void uso.enviarWhatsapp(vale)}
        />
      )}
      <View style={estilos.lado}>
        {situacao !== 'aguardando' && (
          <Botao
            variante="pequeno"
            icone="copy-outline"
            texto="Copiar código"
            aoTocar={() => aoCopiar(vale.codigo_exibicao ?? '')}
            style={estilos.cresce}
          />
        )}
        {situacao !== 'cancelado' && (
          <Botao
            variante="pequeno"
            icone="create-outline"
            texto="Editar"
            ocupado={uso.emCurso(vale.id) === 'editar'}
            desabilitado={parado}
            aoTocar={() => aoEditar(vale)}
            style={estilos.cresce}
          />
        )}
      </View>
      {podeCancelarVenda(vale) && (
        <Botao
          variante="perigo"
          texto="Cancelar venda"
          ocupado={uso.emCurso(vale.id) === 'cancelar'}
          aoTocar={() => uso.cancelar(vale)}
        />
      )}
    </View>
  );
}

/**
 * cresce serves the balance and the two small keys: side by side the keys share the row equally,
 * and one left alone takes the whole width.
 */
const estilos = StyleSheet.create({
  linha: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  lado: { flexDirection: 'row', gap: 8 },
  cresce: { flex: 1, minWidth: 0 },
  pente: { marginTop: 6, marginBottom: 6 },
  mensagem: {
    marginTop: 10,
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderRadius: 14,
    borderTopLeftRadius: 6,
    backgroundColor: tons.violeta.palido,
  },
  teclas: { gap: 8 },
  titulo: { paddingTop: 4, paddingBottom: 0 },
  movimentos: { paddingVertical: 2, borderColor: cores.linha },
});

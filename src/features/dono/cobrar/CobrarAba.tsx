/*
 * Joins the three views of the charging tab and carries companies and sends between them. Charging
 * from the overdue list stores the ids and brings the composer forward; a finished send brings the
 * history forward and, if it has an id, asks for its detail sheet. Each view sits in a `Visao`, so
 * text and ticks outlast a switch to another one.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Icone } from '@/ui/Icone';
import { Segmentos } from '@/ui/escolhas/Segmentos';
import { petala, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';
import { useAbertura } from '@/ui/janelas/useAbertura';

import { useDono, whatsappConectado, type PropsAba } from '../contexto';
import { JanelaAba } from '../JanelaAba';
import { usePedido } from '../usePedido';
import { Visao } from '../Visao';
import type { PreSelecao } from './enviar/composicao';
import { Compositor } from './enviar/Compositor';
import { DetalheEnvioFolha } from './historico/DetalheEnvioFolha';
import { Historico } from './historico/Historico';
import { Inadimplentes } from './Inadimplentes';

const VISOES = [
  { valor: 'inadimplentes', texto: 'Inadimplentes' },
  { valor: 'enviar', texto: 'Enviar' },
  { valor: 'historico', texto: 'Histórico' },
] as const;
/**
 * Derived from the list above, so a view added there becomes a valid name here too.
 */
type NomeVisao = (typeof VISOES)[number]['valor'];

/** Who owes, what they are told, and how that went. */
export function CobrarAba({ ativa }: PropsAba) {
  const [visao, setVisao] = useState<NomeVisao>('inadimplentes');
  const [preSelecao, setPreSelecao] = useState<PreSelecao | null>(null);
  const envio = useAbertura<number>();

  // Each call makes a new object, even for the same ids, because the composer reacts to a changed
  // reference. Charging company 3 twice therefore hands it over twice.
  const cobrar = (ids: readonly number[]) => {
    setPreSelecao({ ids });
    setVisao('enviar');
  };
  // Companies win over `sub`: with `[3]` and 'historico' the composer opens, not the history. An
  // empty list falls through to `sub`, and an unknown `sub` leaves the current view.
  usePedido('cobrar', ativa, ({ empresasSelecionadas, sub }) => {
    const pedida = VISOES.find(({ valor }) => valor === sub);
    if (empresasSelecionadas?.length) cobrar(empresasSelecionadas);
    else if (pedida) setVisao(pedida.valor);
  });

  const comum = {
    cabeca: {
      kicker: 'WhatsApp da plataforma',
      titulo: 'Cobrar',
      apoio: 'Inadimplentes, cobranças e campanhas para as empresas.',
      direita: <Conexao />,
    },
    visoes: <Segmentos opcoes={VISOES} escolhido={visao} aoEscolher={setVisao} style={estilos.visoes} />,
  };
  // A view that was shown once stays mounted while hidden, so being mounted doesn't mean being
  // seen. Both the tab and the view have to be in front.
  const naFrente = (qual: NomeVisao) => ativa && visao === qual;
  return (
    <>
      <Visao visivel={visao === 'inadimplentes'}>
        <Inadimplentes {...comum} ativa={naFrente('inadimplentes')} aoCobrar={cobrar} />
      </Visao>
      <Visao visivel={visao === 'enviar'}>
        <Compositor
          {...comum}
          ativa={naFrente('enviar')}
          preSelecao={preSelecao}
          aoEnviar={(id) => {
            setVisao('historico');
            if (id) envio.abrirSeLivre(id);
          }}
        />
      </Visao>
      <Visao visivel={visao === 'historico'}>
        <Historico {...comum} ativa={naFrente('historico')} aoAbrir={envio.abrir} />
      </Visao>
      <JanelaAba de={envio}>{(id, janela) => <DetalheEnvioFolha {...janela} id={id} />}</JanelaAba>
    </>
  );
}

function Conexao() {
  const { whatsapp, irPara } = useDono();
  // A status that isn't there yet gets its own case, a grey dash with no claim in the spoken
  // label, so that it doesn't pass for a lost connection.
  const [texto, tom, estado] = !whatsapp
    ? (['–', 'cinza', ''] as const)
    : whatsappConectado(whatsapp)
      ? (['On', 'verde', ' conectado'] as const)
      : (['Off', 'ambar', ' desconectado'] as const);
  const cor = tons[tom];
  return (
    <Toque
      rotulo={`WhatsApp da plataforma${estado}`}
      onPress={() => irPara({ aba: 'mais', abrir: 'whatsapp' })}
      style={[estilos.conexao, { backgroundColor: cor.fundo }]}
    >
      <Icone nome="logo-whatsapp" tamanho={18} cor={cor.texto} />
      <Texto papel="rotulo" peso={700} cor={cor.texto}>
        {texto}
      </Texto>
    </Toque>
  );
}

const estilos = StyleSheet.create({
  visoes: { marginHorizontal: 16 },
  conexao: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingLeft: 12,
    paddingRight: 14,
    ...petala(44, 'baixoEsquerda'),
  },
});

/*
 * Shows the trials close to their end, one card each, or an empty state when there are none.
 * Trials only lays out the list, while CartaoTrial derives what a card needs: prazoTrial gives the
 * wording and tone of the deadline, linkWhatsapp the address of the chat. Both of a card's buttons
 * leave through abrirLink, and nothing is kept in state.
 */
import { StyleSheet, View } from 'react-native';

import { formatarData } from '@/lib/datas';
import { abrirLink } from '@/lib/device/links';
import { linkWhatsapp } from '@/lib/telefone';
import type { TrialVencendo } from '@/services/dono/empresas';
import { Botao } from '@/ui/teclas/Botao';
import { Cartao } from '@/ui/pagina/Cartao';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Pilha } from '@/ui/pagina/Pilha';
import { Pilula } from '@/ui/pagina/Pilula';
import { Texto } from '@/ui/Texto';
import { TituloSecao } from '@/ui/pagina/TituloSecao';

import { urlPainel } from '../enderecos';
import { LogoEmpresa } from '../LogoEmpresa';
import { prazoTrial } from './figuras';

/** Companies whose free trial is about to end. */
export function Trials({ trials }: { trials: readonly TrialVencendo[] }) {
  // The list is drawn as received, with no filter or sort. The seven days in the pill and in the
  // empty text are fixed wording, so if the dashboard starts to send another span, both texts must
  // be changed by hand. Each empresa_id may appear only once, since it is the key of its card.
  return (
    <>
      <TituloSecao
        titulo="Trials terminando"
        apoio="Últimos dias do teste grátis — hora de converter."
        aoLado={<Pilula texto="7 dias" tom="ciano" />}
      />
      <Pilha>
        {trials.map((trial) => (
          <CartaoTrial key={trial.empresa_id} trial={trial} />
        ))}
        {!trials.length && (
          <EstadoVazio
            icone="hourglass-outline"
            titulo="Nenhum trial terminando"
            texto="Nenhuma empresa está nos últimos 7 dias do teste grátis."
          />
        )}
      </Pilha>
    </>
  );
}

/**
 * One company's card: who it is, when the trial ends, and the ways to reach it. A company without
 * a partner is shown as a direct sale.
 */
function CartaoTrial({ trial }: { trial: TrialVencendo }) {
  const { empresa_nome, empresa_slug, logo_url, parceiro_nome, trial_fim, dias_restantes } = trial;
  // The tone comes with the text: 3 days left gives "Faltam 3 dia(s)" in ambar, 4 gives ciano, and
  // a negative number says how long ago the trial ended.
  const prazo = prazoTrial(dias_restantes);
  // An empty link means that there is no chat to open, and the WhatsApp button is then left out.
  const conversa = linkWhatsapp(trial.responsavel_telefone);
  return (
    <Cartao elevado style={estilos.cartao}>
      <View style={estilos.linha}>
        <LogoEmpresa nome={empresa_nome} url={logo_url} tamanho={42} />
        <View style={estilos.textos}>
          <Texto papel="nome" linhas={1}>
            {empresa_nome}
          </Texto>
          <Texto papel="apoio" linhas={1}>
            /{empresa_slug} · {parceiro_nome || 'Venda direta'}
          </Texto>
        </View>
      </View>
      <View style={estilos.prazo}>
        <Texto papel="apoio" style={estilos.textos}>
          Fim do trial: {formatarData(trial_fim)}
        </Texto>
        <Pilula texto={prazo.texto} tom={prazo.tom} />
      </View>
      <View style={estilos.linha}>
        {conversa !== '' && (
          <Botao
            variante="pequeno"
            texto="WhatsApp"
            icone="logo-whatsapp"
            rotulo={`WhatsApp de ${empresa_nome}`}
            aoTocar={() => void abrirLink(conversa)}
            style={estilos.botao}
          />
        )}
        <Botao
          variante="pequeno"
          texto="Painel"
          icone="open-outline"
          rotulo={`Painel de ${empresa_nome}`}
          aoTocar={() => void abrirLink(urlPainel(empresa_slug))}
          style={estilos.botao}
        />
      </View>
    </Cartao>
  );
}

/**
 * botao grows with flex, so two buttons share the row evenly and "Painel" alone takes all of it.
 */
const estilos = StyleSheet.create({
  cartao: { gap: 8 },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  prazo: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  textos: { flex: 1, minWidth: 0 },
  botao: { flex: 1 },
});

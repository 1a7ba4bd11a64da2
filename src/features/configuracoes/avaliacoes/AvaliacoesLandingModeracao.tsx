/*
 * Lists the reviews sent through the public page, one status at a time, and lets each be
 * moderated. useModeracao holds the chosen status, the list, the counts and the message; the
 * status table supplies the chips, the actions on each card and the text for an empty list. A tap
 * on a card's button goes back through moderacao.moderar.
 */
import { StyleSheet, View } from 'react-native';

import { AosPoucos } from '@/ui/pagina/AosPoucos';
import { Botao } from '@/ui/teclas/Botao';
import { Chips } from '@/ui/escolhas/Chips';
import { GrupoDobrado } from '@/ui/pagina/GrupoDobrado';
import { Pilula } from '@/ui/pagina/Pilula';
import { Rodinha } from '@/ui/Rodinha';
import { tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { LinhaMensagem } from '../pecas/LinhaMensagem';
import { CartaoAvaliacao } from './CartaoAvaliacao';
import { STATUS_AVALIACAO_LANDING } from './status';
import { useModeracao } from './useModeracao';

/** What visitors wrote on the public page: nothing of it shows there before it is approved here. */
export function AvaliacoesLandingModeracao({ slug, token }: { slug: string; token: string }) {
  const moderacao = useModeracao(slug, token);
  const { escolhido, avaliacoes, contagem, carregando, mensagem } = moderacao;
  // The assertion holds as long as escolhido is one of the table's statuses, so a status the hook
  // can choose must have a row there.
  const { acoes, vazio } = STATUS_AVALIACAO_LANDING.find(({ status }) => status === escolhido)!;
  // Missing counts give NaN, which falls to 0, and the pill is hidden at 0.
  const pendentes = Number(contagem?.pendente) || 0;
  // Null and empty lists mean different things: after loading, an empty list shows the text for
  // that status, while null offers the retry button. Keying the list by status remounts it on a
  // change of chip, so no progress through one status carries over to the next.
  return (
    <GrupoDobrado
      sobretitulo="Depoimentos"
      titulo="Avaliações enviadas pela página"
      icone="chatbubbles-outline"
      apoio="Visitantes avaliam na landing. Só aparecem depois que você aprova."
      aoLado={pendentes > 0 ? <Pilula texto={String(pendentes)} tom="ambar" /> : null}
    >
      <Chips
        opcoes={STATUS_AVALIACAO_LANDING.map(({ status, label }) => ({
          valor: status,
          texto: label,
          contagem: contagem ? String(Number(contagem[status]) || 0) : undefined,
        }))}
        escolhido={escolhido}
        aoEscolher={moderacao.escolher}
        margem={14}
        style={estilos.chips}
      />
      {carregando ? (
        <View style={estilos.espera}>
          <Rodinha tamanho={22} />
          <Texto papel="apoio">Carregando avaliações...</Texto>
        </View>
      ) : (
        <AosPoucos key={escolhido} itens={avaliacoes ?? []}>
          {(avaliacao) => (
            <CartaoAvaliacao
              key={avaliacao.id}
              avaliacao={avaliacao}
              acoes={acoes}
              ocupada={moderacao.moderando(avaliacao.id)}
              aoModerar={(qual, status) => void moderacao.moderar(qual, status)}
            />
          )}
        </AosPoucos>
      )}
      {!carregando && avaliacoes?.length === 0 && (
        <View style={estilos.vazio}>
          <Texto papel="numero" cor={tons.ambar.forte} aria-hidden>
            ★
          </Texto>
          <Texto papel="rotulo" centro>
            {vazio}
          </Texto>
          <Texto papel="apoio" centro>
            Novas avaliações enviadas pela sua página aparecem aqui para você aprovar.
          </Texto>
        </View>
      )}
      <LinhaMensagem mensagem={mensagem} />
      {!carregando && !avaliacoes && (
        <Botao variante="pequeno" icone="refresh" texto="Tentar novamente" aoTocar={moderacao.recarregar} />
      )}
    </GrupoDobrado>
  );
}

/**
 * The -14 on the chips undoes the margem of 14 passed to them, so change the two together.
 */
const estilos = StyleSheet.create({
  chips: { marginHorizontal: -14 },
  espera: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 10 },
  vazio: { alignItems: 'center', gap: 4, paddingVertical: 12 },
});

/*
 * Shows the next steps held in nivi.status.proximos, or a message and a button to the 'tour' step
 * when there are none. An item becomes a Passo, whose keys open a route or send a change through
 * nivi.executar and salvarEstado. No state is kept here, so a card's look follows from the item it
 * is given.
 */
import { router, type Href } from 'expo-router';
import { View } from 'react-native';

import { aFazer, type ProximoPasso } from '@/services/onboarding';
import { Botao } from '@/ui/teclas/Botao';

import { B, Fala } from '../Fala';
import type { Assistente } from '../useAssistente';
import { ItemSituacao, TituloPasso } from './pecas';

/** What she marked in the tour, one thing at a time. */
export function Proximos({ nivi }: { nivi: Assistente }) {
  const { proximos } = nivi.status;
  if (!proximos.length) {
    return (
      <>
        <Fala>
          Você não marcou nenhum recurso no tour, tudo bem! Quando quiser, volte e marque o que quer usar que
          eu te guio.
        </Fala>
        <Botao variante="secundario" texto="Escolher recursos" aoTocar={() => nivi.irParaEtapa('tour')} />
      </>
    );
  }
  // aFazer picks the greeting and nothing else: the list is drawn either way, so finished and
  // skipped items stay in sight below it.
  return (
    <>
      <Fala>
        {proximos.some(aFazer) ? (
          <>
            Montei seus <B>próximos passos</B> com base no que você marcou. Toque em <B>“Ir agora”</B> que eu
            te levo até a tela certa. Eu marco sozinha quando estiver feito&nbsp;✨
          </>
        ) : (
          <>
            Uau, você concluiu tudo! 🎉 Sua QAV Duzava está completa. Estou por aqui em{' '}
            <B>Primeiros passos</B> se precisar.
          </>
        )}
      </Fala>
      <TituloPasso titulo="Próximos passos" apoio="No seu ritmo: nada aqui é obrigatório." />
      {proximos.map((item) => (
        <Passo key={item.id} nivi={nivi} item={item} />
      ))}
    </>
  );
}

function Passo({ nivi, item }: { nivi: Assistente; item: ProximoPasso }) {
  const { executar, salvarEstado, ocupado } = nivi;
  // feito outranks pulado: an item that is both shows as done, undimmed and without keys. While it
  // is open, pulado turns the last key from skipping (pular) into undoing the skip (despular), and
  // automatico takes away "Já fiz".
  const { id, titulo, texto, feito, pulado, automatico } = item;
  // An item may come without a destination in the app. It then has no "Ir agora", but can still be
  // skipped or, unless automatico, marked as done.
  const rota = item.destino?.app?.rota;
  return (
    <ItemSituacao
      situacao={feito ? 'feito' : 'aberto'}
      titulo={titulo}
      texto={texto}
      apagado={pulado && !feito}
    >
      {!feito && (
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
          {rota ? (
            <Botao
              variante="pequeno"
              texto="Ir agora"
              rotulo={`Ir agora: ${titulo}`}
              // Unlike `push`, it opens the screen once when it is tapped twice.
              aoTocar={() => router.navigate(rota as Href)}
            />
          ) : null}
          {!automatico && (
            <Botao
              variante="pequeno"
              texto="Já fiz"
              rotulo={`Já fiz: ${titulo}`}
              desabilitado={ocupado}
              aoTocar={() => void executar(() => salvarEstado({ feito: id }))}
            />
          )}
          <Botao
            variante="link"
            texto={pulado ? 'Voltar para a lista' : 'Agora não'}
            rotulo={`${pulado ? 'Voltar para a lista' : 'Agora não'}: ${titulo}`}
            desabilitado={ocupado}
            aoTocar={() => void executar(() => salvarEstado(pulado ? { despular: id } : { pular: id }))}
          />
        </View>
      )}
    </ItemSituacao>
  );
}

/*
 * Shows a sheet with a searchable list in which services are ticked in and out of a package. Only
 * the search text is kept here; the choice belongs to the parent, as a record from service id to
 * credits where having an entry means being chosen. Each tap hands the parent a complete new
 * record at once, so the key at the bottom has nothing to save and merely closes.
 */
import { useDeferredValue, useState } from 'react';
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';

import { LinhaServico } from '@/components/LinhaServico';
import { contar } from '@/lib/texto';
import type { Servico } from '@/services/admin/catalogo';
import { Botao } from '@/ui/teclas/Botao';
import { Busca } from '@/ui/campos/Busca';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Folha } from '@/ui/janelas/Folha';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { Texto } from '@/ui/Texto';

import { contem, INICIAIS } from '../conversoes';
import { textoDuracaoPreco } from './rascunhoPacote';

interface Props {
  janela: PropsJanela;
  servicos: readonly Servico[];
  creditos: Record<number, number>;
  aoMudar: (creditos: Record<number, number>) => void;
}

/** Picks the services of a package; each starts with one credit. */
export function SeletorServicos({ janela, servicos, creditos, aoMudar }: Props) {
  const [busca, setBusca] = useState('');
  // The field shows busca at once while the list is filtered by this copy, which may lag behind,
  // so that a long list doesn't slow the typing.
  const procurada = useDeferredValue(busca);
  // Ceiling for the height of the list. In a window 800 high it is 448: five services take 5 * 64
  // = 320, twenty are held at 448, and fewer than three still get 192, which leaves room for the
  // empty state.
  const maior = useWindowDimensions().height * 0.56;
  // Counts the services on offer and not the entries of the record, so an entry whose service
  // isn't in the list adds nothing.
  const quantos = servicos.filter(({ id }) => creditos[Number(id)] !== undefined).length;

  function alternar(id: number) {
    // Copies everything but the given id, so the parent's record is never altered in place. From {
    // 3: 2, 5: 1 }, a tap on 3 gives { 5: 1 }, and a second tap gives { 3: 1, 5: 1 }: the earlier
    // 2 is not remembered.
    const { [id]: antes, ...resto } = creditos;
    aoMudar(antes === undefined ? { ...creditos, [id]: 1 } : resto);
  }

  return (
    <Folha
      {...janela}
      semPerda
      rolavel={false}
      sobretitulo="SERVIÇOS DO PACOTE"
      titulo="Selecionar serviços"
      apoio="Escolha os serviços e depois defina quantos créditos cada um terá."
      rodape={<Botao texto={`Concluir seleção${quantos ? ` · ${quantos}` : ''}`} aoTocar={janela.aoFechar} />}
    >
      <Busca valor={busca} aoMudar={setBusca} dica="Buscar serviço ou categoria" />
      <View style={estilos.contagem}>
        <Texto papel="subrotulo" accessibilityLiveRegion="polite" style={{ flex: 1 }}>
          {quantos ? contar(quantos, 'selecionado') : 'Nenhum selecionado'}
        </Texto>
        {quantos > 0 && <Botao variante="link" texto="Limpar seleção" aoTocar={() => aoMudar({})} />}
      </View>
      <View style={{ flexShrink: 1 }}>
        <FlatList
          data={servicos.filter(({ nome, categoria_nome }) => contem([nome, categoria_nome], procurada))}
          keyExtractor={({ id }) => String(id)}
          keyboardShouldPersistTaps="handled"
          // As high as the whole list, so that the sheet doesn't jump while one types.
          style={{ height: Math.min(maior, Math.max(3, servicos.length) * 64) }}
          contentContainerStyle={{ gap: 4 }}
          ListEmptyComponent={
            <EstadoVazio
              icone="search"
              titulo="Nenhum serviço encontrado"
              texto="Tente outro nome ou categoria."
            />
          }
          renderItem={({ item }) => (
            <LinhaServico
              caixa
              servico={item}
              iniciais={INICIAIS}
              detalhe={[item.categoria_nome, textoDuracaoPreco(item)].filter(Boolean).join(' · ')}
              escolhido={creditos[Number(item.id)] !== undefined}
              aoTocar={() => alternar(Number(item.id))}
            />
          )}
        />
      </View>
    </Folha>
  );
}

const estilos = StyleSheet.create({
  contagem: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 10 },
});

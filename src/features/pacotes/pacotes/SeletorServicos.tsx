import { useDeferredValue, useState } from 'react';
import { View } from 'react-native';

import { LinhaServico } from '@/components/LinhaServico';
import { contar } from '@/lib/texto';
import type { Servico } from '@/services/admin/catalogo';
import { Botao } from '@/ui/teclas/Botao';
import { Busca } from '@/ui/campos/Busca';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { JanelaLista } from '@/ui/janelas/JanelaLista';
import { Pilha } from '@/ui/pagina/Pilha';
import { Rodape } from '@/ui/pagina/Rodape';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { contem } from '../conversoes';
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
  const procurada = useDeferredValue(busca);
  const quantos = servicos.filter(({ id }) => creditos[Number(id)] !== undefined).length;

  function alternar(id: number) {
    const { [id]: antes, ...resto } = creditos;
    aoMudar(antes === undefined ? { ...creditos, [id]: 1 } : resto);
  }

  return (
    <JanelaLista
      janela={janela}
      sobretitulo="SERVIÇOS DO PACOTE"
      titulo="Selecionar serviços"
      apoio="Escolha os serviços e depois defina quantos créditos cada um terá."
      data={servicos.filter(({ nome, categoria_nome }) => contem([nome, categoria_nome], procurada))}
      keyExtractor={({ id }) => String(id)}
      rodape={
        <Rodape folha>
          <Botao
            texto={`Concluir seleção${quantos ? ` · ${quantos}` : ''}`}
            aoTocar={janela.aoFechar}
            style={{ flex: 1 }}
          />
        </Rodape>
      }
      ListHeaderComponent={
        <Pilha style={{ paddingTop: 12, paddingBottom: 8 }}>
          <Busca valor={busca} aoMudar={setBusca} dica="Buscar serviço ou categoria" />
          <View style={{ minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12 }}>
            <Texto papel="subrotulo" accessibilityLiveRegion="polite" style={{ flex: 1 }}>
              {quantos ? contar(quantos, 'selecionado') : 'Nenhum selecionado'}
            </Texto>
            {quantos > 0 && <Botao variante="link" texto="Limpar seleção" aoTocar={() => aoMudar({})} />}
          </View>
        </Pilha>
      }
      ListEmptyComponent={
        <Pilha>
          <EstadoVazio
            icone="search"
            titulo="Nenhum serviço encontrado"
            texto="Tente outro nome ou categoria."
          />
        </Pilha>
      }
      renderItem={({ item }) => (
        <LinhaServico
          caixa
          servico={item}
          detalhe={[item.categoria_nome, textoDuracaoPreco(item)].filter(Boolean).join(' · ')}
          escolhido={creditos[Number(item.id)] !== undefined}
          aoTocar={() => alternar(Number(item.id))}
          style={creditos[Number(item.id)] === undefined && { backgroundColor: cores.cartao }}
        />
      )}
    />
  );
}

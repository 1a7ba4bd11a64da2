/*
 * Opens and closes the list from which extra services are added, and searches it by category and
 * text. Open state, filters and selection live in estado, and taps and typing send events that
 * change them. A choice lengthens the list above, so the touch first records where this area
 * stands, and after the redraw the page scrolls by the difference.
 */
import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

import { FaltaReler } from '@/components/tela/FaltaReler';
import { LinhaServico } from '@/components/LinhaServico';
import { Busca } from '@/ui/campos/Busca';
import { Cartao } from '@/ui/pagina/Cartao';
import { Chips } from '@/ui/escolhas/Chips';
import { Icone } from '@/ui/Icone';
import { LinhaOpcao } from '@/ui/escolhas/LinhaOpcao';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { categoriasDosServicos, categoriaServico, TODAS_CATEGORIAS } from '../novo/servicos';
import { buscarExtras, precoNoAtendimento } from './servicosRealizados';
import type { Conclusao, PropsEtapa } from './useConclusao';

/** Adds what was done besides the booked services. */
export function SeletorExtras({ conclusao: { contexto, estado, enviar }, rolar }: PropsEtapa) {
  // Open has two forms: a notice when contexto.servicos is missing, or the list itself. Extras is
  // mounted just while open, so a recorded position doesn't outlive a closing.
  const aberto = estado.seletorExtrasAberto;
  return (
    <Cartao style={{ padding: 6 }}>
      <LinhaOpcao
        icone={aberto ? 'close' : 'add'}
        titulo={aberto ? 'Fechar serviços extras' : 'Adicionar serviço extra'}
        apoio="Busque por categoria e inclua apenas o que foi realizado."
        depois={<Icone nome={aberto ? 'chevron-up' : 'chevron-down'} tamanho={20} cor={cores.destaque} />}
        aoTocar={() => enviar({ tipo: 'extras', aberto: !aberto })}
      />
      {aberto && !contexto.servicos && (
        <View style={{ padding: 8 }}>
          <FaltaReler texto="Os serviços não puderam ser carregados." de={['didura', 'dia']} />
        </View>
      )}
      {aberto && contexto.servicos && <Extras estado={estado} enviar={enviar} rolar={rolar} />}
    </Cartao>
  );
}

/** What is chosen is listed above and pushes this list down: it stays under the finger all the same. */
function useLugarFixo(mudanca: unknown, rolar: PropsEtapa['rolar']) {
  const area = useRef<View>(null);
  // The top of the area at the last touch, or null when no touch awaits its change.
  const antes = useRef<number | null>(null);
  // A layout effect runs once the new list is in place and before the eye rests on it. Touched at
  // 400 and found at 444, the area has moved by 44, and rolar(44) brings the row back under the
  // finger.
  useLayoutEffect(() => {
    area.current?.measureInWindow((_x, y) => {
      // Without a mark the difference is 0, so the first mount, or a change made elsewhere,
      // doesn't scroll. The mark is then cleared, lest a later change be measured against it.
      const deslocamento = y - (antes.current ?? y);
      antes.current = null;
      if (Math.abs(deslocamento) > 1) rolar(deslocamento);
    });
    // Only what changes the list above can move this one.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [mudanca]);
  // Has to run before the event that changes the selection; afterwards the old position is gone.
  // That is why the rows call it from aoEncostar and send the event from aoTocar.
  const marcar = () =>
    area.current?.measureInWindow((_x, y) => {
      antes.current = y;
    });
  return { area, marcar };
}

function Extras({ estado, enviar, rolar }: Pick<Conclusao, 'estado' | 'enviar'> & Pick<PropsEtapa, 'rolar'>) {
  const { categoriaExtra, buscaExtra, servicos, servicosRealizados } = estado;
  const { area, marcar } = useLugarFixo(servicosRealizados, rolar);
  const { extras, haMais } = buscarExtras(estado, categoriaExtra, buscaExtra);
  const preco = precoNoAtendimento(estado);
  // collapsable={false} keeps Android from flattening this view away, which would leave
  // measureInWindow nothing to measure.
  return (
    <View ref={area} collapsable={false} style={{ paddingHorizontal: 8, paddingVertical: 8, gap: 8 }}>
      <View>
        <Texto papel="sobretitulo">Encontrar serviço</Texto>
        <Texto papel="tituloCartao" titulo>
          Categoria ou busca
        </Texto>
      </View>
      <Busca
        valor={buscaExtra}
        aoMudar={(texto) => enviar({ tipo: 'buscaExtra', texto })}
        dica="Buscar serviço extra"
      />
      <Chips
        opcoes={[
          { valor: TODAS_CATEGORIAS, texto: 'Todas' },
          ...categoriasDosServicos(servicos).map((nome) => ({ valor: nome, texto: nome })),
        ]}
        escolhido={categoriaExtra}
        aoEscolher={(categoria) => enviar({ tipo: 'categoriaExtra', categoria })}
        margem={14}
        style={{ marginHorizontal: -14 }}
      />
      {extras.length === 0 && (
        <Texto papel="apoio" style={{ paddingVertical: 8 }}>
          Nenhum serviço encontrado nesta categoria.
        </Texto>
      )}
      <View>
        {extras.map((servico) => {
          const id = Number(servico.id);
          // The same 'servico' event adds and removes: sent twice for one id, it restores the
          // selection. Ids are compared as numbers, since includes doesn't convert.
          const incluido = servicosRealizados.includes(id);
          const detalhe = `${categoriaServico(servico)} · ${preco(servico)}`;
          return (
            <LinhaServico
              key={id}
              servico={servico}
              detalhe={detalhe}
              escolhido={incluido}
              caixa
              aoEncostar={marcar}
              aoTocar={() => enviar({ tipo: 'servico', id })}
              style={{ marginHorizontal: -6 }}
            />
          );
        })}
      </View>
      {haMais && <Texto papel="apoio">Mostrando 8 serviços. Use a busca ou a categoria para refinar.</Texto>}
    </View>
  );
}

import { useDeferredValue, useState } from 'react';
import { View } from 'react-native';

import { LinhaServico } from '@/components/LinhaServico';
import { dataParaISO } from '@/lib/datas';
import { contar } from '@/lib/texto';
import type { Servico } from '@/services/admin/catalogo';
import { textoPrecoDuracao } from '@/services/precoServico';
import { Botao } from '@/ui/teclas/Botao';
import { Busca } from '@/ui/campos/Busca';
import { Cartao } from '@/ui/pagina/Cartao';
import { Chips } from '@/ui/escolhas/Chips';
import { espaco } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { useAssentado } from '@/ui/teclas/useAssentado';

import { creditosDoServico } from './pacotes';
import { categoriasDosServicos, categoriaServico, filtrarServicos, TODAS_CATEGORIAS } from './servicos';
import type { Novo } from './useNovoAgendamento';

/** What comes next must stay near: a long catalogue begins with its first services, and opens on demand. */
const NO_COMECO = 10;
const POR_VEZ = 40;

export function ListaServicos({ novo, aoTocar }: { novo: Novo; aoTocar: (servico: Servico) => void }) {
  const { contexto, estado, enviar, pacotes, resumo } = novo;
  const [abertos, setAbertos] = useState(0);
  const assentada = useAssentado(abertos);
  const busca = useDeferredValue(estado.buscaServico);
  const achados = filtrarServicos(contexto.servicos, estado.categoria, busca);
  const procurando = busca.trim() !== '' || estado.categoria !== TODAS_CATEGORIAS;
  const limite = (procurando ? POR_VEZ : NO_COMECO) + abertos;
  // One or two left over don't deserve a key of their own.
  const aVista = achados.length <= limite + 2 ? achados.length : limite;
  const mostrados = achados.filter(
    (servico, i) => i < aVista || estado.servicos.includes(Number(servico.id)),
  );
  const hojeReal = dataParaISO(estado.agora);
  const categorias = [
    { valor: TODAS_CATEGORIAS, texto: 'Todas as categorias' },
    ...categoriasDosServicos(contexto.servicos).map((nome) => ({ valor: nome, texto: nome })),
  ];

  return (
    <View style={{ gap: 8 }}>
      <Texto papel="rotulo">Serviço</Texto>
      <Busca
        valor={estado.buscaServico}
        aoMudar={(texto) => enviar({ tipo: 'buscaServico', texto })}
        dica="Buscar serviço"
      />
      <Chips
        opcoes={categorias}
        escolhido={estado.categoria}
        aoEscolher={(categoria) => enviar({ tipo: 'categoria', categoria })}
        style={{ marginHorizontal: -espaco.tela }}
      />
      {achados.length === 0 ? (
        <Texto papel="apoio">Nenhum serviço encontrado.</Texto>
      ) : (
        <Cartao style={{ padding: 6, pointerEvents: assentada ? 'auto' : 'none' }}>
          {mostrados.map((servico) => {
            const id = Number(servico.id);
            const creditos = estado.cliente ? creditosDoServico(pacotes.lista, id, contexto.hoje) : 0;
            const partes = [
              categoriaServico(servico),
              textoPrecoDuracao(servico, hojeReal),
              ...(creditos > 0 ? [`✦ ${contar(creditos, 'crédito')}`] : []),
            ];
            return (
              <LinhaServico
                key={id}
                servico={servico}
                detalhe={partes.join(' · ')}
                escolhido={estado.servicos.includes(id)}
                principal={resumo.principal === id}
                aoTocar={() => aoTocar(servico)}
              />
            );
          })}
          {mostrados.length < achados.length && (
            <Botao
              variante="link"
              icone="chevron-down"
              texto={`Ver mais ${contar(achados.length - mostrados.length, 'serviço')}`}
              aoTocar={() => setAbertos(abertos + POR_VEZ)}
            />
          )}
        </Cartao>
      )}
    </View>
  );
}

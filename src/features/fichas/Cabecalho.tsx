import { View } from 'react-native';

import { contar } from '@/lib/texto';
import { Botao } from '@/ui/Botao';
import { Busca } from '@/ui/Busca';
import { CartaoIndicador, GradeIndicadores } from '@/ui/CartaoIndicador';
import { Chips } from '@/ui/Chips';
import { Pilha } from '@/ui/Pilha';
import { Segmentos } from '@/ui/Segmentos';
import { TituloSecao } from '@/ui/TituloSecao';

import { chipsDeCategoria, type indicadores } from './listas';
import { LinhaResumoLista } from './pecas';
import type { AbaFichas, FiltrosFichas } from './useFiltrosFichas';
import type { Listas } from './useTelaFichas';

const ABAS: readonly { valor: AbaFichas; texto: string }[] = [
  { valor: 'modelos', texto: 'Modelos' },
  { valor: 'servicos', texto: 'Serviços' },
  { valor: 'fichas', texto: 'Fichas' },
];

interface Props {
  listas: Listas;
  figuras: ReturnType<typeof indicadores>;
  filtros: FiltrosFichas;
  /** How many rows the tab shows. */
  total: number;
  aoCriarModelo: () => void;
}

/** Everything above the tab's rows. */
export function Cabecalho({ listas, figuras: kpi, filtros, total, aoCriarModelo }: Props) {
  const { modelos, exigencias } = listas;
  return (
    <View style={{ gap: 12, paddingBottom: 8 }}>
      <Pilha>
        <Botao icone="add" texto="Novo modelo de ficha" aoTocar={aoCriarModelo} />
      </Pilha>
      <GradeIndicadores>
        <CartaoIndicador
          principal
          icone="clipboard-outline"
          rotulo="Modelos ativos"
          valor={String(kpi.modelosAtivos)}
          dica={`${kpi.modelos} no total`}
        />
        <CartaoIndicador
          icone="briefcase-outline"
          rotulo="Serviços com ficha"
          valor={String(kpi.servicosComFicha)}
          dica={`${contar(kpi.obrigatorias, 'obrigatória')} · ${contar(kpi.recomendadas, 'recomendada')}`}
        />
        <CartaoIndicador
          icone="checkmark-done"
          rotulo="Fichas concluídas"
          valor={String(kpi.concluidas)}
          dica="últimos 100 registros"
        />
        <CartaoIndicador
          icone="shield-checkmark-outline"
          tom="esmeralda"
          rotulo="Fichas válidas"
          valor={String(kpi.validas)}
          dica="dentro do prazo"
        />
      </GradeIndicadores>
      <Pilha>
        <Segmentos opcoes={ABAS} escolhido={filtros.aba} aoEscolher={filtros.setAba} />
      </Pilha>
      {filtros.aba === 'modelos' && <CabecaModelos filtros={filtros} modelos={modelos.length} />}
      {filtros.aba === 'servicos' && (
        <CabecaServicos filtros={filtros} categorias={chipsDeCategoria(exigencias)} total={total} />
      )}
      {filtros.aba === 'fichas' && <CabecaFichas filtros={filtros} total={total} />}
    </View>
  );
}

function CabecaModelos({ filtros, modelos }: { filtros: FiltrosFichas; modelos: number }) {
  return (
    <Pilha>
      <TituloSecao
        recuo={false}
        sobretitulo="MODELOS DE FICHA"
        titulo="Modelos cadastrados"
        apoio={`${modelos} modelo(s) · as perguntas ficam congeladas em cada ficha preenchida.`}
      />
      <Busca valor={filtros.buscaModelo} aoMudar={filtros.setBuscaModelo} dica="Buscar modelo pelo nome..." />
    </Pilha>
  );
}

const SO_COM_FICHA = '#com-ficha';

function CabecaServicos({
  filtros,
  categorias,
  total,
}: {
  filtros: FiltrosFichas;
  categorias: ReturnType<typeof chipsDeCategoria>;
  total: number;
}) {
  const { busca, categoria, soComFicha } = filtros.servicos;
  return (
    <View style={{ gap: 12 }}>
      <Pilha>
        <TituloSecao
          recuo={false}
          sobretitulo="VÍNCULO COM SERVIÇOS"
          titulo="Quais serviços pedem ficha"
          apoio="Defina se a avaliação é recomendada ou obrigatória e qual modelo é usado."
        />
        <Busca
          valor={busca}
          aoMudar={(texto) => filtros.filtrarServicos({ busca: texto })}
          dica="Buscar serviço ou categoria..."
        />
      </Pilha>
      <Chips
        opcoes={[{ valor: SO_COM_FICHA, texto: 'Só com ficha', icone: 'link' }, ...categorias]}
        escolhido={soComFicha ? [SO_COM_FICHA, categoria] : [categoria]}
        aoEscolher={(valor) =>
          filtros.filtrarServicos(valor === SO_COM_FICHA ? { soComFicha: !soComFicha } : { categoria: valor })
        }
      />
      <Pilha>
        <LinhaResumoLista total={contar(total, 'serviço')} dica="Toque em Salvar após alterar" />
      </Pilha>
    </View>
  );
}

const STATUS = [
  { valor: '', texto: 'Todas' },
  { valor: 'rascunho', texto: 'Em preenchimento' },
  { valor: 'concluida', texto: 'Concluídas' },
];

function CabecaFichas({ filtros, total }: { filtros: FiltrosFichas; total: number }) {
  return (
    <View style={{ gap: 12 }}>
      <Pilha>
        <TituloSecao
          recuo={false}
          sobretitulo="FICHAS RECENTES"
          titulo="Últimas fichas registradas"
          apoio="As fichas são preenchidas pelo detalhe do cliente ou pelo agendamento."
        />
        <Busca
          valor={filtros.buscaFicha}
          aoMudar={filtros.setBuscaFicha}
          dica="Buscar cliente, modelo ou serviço..."
        />
      </Pilha>
      <Chips opcoes={STATUS} escolhido={filtros.statusFicha} aoEscolher={filtros.setStatusFicha} />
      <Pilha>
        <LinhaResumoLista total={contar(total, 'ficha')} dica="Últimos 100 registros" />
      </Pilha>
    </View>
  );
}

import { View } from 'react-native';

import { contar } from '@/lib/texto';
import { Botao } from '@/ui/teclas/Botao';
import { Busca } from '@/ui/campos/Busca';
import { Chips } from '@/ui/escolhas/Chips';
import { CartaoIndicador, GradeIndicadores } from '@/ui/pagina/CartaoIndicador';
import { Pilha } from '@/ui/pagina/Pilha';
import { ResumoLista } from '@/ui/pagina/ResumoLista';
import { Segmentos } from '@/ui/escolhas/Segmentos';
import { TituloSecao } from '@/ui/pagina/TituloSecao';

import { chipsDeCategoria, type indicadores } from './listas';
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
          rotulo="Modelos ativos"
          valor={String(kpi.modelosAtivos)}
          dica={`${kpi.modelos} no total`}
          icone="clipboard-outline"
        />
        <CartaoIndicador
          rotulo="Serviços com ficha"
          valor={String(kpi.servicosComFicha)}
          dica={`${contar(kpi.obrigatorias, 'obrigatória')} · ${contar(kpi.recomendadas, 'recomendada')}`}
          icone="briefcase-outline"
        />
        <CartaoIndicador
          rotulo="Fichas concluídas"
          valor={String(kpi.concluidas)}
          dica="últimos 100 registros"
          icone="checkmark-done"
          tom="azul"
        />
        <CartaoIndicador
          rotulo="Fichas válidas"
          valor={String(kpi.validas)}
          dica="dentro do prazo"
          icone="shield-checkmark-outline"
          tom="verde"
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
        style={{ paddingTop: 0, paddingBottom: 0 }}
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
          style={{ paddingTop: 0, paddingBottom: 0 }}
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
      <ResumoLista
        texto={contar(total, 'serviço')}
        apoio="Toque em Salvar após alterar"
        style={{ paddingTop: 0, paddingBottom: 0 }}
      />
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
          style={{ paddingTop: 0, paddingBottom: 0 }}
        />
        <Busca
          valor={filtros.buscaFicha}
          aoMudar={filtros.setBuscaFicha}
          dica="Buscar cliente, modelo ou serviço..."
        />
      </Pilha>
      <Chips opcoes={STATUS} escolhido={filtros.statusFicha} aoEscolher={filtros.setStatusFicha} />
      <ResumoLista
        texto={contar(total, 'ficha')}
        apoio="Últimos 100 registros"
        style={{ paddingTop: 0, paddingBottom: 0 }}
      />
    </View>
  );
}

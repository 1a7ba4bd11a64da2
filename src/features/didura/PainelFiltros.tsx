/*
 * Draws the agenda's filter panel and reports every change as an event. It holds no filter values
 * itself: they come in through filtros and changes go out through aoMudar, so the panel shows a
 * new value once the parent passes it back. The date opens a picker; status and professional open
 * option sheets. A choice made in a sheet is remembered until that sheet has gone, and then
 * aoBuscar brings the results into view. With profissionais null, the professional's cell, pill
 * and sheet are left out.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { FotoRegistro } from '@/components/FotoRegistro';
import { escolherData } from '@/lib/device/seletorData';
import type { Profissional } from '@/services/admin/equipe';
import { CampoSimples } from '@/ui/campos/CampoSimples';
import { FolhaOpcoes } from '@/ui/escolhas/FolhaOpcoes';
import { Icone } from '@/ui/Icone';
import { useTextoGrande } from '@/ui/larguras';
import { Pilula } from '@/ui/pagina/Pilula';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';
import { cores, espaco } from '@/ui/tema';

import type { EstadoFiltros, EventoFiltros } from './filtros';
import { formatarDataBR } from './formatos';
import { OPCOES_STATUS } from './lista';

interface Props {
  filtros: EstadoFiltros;
  /**
   * Travels with the 'limpar' event, so whoever handles the reset gets the day from here and
   * needn't read the clock.
   */
  hoje: string;
  /** Null for a user who has no other professional to choose. */
  profissionais: readonly Profissional[] | null;
  aoMudar: (evento: EventoFiltros) => void;
  /** The search is done: brings its results into view. */
  aoBuscar: () => void;
}

/** The filters one by one, and which of them hold. */
export function PainelFiltros({ filtros, hoje, profissionais, aoMudar, aoBuscar }: Props) {
  // One state for both sheets, so they can't be open together; null means neither.
  const [folha, setFolha] = useState<'profissional' | 'status' | null>(null);
  const fecharFolha = () => setFolha(null);
  // A ref and not state: it is read in a later callback and nothing drawn depends on it, so
  // setting it needs no render.
  const escolheu = useRef(false);
  // Both sheets choose through here, so that voltarAosResultados can tell a choice from a sheet
  // that was merely dismissed.
  function escolherNaFolha(evento: EventoFiltros) {
    escolheu.current = true;
    aoMudar(evento);
  }
  /** A browser gives the focus back to the field, and scrolls up to it. */
  function voltarAosResultados() {
    // Runs from aoSumir, once the sheet has gone. At the moment of choice it would be too early:
    // the returning focus would scroll the page up again.
    if (escolheu.current) aoBuscar();
    // Cleared after each sheet: otherwise opening one again and dismissing it without a choice
    // would still move the view to the results.
    escolheu.current = false;
  }
  const { dataDidura, todosOsDias, filtroStatus, buscaDidura, filtroProfissionalId, filtroProfissionalNome } =
    filtros;
  const data = formatarDataBR(dataDidura);
  const empilhadas = useTextoGrande();
  const linha = [estilos.linha, empilhadas && estilos.empilhadas];
  // For the second cell of a row. With large text the cells are stacked, so the dividing line goes
  // on top; side by side it goes on the left, and the cell takes 1.75 shares of the free width
  // against 1 for the first.
  const segunda = empilhadas ? estilos.abaixo : estilos.larga;

  // When the picker ends without a day no event is sent, and the filters stay as they are. A
  // picked day doesn't pass through escolherNaFolha, so it doesn't lead to aoBuscar.
  async function escolherDia() {
    const dia = await escolherData({ valor: dataDidura });
    if (dia) aoMudar({ tipo: 'dia', data: dia });
  }

  // Kept in a constant because its place varies. With professionals it opens the second row, and
  // the search cell beside it takes the segunda style; without them it comes second in the first
  // row and takes that style itself.
  const celulaStatus = (
    <Celula
      rotulo="STATUS"
      valor={OPCOES_STATUS.find(({ chave }) => chave === filtroStatus)?.rotulo ?? 'Todos'}
      aoTocar={() => setFolha('status')}
      style={!profissionais && segunda}
    />
  );
  return (
    <View style={estilos.painel}>
      <View style={linha}>
        <Celula rotulo="DATA" valor={todosOsDias ? 'Todos os dias' : data} aoTocar={escolherDia} />
        {profissionais ? (
          <Celula
            rotulo="PROFISSIONAL"
            valor={filtroProfissionalNome || 'Todos os profissionais'}
            aoTocar={() => setFolha('profissional')}
            style={segunda}
          />
        ) : (
          celulaStatus
        )}
      </View>
      <View style={linha}>
        {profissionais && celulaStatus}
        <View style={[estilos.celula, profissionais && segunda]}>
          <Texto papel="tecla" peso={700} cor={cores.apoio} style={estilos.rotulo}>
            BUSCAR
          </Texto>
          <CampoSimples
            rotulo="Buscar cliente, telefone ou serviço"
            dica="Cliente, telefone ou serviço"
            valor={buscaDidura}
            aoMudar={(texto) => aoMudar({ tipo: 'busca', texto })}
            returnKeyType="search"
            autoCorrect={false}
            onSubmitEditing={aoBuscar}
            style={[estilos.entrada, buscaDidura !== '' && estilos.comLimpar]}
          />
          {buscaDidura ? (
            <Toque
              rotulo="Limpar busca"
              onPress={() => aoMudar({ tipo: 'busca', texto: '' })}
              style={estilos.limparBusca}
            >
              <Icone nome="close-circle" tamanho={18} cor={cores.sutil} />
            </Toque>
          ) : (
            <View pointerEvents="none" style={estilos.icone}>
              <Icone nome="search" tamanho={18} cor={cores.destaque} />
            </View>
          )}
        </View>
      </View>
      <View style={estilos.rodape}>
        <Toque
          rotulo="Limpar filtros"
          onPress={() => aoMudar({ tipo: 'limpar', hoje })}
          style={estilos.limpar}
        >
          <Icone nome="close-circle-outline" tamanho={18} cor={cores.destaque} />
          <Texto papel="subrotulo" cor={cores.destaque}>
            Limpar filtros
          </Texto>
        </Toque>
        <View style={estilos.ativos}>
          <Pilula texto="Filtros ativos" />
          {!todosOsDias && <Pilula escolhido texto={`Data: ${data}`} />}
          {profissionais && filtroProfissionalNome ? (
            <Pilula escolhido texto={filtroProfissionalNome} />
          ) : null}
          {filtroStatus !== 'todos' && <Pilula escolhido texto={filtroStatus} />}
        </View>
      </View>

      <FolhaOpcoes
        visivel={folha === 'status'}
        titulo="Status"
        opcoes={OPCOES_STATUS.map(({ chave, rotulo }) => ({ valor: chave, texto: rotulo }))}
        escolhido={filtroStatus}
        aoEscolher={(chave) => escolherNaFolha({ tipo: 'status', status: chave })}
        aoFechar={fecharFolha}
        aoSumir={voltarAosResultados}
      />
      {profissionais && (
        <FolhaOpcoes
          visivel={folha === 'profissional'}
          titulo="Profissional"
          opcoes={[
            { valor: '', texto: 'Todos os profissionais', icone: 'people-outline' },
            ...profissionais.map((item) => ({
              valor: String(item.id),
              texto: item.nome ?? '',
              antes: (
                <FotoRegistro
                  registro={item}
                  tipo="profissional"
                  ativo={String(item.id) === filtroProfissionalId}
                />
              ),
            })),
          ]}
          escolhido={filtroProfissionalId}
          aoEscolher={(id) =>
            escolherNaFolha({
              tipo: 'profissional',
              id,
              nome: profissionais.find((item) => String(item.id) === id)?.nome ?? '',
            })
          }
          aoFechar={fecharFolha}
          aoSumir={voltarAosResultados}
        />
      )}
    </View>
  );
}

interface CelulaProps {
  rotulo: string;
  valor: string;
  aoTocar: () => void;
  style?: StyleProp<ViewStyle>;
}

function Celula({ rotulo, valor, aoTocar, style }: CelulaProps) {
  return (
    <Toque rotulo={`${rotulo}: ${valor}`} onPress={aoTocar} style={[estilos.celula, style]}>
      <Texto papel="tecla" peso={700} cor={cores.apoio} style={estilos.rotulo}>
        {rotulo}
      </Texto>
      <Texto papel="chip" cor={cores.texto} linhas={1}>
        {valor}
      </Texto>
      <View style={estilos.icone}>
        <Icone nome="chevron-down" tamanho={16} cor={cores.apoio} />
      </View>
    </Toque>
  );
}

/**
 * The clear key is 44 wide with an 18-wide icon in its centre, so the icon ends 31 from the cell's
 * right edge. The 26 of comLimpar and the cell's own padding of 8 make 34, which keeps typed text
 * clear of it.
 */
const estilos = StyleSheet.create({
  painel: {
    marginTop: 4,
    marginHorizontal: espaco.tela,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: cores.linha,
    backgroundColor: cores.cartao,
    overflow: 'hidden',
  },
  linha: { flexDirection: 'row', borderBottomWidth: 1, borderColor: cores.linha },
  empilhadas: { flexDirection: 'column' },
  celula: {
    flex: 1,
    minWidth: 0,
    minHeight: 52,
    paddingTop: 7,
    paddingBottom: 6,
    paddingLeft: 14,
    paddingRight: 8,
  },
  larga: { flex: 1.75, borderLeftWidth: 1, borderColor: cores.linha },
  abaixo: { borderTopWidth: 1, borderColor: cores.linha },
  rotulo: { lineHeight: 16, letterSpacing: 0.4 },
  icone: { position: 'absolute', right: 10, top: 8 },
  entrada: { height: 24, marginTop: -2, fontSize: 14 },
  comLimpar: { paddingRight: 26 },
  limparBusca: {
    position: 'absolute',
    right: 0,
    top: 4,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  rodape: { paddingHorizontal: 14, paddingBottom: 12 },
  limpar: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 6, alignSelf: 'flex-start' },
  ativos: { flexDirection: 'row', flexWrap: 'wrap', gap: 4 },
});

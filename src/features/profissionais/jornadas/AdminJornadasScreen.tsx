/*
 * Shows one professional's working hours and absences and opens the editors that change them.
 * useJornadas supplies the data, the selection and the running actions; useEditoresJornada takes
 * that whole object and decides which editor is open. Cards, buttons and option rows call the same
 * opening functions, so each editor has several ways in but one state. The open editor is drawn in
 * a single window beside the panel and gets the same tela, so it works on the professional
 * selected there.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { EsperaPainel, TelaPainel } from '@/components/tela/TelaPainel';
import { ligado } from '@/lib/valores';
import { Botao } from '@/ui/teclas/Botao';
import { Cartao } from '@/ui/pagina/Cartao';
import { CartaoIndicador, GradeIndicadores } from '@/ui/pagina/CartaoIndicador';
import { Chips } from '@/ui/escolhas/Chips';
import { Janela } from '@/ui/janelas/Janela';
import { LinhaForte } from '@/ui/pagina/LinhaForte';
import { LinhaOpcao } from '@/ui/escolhas/LinhaOpcao';
import { Pilha } from '@/ui/pagina/Pilha';
import { Rodinha } from '@/ui/Rodinha';
import { Surgir } from '@/ui/pagina/Surgir';
import { Texto } from '@/ui/Texto';
import { TituloSecao } from '@/ui/pagina/TituloSecao';

import { EditorDiaEspecifico } from './EditorDiaEspecifico';
import { EditorExcecao } from './EditorExcecao';
import { EditorExpediente } from './EditorExpediente';
import { PainelBloqueios } from './PainelBloqueios';
import { ResumoSemanal } from './ResumoSemanal';
import { useEditoresJornada } from './useEditoresJornada';
import { useJornadas, type TelaJornadas } from './useJornadas';

/**
 * Used both while waiting and once loaded, so the heading stays the same when the data arrives.
 */
const HERO = {
  selo: 'DISPONIBILIDADE',
  iconeSelo: 'time',
  titulo: 'Jornadas',
  status: 'Expediente, bloqueios e equipe.',
  ladrilhos: ['calendario', 'pente', 'petalas'],
  rotuloAtualizar: 'Atualizar jornadas',
  statusAtualizando: 'Atualizando jornadas...',
} as const;

/**
 * Counts through ligado because the flag is stored in several forms, such as 1 or true; a plain
 * truth test would also count the text '0'. The card takes the number as text.
 */
const contarAtivos = (lista: readonly { ativo?: unknown }[]) =>
  String(lista.filter(({ ativo }) => ligado(ativo)).length);

export default function AdminJornadasScreen() {
  const tela = useJornadas();
  // Both hooks have to run before the early return below: React needs the same hooks in the same
  // order on every render, with or without data.
  const editores = useEditoresJornada(tela);
  const { carga, acoes, selecionado, jornadas, bloqueios } = tela;
  // Without data only the waiting panel is drawn, which gets carga to show how the load stands.
  // The editors' window isn't mounted then either.
  if (!carga.dados) return <EsperaPainel carga={carga} hero={HERO} />;

  const { abrirJornadaSemanal, abrirHorarioPersonalizado, abrirNovoBloqueio, abrindo, editor } = editores;
  // Built on each render, so that the spinners follow abrindo. The title also serves as the React
  // key further down, so no two options may share one. The absence has no spinner, as its opening
  // isn't tracked here.
  const opcoes: ComponentProps<typeof LinhaOpcao>[] = [
    {
      icone: 'calendar-outline',
      titulo: 'Jornada semanal',
      apoio: 'Configure os horários de todos os dias da semana.',
      depois: abrindo('semana') ? <Rodinha tamanho={20} /> : undefined,
      aoTocar: abrirJornadaSemanal,
    },
    {
      icone: 'today-outline',
      titulo: 'Dia específico',
      apoio: 'Ajuste um único dia sem mexer em toda a semana.',
      depois: abrindo('dia') ? <Rodinha tamanho={20} /> : undefined,
      aoTocar: abrirHorarioPersonalizado,
    },
    {
      icone: 'lock-closed-outline',
      titulo: 'Novo bloqueio',
      apoio: 'Cadastre férias, folgas, feriados ou indisponibilidade parcial.',
      aoTocar: abrirNovoBloqueio,
    },
  ];
  // The window is a sibling of the panel, not part of its scrolling content. The team's card has
  // no aoTocar, unlike the other two, and counts tela.ativos directly, a list that is already
  // filtered.
  return (
    <>
      <TelaPainel carga={carga} hero={HERO}>
        <EscolhaProfissional tela={tela} />
        <Surgir>
          <GradeIndicadores colunas={3} style={{ paddingTop: 8 }}>
            <CartaoIndicador
              rotulo="Jornada"
              valor={contarAtivos(jornadas)}
              dica={abrindo('semana') ? 'abrindo...' : 'dias ativos'}
              aoTocar={abrirJornadaSemanal}
            />
            <CartaoIndicador
              rotulo="Bloqueios"
              valor={contarAtivos(bloqueios)}
              dica="ativos"
              tom="ambar"
              aoTocar={abrirNovoBloqueio}
            />
            <CartaoIndicador
              rotulo="Equipe"
              valor={String(tela.ativos.length)}
              dica="ativos"
              tom="esmeralda"
            />
          </GradeIndicadores>
        </Surgir>
        <Pilha style={{ flexDirection: 'row', paddingTop: 10 }}>
          <Botao
            compacto
            icone="time-outline"
            texto="Jornada semanal"
            ocupado={abrindo('semana')}
            aoTocar={abrirJornadaSemanal}
            style={{ flex: 3 }}
          />
          <Botao
            compacto
            aoLado
            variante="secundario"
            icone="lock-closed-outline"
            texto="Bloqueio"
            aoTocar={abrirNovoBloqueio}
            style={{ flex: 2 }}
          />
        </Pilha>
        <TituloSecao
          sobretitulo="Ações"
          titulo="Configurações da agenda"
          apoio="Abra apenas a configuração que precisa alterar para manter a tela mais limpa."
        />
        <Pilha>
          <Cartao style={{ gap: 6 }}>
            <LinhaForte
              inicio="Profissional selecionado"
              texto={selecionado?.nome || 'Selecione um profissional'}
            />
            {opcoes.map((opcao) => (
              <LinhaOpcao key={opcao.titulo} {...opcao} style={{ paddingHorizontal: 0 }} />
            ))}
          </Cartao>
        </Pilha>
        <ResumoSemanal jornadas={jornadas} />
        <PainelBloqueios
          bloqueios={bloqueios}
          emCurso={acoes.qual}
          aoEditar={editores.editar}
          aoExcluir={editores.excluir}
        />
      </TelaPainel>
      <Janela de={editor}>
        {(aberto, janela) => {
          // Chosen by aberto.tipo, and whatever is neither 'semana' nor 'bloqueio' gets the
          // single-day editor. A new kind of editor therefore needs its own branch before the last
          // return.
          if (aberto.tipo === 'semana') return <EditorExpediente {...janela} tela={tela} />;
          // Only an absence brings a starting value along, in aberto.inicial; the other two
          // editors get their data through tela.
          if (aberto.tipo === 'bloqueio')
            return <EditorExcecao {...janela} tela={tela} inicial={aberto.inicial} />;
          // The weekday comes from editores and changes through setDiaSemana, so the editor isn't
          // the owner of that choice.
          return (
            <EditorDiaEspecifico
              {...janela}
              tela={tela}
              diaSemana={editores.diaSemana}
              aoMudarDia={editores.setDiaSemana}
            />
          );
        }}
      </Janela>
    </>
  );
}

/**
 * Offers the active professionals as chips and hands the tapped id to escolher, which the screen's
 * hook supplies. What becomes of unsaved changes isn't decided here. The heading falls back to a
 * prompt both when nobody is selected and when the name is empty.
 */
function EscolhaProfissional({ tela: { ativos, selecionado, id, escolher } }: { tela: TelaJornadas }) {
  // Ids are turned into numbers, since they may be stored as text and the chosen id is numeric:
  // '3' would not equal 3. With nobody active, a sentence takes the place of the chips.
  return (
    <View>
      <TituloSecao
        sobretitulo="Equipe"
        titulo={selecionado?.nome || 'Selecione um profissional'}
        style={{ paddingTop: 0 }}
      />
      {ativos.length ? (
        <Chips
          opcoes={ativos.map((p) => ({ valor: Number(p.id), texto: p.nome ?? '' }))}
          escolhido={id}
          aoEscolher={escolher}
        />
      ) : (
        <Pilha>
          <Texto papel="apoio">Nenhum profissional ativo encontrado.</Texto>
        </Pilha>
      )}
    </View>
  );
}

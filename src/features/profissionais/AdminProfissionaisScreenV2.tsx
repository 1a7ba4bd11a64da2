/*
 * Draws the team screen from one load: until useEquipe has data a waiting panel stands alone, and
 * after that the shortcuts, figures, filters and sideways rail of cards come from the same equipe.
 * The filters are state kept here; they narrow the rail and the total given to the filter bar,
 * while the figures count the whole team. Buttons and cards call what useEditores returns, and
 * that same object goes to Sobrepostas, which sits beside the panel rather than inside it.
 */
import { useState } from 'react';
import { FlatList } from 'react-native';

import { EsperaPainel, TelaPainel } from '@/components/tela/TelaPainel';
import { ligado } from '@/lib/valores';
import { GradeIndicadores } from '@/ui/pagina/CartaoIndicador';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Pilha } from '@/ui/pagina/Pilha';
import { Surgir } from '@/ui/pagina/Surgir';
import { espaco } from '@/ui/tema';
import { TituloSecao } from '@/ui/pagina/TituloSecao';

import { AcoesEquipe } from './AcoesEquipe';
import { CartaoProfissional, ENTRE_CARTOES, LARGURA_CARTAO } from './CartaoProfissional';
import { filtrarEquipe, textoEquipe, type FiltrosEquipe } from './equipe';
import { FiltrosDaEquipe } from './FiltrosDaEquipe';
import { horasDe } from './horas';
import { IndicadorPlano } from './IndicadorPlano';
import { Sobrepostas } from './Sobrepostas';
import { useEditores } from './useEditores';
import { useEquipe, type Equipe } from './useEquipe';

/**
 * Shared by the waiting panel and the loaded one, so the head stays the same when data arrives;
 * the loaded panel spreads it and adds its status. `as const` keeps the icon and tile names as
 * literal types instead of widening them to string.
 */
const HERO = {
  selo: 'EQUIPE',
  iconeSelo: 'people',
  titulo: 'Profissionais',
  ladrilhos: ['tesoura', 'petalas', 'listras'],
  rotuloAtualizar: 'Atualizar profissionais',
  statusAtualizando: 'Atualizando equipe...',
} as const;

/**
 * Without the annotation, status and acesso would be inferred as plain strings, and the state made
 * from this value with them.
 */
const TODOS: FiltrosEquipe = { status: 'todos', acesso: 'todos', busca: '' };
/**
 * One card plus the gap after it: 142 + 9 = 151. getItemLayout and snapToInterval both use it, so
 * card 2 starts at espaco.tela + 302 and each 151 scrolled brings up the next card. It holds only
 * while the card is really that wide and the list's gap is ENTRE_CARTOES.
 */
const PASSO = LARGURA_CARTAO + ENTRE_CARTOES;

export default function AdminProfissionaisScreenV2() {
  const tela = useEquipe();
  const editores = useEditores(tela);
  const [filtros, setFiltros] = useState(TODOS);
  // Merges into the latest filters, so tapping the Ativos figure sets status and leaves the search
  // text and access choice as they were.
  const filtrar = (campos: Partial<FiltrosEquipe>) => setFiltros((antes) => ({ ...antes, ...campos }));
  const { carga } = tela;
  const equipe = carga.dados;

  // Hooks must stay above this return: one placed below would run on some renders and not on
  // others, which React forbids. A reload with data in hand doesn't stop here; it keeps the rail
  // and changes the section's helper text.
  if (!equipe) return <EsperaPainel carga={carga} hero={HERO} frase="Carregando equipe..." />;

  const { abrirCadastro, abrirHoras, abrindoJornada, excluindo, opcoes } = editores;
  const contagens = contar(equipe);
  const visiveis = filtrarEquipe(equipe.profissionais, filtros);

  return (
    <>
      <TelaPainel
        carga={carga}
        hero={{
          ...HERO,
          status: textoEquipe(contagens.ativos, equipe.profissionais.length),
          iconeStatus: 'checkmark-circle',
        }}
      >
        <AcoesEquipe
          acoes={[
            { texto: 'Novo', icone: 'add', aoTocar: abrirCadastro },
            {
              texto: 'Jornada',
              icone: 'time-outline',
              ocupado: abrindoJornada,
              aoTocar: () => abrirHoras('jornada'),
            },
            { texto: 'Bloqueio', icone: 'lock-closed-outline', aoTocar: () => abrirHoras('bloqueio') },
          ]}
        />
        <Surgir duracao={450} de={0.96} friction={9} tension={45}>
          <GradeIndicadores style={{ paddingTop: 10, paddingBottom: 14 }}>
            <IndicadorPlano
              rotulo="Total"
              valor={String(equipe.profissionais.length)}
              dica="cadastrados"
              icone="people-outline"
              aoTocar={abrirCadastro}
            />
            <IndicadorPlano
              rotulo="Ativos"
              valor={String(contagens.ativos)}
              dica="na agenda"
              icone="checkmark-circle-outline"
              tom="esmeralda"
              aoTocar={() => filtrar({ status: 'ativos' })}
            />
            <IndicadorPlano
              rotulo="Jornadas"
              valor={contagens.jornadas}
              dica={abrindoJornada ? 'abrindo...' : 'dias ativos'}
              icone="time-outline"
              aoTocar={() => abrirHoras('jornada')}
            />
            <IndicadorPlano
              rotulo="Bloqueios"
              valor={contagens.bloqueios}
              dica="ativos"
              icone="lock-closed-outline"
              tom="ambar"
              aoTocar={() => abrirHoras('bloqueio')}
            />
          </GradeIndicadores>
        </Surgir>
        <FiltrosDaEquipe filtros={filtros} aoFiltrar={filtrar} total={visiveis.length} />
        <TituloSecao
          sobretitulo="Equipe"
          titulo="Profissionais cadastrados"
          apoio={
            carga.carregando
              ? 'Atualizando dados...'
              : 'Deslize para o lado e toque em Opções para administrar.'
          }
          style={{ paddingTop: 16 }}
        />
        {visiveis.length ? (
          <FlatList
            horizontal
            data={visiveis}
            keyExtractor={({ id }, i) => String(id ?? `sem-id-${i}`)}
            renderItem={({ item }) => (
              <CartaoProfissional
                profissional={item}
                logo={equipe.logo}
                excluindo={excluindo(item)}
                aoAbrir={opcoes.abrir}
              />
            )}
            getItemLayout={(_, index) => ({ length: PASSO, offset: espaco.tela + index * PASSO, index })}
            initialNumToRender={10}
            snapToInterval={PASSO}
            decelerationRate="fast"
            showsHorizontalScrollIndicator={false}
            keyboardShouldPersistTaps="handled"
            style={{ flexGrow: 0 }}
            contentContainerStyle={{ gap: ENTRE_CARTOES, paddingHorizontal: espaco.tela, paddingBottom: 8 }}
          />
        ) : (
          <Pilha>
            <EstadoVazio icone="people-outline" titulo="Nenhum profissional encontrado" />
          </Pilha>
        )}
      </TelaPainel>
      <Sobrepostas editores={editores} tela={tela} equipe={equipe} />
    </>
  );
}

/** What couldn't be read has no figure. */
function contar({ profissionais, horas, bloqueios }: Equipe) {
  const ativas = (lista: readonly { ativo?: unknown }[]) => lista.filter(({ ativo }) => ligado(ativo)).length;
  // One professional without readable hours turns the whole figure into a dash, since a sum over
  // the others would pass for the full one. An empty team passes `every`, so the figure then
  // depends on horas alone. An empty bloqueios list is still a list and shows 0, not a dash.
  const lidas = profissionais.every(({ id }) => horasDe(horas, Number(id)));
  return {
    ativos: ativas(profissionais),
    jornadas: horas && lidas ? String(ativas(horas.jornadas)) : '—',
    bloqueios: bloqueios ? String(ativas(bloqueios)) : '—',
  };
}

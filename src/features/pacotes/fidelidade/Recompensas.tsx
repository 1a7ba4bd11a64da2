/*
 * Lists the rewards that points can buy and offers keys to create, edit and switch each one on or
 * off. Creating and editing are handed to the caller, while switching goes straight to the shared
 * actions. Those actions also report, by reward id, what is running, and each card uses that to
 * show progress and block its own keys.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ligado } from '@/lib/valores';
import type { RecompensaFidelidade } from '@/services/admin/fidelidade';
import { Cartao } from '@/ui/pagina/Cartao';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Petala } from '@/ui/Petala';
import { Pilha } from '@/ui/pagina/Pilha';
import { Pilula } from '@/ui/pagina/Pilula';
import { Tecla } from '@/ui/teclas/Tecla';
import { TeclaCartao } from '@/ui/teclas/TeclaCartao';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { TituloSecao } from '@/ui/pagina/TituloSecao';

import { inteiro, pontos } from '../conversoes';
import { PaginaLista } from '../Pagina';
import { labelTipoRecompensa } from './rotulos';
import type { PropsFidelidade } from './useAcoesFidelidade';

interface Props extends PropsFidelidade {
  introducao: ReactNode;
  /**
   * Reached from two places: the plus key beside the title, which is there at all times, and the
   * empty state's key, shown when there are no rewards.
   */
  aoCriar: () => void;
  aoEditar: (recompensa: RecompensaFidelidade) => void;
}

/** What clients exchange their points for. */
export function Recompensas({ tela, dados, acoes, introducao, aoCriar, aoEditar }: Props) {
  // Inactive rewards are listed too, with no filter, because their card is where they are switched
  // on again. The running action is asked for per id, so work on one reward leaves the keys of the
  // others usable unless qual reports something for them as well.
  return (
    <PaginaLista
      tela={tela}
      dados={dados}
      data={dados.recompensas}
      keyExtractor={({ id }) => String(id)}
      cabecalho={
        <>
          {introducao}
          <Pilha>
            <TituloSecao
              recuo={false}
              sobretitulo="BENEFÍCIOS"
              titulo="Recompensas"
              apoio="Serviço grátis, desconto ou um brinde específico."
              aoLado={
                <Tecla
                  rotulo="Nova recompensa"
                  icone="add"
                  canto="baixoEsquerda"
                  fundo={cores.marinho}
                  cor={cores.branco}
                  aoTocar={aoCriar}
                />
              }
              style={{ paddingTop: 0, paddingBottom: 0 }}
            />
          </Pilha>
        </>
      }
      ListEmptyComponent={
        <Pilha>
          <EstadoVazio
            icone="gift-outline"
            titulo="Nenhuma recompensa"
            texto="Crie o primeiro benefício do programa."
            acao={{ texto: 'Nova recompensa', icone: 'add', aoTocar: aoCriar }}
          />
        </Pilha>
      }
      renderItem={({ item }) => (
        <CartaoRecompensa
          recompensa={item}
          emCurso={acoes.qual(item.id)}
          aoEditar={() => aoEditar(item)}
          aoAlternar={() => acoes.alternarRecompensa(item)}
        />
      )}
    />
  );
}

interface PropsCartao {
  recompensa: RecompensaFidelidade;
  /** The action under way on it. */
  emCurso: string | undefined;
  /**
   * Called without arguments; the list has already bound the reward to it.
   */
  aoEditar: () => void;
  aoAlternar: () => void;
}

function CartaoRecompensa({ recompensa, emCurso, aoEditar, aoAlternar }: PropsCartao) {
  // The stored flag goes through ligado once, and the result decides colours, key text and icon
  // alike.
  const ativa = ligado(recompensa.ativo);
  // Undefined leaves the name in its normal colour; the muted one is for a reward that is off.
  const apagado = ativa ? undefined : cores.textoDesligado;
  // Any running action disables both keys, so a reward cannot be edited and switched at once. With
  // emCurso "editar" the edit key is the busy one; any other value marks the switch key as busy,
  // so a new kind of action would show there unless it is handled here. When emCurso is undefined
  // both keys are free. The switch key names what a tap will do, not the current state: an active
  // reward reads "Desativar".
  return (
    <Cartao elevado>
      <View style={estilos.cabeca}>
        <Petala
          icone={recompensa.tipo === 'brinde' ? 'gift-outline' : 'trophy-outline'}
          fundo={ativa ? cores.escolhido : cores.quieto}
          cor={ativa ? cores.iconeEscolhido : cores.sutil}
        />
        <View style={estilos.textos}>
          <Texto papel="nome" linhas={2} cor={apagado}>
            {recompensa.nome}
          </Texto>
          <Texto papel="apoio">{labelTipoRecompensa(recompensa)}</Texto>
        </View>
        <Pilula
          texto={`${pontos(inteiro(recompensa.pontos_necessarios))} pts`}
          tom={ativa ? 'petroleo' : undefined}
        />
      </View>
      <View style={estilos.teclas}>
        <TeclaCartao
          texto="Editar"
          icone="create-outline"
          ocupado={emCurso === 'editar'}
          desabilitado={emCurso !== undefined}
          aoTocar={aoEditar}
        />
        <TeclaCartao
          texto={ativa ? 'Desativar' : 'Reativar'}
          icone={ativa ? 'pause-circle-outline' : 'play-circle-outline'}
          cor={ativa ? cores.textoErro : tons.verde.texto}
          ocupado={emCurso !== undefined && emCurso !== 'editar'}
          desabilitado={emCurso !== undefined}
          aoTocar={aoAlternar}
        />
      </View>
    </Cartao>
  );
}

/**
 * cabeca aligns to the top, so icon and points pill stay level with the first line when a name
 * wraps to two.
 */
const estilos = StyleSheet.create({
  cabeca: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  textos: { flex: 1, minWidth: 0 },
  teclas: { flexDirection: 'row', gap: 6, marginTop: 8 },
});

/*
 * Lays out one step of a sign-up: the hero, the progress, the step's heading and highlight, the
 * fields handed in as children, and the key that leads on. The step number, the sending flag, the
 * scroll ref and the field errors come from `cadastro`, so the frame holds no form state. Pressing
 * the key calls `avancar`, which points out what is missing, moves on or sends the form; a new
 * step number then redraws the frame. The key sits in the footer while the keyboard is closed and
 * below the fields while it is open.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTecladoAberto } from '@/ui/base/AcimaDoTeclado';
import { useEtapaFalada } from '@/ui/base/useEtapaFalada';
import { Botao } from '@/ui/teclas/Botao';
import { Gradiente } from '@/ui/Gradiente';
import { Icone, type NomeIcone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { Rodape } from '@/ui/pagina/Rodape';
import { Tela } from '@/ui/pagina/Tela';
import { cores, espaco, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { useAssentado } from '@/ui/teclas/useAssentado';

import { HeroCadastro, type PropsHeroCadastro } from './HeroCadastro';
import type { Cadastro } from './useCadastro';

export interface TextosPasso {
  titulo: string;
  texto: string;
  destaque: { icone: NomeIcone; titulo: string; texto: string };
  /** Below the key that leads on. */
  dica: string;
}

interface Props {
  /**
   * The hook's result without `acesso`: showing the new account's login once the sign-up is over
   * is left to the caller.
   */
  cadastro: Cadastro;
  /**
   * The two props left out are filled in from `cadastro`, so the hero's back key can't disagree
   * with the state of the form.
   */
  hero: Omit<PropsHeroCadastro, 'aoVoltar' | 'parado'>;
  /**
   * Must hold three entries, since the hook sends the form from step 3 whatever the length is.
   * With four, the key on step 3 would still say "Continuar" while it sends.
   */
  passos: readonly TextosPasso[];
  textoEnviar: string;
  tecladoFica?: boolean;
  /** The step's fields. */
  children: ReactNode;
}

/** The frame of both sign-ups: who it is for, how far it is, one step, and the key that leads on. */
export function Moldura({ cadastro, hero, passos, textoEnviar, tecladoFica, children }: Props) {
  const { passo, enviando, rolagem, faltas, voltar } = cadastro;
  // Steps count from 1 and the array from 0, so step 2 reads `passos[1]`. A step without an entry
  // would throw right here.
  const { titulo, texto, destaque, dica } = passos[passo - 1]!;
  useEtapaFalada(
    passos.map((cada) => cada.titulo),
    passo - 1,
    'Passo',
  );
  // With three steps the key says "Continuar" on 1 and 2, and `textoEnviar` on 3. The element is
  // used in two places below, but the two `Quando` ask for opposite keyboard states, so only one
  // of them mounts it.
  const acao = (
    <Acao cadastro={cadastro} texto={passo < passos.length ? 'Continuar' : textoEnviar} dica={dica} />
  );
  // `key={passo}` mounts the step's block anew each time, so state kept inside the fields is lost
  // on a change of step; what was typed has to live above this frame. While the form is being sent
  // the block takes no touches, so the answers can't change under the request.
  return (
    <Tela
      hero={<HeroCadastro {...hero} aoVoltar={voltar} parado={enviando} />}
      refRolagem={rolagem}
      faltas={faltas}
      tecladoFica={tecladoFica}
      rodape={
        <Quando teclado={false}>
          <Rodape>{acao}</Rodape>
        </Quando>
      }
    >
      <View style={estilos.progresso}>
        <View style={estilos.linha}>
          <Texto papel="rotulo" peso={700}>{`Passo ${passo} de ${passos.length}`}</Texto>
          <View style={estilos.tempo}>
            <Icone nome="time-outline" tamanho={16} cor={cores.destaque} />
            <Texto papel="apoio">Leva menos de 2 minutos</Texto>
          </View>
        </View>
        <View aria-hidden style={estilos.dentes}>
          {passos.map((_, i) =>
            i < passo ? (
              <Gradiente key={i} tipo="marca" style={estilos.dente} />
            ) : (
              <View key={i} style={estilos.dente} />
            ),
          )}
        </View>
      </View>
      <View key={passo} style={[estilos.passo, { pointerEvents: enviando ? 'none' : 'auto' }]}>
        <View>
          <Texto papel="tituloDialogo" titulo>
            {titulo}
          </Texto>
          <Texto papel="apoio">{texto}</Texto>
        </View>
        <Gradiente tipo="hero" style={estilos.destaque}>
          <Petala icone={destaque.icone} fundo={cores.cartao} />
          <View style={estilos.textos}>
            <Texto papel="rotulo" peso={700} style={{ lineHeight: 18 }}>
              {destaque.titulo}
            </Texto>
            <Texto papel="apoio" cor={cores.apoioHero}>
              {destaque.texto}
            </Texto>
          </View>
        </Gradiente>
        {children}
        <Quando teclado>{acao}</Quando>
      </View>
    </Tela>
  );
}

/** The key is docked, and follows the form while somebody types. */
const Quando = ({ teclado, children }: { teclado: boolean; children: ReactNode }) =>
  useTecladoAberto() === teclado ? children : null;

/**
 * Touches are let through only once `useAssentado` reports the step as settled. Without that, a
 * quick second tap on "Continuar" at step 2 could hit the same key at step 3 and send the form.
 */
function Acao({ cadastro, texto, dica }: { cadastro: Cadastro; texto: string; dica: string }) {
  // The same key does something else on every step.
  const assentada = useAssentado(cadastro.passo);
  return (
    <View style={{ flex: 1, pointerEvents: assentada ? 'auto' : 'none' }}>
      <Botao
        texto={texto}
        textoOcupado=""
        iconeDepois="arrow-forward"
        ocupado={cadastro.enviando}
        aoTocar={cadastro.avancar}
      />
      <Texto papel="apoio" centro style={{ paddingTop: 6 }}>
        {dica}
      </Texto>
    </View>
  );
}

/**
 * The segments of the progress bar share its width equally. The current step counts as filled,
 * because `i < passo` holds for 0 and 1 on step 2: two of three are coloured.
 */
const estilos = StyleSheet.create({
  progresso: { paddingTop: 12, paddingHorizontal: espaco.tela },
  linha: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  tempo: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  dentes: { flexDirection: 'row', gap: 4, marginTop: 6 },
  dente: { flex: 1, height: 8, borderRadius: 4, backgroundColor: cores.dente },
  passo: { gap: 12, paddingTop: 18, paddingHorizontal: espaco.tela },
  destaque: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 8,
    borderRadius: raios.indicador,
  },
  textos: { flex: 1, minWidth: 0 },
});

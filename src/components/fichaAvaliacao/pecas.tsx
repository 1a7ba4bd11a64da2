/*
 * Stateless pieces for the form's screens: what they draw follows from their props alone. A choice
 * in the list goes up through `onChange`, and the mark moves only once the caller passes the new
 * `valor` back down. Colours come from the theme, except those of a form's seal, which arrive with
 * its data.
 */
import type { ReactNode } from 'react';
import { PixelRatio, StyleSheet, View } from 'react-native';

import { iniciais } from '@/lib/texto';
import type { Selo } from '@/services/fichas';
import { Foto } from '@/ui/Foto';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { Rolantes } from '../Rolantes';
import { Opcao } from './Opcao';
import type { ProfissionalFicha } from './tipos';

/** Up to so many rows follow each other on the page. */
const SEM_ROLAR = 6;

interface OpcaoSelecao<T> {
  /**
   * Compared with `valor` by `===` and used as the row's key, so ids must be unique and of the
   * same type as `valor`: "7" never marks 7.
   */
  id: T;
  rotulo: string;
  detalhe?: string;
}

/** One choice out of a list. */
export function Selecao<T extends number | null>({
  opcoes,
  valor,
  onChange,
}: {
  opcoes: readonly OpcaoSelecao<T>[];
  valor: T;
  onChange: (id: T) => void;
}) {
  // The chosen row gets no touch handler: touching it again neither repeats `onChange` nor clears
  // the choice.
  const linha = ({ id, rotulo, detalhe }: OpcaoSelecao<T>) => (
    <Opcao
      key={String(id)}
      texto={rotulo}
      detalhe={detalhe}
      escolhido={id === valor}
      aoTocar={id === valor ? undefined : () => onChange(id)}
    />
  );
  // Six options stand on the page in full; a seventh moves them all into a scrolling box of fixed
  // height.
  return (
    <View accessibilityRole="radiogroup" style={{ gap: 8 }}>
      {opcoes.length > SEM_ROLAR ? (
        <Rolantes
          itens={opcoes}
          escolhidos={[valor]}
          // Of larger text four rows alone would fill it.
          altura={PixelRatio.getFontScale() > 1.1 ? 320 : 300}
          vao={8}
        >
          {linha}
        </Rolantes>
      ) : (
        opcoes.map(linha)
      )}
    </View>
  );
}

export function AvatarProfissional({
  profissional,
  ativo = false,
}: {
  profissional: Pick<ProfissionalFicha, 'nome' | 'foto_url'>;
  ativo?: boolean;
}) {
  // A missing, empty or blank `foto_url` becomes null, so that spaces are never taken for an
  // address.
  return (
    <Foto
      redonda
      tamanho={36}
      fonte={profissional.foto_url?.trim() || null}
      iniciais={iniciais(profissional.nome, { vazio: 'PF', palavras: 'extremos' })}
      fundo={ativo ? cores.fundoIniciais : cores.quieto}
    />
  );
}

/** A small label above its value. */
export function InfoBloco({ rotulo, valor }: { rotulo: string; valor: ReactNode }) {
  // React Native draws strings only inside a text component, so a bare string is wrapped here; a
  // number has to come as a string or already wrapped.
  return (
    <View style={estilos.bloco}>
      <Texto papel="rotuloCampo">{rotulo}</Texto>
      {typeof valor === 'string' ? <Texto papel="nome">{valor}</Texto> : valor}
    </View>
  );
}

/** A form's result or validity, in its own colours. */
export function SeloFicha({ selo }: { selo: Selo }) {
  return (
    <View style={[estilos.selo, { backgroundColor: selo.fundo }]}>
      <Texto papel="tecla" peso={700} cor={selo.cor}>
        {selo.texto}
      </Texto>
    </View>
  );
}

const estilos = StyleSheet.create({
  bloco: {
    flexGrow: 1,
    flexBasis: '46%',
    minWidth: 0,
    gap: 4,
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderRadius: raios.chip,
    borderWidth: 1,
    borderColor: cores.linha,
    backgroundColor: cores.cartao,
  },
  selo: { alignSelf: 'flex-start', borderRadius: 9, paddingHorizontal: 8, paddingVertical: 6 },
});

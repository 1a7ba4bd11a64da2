/*
 * Shows one professional's details in a sheet, with the keys for what can be done in its footer.
 * The details are worked out on each render from `profissional` and `equipe`, with no state kept
 * here. A key only reports its action through `aoAgir`; the caller decides what opens, and its
 * `abrindo` answer turns that key's icon into a spinner.
 */
import { StyleSheet, View } from 'react-native';

import { ligado } from '@/lib/valores';
import { formatarTelefone } from '@/lib/telefone';
import type { Profissional } from '@/services/admin/equipe';
import { Folha } from '@/ui/janelas/Folha';
import { Icone, type NomeIcone } from '@/ui/Icone';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { Pilula } from '@/ui/pagina/Pilula';
import { Rodinha } from '@/ui/Rodinha';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { bloqueiosDe } from './bloqueios';
import { linhaComissoes, linhaRedes, linhaServicos, nomeDoAcesso } from './equipe';
import { FotoEquipe } from './FotoEquipe';
import { horasDe } from './horas';
import type { Equipe } from './useEquipe';

/**
 * The same word is asked about in `abrindo` and reported by `aoAgir`, so the caller can tell which
 * key is waiting.
 */
export type AcaoProfissional = 'dados' | 'jornada' | 'bloqueio' | 'servicos' | 'senha' | 'excluir';

/**
 * Keys are drawn in this order. This is a plain array, so the type checker does not notice when an
 * action added to the union has no entry here, and it would simply get no key.
 */
const ACOES: { acao: AcaoProfissional; texto: string; icone: NomeIcone }[] = [
  { acao: 'dados', texto: 'Editar dados', icone: 'create-outline' },
  { acao: 'jornada', texto: 'Jornada', icone: 'time-outline' },
  { acao: 'bloqueio', texto: 'Bloqueio', icone: 'lock-closed-outline' },
  { acao: 'servicos', texto: 'Serviços e comissões', icone: 'cut-outline' },
  { acao: 'senha', texto: 'Mudar senha', icone: 'key-outline' },
  { acao: 'excluir', texto: 'Excluir', icone: 'trash-outline' },
];

/**
 * Whatever belongs to `PropsJanela` is collected in `janela` and spread onto `Folha` unchanged.
 */
interface Props extends PropsJanela {
  equipe: Equipe;
  profissional: Profissional;
  /** Whether an action's editor is being opened. */
  abrindo: (acao: AcaoProfissional) => boolean;
  aoAgir: (acao: AcaoProfissional) => void;
}

/** What stands about somebody, and below it, under the thumb, what can be done. */
export function OpcoesProfissional({ equipe, profissional: p, abrindo, aoAgir, ...janela }: Props) {
  const ativo = ligado(p.ativo);
  // Read once because it decides both whether 'Perfil público' appears and what it says. With
  // neither biography nor networks the block is left out; with only one of them, `filter(Boolean)`
  // drops the other, so no blank line is left.
  const redes = linhaRedes(p);
  return (
    <Folha
      {...janela}
      sobretitulo="Profissional"
      titulo="Opções e detalhes"
      rodape={
        <View style={estilos.acoes}>
          <Texto papel="rotulo" titulo style={estilos.cheia}>
            Ações
          </Texto>
          {ACOES.map(({ acao, texto, icone }) => {
            // Deleting is set apart by colour: this red goes to its icon, text and spinner, and
            // the key's background turns pale red as well.
            const cor = acao === 'excluir' ? cores.textoErro : cores.marinho;
            // Asked key by key, so the others keep their icons while one waits. Icon and spinner
            // are both 20 in size, which keeps the text from shifting when they trade places.
            const ocupado = abrindo(acao);
            return (
              <Toque
                key={acao}
                rotulo={texto}
                ocupado={ocupado}
                onPress={() => aoAgir(acao)}
                style={[estilos.acao, acao === 'excluir' && { backgroundColor: tons.vermelho.palido }]}
              >
                {ocupado ? <Rodinha tamanho={20} cor={cor} /> : <Icone nome={icone} tamanho={20} cor={cor} />}
                <Texto papel="chip" cor={cor} linhas={2} style={estilos.textoAcao}>
                  {texto}
                </Texto>
              </Toque>
            );
          })}
        </View>
      }
    >
      <View style={estilos.conteudo}>
        <View style={estilos.pessoa}>
          <FotoEquipe profissional={p} logo={equipe.logo} />
          <View style={estilos.textos}>
            <Texto papel="nome">{p.nome}</Texto>
            <Texto papel="apoio">{p.especialidade || 'Sem especialidade'}</Texto>
          </View>
          <View style={estilos.pilulas}>
            <Pilula texto={ativo ? 'Ativo' : 'Inativo'} tom={ativo ? 'verde' : 'vermelho'} />
            <Pilula texto={nomeDoAcesso(p)} />
          </View>
        </View>
        <View style={estilos.grade}>
          <Dado rotulo="Telefone" valor={formatarTelefone(p.telefone)} />
          <Dado rotulo="E-mail" valor={p.email} />
          <Dado rotulo="Login" valor={p.login} />
          <Dado rotulo="Serviços" valor={linhaServicos(p)} />
          {(p.biografia || redes) && (
            <Dado inteiro rotulo="Perfil público" valor={[p.biografia, redes].filter(Boolean).join('\n')} />
          )}
          <Dado inteiro rotulo="Comissões" valor={linhaComissoes(p)} />
          <Dado inteiro rotulo="Operação" valor={linhaOperacao(equipe, Number(p.id))} />
        </View>
      </View>
    </Folha>
  );
}

/** Days of work and absences in force; "—" for what couldn't be read. */
function linhaOperacao({ horas, bloqueios }: Equipe, id: number): string {
  // Only a null or undefined list gives the dash; an empty one gives 0. Rows flagged 1, '0' and 1
  // count as 2.
  const contar = (lista: readonly { ativo?: unknown }[] | null | undefined) =>
    lista ? lista.filter(({ ativo }) => ligado(ativo)).length : '—';
  const dias = contar(horasDe(horas, id));
  // The null check must come before `bloqueiosDe`, which calls `filter` on the list. `id` has to
  // be a number, since it is compared with `===` to a converted id, and it must not be 0 or NaN:
  // those switch the filter off and would count the whole team's absences.
  return `${dias} jornada(s) ativa(s) · ${contar(bloqueios && bloqueiosDe(bloqueios, id))} bloqueio(s) ativo(s)`;
}

/**
 * Raw fields can be passed as they are: null, undefined and an empty text all read 'Não
 * informado'. `inteiro` gives the fact a row of its own.
 */
function Dado({ rotulo, valor, inteiro }: { rotulo: string; valor?: string | null; inteiro?: boolean }) {
  return (
    <View style={[estilos.dado, inteiro && estilos.cheia]}>
      <Texto papel="tecla" style={estilos.rotulo}>
        {rotulo.toUpperCase()}
      </Texto>
      <Texto papel="apoio" peso={500} cor={cores.texto}>
        {valor || 'Não informado'}
      </Texto>
    </View>
  );
}

/**
 * Action keys start from 45% of the row: two take 90%, the rest leaves room for the gap of 8, and
 * a third wraps, so six keys make three rows. `flexGrow` then fills what is left. `cheia`, at
 * 100%, puts the 'Ações' heading on a line of its own.
 */
const estilos = StyleSheet.create({
  conteudo: { paddingHorizontal: 10, paddingTop: 6, gap: 10 },
  pessoa: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  textos: { flex: 1, minWidth: 0 },
  pilulas: { alignItems: 'flex-end', gap: 4 },
  grade: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  // Two a row; one too long for its half takes the line.
  dado: {
    flexGrow: 1,
    minWidth: '45%',
    maxWidth: '100%',
    borderRadius: 14,
    paddingVertical: 8,
    paddingHorizontal: 10,
    gap: 2,
    backgroundColor: cores.fundo,
  },
  cheia: { flexBasis: '100%' },
  rotulo: { letterSpacing: 0.4 },
  acoes: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: 10 },
  acao: {
    flexGrow: 1,
    flexBasis: '45%',
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: 16,
    backgroundColor: cores.quieto,
  },
  textoAcao: { flexShrink: 1 },
});

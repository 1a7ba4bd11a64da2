/*
 * Lets the owner choose who gets a message and shows how many companies that reaches. The choice
 * isn't kept here: each change goes up through aoMudar as a partial composition and comes back
 * down in the props. The chosen audience decides which further controls are drawn, such as the
 * situation chips or the key that opens the company sheet. The answer from usePublico arrives as a
 * prop and is drawn at the bottom, where a count for an earlier audience stays visible but muted.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { alternar, comoLista, numeroSeguro } from '@/lib/valores';
import { emVozAlta } from '@/ui/base/plataforma';
import { Chip, Chips } from '@/ui/escolhas/Chips';
import { Icone } from '@/ui/Icone';
import { Rodinha } from '@/ui/Rodinha';
import { cores } from '@/ui/tema';
import { Tecla } from '@/ui/teclas/Tecla';
import { TeclaLarga } from '@/ui/teclas/TeclaLarga';
import { Texto } from '@/ui/Texto';

import { useDono } from '../../contexto';
import { statusAssinatura } from '../../statusAssinatura';
import { recebem, type Composicao, type Publico } from './composicao';
import type { usePublico } from './usePublico';

/**
 * The order here is the order of the chips. The values themselves go into the composition's status
 * list and on into the filter, while the words on the chips come from statusAssinatura.
 */
const SITUACOES = ['trial', 'ativa', 'vencida', 'inadimplente', 'bloqueada', 'cancelada'];

interface Props {
  composicao: Composicao;
  publico: ReturnType<typeof usePublico>;
  /**
   * Carries only the fields that change, such as { parceiro: '7' }, so the handler has to merge
   * them into the composition it holds.
   */
  aoMudar: (mudanca: Partial<Composicao>) => void;
  aoEscolherEmpresas: () => void;
}

/** Whom the message goes to. */
export function ParaQuem({ composicao, publico, aoMudar, aoEscolherEmpresas }: Props) {
  const { parceiros, carregandoParceiros } = useDono();
  const { publico: atual, status, parceiro, ids } = composicao;
  // Picked ids outlive a change of audience, because choosing another chip sends only publico.
  // With three ids the last chip reads "Escolhidas (3)" even while "Todas" is the one chosen.
  const opcoes: [Publico, string][] = [
    ['inadimplentes', 'Inadimplentes'],
    ['todas', 'Todas'],
    ['status', 'Por situação'],
    ['selecionadas', ids.length ? `Escolhidas (${ids.length})` : 'Escolher'],
  ];
  // Switches the audience first, then opens the sheet only if nothing has been picked yet. With
  // ids already there the tap just brings them back, and the wide key below is the way to change
  // them.
  const escolher = (valor: Publico) => {
    aoMudar({ publico: valor });
    if (valor === 'selecionadas' && !ids.length) aoEscolherEmpresas();
  };
  // The partner chips are left out for picked companies because filtroDe sends no partner with
  // them. Their empty value stands for any partner: filtroDe turns '' into null and '7' into the
  // number 7. While the partners load, an empty box holds room for the row.
  return (
    <View style={estilos.grupo}>
      <Texto papel="rotulo">Para quem</Texto>
      <View style={estilos.fila}>
        {opcoes.map(([valor, texto]) => (
          <Chip
            key={valor}
            texto={texto}
            escolhido={valor === atual}
            aoTocar={() => escolher(valor)}
            style={estilos.metade}
          />
        ))}
      </View>
      {atual === 'status' && (
        <View style={estilos.fila}>
          {SITUACOES.map((nome) => (
            <Chip
              key={nome}
              texto={statusAssinatura(nome).rotulo}
              escolhido={status.includes(nome)}
              aoTocar={() =>
                aoMudar({
                  status: alternar(status, nome),
                })
              }
            />
          ))}
        </View>
      )}
      {atual !== 'selecionadas' && carregandoParceiros && <View style={estilos.lugarChips} />}
      {atual !== 'selecionadas' && parceiros.length > 0 && (
        <Chips
          opcoes={[
            { valor: '', texto: 'Qualquer parceiro' },
            ...parceiros.map(({ id, nome }) => ({ valor: String(id), texto: nome || `Parceiro #${id}` })),
          ]}
          escolhido={parceiro}
          aoEscolher={(valor) => aoMudar({ parceiro: valor })}
          style={estilos.ateABorda}
        />
      )}
      {atual === 'selecionadas' && (
        <TeclaLarga
          texto={ids.length ? `Alterar empresas (${ids.length})` : 'Escolher empresas'}
          icone="business-outline"
          aoTocar={aoEscolherEmpresas}
        />
      )}
      <Resposta {...publico} />
    </View>
  );
}

/**
 * Derived from the hook's return type, so a renamed or retyped field there shows up here when
 * compiling.
 */
type PropsResposta = Pick<
  ReturnType<typeof usePublico>,
  'publico' | 'confere' | 'calculando' | 'falhou' | 'tentar'
>;

function Resposta({ publico, confere, calculando, falhou, tentar }: PropsResposta) {
  const fora = comoLista<{ nome?: string }>(publico?.sem_whatsapp);
  // The box grows with the system's text size: 14 + 56 gives 70 at scale 1 and 98 at scale 1.5.
  // The 14 equals the vertical padding and borders (6 + 6 + 1 + 1), which don't scale.
  const { fontScale } = useWindowDimensions();
  return (
    // The names come late: the count's own box has room for their two lines.
    <View style={[estilos.resposta, { minHeight: 14 + 56 * fontScale }]}>
      {calculando ? (
        <Rodinha tamanho={20} />
      ) : (
        <Icone nome="people" tamanho={20} cor={cores.iconeEscolhido} />
      )}
      <View style={estilos.texto} {...emVozAlta}>
        <TextoResposta
          publico={publico}
          confere={confere}
          calculando={calculando}
          falhou={falhou}
          fora={fora.length}
        />
        {fora.length > 0 && (
          <Texto papel="apoio" linhas={2}>
            {`Sem WhatsApp: ${fora.map(({ nome }) => nome).join(', ')}`}
          </Texto>
        )}
      </View>
      {falhou && <Tecla rotulo="Tentar novamente" icone="refresh" canto="baixoEsquerda" aoTocar={tentar} />}
    </View>
  );
}

/**
 * Here fora is just how many are left out; the names stay with Resposta.
 */
type PropsTexto = Omit<PropsResposta, 'tentar'> & { fora: number };

function TextoResposta({ publico, confere, calculando, falhou, fora }: PropsTexto) {
  // Without an answer, calculating wins over a failure, and a failure over the plain prompt, so a
  // retry replaces the error text at once.
  if (!publico) {
    const falta = falhou ? 'Não foi possível calcular o público.' : 'Escolha o público.';
    return <Texto papel="apoio">{calculando ? 'Calculando o público...' : falta}</Texto>;
  }
  // The query keeps its previous data while a new audience is counted, so this number may belong
  // to the earlier one. It is muted until confere says that it matches.
  return (
    <Texto papel="rotulo" peso={700} cor={confere ? undefined : cores.sutil}>
      {recebem(numeroSeguro(publico.validos))}
      {fora > 0 && <Texto papel="apoio">{` · ${fora} sem WhatsApp`}</Texto>}
    </Texto>
  );
}

/**
 * A basis of 40% that may grow puts the four audience chips two by two: a third would need 120% of
 * the row.
 */
const estilos = StyleSheet.create({
  grupo: { gap: 8 },
  fila: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  metade: { flexGrow: 1, flexBasis: '40%' },
  ateABorda: { marginHorizontal: -16 },
  lugarChips: { height: 44 },
  resposta: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 6,
    paddingLeft: 14,
    paddingRight: 6,
    borderWidth: 1,
    borderColor: cores.linha,
    borderRadius: 18,
    backgroundColor: cores.cartao,
  },
  texto: { flex: 1 },
});

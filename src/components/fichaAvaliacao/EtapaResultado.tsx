/*
 * Shows the last step, where the outcome, closing remark, estimated value and duration, and a
 * recommended professional are filled in. Every field is controlled by uso.estado and writes back
 * through one helper that dispatches an 'editar' action, so nothing typed is held here; the one
 * local state is whether the professional picker is open. Value and duration stay as text in the
 * state, which lets half-typed input exist. The fields call foco when focused, using positions
 * that the surrounding views recorded on layout.
 */
import { useState, type ReactNode } from 'react';
import { View } from 'react-native';

import { esconderTeclado } from '@/lib/device/teclado';
import { lerDinheiro } from '@/lib/dinheiro';
import { RESULTADOS_FICHA, type Ficha, type ResultadoFicha } from '@/services/fichas';
import { Campo } from '@/ui/campos/Campo';
import { CampoDinheiro } from '@/ui/campos/CampoDinheiro';
import { CampoNumero } from '@/ui/campos/CampoNumero';
import { Cartao } from '@/ui/pagina/Cartao';
import { FolhaOpcoes } from '@/ui/escolhas/FolhaOpcoes';
import { Icone } from '@/ui/Icone';
import { Nota } from '@/ui/pagina/Nota';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { Opcao } from './Opcao';
import { AvatarProfissional } from './pecas';
import { estimativaInicial, textoEstimativa } from './regras';
import type { ProfissionalFicha, ServicoFicha } from './tipos';
import type { FichaEmUso } from './useFichaAvaliacao';
import type { Foco } from './useRolagemAoFocar';

interface Props {
  uso: FichaEmUso;
  foco: Foco;
  /**
   * Options for the recommendation, and the first place a chosen person's name and photo are
   * looked up.
   */
  profissionais: readonly ProfissionalFicha[];
  /** Above them, where they couldn't be read. */
  faltaEquipe: ReactNode;
  /**
   * Source of the suggested value and of the explanation shown when the form has a service.
   */
  servicosCatalogo: readonly ServicoFicha[];
}

/**
 * Renders nothing without a ficha. While salvando is set the whole block stops taking touches,
 * which covers the outcome options, the fields and the picker button alike.
 */
export function EtapaResultado({ uso, foco, profissionais, faltaEquipe, servicosCatalogo }: Props) {
  const { estado, dispatch, salvando } = uso;
  const { ficha, resultado } = estado;
  if (!ficha) return null;
  // The parameter type is picked out of the action union that dispatch accepts, so a field added
  // to or renamed in the 'editar' action is checked here without a second declaration.
  const editar = (campos: Extract<Parameters<typeof dispatch>[0], { tipo: 'editar' }>['campos']) =>
    dispatch({ tipo: 'editar', campos });
  // Asks for the starting estimate as if the form had no saved value, by passing a copy with
  // valor_estimado set to null. The saved amount therefore can't pass for the catalogue's, and
  // ficha itself is left untouched.
  const { valorTexto: catalogo } = estimativaInicial({ ...ficha, valor_estimado: null }, servicosCatalogo);
  // Tells whether the field currently holds the catalogue's amount, which adds the "Já
  // preenchemos" sentence to the note. Both texts go through lerDinheiro, so amounts are compared
  // rather than spelling. The empty check comes first because two empty texts would parse alike
  // and announce a value that was never filled in. It is worked out on each render, so the
  // sentence goes away as soon as another amount is typed.
  const doCatalogo = catalogo !== '' && lerDinheiro(estado.valorTexto) === lerDinheiro(catalogo);
  // Passes two names because onLayout reports a position relative to the parent: the row's own y
  // says where it is inside the card, not inside the scrolled content. Both 'resultado-card' and
  // 'resultado-valores' must match the names measured below. The remark field is content with the
  // card alone.
  const focarValores = () => foco.aoFocar('resultado-card', 'resultado-valores');
  return (
    // While the form is being finalised, nothing typed could still go along.
    <View style={{ gap: 10, pointerEvents: salvando ? 'none' : 'auto' }}>
      <ParteFormulario nome="resultado" valor={resultado} folga={6}>
        <View accessibilityRole="radiogroup" accessibilityLabel="Resultado" style={{ gap: 8 }}>
          {(Object.keys(RESULTADOS_FICHA) as ResultadoFicha[]).map((chave) => (
            <Opcao
              key={chave}
              texto={RESULTADOS_FICHA[chave].rotulo}
              escolhido={resultado === chave}
              tom={RESULTADOS_FICHA[chave]}
              aoTocar={resultado === chave ? undefined : () => editar({ resultado: chave })}
            />
          ))}
        </View>
      </ParteFormulario>

      <View onLayout={foco.medir('resultado-card')}>
        <Cartao style={{ gap: 10 }}>
          <Campo
            rotulo="Observação final"
            multilinha
            valor={estado.observacaoFinal}
            aoMudar={(observacaoFinal) => editar({ observacaoFinal })}
            dica="Orientações, cuidados, próximos passos..."
            maxLength={4000}
            onFocus={() => foco.aoFocar('resultado-card')}
          />
          {ficha.servico_id ? (
            <Nota
              tipo="neutra"
              icone="bulb-outline"
              texto={`${textoEstimativa(ficha, resultado, servicosCatalogo)}${
                doCatalogo ? ' Já preenchemos com o valor do catálogo: ajuste para o caso desta cliente.' : ''
              }`}
            />
          ) : null}
          <View onLayout={foco.medir('resultado-valores')} style={{ flexDirection: 'row', gap: 8 }}>
            <CampoDinheiro
              nome="valor"
              rotulo="Valor estimado"
              valor={estado.valorTexto}
              aoMudar={(valorTexto) => editar({ valorTexto })}
              dica="0,00"
              onFocus={focarValores}
              style={{ flex: 1 }}
            />
            <CampoNumero
              rotulo="Duração (min)"
              valor={estado.duracaoTexto}
              aoMudar={(duracaoTexto) => editar({ duracaoTexto })}
              dica="Ex.: 180"
              onFocus={focarValores}
              style={{ flex: 1 }}
            />
          </View>
          {faltaEquipe}
          <Recomendado
            profissionais={profissionais}
            escolhido={estado.recomendadoId}
            daFicha={ficha}
            aoEscolher={(recomendadoId) => editar({ recomendadoId })}
          />
        </Cartao>
      </View>

      <Nota
        tipo="neutra"
        icone="lock-closed-outline"
        texto={`${
          ficha.validade_dias
            ? `Ao finalizar, a ficha vale por ${ficha.validade_dias} dia(s).`
            : 'Este modelo não tem prazo de validade.'
        } Depois de finalizada, a ficha não pode mais ser alterada.`}
      />
    </View>
  );
}

/**
 * A button showing the current recommendation, with a sheet to change it. The sheet offers "Sem
 * recomendação" as null, followed by the professionals in the list. Someone known just from the
 * saved form appears on the button but has no row in the sheet.
 */
function Recomendado({
  profissionais,
  escolhido,
  daFicha,
  aoEscolher,
}: {
  profissionais: readonly ProfissionalFicha[];
  /**
   * Null means nobody is recommended, which is a valid final choice since the field is optional.
   */
  escolhido: number | null;
  /** It names who is recommended, also where the team doesn't: she may have left, or the list didn't come. */
  daFicha: Ficha;
  aoEscolher: (id: number | null) => void;
}) {
  // Controls the sheet alone; the choice itself goes up through aoEscolher and returns as
  // escolhido.
  const [seletorRecomendadoAberto, setSeletorRecomendadoAberto] = useState(false);
  // Stands in for a person missing from the list, and just while the choice is still the one
  // saved. With 7 saved and 7 chosen, the saved name is used; once 9 is chosen the ids differ and
  // this is undefined, so the old name can't appear beside a new choice. The null check also
  // narrows escolhido to the number that id needs.
  const guardado =
    escolhido !== null && Number(daFicha.profissional_recomendado_id) === escolhido
      ? { id: escolhido, nome: daFicha.profissional_recomendado_nome || 'Profissional', foto_url: null }
      : undefined;
  const atual = profissionais.find((profissional) => Number(profissional.id) === escolhido) ?? guardado;
  return (
    <View>
      <Texto papel="subrotulo" style={{ marginBottom: 6 }}>
        Profissional recomendado (opcional)
      </Texto>
      <Toque
        rotulo={`Escolher profissional recomendado: ${atual?.nome ?? 'Sem recomendação'}`}
        onPress={() => {
          // The tap can come while a text field is still focused, so the keyboard is dismissed
          // before the sheet opens and doesn't compete with it for the screen.
          esconderTeclado();
          setSeletorRecomendadoAberto(true);
        }}
        style={{
          minHeight: 56,
          flexDirection: 'row',
          alignItems: 'center',
          gap: 10,
          paddingHorizontal: 12,
          borderRadius: raios.campo,
          borderWidth: 1,
          borderColor: cores.linhaCampo,
        }}
      >
        {atual ? <AvatarProfissional profissional={atual} ativo /> : <SemPessoa icone="person-outline" />}
        <Texto papel="campo" cor={atual ? cores.texto : cores.apoio} linhas={1} style={{ flex: 1 }}>
          {atual?.nome ?? 'Sem recomendação'}
        </Texto>
        <Icone nome="chevron-down" tamanho={20} cor={cores.destaque} />
      </Toque>
      <FolhaOpcoes<number | null>
        visivel={seletorRecomendadoAberto}
        titulo="Profissional recomendado"
        alturaLista={420}
        opcoes={[
          { valor: null, texto: 'Sem recomendação', antes: <SemPessoa icone="close" /> },
          ...profissionais.map((profissional) => ({
            valor: Number(profissional.id),
            texto: profissional.nome,
            antes: (
              <AvatarProfissional profissional={profissional} ativo={Number(profissional.id) === escolhido} />
            ),
          })),
        ]}
        escolhido={escolhido}
        aoEscolher={aoEscolher}
        aoFechar={() => setSeletorRecomendadoAberto(false)}
      />
    </View>
  );
}

/**
 * Dashed circle used where an avatar would be, on the button and in the "Sem recomendação" row.
 * The radius of 18 is half of the 36 sides, which makes it round.
 */
function SemPessoa({ icone }: { icone: 'person-outline' | 'close' }) {
  return (
    <View
      style={{
        width: 36,
        height: 36,
        borderRadius: 18,
        borderWidth: 1.5,
        borderStyle: 'dashed',
        borderColor: cores.linhaCampo,
        alignItems: 'center',
        justifyContent: 'center',
      }}
    >
      <Icone nome={icone} tamanho={18} cor={cores.sutil} />
    </View>
  );
}

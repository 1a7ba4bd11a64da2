/*
 * Edits one login picture, or creates one when `arte` is null. The record is copied into a draft
 * that the fields change through `mudar`, while the picture is held apart by `useImagemDono`,
 * which uploads it and gives the address to store. On saving, `prepararDestaque` joins the two
 * into the data to send or names the field at fault, and nothing is sent in the second case. The
 * list's reload comes in as `aoSalvar` and goes to the action runner.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Lido } from '@/components/tela/useAcoesPainel';
import { PreviaFoto } from '@/components/foto/PreviaFoto';
import { TeclasFoto } from '@/components/foto/TeclasFoto';
import type { Foto } from '@/components/foto/useFoto';
import { atualizarDestaqueDono, criarDestaqueDono, type DestaqueLogin } from '@/services/dono/conteudo';
import { Campo } from '@/ui/campos/Campo';
import { CampoNumero } from '@/ui/campos/CampoNumero';
import { Cartao } from '@/ui/pagina/Cartao';
import { Chip } from '@/ui/escolhas/Chips';
import { EditorTelaCheia } from '@/ui/janelas/EditorTelaCheia';
import { Icone } from '@/ui/Icone';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { useFaltas } from '@/ui/campos/useFaltas';
import { Toque } from '@/ui/teclas/Toque';

import { useDono } from '../../contexto';
import { erroToast, useAcoesToast } from '../../useAcoesToast';
import { PeriodoDigitado } from '../PeriodoDigitado';
import { useImagemDono } from '../useImagemDono';
import { LUGARES_ORIGINAIS, prepararDestaque, rascunhoDe, type RascunhoDestaque } from './regras';

interface Props extends PropsJanela {
  /** Null for a new one. */
  arte: Lido<DestaqueLogin> | null;
  aoSalvar: () => Promise<unknown>;
}

/**
 * The empty slot equals the draft's default, so a new art starts with "Campanha extra" chosen. The
 * other options follow `LUGARES_ORIGINAIS`, so a place added there appears here too.
 */
const POSICOES = [
  { slot: '', texto: 'Campanha extra' },
  ...LUGARES_ORIGINAIS.map(({ slot, nome }) => ({ slot, texto: `Substitui a arte "${nome}"` })),
];

/** One picture of the login's show, with its words. */
export function DestaqueFormFolha({ arte, aoSalvar, ...janela }: Props) {
  const { token } = useDono();
  const { executar, ocupado } = useAcoesToast({ recarregar: aoSalvar });
  // The draft is filled on the first render only. A later change of `arte` doesn't refill it, so
  // another record needs a fresh mount.
  const [rascunho, setRascunho] = useState(() => rascunhoDe(arte));
  const faltas = useFaltas();
  // The crop is 4:5, the same shape as the frame in `Quadro`; change both together. `endereco` is
  // the stored address while the picture is untouched, and the uploaded one afterwards.
  const { foto, endereco } = useImagemDono(arte?.imagem_url, [4, 5]);
  // Merges into the latest draft rather than the one of this render, so two changes made in the
  // same tick both survive.
  const mudar = (mudanca: Partial<RascunhoDestaque>) => setRascunho((antes) => ({ ...antes, ...mudanca }));

  const salvar = () => {
    const dados = prepararDestaque(rascunho, endereco);
    // Only a fault has `campo`, which is what tells the two results apart. Its value ('imagem',
    // 'inicio_em' or 'fim_em') has to match the name given to a part of the form below.
    if ('campo' in dados) return faltas.apontar(dados, erroToast);
    // The name 'salvar' is also what `ocupado('salvar')` asks about below; the two must stay equal
    // for the editor to show that it is saving.
    void executar('salvar', {
      // An edit sends the full set of fields, not just the changed ones, so the draft has to hold
      // every value that should be kept.
      chamar: () => (arte ? atualizarDestaqueDono(token, arte.id, dados) : criarDestaqueDono(token, dados)),
      aoConcluir: janela.aoFechar,
      sucesso: arte ? 'Arte atualizada.' : 'Arte criada.',
      falha: 'Erro ao salvar.',
      registro: dados.titulo ?? undefined,
      conferirEm: arte ? undefined : 'a lista de artes',
    });
  };

  // Ties a text field to the draft key of the same name. `ordem` stays text while it is typed and
  // becomes a number only in `prepararDestaque`, where "007" is sent as "7" and an empty field as
  // "0".
  const campo = (nome: 'kicker' | 'titulo' | 'texto' | 'ordem', maxLength?: number) => ({
    valor: rascunho[nome],
    aoMudar: (texto: string) => mudar({ [nome]: texto }),
    maxLength,
  });
  // Saving is disabled during an upload, since `endereco` would still be the earlier address or
  // empty. Choosing an original place hides the order field, but its value stays in the draft and
  // is still sent.
  return (
    <EditorTelaCheia
      {...janela}
      titulo={arte ? 'Editar arte' : 'Nova arte do login'}
      apoio="Imagem vertical (4:5), como no APP."
      textoSalvar="Salvar"
      textoCancelar="Cancelar"
      salvando={ocupado('salvar')}
      salvarDesabilitado={foto.ocupado}
      faltas={faltas}
      aoSalvar={salvar}
    >
      <Cartao style={estilos.grupo}>
        <ParteFormulario nome="imagem" valor={foto.fonte}>
          <Quadro foto={foto} selo={rascunho.kicker.trim()} />
        </ParteFormulario>
        {foto.fonte !== '' && <TeclasFoto foto={foto} rotulo="Arte do login" textoEscolher="Trocar imagem" />}
      </Cartao>
      <Cartao style={estilos.grupo}>
        <Texto papel="rotulo">Posição</Texto>
        <View accessibilityRole="radiogroup" style={estilos.fila}>
          {POSICOES.map(({ slot, texto }) => (
            <Chip
              key={slot}
              texto={texto}
              escolhido={rascunho.slot_original === slot}
              aoTocar={() => mudar({ slot_original: slot })}
            />
          ))}
        </View>
        {!rascunho.slot_original && (
          <CampoNumero rotulo="Ordem" ajuda="Menor aparece primeiro." maxDigitos={6} {...campo('ordem')} />
        )}
      </Cartao>
      <Cartao style={estilos.grupo}>
        <Campo rotulo="Selo (opcional)" dica="Ex.: Novidade" {...campo('kicker', 120)} />
        <Campo rotulo="Título (opcional)" {...campo('titulo', 180)} />
        <Campo rotulo="Texto (opcional)" multilinha {...campo('texto', 500)} />
      </Cartao>
      <Cartao style={estilos.grupo}>
        <PeriodoDigitado
          inicio={{ nome: 'inicio_em', rotulo: 'Início', dica: 'Já', valor: rascunho.inicio_em }}
          fim={{ nome: 'fim_em', rotulo: 'Fim', dica: 'Sem prazo', valor: rascunho.fim_em }}
          aoMudar={(inicio_em, fim_em) => mudar({ inicio_em, fim_em })}
        />
        <LinhaInterruptor titulo="Ativa" ligado={rascunho.ativo} aoMudar={(ativo) => mudar({ ativo })} />
      </Cartao>
    </EditorTelaCheia>
  );
}

/** The picture as the login shows it; a tap picks one. */
function Quadro({ foto, selo }: { foto: Foto; selo: string }) {
  // The badge needs both a picture and a text. The caller trims the text, so a `kicker` of spaces
  // shows no badge.
  return (
    <Toque
      rotulo="Escolher imagem da arte"
      ocupado={foto.ocupado}
      onPress={() => void foto.escolher()}
      style={estilos.quadro}
    >
      <PreviaFoto
        fonte={foto.fonte}
        rotulo="Arte do login"
        ocupado={foto.ocupado}
        textoOcupado="Enviando..."
        vazia={
          <>
            <Icone nome="image-outline" tamanho={32} cor={cores.destaque} />
            <Texto papel="rotulo">Escolher imagem</Texto>
          </>
        }
        style={estilos.arte}
        estiloVazia={estilos.vazia}
      />
      {foto.fonte !== '' && selo !== '' && (
        <View style={estilos.selo}>
          <Texto papel="sobretitulo" linhas={1}>
            {selo}
          </Texto>
        </View>
      )}
    </Toque>
  );
}

/**
 * `quadro` gets its height from the ratio: 200 wide gives 250 high. `arte` fills it, and `selo` is
 * laid over the picture without taking up space.
 */
const estilos = StyleSheet.create({
  grupo: { gap: 10 },
  fila: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  quadro: { width: '62%', aspectRatio: 4 / 5, alignSelf: 'center' },
  arte: { flex: 1, borderRadius: raios.dialogo },
  vazia: { borderWidth: 2, borderStyle: 'dashed', borderColor: cores.linhaCampo, gap: 6 },
  selo: {
    position: 'absolute',
    top: 12,
    left: 12,
    maxWidth: '80%',
    borderRadius: raios.pilula,
    paddingHorizontal: 10,
    paddingVertical: 4,
    backgroundColor: cores.cartao,
  },
});

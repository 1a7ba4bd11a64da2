/*
 * Edits a draft of a communication on a full screen and sends it as a new one or as an update. The
 * draft is filled once, and each field writes its part back into it; the picture and the text of
 * the company search are held beside it. On saving, `prepararComunicacao` turns the draft into
 * what is sent or into a fault, which is pointed out at its field. Only when no fault is left does
 * the request go out, and the window closes when it concludes.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Lido } from '@/components/tela/useAcoesPainel';
import { PreviaFoto } from '@/components/foto/PreviaFoto';
import { TeclasFoto } from '@/components/foto/TeclasFoto';
import {
  atualizarComunicacaoDono,
  criarComunicacaoDono,
  type ComunicacaoDono,
} from '@/services/dono/conteudo';
import { Campo } from '@/ui/campos/Campo';
import { Cartao } from '@/ui/pagina/Cartao';
import { Chip } from '@/ui/escolhas/Chips';
import { EditorTelaCheia } from '@/ui/janelas/EditorTelaCheia';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { Segmentos } from '@/ui/escolhas/Segmentos';
import { Texto } from '@/ui/Texto';
import { useFaltas } from '@/ui/campos/useFaltas';

import { useDono } from '../../contexto';
import { erroToast, useAcoesToast } from '../../useAcoesToast';
import { PeriodoDigitado } from '../PeriodoDigitado';
import { useImagemDono } from '../useImagemDono';
import { ParaQualEmpresa } from './ParaQualEmpresa';
import { prepararComunicacao, rascunhoDe, type RascunhoComunicacao } from './regras';

interface Props extends PropsJanela {
  /** Null for a new one. */
  comunicacao: Lido<ComunicacaoDono> | null;
  /**
   * Refreshes what lies behind the form; the sending itself is done in `salvar`.
   */
  aoSalvar: () => Promise<unknown>;
}

/**
 * The first of each pair goes into the draft's `destino`, so it has to be a value that
 * `rotuloDestino` knows, or the card would show the bare word.
 */
const DESTINOS = [
  ['ambos', 'WEB + APP'],
  ['web', 'Só painel WEB'],
  ['app', 'Só APP'],
] as const;

/** Writes what the companies are told. */
export function ComunicacaoFormFolha({ comunicacao, aoSalvar, ...janela }: Props) {
  const { token } = useDono();
  const { executar, ocupado } = useAcoesToast({ recarregar: aoSalvar });
  // The initializer runs on the first render alone. Another communication needs a newly mounted
  // form, as a changed prop would not refill the draft.
  const [rascunho, setRascunho] = useState(() => rascunhoDe(comunicacao));
  const faltas = useFaltas();
  // Held here and not in `ParaQualEmpresa`, because `salvar` has to know whether a search was left
  // without a choice.
  const [empresaBuscada, setEmpresaBuscada] = useState('');
  // `endereco` is what gets sent as `imagem_url`, while `foto` serves the preview and its keys.
  // Saving is disabled as long as `foto.ocupado` is true.
  const { foto, endereco } = useImagemDono(comunicacao?.imagem_url);
  // Merges into the latest draft rather than the one of this render, so two changes made before
  // the next render are both kept.
  const mudar = (mudanca: Partial<RascunhoComunicacao>) => setRascunho((antes) => ({ ...antes, ...mudanca }));

  const salvar = () => {
    const dados = prepararComunicacao(rascunho, endereco);
    // What is sent has no `campo` key, so finding one means a fault. This test also narrows
    // `dados` to the sendable type for everything below.
    if ('campo' in dados) return faltas.apontar(dados, erroToast);
    // A company that was searched for and not picked: it was never meant for all of them.
    if (!dados.empresa_id && empresaBuscada.trim()) {
      const mensagem = 'Escolha a empresa na lista ou apague a busca.';
      // 'empresa' is not a key of the draft but the name `ParaQualEmpresa` gives its search field;
      // the two must stay equal for the fault to find its place.
      return faltas.apontar({ campo: 'empresa', mensagem }, erroToast);
    }
    // `ocupado('salvar')` below asks by this same name, so changing one without the other would
    // lose the busy state of the save key.
    void executar('salvar', {
      // An existing communication is updated by its id, a null one is created. `dados` is the same
      // for both, and the optional company, dates and picture were settled before this point.
      chamar: () =>
        comunicacao
          ? atualizarComunicacaoDono(token, comunicacao.id, dados)
          : criarComunicacaoDono(token, dados),
      aoConcluir: janela.aoFechar,
      sucesso: comunicacao ? 'Comunicação atualizada.' : 'Comunicação publicada.',
      falha: 'Erro ao salvar.',
      registro: dados.titulo,
      conferirEm: comunicacao ? undefined : 'a lista de comunicações',
    });
  };

  // Changing the type just hides or shows the version field and the title's asterisk. A version
  // already typed stays in the draft and is still there when the type is changed back.
  const atualizacao = rascunho.tipo === 'atualizacao';
  // Ties a text field to one key of the draft. `nome` is also what a fault's `campo` refers to, so
  // a fault on 'titulo' lands on the title field. Without `maxLength`, as for the content and the
  // link, no limit is set here.
  const campo = (
    nome: 'titulo' | 'subtitulo' | 'conteudo' | 'versao' | 'link_url' | 'link_rotulo',
    maxLength?: number,
  ) => ({ nome, valor: rascunho[nome], aoMudar: (texto: string) => mudar({ [nome]: texto }), maxLength });
  // `janela` is spread first, so the props written out after it win. The two dates come back from
  // `PeriodoDigitado` together and are written in one change, still as typed text; they are
  // converted on saving.
  return (
    <EditorTelaCheia
      {...janela}
      titulo={comunicacao ? 'Editar comunicação' : 'Nova comunicação'}
      apoio="Aparece para as empresas no painel e/ou no APP."
      textoSalvar={comunicacao ? 'Salvar' : 'Publicar'}
      textoCancelar="Cancelar"
      salvando={ocupado('salvar')}
      salvarDesabilitado={foto.ocupado}
      faltas={faltas}
      aoSalvar={salvar}
    >
      <Cartao style={estilos.grupo}>
        <Texto papel="rotulo">Tipo</Texto>
        <Segmentos
          opcoes={[
            { valor: 'atualizacao', texto: 'Atualização do sistema' },
            { valor: 'anuncio', texto: 'Anúncio' },
          ]}
          escolhido={rascunho.tipo}
          aoEscolher={(tipo) => mudar({ tipo })}
        />
        <Campo rotulo={atualizacao ? 'Título *' : 'Título'} {...campo('titulo', 180)} />
        <Campo rotulo="Subtítulo" {...campo('subtitulo', 255)} />
        <Campo rotulo="Conteúdo" dica="Texto da comunicação" multilinha {...campo('conteudo')} />
      </Cartao>
      <Cartao style={estilos.grupo}>
        <Texto papel="rotulo">Imagem</Texto>
        {foto.fonte || foto.ocupado ? (
          <PreviaFoto
            fonte={foto.fonte}
            rotulo="Imagem da comunicação"
            ocupado={foto.ocupado}
            vazia={null}
            style={estilos.imagem}
          />
        ) : null}
        <TeclasFoto
          foto={foto}
          rotulo="Imagem da comunicação"
          textoEscolher="Escolher imagem"
          textoTrocar="Trocar"
          textoRemover="Remover"
        />
      </Cartao>
      <Cartao style={estilos.grupo}>
        <Texto papel="rotulo">Onde aparece</Texto>
        <View accessibilityRole="radiogroup" style={estilos.fila}>
          {DESTINOS.map(([valor, texto]) => (
            <Chip
              key={valor}
              texto={texto}
              escolhido={rascunho.destino === valor}
              aoTocar={() => mudar({ destino: valor })}
            />
          ))}
        </View>
        <ParaQualEmpresa
          id={rascunho.empresa_id}
          nome={rascunho.empresa_nome}
          busca={empresaBuscada}
          aoBuscar={setEmpresaBuscada}
          aoMudar={(empresa_id, empresa_nome) => mudar({ empresa_id, empresa_nome })}
        />
      </Cartao>
      <Cartao style={estilos.grupo}>
        <Campo
          rotulo="Link (opcional)"
          dica="https://..."
          autoCapitalize="none"
          autoCorrect={false}
          keyboardType="url"
          {...campo('link_url')}
        />
        {rascunho.link_url !== '' && (
          <Campo rotulo="Texto do botão do link" dica="Ex.: Saiba mais" {...campo('link_rotulo', 120)} />
        )}
        {atualizacao && <Campo rotulo="Versão" dica="Ex.: 1.0.5" {...campo('versao', 40)} />}
      </Cartao>
      <Cartao style={estilos.grupo}>
        <PeriodoDigitado
          inicio={{
            nome: 'publicado_em',
            rotulo: 'Publicar em',
            dica: 'Agora',
            valor: rascunho.publicado_em,
          }}
          fim={{
            nome: 'expira_em',
            rotulo: 'Expira em',
            dica: 'Sem prazo',
            valor: rascunho.expira_em,
          }}
          aoMudar={(publicado_em, expira_em) => mudar({ publicado_em, expira_em })}
        />
        <LinhaInterruptor
          titulo="Ativa"
          apoio="Desative para esconder sem excluir."
          ligado={rascunho.ativo}
          aoMudar={(ativo) => mudar({ ativo })}
        />
        <LinhaInterruptor
          titulo="Fixar no topo"
          apoio="Fica acima das demais comunicações."
          ligado={rascunho.fixado}
          aoMudar={(fixado) => mudar({ fixado })}
        />
      </Cartao>
    </EditorTelaCheia>
  );
}

const estilos = StyleSheet.create({
  grupo: { gap: 10 },
  imagem: { width: '100%', height: 170, borderRadius: 16 },
  fila: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});

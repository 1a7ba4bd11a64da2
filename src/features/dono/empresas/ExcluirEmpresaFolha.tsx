/*
 * Deletes a company in steps: a preview of what would go is loaded, the user types the company's
 * slug, and a last question comes before the request. A block reported by the preview replaces the
 * form and its buttons with a note. The parent is told through aoExcluir once the deletion is
 * done, and this sheet doesn't close itself then. If the answer to the deletion is lost, the
 * company is looked up to learn whether it is gone.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { mensagemLegivel } from '@/lib/falhas';
import { contar } from '@/lib/texto';
import { comoLista, numeroSeguro } from '@/lib/valores';
import {
  buscarEmpresaDono,
  excluirEmpresaDono,
  previaExclusaoEmpresa,
  type EmpresaDono,
  type PreviaExclusao,
} from '@/services/dono/empresas';
import { enviarUmaVez } from '@/services/nucleo/enviarUmaVez';
import { ErroApi } from '@/services/nucleo/moduloApi';
import { Botao } from '@/ui/teclas/Botao';
import { Campo } from '@/ui/campos/Campo';
import { Cartao } from '@/ui/pagina/Cartao';
import { Folha } from '@/ui/janelas/Folha';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { LinhaValor } from '@/ui/pagina/LinhaValor';
import { Nota } from '@/ui/pagina/Nota';
import { Texto } from '@/ui/Texto';

import { useDono } from '../contexto';
import { EstadoLista } from '../EstadoLista';
import { useAcoesToast } from '../useAcoesToast';
import { useCargaDono } from '../useCargaDono';

/**
 * Limit of rows in the preview: 42 tables show 30 and then '+ 12 tabelas', while exactly 30 show
 * no extra line.
 */
const TABELAS_MOSTRADAS = 30;

interface Props extends PropsJanela {
  empresa: EmpresaDono;
  aoExcluir: () => void;
}

/** Deletes a company for good: what goes is shown, its link is typed, and it is asked once more. */
export function ExcluirEmpresaFolha({ empresa: { id, nome, slug }, aoExcluir, ...janela }: Props) {
  const { token } = useDono();
  // The preview is asked for by company id, and its key differs from the one the detail sheet
  // uses, so the two loads stay separate.
  const carga = useCargaDono({
    chave: ['dono-exclusao', id],
    carregar: (dono) => previaExclusaoEmpresa(dono, id),
    falha: 'Erro ao consultar os dados.',
  });
  const [confirmacao, setConfirmacao] = useState('');
  const acoes = useAcoesToast();
  // Outer spaces and letter case are forgiven: ' Bela-Vista ' matches 'bela-vista'. A company
  // without a slug can never match, since an untouched field would otherwise equal an empty slug
  // and enable the button.
  const confere = Boolean(slug) && confirmacao.trim().toLowerCase() === slug?.toLowerCase();

  const previa = carga.dados;
  // The same counted text goes into the note and into the final question, so both name the same
  // total.
  const registros = contar(numeroSeguro(previa?.total_registros), 'registro');
  const pergunta = `Para confirmar, digite o link da empresa: ${slug}`;
  // Truthy only with a loaded preview that carries no block. The form and the footer both hang on
  // it, so nothing can be confirmed before the user has seen what goes.
  const podeExcluir = previa && !previa.bloqueio;

  /** What it would have shown is asked for by the next opening. */
  const sair = async () => {
    janela.aoFechar();
    return false;
  };

  /** Asked when the answer to the deletion was lost. */
  const jaExcluida = () =>
    buscarEmpresaDono(token, id).then(
      () => false,
      (falha: unknown) => falha instanceof ErroApi && falha.status === 404,
    );
  // The id names the action, and the sheet asks for that same id to show itself as saving and the
  // button as busy.
  const excluir = () =>
    acoes.executar(id, {
      confirmar: {
        titulo: 'Excluir definitivamente?',
        mensagem: `${nome} e ${registros} serão apagados. Não há como desfazer.`,
        textoCancelar: 'Cancelar',
        exclui: true,
      },
      // The typed text goes along trimmed but in the case it was typed. The check counts the
      // company as gone only on a 404; any other failure, such as a lost connection, says nothing
      // about it and gives false.
      chamar: () => enviarUmaVez(() => excluirEmpresaDono(token, id, confirmacao.trim()), jaExcluida),
      aoConcluir: aoExcluir,
      recarrega: false,
      sucesso: 'Empresa excluída.',
      falha: 'Erro ao excluir a empresa.',
    });

  return (
    <Folha
      {...janela}
      guardaTexto
      semPerda
      salvando={acoes.ocupado(id)}
      titulo="Excluir empresa"
      apoio={nome ?? undefined}
      rodape={
        podeExcluir && (
          <View style={estilos.botoes}>
            <Botao variante="secundario" texto="Cancelar" aoTocar={janela.aoFechar} style={estilos.botao} />
            <Botao
              variante="perigoCheio"
              texto="Excluir"
              icone="trash-outline"
              ocupado={acoes.ocupado(id)}
              desabilitado={!confere}
              aoTocar={() => void excluir()}
              style={estilos.botao}
            />
          </View>
        )
      }
    >
      <View style={estilos.corpo}>
        {!previa && <EstadoLista carga={{ ...carga, dados: null, atualizar: sair }} linhas={3} />}
        {previa?.bloqueio ? (
          <Nota
            tipo="warning"
            icone="lock-closed-outline"
            titulo="Exclusão bloqueada"
            texto={mensagemLegivel(previa.bloqueio)}
          />
        ) : null}
        {podeExcluir && (
          <>
            <Nota
              tipo="error"
              icone="warning-outline"
              titulo="Ação irreversível"
              texto={`Serão apagados ${registros} ligados a esta empresa, além dos arquivos enviados.`}
            />
            <Tabelas itens={comoLista(previa.itens)} />
            <Texto papel="rotulo">{pergunta}</Texto>
            <Campo
              compacto
              rotulo={pergunta}
              dica={slug ?? undefined}
              valor={confirmacao}
              aoMudar={setConfirmacao}
              autoCapitalize="none"
              autoCorrect={false}
              erro={confirmacao && !confere ? 'O texto precisa ser exatamente o link da empresa.' : null}
            />
          </>
        )}
      </View>
    </Folha>
  );
}

function Tabelas({ itens }: { itens: NonNullable<PreviaExclusao['itens']> }) {
  // An empty preview draws no card, so its title never stands over nothing.
  if (!itens.length) return null;
  const resto = itens.length - TABELAS_MOSTRADAS;
  return (
    <Cartao titulo="O que será apagado">
      {itens.slice(0, TABELAS_MOSTRADAS).map(({ tabela, total }, i) => (
        <LinhaValor
          key={i}
          rotulo={tabela?.replaceAll('_', ' ') || '—'}
          valor={String(numeroSeguro(total))}
        />
      ))}
      {resto > 0 && <Texto papel="apoio">{`+ ${resto} tabelas`}</Texto>}
    </Cartao>
  );
}

const estilos = StyleSheet.create({
  corpo: { gap: 10, paddingTop: 6 },
  botoes: { flexDirection: 'row', gap: 8 },
  botao: { flex: 1 },
});

/*
 * Creates a client or edits one in a full-screen form. The draft is filled once from the record
 * given, the fields write into it, and saving checks the session, then the draft, then builds the
 * payload and hands the request to the screen's action runner. When an edit is done, the loaded
 * list is patched with what was sent, and the window closes in either case. The optional part of
 * the record stays folded until it holds something, the user opens it, or a fault lies in it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useIdNovo, type Lido } from '@/components/tela/useAcoesPainel';
import { falhaDoTelefone, mascararTelefone } from '@/lib/telefone';
import { comEsseNome } from '@/lib/texto';
import { atualizarClienteAdminMobile, criarClienteAdminMobile, type CampoCliente } from '@/services/clientes';
import { Cartao } from '@/ui/pagina/Cartao';
import { dialogos } from '@/ui/dialogos/dialogos';
import { EditorTelaCheia } from '@/ui/janelas/EditorTelaCheia';
import { Icone } from '@/ui/Icone';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { useFaltas } from '@/ui/campos/useFaltas';

import { comLido, type Pessoa } from '../pessoa';
import type { TelaClientes } from '../useTelaClientes';
import { CadastroCompleto } from './CadastroCompleto';
import { CampoTexto } from './CampoTexto';
import { conferir, criarRascunho, ehComplementar, montarPayload, temComplementares } from './rascunho';

interface Props extends PropsJanela {
  tela: TelaClientes;
  /** Whose record is edited; null for a new client. */
  pessoa: Lido<Pessoa> | null;
}

const NOVO = {
  sobretitulo: 'Cadastro',
  titulo: 'Novo cliente',
  textoSalvar: 'Cadastrar cliente',
  textoCancelar: 'Cancelar cadastro',
};
const EDICAO = {
  sobretitulo: 'Edição',
  titulo: 'Editar cliente',
  textoSalvar: 'Salvar alterações',
  textoCancelar: 'Cancelar edição',
};

const SEM_SESSAO = { titulo: 'Sessão inválida', mensagem: 'Faça login novamente para continuar.' };
const CADASTRADO = { titulo: 'Cliente cadastrado', mensagem: 'O cliente foi cadastrado com sucesso.' };
const ATUALIZADO = {
  titulo: 'Cliente atualizado',
  mensagem: 'As informações do cliente foram atualizadas sem perder histórico, pacotes ou identidade.',
};
/**
 * Keyed by what `falhaDoTelefone` answers. Neither case stops the save; it only changes the
 * message shown after it.
 */
const FALHAS_TELEFONE = {
  'sem DDD': 'O telefone está sem DDD: as mensagens podem não chegar.',
  'mais de um': 'Há mais de um telefone: as mensagens podem não chegar.',
};

/**
 * `pessoa` alone decides between editing and creating: the texts, the request, the success notice,
 * and whether the loaded list is patched.
 */
export function FormularioCliente({ tela, pessoa, ...janela }: Props) {
  const { carga, acoes } = tela;
  // Each opening saves for itself: one that was left while it saved keeps none of the others waiting.
  const abertura = useIdNovo('cliente');
  // The initializer runs on the first render only, so a record that is read again while the form
  // is open doesn't overwrite what was typed.
  const [rascunho, setRascunho] = useState(() => criarRascunho(pessoa?.cliente));
  // Open from the start when the draft has text in one of the additional fields. It isn't
  // recomputed later, so emptying the last of them doesn't fold the part away under the user's
  // hands.
  const [completo, setCompleto] = useState(() => temComplementares(rascunho));
  const faltas = useFaltas();
  // Builds on the latest draft and not on the one of this render, so that two changes in a row
  // don't undo each other.
  const mudar = (campo: CampoCliente, texto: string) =>
    setRascunho((antes) => ({ ...antes, [campo]: texto }));
  const textos = pessoa ? EDICAO : NOVO;

  // Nothing is sent until both the session and the draft have passed. The payload is built before
  // the request starts, so what is typed during the save isn't part of it.
  function salvar() {
    const { acesso } = carga;
    if (!acesso) return void dialogos.avisar({ tipo: 'warning', ...SEM_SESSAO });
    // The stored record goes along so that an incomplete CPF nobody touched doesn't block an
    // unrelated change.
    const falta = conferir(rascunho, pessoa?.cliente);
    // What is folded away can't be shown.
    if (falta && ehComplementar(falta.campo)) setCompleto(true);
    const dizer = ({ titulo, aviso }: NonNullable<typeof falta>) =>
      dialogos.avisar({ tipo: 'warning', titulo, mensagem: aviso });
    if (faltas.apontar(falta, dizer)) return;
    const { slug, token } = acesso;
    // For an existing client, untouched texts go back as they are stored and not as the masks show
    // them. The birth date is the exception: it is sent in its converted form.
    const payload = montarPayload(rascunho, pessoa?.cliente);
    const salvo = pessoa ? ATUALIZADO : CADASTRADO;
    const falha = falhaDoTelefone(payload.telefone);
    // The key is the one `acoes.ocupado` is asked about below, which ties the busy state to this
    // opening of the form.
    void acoes.executar(abertura, {
      chamar: () =>
        pessoa
          ? atualizarClienteAdminMobile(slug, token, pessoa.id, payload)
          : criarClienteAdminMobile(slug, token, payload),
      aoConcluir: () => {
        // At once: where the list can't be read again, an old phone would still be written to.
        if (pessoa) {
          // `comLido` works out the derived values again, so a phone number that was just removed
          // also clears `temTelefone`. The id is the record's own: `pessoa.id` may be that of the
          // person's main record, which is the one the request goes by.
          const salva = comLido(pessoa, { ...payload, id: pessoa.cliente.id });
          carga.trocar((base) => base.com(salva));
        }
        janela.aoFechar();
      },
      sucesso: falha ? { ...salvo, mensagem: FALHAS_TELEFONE[falha] } : salvo,
      falha: { titulo: 'Erro ao salvar', mensagem: 'Erro ao salvar cliente.' },
      registro: rascunho.nome,
      conferirEm: pessoa ? undefined : 'a lista de clientes',
      // Handed over as a function, so the list isn't searched for the same name unless the answer
      // is wanted. The phone numbers tell namesakes apart; a missing one becomes empty text.
      parecidos: () =>
        comEsseNome(carga.dados?.clientes, rascunho.nome, ({ telefone }) =>
          mascararTelefone(String(telefone ?? '')),
        ),
    });
  }

  const campos = { rascunho, aoMudar: mudar };
  return (
    <EditorTelaCheia
      {...janela}
      {...textos}
      aoSalvar={salvar}
      salvando={acoes.ocupado(abertura)}
      faltas={faltas}
      fechaSalvando="cancelar"
    >
      <Cartao
        sobretitulo="Dados principais"
        titulo={textos.titulo}
        apoio="Somente o nome é obrigatório. Complete o restante quando fizer sentido."
      >
        <View style={{ gap: 8 }}>
          <CampoTexto {...campos} campo="nome" marca="Obrigatório" autoFocus={!pessoa} />
          <CampoTexto {...campos} campo="telefone" marca="Opcional" />
          <CampoTexto {...campos} campo="email" marca="Opcional" />
          <CampoTexto {...campos} campo="data_nascimento" marca="Opcional" />
          <CampoTexto {...campos} campo="observacoes" marca="Opcional" />
          {pessoa && <IdentidadeProtegida />}
        </View>
      </Cartao>
      <CadastroCompleto {...campos} aberto={completo} aoAbrir={setCompleto} />
    </EditorTelaCheia>
  );
}

/**
 * Declared below its use, as are the styles: both are read when the form renders, and by then the
 * module has run to its end.
 */
const IdentidadeProtegida = () => (
  <View style={estilos.protegida}>
    <Icone nome="shield-checkmark-outline" cor={cores.iconeEscolhido} />
    <View style={{ flex: 1, minWidth: 0 }}>
      <Texto papel="rotulo">Identidade protegida</Texto>
      <Texto papel="apoio">
        Trocar telefone ou e-mail não apaga histórico, pacotes nem vínculos anteriores.
      </Texto>
    </View>
  </View>
);

const estilos = StyleSheet.create({
  protegida: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 18,
    backgroundColor: cores.fundo,
  },
});

/*
 * Shows the access to a company just registered and offers two ways of passing it on, the
 * clipboard and WhatsApp. Both send the text of montarTextoCredenciais, tell the user themselves
 * when they fail, and answer with a boolean. Only a true leads to aoEntregar, by which the owner
 * learns that the password has been handed over and may leave the screen without a question.
 */
import { StyleSheet, View } from 'react-native';

import { copiarTexto } from '@/lib/device/areaTransferencia';
import { abrirLink } from '@/lib/device/links';
import { linkWhatsapp } from '@/lib/telefone';
import { Botao } from '@/ui/teclas/Botao';
import { dialogos } from '@/ui/dialogos/dialogos';
import { Icone } from '@/ui/Icone';
import { AVista } from '@/ui/pagina/AVista';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { linkPublico } from '../empresa';
import { montarTextoCredenciais, SEM_SENHA, type Credenciais } from './formulario';

/**
 * Resolves to true when the copy went through. A failure is caught and told here, so the caller
 * gets false and no rejection.
 */
async function copiarCredenciais(criada: Credenciais): Promise<boolean> {
  try {
    await copiarTexto(montarTextoCredenciais(criada));
  } catch {
    // Not awaited: the result goes back at once, without waiting for the dialog.
    void dialogos.avisar({
      tipo: 'error',
      titulo: 'Erro',
      mensagem: 'Não foi possível copiar as credenciais.',
    });
    return false;
  }
  void dialogos.avisar({
    tipo: 'success',
    titulo: 'Credenciais copiadas',
    mensagem: 'Links, usuário e senha foram copiados.',
  });
  return true;
}

/**
 * True means that the link was opened, not that the message was sent: that last step is the
 * user's, in WhatsApp. Success shows no dialog here, unlike copying.
 */
async function abrirWhatsappCredenciais(criada: Credenciais): Promise<boolean> {
  const link = linkWhatsapp(criada.telefone, montarTextoCredenciais(criada));
  // A missing link and one that won't open both fall through to the warning. The message tests
  // link again to tell the two apart.
  if (link && (await abrirLink(link))) return true;
  void dialogos.avisar({
    tipo: 'warning',
    titulo: 'Atenção',
    mensagem: link
      ? 'Não foi possível abrir o WhatsApp neste dispositivo.'
      : 'O responsável não possui WhatsApp/telefone informado.',
  });
  return false;
}

interface Props {
  /**
   * Comes with its gaps filled by lerCredenciais: without a password, senha holds SEM_SENHA and
   * the advice under the box changes.
   */
  criada: Credenciais;
  /** The client has them, or the clipboard does. */
  aoEntregar: () => void;
}

/** The new company's addresses, login and one-time password. */
export function EmpresaCriada({ criada, aoEntregar }: Props) {
  // Takes either way of sending, so both follow one rule: a failed attempt leaves the password
  // counted as not handed over, and a later success still counts.
  const entregar = async (enviar: (criada: Credenciais) => Promise<boolean>) => {
    if (await enviar(criada)) aoEntregar();
  };
  // The panel is this address plus /admin, just as in the text that is sent.
  const site = linkPublico(criada.slug);
  return (
    <AVista quando noTopo style={estilos.corpo}>
      <View style={estilos.cabeca}>
        <Icone nome="checkmark-circle" tamanho={24} cor={tons.verde.texto} />
        <View style={estilos.cheia}>
          <Texto papel="tituloCartao" cor={tons.verde.texto}>
            Empresa cadastrada
          </Texto>
          <Texto papel="apoio" cor={cores.apoioForte} linhas={2}>
            {`${criada.nome || 'Empresa'} · /${criada.slug || '-'}`}
          </Texto>
        </View>
      </View>
      <View style={estilos.caixa}>
        <Dado rotulo="Link de agendamento" valor={site} />
        <Dado rotulo="Painel administrativo" valor={`${site}/admin`} />
        <Dado rotulo="Usuário" valor={criada.login} />
        <Dado rotulo="Senha provisória" valor={criada.senha} forte />
      </View>
      <Texto papel="apoio" cor={cores.apoioForte}>
        {criada.senha === SEM_SENHA
          ? 'A senha provisória não chegou. Peça um novo acesso ao suporte.'
          : 'Salve esses dados. Recomendamos alterar a senha no primeiro acesso.'}
      </Texto>
      <View style={estilos.teclas}>
        <Botao
          variante="pequeno"
          icone="copy-outline"
          texto="Copiar credenciais"
          aoTocar={() => void entregar(copiarCredenciais)}
          style={estilos.cheia}
        />
        <Botao
          variante="pequeno"
          icone="logo-whatsapp"
          texto="WhatsApp"
          rotulo="Enviar credenciais pelo WhatsApp"
          aoTocar={() => void entregar(abrirWhatsappCredenciais)}
          style={estilos.cheia}
        />
      </View>
    </AVista>
  );
}

/**
 * The value is selectable, so one item can be picked by hand. Doing so doesn't reach aoEntregar,
 * and leaving will still ask about the password.
 */
const Dado = ({ rotulo, valor, forte }: { rotulo: string; valor: string; forte?: boolean }) => (
  <View>
    <Texto papel="dica">{rotulo}</Texto>
    <Texto papel={forte ? 'nome' : 'rotulo'} selectable>
      {valor}
    </Texto>
  </View>
);

const estilos = StyleSheet.create({
  cheia: { flex: 1, minWidth: 0 },
  corpo: {
    gap: 10,
    marginTop: 12,
    padding: 12,
    borderRadius: 24,
    backgroundColor: tons.verde.fundo,
  },
  cabeca: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  teclas: { flexDirection: 'row', gap: 8 },
  caixa: {
    gap: 8,
    padding: 14,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: tons.verde.linha,
    backgroundColor: cores.cartao,
  },
});

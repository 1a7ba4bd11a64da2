/*
 * Gathers what the clients screen works with into one object: the load, the actions, today's date,
 * the state of the list and the windows above it. Records come from the load as a BaseClientes,
 * and a fresher one is put in through `carga.trocar`, so that list and windows draw on the same
 * base. The functions returned close the windows in the way before they open the next. Quick
 * messages and sharing a contact stand outside the hook, since they need only the person.
 */
import { router } from 'expo-router';
import { useEffect, useReducer } from 'react';

import { useAcoesPainel, type Lido } from '@/components/tela/useAcoesPainel';
import { useCargaPainel } from '@/components/tela/useCargaPainel';
import { useRelerAoVoltar } from '@/components/tela/useRelerAoVoltar';
import { compartilharTexto } from '@/lib/device/compartilhar';
import { abrirLink } from '@/lib/device/links';
import { linkWhatsapp, somenteDigitos } from '@/lib/telefone';
import { useHoje } from '@/lib/useHoje';
import { buscarHistoricoClienteAdminMobile, listarClientesAdminMobile } from '@/services/clientes';
import { verificarAcessoPainel } from '@/services/sessao/guardaPainel';
import { dialogos } from '@/ui/dialogos/dialogos';
import { useAbertura } from '@/ui/janelas/useAbertura';

import { BaseClientes } from './base';
import { parametrosCampanha, textoContato, textoMensagem, type IdMensagem } from './contato';
import { LISTA_INICIAL, reduzirLista } from './estadoLista';
import type { FiltroClientes } from './filtros';
import { comLido, lerHoje, type Pessoa } from './pessoa';

/** The screen's clients, what of them is shown, and what is open above them. */
export function useTelaClientes() {
  const carga = useCargaPainel({
    chave: ['clientes', 'tela'],
    // The load is guarded by the admin role; `slug` and `token` below come from the access it
    // yields.
    guarda: () => verificarAcessoPainel({ papel: 'admin' }),
    // Of a class of its own, so that a reload doesn't compare ten thousand records field by field.
    carregar: async ({ slug, token }) => new BaseClientes(await listarClientesAdminMobile(slug, token)),
    falha: 'Erro ao carregar clientes.',
  });
  useRelerAoVoltar(carga);
  const acoes = useAcoesPainel(carga);
  const diaDeHoje = useHoje();
  const [lista, mudarLista] = useReducer(reduzirLista, LISTA_INICIAL);
  usePreparo(carga.dados);

  // Null is a value here and means a new client.
  const formulario = useAbertura<Lido<Pessoa> | null>();
  const listaCompleta = useAbertura();
  const detalhe = useAbertura<Pessoa>();
  const mensagem = useAbertura<Pessoa>();

  // The list and the details are closed first, so that the form doesn't open on top of them.
  function abrirFormulario(pessoa: Lido<Pessoa> | null) {
    listaCompleta.fechar();
    detalhe.fechar();
    formulario.abrir(pessoa);
  }

  // Reads the person again just before an edit, so that the form starts from what is stored now.
  // It needs `carga.acesso` to be set, as it is for a person taken from the loaded list.
  async function lerPessoaAgora(pessoa: Pessoa): Promise<Pessoa | undefined> {
    const { slug, token } = carga.acesso!;
    const { cliente } = await buscarHistoricoClienteAdminMobile(slug, token, pessoa.id);
    if (cliente) {
      // The answer is laid over the known record, so fields it leaves undefined keep their earlier
      // value.
      const lida = comLido(pessoa, cliente);
      carga.trocar((base) => base.com(lida));
      return lida;
    }
    // Without a client in the answer the whole list is read and replaces the base. The result is
    // undefined when the id is no longer in it.
    const base = new BaseClientes(await listarClientesAdminMobile(slug, token));
    carga.trocar(() => base);
    return base.pessoas.find(({ id }) => id === pessoa.id);
  }

  return {
    carga,
    acoes,
    hoje: lerHoje(diaDeHoje),
    lista,
    mudarLista,
    formulario,
    listaCompleta,
    detalhe,
    mensagem,
    abrirNovoCliente: () => abrirFormulario(null),
    // The form gets the person as just read, not the one that was tapped.
    abrirEdicaoCliente: (pessoa: Pessoa) =>
      void acoes.abrirLido(pessoa.id, () => lerPessoaAgora(pessoa), abrirFormulario),
    abrirDetalhesCliente: (pessoa: Pessoa) => {
      listaCompleta.fechar();
      detalhe.abrir(pessoa);
    },
    /** Hands an audience, or one client of it, to the campaigns. */
    abrirCampanhaClientes: (filtro: FiltroClientes, clienteId?: number) => {
      // The filter is chosen before it is known whether a campaign is possible, so the list shows
      // that audience even when the warning comes instead.
      mudarLista({ tipo: 'escolher', filtro });
      listaCompleta.fechar();
      detalhe.fechar();
      const params = parametrosCampanha(filtro, clienteId);
      if (params) router.navigate({ pathname: '/admin-campanhas', params });
      else void dialogos.avisar(SEM_CAMPANHA);
    },
  };
}

/**
 * Taken from the hook itself, so whatever is added to its result reaches the components that
 * receive the screen.
 */
export type TelaClientes = ReturnType<typeof useTelaClientes>;

/** Between two frames, what the next search or order will need. */
function usePreparo(base: BaseClientes | null) {
  // Work starts 400 ms after a base arrives and goes on in steps, 8 ms apart, for as long as
  // `adiantar` answers that more is left. `vez` holds the latest timer, so the cleanup stops the
  // chain wherever it is when the base is replaced or the screen goes.
  useEffect(() => {
    if (!base) return;
    let vez: ReturnType<typeof setTimeout>;
    const adiantar = () => {
      if (base.adiantar()) vez = setTimeout(adiantar, 8);
    };
    vez = setTimeout(adiantar, 400);
    return () => clearTimeout(vez);
  }, [base]);
}

const SEM_CAMPANHA = {
  tipo: 'warning',
  titulo: 'Corrigir cadastro',
  mensagem:
    'Clientes sem telefone não podem receber campanha. Primeiro atualize o cadastro com um telefone válido.',
} as const;

/**
 * Tests for digits and not for text, so a phone field holding only punctuation counts as empty.
 * Both failures end in a notice, and the promise settles once that has been dealt with.
 */
export async function enviarMensagemRapidaWhatsapp(pessoa: Pessoa, id: IdMensagem): Promise<void> {
  const { telefone } = pessoa.cliente;
  if (!somenteDigitos(telefone)) {
    await dialogos.avisar({
      tipo: 'warning',
      titulo: 'Telefone não informado',
      mensagem: 'Este cliente não possui telefone cadastrado.',
    });
  } else if (!(await abrirLink(linkWhatsapp(telefone, textoMensagem(pessoa, id), { app: true })))) {
    await dialogos.avisar({
      tipo: 'warning',
      titulo: 'WhatsApp não abriu',
      mensagem:
        'Não foi possível abrir o WhatsApp. Verifique se o aplicativo está instalado neste dispositivo.',
    });
  }
}

/**
 * The text is put together inside the `try` as well, so a failure there ends in the same notice as
 * one while sharing.
 */
export async function copiarContatoCliente(pessoa: Pessoa): Promise<void> {
  try {
    await compartilharTexto(textoContato(pessoa));
  } catch {
    await dialogos.avisar({
      tipo: 'warning',
      titulo: 'Não foi possível copiar',
      mensagem: 'Use o compartilhamento do aparelho para enviar ou salvar o contato.',
    });
  }
}

/*
 * Shows one person over the whole screen and wires each action on them to the parent screen's
 * state in `tela`. The person from the list goes through `useHistorico`, and the merged result
 * feeds the profile, figures, data and history below. Deleting runs through `tela.acoes`, then
 * takes the person out of the loaded list and closes this detail. Editing, messages and campaigns
 * are handed back to `tela`, while booking leaves for another route.
 */
import { router } from 'expo-router';
import { View } from 'react-native';

import { HistoricoFichasCliente } from '@/components/HistoricoFichasCliente';
import { excluirClienteAdminMobile, listarClientesAdminMobile } from '@/services/clientes';
import { conferirNaLista, enviarUmaVez } from '@/services/nucleo/enviarUmaVez';
import { Depois } from '@/ui/pagina/Depois';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { Pilha } from '@/ui/pagina/Pilha';
import { Sobreposicao } from '@/ui/janelas/Sobreposicao';
import { Tela } from '@/ui/pagina/Tela';
import { TituloSecao } from '@/ui/pagina/TituloSecao';

import { parametrosAgendamento } from '../contato';
import { lerPessoa, type Pessoa } from '../pessoa';
import type { TelaClientes } from '../useTelaClientes';
import { AcoesRapidas } from './AcoesRapidas';
import { CabecaDetalhe } from './CabecaDetalhe';
import { Dados } from './Dados';
import { Figuras } from './Figuras';
import { Historico } from './Historico';
import { Perfil } from './Perfil';
import { useHistorico } from './useHistorico';

interface Props extends PropsJanela {
  tela: TelaClientes;
  /** As the list shows them. */
  aberta: Pessoa;
}

/** All that is known of one person, and all that can be done for them. */
export function DetalheCliente({ tela, aberta, visivel, aoFechar, aoSumir }: Props) {
  const { acesso } = tela.carga;
  // Called before anything depends on `acesso`: with null the hook asks nothing and gives back
  // `aberta`.
  const visitas = useHistorico(aberta, acesso, visivel);
  const { pessoa } = visitas;
  // A name that is missing or only spaces becomes "Cliente", so the title and the delete question
  // never show a blank.
  const nome = pessoa.cliente.nome?.trim() || 'Cliente';
  // Kept apart from the bare `pessoa.id`, which marks the editor as opening. Sharing one key would
  // make both buttons look busy at once.
  const chaveExcluir = `excluir-${pessoa.id}`;

  function excluir() {
    if (!acesso) return;
    const { id } = pessoa;
    const { slug, token } = acesso;
    void tela.acoes.executar(chaveExcluir, {
      confirmar: {
        titulo: 'Excluir cliente',
        mensagem: `Deseja realmente excluir "${nome}"? Esta ação não pode ser desfeita.`,
        exclui: true,
      },
      // Runs the deletion through `enviarUmaVez`, with a check that reads the list anew and maps
      // it with `lerPessoa`, so that it looks for the id among the same shape the screen uses.
      chamar: () =>
        enviarUmaVez(
          () => excluirClienteAdminMobile(slug, token, id),
          conferirNaLista(id, async () => (await listarClientesAdminMobile(slug, token)).map(lerPessoa)),
        ),
      aoConcluir: () => {
        // At once: where the list can't be read again, nobody writes to them by mistake.
        tela.carga.trocar((base) => base.sem(id));
        // Whoever else is shown by then stays.
        tela.detalhe.fecharSe((outra) => outra.id === aberta.id);
      },
      sucesso: { titulo: 'Cliente excluído', mensagem: 'Cliente excluído com sucesso.' },
      falha: { titulo: 'Erro ao excluir', mensagem: 'Erro ao excluir cliente.' },
    });
  }

  // Asks for the detail to close before navigating, and passes on the merged person, not the one
  // first listed.
  function agendar() {
    aoFechar();
    router.navigate({ pathname: '/didura', params: parametrosAgendamento(pessoa) });
  }

  // The assessment sheets need a session and are left out without `acesso`; the other sections are
  // drawn either way.
  return (
    <Sobreposicao rotulo={nome} lugar="tela" visivel={visivel} aoPedirFechar={aoFechar} aoSumir={aoSumir}>
      <Tela topo={<CabecaDetalhe nome={nome} aoFechar={aoFechar} />}>
        <Perfil
          pessoa={pessoa}
          abrindo={tela.acoes.ocupado(pessoa.id)}
          excluindo={tela.acoes.ocupado(chaveExcluir)}
          aoEditar={() => tela.abrirEdicaoCliente(pessoa)}
          aoAgendar={agendar}
          aoEscrever={() => tela.mensagem.abrir(pessoa)}
          aoExcluir={excluir}
        />
        <Figuras pessoa={pessoa} />
        <Depois>
          <Dados pessoa={pessoa} />
          <AcoesRapidas pessoa={pessoa} aoCampanha={tela.abrirCampanhaClientes} />
          {acesso && (
            <View>
              <TituloSecao
                sobretitulo="FICHAS DE AVALIAÇÃO"
                titulo="Avaliações técnicas"
                apoio="Anamnese e avaliações antes dos serviços."
                style={{ paddingTop: 16 }}
              />
              <Pilha>
                <HistoricoFichasCliente
                  sessao={{ slug: acesso.slug, token: acesso.token, perfil: 'admin' }}
                  clienteId={pessoa.id}
                  clienteNome={nome}
                />
              </Pilha>
            </View>
          )}
          <Historico {...visitas} />
        </Depois>
      </Tela>
    </Sobreposicao>
  );
}

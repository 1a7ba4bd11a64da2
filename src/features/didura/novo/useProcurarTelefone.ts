import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';

import { digitosTelefone } from '@/lib/telefone';

import { chamadasDe } from './chamadas';
import { acharNoHistorico, clientesDoTelefone, indexarClientes } from './clientes';
import { telefoneEhDela } from './estadoCliente';
import type { IdentidadeCliente } from './identidades';
import type { Novo } from './useNovoAgendamento';

/** Finds out whose phone is typed; gives what the field calls at each change. */
export function useProcurarTelefone({ contexto, estado, enviar }: Novo) {
  const { slug, token, papel } = contexto;
  const chamadas = chamadasDe(papel);
  const consultas = useQueryClient();

  async function buscarClienteHistoricoPorTelefoneNovo(telefone: string) {
    try {
      const agendamentos = await consultas.fetchQuery({
        queryKey: ['novoDiduramento', estado.abertura, 'historico', { slug, token, papel }],
        queryFn: () => chamadas.listarDiduramentos(slug, token),
        staleTime: 60_000,
      });
      // Nobody is called unknown by a register that couldn't be read.
      const nenhum = contexto.estadoClientes === 'lidos' ? null : 'o cadastro de clientes';
      enviar({ tipo: 'historico', telefone, achado: acharNoHistorico(agendamentos, telefone) ?? nenhum });
    } catch {
      enviar({ tipo: 'historico', telefone, achado: 'o histórico' });
    }
  }

  const { estadoClientes } = contexto;
  /** Looks a whole phone up: among the clients, and once these are known in the history too. */
  function procurarTelefone(texto: string, dizer: (achados: readonly IdentidadeCliente[]) => void) {
    const telefone = digitosTelefone(texto);
    const procura = telefone.length >= 10 && !telefoneEhDela(estado);
    const achados = procura ? clientesDoTelefone(indexarClientes(contexto.clientes), telefone) : [];
    dizer(achados);
    if (procura && !achados.length && estadoClientes !== 'lendo')
      void buscarClienteHistoricoPorTelefoneNovo(telefone);
  }
  const aoAlterarTelefoneNovo = (texto: string) =>
    procurarTelefone(texto, (achados) => enviar({ tipo: 'telefone', texto, achados }));

  // A phone typed before the newest clients were there is looked up once they are.
  const procurarDeNovo = useEffectEvent(() => {
    const { telefone, cliente, entregue, naoIdentificado } = estado;
    if (telefone && !cliente && !entregue && !naoIdentificado)
      procurarTelefone(telefone, (achados) => enviar({ tipo: 'clientesLidos', achados }));
  });
  useEffect(() => {
    if (estadoClientes !== 'lendo') procurarDeNovo();
  }, [estadoClientes]);

  return aoAlterarTelefoneNovo;
}

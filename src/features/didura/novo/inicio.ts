import { diaDoCadastro } from '@/lib/dataDoCadastro';

import type { ContextoDidura, InicioNovo } from '../contexto';
import { acharCliente, formatarTelefoneDiduraMobile, indexarClientes } from './clientes';
import type { IdentidadeCliente } from './identidades';
import { limparNovoDiduramento, reduzir } from './estado';
import { profissionaisDosServicos } from './servicos';
import type { EstadoNovo } from './tipos';

/**
 * The record of whom the wizard opens with. After an evaluation, and in clients that may be older than her record, only
 * the id tells: a phone may be her mother's.
 */
export const acharEntregue = (
  clientes: ContextoDidura['clientes'],
  { origem, clienteId, clienteTelefone }: InicioNovo,
  deAgora: boolean,
): IdentidadeCliente | null =>
  acharCliente(indexarClientes(clientes), {
    id: clienteId,
    telefone: deAgora && origem === 'clientes' ? clienteTelefone : '',
  });

/** In an older list she may have another name: how she is called now came with her. */
function acharDeAntes(clientes: ContextoDidura['clientes'], inicial: InicioNovo): IdentidadeCliente | null {
  const achada = acharEntregue(clientes, inicial, false);
  return (
    achada && {
      ...achada,
      nome: inicial.clienteNome || achada.nome,
      telefone: inicial.clienteTelefone || achada.telefone,
      data_nascimento: inicial.clienteNascimento || achada.data_nascimento,
    }
  );
}

/** The wizard as it opens: empty, with a client handed over, or with the service that was evaluated. */
export function abrirNovo(contexto: ContextoDidura, inicial: InicioNovo | null, agora: Date): EstadoNovo {
  const profissionalProprio = contexto.papel === 'profissional' ? contexto.profissionalId || null : null;
  const vazio = limparNovoDiduramento({
    agora,
    data: contexto.dataDidura || contexto.hoje,
    profissionalProprio,
  });
  if (!inicial) return vazio;

  const { clienteNome, clienteTelefone, clienteNascimento } = inicial;
  const entregue = inicial.origem === 'clientes';
  const cliente = inicial.semCadastro
    ? acharDeAntes(contexto.clientes, inicial)
    : acharEntregue(contexto.clientes, inicial, true);
  const telefone = entregue ? clienteTelefone : formatarTelefoneDiduraMobile(clienteTelefone);
  const comCliente: EstadoNovo = cliente
    ? reduzir(vazio, { tipo: 'cliente', cliente, agora })
    : {
        ...vazio,
        nome: clienteNome,
        nomePreenchido: clienteNome,
        entregue: inicial,
        telefone,
        telefonePreenchido: telefone,
        nascimento: diaDoCadastro(clienteNascimento),
        buscaCliente: entregue ? clienteNome || clienteTelefone : '',
        dica: entregue ? 'Dados recebidos da tela de clientes. Confira antes de continuar.' : vazio.dica,
      };

  if (!contexto.servicos?.some((servico) => Number(servico.id) === inicial.servicoId)) return comCliente;
  // Whoever evaluates may not perform the service itself.
  const oferecidos = profissionaisDosServicos(contexto.profissionais, [inicial.servicoId]);
  const mesmo = oferecidos.some(({ id }) => Number(id) === inicial.profissionalId);
  return {
    ...comCliente,
    servicos: [inicial.servicoId],
    profissional: profissionalProprio ?? (mesmo ? inicial.profissionalId : null),
    etapa: 2,
  };
}

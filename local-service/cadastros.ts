import { agenda, type DiduramentoLocal } from './agenda/amostra';
import { catalogo, precoNoDia, type ServicoLocal } from './catalogo/amostra';
import { clientes as registros, principal, type ClienteLocal } from './clientes/amostra';
import { equipe, type ProfissionalLocal } from './equipe/amostra';
import { dia } from './nucleo/datas';
import { fatia, type Estado } from './nucleo/estado';
import { numero, porId } from './nucleo/registros';
import { exigir } from './nucleo/rotas';

/** The company's catalogue, team, clients and agenda, as the other concerns read them. */

/** What was deleted: its history still names it, and its id is never given again. */
export const excluidos = fatia(() => ({
  servicos: [] as ServicoLocal[],
  profissionais: [] as ProfissionalLocal[],
  clientes: [] as ClienteLocal[],
}));

export const agendamentos = (estado: Estado): DiduramentoLocal[] => agenda(estado).agendamentos;
export const servicos = (estado: Estado): ServicoLocal[] => catalogo(estado).servicos;
export const profissionais = (estado: Estado): ProfissionalLocal[] => equipe(estado).profissionais;
export const clientes = (estado: Estado): ClienteLocal[] => registros(estado);

export const agendamento = (estado: Estado, id: unknown) => porId(agendamentos(estado), id);
export const servico = (estado: Estado, id: unknown): ServicoLocal | undefined =>
  porId(servicos(estado), id) ?? porId(excluidos(estado).servicos, id);
export const profissional = (estado: Estado, id: unknown): ProfissionalLocal | undefined =>
  porId(profissionais(estado), id) ?? porId(excluidos(estado).profissionais, id);
export const cliente = (estado: Estado, id: unknown): ClienteLocal | undefined =>
  porId(clientes(estado), id) ?? porId(excluidos(estado).clientes, id);

/** One record for each person. */
export const pessoas = (estado: Estado): ClienteLocal[] =>
  clientes(estado).filter((c) => c.cliente_id_principal === c.id);

/** The main record's id of the person whom a client record belongs to; 0 for nobody. */
export const pessoaDe = (estado: Estado, clienteId: unknown): number =>
  principal(estado, clienteId)?.id ?? cliente(estado, clienteId)?.cliente_id_principal ?? 0;

export const exigirCliente = (estado: Estado, id: unknown): ClienteLocal =>
  exigir(clientes(estado), id, 'Cliente não encontrado.');

/** Sample data names its services, so that it stays right when the catalogue changes. */
export const idDoServico = (estado: Estado, nome: string): number =>
  servicos(estado).find((s) => s.nome === nome)?.id ?? 0;

/** What a service costs today, in the chosen configuration when it has any. */
export function precoServico(estado: Estado, id: unknown, configuracaoId?: unknown): number {
  const item = servico(estado, id);
  if (!item) return 0;
  const configuracao = item.configuracoes.find((c) => c.id === numero(configuracaoId));
  return precoNoDia(configuracao ?? item, dia(estado));
}

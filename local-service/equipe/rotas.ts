/*
 * Serves the admin's routes for professionals, their weekly hours and their absences, all over the
 * lists in the team's slice. Saving a professional touches three places that have to agree: the
 * team's list, the login accounts of the platform and the lists of performers in the catalogue.
 * Checks come before the first change in that save, so a refused request leaves nothing half
 * written. Deleting also moves the person to the list of deleted records.
 */
import type { BloqueioProfissional, JornadaProfissional } from '@/services/admin/jornadas';

import { agenda, porAtender } from '../agenda/amostra';
import { minutosDe } from '../agenda/horarios';
import { excluidos } from '../cadastros';
import { catalogo } from '../catalogo/amostra';
import { dia } from '../nucleo/datas';
import type { Estado } from '../nucleo/estado';
import { proximoId, numero, ligado } from '../nucleo/registros';
import { ADMIN, falhar, rotas, type Papel, type Pedido, type Rota, exigir } from '../nucleo/rotas';
import { usuarioDoLogin, usuarios } from '../plataforma/usuarios';
import { equipe, servicosDe, type ProfissionalLocal } from './amostra';

/** A professional as the lists give them, with what they perform. */
export function registroProfissional(estado: Estado, profissional: ProfissionalLocal) {
  const servicos = servicosDe(estado, profissional.id);
  return {
    ...profissional,
    servicos_ids: servicos.map((s) => s.id),
    servicos_nomes: servicos.map((s) => s.nome).join(', '),
    servicos_count: servicos.length,
  };
}

const exigirProfissional = (estado: Estado, id: unknown): ProfissionalLocal =>
  exigir(equipe(estado).profissionais, id, 'Profissional não encontrado.');

const PAPEIS: Papel[] = ['admin', 'empresa_admin', 'profissional'];

/** In the place of the last who performed a service: a list without anybody would mean the whole team. */
const NINGUEM = 0;

/** Puts the professional on the lists of the services chosen, and takes them off those of the others. */
function vincular(estado: Estado, id: number, escolhidos: number[], novo: boolean) {
  // A new professional is already in the team by now, so servicosDe would count every service open
  // to all as theirs. Starting from nothing leaves those services open to all, even when they
  // weren't chosen.
  const antes = novo ? [] : servicosDe(estado, id);
  const equipeToda = equipe(estado).profissionais.map((p) => p.id);
  for (const servico of catalogo(estado).servicos) {
    const ids = servico.profissionais_ids;
    if (escolhidos.includes(servico.id)) {
      // An empty list already includes this person. Adding the id to it would shut out everybody
      // else.
      if (ids.length && !ids.includes(id)) servico.profissionais_ids = [...ids, id];
    } else if (ids.length ? ids.includes(id) : antes.includes(servico)) {
      // Leaving a service open to all means naming everyone else: in a team of 1, 2 and 3, when 2
      // leaves, the empty list becomes [1, 3]. When 2 leaves [2], nobody remains and it becomes
      // [0].
      const outros = (ids.length ? ids : equipeToda).filter((p) => p !== id);
      servico.profissionais_ids = outros.length ? outros : [NINGUEM];
    }
  }
}

/** Makes or changes the professional's access, and the list of who performs each service. */
export function salvar(pedido: Pedido, atual: ProfissionalLocal | null) {
  const { estado, plataforma, corpo, params } = pedido;
  // The password and the services are taken out here, so that the spread of the other fields
  // doesn't store them on the professional.
  const { senha, servicos_ids, ...campos } = corpo;
  const nome = String(corpo.nome ?? '').trim();
  const login = String(corpo.login ?? '')
    .trim()
    .toLowerCase();
  if (!nome || !login) return falhar(422, 'Informe o nome e o login do profissional.');
  // Looked up by the old login, before the assignment below overwrites it; afterwards the account
  // couldn't be found by it.
  const conta = atual && usuarioDoLogin(plataforma, atual.login);
  const dono = usuarioDoLogin(plataforma, login);
  const colega = equipe(estado).profissionais.some((p) => p.login === login && p !== atual);
  // A colleague may have a login without an account, so the team is checked as well as the
  // accounts. Keeping one's own login is no conflict.
  if (colega || (dono && dono !== conta)) {
    // For the login ana and a slug ending in -aurora, the first suggestion is ana.aurora; the
    // second adds the year of the state's clock.
    const sugestoes = [
      `${login}.${params.slug?.split('-').pop()}`,
      `${login}${new Date(estado.agora()).getFullYear()}`,
    ];
    return falhar(409, 'LOGIN_JA_EXISTE', { message: 'Este login já está em uso.', sugestoes });
  }
  // Only a new professional must bring a password. On a change, an empty one leaves the account's
  // password as it was.
  if (!atual && String(senha ?? '').length < 6)
    return falhar(422, 'A senha precisa ter pelo menos 6 caracteres.');

  const { profissionais } = equipe(estado);
  // Deleted professionals count too, so that a new one doesn't take over an id that old records
  // still point to.
  const id = atual?.id ?? proximoId([...profissionais, ...excluidos(estado).profissionais]);
  // An existing professional is changed in place, so the team's list keeps the same object. The
  // id, name and login come after the body's fields and win over them.
  const profissional = Object.assign(atual ?? { id, ordem: profissionais.length }, campos, {
    id,
    nome,
    login,
    ativo: Number(ligado(corpo.ativo)),
  }) as ProfissionalLocal;
  if (!atual) profissionais.push(profissional);

  // A role that isn't in the list falls back to the ordinary professional.
  const tipo_acesso = PAPEIS.find((papel) => papel === corpo.tipo_acesso) ?? 'profissional';
  profissional.tipo_acesso = tipo_acesso;
  if (conta)
    Object.assign(conta, { login, nome, tipo_acesso, ativo: ligado(corpo.ativo) }, senha ? { senha } : {});
  else if (senha)
    usuarios(plataforma).push({
      id,
      login,
      senha,
      nome,
      tipo_acesso,
      slug: params.slug ?? null,
      ativo: ligado(corpo.ativo),
    });

  // Without an array, the services stay as they are; an empty array takes the professional off all
  // of them.
  if (Array.isArray(servicos_ids)) vincular(estado, id, servicos_ids.map(numero), !atual);
  return { success: true, profissional: registroProfissional(estado, profissional) };
}

const doProfissional = <T extends { profissional_id: number }>(lista: T[], { query }: Pedido) =>
  lista.filter((r) => !query.profissional_id || r.profissional_id === numero(query.profissional_id));

/** Changes one weekday of a professional. A break that isn't told stays, as long as it fits the shift. */
export function salvarDia(estado: Estado, linha: JornadaProfissional) {
  const { jornadas } = equipe(estado);
  const { id: profissional_id } = exigirProfissional(estado, linha.profissional_id);
  const dia_semana = numero(linha.dia_semana);
  // The hours are compared as text, which works while they have two digits: 08:00 comes before
  // 19:00. A day off skips this check.
  if (ligado(linha.ativo) && String(linha.hora_inicio) >= String(linha.hora_fim)) {
    falhar(422, 'O fim da jornada precisa ser depois do início.');
  }
  const atual = jornadas.find((j) => j.profissional_id === profissional_id && j.dia_semana === dia_semana);
  // The new line is spread over the stored one, so a break left out keeps its old hours, while an
  // explicit null replaces them.
  const { intervalo_inicio = null, intervalo_fim = null } = { ...atual, ...linha };
  // The break must lie strictly inside the shift. With 12:30 to 13:30 stored and a shift now
  // ending at 13:00, the end doesn't fit and both hours become null.
  const cabe =
    ligado(linha.ativo) &&
    minutosDe(linha.hora_inicio) < minutosDe(intervalo_inicio) &&
    minutosDe(intervalo_fim) < minutosDe(linha.hora_fim);
  const intervalo = cabe
    ? { intervalo_inicio, intervalo_fim }
    : { intervalo_inicio: null, intervalo_fim: null };
  const campos = { ...linha, ...intervalo, profissional_id, dia_semana };
  // The stored id is put back last, in case the line brought another.
  if (atual) Object.assign(atual, campos, { id: atual.id });
  else jornadas.push({ ...campos, id: proximoId(jornadas) });
}

function lerBloqueio(estado: Estado, corpo: Pedido['corpo']): BloqueioProfissional {
  const bloqueio = corpo as BloqueioProfissional;
  const profissional_id = numero(bloqueio.profissional_id);
  if (!equipe(estado).profissionais.some((p) => p.id === profissional_id)) {
    return falhar(422, 'Selecione o profissional.');
  }
  // Dates written as year, month and day sort correctly as text. An absence of a single day, with
  // equal dates, is accepted.
  if (!bloqueio.data_inicio || String(bloqueio.data_fim) < bloqueio.data_inicio) {
    return falhar(422, 'O fim do período precisa ser igual ou posterior ao início.');
  }
  return { ...bloqueio, profissional_id };
}

const exigirBloqueio = ({ estado, params }: Pedido) =>
  exigir(equipe(estado).bloqueios, params.id, 'Bloqueio não encontrado.');

export const rotasEquipe: Rota[] = rotas(ADMIN, '/:slug/mobile-admin', {
  'GET /profissionais': ({ estado }) =>
    equipe(estado).profissionais.map((p) => registroProfissional(estado, p)),
  'POST /profissionais': (pedido) => salvar(pedido, null),
  'PUT /profissionais/:id': (pedido) => salvar(pedido, exigirProfissional(pedido.estado, pedido.params.id)),
  'DELETE /profissionais/:id': (pedido) => {
    const { estado, plataforma } = pedido;
    const profissional = exigirProfissional(pedido.estado, pedido.params.id);
    // Only bookings from today on that are still to be attended hold the deletion back; past ones
    // don't.
    const marcado = agenda(estado).agendamentos.some(
      (a) => a.profissional_id === profissional.id && a.data_agendamento >= dia(estado) && porAtender(a),
    );
    if (marcado)
      return falhar(409, 'Este profissional tem agendamentos em aberto. Desative-o em vez de excluir.');
    const toda = equipe(estado);
    const deOutros = (r: { profissional_id: number }) => r.profissional_id !== profissional.id;
    toda.profissionais.splice(toda.profissionais.indexOf(profissional), 1);
    toda.jornadas = toda.jornadas.filter(deOutros);
    toda.bloqueios = toda.bloqueios.filter(deOutros);
    // Kept for the choice of the next id in salvar.
    excluidos(estado).profissionais.push(profissional);
    const contas = usuarios(plataforma);
    const conta = contas.findIndex((u) => u.login === profissional.login);
    // Not everyone has an account, and a splice at -1 would remove somebody else's, the last in
    // the list.
    if (conta >= 0) contas.splice(conta, 1);
    return { success: true };
  },

  'GET /profissionais-horarios': (pedido) => doProfissional(equipe(pedido.estado).jornadas, pedido),
  'POST /profissionais-horarios': ({ estado, corpo }) => {
    salvarDia(estado, corpo as JornadaProfissional);
    return { success: true };
  },
  'POST /profissionais-horarios/aplicar-semanal': ({ estado, corpo }) => {
    const jornadas = (corpo.jornadas ?? []) as JornadaProfissional[];
    // The professional comes from the body and overrides what each line says.
    for (const linha of jornadas) salvarDia(estado, { ...linha, profissional_id: corpo.profissional_id });
    return { success: true, total: jornadas.length };
  },

  'GET /profissionais-bloqueios': (pedido) =>
    doProfissional(equipe(pedido.estado).bloqueios, pedido).map((b) => ({
      ...b,
      profissional_nome: equipe(pedido.estado).profissionais.find((p) => p.id === b.profissional_id)?.nome,
    })),
  'POST /profissionais-bloqueios': ({ estado, corpo }) => {
    const { bloqueios } = equipe(estado);
    const bloqueio = { ...lerBloqueio(estado, corpo), id: proximoId(bloqueios) };
    bloqueios.push(bloqueio);
    return { success: true, id: bloqueio.id };
  },
  'PUT /profissionais-bloqueios/:id': (pedido) => {
    const bloqueio = exigirBloqueio(pedido);
    // The absence is read and checked before anything is assigned, and its own id goes last so the
    // body can't change it.
    Object.assign(bloqueio, lerBloqueio(pedido.estado, pedido.corpo), { id: bloqueio.id });
    return { success: true, id: bloqueio.id };
  },
  'DELETE /profissionais-bloqueios/:id': (pedido) => {
    const { bloqueios } = equipe(pedido.estado);
    bloqueios.splice(bloqueios.indexOf(exigirBloqueio(pedido)), 1);
    return { success: true };
  },
});

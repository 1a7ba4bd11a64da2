/*
 * Runs the team's services against the local service, with the clock fixed, and checks two rules
 * of saving: when a stored break survives a change of hours, and how the lists of who performs a
 * service shrink.
 */
import { listarServicosAdminMobile } from '@/services/admin/catalogo';
import {
  atualizarProfissionalAdminMobile,
  listarProfissionaisAdminMobile,
  type ProfissionalPayload,
} from '@/services/admin/equipe';
import {
  listarJornadasProfissionaisAdminMobile,
  salvarHorarioProfissionalAdminMobile,
} from '@/services/admin/jornadas';

import { usarServico } from '../paraTestes';

/**
 * This is a Wednesday, so weekday 4 in the first test is tomorrow, a day that the sample keeps as
 * a working one.
 */
const servico = usarServico({ agora: '2026-03-18T10:07' });
const acesso = () => {
  const { slug, token } = servico.sessao('admin');
  return [slug!, token!] as const;
};

// The sample's break for professional 1 is 12:30 to 13:30. A shift that ends at 19:00 holds it;
// one that ends at 13:00 cuts it, and then both ends are cleared.
test.each([
  ['stays when the day leaves it out', { hora_fim: '19:00' }, '12:30'],
  ['goes when it no longer fits the shift', { hora_fim: '13:00' }, null],
  ['goes when it is told as none', { hora_fim: '19:00', intervalo_inicio: null, intervalo_fim: null }, null],
  ['goes with a day off', { ativo: false }, null],
])('a stored break %s', async (_, campos, intervalo_inicio) => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  const dia = { profissional_id: 1, dia_semana: 4, hora_inicio: '08:00', ativo: true, ...campos };
  await salvarHorarioProfissionalAdminMobile(...acesso(), dia);
  const salvos = await listarJornadasProfissionaisAdminMobile(...acesso(), 1);
  expect(salvos.find((j) => j.dia_semana === 4)).toMatchObject({ intervalo_inicio });
});

test("a colleague's services change for nobody else, also when the last one leaves a service", async () => {
  const quem = async (): Promise<Record<string, string>> =>
    Object.fromEntries(
      (await listarServicosAdminMobile(...acesso())).map((s) => [
        String(s.nome),
        s.profissionais_nomes ?? '',
      ]),
    );
  const antes = await quem();
  for (const profissional of await listarProfissionaisAdminMobile(...acesso())) {
    const salvo = { ...profissional, servicos_ids: [] } as ProfissionalPayload;
    // Everyone but professional 2 gives up all services, one save at a time, so some lists lose
    // their last name on the way.
    if (profissional.id !== 2) await atualizarProfissionalAdminMobile(...acesso(), profissional.id, salvo);
  }
  const depois = await quem();
  for (const [nome, nomes] of Object.entries(antes)) {
    // A service that Rafael performed must end with him alone, and the others with nobody, rather
    // than falling back to the whole team.
    expect([nome, depois[nome]]).toEqual([nome, nomes.includes('Rafael Lima') ? 'Rafael Lima' : '']);
  }
  const lista = await listarProfissionaisAdminMobile(...acesso());
  expect(lista.map((p) => Boolean(Number(p.servicos_count)))).toEqual(lista.map(({ id }) => id === 2));
});

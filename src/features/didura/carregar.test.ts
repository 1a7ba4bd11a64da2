import { papelDoUsuario, profissionaisDaTela, servicosDaTela } from './carregar';

const equipe = [
  { id: 1, ativo: 1 },
  { id: 4, ativo: 1 },
  { id: 5, ativo: 0 },
];
const servicos = [
  { id: 1, ativo: 0 },
  { id: 2, ativo: 1, profissionais_ids: [9] },
  { id: 3, ativo: 1 },
];

test.each([
  ['EMPRESA_ADMIN', 'admin', [1, 4], [2, 3]],
  ['admin', 'admin', [1, 4], [2, 3]],
  ['profissional', 'profissional', [4], [3]],
  ['recepcao', 'generico', null, null],
] as const)('%s: rights, team and services', (tipo_acesso, papel, daEquipe, oferecidos) => {
  const usuario = { tipo_acesso };
  expect(papelDoUsuario(usuario)).toBe(papel);
  if (!daEquipe) return;
  const profissionalId = papel === 'profissional' ? 4 : 0;
  const ids = (lista: { id?: unknown }[]) => lista.map(({ id }) => id);
  expect(ids(profissionaisDaTela(equipe, { papel, usuario, profissionalId }))).toEqual(daEquipe);
  expect(ids(servicosDaTela(servicos, { profissionalId }))).toEqual(oferecidos);
});

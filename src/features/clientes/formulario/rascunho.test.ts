/*
 * Pins down the way from a stored client to the draft and from the draft to the payload, along
 * with the masks and the checks that stand between them. The central promise is that opening and
 * saving a record changes nothing the user didn't touch, even where the stored value is one the
 * form would refuse if it were typed.
 */
import { converterNascimentoParaApi, mascararCep, mascararCpf, mascararUf } from '../formatos';
import { conferir, criarRascunho, montarPayload, temComplementares } from './rascunho';

// An empty result stands for both no date and an impossible one. 29 February passes for 2024 but
// not for 2023, which is no leap year; a date already in the API's order goes through unchanged.
test.each([
  ['28/02/1990', '1990-02-28'],
  ['29/02/2024', '2024-02-29'],
  ['29/02/2023', ''],
  ['31/04/2000', ''],
  ['10/13/2000', ''],
  ['10/05', ''],
  ['10/05/0099', ''],
  ['1990-07-15', '1990-07-15'],
  ['  ', ''],
])('birth date %j is sent as %j', (texto, enviado) => {
  expect(converterNascimentoParaApi(texto)).toBe(enviado);
});

test('masks follow the typing', () => {
  const digitos = '12345678901';
  // The first 3, 4, 7, 10 and 11 digits in turn: a separator appears only once a digit follows it,
  // so it never stands at the end and gets in the way of deleting.
  const passos = [3, 4, 7, 10, 11].map((n) => mascararCpf(digitos.slice(0, n)));
  expect(passos).toEqual(['123', '123.4', '123.456.7', '123.456.789-0', '123.456.789-01']);
  expect(['04101', '041010'].map(mascararCep)).toEqual(['04101', '04101-0']);
  expect(['s1p', 'çé', 'spo'].map(mascararUf)).toEqual(['SP', '', 'SP']);
});

test('a name alone sends every field', () => {
  const payload = montarPayload({ ...criarRascunho(), nome: ' Ana ' });
  const { nome, dados_complementares_presente, ...vazios } = payload;
  expect([nome, dados_complementares_presente]).toEqual(['Ana', true]);
  // Fields left blank have to go out as empty text; a null or undefined among them would be caught
  // here.
  expect(Object.values(vazios).filter((valor) => valor !== '')).toEqual([]);
});

test('what an edit leaves alone goes back as it was stored', () => {
  const guardado = {
    nome: 'Ana',
    telefone: '(11) 98765-4321',
    data_nascimento: '1990-07-15 00:00:00',
    cpf: '12345678901',
    cep: '04101000',
    uf: 'Paraná',
    genero: 'antigo',
    origem_cliente: 'feira',
  };
  const rascunho = criarRascunho(guardado);
  expect(rascunho).toMatchObject({ data_nascimento: '15/07/1990', cpf: '123.456.789-01', uf: 'Paraná' });
  // Without a stored record to compare with, the values come back through the conversions alone:
  // 123.456.789-01 is reduced to its digits again, and the date loses its time.
  expect(montarPayload(rascunho)).toMatchObject({ ...guardado, data_nascimento: '1990-07-15' });
  // More than its field can show, and less than it needs.
  const estranho = {
    ...guardado,
    cpf: '12.345.678/0001-95',
    responsavel_cpf: '123',
    data_nascimento: '15/07/1990',
  };
  const corrigido = { ...criarRascunho(estranho), telefone: '11 91234-5678' };
  // Three digits are neither none nor eleven, yet the guardian's CPF passes because it still
  // equals what was stored. One changed digit, as in 124 below, ends that exemption.
  expect(conferir(corrigido, estranho)).toBeNull();
  expect(montarPayload(corrigido, estranho)).toMatchObject({
    ...estranho,
    data_nascimento: '1990-07-15',
    telefone: '11 91234-5678',
  });
  expect(conferir({ ...corrigido, responsavel_cpf: '124' }, estranho)?.campo).toBe('responsavel_cpf');
  expect(montarPayload(criarRascunho({ uf: 'sp' })).uf).toBe('SP');
  expect(montarPayload(criarRascunho({ data_nascimento: '05/03/90' })).data_nascimento).toBe('1990-03-05');
  // Blank space doesn't count as something filled in.
  expect([temComplementares({ nome: 'Ana', rg: ' ' }), temComplementares(guardado)]).toEqual([false, true]);
});

// Where two fields are wrong, the first in the order of the checks is reported: the date before
// the CPF, the client's CPF before the guardian's. The last row shows that phone, CEP and e-mail
// don't hold a save back.
test.each([
  [{ nome: ' ' }, 'Informe o nome do cliente.'],
  [{ data_nascimento: '31/04/1990', cpf: '1' }, 'Informe a data de nascimento no formato DD/MM/AAAA.'],
  [{ cpf: '123.456.789-0', responsavel_cpf: '1' }, 'O CPF do cliente deve conter 11 dígitos.'],
  [{ responsavel_cpf: '1' }, 'O CPF do responsável deve conter 11 dígitos.'],
  [{ telefone: '(11) 98765-4321 / 3333-4444', cep: '04', email: 'x' }, undefined],
])('%j is refused with %j', (campos, aviso) => {
  expect(conferir({ ...criarRascunho(), nome: 'Ana', ...campos })?.aviso).toBe(aviso);
});

test('whoever doesn’t know the year of a stored birthday is told the way out', () => {
  // A day and month without a year can't be converted, and unlike a CPF the date has no exemption
  // for being untouched. Emptying the field is what lets the record be saved.
  const guardado = criarRascunho({ nome: 'Ana', data_nascimento: '05/03' });
  expect(conferir(guardado)?.mensagem).toMatch(/ Se não souber, deixe em branco\.$/);
  expect(conferir({ ...guardado, data_nascimento: '' })).toBeNull();
});

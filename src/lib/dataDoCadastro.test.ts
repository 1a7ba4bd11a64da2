/*
 * Checks how record dates of many forms become a shown text, a month number and a day to send.
 */
import { dataDoCadastro, diaDoCadastro, mesDoCadastro } from './dataDoCadastro';

test.each([
  [null, '', 0],
  ['1990-07-15T03:00:00.000Z', '15/07/1990', 7],
  ['15/07', '15/07', 7],
  ['5/3', '05/03', 3],
  ['5/3/1990', '05/03/1990', 3],
  ['05-03-1990 00:00:00', '05/03/1990', 3],
  ['05031990', '05/03/1990', 3],
  ['05/03/90', '05/03/1990', 3],
  ['18/03/26', '18/03/2026', 3],
  ['19/03/26', '19/03/1926', 3],
  ['Sun Jul 5 1990 00:00:00 GMT-0300', '05/07/1990', 7],
  ['sem data', 'sem data', 0],
])('the date %j is read as %j', (valor, texto, mes) => {
  // With today at 18 March 2026, 18/03/26 is still 2026, while 19/03/26 would lie ahead and falls
  // to 1926.
  expect([dataDoCadastro(valor, '2026-03-18'), mesDoCadastro(valor)]).toEqual([texto, mes]);
});

test('a birth date is sent whole or not at all', () => {
  const datas = ['1990-05-04T00:00:00', '05/03/90', '5/3', '31/02/1990', 'sem data', null];
  // 5/3 lacks a year and February has no 31st, so both come out empty.
  expect(datas.map((data) => diaDoCadastro(data, '2026-03-18'))).toEqual([
    '1990-05-04',
    '1990-03-05',
    '',
    '',
    '',
    '',
  ]);
});

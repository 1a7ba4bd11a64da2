/*
 * Checks the way of a phone through the app: its stored digits, its display, its WhatsApp link,
 * the mask of its field and the reasons why no message would reach it. Much of it turns on 55,
 * which is both the country code and an area code, so that the count of digits decides.
 */
import {
  digitosTelefone,
  falhaDoTelefone,
  formatarTelefone,
  linkWhatsapp,
  mascararTelefone,
} from './telefone';

// '5533334444' keeps its 55, as only eight digits follow it. The leading zero of '031999998888'
// stays in the digits and on display, and only the link drops it.
test.each([
  // stored                 digits          shown              WhatsApp number
  ['(31) 99999-8888', '31999998888', '(31) 99999-8888', '5531999998888'],
  ['+55 31 99999-8888', '31999998888', '(31) 99999-8888', '5531999998888'],
  ['553133334444', '3133334444', '(31) 3333-4444', '553133334444'],
  // Area code 55: the same two digits, but no country code.
  ['55999998888', '55999998888', '(55) 99999-8888', '5555999998888'],
  ['5533334444', '5533334444', '(55) 3333-4444', '555533334444'],
  ['5555999998888', '55999998888', '(55) 99999-8888', '5555999998888'],
  ['031999998888', '031999998888', '031999998888', '5531999998888'],
])('phone %s', (guardado, digitos, exibido, destino) => {
  expect(digitosTelefone(guardado)).toBe(digitos);
  expect(formatarTelefone(guardado)).toBe(exibido);
  expect(linkWhatsapp(guardado)).toBe(`https://wa.me/${destino}`);
});

test('links carry the text whole, in both forms', () => {
  expect(linkWhatsapp('31999998888', 'Olá & até já? 💇')).toBe(
    'https://wa.me/5531999998888?text=Ol%C3%A1%20%26%20at%C3%A9%20j%C3%A1%3F%20%F0%9F%92%87',
  );
  expect(linkWhatsapp('31999998888', 'Oi', { app: true })).toBe(
    'whatsapp://send?phone=5531999998888&text=Oi',
  );
  expect([null, 'sem telefone'].map((nenhum) => linkWhatsapp(nenhum, 'Oi'))).toEqual(['', '']);
  expect(linkWhatsapp(null, 'Oi', { escolher: true })).toBe('https://wa.me/?text=Oi');
});

test('a phone takes shape while it is typed', () => {
  expect(['', '3', '319', '3199999', '3199998888', '319999988887'].map(mascararTelefone)).toEqual([
    '',
    '(3',
    '(31) 9',
    '(31) 9999-9',
    '(31) 9999-8888',
    '(31) 99999-8888',
  ]);
  // Area code 55, and a "+55" that is typed key by key.
  let digitado = '';
  // From the first digit on, the text starts with "(5", so the mask takes 55 for an area code and
  // never strips it. The last two keys, 2 and 1, fall beyond the 11 digits.
  for (const tecla of '+5511987654321') digitado = mascararTelefone(digitado + tecla);
  expect(digitado).toBe('(55) 11987-6543');
});

// '(55) 91 98765-4321' looks masked, but its 13 digits mark it as pasted, so 55 goes; '(55)
// 98765-43210' has 12 and only loses its last digit.
test.each([
  ['+55 91 98765-4321', '(91) 98765-4321'],
  ['+55 (11) 3333-4444', '(11) 3333-4444'],
  ['(+55) 91 98765-4321', '(91) 98765-4321'],
  ['(55) 91 98765-4321', '(91) 98765-4321'],
  ['0055 91 98765-4321', '(91) 98765-4321'],
  ['091 98765-4321', '(91) 98765-4321'],
  ['(091) 98765-4321', '(91) 98765-4321'],
  ['55 98765-4321', '(55) 98765-4321'],
  ['(55) 98765-43210', '(55) 98765-4321'],
])('pasted phone %s', (colado, mostrado) => expect(mascararTelefone(colado)).toBe(mostrado));

// The extension brings its row to 14 digits, still one phone; two local numbers make 16.
test.each([
  ['98765-4321', 'sem DDD'],
  ['3333-4444', 'sem DDD'],
  ['(11) 98765-4321 / (11) 3333-4444', 'mais de um'],
  ['3333-4444 ou 3333-5555', 'mais de um'],
  ['(11) 98765-4321', null],
  ['(55) 3333-4444', null],
  ['+55 (11) 98765-4321', null],
  ['0055 11 98765-4321', null],
  ['+55 (011) 98765-4321', null],
  ['(11) 3333-4444 ramal 1234', null],
  ['(31) 9876', null],
  ['', null],
  [null, null],
])('what keeps a message from %j: %j', (digitado, falha) => expect(falhaDoTelefone(digitado)).toBe(falha));

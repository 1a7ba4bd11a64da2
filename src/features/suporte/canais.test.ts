/*
 * Pins down how support links are built from the configuration, how usable channels are counted
 * and which company name is used.
 */
import { montarCanais, nomeDaEmpresa, textoCanais } from './canais';

test('every "{empresa}" becomes the name as it is written, and nothing else does', () => {
  // The name holds '$&', which a plain replacement text would turn into the matched "{empresa}".
  // The capitalised "{Empresa}" has to stay as it is.
  const { whatsapp, email } = montarCanais(
    {
      whatsapp_numero: '+55 (11) 4002-8922',
      whatsapp_mensagem: 'Sou da {empresa}. {empresa}! {Empresa}',
      email_endereco: ' ajuda@exemplo.com ',
      email_mensagem: 'R$ & {empresa}?',
    },
    'Corte $& Cia',
  );
  expect(whatsapp).toBe(
    `https://wa.me/551140028922?text=${encodeURIComponent('Sou da Corte $& Cia. Corte $& Cia! {Empresa}')}`,
  );
  expect(email).toBe(`mailto:ajuda@exemplo.com?body=${encodeURIComponent('R$ & Corte $& Cia?')}`);
});

// A number without digits and an address of blanks don't count.
test.each([
  [{}, '0 canais de atendimento disponíveis'],
  [
    { whatsapp_numero: '--', email_endereco: '  ', youtube_url: ' https://a.b ' },
    '1 canal de atendimento disponível',
  ],
  [{ whatsapp_numero: '1', email_endereco: 'a@b' }, '2 canais de atendimento disponíveis'],
])('a channel without an address is none: %j', (suporte, texto) => {
  expect(textoCanais(montarCanais(suporte, 'X'))).toBe(texto);
});

test('a company without a name anywhere is not left blank', () => {
  // The blank first name is passed over and the next one is trimmed.
  expect(nomeDaEmpresa({ empresa: { nome: ' ' }, empresa_nome: ' Aurora ' })).toBe('Aurora');
  expect(nomeDaEmpresa({})).toBe('Não informada');
});

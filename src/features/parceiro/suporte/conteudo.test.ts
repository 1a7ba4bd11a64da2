/*
 * Pins how the help centre's loosely typed lists become topics and entries, and how channels turn
 * into links or into empty strings.
 */
import { lerEntradas, lerTopicos, montarCanais } from './conteudo';

describe('help centre', () => {
  test('lists however they were typed', () => {
    expect(lerTopicos('Agenda; Vendas\n\nPix ;')).toEqual(['Agenda', 'Vendas', 'Pix']);
    expect(lerTopicos([{ titulo: '', nome: 'não' }, 5, { topico: 'Sim' }, null])).toEqual(['5', 'Sim']);
    // The empty object is dropped but still uses up number 2. The last entry has only texto, which
    // then serves as both title and text.
    expect(lerEntradas('["a",{},{"assunto":"c","texto":"d"},{"texto":"e"}]')).toEqual([
      { titulo: 'a', texto: '', numero: '1', icone: '' },
      { titulo: 'c', texto: 'd', numero: '3', icone: '' },
      { titulo: 'e', texto: 'e', numero: '4', icone: '' },
    ]);
    for (const valor of [7, '7', true, '{"a":1}', null]) expect(lerEntradas(valor)).toEqual([]);
  });

  test('channels name the partner, and a channel without an address is none', () => {
    expect(montarCanais({ whatsapp_numero: '(11) 4002-8922' }, '')).toEqual({
      whatsapp: 'https://wa.me/551140028922',
      email: '',
      youtube: '',
    });
    // A dash holds no digits, so there is no number to link to.
    expect(montarCanais({ whatsapp_numero: ' - ', email_endereco: 'a@b.c' }, 'Zé')).toMatchObject({
      whatsapp: '',
      email: 'mailto:a@b.c?body=Parceiro%3A%20Z%C3%A9.',
    });
  });
});

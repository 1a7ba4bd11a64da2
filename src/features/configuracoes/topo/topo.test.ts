/*
 * Checks the header's record both ways: reading, which fills the gaps, and turning it back into
 * the server's form.
 */
import { lerTopo, montarTopo } from './topo';

/**
 * The blanks matter: the name has to come out trimmed, and a welcome text of blanks alone counts
 * as none.
 */
const EMPRESA = { nome: ' Studio ', texto_boas_vindas: ' ' };

it('offers a text only where none was ever set', () => {
  // The '' stays empty, while null and the missing keys count as never set.
  expect(lerTopo({ agendamento_saudacao: '', agendamento_titulo: null }, EMPRESA)).toMatchObject({
    agendamento_saudacao: '',
    agendamento_titulo: 'Agende seu horário',
    agendamento_subtitulo: expect.stringMatching(/^Agende seu horário com Studio\. Selecione/),
    agendamento_selo_texto: '',
  });
  const subtitulo = (empresa: Parameters<typeof lerTopo>[1]) => lerTopo({}, empresa).agendamento_subtitulo;
  expect(subtitulo({ nome: 'x', texto_boas_vindas: ' Oi ' })).toBe('Oi');
  expect(subtitulo(null)).toMatch(/^Escolha o serviço, profissional/);
});

it('a badge is off only where the server says 0, and goes back as a number', () => {
  // The address flag is missing here, so it reads as on and goes back as 1.
  const topo = lerTopo({ agendamento_mostrar_status: '0' }, null);
  expect(montarTopo(topo)).toMatchObject({ agendamento_mostrar_status: 0, agendamento_mostrar_endereco: 1 });
});

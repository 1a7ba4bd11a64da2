/*
 * Holds the rules of ./formulario to worked examples: what is sent, what stops the save, the price
 * with the gain on it, and the credentials read from a reply. The cases share one partner and one
 * valid form, and the refusals spoil that form one field at a time.
 */
import {
  conferir,
  formularioNovo,
  ganhoMensal,
  lerCredenciais,
  montarPayload,
  montarTextoCredenciais,
  slugPrevia,
  valorVenda,
} from './formulario';

describe('a company for a client', () => {
  const PARCEIRO = { preco_sugerido: '69.90', valor_base_mensal: 20 };
  // Valid but untidy: outer spaces, capitals, and a phone with a leading 0 and punctuation. The
  // payload shows what is cleaned and what stays, such as the three spaces inside "Ana   Lima".
  const CERTO = {
    nome: ' Clínica Central ',
    responsavel_nome: 'Ana   Lima',
    responsavel_email: ' Ana@Central.com ',
    responsavel_telefone: '0 (55) 99123-4567',
    documento: '12345678000195',
    segmento: { id: '3', nome: 'Clínica', slug: 'clinica' },
    valor_cliente_final: '1.234,56',
  };

  test('what is sent', () => {
    expect(conferir(CERTO, PARCEIRO)).toBeNull();
    expect(montarPayload(CERTO, PARCEIRO)).toEqual({
      nome: 'Clínica Central',
      responsavel_nome: 'Ana   Lima',
      responsavel_email: 'ana@central.com',
      responsavel_telefone: '55991234567',
      documento: '12345678000195',
      segmento: 'clinica',
      segmento_id: 3,
      valor_cliente_final: 1234.56,
      admin_nome: 'Ana   Lima',
      admin_login: 'ana@central.com',
    });
    // The field starts with a decimal comma. A partner without a suggested price gets 40.
    expect(formularioNovo(PARCEIRO).valor_cliente_final).toBe('69,90');
    expect(formularioNovo({}).valor_cliente_final).toBe('40');
  });

  // The second value is part of the message expected. "美容" isn't empty but leaves no slug; the
  // phone has 13 digits where 10 or 11 pass; 12 digits fit neither document length.
  test.each([
    [{ nome: ' ' }, 'Informe o nome da empresa.'],
    [{ nome: '美容' }, 'Informe um nome válido'],
    [{ segmento: { id: 0, slug: 'x' } }, 'Selecione um segmento'],
    [{ responsavel_nome: ' Ana ' }, 'Informe pelo menos nome e sobrenome'],
    [{ responsavel_email: 'ana@central' }, 'Informe um e-mail'],
    [{ responsavel_telefone: '5511988887777' }, 'Informe um WhatsApp'],
    [{ documento: '123456789012' }, 'Informe um CPF'],
    [{ valor_cliente_final: '1.200' }, 'Valor vendido: confira'],
    [{ valor_cliente_final: 'grátis' }, 'Valor vendido: confira'],
    [{ valor_cliente_final: '-5' }, 'Valor vendido: confira'],
  ])('%j stops the save', (dados, falta) => {
    // Each row has a single key, which is also the field that conferir has to name.
    const campo = Object.keys(dados)[0];
    expect(conferir({ ...CERTO, ...dados }, PARCEIRO)).toEqual({
      campo,
      mensagem: expect.stringContaining(falta),
    });
  });

  test('the price, and what the partner earns on it', () => {
    // An empty field takes the suggested 69.9, but a typed 0 stays 0.
    expect(['49,90', '', '0'].map((texto) => valorVenda(texto, PARCEIRO))).toEqual([49.9, 69.9, 0]);
    // 10 less the base of 20 would be -10, and is held at 0.
    expect(ganhoMensal(10, PARCEIRO)).toBe(0);
    expect(ganhoMensal(NaN, PARCEIRO)).toBe(0);
  });

  test('the way in, as the reply tells it or as it was typed', () => {
    const enviada = montarPayload(CERTO, PARCEIRO);
    expect(lerCredenciais({}, enviada)).toMatchObject({
      nome: 'Clínica Central',
      slug: 'clinicacentral',
      login: 'ana@central.com',
      senha: '-',
    });
    // usuario_admin has no login, so its e-mail is used. The login in acesso is passed over.
    const resposta = {
      usuario_admin: { email: 'a@b.c', senha_provisoria: 'X1' },
      acesso: { login: 'outro' },
    };
    const linhas = montarTextoCredenciais(lerCredenciais(resposta, enviada)).split('\n');
    expect(linhas).toHaveLength(18);
    // Positions 7, 10 and 13 are the panel, the login and the password. A line added higher up in
    // the text would shift them.
    expect([linhas[7], linhas[10], linhas[13]]).toEqual([
      expect.stringMatching(/\/clinicacentral\/admin$/),
      'a@b.c',
      'X1',
    ]);
    expect(slugPrevia('Ação & Cia 2')).toBe('acaocia2');
  });
});

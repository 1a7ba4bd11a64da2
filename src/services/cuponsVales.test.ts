/** @jest-environment node */
import { usarServico } from '../../local-service/paraTestes';
import { concluirDiduramentoAdminMobile, listarDiduramentosAdminMobile } from './admin/agenda';
import { buscarFinanceiroAdminMobile } from './admin/financeiro';
import {
  alterarStatusCupom,
  excluirCupom,
  listarCupons,
  listarUsosCupom,
  moedaCupom,
  previaCupomDidura,
  type ConsultaCupom,
} from './cupons';
import {
  cancelarVale,
  confirmarPagamentoVale,
  consultarValePorCodigo,
  detalharVale,
  listarVales,
  textoWhatsVale,
  venderVale,
} from './valePresente';

const SLUG = 'studio-aurora';
const HOJE = '2025-03-12';

const servico = usarServico({ agora: '2025-03-12T10:30' });
const { token } = servico.sessao('admin');

const saldoCaixa = async () =>
  Number((await buscarFinanceiroAdminMobile(SLUG, token, {})).resumo?.saldo_em_caixa);

describe('coupons', () => {
  const consulta = (
    codigo: string,
    servicoId: number,
    mudancas: Partial<ConsultaCupom> = {},
  ): ConsultaCupom => ({
    codigo,
    cliente_id: 1,
    telefone: '11987654321',
    servicos: [{ servico_id: servicoId, servico_configuracao_id: null, coberto: false }],
    ...mudancas,
  });
  const previa = (...args: Parameters<typeof consulta>) => previaCupomDidura(SLUG, token, consulta(...args));

  it('takes the discount off the services that it covers', async () => {
    // Corte feminino 110, Escova 70, Manicure 40.
    expect(await previa('aurora20', 1)).toMatchObject({
      cupom: { codigo: 'AURORA20' },
      rotulo: 'R$ 20 OFF',
      desconto: 20,
      valor_final: 90,
    });
    const servicos = [1, 5].map((servico_id) => ({
      servico_id,
      servico_configuracao_id: null,
      coberto: false,
    }));
    expect(await previa('UNHAS15', 0, { servicos })).toMatchObject({ desconto: 6, valor_final: 144 });
    servicos[1]!.coberto = true;
    await expect(previa('UNHAS15', 0, { servicos })).rejects.toThrow('não vale para os serviços');
  });

  it.each([
    ['NADA', 'não encontrado'],
    ['VERAO25', 'venceu'],
    ['FESTAS', 'não começou'],
    ['RELAMPAGO', 'todas as vezes'],
    ['VOLTE-7K2', 'outro cliente'],
    ['BEMVINDA10', 'primeira visita'],
  ])('refuses %s, with the text alone', async (codigo, texto) => {
    const erro = await previa(codigo, 1).catch((e) => e);
    expect(erro.message).toContain(texto);
    expect(erro.message).not.toContain('HTTP');
    expect(erro.status).toBeUndefined();
  });

  it('keeps a used coupon on record, and switches by the value that is sent', async () => {
    await alterarStatusCupom(SLUG, token, 2, false);
    await expect(previa('AURORA20', 1)).rejects.toThrow('desligado');
    await excluirCupom(SLUG, token, 2);
    await excluirCupom(SLUG, token, 7);
    const { cupons } = await listarCupons(SLUG, token);
    expect(cupons?.map((c) => c.id)).toEqual([8, 6, 5, 4, 3, 2, 1]);
    expect((await listarUsosCupom(SLUG, token, 2)).usos?.length).toBeGreaterThan(0);
  });

  it('reports a missing company before a missing login', async () => {
    await expect(listarCupons(' / ', '')).rejects.toThrow('Slug do salão não informado.');
    await expect(listarCupons(SLUG, '  ')).rejects.toThrow('Token não informado.');
    expect([undefined, '', 1234.5].map(moedaCupom)).toEqual([
      'R$\u00a00,00',
      'R$\u00a00,00',
      'R$\u00a01.234,50',
    ]);
  });
});

describe('gift cards', () => {
  it('finds a code as it was typed, in one segment of the path', async () => {
    expect((await consultarValePorCodigo(SLUG, token, '  vp-7k3d-q9xm ')).vale).toMatchObject({
      id: 2,
      saldo: 90,
    });
    servico.pedidos = [];
    await expect(consultarValePorCodigo(SLUG, token, 'VP/1?x')).rejects.toThrow('não encontrado');
    expect(servico.pedidos[0]?.caminho).toMatch(/\/consultar\/VP%2F1%3Fx$/);
  });

  it('is sold into the cash, spent at a conclusion, and can then not be cancelled', async () => {
    const antes = await saldoCaixa();
    const { vale } = await venderVale(SLUG, token, {
      valor: 75.5,
      forma_pagamento: 'pix',
      comprador_cliente_id: null,
      comprador_nome: 'Otávio',
      comprador_telefone: '',
      presenteado_cliente_id: 1,
      presenteado_nome: 'Mariana Alves',
      presenteado_telefone: '',
      mensagem: '',
      validade: null,
      observacao: '',
    });
    expect(await saldoCaixa()).toBeCloseTo(antes + 75.5, 6);

    const doDia = await listarDiduramentosAdminMobile(SLUG, token, HOJE);
    const atendimento = doDia.find((a) => a.cliente_id === 1)!;
    const valor = Number(atendimento.valor_servico);
    await concluirDiduramentoAdminMobile(SLUG, token, atendimento.id, {
      forma_pagamento: 'outro',
      parcelas: 1,
      valor_pago: 50,
      pagamentos: [
        { forma_pagamento: 'dinheiro', valor: 50, parcelas: 1, data_vencimento: null },
        { forma_pagamento: 'fiado', valor: valor - 110.5, parcelas: 1, data_vencimento: '2025-04-01' },
      ],
      observacao_pagamento: null,
      servicos_realizados_ids: [1, 2],
      valor_servicos_realizados: valor,
      profissional_realizado_id: 1,
      pagamento_pacote: false,
      fidelidade_resgate_id: null,
      fidelidade_resgates_ids: [],
      avaliacao_solicitar: false,
      avaliacao_tipo: null,
      abatimento_avaliacao_id: null,
      abatimento_avaliacao_valor: null,
      avaliacao_cobrar_junto: false,
      vale_presente_codigo: vale!.codigo!,
      vale_presente_valor: 60.5,
    });
    // The card's money had come in when it was sold.
    expect(await saldoCaixa()).toBeCloseTo(antes + 125.5, 6);
    const extrato = await detalharVale(SLUG, token, vale!.id);
    expect(extrato.vale).toMatchObject({ saldo: 15, usado: 60.5, situacao: 'ativo' });
    expect(extrato.movimentos?.[0]).toMatchObject({
      tipo: 'uso',
      agendamento_id: atendimento.id,
      saldo_apos: 15,
    });
    const { a_receber } = await buscarFinanceiroAdminMobile(SLUG, token, {});
    expect(
      a_receber?.find((c) => c.forma_pagamento === 'fiado' && c.agendamento_id === atendimento.id),
    ).toMatchObject({
      data_vencimento: '2025-04-01',
    });
    await expect(cancelarVale(SLUG, token, vale!.id)).rejects.toThrow('já usado');
  });

  it("books an order of the company's page only once its payment is confirmed", async () => {
    const { vales } = await listarVales(SLUG, token);
    const pedido = vales?.find((v) => v.situacao === 'aguardando');
    await expect(consultarValePorCodigo(SLUG, token, pedido!.codigo!)).rejects.toThrow('aguarda');
    const antes = await saldoCaixa();
    servico.pedidos = [];
    await confirmarPagamentoVale(SLUG, token, pedido!.id);
    expect(servico.pedidos[0]?.corpo).toEqual({ forma_pagamento: 'pix' });
    expect(await saldoCaixa()).toBeCloseTo(antes + Number(pedido!.valor_inicial), 6);
    await cancelarVale(SLUG, token, pedido!.id);
    expect(servico.pedidos.at(-1)?.corpo).toEqual({ motivo: '' });
    expect(await saldoCaixa()).toBeCloseTo(antes, 6);
  });

  it('writes the message that announces it', () => {
    const texto = (vale: object) =>
      textoWhatsVale({ codigo_exibicao: 'VP-1', valor_inicial: 50, ...vale }).split('\n');
    const codigo = 'Código: *VP-1*';
    const fim = 'Basta informar o código no atendimento.';
    expect(texto({})).toEqual(['🎁 Você ganhou um vale-presente de R$\u00a050,00!', codigo, fim]);
    expect(
      texto({
        presenteado_nome: '  Ana Lima',
        mensagem: 'Oi',
        comprador_nome: 'Rui',
        validade: '2026-01-31 00:00:00',
      }),
    ).toEqual([
      '🎁 Ana, você ganhou um vale-presente de R$\u00a050,00!',
      '"Oi" — Rui',
      codigo,
      'Válido até 31/01/2026.',
      fim,
    ]);
    expect(texto({ comprador_nome: 'Rui', validade: '31/01/2026' }).slice(1)).toEqual([
      'Presente de Rui.',
      codigo,
      fim,
    ]);
    expect(texto({ mensagem: 'Oi' })[1]).toBe('"Oi"');
    expect(texto({ usado: '10.00', saldo: '40.00' }).slice(1)).toEqual([
      codigo,
      'Saldo: R$\u00a040,00.',
      fim,
    ]);
    expect(texto({ usado: 0, saldo: 50 })).toHaveLength(3);
  });
});

/** @jest-environment node */
import { usarServico } from '../../local-service/paraTestes';
import {
  buscarQrCodeWhatsappMobile,
  buscarSegmentosEmpresasMobile,
  buscarStatusWhatsappMobile,
  conectarWhatsappMobile,
  desconectarWhatsappMobile,
  resolverUrlArquivo,
} from './configuracoes';

const SLUG = 'studio-aurora';
/**
 * The clock starts at a set time because the connection test below depends on a minute going by.
 */
const servico = usarServico({ agora: '2025-03-12T10:30' });
const { token } = servico.sessao('admin');

it('connects by QR code and disconnects', async () => {
  // Asks the service afresh at each call, so every check sees the state at that moment.
  const estado = async () => (await buscarStatusWhatsappMobile(SLUG, token)).status_conexao;
  expect(await estado()).toBe('desconectado');
  // The caller begins a connection where there is no QR code yet, however that is said.
  for (const corpo of [{}, { success: false }]) {
    // An empty body and a plain refusal must both resolve without a picture; if either were
    // thrown, the caller would never get to ask for a connection.
    servico.ajustar({ caminho: '/qrcode', status: 200, corpo });
    expect((await buscarQrCodeWhatsappMobile(SLUG, token)).qr_image).toBeUndefined();
  }
  const { qr_image } = await conectarWhatsappMobile(SLUG, token);
  expect(qr_image).toMatch(/^data:image\//);
  // Asking for the code after connecting gives the same picture, not a new one.
  expect((await buscarQrCodeWhatsappMobile(SLUG, token)).qr_image).toBe(qr_image);
  expect(await estado()).toBe('qr_gerado');
  // Moving the clock on by a minute is what makes the local service report the code as read; no
  // call does it.
  jest.setSystemTime(new Date('2025-03-12T10:31'));
  expect(await estado()).toBe('conectado');
  await desconectarWhatsappMobile(SLUG, token);
  expect(await estado()).toBe('desconectado');
});

it("tells the service's own text with the status, and a text of its own last", async () => {
  servico.ajustar({ caminho: '/status', status: 500, corpo: { error: 'Aguarde 10 minutos' } });
  // The anchors matter: the text comes first, the status after it, and nothing else.
  await expect(buscarStatusWhatsappMobile(SLUG, token)).rejects.toThrow(/^Aguarde 10 minutos \| HTTP 500$/);
  // Status 0 stands for a cut connection. There is no HTTP status to add, so the message must not
  // mention one.
  servico.ajustar({ caminho: '/status', status: 0 });
  const erro = await buscarStatusWhatsappMobile(SLUG, token).catch((e) => e);
  expect(erro.message).not.toContain('HTTP');
  // The slug is checked inside the wrapped call, so a blank one comes back as a rejection and not
  // as an immediate throw.
  await expect(buscarStatusWhatsappMobile('', token)).rejects.toThrow(/^Slug da empresa não informado\.$/);
});

describe('segments', () => {
  const DA_EMPRESA = `/${SLUG}/mobile-admin/segmentos-empresas`;
  const PUBLICOS = ['/api/publico/segmentos', '/api/publico/empresas/segmentos'];
  // The paths in the order asked, which shows both which lists were tried and where the search
  // stopped.
  const caminhos = () => servico.pedidos.map((p) => p.caminho);

  // Each row gives what goes wrong with the company's own list and the paths then expected. The
  // second public list is missing from all of them, since the first one answers.
  it.each([
    ['nothing', null, [DA_EMPRESA]],
    ['a 404', { status: 404 }, [DA_EMPRESA, PUBLICOS[0]]],
    ['a cut connection', { status: 0 }, [DA_EMPRESA, PUBLICOS[0]]],
    ['a reply without a list', { status: 200, corpo: { data: { total: 1 } } }, [DA_EMPRESA, PUBLICOS[0]]],
  ])('after %s asks on only as far as needed', async (_caso, ajuste, esperados) => {
    if (ajuste) servico.ajustar({ caminho: DA_EMPRESA, ...ajuste });
    expect((await buscarSegmentosEmpresasMobile(SLUG, token)).length).toBeGreaterThan(5);
    expect(caminhos()).toEqual(esperados);
  });

  it('stops at a real failure, and at a blank company', async () => {
    // A 500 ends the search at once, whereas 401, 403, 404 or no status would let it go on to the
    // public lists.
    servico.ajustar({ caminho: DA_EMPRESA, status: 500, corpo: { message: 'Fora do ar' } });
    await expect(buscarSegmentosEmpresasMobile(SLUG, token)).rejects.toThrow('Fora do ar | HTTP 500');
    expect(caminhos()).toEqual([DA_EMPRESA]);
    await expect(buscarSegmentosEmpresasMobile('  ', token)).rejects.toThrow(
      'Slug da empresa não informado.',
    );
    // Still the one request from before: a blank slug fails while the candidates are being
    // gathered, ahead of any call.
    expect(caminhos()).toHaveLength(1);
  });

  it('asks the public lists alone without a login, and gives a text when none has a list', async () => {
    // The change holds for two replies, one for each public list. A null list falls through to the
    // whole body, which is no array, so the search moves on.
    servico.ajustar({ caminho: '/api/publico', status: 200, corpo: { segmentos: null }, vezes: 2 });
    // Neither request failed as such, so the error prepared before the loop is the one told,
    // without a status.
    await expect(buscarSegmentosEmpresasMobile(SLUG)).rejects.toThrow(
      /^Erro ao carregar segmentos da empresa\.$/,
    );
    expect(caminhos()).toEqual(PUBLICOS);
  });

  it('keeps what can be chosen', async () => {
    const corpo = {
      data: {
        segmentos: [
          { id: '7', label: ' Spa ', valor: 'spa' },
          { id: 8, nome: 'Pet' },
          { id: 0, nome: 'X' },
          null,
        ],
      },
    };
    servico.ajustar({ caminho: '/api/publico', status: 200, corpo });
    // The name comes from the label when there is none, and the slug from `valor`, then from the
    // name. The item's own fields stay beside them, the label untrimmed. An id of 0 and a null
    // item both end with no id and are dropped.
    expect(await buscarSegmentosEmpresasMobile()).toEqual([
      { id: 7, nome: 'Spa', slug: 'spa', label: ' Spa ', valor: 'spa' },
      { id: 8, nome: 'Pet', slug: 'Pet' },
    ]);
  });
});

it('gives the address of a stored file', () => {
  const casos = [
    '  ',
    'HTTP://h/A.jpg',
    'https://h/a.jpg',
    'data:image/png;base64,x',
    '/a/b.pdf',
    'a/b.pdf',
    '//a/b.pdf',
    `${servico.url}/a/b.pdf`,
  ];
  const base = `${servico.url}/a/b.pdf`;
  // Plain http becomes https with the rest of the address left as it was, capitals included. The
  // last case keeps its address because the service's own base is tested before that change.
  // Leading slashes, one or two, collapse into the one after the base.
  expect(casos.map(resolverUrlArquivo)).toEqual([
    '',
    'https://h/A.jpg',
    casos[2],
    casos[3],
    base,
    base,
    base,
    base,
  ]);
});

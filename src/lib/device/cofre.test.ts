/*
 * Tests the vault over an in-memory store whose changes can be made to fail from a chosen one on.
 * The interruption test saves an old value, stops a second write partway and reads through a new
 * vault, as a restarted process would. The other tests cover waiting reads, marked texts,
 * decryption failures and key forms.
 */
import { chaveAceita, criarCofre, ErroDecifrar, LIMITE_BYTES, type Loja } from './cofre';

/** A store that refuses what the phone's does, and whose process dies at its n-th change. */
function lojaDeTeste() {
  const dados = new Map<string, string>();
  // Changes still allowed; Infinity minus one stays Infinity, so a new store doesn't run out.
  const estado = { restantes: Infinity };
  const mudar = (fn: () => void) => {
    if (estado.restantes-- <= 0) throw new Error('processo encerrado');
    fn();
  };
  const loja: Loja = {
    ler: async (chave) => dados.get(chave) ?? null,
    gravar: async (chave, valor) =>
      mudar(() => {
        if (!/^[\w.-]+$/.test(chave)) throw new Error(`chave recusada: ${chave}`);
        if (Buffer.byteLength(valor) > LIMITE_BYTES) throw new Error('valor longo demais');
        dados.set(chave, valor);
      }),
    remover: async (chave) => mudar(() => dados.delete(chave)),
  };
  return { loja, dados, estado };
}

const CHAVE = '@didura_profissional_mobile_jwt';
const curto = '{"token":"abc"}';
const medio = 'ação 💇 '.repeat(400);
/**
 * 7 bytes times 1500 is 10500, which takes six parts; medio, at 4800, takes three.
 */
const longo = 'x💅é'.repeat(1500);

test.each([
  ['short to long', curto, longo],
  ['long to short', longo, curto],
  ['long to longer', medio, longo],
  ['long to less long', longo, medio],
])(
  'an interruption anywhere in a write leaves the old value or the new one: %s',
  async (_nome, antigo, novo) => {
    const resultados = new Set<string | null>();
    // The longest write here makes ten changes: six parts, the reference and three removals. So 25
    // moments reach from nothing written to a finished write.
    for (let momento = 0; momento < 25; momento++) {
      const { loja, dados, estado } = lojaDeTeste();
      await criarCofre(loja).gravar(CHAVE, antigo);
      estado.restantes = momento;
      await criarCofre(loja)
        .gravar(CHAVE, novo)
        .catch(() => undefined);

      estado.restantes = Infinity;
      const depois = criarCofre(loja);
      const lido = await depois.ler(CHAVE);
      expect([antigo, novo]).toContain(lido);
      resultados.add(lido);

      await depois.gravar(CHAVE, curto);
      // Parts left by the interrupted write must be gone too, not just unreferenced.
      expect([...dados.values()]).toEqual([curto]);
      await depois.gravar(CHAVE, longo);
      await depois.remover(CHAVE);
      expect(dados.size).toBe(0);
    }
    // Both outcomes must have occurred, or the interruptions missed the moment of the switch.
    expect(resultados.size).toBe(2);
  },
);

test('a read that starts during a write gives the whole new value', async () => {
  const cofre = criarCofre(lojaDeTeste().loja);
  await cofre.gravar(CHAVE, medio);
  const escrita = cofre.gravar(CHAVE, longo);
  // The write isn't awaited yet: the read queues behind it.
  expect(await cofre.ler(CHAVE)).toBe(longo);
  await escrita;
});

test('a text that looks like a reference to parts comes back as it was', async () => {
  const cofre = criarCofre(lojaDeTeste().loja);
  await cofre.gravar(CHAVE, '\u0001partes:a:3');
  expect(await cofre.ler(CHAVE)).toBe('\u0001partes:a:3');
});

test('only an entry that cannot be decrypted is reported as such, and can be replaced', async () => {
  const { loja } = lojaDeTeste();
  let falha: Error | null = Object.assign(new Error('Keystore'), { code: 'ERR_DECRYPT' });
  const cofre = criarCofre({ ...loja, ler: (chave) => (falha ? Promise.reject(falha) : loja.ler(chave)) });
  await expect(cofre.ler(CHAVE)).rejects.toBeInstanceOf(ErroDecifrar);
  // The write takes an entry it can't decrypt as holding no reference, and goes on.
  await cofre.gravar(CHAVE, longo);

  falha = new Error('disco ocupado');
  await expect(cofre.ler(CHAVE)).rejects.toBe(falha);
  falha = null;
  expect(await cofre.ler(CHAVE)).toBe(longo);
});

test('keys that the store takes stay as they are, and no two keys meet', () => {
  expect(chaveAceita('didura_mobile_credenciais_login')).toBe('didura_mobile_credenciais_login');
  // 'a.pa0' becomes 'a.2e.pa0', which keeps it apart from the first part of 'a', stored as
  // 'a.pa0'.
  const chaves = ['@a', '.40.a', '40a', 'a', 'a.pa0', 'a@', 'é', 'e'];
  expect(new Set(chaves.map(chaveAceita)).size).toBe(chaves.length);
});

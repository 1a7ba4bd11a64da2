import { api } from '@/services/api';
import { limparSessao, salvarSessao, type Sessao } from '@/services/session';

import { abrirSessao } from './plataforma/acesso';
import { USUARIOS, type Quem } from './plataforma/usuarios';
import { criarServico, type ServicoLocal } from './servidor';

interface Opcoes {
  /** Who is signed in when a test begins; null for nobody. */
  quem?: Quem | null;
  /** The moment at which every test begins, for the app and for the service. */
  agora?: string | Date;
}

/** Everything but the calendar and the clock stays real. */
const REAIS = 'hrtime nextTick performance queueMicrotask requestAnimationFrame cancelAnimationFrame requestIdleCallback cancelIdleCallback setImmediate clearImmediate setInterval clearInterval setTimeout clearTimeout'.split(' ') as FakeableAPI[]; // prettier-ignore

/**
 * The service for a file's tests: `const servico = usarServico();` at its top is all. Each test begins on the
 * sample data, with a user signed in, and the app's client talks to the service over real HTTP.
 */
export function usarServico({ quem = 'admin', agora }: Opcoes = {}) {
  let servico = criarServico();
  const abertos = new Set<ServicoLocal>();
  const antes = api.defaults.baseURL;

  beforeEach(async () => {
    if (agora) jest.useFakeTimers({ now: new Date(agora), advanceTimers: true, doNotFake: REAIS });
    // One for each test: what the test before has left on its way reaches nothing of this one.
    servico = criarServico();
    abertos.add(servico);
    await servico.abrir();
    api.defaults.baseURL = servico.url;
    await (quem ? salvarSessao(extras.sessao(quem)) : limparSessao());
  });
  // What a test still holds back would end by its time-out, in the middle of a later one.
  afterEach(() => servico.presas.forEach((soltar) => soltar()));
  afterAll(async () => {
    if (agora) jest.useRealTimers();
    api.defaults.baseURL = antes;
    for (const aberto of abertos) await aberto.fechar();
    // The app still does something with the last replies, and must have done so before the file ends.
    await new Promise((pronto) => setTimeout(pronto, 50));
  });

  const extras = {
    /** A session of one of the sample users, as a sign-in gives it. */
    sessao(de: Quem): Sessao {
      const { empresa, ...aberta } = abrirSessao(servico.plataforma, USUARIOS[de]);
      return { slug: empresa?.slug ?? null, ...aberta } as Sessao;
    },
    /** Until every delay and failure that was asked for has met its request: what is asked next then meets its own. */
    async ajustesUsados() {
      const limite = performance.now() + 60_000;
      while (servico.ajustes.length) {
        if (performance.now() > limite) throw new Error(`Never asked for: ${servico.ajustes[0]?.caminho}`);
        await new Promise((pronto) => setTimeout(pronto, 10));
      }
    },
  };
  // The one of the test that runs.
  return new Proxy({} as ServicoLocal & typeof extras, {
    get: (_, campo) => Reflect.get(campo in extras ? extras : servico, campo),
    set: (_, campo, valor) => Reflect.set(servico, campo, valor),
  });
}

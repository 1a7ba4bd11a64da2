/*
 * Loads what the automatic messages' page shows, keeps the unsaved edits apart from it and offers
 * the actions on both. What is shown is the loaded data with edits and switch positions laid over
 * it. A save reads the service again, puts the typed fields over that reply and, once it has
 * succeeded, writes the result into the loaded data. Switches are sent at the tap, outside the
 * saves, and the refs keep the two in order where they touch the same automation.
 */
import { useRef, useState } from 'react';

import { useAcoesPainel } from '@/components/tela/useAcoesPainel';
import { useCargaPainel } from '@/components/tela/useCargaPainel';
import { MUDANCA_SEM_EFEITO, usePerguntaAoSair } from '@/components/tela/usePerguntaAoSair';
import { comEdicoes, edicoesFeitas, edicoesRestantes } from '@/lib/edicoes';
import { dispensavel } from '@/lib/falhas';
import type { Falta } from '@/lib/falta';
import { comoLista, ligado } from '@/lib/valores';
import { listarServicosAdminMobile, type Servico } from '@/services/admin/catalogo';
import { conferirNaLista, enviarUmaVez } from '@/services/nucleo/enviarUmaVez';
import {
  AUTOMACOES_INFO,
  adicionarOptout,
  carregarRelacionamento,
  enviarAgoraRelacionamento,
  listarEnviosRelacionamento,
  listarOptout,
  previaRelacionamento,
  removerOptout,
  salvarAutomacao,
  salvarConfigRelacionamento,
  type Automacoes,
  type ClienteOptout,
  type ConfiguracaoRelacionamento,
  type EnviosRelacionamento,
  type PreviaRelacionamento,
  type TipoAutomacao,
} from '@/services/relacionamento';

import { lerAutomacoes, lerConfig } from './leitura';
import {
  comEdicao,
  conferirCupom,
  edicaoFeita,
  paraSalvar,
  type AutomacaoEditada,
  type EdicaoAutomacao,
  type EdicoesAutomacoes,
} from './rascunho';

export interface DadosAutomacoes {
  config: ConfiguracaoRelacionamento;
  automacoes: Partial<Automacoes>;
  previa: PreviaRelacionamento;
  envios: EnviosRelacionamento;
  optout: ClienteOptout[];
  /** Null: they couldn't be read. */
  servicos: Servico[] | null;
}

const FALHA = 'Não foi possível concluir.';
const NAO_LIDAS = 'Erro ao carregar as mensagens automáticas.';
/**
 * Turns a null message into undefined, the same value that `alternar` gives when it has nothing to
 * tell.
 */
const mensagem = (resposta: { message?: string | null }) => resposta.message ?? undefined;

/**
 * The general switch is left out, as it is sent by `alternar` and not with the typed rules.
 */
type Regras = Omit<ConfiguracaoRelacionamento, 'ativo'>;
/** A switch: one automation's, or the one over all of them. */
type Chave = TipoAutomacao | 'todas';

/** The automatic messages' data, the edits over it, and what can be done. */
export function useAutomacoes() {
  const carga = useCargaPainel({
    chave: ['automacoes'],
    carregar: async ({ slug, token }, antes: DadosAutomacoes | undefined): Promise<DadosAutomacoes> => {
      // One failed read fails the whole load, except that of the services: `dispensavel` gets the
      // list of the previous load, or null, to fall back on.
      const [{ config, automacoes }, previa, envios, { clientes }, servicos] = await Promise.all([
        carregarRelacionamento(slug, token),
        previaRelacionamento(slug, token),
        listarEnviosRelacionamento(slug, token),
        listarOptout(slug, token),
        dispensavel(listarServicosAdminMobile(slug, token), antes?.servicos ?? null),
      ]);
      const regras = lerConfig(config);
      // An empty set of rules counts as a failed load, so the page never shows made-up defaults as
      // if they were stored.
      if (!regras) throw new Error(NAO_LIDAS);
      return {
        config: regras,
        automacoes: lerAutomacoes(automacoes),
        previa,
        envios,
        optout: comoLista(clientes),
        servicos: servicos?.filter(({ ativo }) => ligado(ativo)) ?? null,
      };
    },
    falha: NAO_LIDAS,
  });
  const acoes = useAcoesPainel(carga);
  const { slug = '', token = '' } = carga.acesso ?? {};
  const { dados } = carga;
  // Reads the list afresh in the shape that `conferirNaLista` is given, for finding out whether an
  // add or a removal took effect.
  const lerOptout = async () =>
    comoLista((await listarOptout(slug, token)).clientes).map(({ cliente_id }) => ({ id: cliente_id }));

  // What was typed stays over whatever is read, and is saved over what is read for the save.
  const [regras, setRegras] = useState<Partial<Regras>>({});
  const [edicoes, setEdicoes] = useState<EdicoesAutomacoes>({});
  /** A switch shows its new position at once, and goes back when its call fails. */
  const [chaves, setChaves] = useState<Partial<Record<Chave, boolean>>>({});
  /** The position last asked for, of each switch whose call is under way. */
  const pedidas = useRef<Partial<Record<Chave, boolean>>>({});
  /** How often each switch was sent: only the last time is told. */
  const vezes = useRef<Partial<Record<Chave, number>>>({});
  /** Where each switch was last put: a card's save may have read it before that. */
  const ultimas = useRef<Partial<Record<Chave, boolean>>>({});
  /** The last write of each card. It holds its switch too: what is tapped meanwhile must reach the service after it. */
  const gravacoes = useRef<Partial<Record<Chave, Promise<unknown>>>>({});
  // The switch is compared with undefined because false is a position too, and must cover a loaded
  // true.
  const config = comEdicoes(dados?.config ?? null, {
    ...regras,
    ...(chaves.todas !== undefined && { ativo: chaves.todas }),
  });

  const automacao = (tipo: TipoAutomacao): AutomacaoEditada | null => {
    const lida = dados?.automacoes[tipo];
    // The position under way goes in as if it had been read. `??` lets a false through, and falls
    // back to the loaded position when there is none.
    return lida ? comEdicao({ ...lida, ativo: chaves[tipo] ?? lida.ativo }, edicoes[tipo] ?? {}) : null;
  };

  // Compares with the loaded data, so typing a value back to what it was leaves the card without
  // edits.
  const temEdicoes = (tipo: TipoAutomacao) => {
    const lida = dados?.automacoes[tipo];
    return lida !== undefined && Object.keys(edicaoFeita(lida, edicoes[tipo] ?? {})).length > 0;
  };
  const regrasEditadas = Object.keys(edicoesFeitas<Regras>(dados?.config ?? null, regras)).length > 0;
  const editadas = regrasEditadas || AUTOMACOES_INFO.some(({ tipo }) => temEdicoes(tipo));
  // The page's head shows the hours as they are typed: whoever leaves it before the save would believe them in force.
  const perderia =
    (regrasEditadas && !acoes.ocupado('regras')) ||
    AUTOMACOES_INFO.some(({ tipo }) => temEdicoes(tipo) && !acoes.ocupado(tipo));
  // Edits whose own save is running don't raise the question; those of another card still do.
  usePerguntaAoSair(perderia ? 'O que você mudou nas mensagens automáticas ainda não foi salvo.' : null);

  // Sends the position alone, without the other fields. The second function answers whether the
  // service already holds it, by reading the state again.
  const gravarChave = (qual: Chave, ativo: boolean) =>
    enviarUmaVez(
      () =>
        qual === 'todas'
          ? salvarConfigRelacionamento(slug, token, { ativo })
          : salvarAutomacao(slug, token, qual, { ativo }),
      async () => {
        const { config, automacoes } = await carregarRelacionamento(slug, token);
        const atual = qual === 'todas' ? lerConfig(config) : lerAutomacoes(automacoes)[qual];
        return atual && atual.ativo === ativo;
      },
      // What was tapped meanwhile is sent by it.
      { ateSaber: true },
    );

  /** Never at rest: whoever changes their mind during the call has the last word, sent as soon as it has answered. */
  async function alternar(qual: Chave, ativo: boolean) {
    // Read from the ref and not from `chaves`, as a second tap may come before the next render.
    // The run under way picks the new position up, so two runs never compete for one switch.
    const aCaminho = qual in pedidas.current;
    pedidas.current[qual] = ativo;
    ultimas.current[qual] = ativo;
    setChaves((antes) => ({ ...antes, [qual]: ativo }));
    if (aCaminho) return;
    const vez = (vezes.current[qual] ?? 0) + 1;
    vezes.current[qual] = vez;
    let solta = false;
    // Works once per run. After the first release a new tap may have started another run, and a
    // second release would delete that run's position.
    const soltar = () => {
      if (solta) return;
      solta = true;
      delete pedidas.current[qual];
      setChaves(({ [qual]: _, ...outras }) => outras);
    };
    // The prefix keeps this key apart from the card's own, so a switch on its way doesn't count as
    // that card's save.
    await acoes.executar(`chave-${qual}`, {
      chamar: async () => {
        // Goes round until the position sent is still the one asked for. Tapped on and then off
        // during the call: true is sent, the ref holds false when the answer comes, false is sent,
        // and the loop ends with false.
        for (;;) {
          // Waits for the card's last write, which carries a switch position too and could
          // otherwise land after this one. It can't throw, as failures are swallowed where the
          // promise is stored.
          await gravacoes.current[qual];
          const enviado = pedidas.current[qual]!;
          const resposta = await gravarChave(qual, enviado).catch((falha: unknown) => {
            // A failure of a position that has been replaced isn't reported; the loop goes on with
            // the newer one.
            if (pedidas.current[qual] !== enviado) return null;
            // A position that failed must not be carried along by a later save of the card.
            delete ultimas.current[qual];
            soltar();
            throw falha;
          });
          if (pedidas.current[qual] === enviado) return { ...resposta, ativo: enviado };
        }
      },
      // The loaded data takes the position before the override is released. In the other order the
      // switch would jump back for a moment.
      aoConcluir: ({ ativo: gravado }) => {
        carga.trocar((atuais) =>
          qual === 'todas'
            ? { ...atuais, config: { ...atuais.config, ativo: gravado } }
            : comAutomacao(atuais, qual, { ativo: gravado }),
        );
        soltar();
      },
      sucesso: (resposta) => (vezes.current[qual] === vez ? mensagem(resposta) : undefined),
      falha: FALHA,
      livre: true,
    });
    // Covers a run that ended without passing through either release above, and does nothing
    // otherwise.
    soltar();
  }

  return {
    carga,
    acoes,
    dados,
    acesso: { slug, token },
    config,
    automacao,
    alternar,
    temEdicoes,
    regrasEditadas,
    /** A switch on its way too: what was just put off would still be sent. */
    salvando:
      Object.keys(chaves).length > 0 ||
      acoes.ocupado('regras') ||
      AUTOMACOES_INFO.some(({ tipo }) => acoes.ocupado(tipo)),
    mudarRegras: (campos: Partial<Regras>) => setRegras((antes) => ({ ...antes, ...campos })),
    // Merges into the fields already edited on this card, so typing in one field keeps the others.
    mudarAutomacao: (tipo: TipoAutomacao, campos: EdicaoAutomacao) =>
      setEdicoes((antes) => ({ ...antes, [tipo]: { ...antes[tipo], ...campos } })),

    salvarRegras: () => {
      void acoes.executar('regras', {
        chamar: async () => {
          // Read at the moment of the save, so that rules changed elsewhere since the page loaded
          // aren't overwritten by older copies.
          const agora = lerConfig((await carregarRelacionamento(slug, token)).config);
          if (!agora) throw new Error(NAO_LIDAS);
          // Without the switch, so that saving the hours can't undo a tap on it.
          const { ativo: _, ...enviadas } = { ...agora, ...regras };
          const resposta = await salvarConfigRelacionamento(slug, token, enviadas);
          return { message: mensagem(resposta), enviadas };
        },
        aoConcluir: ({ enviadas }) => {
          carga.trocar((atuais) => ({ ...atuais, config: { ...atuais.config, ...enviadas } }));
          // `regras` is what this save started from and `atuais` what is there now, so typing done
          // during the call can be told from what was sent.
          setRegras((atuais) => edicoesRestantes(atuais, regras));
        },
        sucesso: mensagem,
        falha: FALHA,
        livre: true,
      });
    },
    /** What has to be typed again; without it, the save has begun. */
    salvarAutomacao: (tipo: TipoAutomacao): Falta | null => {
      // Held from the start of the save: both the request and the clean-up afterwards go by these
      // same edits.
      const digitadas = edicoes[tipo] ?? {};
      const aberta = automacao(tipo);
      const falta = aberta && conferirCupom(aberta);
      if (falta) return falta;
      // With no switch call under way, an older tap says nothing about what the service holds now.
      // Dropping it lets the fresh read decide, unless a tap comes during that read.
      if (!(tipo in pedidas.current)) delete ultimas.current[tipo];
      void acoes.executar(tipo, {
        chamar: async () => {
          const gravada = lerAutomacoes((await carregarRelacionamento(slug, token)).automacoes)[tipo];
          if (!gravada) throw new Error(NAO_LIDAS);
          const ativo = ultimas.current[tipo] ?? gravada.ativo;
          // Typed `dias` 60 over a stored 30, with `max_dias` changed elsewhere from 90 to 120,
          // saves 60 and 120. The stored reply is passed again for the amount that can't be read.
          const enviada = paraSalvar({ ...comEdicao(gravada, digitadas), ativo }, gravada);
          const gravacao = salvarAutomacao(slug, token, tipo, enviada);
          // Stored before the wait, so that a tap during the write queues behind it. The swallowed
          // failure concerns this copy alone; the next line still throws.
          gravacoes.current[tipo] = gravacao.catch(() => undefined);
          const resposta = await gravacao;
          // The position stays out of what goes into the loaded data, as a switch tapped during
          // the save may have moved on.
          const { ativo: _, ...doCartao } = enviada;
          return { message: mensagem(resposta), doCartao };
        },
        aoConcluir: ({ doCartao }) => {
          carga.trocar((atuais) => comAutomacao(atuais, tipo, doCartao));
          setEdicoes((atuais) => ({ ...atuais, [tipo]: edicoesRestantes(atuais[tipo] ?? {}, digitadas) }));
        },
        sucesso: mensagem,
        falha: FALHA,
        livre: true,
      });
      return null;
    },
    enviarAgora: () =>
      acoes.executar('enviar', {
        confirmar: {
          tipo: 'info',
          icone: 'send',
          titulo: 'Enviar agora',
          mensagem: [
            'As mensagens de hoje entram na fila do WhatsApp (respeitando o limite do dia e quem já recebeu).',
            ...(editadas ? [MUDANCA_SEM_EFEITO] : []),
          ].join('\n\n'),
          textoConfirmar: 'Enviar',
          textoCancelar: 'Cancelar',
        },
        chamar: () => enviarAgoraRelacionamento(slug, token),
        sucesso: mensagem,
        falha: FALHA,
      }),
    // Adding and removing share one key per client, so `ocupado` covers both directions of the
    // same row.
    deixarDeEnviar: (clienteId: number) =>
      acoes.executar(`cliente-${clienteId}`, {
        chamar: () =>
          enviarUmaVez(
            () => adicionarOptout(slug, token, clienteId),
            conferirNaLista(clienteId, lerOptout, () => true),
          ),
        // There may be no reply to quote, and then the app's own sentence is shown.
        sucesso: (resposta) =>
          resposta ? mensagem(resposta) : 'Cliente não receberá mensagens automáticas.',
        falha: FALHA,
      }),
    voltarAEnviar: (clienteId: number) =>
      acoes.executar(`cliente-${clienteId}`, {
        chamar: () =>
          enviarUmaVez(() => removerOptout(slug, token, clienteId), conferirNaLista(clienteId, lerOptout)),
        sucesso: (resposta) => (resposta ? mensagem(resposta) : 'Cliente voltou a receber.'),
        falha: FALHA,
      }),
  };
}

/**
 * Puts fields over one loaded automation and copies the objects on the way instead of changing
 * them. The merge is shallow: a `cupom` in `campos` replaces the whole coupon. An automation that
 * wasn't loaded isn't created.
 */
const comAutomacao = (
  dados: DadosAutomacoes,
  tipo: TipoAutomacao,
  campos: Partial<Automacoes[TipoAutomacao]>,
): DadosAutomacoes => {
  const atual = dados.automacoes[tipo];
  return atual ? { ...dados, automacoes: { ...dados.automacoes, [tipo]: { ...atual, ...campos } } } : dados;
};

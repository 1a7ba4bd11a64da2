/*
 * Saves the registration form as one task of acoes: gravar stores photo and record, then
 * salvarSemana sends the changed days. The text that chamar returns decides the end: empty closes
 * the form, anything else leads to step 2 with a warning of a partial save. A failure before that
 * goes to aoFalhar, which turns a taken login into suggestions at step 4. As soon as the record is
 * stored, its id goes into the form, so another try updates that person instead of creating a
 * second one.
 */
import { useState } from 'react';

import { useIdNovo } from '@/components/tela/useAcoesPainel';
import type { Foto } from '@/components/foto/useFoto';
import { textoFalha } from '@/lib/falhas';
import { comEsseNome } from '@/lib/texto';
import { ligado } from '@/lib/valores';
import {
  atualizarProfissionalAdminMobile,
  criarProfissionalAdminMobile,
  type ProfissionalPayload,
} from '@/services/admin/equipe';
import type { JornadaProfissional } from '@/services/admin/jornadas';
import { comoEnviado, fariaDeNovo, type ErroApi } from '@/services/nucleo/moduloApi';
import { marcarSessao } from '@/services/session';

import { VISITAS_FICAM } from './bloqueios';
import { loginDoCadastro, payloadCadastro, semPainel, tiraDoPainel, type Cadastro } from './cadastro';
import { comProfissional } from './equipe';
import { comSemana } from './horas';
import { sugestoesDoConflito } from './logins';
import { salvarSemana } from './salvarSemana';
import { avisarEquipe, type Equipe, type TelaEquipe } from './useEquipe';

interface Props {
  tela: TelaEquipe;
  equipe: Equipe;
  cadastro: Cadastro;
  /** The stored hours; null when they couldn't be read. */
  salvas: readonly JornadaProfissional[] | null;
  foto: Foto;
  mudar: (campos: Partial<Cadastro>) => void;
  irPara: (etapa: number) => void;
  aoFechar: () => void;
}

/**
 * Used when the creation is answered without an id, without which the hours can't be sent.
 */
const SEM_ID = 'Profissional salvo, mas o ID não foi retornado pelo servidor.';
const SEM_JORNADA =
  'Se já estiver lá, abra o cadastro dessa pessoa e confira a jornada: ela pode ter ficado sem.';

/** Photo, record, hours, in this order: what was saved stays saved when what follows fails. */
export function useSalvarCadastro({ tela, equipe, cadastro, salvas, foto, ...janela }: Props) {
  const { carga, acoes, exigirSessao } = tela;
  const { mudar, irPara, aoFechar } = janela;
  // Hours that nobody touched aren't sent.
  const enviaJornada = Object.keys(cadastro.dias).length > 0;
  // As it was opened: the record may be stored though its hours weren't.
  const [trabalhava] = useState(() => ligado(cadastro.guardado?.ativo));
  // Told only when somebody who was active at opening is now switched off. After a partial save
  // guardado already holds the new ativo, so reading it afresh would lose this note on the second
  // try.
  const ficam = trabalhava && !cadastro.ativo ? ` ${VISITAS_FICAM}` : '';
  // Each opening saves for itself.
  const abertura = useIdNovo('profissional');

  /** Writes the record and gives its id. */
  async function gravar(slug: string, token: string, login: string) {
    // Carries the payload out of the callback below; the return counts on foto.gravar having run
    // it before giving an id.
    const enviado: { payload?: ProfissionalPayload } = {};
    const id = await foto.gravar(async (url) => {
      // Without a photo of their own, the record gets the company's logo.
      const payload = payloadCadastro(cadastro, login, url || equipe.logo);
      enviado.payload = payload;
      if (cadastro.id) {
        await atualizarProfissionalAdminMobile(slug, token, cadastro.id, payload);
        return cadastro.id;
      }
      const resposta = await criarProfissionalAdminMobile(slug, token, payload);
      // The id may come at the top of the answer or inside profissional. A missing one becomes
      // NaN, which counts as none, just like 0.
      const novo = Number(resposta.id) || Number(resposta.profissional?.id);
      // Marked with comoEnviado because the request did get an answer: the person may exist
      // already.
      if (!novo) throw comoEnviado(new Error(SEM_ID));
      return novo;
    });
    return { id, payload: enviado.payload! };
  }

  function aoFalhar(texto: string, falha: unknown) {
    // A login conflict is the one failure that the form can help with, so it is tried before the
    // general message.
    const sugestoes = sugestoesDoConflito(falha, cadastro.login, cadastro.nome.trim());
    if (sugestoes) {
      mudar({ conflito: 'Este login já está em uso.', sugestoes });
      irPara(4);
      void avisarEquipe('warning', 'Login já está em uso', 'Escolha uma das sugestões para continuar.');
      return;
    }
    const corpo = (falha as Partial<ErroApi>)?.data as { message?: unknown } | undefined;
    // When fariaDeNovo holds, the text adds a hint to check the hours, since they are sent only
    // after the record. Otherwise the server's message is preferred to the general one.
    const dito = fariaDeNovo(falha) ? `${texto} ${SEM_JORNADA}` : textoFalha(corpo?.message) || texto;
    void avisarEquipe('error', 'Erro ao salvar', dito);
  }

  function salvar() {
    const acesso = exigirSessao();
    if (!acesso) return;
    const { slug, token } = acesso;
    // Taken before the first wait, so that each later step can ask whether the session is still
    // the same.
    const daSessao = marcarSessao();
    void acoes.executar(abertura, {
      confirmar: tiraDoPainel(cadastro)
        ? {
            titulo: 'Tirar o acesso ao painel?',
            mensagem: semPainel(cadastro.nome.trim()),
            textoConfirmar: 'Tirar o acesso',
            perigo: true,
          }
        : undefined,
      /** Gives why the hours were not saved; empty when nothing stopped them. */
      chamar: async (): Promise<string> => {
        const { id, payload } = await gravar(slug, token, loginDoCadastro(cadastro, equipe.profissionais));
        // Stops before form, list or hours are touched. The empty text counts as a full save, so
        // the form closes.
        if (!daSessao()) return '';
        // From here on it is that person who is being edited, as just saved.
        const guardado = cadastro.guardado && { ...cadastro.guardado, ...payload };
        // For somebody new guardado stays empty though the id is now set, so a retry takes the
        // update path while their whole week still counts as unsent.
        mudar({ id, guardado, loginManual: true });
        // Done before the hours are sent, so the list shows the saved record even if they fail.
        carga.trocar((antes) => ({ ...antes, profissionais: comProfissional(antes, id, payload) }));
        if (!enviaJornada) return '';
        try {
          const semana = await salvarSemana(acesso, id, cadastro.dias);
          if (daSessao()) carga.trocar((antes) => ({ ...antes, horas: comSemana(antes.horas, id, semana) }));
          return '';
        } catch (falha) {
          // Returned and not thrown: the record is already stored, and a throw would report the
          // whole save as failed. The text must not be empty, or it would read as success.
          return textoFalha(falha, 'erro ao salvar jornada.');
        }
      },
      aoConcluir: (semHoras) => (semHoras ? irPara(2) : aoFechar()),
      sucesso: (semHoras) =>
        semHoras
          ? {
              tipo: 'warning',
              titulo: 'Cadastro salvo parcialmente',
              mensagem: `Os dados do profissional foram salvos, mas a jornada ainda precisa ser concluída: ${semHoras}`,
            }
          : {
              titulo: cadastro.id ? 'Profissional atualizado' : 'Profissional cadastrado',
              mensagem:
                (enviaJornada || salvas
                  ? 'Dados, jornada, serviços, comissões e acesso foram salvos.'
                  : 'Dados, serviços, comissões e acesso foram salvos. A jornada não pôde ser lida e continua como estava.') +
                ficam,
            },
      falha: { titulo: 'Erro ao salvar', mensagem: 'Erro ao salvar profissional.' },
      aoFalhar,
      registro: cadastro.nome,
      conferirEm: cadastro.id ? undefined : 'a equipe',
      parecidos: () => comEsseNome(equipe.profissionais, cadastro.nome, ({ especialidade }) => especialidade),
    });
  }

  // A fixed pair, the action and whether it is running; as const keeps the two types apart when it
  // is taken to pieces.
  return [salvar, acoes.ocupado(abertura)] as const;
}

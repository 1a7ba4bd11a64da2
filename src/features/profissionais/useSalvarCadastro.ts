import type { Foto } from '@/components/foto/useFoto';
import { textoFalha } from '@/lib/falhas';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import {
  atualizarProfissionalAdminMobile,
  criarProfissionalAdminMobile,
  listarProfissionaisAdminMobile,
  type ProfissionalPayload,
} from '@/services/admin/equipe';
import { aplicarJornadaSemanalAdminMobile } from '@/services/admin/jornadas';
import { ErroApi } from '@/services/moduloApi';
import { marcarSessao } from '@/services/session';

import { acharCriado, loginDoCadastro, payloadCadastro, type Cadastro } from './cadastro';
import { comProfissional } from './equipe';
import { comSemana } from './horas';
import { sugestoesDoConflito } from './logins';
import { jornadaParaPayload, type DiaJornadaEditor } from './semana';
import { avisarEquipe, type Equipe, type TelaEquipe } from './useEquipe';

interface Props {
  tela: TelaEquipe;
  equipe: Equipe;
  cadastro: Cadastro;
  semana: DiaJornadaEditor[] | null;
  foto: Foto;
  mudar: (campos: Partial<Cadastro>) => void;
  irPara: (etapa: number) => void;
  aoFechar: () => void;
}

/** The server has said no. Without an answer, or with a fault of its own, it may have done it all the same. */
const foiRecusado = (falha: unknown) =>
  falha instanceof ErroApi && falha.status !== undefined && falha.status < 500;

const SEM_ID = 'Profissional salvo, mas o ID não foi retornado pelo servidor.';

/** Photo, record, hours, in this order: what was saved stays saved when what follows fails. */
export function useSalvarCadastro({ tela, equipe, cadastro, semana, foto, mudar, irPara, aoFechar }: Props) {
  const { carga, exigirSessao } = tela;

  /** Writes the record and gives its id. */
  async function gravar(slug: string, token: string, atual: Cadastro, login: string) {
    const enviado: { payload?: ProfissionalPayload } = {};
    const id = await foto.gravar(async (url) => {
      const payload = payloadCadastro(atual, login, url || equipe.logo);
      enviado.payload = payload;
      if (atual.id) {
        await atualizarProfissionalAdminMobile(slug, token, atual.id, payload);
        return atual.id;
      }
      // Until its id is known, the next save must look for the person first.
      mudar({
        tentativa: {
          nome: payload.nome ?? '',
          login,
          conhecidos: equipe.profissionais.map((p) => Number(p.id)),
        },
      });
      const resposta = await criarProfissionalAdminMobile(slug, token, payload).catch((falha) => {
        if (foiRecusado(falha)) mudar({ tentativa: null });
        throw falha;
      });
      const novo = Number(resposta.id) || Number(resposta.profissional?.id);
      if (!novo) throw new Error(SEM_ID);
      return novo;
    });
    return { id, payload: enviado.payload! };
  }

  function aoFalhar(falha: unknown) {
    const nome = cadastro.nome.trim();
    const sugestoes = sugestoesDoConflito(falha, cadastro.login, nome);
    if (sugestoes) {
      mudar({ conflito: 'Este login já está em uso.', sugestoes });
      irPara(4);
      void avisarEquipe('warning', 'Login já está em uso', 'Escolha uma das sugestões para continuar.');
      return;
    }
    const corpo = (falha as Partial<ErroApi>)?.data as { message?: unknown } | undefined;
    const texto = textoFalha(corpo?.message) || textoFalha(falha, 'Erro ao salvar profissional.');
    void avisarEquipe('error', 'Erro ao salvar', texto);
    if (!cadastro.id && !foiRecusado(falha)) void carga.recarregar();
  }

  return useAcaoUnica(async () => {
    const acesso = exigirSessao();
    if (!acesso) return;
    const { slug, token } = acesso;
    const daSessao = marcarSessao();
    let atual = cadastro;
    let login = loginDoCadastro(atual, equipe.profissionais);
    let salvo: Awaited<ReturnType<typeof gravar>>;
    try {
      if (!atual.id && atual.tentativa) {
        const lista = await listarProfissionaisAdminMobile(slug, token);
        const criado = acharCriado(lista, atual.tentativa);
        if (criado) {
          atual = { ...atual, id: Number(criado.id) };
          login = loginDoCadastro(atual, lista);
        }
      }
      salvo = await gravar(slug, token, atual, login);
    } catch (falha) {
      if (daSessao()) aoFalhar(falha);
      return;
    }
    if (!daSessao()) return;
    const { id, payload } = salvo;
    // From here on it is that person who is being edited, with the week as it was sent.
    mudar({ id, tentativa: null, semana, loginManual: true });
    carga.trocar((antes) => ({ ...antes, profissionais: comProfissional(antes, id, payload) }));

    if (semana) {
      const jornadas = jornadaParaPayload(id, semana);
      try {
        await aplicarJornadaSemanalAdminMobile(slug, token, id, jornadas);
      } catch (falha) {
        if (!daSessao()) return;
        irPara(2);
        await carga.recarregar();
        void avisarEquipe(
          'warning',
          'Cadastro salvo parcialmente',
          'Os dados do profissional foram salvos, mas a jornada ainda precisa ser concluída: ' +
            textoFalha(falha, 'erro ao salvar jornada.'),
        );
        return;
      }
      if (!daSessao()) return;
      carga.trocar((antes) => ({ ...antes, horas: comSemana(antes.horas, id, jornadas) }));
    }
    aoFechar();
    await carga.recarregar();
    if (!daSessao()) return;
    void avisarEquipe(
      'success',
      atual.id ? 'Profissional atualizado' : 'Profissional cadastrado',
      semana
        ? 'Dados, jornada, serviços, comissões e acesso foram salvos.'
        : 'Dados, serviços, comissões e acesso foram salvos. A jornada não pôde ser lida e continua como estava.',
    );
  });
}

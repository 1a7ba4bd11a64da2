import { useRef, useState } from 'react';

import type { Foto } from '@/components/foto/useFoto';
import { acharFalta } from '@/lib/falta';
import { iguais } from '@/lib/iguais';
import { mascararTelefone, somenteDigitos } from '@/lib/telefone';
import { comEsseNome } from '@/lib/texto';
import {
  aplicarHorarioProfissionalOnboarding,
  criarCategoriaOnboarding,
  criarProfissionalOnboarding,
  criarServicoOnboarding,
  jornadasPadrao,
  salvarEmpresaOnboarding,
  salvarHorariosOnboarding,
  type StatusOnboarding,
} from '@/services/onboarding';

import { criarUmaVez } from './criacao';
import { itemEssencial } from './etapas';
import { prepararHorarios, rascunhoHorario, sobreALida } from './horario';
import { conferirProfissional, novoProf } from './profissional';
import { conferirServico, novoServico, type RascunhoServico } from './servico';
import type { Assistente } from './useAssistente';
import { avisarFotoTarde, useFotoNivi } from './useFotoNivi';

/** A stored number as the field masks it: without leading zeros and without the country code. */
export const telefoneGuardado = (valor: unknown): string => mascararTelefone(somenteDigitos(valor));

const lerEmpresa = ({ nome, whatsapp }: StatusOnboarding['empresa']) => ({
  nome: nome ?? '',
  whatsapp: telefoneGuardado(whatsapp),
});

const conferirEmpresa = ({ nome, whatsapp }: ReturnType<typeof lerEmpresa>) =>
  acharFalta([
    [!nome.trim(), 'nome', 'Informe o nome da empresa.'],
    [somenteDigitos(whatsapp).length < 10, 'whatsapp', 'Informe o WhatsApp com DDD.'],
  ]);

/**
 * The company's name, number and logo: what was touched goes over the company as it is now. Each save tells whether the
 * step may be left.
 */
export function useEmpresa(nivi: Assistente) {
  const { empresa } = nivi.status;
  const [edicoes, setEdicoes] = useState<Partial<ReturnType<typeof lerEmpresa>>>({});
  const [logoInicial] = useState(empresa.logo_url);
  /** Counts the saves, the last of them with `logo`; the one on its way was picked at `desde`. */
  const salvas = useRef({
    vezes: 0,
    desde: 0,
    logo: logoInicial,
    emAndamento: Promise.resolve<unknown>(null),
  });
  const emOrdem = <T>(acao: () => Promise<T>): Promise<T> => {
    const vez = salvas.current.emAndamento.catch(() => undefined).then(acao);
    salvas.current.emAndamento = vez;
    return vez;
  };
  const foto = useFotoNivi(nivi, 'logo', 0, {
    inicial: logoInicial,
    aoEscolher: () => {
      salvas.current.desde = salvas.current.vezes;
    },
    vincular: (logo_url) =>
      emOrdem(async () => {
        if (salvas.current.vezes === salvas.current.desde) return;
        const { nome, whatsapp } = lerEmpresa((await nivi.recarregarStatus()).empresa);
        await salvarEmpresaOnboarding(nivi.slug, nivi.token, { nome, whatsapp, logo_url });
        salvas.current.logo = logo_url;
      }),
  });

  const salvarEmpresa = () => emOrdem(salvarComoEsta);
  const salvarComoEsta = async (): Promise<boolean> => {
    const { slug, token, recusar } = nivi;
    const sobre = (guardada: StatusOnboarding['empresa']) => ({ ...lerEmpresa(guardada), ...edicoes });
    // What the form itself lacks is said without asking the server.
    const falta = conferirEmpresa(sobre(empresa));
    if (falta) return recusar(falta);
    const { empresa: lida } = await nivi.recarregarStatus();
    const agora = sobre(lida);
    const faltaAgora = conferirEmpresa(agora);
    if (faltaAgora) return recusar(faltaAgora);
    await foto.gravar(async (escolhido) => {
      // One that nobody touched goes back as it is now: a colleague's may be newer.
      const logo_url = escolhido && escolhido !== salvas.current.logo ? escolhido : lida.logo_url;
      const nova = { nome: agora.nome.trim(), whatsapp: agora.whatsapp, ...(logo_url && { logo_url }) };
      await salvarEmpresaOnboarding(slug, token, nova);
      salvas.current.logo = escolhido;
      nivi.guardou('empresa', { empresa: { ...lida, ...nova } });
    });
    salvas.current.vezes++;
    // Saved: whoever comes back to this step sends only what they touch then.
    setEdicoes({});
    return true;
  };

  const mudar = (mudanca: typeof edicoes) => setEdicoes((antes) => ({ ...antes, ...mudanca }));
  const mudou = Object.keys(edicoes).length > 0;
  return { rascunho: { ...lerEmpresa(empresa), ...edicoes }, mudou, mudar, foto, salvarEmpresa };
}

/** The company's week: the days that were touched go over the week as it is now. */
export function useHorario(nivi: Assistente) {
  const [rascunho, mudar] = useState(() => rascunhoHorario(nivi.status.dados.horarios_funcionamento));
  /** As it was before anything was touched. */
  const [base, setBase] = useState(rascunho);

  const salvarHorario = async (): Promise<boolean> => {
    const { slug, token, recusar } = nivi;
    // What the form itself lacks is said without asking the server.
    const digitado = prepararHorarios(rascunho, base, nivi.status.dados.horarios_funcionamento);
    if ('falta' in digitado) return recusar(digitado.falta);
    const { dados } = await nivi.recarregarStatus();
    const guardados = dados.horarios_funcionamento;
    const lido = rascunhoHorario(guardados);
    const novo = sobreALida(lido, rascunho, base);
    const preparo = prepararHorarios(novo, lido, guardados);
    if ('falta' in preparo) return recusar(preparo.falta);
    await salvarHorariosOnboarding(slug, token, preparo.horarios);
    setBase(novo);
    mudar(novo);
    nivi.guardou('horario', { dados: { ...dados, horarios_funcionamento: preparo.horarios } });
    return true;
  };

  return { rascunho, mudou: !iguais(rascunho, base), mudar, salvarHorario };
}

/** The picture of a record that is created once, whichever save completes it. */
function useFotoDaCriacao({ gravar }: Foto) {
  const levada = useRef('');
  return {
    comFoto: <T>(criar: (url: string) => Promise<T>) =>
      gravar((url) => {
        levada.current = url;
        return criar(url);
      }),
    /** For a save that goes on after an earlier creation: a picture picked since then stays out, and that is said. */
    semFoto: () =>
      gravar(async (url) => {
        if (url && url !== levada.current) avisarFotoTarde();
      }),
  };
}

/** The next professional, and the logins of those created in this visit. A save gives what it has read after it. */
export function useProfissional(nivi: Assistente) {
  const [rascunho, setRascunho] = useState(() => novoProf(nivi.status));
  const [vez, setVez] = useState(0);
  const [acessosCriados, setAcessosCriados] = useState<Record<number, string>>({});
  const [criacao] = useState(criarUmaVez<{ id: number }>);
  const foto = useFotoNivi(nivi, 'profissional', vez);
  const { comFoto, semFoto } = useFotoDaCriacao(foto);

  const aplicarHorarioProf = async (id: number, status = nivi.status) => {
    const { slug, token, recarregarStatus } = nivi;
    const daEmpresa = itemEssencial(status, 'horario')?.feito;
    await aplicarHorarioProfissionalOnboarding(slug, token, id, daEmpresa ? undefined : jornadasPadrao());
    return recarregarStatus();
  };

  const salvarProfissional = async (comMensagem: boolean): Promise<StatusOnboarding | false> => {
    const { slug, token, status, aviso, recusar, recarregarStatus } = nivi;
    const conferido = conferirProfissional(rascunho, status);
    if ('falta' in conferido) return recusar(conferido.falta);
    const { dados } = conferido;
    let nesta = false;
    const criado = await criacao.criar({
      registro: dados.nome,
      rascunho: dados,
      reler: recarregarStatus,
      conferirEm: 'a lista da equipe',
      parecidos: () => comEsseNome(status.dados.profissionais, dados.nome),
      criar: async () => {
        nesta = true;
        const resposta = await comFoto((foto_url) =>
          criarProfissionalOnboarding(slug, token, { ...dados, ...(foto_url && { foto_url }) }),
        );
        // Nobody's hours are written by a name alone.
        if (!resposta.id) return 'estava';
        setAcessosCriados((antes) => ({ ...antes, [resposta.id]: resposta.login ?? '' }));
        return resposta;
      },
    });
    if (criado === 'voltar') return false;
    // Whoever was there already has a key for the hours in the list.
    const novo = await (criado === 'estava' ? recarregarStatus() : aplicarHorarioProf(criado.id));
    const nome = criacao.concluir() ?? dados.nome;
    if (!nesta) await semFoto();
    setRascunho(novoProf(novo));
    setVez(vez + 1);
    if (comMensagem) aviso(`${nome.split(' ')[0]} entrou para a equipe! ✅`, 'ok');
    return novo;
  };

  const mudar = (mudanca: Partial<typeof rascunho>) => setRascunho((antes) => ({ ...antes, ...mudanca }));
  const mudou = Boolean(rascunho.nome || rascunho.senha);
  return { rascunho, mudou, mudar, foto, acessosCriados, aplicarHorarioProf, salvarProfissional };
}

/** The next service, saved in the same way. `aoCriar` gets the ids of all services there are then. */
export function useServico(nivi: Assistente, aoCriar: (ids: number[]) => void) {
  const [rascunho, setRascunho] = useState(() => novoServico(nivi.status));
  const [vez, setVez] = useState(0);
  const [criacao] = useState(criarUmaVez<unknown>);
  /** By lower-case name: whatever else of the form is corrected, each is created once. */
  const categorias = useRef(new Map<string, ReturnType<typeof criarUmaVez<{ id: number }>>>());
  const foto = useFotoNivi(nivi, 'servico', vez);
  const { comFoto, semFoto } = useFotoDaCriacao(foto);

  /** Null where nothing shall be done. One that the list shows by now is chosen by its name before it comes to this. */
  const categoriaDe = async (nome: string): Promise<number | null> => {
    const { slug, token, recarregarStatus } = nivi;
    const chave = nome.toLowerCase();
    const dela = categorias.current.get(chave) ?? criarUmaVez<{ id: number }>();
    categorias.current.set(chave, dela);
    const criada = await dela.criar({
      registro: nome,
      rascunho: chave,
      reler: recarregarStatus,
      conferirEm: 'a lista de categorias',
      criar: async () => {
        const resposta = await criarCategoriaOnboarding(slug, token, nome);
        return resposta.id ? resposta : 'estava';
      },
    });
    if (criada === 'voltar') return null;
    if (criada !== 'estava') return criada.id;
    const { dados } = await recarregarStatus();
    const achada = dados.categorias.find((categoria) => categoria.nome?.toLowerCase() === chave);
    if (achada) return achada.id;
    dela.concluir();
    throw new Error('A categoria não está na lista. Salve de novo para cadastrar.');
  };

  const salvarServico = async (comMensagem: boolean): Promise<StatusOnboarding | false> => {
    const { slug, token, status, aviso, recusar, recarregarStatus } = nivi;
    const conferido = conferirServico(rascunho, status);
    if ('falta' in conferido) return recusar(conferido.falta);
    const { categoria, dados } = conferido;
    const categoria_id = 'id' in categoria ? categoria.id : await categoriaDe(categoria.nome);
    if (categoria_id === null) return false;
    let nesta = false;
    const criado = await criacao.criar({
      registro: dados.nome,
      rascunho: { ...dados, categoria_id },
      reler: recarregarStatus,
      conferirEm: 'a lista de serviços',
      parecidos: () => comEsseNome(status.dados.servicos, dados.nome),
      criar: () => {
        nesta = true;
        return comFoto((foto_url) =>
          criarServicoOnboarding(slug, token, { categoria_id, ...dados, ...(foto_url && { foto_url }) }),
        );
      },
    });
    if (criado === 'voltar') return false;
    const novo = await recarregarStatus();
    const nome = criacao.concluir() ?? dados.nome;
    if (!nesta) await semFoto();
    setRascunho(novoServico(novo, categoria_id));
    setVez(vez + 1);
    aoCriar(novo.dados.servicos.map((servico) => servico.id));
    if (comMensagem) aviso(`“${nome}” cadastrado! ✅`, 'ok');
    return novo;
  };

  const mudar = (mudanca: Partial<RascunhoServico>) => setRascunho((antes) => ({ ...antes, ...mudanca }));
  const mudou = Boolean(rascunho.nome || rascunho.preco || rascunho.categoriaNova);
  return { rascunho, mudou, mudar, foto, salvarServico };
}

import { apagarCopia } from '@/lib/device/envio';
import { ErroAcessoFotos, escolherImagem, type ImagemEscolhida } from '@/lib/device/imagens';
import { textoFalha } from '@/lib/falhas';
import { marcarSessao } from '@/services/session';

import type { PerfilFoto } from './perfis';
import { prepararFoto, type FotoPreparada } from './preparar';
import { executarUploadFotoComRetry } from './repetir';

type SituacaoFoto = 'vazia' | 'preparando' | 'enviando' | 'pronta' | 'falhou' | 'removendo';

export interface EstadoFoto {
  situacao: SituacaoFoto;
  /** What a save would put into the record now; empty for none. A pending picture has no address yet. */
  url: string;
  /** What to show: the picked picture, else the record's. */
  fonte: string;
  /** Picked and prepared: it is sent by the save. */
  pendente: boolean;
}

/** What there is to say. The words are the area's own. */
export type AvisoFoto =
  /** The phone refused access to its pictures. */
  | 'semAcesso'
  /** The gallery gave no usable picture. */
  | 'invalida'
  | 'enviando'
  /** It waits for the save. */
  | 'escolhida'
  | 'enviada'
  | 'falhou'
  /** It ended after its draft had been saved without it: the record doesn't have it. */
  | 'tarde'
  | 'naoRemovida';

export interface OpcoesFoto {
  /** The address that the record came with. */
  inicial?: string | null;
  perfil: PerfilFoto;
  /** "escolher": sent as soon as it is picked. "salvar": it waits on the phone for `gravar`. */
  quando: 'escolher' | 'salvar';
  /** One try of the upload. */
  enviar: (foto: FotoPreparada) => Promise<string | { url: string }>;
  /** For pictures that belong to their record at once, without a save: runs once, after the upload. */
  vincular?: (url: string) => Promise<unknown>;
  /** For pictures that count also when their draft was left: gets each upload as it begins. */
  aoEnviar?: (envio: Promise<string>) => void;
  /** `detalhe` is the failure's own text, empty where it has none that a user should read. */
  aoAvisar?: (aviso: AvisoFoto, detalhe: string) => void;
  /** For an upload whose reply has no address. */
  textoSemEndereco?: string;
}

interface Escolha {
  imagem: ImagemEscolhida;
  /** When it began, among the saves. */
  ordem: number;
  emUso: boolean;
  preparada?: FotoPreparada;
  enviada?: string;
}

const emRepouso = (url: string, fonte = url): EstadoFoto => ({
  situacao: url ? 'pronta' : 'vazia',
  url,
  fonte,
  pendente: false,
});

/** The picture of one draft. What ends late ends here, whatever the screen shows by then. */
export function criarFoto(opcoesIniciais: OpcoesFoto) {
  let opcoes = opcoesIniciais;
  let estado = emRepouso((opcoes.inicial ?? '').trim());
  let atual: Escolha | null = null;
  let abrindo = false;
  let deixada = false;
  /** Counts picks and saves as they begin. */
  let ordem = 0;
  /** Pictures that began before this are not in the record that was saved. */
  let salvaAte = 0;
  let gravacao: Promise<void> | null = null;
  /** From the tap until the picked picture is ready for the save, which may already wait for it. */
  let escolhendo: Promise<void> | null = null;
  let levadaPelaGravacao = false;
  const ouvintes = new Set<() => void>();

  const mudar = (novo: EstadoFoto) => {
    estado = novo;
    ouvintes.forEach((ouvinte) => ouvinte());
  };
  const avisar = (aviso: AvisoFoto, detalhe = '') => opcoes.aoAvisar?.(aviso, detalhe);

  const apagar = ({ imagem, preparada }: Escolha) => {
    apagarCopia(imagem.uri);
    if (preparada) apagarCopia(preparada.uri);
  };
  /** Its files go as soon as nobody shows or sends them any more. */
  const soltar = (escolha: Escolha | null) => {
    if (escolha && !escolha.emUso && (escolha !== atual || deixada)) apagar(escolha);
  };
  const trocarPor = (url: string) => {
    const antiga = atual;
    atual = null;
    soltar(antiga);
    mudar(emRepouso(url));
  };

  async function subir(foto: FotoPreparada): Promise<string> {
    const { enviar, perfil, textoSemEndereco } = opcoes;
    const resposta = await executarUploadFotoComRetry(() => enviar(foto), perfil.tentativas);
    const url = String((typeof resposta === 'string' ? resposta : resposta?.url) ?? '').trim();
    if (!url) throw new Error(textoSemEndereco ?? 'O servidor não retornou a URL da nova imagem.');
    return url;
  }

  const comecar = (escolha: Escolha) => {
    escolha.ordem = ++ordem;
    escolha.emUso = true;
    atual = escolha;
  };

  /** For the save: a picture that can't be prepared leaves things as they were. */
  async function preparar(escolha: Escolha) {
    const antes = { escolha: atual, estado };
    const mesmaSessao = marcarSessao();
    comecar(escolha);
    mudar({ ...estado, situacao: 'preparando', fonte: escolha.imagem.uri });
    const preparada = await prepararFoto(escolha.imagem, opcoes.perfil).catch(() => undefined);
    escolha.emUso = false;
    if (escolha === atual) {
      escolha.preparada = preparada;
      if (!preparada) atual = antes.escolha;
      mudar(preparada ? { ...estado, situacao: 'pronta', pendente: true } : antes.estado);
      const aoEscolher = preparada && levadaPelaGravacao;
      if (!deixada && mesmaSessao() && !aoEscolher) avisar(preparada ? 'escolhida' : 'falhou');
    }
    soltar(escolha);
    soltar(antes.escolha);
  }

  /** Sends it at once, going on where the last try ended. */
  async function mandar(escolha: Escolha) {
    const { perfil, vincular, aoEnviar } = opcoes;
    const mesmaSessao = marcarSessao();
    let falha: unknown;
    const antiga = atual;
    comecar(escolha);
    soltar(antiga);
    mudar({ ...estado, situacao: 'enviando', fonte: escolha.imagem.uri });
    avisar('enviando');
    const envio = (async () => {
      // The phone's own words about a picture that it can't read are of no use to anybody.
      escolha.preparada ??= await prepararFoto(escolha.imagem, perfil).catch(() => {
        throw new Error();
      });
      return (escolha.enviada ??= await subir(escolha.preparada));
    })();
    aoEnviar?.(envio);
    try {
      const url = await envio;
      if (mesmaSessao()) await vincular?.(url);
    } catch (erro) {
      falha = erro ?? new Error();
    }
    // Only once a save under way has ended is it known whether the picture was in time.
    while (gravacao) await gravacao;
    escolha.emUso = false;
    soltar(escolha);
    if (escolha !== atual || !mesmaSessao()) return;

    if (falha) mudar({ ...estado, situacao: 'falhou', fonte: estado.url });
    else mudar(emRepouso(escolha.enviada ?? '', escolha.imagem.uri));

    const detalhe = textoFalha(falha);
    if (!vincular && escolha.ordem < salvaAte) avisar('tarde', detalhe);
    else if (falha && (vincular || aoEnviar || !deixada)) avisar('falhou', detalhe);
    else if (!deixada) avisar('enviada');
  }

  async function escolherUma(aoSalvar: boolean) {
    abrindo = true;
    let imagem: ImagemEscolhida | null;
    try {
      const { recorte, qualidadeGaleria } = opcoes.perfil;
      imagem = await escolherImagem({ recorte, qualidade: qualidadeGaleria });
    } catch (falha) {
      if (!deixada) avisar(falha instanceof ErroAcessoFotos ? 'semAcesso' : 'falhou');
      return;
    } finally {
      abrindo = false;
    }
    if (!imagem) return;
    if (!imagem.uri?.trim()) return avisar('invalida');
    // A save under way has taken the earlier picture.
    while (aoSalvar && gravacao) await gravacao;
    if (deixada) return apagarCopia(imagem.uri);
    await (aoSalvar ? preparar : mandar)({ imagem, ordem: 0, emUso: false });
  }

  return {
    ler: () => estado,
    ouvir(ouvinte: () => void) {
      ouvintes.add(ouvinte);
      return () => {
        ouvintes.delete(ouvinte);
      };
    },
    atualizar(novas: OpcoesFoto) {
      opcoes = novas;
    },
    entrar() {
      deixada = false;
    },
    /** The draft was closed, or another took its place. */
    deixar() {
      deixada = true;
      soltar(atual);
    },

    /** Opens the gallery. Giving up there changes nothing. */
    async escolher() {
      if (abrindo || estado.situacao === 'preparando') return;
      const aoSalvar = opcoes.quando === 'salvar';
      const fim = escolherUma(aoSalvar);
      if (aoSalvar) escolhendo = fim;
      await fim;
    },

    async tentarDeNovo() {
      if (estado.situacao === 'falhou' && atual) await mandar(atual);
    },

    /** Another address in its place, such as the company's logo. */
    usar(url: string) {
      trocarPor(url.trim());
    },

    /** Empties the field. With `acao`, which removes it on the server, only once that has succeeded. */
    async remover(acao?: () => Promise<unknown>): Promise<boolean> {
      if (acao) {
        const mesmaSessao = marcarSessao();
        const antes = estado;
        mudar({ ...estado, situacao: 'removendo' });
        try {
          await acao();
        } catch (falha) {
          mudar(antes);
          if (mesmaSessao()) avisar('naoRemovida', textoFalha(falha));
          return false;
        }
      }
      trocarPor('');
      return true;
    },

    /**
     * Saves the draft with the picture's address of this moment; one that waits, or was just picked, is sent first. Tell
     * it the one call that writes the record: by its success the picture is in the record, and one still on its way
     * isn't.
     */
    async gravar<T>(acao: (url: string) => Promise<T>): Promise<T> {
      levadaPelaGravacao = true;
      await escolhendo;
      levadaPelaGravacao = false;
      const inicio = ++ordem;
      const levada = estado.pendente ? atual : null;
      let terminar = () => {};
      const andamento = new Promise<void>((resolver) => (terminar = resolver));
      gravacao = andamento;
      try {
        let { url } = estado;
        if (levada?.preparada) {
          levada.emUso = true;
          mudar({ ...estado, situacao: 'enviando' });
          url = await subir(levada.preparada).finally(() => mudar({ ...estado, situacao: 'pronta' }));
        }
        const resultado = await acao(url);
        salvaAte = inicio;
        if (levada && levada === atual) mudar(emRepouso(url, estado.fonte));
        return resultado;
      } finally {
        if (levada) {
          levada.emUso = false;
          soltar(levada);
        }
        if (gravacao === andamento) gravacao = null;
        terminar();
      }
    },
  };
}

export type FotoDoRascunho = ReturnType<typeof criarFoto>;

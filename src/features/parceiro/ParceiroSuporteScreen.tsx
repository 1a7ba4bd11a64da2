/*
 * Shows partners the support centre: a hero, the contact channels, training, steps and help
 * topics. The access guard runs through useCargaPainel, and the loader takes its token and name to
 * fetch the support record. Until there is data, or once a load has failed, Espera stands in for
 * the cards. After that montarCanais turns the record into one link per channel, and the cards
 * open those links through abrirUrl.
 */
import { mensagemDaPagina } from '@/components/tela/mensagemDaPagina';
import { useCargaPainel } from '@/components/tela/useCargaPainel';
import { abrirLink } from '@/lib/device/links';
import { verificarAcessoParceiro } from '@/services/sessao/guardaParceiro';
import { buscarSuporteParceiroMobile } from '@/services/parceiro';
import { dialogos } from '@/ui/dialogos/dialogos';
import { Pilha } from '@/ui/pagina/Pilha';
import { Tela } from '@/ui/pagina/Tela';

import { Espera } from './Espera';
import { HeroParceiro } from './HeroParceiro';
import { Ajudas, Atendimento, Passos, Treinamento } from './suporte/Cartoes';
import { montarCanais, texto, type Canais } from './suporte/conteudo';

/**
 * Typed over the keys of Canais, so a channel added there doesn't compile until it has its own
 * failure text here.
 */
const FALHAS: Record<keyof Canais, string> = {
  whatsapp: 'Verifique se o WhatsApp está instalado neste dispositivo.',
  email: 'Não foi possível abrir um aplicativo de e-mail neste dispositivo.',
  youtube: 'Não foi possível abrir este canal de suporte.',
};

/**
 * Resolves quietly when abrirLink reports success; otherwise the dialog tells the user what to
 * check.
 */
async function abrirUrl(link: string, falha: string) {
  if (await abrirLink(link)) return;
  await dialogos.avisar({
    tipo: 'error',
    titulo: 'Canal indisponível',
    mensagem: falha,
    textoBotao: 'Entendi',
  });
}

/** The ways to the platform's support, and what it has written for partners. */
export default function ParceiroSuporteScreen() {
  const carga = useCargaPainel({
    chave: ['parceiro-suporte'],
    guarda: () => verificarAcessoParceiro({ limpaSemToken: true }),
    carregar: async ({ token, nome }) => {
      const { suporte, parceiro } = await buscarSuporteParceiroMobile(token);
      // A missing support record becomes an empty object, so the cards can read its fields. The
      // name held by the session serves only when the answer brings no partner.
      return { suporte: suporte ?? {}, nome: parceiro ? texto(parceiro.nome) : nome };
    },
    falha: 'Não foi possível carregar a central de suporte.',
  });
  // Old numbers and addresses are of no use to somebody who needs help now.
  const dados = carga.falhou ? null : carga.dados;
  // Built ahead of the loading check because Espera needs it too; the fixed titles fill in while
  // there is no data.
  const hero = (
    <HeroParceiro
      selo="Central de ajuda"
      iconeSelo="help-buoy"
      titulo={texto(dados?.suporte.hero_titulo) || 'Suporte do parceiro'}
      iconeStatus="headset"
      status={texto(dados?.suporte.hero_subtitulo) || 'Atendimento e materiais de apoio'}
      rotuloVoltar="Voltar para parceiros"
    />
  );
  if (!dados) return <Espera carga={carga} hero={hero} frase="Carregando central de ajuda..." />;

  const { suporte, nome } = dados;
  const canais = montarCanais(suporte, nome);
  const abrir = (canal: keyof Canais) => void abrirUrl(canais[canal], FALHAS[canal]);
  return (
    <Tela noite hero={hero} aoAtualizar={carga.atualizar} mensagem={mensagemDaPagina(carga)}>
      <Pilha style={{ paddingTop: 8 }}>
        <Atendimento canais={canais} email={texto(suporte.email_endereco)} aoAbrir={abrir} />
        <Treinamento suporte={suporte} aoAssistir={canais.youtube ? () => abrir('youtube') : undefined} />
        <Passos suporte={suporte} />
        <Ajudas suporte={suporte} />
      </Pilha>
    </Tela>
  );
}

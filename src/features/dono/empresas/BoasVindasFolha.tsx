/*
 * Previews a welcome message for one company and sends it, through the platform's WhatsApp or by
 * opening the owner's own. The text starts as the stored template and turns local once edited;
 * usePrevia asks the server how it will read, and the same answer tells whether a welcome went out
 * before and whether the number can be reached. Sending through the platform keeps an order:
 * connection, first preview, reachable number, a question where one is due, and then the request.
 * The phone path sends the preview's text, so it is locked until the preview matches what is
 * typed.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { usePrimeiraVista } from '@/components/tela/useVista';
import { formatarDataHora } from '@/lib/datas';
import { abrirLink } from '@/lib/device/links';
import { linkWhatsapp } from '@/lib/telefone';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { useAtrasado } from '@/lib/useAtrasado';
import { ligado, paraBoolean } from '@/lib/valores';
import {
  enviarBoasVindasDono,
  previaBoasVindasDono,
  type EmpresaDono,
  type PreviaBoasVindas,
} from '@/services/dono/empresas';
import { ErroApi } from '@/services/nucleo/moduloApi';
import { BalaoConversa } from '@/ui/pagina/BalaoConversa';
import { Botao } from '@/ui/teclas/Botao';
import { Campo } from '@/ui/campos/Campo';
import { dialogos } from '@/ui/dialogos/dialogos';
import { EsqueletoLista } from '@/ui/pagina/Esqueleto';
import { Folha } from '@/ui/janelas/Folha';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { Nota } from '@/ui/pagina/Nota';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { TituloSecao } from '@/ui/pagina/TituloSecao';

import { useDono, whatsappDesconectado } from '../contexto';
import { EstadoLista } from '../EstadoLista';
import { comSessao } from '../sessao';
import { useAcoesToast } from '../useAcoesToast';
import { useAutomacoes } from '../useAutomacoes';
import { useFicou } from '../useFicou';

/**
 * The text is part of the query key, so without this pause each letter typed would be a request of
 * its own.
 */
const PAUSA_MS = 450;

/** The text as this company will read it: asked at once, and then at each pause while it is typed. */
function usePrevia(id: number, mensagem: string, intocada: boolean) {
  const { token } = useDono();
  const consultas = useQueryClient();
  const digitada = useAtrasado(mensagem, PAUSA_MS);
  // An untouched template arrives in one piece and is asked for without delay; after the first
  // edit the delayed copy takes over.
  const parada = intocada ? mensagem : digitada;
  // Shared by the hook and by `esperar`, so both use the same key for the same text: fetchQuery
  // then joins a request already under way instead of sending a second one.
  const consultaDe = (texto: string) => ({
    queryKey: ['dono-boas-vindas', token, id, texto],
    // Whether the company was welcomed already is asked anew each time.
    gcTime: 0,
    queryFn: () => comSessao(token, () => previaBoasVindasDono(token, id, texto)),
  });
  // Switched off while the text is blank, so clearing the field asks the server nothing. Each new
  // text is a new key, and `data` is undefined until its answer comes, which is why the last
  // answer is kept apart.
  const { data, isError, isFetched, isFetching, refetch } = useQuery<PreviaBoasVindas>({
    ...consultaDe(parada),
    enabled: parada.trim() !== '',
  });
  // The last one stays until the next has come, and while there is no text.
  const [lida, setLida] = useState<PreviaBoasVindas>();
  // Setting state while rendering is allowed for a component's own state, and React renders again
  // at once. The comparison is what ends it: without it each render would ask for another.
  if (data && data !== lida) setLida(data);
  // An error hides the old preview, so it can't pass for the current text, and `falhou` turns
  // false again while a retry runs. For `confere`, take "Olá" edited further to "Olá!": until the
  // pause has passed `parada` is still "Olá", so the two differ and the phone path stays locked.
  return {
    chegando: parada.trim() !== '' && !isFetched,
    previa: isError ? null : lida?.previa,
    falhou: isError && !isFetching,
    /** It is of the text as it stands now, or of the last one where none stands. */
    confere: mensagem.trim() === '' || (parada === mensagem && data !== undefined),
    ultima: lida?.ultima?.em,
    /** The first answer, waited for and asked for again where it failed; null where the service can't tell. */
    esperar: async () => lida ?? consultas.fetchQuery(consultaDe(mensagem)).catch(() => null),
    // True when a new answer came. By default refetch doesn't reject on failure but reports it in
    // its result, so it has to be read from there.
    recarregar: async () => !(await refetch()).isError,
  };
}

/** What is asked before a company is welcomed: nothing, where it never was. */
function perguntaAntes(lida: PreviaBoasVindas | null) {
  // Not knowing counts as a reason to ask: null, left by a preview that failed, asks in doubt, an
  // earlier date asks and names it, and an answer without a date goes on without a question.
  const comum = { textoConfirmar: 'Enviar', textoCancelar: 'Cancelar' };
  if (!lida) {
    return {
      ...comum,
      titulo: 'Enviar mesmo assim?',
      mensagem: 'Não foi possível verificar se esta empresa já recebeu boas-vindas.',
    };
  }
  if (!lida.ultima?.em) return undefined;
  return {
    ...comum,
    titulo: 'Enviar de novo?',
    mensagem: `Esta empresa já recebeu boas-vindas em ${formatarDataHora(lida.ultima.em)}.`,
  };
}

/** False only where the service says so. */
const alcancavel = (previa: PreviaBoasVindas['previa']) => paraBoolean(previa?.whatsapp_valido, true);

interface Props extends PropsJanela {
  empresa: EmpresaDono;
}

/** A company's welcome, from the platform's number or from the owner's own phone. */
export function BoasVindasFolha({ empresa: { id, nome, responsavel_telefone }, ...janela }: Props) {
  const { token, whatsapp, irPara, recarregarWhatsapp } = useDono();
  const modelo = useAutomacoes(
    'boas-vindas',
    ({ config }) => ({ texto: config?.boas_vindas_modelo ?? '' }),
    'Erro ao carregar o modelo.',
  );
  // Until it is edited, the text is the platform's own.
  const [editada, setMensagem] = useState<string | null>(null);
  // With `??` a field cleared by hand stays empty, as '' isn't null; `||` would fill it with the
  // template again at once.
  const mensagem = editada ?? modelo.dados?.texto ?? '';
  // A text edited and then put back to the template's exact words counts as nothing written, so
  // the sheet may close without losing work.
  const escreveu = editada !== null && editada !== modelo.dados?.texto;
  const { chegando, previa, falhou, confere, ultima, esperar, recarregar } = usePrevia(
    id,
    mensagem,
    editada === null,
  );
  // A sheet that grows lifts all that it holds: what the first preview tells comes with the text.
  const aberta = usePrimeiraVista(!modelo.primeiraCarga, chegando, 3_000);
  // One value stands for two conditions: it turns false when the sheet is hidden and changes when
  // the message is edited, so the check in `enviar` covers both.
  const ficou = useFicou(janela.visivel && mensagem);
  const acoes = useAcoesToast({ recarregar });
  // Also false while the connection was never read. Sending is then attempted, and a refusal for
  // that reason is dealt with in `aoFalhar`.
  const desconectado = whatsappDesconectado(whatsapp);

  const [enviar, enviando] = useAcaoUnica(async () => {
    if (desconectado) {
      const conectar = await dialogos.confirmar({
        titulo: 'WhatsApp desconectado',
        mensagem: 'Conecte o WhatsApp da plataforma para enviar pelo sistema, ou use o botão "Meu celular".',
        textoConfirmar: 'Conectar',
        textoCancelar: 'Cancelar',
        icone: 'logo-whatsapp',
      });
      // Whatever the choice, nothing is sent on this branch: declining leaves the sheet as it is,
      // accepting only leads to the connection.
      if (!conectar) return;
      // What was written for this company waits here for the way back.
      if (!escreveu) janela.aoFechar();
      irPara({ aba: 'mais', abrir: 'whatsapp' });
      return;
    }
    // Taken before the wait, so that it holds the sheet and text as they were at the tap. Taken
    // after it, a change made during the wait would go unnoticed.
    const aindaAqui = ficou();
    // The key can be tapped before any preview has arrived, so this waits for one. A null from a
    // failed request doesn't stop the sending: a missing preview counts as reachable, and the
    // question that follows tells of the doubt.
    const lida = await esperar();
    // For a number that can't be reached the sheet has the word.
    if (!aindaAqui() || !alcancavel(lida?.previa)) return;
    await acoes.executar(id, {
      confirmar: perguntaAntes(lida),
      // Sends the message as written, not the preview; the phone path does the reverse and hands
      // over the finished text.
      chamar: () => enviarBoasVindasDono(token, id, mensagem),
      aoConcluir: janela.aoFechar,
      sucesso: 'Boas-vindas enviadas para a fila.',
      falha: 'Erro ao enviar as boas-vindas.',
      aoFalhar: (texto, falha) => {
        // The server's refusal contradicts the state held in the context, so that is read again.
        // Once it comes back as disconnected, the note appears and the next tap offers to connect.
        if (falha instanceof ErroApi && falha.code === 'WHATSAPP_DESCONECTADO') void recarregarWhatsapp();
        dialogos.toast({ tipo: 'error', texto });
      },
      conferirEm: 'se a empresa já recebeu as boas-vindas',
    });
  });

  return (
    <Folha
      {...janela}
      salvando={acoes.ocupado(id)}
      titulo="Boas-vindas"
      apoio={nome ?? undefined}
      rodape={
        <View style={estilos.botoes}>
          <Botao
            variante="secundario"
            texto="Meu celular"
            rotulo="Enviar pelo meu WhatsApp"
            icone="logo-whatsapp"
            desabilitado={!previa?.texto || !confere || !responsavel_telefone}
            aoTocar={() => void abrirLink(linkWhatsapp(responsavel_telefone, previa?.texto ?? ''))}
            style={estilos.botao}
          />
          <Botao
            texto="Enviar"
            icone="send"
            ocupado={enviando}
            // Nobody sends what they haven't seen.
            desabilitado={!aberta || !mensagem.trim() || !alcancavel(previa)}
            aoTocar={() => void enviar()}
            style={estilos.botao}
          />
        </View>
      }
    >
      <View style={estilos.corpo}>
        {modelo.dados && !aberta ? <EsqueletoLista itens={1} /> : <EstadoLista carga={modelo} linhas={1} />}
        {aberta && (
          <>
            {desconectado && (
              <Nota
                tipo="warning"
                icone="logo-whatsapp"
                titulo="WhatsApp da plataforma desconectado"
                texto="Envie pelo seu WhatsApp ou conecte o da plataforma em Mais."
              />
            )}
            {ultima ? (
              <Nota
                tipo="info"
                icone="checkmark-done"
                titulo="Já recebeu boas-vindas"
                texto={`Enviada em ${formatarDataHora(ultima)}.`}
              />
            ) : null}
            {previa && !ligado(previa.whatsapp_valido) && (
              <Nota
                tipo="error"
                icone="alert-circle-outline"
                titulo="Responsável sem WhatsApp válido"
                texto="Corrija o telefone do responsável para enviar."
              />
            )}
            <Campo
              rotulo="Mensagem"
              ajuda="Edite só para este envio. O modelo padrão fica em Mais › Automações."
              valor={mensagem}
              aoMudar={setMensagem}
              maxLength={3000}
              multilinha
              textAlignVertical="top"
            />
            <View>
              <TituloSecao recuo={false} titulo="Prévia" apoio="Como a empresa vai receber" />
              <View style={estilos.conversa}>
                {previa?.texto ? (
                  <BalaoConversa texto={previa.texto} />
                ) : falhou && mensagem.trim() ? (
                  <Botao
                    variante="link"
                    icone="refresh"
                    texto="A prévia não carregou. Tentar de novo"
                    aoTocar={() => void recarregar()}
                  />
                ) : (
                  <Texto papel="apoio" centro>
                    {mensagem.trim() ? 'Montando a prévia...' : 'Escreva a mensagem para ver a prévia.'}
                  </Texto>
                )}
              </View>
            </View>
          </>
        )}
      </View>
    </Folha>
  );
}

const estilos = StyleSheet.create({
  corpo: { gap: 10, paddingTop: 6 },
  botoes: { flexDirection: 'row', gap: 8 },
  botao: { flex: 1 },
  conversa: { borderRadius: raios.cartao, padding: 12, backgroundColor: cores.conversa },
});

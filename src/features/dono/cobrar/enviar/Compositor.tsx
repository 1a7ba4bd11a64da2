/*
 * Lets the owner write one message, choose who gets it, see a preview and send it. One stored
 * composition holds the choices; on each draw a cleaned copy is derived from it, and that copy
 * feeds the fields, the audience lookup and the send. `usePublico` supplies the recipient count
 * and the preview, and `useEnvio` does the sending. Companies chosen in the overdue list enter
 * through an effect, which may first ask whether the written text can be replaced.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { contar } from '@/lib/texto';
import { numeroSeguro } from '@/lib/valores';
import { useParada } from '@/ui/base/useParada';
import { Botao } from '@/ui/teclas/Botao';
import { Campo } from '@/ui/campos/Campo';
import { Nota } from '@/ui/pagina/Nota';
import { Pilha } from '@/ui/pagina/Pilha';
import { dialogos } from '@/ui/dialogos/dialogos';
import { Segmentos } from '@/ui/escolhas/Segmentos';
import { Texto } from '@/ui/Texto';
import { useAbertura } from '@/ui/janelas/useAbertura';

import { useDono, whatsappDesconectado } from '../../contexto';
import { JanelaAba } from '../../JanelaAba';
import { TelaAba } from '../../TelaAba';
import { LIMITE_MENSAGEM, Variaveis } from '../../Variaveis';
import type { PropsVisao } from '../../visoes';
import { useModelos } from '../useModelos';
import {
  cobrarEmpresas,
  escreveuOutra,
  filtroDe,
  INICIAL,
  textoDe,
  trocarTipo,
  variaveisDe,
  type Composicao,
  type PreSelecao,
} from './composicao';
import { EscolherEmpresasFolha } from './EscolherEmpresasFolha';
import { ParaQuem } from './ParaQuem';
import { Previa } from './Previa';
import { useEnvio } from './useEnvio';
import { usePublico } from './usePublico';

const TIPOS = [
  { valor: 'cobranca', texto: 'Cobrança' },
  { valor: 'campanha', texto: 'Campanha' },
] as const;

/**
 * Confirming means giving the written text up, so `manterTexto` negates the answer.
 */
const TROCAR = {
  titulo: 'Trocar a mensagem?',
  mensagem: 'A mensagem que você escreveu em Enviar dá lugar ao texto da cobrança.',
  textoConfirmar: 'Trocar',
  textoCancelar: 'Manter a minha',
};

interface Props extends PropsVisao {
  ativa: boolean;
  /** Each new one is taken over once. */
  preSelecao: PreSelecao | null;
  aoEnviar: (id?: number) => void;
}

/** One message, whom it goes to, and how it will read. */
export function Compositor({ ativa, cabeca, visoes, preSelecao, aoEnviar }: Props) {
  const { parceiros, excluidas } = useDono();
  const { cobranca, variaveis } = useModelos();
  const [guardada, setComposicao] = useState(INICIAL);
  // Before the server's text has come there is nothing to replace the owner's with.
  const manterTexto = useEffectEvent(
    async () => !cobranca || (escreveuOutra(guardada, cobranca) && !(await dialogos.confirmar(TROCAR))),
  );
  // Runs for a new `preSelecao` only. The effect event reads the current text and model without
  // making them dependencies; otherwise a keystroke could bring the question up again.
  useEffect(() => {
    if (!preSelecao) return;
    // `mantem` is true when the model is missing or the owner refuses the swap, and false when
    // there is no text of the owner's own or the swap is confirmed. The answer can come late, so
    // the ids are applied to the composition as it is by then.
    void manterTexto().then((mantem) =>
      setComposicao((antes) => cobrarEmpresas(antes, preSelecao.ids, mantem)),
    );
  }, [preSelecao]);
  // Merges into the latest stored composition, so two changes in a row don't undo each other.
  const mudar = (mudanca: Partial<Composicao>) => setComposicao((antes) => ({ ...antes, ...mudanca }));

  // Who isn't a partner any more narrows nothing, and what was deleted gets nothing.
  const composicao = {
    ...guardada,
    parceiro: parceiros.some(({ id }) => String(id) === guardada.parceiro) ? guardada.parceiro : '',
    ids: guardada.ids.filter((id) => !excluidas.includes(id)),
  };
  // From here on the cleaned copy counts. If 7 was deleted, stored ids `[4, 7]` are used as `[4]`,
  // while the state itself still holds both.
  const { tipo, titulo, ids } = composicao;
  // What the field shows is worked out, not simply read from state: an unwritten message displays
  // the text of its kind without being stored as the owner's own.
  const mensagem = textoDe(composicao, cobranca);
  // Emptied before the collection text has come: it may still fill the field.
  const escrever = (texto: string) =>
    mudar({ mensagem: texto || cobranca || tipo === 'campanha' ? texto : null });
  const publico = usePublico({ filtro: filtroDe(composicao), mensagem }, ativa);
  // While `confere` is false the count is taken as 0, which disables the send key and removes the
  // number from it.
  const validos = publico.confere ? numeroSeguro(publico.publico?.validos) : 0;
  const { enviar, enviando, programando } = useEnvio();
  const parada = useParada(programando);
  const escolha = useAbertura();

  // The title is cleared only when the send returned an id. The message and the audience stay, and
  // the parent is told in both cases.
  const concluir = (id?: number) => {
    if (id) mudar({ titulo: '' });
    aoEnviar(id);
  };

  // Sending needs at least one valid recipient and a message that is more than blanks. `enviar`
  // gets the same cleaned composition and displayed text that the audience lookup was given, so
  // the recipients counted belong to what is sent.
  return (
    <>
      <TelaAba {...cabeca}>
        <View style={estilos.visoes}>{visoes}</View>
        <Pilha espacamento={12} style={[estilos.pagina, parada]}>
          <SemConexao />
          <View style={estilos.grupo}>
            <Texto papel="rotulo">Tipo de envio</Texto>
            <Segmentos
              opcoes={TIPOS}
              escolhido={tipo}
              aoEscolher={(novo) => setComposicao((antes) => trocarTipo(antes, novo, cobranca))}
            />
          </View>
          <ParaQuem
            composicao={composicao}
            publico={publico}
            aoMudar={mudar}
            aoEscolherEmpresas={() => escolha.abrir(true)}
          />
          <Campo
            rotulo="Título (só para o seu histórico)"
            dica={tipo === 'cobranca' ? 'Ex.: Cobrança de outubro' : 'Ex.: Novidade da agenda'}
            valor={titulo}
            aoMudar={(texto) => mudar({ titulo: texto })}
            maxLength={150}
          />
          <View>
            <Campo
              rotulo="Mensagem *"
              dica="Escreva a mensagem..."
              valor={mensagem}
              aoMudar={escrever}
              multilinha
              maxLength={LIMITE_MENSAGEM}
            />
            <Texto papel="dica" style={estilos.contagem}>
              {`${mensagem.length}/${LIMITE_MENSAGEM}`}
            </Texto>
          </View>
          <Variaveis
            variaveis={variaveisDe(tipo, variaveis)}
            mensagem={mensagem}
            aoMudar={escrever}
            margem={16}
          />
          <Previa previa={publico.publico?.previa} />
          <View style={estilos.grupo}>
            <Botao
              texto={validos ? `Enviar para ${contar(validos, 'empresa')}` : 'Enviar'}
              iconeDepois="send"
              ocupado={enviando}
              desabilitado={!validos || !mensagem.trim()}
              aoTocar={() =>
                void enviar({ composicao, mensagem, conferir: publico.conferir, aoEnviar: concluir })
              }
            />
            <Texto papel="apoio" centro>
              As mensagens saem pela fila do sistema, espaçadas, sem atrasar os lembretes das empresas.
            </Texto>
          </View>
        </Pilha>
      </TelaAba>
      <JanelaAba de={escolha}>
        {(_, janela) => (
          <EscolherEmpresasFolha
            {...janela}
            selecionadas={ids}
            aoConfirmar={(novas) => {
              // Confirming the picker sets the ids and switches the audience to them in a single
              // update, so the choice takes effect whatever audience was set before.
              mudar({ ids: novas, publico: 'selecionadas' });
              janela.aoFechar();
            }}
          />
        )}
      </JanelaAba>
    </>
  );
}

/**
 * Doesn't stand in the way of writing: the form below stays open while the platform's WhatsApp is
 * disconnected.
 */
function SemConexao() {
  const { whatsapp, irPara } = useDono();
  if (!whatsappDesconectado(whatsapp)) return null;
  return (
    <Nota
      tipo="warning"
      icone="logo-whatsapp"
      titulo="WhatsApp da plataforma desconectado"
      texto="Você pode montar a mensagem, mas o envio exige o WhatsApp conectado."
      acao={{ texto: 'Conectar', aoTocar: () => irPara({ aba: 'mais', abrir: 'whatsapp' }) }}
    />
  );
}

const estilos = StyleSheet.create({
  visoes: { paddingTop: 8 },
  pagina: { paddingTop: 12 },
  grupo: { gap: 8 },
  contagem: { textAlign: 'right', marginTop: 6, marginRight: 4 },
});

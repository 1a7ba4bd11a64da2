/*
 * Shows whether a security question is set and lets the administrator choose or replace it,
 * confirmed by the current password. The form draws on the record loaded by the screen, the one
 * kept from the last save, and what was picked or typed since. A save updates the pill, the
 * current question and the labels from its own answer, without another read here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { PerguntaSegurancaPicker } from '@/components/PerguntaSegurancaPicker';
import { FaltaReler } from '@/components/tela/FaltaReler';
import { usePerguntaAoSair } from '@/components/tela/usePerguntaAoSair';
import { textoFalha } from '@/lib/falhas';
import { acharFalta } from '@/lib/falta';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { respostaValida, salvarSegurancaConta, type SegurancaConta } from '@/services/recuperarSenha';
import type { TecladoScroll } from '@/services/useTecladoScroll';
import { Botao } from '@/ui/teclas/Botao';
import { CabecaPetala } from '@/ui/pagina/CabecaPetala';
import { Campo } from '@/ui/campos/Campo';
import { Cartao } from '@/ui/pagina/Cartao';
import { FaixaMensagem } from '@/ui/pagina/FaixaMensagem';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { Pilula } from '@/ui/pagina/Pilula';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { useParada } from '@/ui/base/useParada';
import { ComFaltas, useFaltas } from '@/ui/campos/useFaltas';

type Props = {
  acesso: { slug: string; token: string };
  registro: SegurancaConta | null;
  /** Why the record is missing. */
  erro: string;
  campo: TecladoScroll['campo'];
};

export function CartaoSeguranca({ acesso: { slug, token }, registro: carregado, erro, campo }: Props) {
  // Null until a save succeeds here. From then on it stands in front of the loaded record, even if
  // the screen loads that again.
  const [salvo, setSalvo] = useState<SegurancaConta | null>(null);
  const registro = salvo ?? carregado;
  const guardada = registro?.pergunta_id ?? null;
  // Null means nothing was picked yet, so the stored question shows. With 3 stored and 5 picked,
  // pergunta is 5; picking 3 again makes it equal to guardada and it no longer counts as a change.
  const [escolhida, setEscolhida] = useState<number | null>(null);
  const pergunta = escolhida ?? guardada;
  const [resposta, setResposta] = useState('');
  const [senha, setSenha] = useState('');
  const [mensagem, setMensagem] = useState({ texto: '', ok: false });

  const faltas = useFaltas();
  // An untouched form gives null and leaving asks nothing. A save empties both texts and moves
  // guardada along, which brings it back to null.
  usePerguntaAoSair(
    resposta || senha || pergunta !== guardada ? 'A pergunta de segurança ainda não foi salva.' : null,
  );

  const configurada = registro?.configurada === true;
  // Undefined when the stored id isn't in the record's list; the line with the current question is
  // then left out.
  const atual = registro?.perguntas?.find(({ id }) => id === registro.pergunta_id);

  const [salvar, salvando] = useAcaoUnica(async () => {
    const recusar = (texto: string) => setMensagem({ texto, ok: false });
    // The second entry of each row is the name of a field below, and the message is shown at that
    // field.
    const falta = acharFalta([
      [pergunta === null, 'pergunta', 'Escolha uma pergunta.'],
      [!respostaValida(resposta), 'resposta', 'Digite a resposta (pelo menos 2 letras ou números).'],
      [!senha, 'senha', 'Informe a senha atual para confirmar que é você.'],
    ]);
    // Drops the outcome of the last try, a success included. It also sets ok to false, which the
    // band reads for its colour even when the text comes from faltas; without it a missing field
    // could be reported as a success.
    recusar('');
    // The null test is there for the type: from here on pergunta is a number.
    if (faltas.apontar(falta) || pergunta === null) return;
    try {
      const dados = { pergunta_id: pergunta, resposta, senha_atual: senha };
      // The default keeps the questions already known when the answer brings no list. The rest
      // goes into nova.
      const { perguntas = registro?.perguntas, ...nova } = await salvarSegurancaConta(slug, token, dados);
      // An answer may be short: it was saved all the same.
      setSalvo({ ...registro, configurada: true, pergunta_id: pergunta, ...nova, perguntas });
      // Emptied only after a success; a refusal leaves everything typed for the next try.
      setResposta('');
      setSenha('');
      setMensagem({ texto: 'Pergunta de segurança salva! ✅', ok: true });
    } catch (falha) {
      recusar(textoFalha(falha, 'Não foi possível salvar.'));
    }
  });

  const parada = useParada(salvando);

  // Only an exact false in disponivel replaces the form with the notice, so a missing record keeps
  // the form. In the band a field's message goes before the outcome of a save, and FaltaReler
  // shows only while there is neither a message nor a record.
  return (
    <Cartao style={estilos.cartao}>
      <CabecaPetala
        icone="shield-checkmark-outline"
        titulo="Pergunta de segurança"
        apoio={`Usada em “Esqueci minha senha” no login do painel e do app${registro?.login ? ` (login ${registro.login})` : ''}.`}
      />
      {/* Whether there is one isn't known where it couldn't be read. */}
      {registro && (
        <Pilula
          texto={configurada ? '✓ Cadastrada' : 'Não cadastrada'}
          tom={configurada ? 'verde' : 'ambar'}
          style={estilos.selo}
        />
      )}
      {atual && (
        <Texto papel="corpo" peso={400} cor={cores.apoioForte}>
          Pergunta atual:{' '}
          <Texto papel="corpo" peso={700} cor={cores.marinho}>
            {atual.texto}
          </Texto>
        </Texto>
      )}
      {registro?.disponivel === false ? (
        <Texto papel="corpo" peso={600} cor={cores.textoErro}>
          Não encontramos o administrador principal desta empresa. Fale com o suporte.
        </Texto>
      ) : (
        <ComFaltas de={faltas}>
          <View style={[estilos.campos, parada]}>
            <View>
              <Texto papel="subrotulo" style={estilos.rotulo}>
                {configurada ? 'Nova pergunta' : 'Pergunta'}
              </Texto>
              <ParteFormulario nome="pergunta" valor={pergunta} folga={1}>
                <PerguntaSegurancaPicker
                  valor={pergunta}
                  onChange={setEscolhida}
                  perguntas={registro?.perguntas}
                />
              </ParteFormulario>
            </View>
            <Campo
              {...campo('resposta')}
              nome="resposta"
              rotulo="Resposta"
              dica="Sua resposta"
              valor={resposta}
              aoMudar={setResposta}
              autoCapitalize="none"
              autoCorrect={false}
              autoComplete="off"
              ajuda="Não diferencia maiúsculas, acentos nem espaços. Fica guardada de forma segura."
            />
            <Campo
              {...campo('senha')}
              nome="senha"
              rotulo="Senha atual do painel"
              dica="Para confirmar que é você"
              secreto
              valor={senha}
              aoMudar={setSenha}
              autoComplete="current-password"
            />
          </View>
          {faltas.mensagem || mensagem.texto ? (
            <FaixaMensagem
              tipo={mensagem.ok ? 'success' : 'error'}
              texto={faltas.mensagem || mensagem.texto}
            />
          ) : (
            !registro && <FaltaReler texto={erro} de={['seguranca']} />
          )}
          <Botao
            texto={configurada ? 'Trocar pergunta' : 'Salvar pergunta de segurança'}
            textoOcupado=""
            ocupado={salvando}
            aoTocar={salvar}
          />
        </ComFaltas>
      )}
    </Cartao>
  );
}

const estilos = StyleSheet.create({
  cartao: { gap: 12 },
  campos: { gap: 12 },
  selo: { alignSelf: 'flex-start' },
  rotulo: { marginBottom: 6 },
});

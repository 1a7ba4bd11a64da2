/*
 * Draws the first recovery step: login e-mail, security question and answer. It keeps no state:
 * values come from useRecuperacao and go back through mudar or setPergunta, and the checks run
 * there when the main key is pressed. Those checks point at a field by the names used here, so a
 * name has to change on both sides.
 */
import { StyleSheet, View } from 'react-native';

import { PerguntaSegurancaPicker } from '@/components/PerguntaSegurancaPicker';
import type { TecladoScroll } from '@/services/useTecladoScroll';
import { Campo } from '@/ui/campos/Campo';
import { CampoEmail } from '@/ui/campos/CampoEmail';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { Texto } from '@/ui/Texto';

import type { Recuperacao } from './useRecuperacao';

/**
 * campo is called with a field's name and its result is spread before the other props, so whatever
 * is written after it wins.
 */
type Props = { tela: Recuperacao; campo: TecladoScroll['campo'] };

export function EtapaVerificar({ tela, campo }: Props) {
  return (
    <>
      <View>
        <Texto papel="tituloDialogo" titulo>
          Esqueci minha senha
        </Texto>
        <Texto papel="apoio">Somente para o administrador da empresa.</Texto>
      </View>
      <CampoEmail
        {...campo('login')}
        nome="login"
        rotulo="E-mail de login"
        dica="voce@suaempresa.com.br"
        valor={tela.campos.login}
        aoMudar={(login) => tela.mudar({ login })}
        autoComplete="email"
      />
      <View>
        <Texto papel="subrotulo" style={estilos.rotulo}>
          Sua pergunta de segurança
        </Texto>
        <ParteFormulario nome="pergunta" valor={tela.pergunta} folga={1}>
          <PerguntaSegurancaPicker
            valor={tela.pergunta}
            onChange={tela.setPergunta}
            perguntas={tela.perguntas}
            placeholder="Selecione a pergunta que você cadastrou"
          />
        </ParteFormulario>
      </View>
      <Campo
        {...campo('resposta')}
        nome="resposta"
        rotulo="Resposta"
        dica="Digite sua resposta"
        valor={tela.campos.resposta}
        aoMudar={(resposta) => tela.mudar({ resposta })}
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="off"
        ajuda="Não diferencia maiúsculas, acentos nem espaços."
      />
    </>
  );
}

const estilos = StyleSheet.create({ rotulo: { marginBottom: 6 } });

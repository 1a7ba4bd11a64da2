/*
 * Edits the sign-in part of a registration: login, password, kind of access and whether the person
 * is active. Everything shown comes from the shared registration state and every change goes back
 * through its mudar, either as a few fields or as a function of the previous record. The presence
 * of an id separates editing somebody from registering them, which changes how the password field
 * is worded.
 */
import { View } from 'react-native';

import { Campo } from '@/ui/campos/Campo';
import { CampoCodigo } from '@/ui/campos/CampoCodigo';
import { Cartao } from '@/ui/pagina/Cartao';
import { Chip } from '@/ui/escolhas/Chips';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { LinhaOpcao } from '@/ui/escolhas/LinhaOpcao';
import { Texto } from '@/ui/Texto';

import { comLogin, comSugestao, LOGIN_EXEMPLO, semSeparadorNoFim, type Cadastro } from './cadastro';
import { montarLoginUnico } from './logins';
import type { PropsEtapa } from './useCadastro';

/**
 * The valor goes into the record and the rest is spread onto the option row. Typing valor from
 * Cadastro makes the compiler reject an option the record can't hold.
 */
const ACESSOS: {
  valor: Cadastro['tipoAcesso'];
  titulo: string;
  apoio: string;
  icone: 'person-outline' | 'shield-checkmark-outline';
}[] = [
  {
    valor: 'profissional',
    titulo: 'Profissional',
    apoio: 'Acessa a própria agenda.',
    icone: 'person-outline',
  },
  {
    valor: 'admin',
    titulo: 'Administrador',
    apoio: 'Acessa o painel completo.',
    icone: 'shield-checkmark-outline',
  },
];

/** How they sign in, and what they may see. */
export function EtapaAcesso({ estado, equipe }: PropsEtapa) {
  // The function form of mudar is used where the new value depends on the rest of the record, as
  // with the login; a plain object is enough for independent fields.
  const { cadastro, mudar } = estado;
  // Computed on each render from the name, the team and this person's own id, with the example
  // login when no name yields one. It feeds only the hint and the help text; it is never written
  // into the field from here.
  const sugestao = montarLoginUnico(cadastro.nome, equipe.profissionais, cadastro.id) || LOGIN_EXEMPLO;
  // The login's trailing separator is dealt with on blur and not on each keystroke, because
  // somebody typing a separator may be about to write what follows it. An empty conflito becomes
  // null, so the field gets no error. Tapping a suggested login goes through comSugestao, not
  // comLogin, so the two ways of setting it can treat the record differently.
  return (
    <View style={{ gap: 10 }}>
      <CampoCodigo
        rotulo="Login"
        nome="login"
        valor={cadastro.login}
        aoMudar={(texto) => mudar((antes) => comLogin(antes, texto))}
        onBlur={() => mudar(semSeparadorNoFim)}
        dica={`Ex.: ${sugestao}`}
        erro={cadastro.conflito || null}
        ajuda={`Sugestão automática: ${sugestao}. Se já estiver em uso, o sistema oferece variações.`}
      />
      {cadastro.sugestoes.length > 0 && (
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
          {cadastro.sugestoes.map((login, i) => (
            <Chip
              key={i}
              texto={login}
              rotulo={`Usar o login ${login}`}
              aoTocar={() => mudar((antes) => comSugestao(antes, login))}
            />
          ))}
        </View>
      )}
      <Campo
        rotulo={cadastro.id ? 'Nova senha (opcional)' : 'Senha inicial'}
        nome="senha"
        valor={cadastro.senha}
        aoMudar={(senha) => mudar({ senha })}
        dica={cadastro.id ? 'Deixe em branco para manter' : 'Mínimo 6 caracteres'}
        secreto
        aVista={false}
        autoComplete="new-password"
      />
      <Cartao>
        <Texto papel="rotulo" style={{ marginBottom: 6 }}>
          Tipo de acesso
        </Texto>
        <View accessibilityRole="radiogroup" accessibilityLabel="Tipo de acesso" style={{ gap: 4 }}>
          {ACESSOS.map(({ valor, ...opcao }) => (
            <LinhaOpcao
              key={valor}
              {...opcao}
              escolhido={cadastro.tipoAcesso === valor}
              aoTocar={() => mudar({ tipoAcesso: valor })}
            />
          ))}
        </View>
      </Cartao>
      <Cartao>
        <LinhaInterruptor
          titulo="Profissional ativo"
          apoio="Ativos aparecem na agenda e ficam disponíveis para atendimento."
          ligado={cadastro.ativo}
          aoMudar={(ativo) => mudar({ ativo })}
        />
      </Cartao>
    </View>
  );
}

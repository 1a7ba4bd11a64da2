/*
 * Edits who the person is and the public profile clients can open. Plain text fields share one
 * binding that writes a single field, while the name takes its own path because changing it may
 * affect the suggested login, which needs the rest of the team. The photo is a separate object in
 * the same state, with its own card that explains which picture will be saved.
 */
import { View } from 'react-native';

import { CampoFoto } from '@/components/foto/CampoFoto';
import { Botao } from '@/ui/teclas/Botao';
import { Campo } from '@/ui/campos/Campo';
import { CampoEmail } from '@/ui/campos/CampoEmail';
import { Cartao } from '@/ui/pagina/Cartao';
import { Etiqueta } from '@/ui/pagina/Etiqueta';
import { LadoALado } from '@/ui/pagina/LadoALado';
import { Texto } from '@/ui/Texto';

import { comNome, NOME_EXEMPLO, type Cadastro } from './cadastro';
import type { PropsEtapa } from './useCadastro';

/**
 * Used both as the input's maximum and in the counter below it, so the two can't disagree; 42
 * characters read as 42/600.
 */
const LIMITE_BIOGRAFIA = 600;
/**
 * For addresses and handles, where automatic capitals or corrections would change what was meant.
 * The const assertion keeps 'none' as a literal instead of a general string.
 */
const COMO_SE_ESCREVE = { autoCapitalize: 'none', autoCorrect: false } as const;

/**
 * The fields that may use the generic binding: text that is stored exactly as typed and touches
 * nothing else. The name is absent on purpose, since it has to go through comNome.
 */
type CampoTexto =
  | 'especialidade'
  | 'telefone'
  | 'email'
  | 'biografia'
  | 'instagram_url'
  | 'tiktok_url'
  | 'facebook_url'
  | 'whatsapp_publico';

/** Who it is, and what clients see of them. */
export function EtapaDados({ estado, equipe }: PropsEtapa) {
  const { cadastro, mudar } = estado;
  // Gives the value and handler of one field, ready to be spread onto an input. For example,
  // ligar('email') shows cadastro.email and, on typing, changes email alone.
  const ligar = (campo: CampoTexto) => ({
    valor: cadastro[campo],
    // TypeScript widens a computed key of a union type to any string, so the cast is needed to say
    // that this is a part of Cadastro. CampoTexto keeps the key valid.
    aoMudar: (texto: string) => mudar({ [campo]: texto } as Partial<Cadastro>),
  });
  return (
    <View style={{ gap: 10 }}>
      <FotoDoCadastro estado={estado} equipe={equipe} />
      <Campo
        rotulo="Nome e sobrenome"
        nome="nome"
        valor={cadastro.nome}
        aoMudar={(nome) => mudar((antes) => comNome(antes, nome, equipe.profissionais))}
        dica={`Ex.: ${NOME_EXEMPLO}`}
        ajuda="Use primeiro e último nome. O login será sugerido automaticamente."
        autoCapitalize="words"
      />
      <Campo rotulo="Especialidade" {...ligar('especialidade')} dica="Ex.: Barbeiro, Cabeleireira" />
      <LadoALado>
        <Campo
          rotulo="Telefone"
          {...ligar('telefone')}
          dica="Telefone"
          keyboardType="phone-pad"
          style={{ flex: 1, minWidth: 0 }}
        />
        <CampoEmail
          rotulo="E-mail"
          {...ligar('email')}
          dica="ana@email.com"
          {...COMO_SE_ESCREVE}
          style={{ flex: 1, minWidth: 0 }}
        />
      </LadoALado>
      <Cartao
        titulo="Perfil público"
        apoio='Aparece na página do profissional quando o cliente toca em "Conhecer profissional".'
        aoLado={<Etiqueta texto="opcional" />}
        style={{ gap: 10 }}
      >
        <View>
          <Campo
            multilinha
            rotulo="Sobre o profissional"
            {...ligar('biografia')}
            dica="Ex.: Barbeiro há 8 anos, especialista em degradê e barba."
            maxLength={LIMITE_BIOGRAFIA}
          />
          <Texto papel="dica" style={{ alignSelf: 'flex-end', marginTop: 4 }}>
            {`${cadastro.biografia.length}/${LIMITE_BIOGRAFIA}`}
          </Texto>
        </View>
        <Campo rotulo="Instagram" {...ligar('instagram_url')} dica="@seuperfil" {...COMO_SE_ESCREVE} />
        <Campo rotulo="TikTok" {...ligar('tiktok_url')} dica="@seuperfil" {...COMO_SE_ESCREVE} />
        <Campo rotulo="Facebook" {...ligar('facebook_url')} dica="Página ou link" {...COMO_SE_ESCREVE} />
        <Campo
          rotulo="WhatsApp público"
          {...ligar('whatsapp_publico')}
          dica="(00) 00000-0000"
          keyboardType="phone-pad"
        />
      </Cartao>
    </View>
  );
}

/**
 * Shows the photo in one of several states and offers the company's logo as a shortcut. It takes
 * the step's props without carga, which it doesn't need.
 */
function FotoDoCadastro({ estado: { foto, salvando }, equipe: { logo } }: Omit<PropsEtapa, 'carga'>) {
  // A newly picked photo that is still pending takes precedence over the logo. The check for an
  // empty logo matters: without it, a company with no logo and a person with no photo could match
  // as equal and be described as using the logo.
  const ehLogo = !foto.pendente && logo !== '' && foto.fonte === logo;
  // The order decides the text: logo first, then a pending photo, then whatever is stored. A saved
  // photo that isn't the logo is titled "Foto selecionada", and no photo at all "Foto do
  // profissional".
  const [titulo, texto] = ehLogo
    ? ['Logo aplicada como foto', 'A logo da empresa será salva como a foto deste profissional.']
    : foto.pendente
      ? ['Foto selecionada', 'Nova foto selecionada. Ela será enviada somente ao salvar.']
      : [
          foto.fonte ? 'Foto selecionada' : 'Foto do profissional',
          'Use uma imagem quadrada. Ao salvar, ela será vinculada ao profissional.',
        ];
  // The logo button appears only when there is a logo that isn't already in use, and is held back
  // while a photo is being prepared or the record is being saved.
  return (
    <Cartao>
      <CampoFoto
        foto={foto}
        rotulo="foto do profissional"
        titulo={titulo}
        texto={texto}
        inteira={ehLogo}
        iconeVazia="person-outline"
        textoEscolher="Escolher foto"
        textoTrocar={foto.pendente ? 'Trocar foto' : 'Escolher foto'}
        textoOcupada="Preparando..."
        desabilitado={salvando}
      >
        {logo !== '' && !ehLogo && (
          <Botao
            variante="pequeno"
            texto="Usar logo"
            desabilitado={foto.ocupado || salvando}
            aoTocar={() => foto.usar(logo)}
          />
        )}
      </CampoFoto>
    </Cartao>
  );
}

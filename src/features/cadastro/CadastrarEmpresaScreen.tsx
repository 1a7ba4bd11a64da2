import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { PerguntaSegurancaPicker } from '@/components/PerguntaSegurancaPicker';
import { iguais } from '@/lib/iguais';
import { cadastrarEmpresaMobile } from '@/services/cadastro';
import { respostaValida } from '@/services/recuperarSenha';
import { Campo } from '@/ui/campos/Campo';
import { CampoEmail } from '@/ui/campos/CampoEmail';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { Texto } from '@/ui/Texto';

import { acessoEmpresa } from './acesso';
import { CartaoAcesso } from './CartaoAcesso';
import { Moldura, type TextosPasso } from './Moldura';
import { SeletorSegmento } from './SeletorSegmento';
import { useCadastro, type FaltaPasso } from './useCadastro';
import { useSegmentos } from './useSegmentos';

const HERO = {
  icone: 'business',
  selo: 'Cadastro de empresa',
  titulo: 'Crie sua empresa',
  subtitulo: 'Vamos configurar o acesso inicial em poucos passos.',
} as const;

const PASSOS: readonly TextosPasso[] = [
  {
    titulo: 'Dados principais',
    texto: 'Comece com as informações básicas.',
    destaque: {
      icone: 'sparkles',
      titulo: 'Duzava online',
      texto: 'Receba agendamentos pelo link público.',
    },
    dica: 'Próximo: dados do responsável',
  },
  {
    titulo: 'Contato',
    texto: 'Usaremos estes dados para criar o acesso.',
    destaque: {
      icone: 'person',
      titulo: 'Acesso administrativo',
      texto: 'Estes dados serão usados no primeiro acesso.',
    },
    dica: 'Próximo: revisão e finalização',
  },
  {
    titulo: 'Finalizar',
    texto: 'Revise os dados e conclua o cadastro.',
    destaque: {
      icone: 'rocket',
      titulo: 'Painel administrativo',
      texto: 'Cadastre serviços, clientes e profissionais.',
    },
    dica: 'Sua agenda será criada ao concluir',
  },
];

const TEXTOS = {
  semAcesso: 'Empresa cadastrada',
  semEntrada:
    'A empresa foi criada, mas não conseguimos entrar automaticamente. Use os dados exibidos para acessar.',
  talvezCriado:
    'Se a tentativa anterior já criou a empresa, toque em “Esqueci minha senha” no login e responda à sua pergunta de segurança.',
};

const VAZIO = {
  nome: '',
  segmento: '',
  segmento_id: null as number | null,
  responsavel_nome: '',
  responsavel_email: '',
  responsavel_telefone: '',
  documento: '',
  pergunta_seguranca_id: null as number | null,
  resposta_seguranca: '',
};

const DO_CONTATO = {
  titulo: 'Dados de contato',
  aviso: 'Informe nome, e-mail e WhatsApp do responsável para continuar.',
};
const DA_PERGUNTA = {
  titulo: 'Pergunta de segurança',
  aviso: 'Escolha a pergunta e digite a resposta. Ela será usada se você esquecer a senha.',
};

function conferir(passo: number, dados: typeof VAZIO): FaltaPasso[] {
  const campo = (nome: keyof typeof VAZIO, mensagem: string) => ({
    campo: nome,
    mensagem,
    falta: !String(dados[nome] ?? '').trim(),
  });
  const dosPassos = [
    [
      {
        ...campo('nome', 'Informe o nome da empresa.'),
        titulo: 'Nome da empresa',
        aviso: 'Informe o nome da empresa para continuar.',
      },
      {
        ...campo('segmento', 'Selecione o segmento.'),
        titulo: 'Segmento da empresa',
        aviso: 'Selecione o segmento da empresa para continuar.',
      },
    ],
    [
      { ...DO_CONTATO, ...campo('responsavel_nome', 'Informe o nome.') },
      { ...DO_CONTATO, ...campo('responsavel_email', 'Informe o e-mail.') },
      { ...DO_CONTATO, ...campo('responsavel_telefone', 'Informe o WhatsApp.') },
    ],
    [
      { ...DA_PERGUNTA, ...campo('pergunta_seguranca_id', 'Escolha a pergunta.') },
      {
        ...DA_PERGUNTA,
        ...campo('resposta_seguranca', 'Digite a resposta, com pelo menos 2 letras ou números.'),
        falta: !respostaValida(dados.resposta_seguranca),
      },
    ],
  ];
  return (dosPassos[passo - 1] ?? []).filter(({ falta }) => falta);
}

/** A business creates its own account. */
export default function CadastrarEmpresaScreen() {
  const [dados, setDados] = useState(VAZIO);
  const mudar = (mudanca: Partial<typeof VAZIO>) => setDados((antes) => ({ ...antes, ...mudanca }));
  const [buscaSegmento, setBuscaSegmento] = useState('');
  const segmentos = useSegmentos();
  const cadastro = useCadastro({
    preenchido: !iguais(dados, VAZIO),
    conferir: (passo) => conferir(passo, dados),
    cadastrar: () => cadastrarEmpresaMobile(dados),
    regras: acessoEmpresa,
    textos: TEXTOS,
  });
  const { acesso, passo } = cadastro;
  if (acesso) {
    return (
      <CartaoAcesso
        titulo="Empresa cadastrada"
        texto="Guarde os dados abaixo para acessar o app."
        acesso={acesso}
      />
    );
  }
  return (
    <Moldura cadastro={cadastro} hero={HERO} passos={PASSOS} textoEnviar="Criar e entrar" tecladoFica>
      {passo === 1 && (
        <>
          <Campo
            nome="nome"
            rotulo="Nome da empresa"
            icone="business-outline"
            dica="Ex: Barbearia Modelo"
            valor={dados.nome}
            aoMudar={(nome) => mudar({ nome })}
            autoCapitalize="words"
            returnKeyType="next"
          />
          <ParteFormulario nome="segmento" valor={dados.segmento} folga={8}>
            <SeletorSegmento
              segmentos={segmentos}
              busca={buscaSegmento}
              aoBuscar={setBuscaSegmento}
              escolhido={dados.segmento}
              aoEscolher={(segmento, segmento_id) => mudar({ segmento, segmento_id })}
            />
          </ParteFormulario>
        </>
      )}
      {passo === 2 && (
        <>
          <Campo
            nome="responsavel_nome"
            rotulo="Nome do responsável"
            icone="person-outline"
            dica="Nome de quem vai administrar"
            valor={dados.responsavel_nome}
            aoMudar={(responsavel_nome) => mudar({ responsavel_nome })}
            autoCapitalize="words"
            autoComplete="name"
          />
          <CampoEmail
            nome="responsavel_email"
            rotulo="E-mail"
            icone="mail-outline"
            dica="voce@suaempresa.com.br"
            valor={dados.responsavel_email}
            aoMudar={(responsavel_email) => mudar({ responsavel_email })}
            autoComplete="email"
          />
          <Campo
            nome="responsavel_telefone"
            rotulo="WhatsApp"
            icone="logo-whatsapp"
            dica="DDD + número"
            valor={dados.responsavel_telefone}
            aoMudar={(responsavel_telefone) => mudar({ responsavel_telefone })}
            keyboardType="phone-pad"
            autoComplete="tel"
          />
        </>
      )}
      {passo === 3 && (
        <>
          <Campo
            rotulo="Documento"
            icone="card-outline"
            dica="CNPJ ou CPF"
            valor={dados.documento}
            aoMudar={(documento) => mudar({ documento })}
            keyboardType="number-pad"
          />
          <View style={estilos.pergunta}>
            <Texto papel="rotulo">Pergunta de segurança</Texto>
            <ParteFormulario nome="pergunta_seguranca_id" valor={dados.pergunta_seguranca_id} folga={1}>
              <PerguntaSegurancaPicker
                valor={dados.pergunta_seguranca_id}
                onChange={(pergunta_seguranca_id) => mudar({ pergunta_seguranca_id })}
              />
            </ParteFormulario>
          </View>
          <Campo
            nome="resposta_seguranca"
            rotulo="Resposta"
            icone="key-outline"
            dica="Sua resposta"
            valor={dados.resposta_seguranca}
            aoMudar={(resposta_seguranca) => mudar({ resposta_seguranca })}
            autoCapitalize="none"
            autoCorrect={false}
            autoComplete="off"
            ajuda="Guarde bem: é com ela que você cria sua senha, em “Esqueci minha senha”, para entrar em outro aparelho."
          />
        </>
      )}
    </Moldura>
  );
}

const estilos = StyleSheet.create({ pergunta: { gap: 8, marginTop: 4 } });

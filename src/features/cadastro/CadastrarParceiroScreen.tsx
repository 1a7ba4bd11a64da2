import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { formatarTelefone } from '@/lib/telefone';
import { iguais } from '@/lib/iguais';
import { cadastrarParceiroMobile } from '@/services/cadastro';
import { Campo } from '@/ui/campos/Campo';
import { CampoEmail } from '@/ui/campos/CampoEmail';
import { Cartao } from '@/ui/pagina/Cartao';
import { LadoALado } from '@/ui/pagina/LadoALado';
import { LinhaValor } from '@/ui/pagina/LinhaValor';

import { acessoParceiro } from './acesso';
import { CartaoAcesso } from './CartaoAcesso';
import { Moldura, type TextosPasso } from './Moldura';
import { useCadastro, type FaltaPasso } from './useCadastro';

const HERO = {
  icone: 'trending-up',
  selo: 'Cadastro de parceiro',
  titulo: 'Seja parceiro QAV',
  subtitulo: 'Cadastre seus dados para começar a revender.',
} as const;

const PASSOS: readonly TextosPasso[] = [
  {
    titulo: 'Dados principais',
    texto: 'Comece com suas informações básicas.',
    destaque: {
      icone: 'trending-up',
      titulo: 'Revenda recorrente',
      texto: 'Indique empresas e acompanhe sua carteira pelo app.',
    },
    dica: 'Próximo: contato e localização',
  },
  {
    titulo: 'Contato',
    texto: 'Usaremos estes dados para criar o acesso.',
    destaque: {
      icone: 'chatbubbles',
      titulo: 'Seu acesso de parceiro',
      texto: 'E-mail e WhatsApp serão usados para contato e acesso.',
    },
    dica: 'Próximo: revisão do cadastro',
  },
  {
    titulo: 'Finalizar',
    texto: 'Revise os dados e conclua seu cadastro.',
    destaque: {
      icone: 'cash',
      titulo: 'Controle de comissões',
      texto: 'Depois do cadastro, você acessa o painel de parceiro pelo app.',
    },
    dica: 'Seu painel de parceiro será liberado ao concluir',
  },
];

const TEXTOS = {
  semAcesso: 'Cadastro criado',
  semEntrada:
    'O cadastro foi criado, mas não conseguimos entrar automaticamente. Use os dados exibidos para acessar.',
  talvezCriado:
    'Se a tentativa anterior já criou o cadastro, toque em “Esqueci minha senha” no login para falar com o suporte.',
};

const VAZIO = { nome: '', documento: '', email: '', telefone: '', cidade: '', estado: '' };

function conferir(passo: number, { nome, email, telefone }: typeof VAZIO): FaltaPasso[] {
  const doNome = { titulo: 'Nome obrigatório', aviso: 'Informe seu nome para continuar.' };
  const doContato = { titulo: 'Dados de contato', aviso: 'Informe seu e-mail e WhatsApp para continuar.' };
  const faltas = [
    { ...doNome, passo: 1, valor: nome, campo: 'nome', mensagem: 'Informe seu nome.' },
    { ...doContato, passo: 2, valor: email, campo: 'email', mensagem: 'Informe seu e-mail.' },
    { ...doContato, passo: 2, valor: telefone, campo: 'telefone', mensagem: 'Informe seu WhatsApp.' },
  ];
  return faltas.filter((falta) => falta.passo === passo && !falta.valor.trim());
}

/** Somebody who resells the service creates an account. */
export default function CadastrarParceiroScreen() {
  const [dados, setDados] = useState(VAZIO);
  const mudar = (mudanca: Partial<typeof VAZIO>) => setDados((antes) => ({ ...antes, ...mudanca }));
  const cadastro = useCadastro({
    preenchido: !iguais(dados, VAZIO),
    conferir: (passo) => conferir(passo, dados),
    cadastrar: () => cadastrarParceiroMobile(dados),
    regras: acessoParceiro(dados.email),
    textos: TEXTOS,
  });
  const { acesso, passo } = cadastro;
  if (acesso) {
    return (
      <CartaoAcesso
        titulo="Cadastro criado"
        texto="Guarde os dados abaixo para acessar o app como parceiro."
        acesso={acesso}
      />
    );
  }
  return (
    <Moldura cadastro={cadastro} hero={HERO} passos={PASSOS} textoEnviar="Criar cadastro">
      {passo === 1 && (
        <>
          <Campo
            nome="nome"
            rotulo="Seu nome"
            icone="person-outline"
            dica="Nome completo"
            valor={dados.nome}
            aoMudar={(nome) => mudar({ nome })}
            autoCapitalize="words"
            autoComplete="name"
          />
          <Campo
            rotulo="Documento"
            icone="card-outline"
            dica="CPF ou CNPJ, opcional"
            valor={dados.documento}
            aoMudar={(documento) => mudar({ documento })}
            keyboardType="number-pad"
          />
        </>
      )}
      {passo === 2 && (
        <>
          <CampoEmail
            nome="email"
            rotulo="E-mail"
            icone="mail-outline"
            dica="voce@exemplo.com.br"
            valor={dados.email}
            aoMudar={(email) => mudar({ email })}
            autoComplete="email"
          />
          <Campo
            nome="telefone"
            rotulo="WhatsApp"
            icone="logo-whatsapp"
            dica="DDD + número"
            valor={dados.telefone}
            aoMudar={(telefone) => mudar({ telefone })}
            keyboardType="phone-pad"
            autoComplete="tel"
          />
          <LadoALado>
            <Campo
              rotulo="Cidade"
              icone="location-outline"
              dica="Cidade"
              valor={dados.cidade}
              aoMudar={(cidade) => mudar({ cidade })}
              autoCapitalize="words"
              style={estilos.metade}
            />
            <Campo
              rotulo="UF"
              dica="MG"
              valor={dados.estado}
              aoMudar={(estado) => mudar({ estado })}
              autoCapitalize="characters"
              maxLength={2}
              style={estilos.metade}
            />
          </LadoALado>
        </>
      )}
      {passo === 3 && (
        <Cartao style={estilos.resumo}>
          <LinhaValor forte rotulo="Nome" valor={dados.nome || '-'} />
          <LinhaValor forte rotulo="E-mail" valor={dados.email || '-'} />
          <LinhaValor forte rotulo="WhatsApp" valor={formatarTelefone(dados.telefone, { vazio: '-' })} />
          <LinhaValor
            forte
            rotulo="Localização"
            valor={[dados.cidade, dados.estado].filter(Boolean).join(' - ') || '-'}
          />
        </Cartao>
      )}
    </Moldura>
  );
}

const estilos = StyleSheet.create({
  metade: { flex: 1, minWidth: 0 },
  resumo: { gap: 8 },
});

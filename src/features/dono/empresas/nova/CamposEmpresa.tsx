import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { mascararTelefone } from '@/lib/telefone';
import type { SegmentoEmpresa } from '@/services/cadastro';
import type { Parceiro } from '@/services/dono/parceiros';
import { Campo } from '@/ui/Campo';
import { CampoDinheiro } from '@/ui/CampoDinheiro';
import { CampoEmail } from '@/ui/CampoEmail';
import { CampoTelefone } from '@/ui/CampoTelefone';
import { Cartao } from '@/ui/Cartao';
import { Chip, Chips } from '@/ui/Chips';
import { LinhaValor } from '@/ui/LinhaValor';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { calcularValores, type Erros, type Formulario, type Grupo } from './formulario';

interface Props {
  formulario: Formulario;
  erros: Erros;
  /** None when the list couldn't be read: the company is then registered without one. */
  segmentos: readonly SegmentoEmpresa[];
  parceiros: readonly Parceiro[];
  aoMudar: (mudanca: Partial<Formulario>) => void;
  /** Where each heading stands. */
  aoMedir: (grupo: Grupo, y: number) => void;
}

export function CamposEmpresa({ formulario, erros, segmentos, parceiros, aoMudar, aoMedir }: Props) {
  const campo = (nome: keyof Formulario) => ({
    valor: formulario[nome],
    erro: erros[nome],
    aoMudar: (texto: string) => aoMudar({ [nome]: texto }),
  });
  return (
    <>
      <CartaoGrupo titulo="Empresa" aoMedir={aoMedir}>
        <Campo rotulo="Nome da empresa *" dica="Ex.: Studio Bela" autoCapitalize="words" {...campo('nome')} />
        {segmentos.length > 0 && (
          <Segmentos
            segmentos={segmentos}
            escolhido={formulario.segmento_id}
            erro={erros.segmento_id}
            aoEscolher={(segmento_id) => aoMudar({ segmento_id })}
          />
        )}
        <Campo rotulo="CPF/CNPJ" dica="Opcional" keyboardType="number-pad" {...campo('documento')} />
      </CartaoGrupo>
      <CartaoGrupo titulo="Responsável" aoMedir={aoMedir}>
        <Campo
          rotulo="Nome *"
          dica="Nome do responsável"
          autoCapitalize="words"
          {...campo('responsavel_nome')}
        />
        <CampoTelefone
          rotulo="WhatsApp *"
          dica="(31) 99999-9999"
          {...campo('responsavel_telefone')}
          aoMudar={(texto) => aoMudar({ responsavel_telefone: mascararTelefone(texto) })}
        />
        <CampoEmail rotulo="E-mail *" dica="contato@exemplo.com.br" {...campo('responsavel_email')} />
      </CartaoGrupo>
      <CartaoGrupo titulo="Acesso ao painel" aoMedir={aoMedir}>
        <Campo
          rotulo="Nome do administrador"
          dica="Se vazio, usa o responsável"
          autoCapitalize="words"
          {...campo('admin_nome')}
        />
        <Campo
          rotulo="Login *"
          ajuda="A senha provisória é gerada pelo sistema."
          autoCapitalize="none"
          autoCorrect={false}
          {...campo('admin_login')}
        />
      </CartaoGrupo>
      <CartaoGrupo titulo="Comercial" aoMedir={aoMedir}>
        <Texto papel="rotulo">Parceiro responsável</Texto>
        <Chips
          margem={14}
          opcoes={[
            { valor: '', texto: 'Venda direta' },
            ...parceiros
              .filter(({ status }) => status !== 'bloqueado')
              .map(({ id, nome }) => ({ valor: String(id), texto: nome || 'Parceiro' })),
          ]}
          escolhido={formulario.parceiro_id}
          aoEscolher={(parceiro_id) => aoMudar({ parceiro_id })}
          style={estilos.aBeira}
        />
        <CampoDinheiro rotulo="Valor mensal cobrado do cliente (R$)" {...campo('valor_cliente_final')} />
        <Valores formulario={formulario} parceiros={parceiros} />
      </CartaoGrupo>
    </>
  );
}

interface PropsGrupo extends Pick<Props, 'aoMedir'> {
  titulo: Grupo;
  children: ReactNode;
}

const CartaoGrupo = ({ titulo, aoMedir, children }: PropsGrupo) => (
  <View onLayout={({ nativeEvent }) => aoMedir(titulo, nativeEvent.layout.y)}>
    <Cartao titulo={titulo} style={estilos.grupo}>
      {children}
    </Cartao>
  </View>
);

function Valores({ formulario, parceiros }: Pick<Props, 'formulario' | 'parceiros'>) {
  const { cliente, base, comissao } = calcularValores(formulario, parceiros);
  const moeda = (valor: number) => (Number.isNaN(valor) ? '—' : formatarMoeda(valor));
  return (
    <View>
      <LinhaValor forte rotulo="Cliente paga" valor={moeda(cliente)} />
      <LinhaValor rotulo="Base da plataforma" valor={moeda(base)} />
      <LinhaValor
        rotulo="Comissão do parceiro"
        valor={comissao === null ? 'Sem parceiro' : moeda(comissao)}
        corValor={comissao === null ? undefined : tons.violeta.texto}
      />
    </View>
  );
}

interface PropsSegmentos {
  segmentos: readonly SegmentoEmpresa[];
  escolhido: string;
  erro?: string;
  aoEscolher: (id: string) => void;
}

function Segmentos({ segmentos, escolhido, erro, aoEscolher }: PropsSegmentos) {
  return (
    <View style={estilos.segmentos}>
      <Texto papel="rotulo">
        Segmento{' '}
        <Texto papel="rotulo" cor={cores.textoErro}>
          *
        </Texto>
      </Texto>
      <View style={estilos.chips}>
        {segmentos.map(({ id, nome }) => (
          <Chip
            key={String(id)}
            texto={nome ?? ''}
            escolhido={String(id) === escolhido}
            aoTocar={() => aoEscolher(String(id))}
          />
        ))}
      </View>
      {erro ? (
        <Texto papel="apoio" cor={cores.textoErro} accessibilityRole="alert">
          {erro}
        </Texto>
      ) : null}
    </View>
  );
}

const estilos = StyleSheet.create({
  grupo: { gap: 10 },
  segmentos: { gap: 6 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  aBeira: { marginHorizontal: -14 },
});

import { ScrollView, StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { mascararTelefone } from '@/lib/telefone';
import type { SegmentoEmpresa } from '@/services/cadastro';
import type { Parceiro } from '@/services/dono/parceiros';
import { Campo } from '@/ui/campos/Campo';
import { CampoDinheiro } from '@/ui/campos/CampoDinheiro';
import { CampoEmail } from '@/ui/campos/CampoEmail';
import { CampoTelefone } from '@/ui/campos/CampoTelefone';
import { Cartao } from '@/ui/pagina/Cartao';
import { Chip } from '@/ui/escolhas/Chips';
import { Esqueleto } from '@/ui/pagina/Esqueleto';
import { LinhaValor } from '@/ui/pagina/LinhaValor';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { Tecla } from '@/ui/teclas/Tecla';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { useDono } from '../../contexto';
import { calcularValores, type Formulario } from './formulario';

/** Of the platform's own list, in its rows of chips. */
const ALTURA_SEGMENTOS = 252;

interface Props {
  formulario: Formulario;
  /** Undefined until they have come; none when they couldn't be read: the company is then registered without one. */
  segmentos: readonly SegmentoEmpresa[] | undefined;
  /** False until it is known who sold it: the platform itself only counts once it was chosen. */
  temVendedor: boolean;
  aoMudar: (mudanca: Partial<Formulario>) => void;
}

export function CamposEmpresa({ formulario, segmentos, temVendedor, aoMudar }: Props) {
  const { parceiros } = useDono();
  const campo = (nome: keyof Formulario) => ({
    nome,
    valor: formulario[nome],
    aoMudar: (texto: string) => aoMudar({ [nome]: texto }),
  });
  return (
    <>
      <Cartao titulo="Empresa" style={estilos.grupo}>
        <Campo rotulo="Nome da empresa *" dica="Ex.: Studio Bela" autoCapitalize="words" {...campo('nome')} />
        <Segmentos
          segmentos={segmentos}
          escolhido={formulario.segmento_id}
          aoEscolher={(segmento_id) => aoMudar({ segmento_id })}
        />
        <Campo rotulo="CPF/CNPJ" dica="Opcional" keyboardType="number-pad" {...campo('documento')} />
      </Cartao>
      <Cartao titulo="Responsável" style={estilos.grupo}>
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
      </Cartao>
      <Cartao titulo="Acesso ao painel" style={estilos.grupo}>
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
      </Cartao>
      <Cartao titulo="Comercial" style={estilos.grupo}>
        <Vendedor
          escolhido={temVendedor ? formulario.parceiro_id : null}
          aoEscolher={(parceiro_id) => aoMudar({ parceiro_id })}
        />
        <CampoDinheiro rotulo="Valor mensal cobrado do cliente (R$)" {...campo('valor_cliente_final')} />
        <Valores formulario={formulario} parceiros={parceiros} />
      </Cartao>
    </>
  );
}

interface PropsVendedor {
  /** Null while that isn't known. */
  escolhido: string | null;
  aoEscolher: (id: string) => void;
}

/** Who sold it. As long as the partners couldn't be read, that is said where they would stand. */
function Vendedor({ escolhido, aoEscolher }: PropsVendedor) {
  const { parceiros, parceirosLidos, carregandoParceiros, recarregarParceiros } = useDono();
  const ativos = parceiros.filter(({ status }) => status !== 'bloqueado');
  const opcoes = [
    { valor: '', texto: 'Venda direta' },
    ...ativos.map(({ id, nome }) => ({ valor: String(id), texto: nome || 'Parceiro' })),
  ];
  return (
    <ParteFormulario nome="parceiro_id" valor={escolhido} folga={8}>
      <Texto papel="rotulo">
        Parceiro responsável
        {!parceirosLidos && (
          <Texto papel="apoio">{carregandoParceiros ? ' · carregando...' : ' · lista não carregada'}</Texto>
        )}
      </Texto>
      <ScrollView
        nestedScrollEnabled
        keyboardShouldPersistTaps="handled"
        style={estilos.parceiros}
        contentContainerStyle={estilos.chips}
      >
        {opcoes.map(({ valor, texto }) => (
          <Chip key={valor} texto={texto} escolhido={valor === escolhido} aoTocar={() => aoEscolher(valor)} />
        ))}
        {!parceirosLidos && (
          <Tecla
            rotulo="Carregar os parceiros de novo"
            texto="Tentar novamente"
            icone="refresh"
            ocupado={carregandoParceiros}
            aoTocar={() => void recarregarParceiros()}
          />
        )}
      </ScrollView>
    </ParteFormulario>
  );
}

function Valores({ formulario, parceiros }: Pick<Props, 'formulario'> & { parceiros: readonly Parceiro[] }) {
  const { cliente, base, comissao } = calcularValores(formulario, parceiros);
  // A text that is no amount counts as none while it is typed; the save stops at it.
  const moeda = (valor: number) => formatarMoeda(valor || 0);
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

interface PropsSegmentos extends Pick<Props, 'segmentos'> {
  escolhido: string;
  aoEscolher: (id: string) => void;
}

function Segmentos({ segmentos, escolhido, aoEscolher }: PropsSegmentos) {
  // Their place is kept while they are on their way.
  if (segmentos?.length === 0) return null;
  return (
    <ParteFormulario nome="segmento_id" valor={escolhido} folga={8}>
      <Texto papel="rotulo">
        Segmento{' '}
        <Texto papel="rotulo" cor={cores.textoErro}>
          *
        </Texto>
      </Texto>
      <View style={estilos.chips}>
        {segmentos ? (
          segmentos.map(({ id, nome }) => (
            <Chip
              key={String(id)}
              texto={nome ?? ''}
              escolhido={String(id) === escolhido}
              aoTocar={() => aoEscolher(String(id))}
            />
          ))
        ) : (
          <Esqueleto altura={ALTURA_SEGMENTOS} raio={16} />
        )}
      </View>
    </ParteFormulario>
  );
}

const estilos = StyleSheet.create({
  grupo: { gap: 10 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 6 },
  // Four rows and a half: the half one tells that there are more.
  parceiros: { flexGrow: 0, maxHeight: 236 },
});

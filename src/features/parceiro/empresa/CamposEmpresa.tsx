/*
 * Draws the fields of the new-company form and, among them, three boxes worked out from what is
 * typed: the future link, the login e-mail and the partner's monthly gain. It holds no state:
 * values come in through form, and a change goes back out as a partial object for the owner to
 * merge. The derived texts are computed again on each render with the functions of ./formulario,
 * so the previews follow the same slug and price rules as the payload. Once registrada is true,
 * the fields are disabled.
 */
import { StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { somenteDigitos } from '@/lib/telefone';
import { numeroSeguro } from '@/lib/valores';
import type { Parceiro } from '@/services/parceiro';
import { Campo } from '@/ui/campos/Campo';
import { CampoDinheiro } from '@/ui/campos/CampoDinheiro';
import { CampoEmail } from '@/ui/campos/CampoEmail';
import { CampoEscolha } from '@/ui/campos/CampoEscolha';
import { CampoTelefone } from '@/ui/campos/CampoTelefone';
import { Icone } from '@/ui/Icone';
import { LadoALado } from '@/ui/pagina/LadoALado';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { enderecoSite } from '../empresa';
import { ganhoMensal, slugPrevia, valorVenda, type Formulario } from './formulario';

interface Props {
  /**
   * Text as it was typed, outer spaces and capitals included. Tidying is left to formulario, when
   * it checks the form and builds the payload.
   */
  form: Formulario;
  /**
   * Two of its values matter here: preco_sugerido stands in for an empty price, and
   * valor_base_mensal is taken off the sale to give the gain.
   */
  parceiro: Parceiro;
  /** It has been sent: what stands here tells of the company that was registered. */
  registrada: boolean;
  /**
   * Receives just the field that changed, such as { nome }, so the receiver has to merge it into
   * the form it holds. Replacing the form with it would lose the other fields.
   */
  aoMudar: (dados: Partial<Formulario>) => void;
  /**
   * The segment isn't typed: the tap is handed up, and the choice comes back through
   * form.segmento.
   */
  aoEscolherSegmento: () => void;
}

/**
 * The longer of the two lengths that conferir accepts, 11 and 14 digits, so the shorter document
 * fits too.
 */
const DIGITOS_CNPJ = 14;

/**
 * Most fields pass their text on untouched. The document is the exception: it keeps digits alone
 * and is cut at DIGITOS_CNPJ, so a pasted 12.345.678/0001-95 is stored as 12345678000195.
 */
export function CamposEmpresa({ form, parceiro, registrada, aoMudar, aoEscolherSegmento }: Props) {
  // Empty until the name holds a letter or digit that slugPrevia keeps, and the box shows its
  // waiting text meanwhile. "Clínica Central" gives clinicacentral.
  const slug = slugPrevia(form.nome);
  // Trimmed and lower-cased as aparar does it, so the e-mail promised in the access box is the one
  // sent as admin_login.
  const email = form.responsavel_email.trim().toLowerCase();
  // valorVenda answers NaN for text that is no amount, and || 0 turns that into zero, so the box
  // can still format it. With a base of 20, a price of 49,90 shows a gain of 29.90, and an
  // unreadable one shows zero.
  const venda = valorVenda(form.valor_cliente_final, parceiro) || 0;
  return (
    <View style={estilos.campos}>
      <Campo
        nome="nome"
        desabilitado={registrada}
        rotulo="Nome da empresa"
        dica="Ex: Clínica Central"
        autoCapitalize="words"
        valor={form.nome}
        aoMudar={(nome) => aoMudar({ nome })}
      />
      <View style={estilos.caixa}>
        <Icone nome="link" tamanho={20} cor={cores.destaque} />
        <View style={estilos.cheia}>
          <Texto papel="dica">Link automático</Texto>
          <Texto papel="subrotulo" encolher>
            {slug ? `${enderecoSite()}/${slug}` : 'Será gerado automaticamente'}
          </Texto>
        </View>
      </View>
      <Campo
        nome="responsavel_nome"
        desabilitado={registrada}
        rotulo="Nome e sobrenome"
        dica="Ex: Marina Duarte"
        autoCapitalize="words"
        valor={form.responsavel_nome}
        aoMudar={(responsavel_nome) => aoMudar({ responsavel_nome })}
      />
      <LadoALado>
        <CampoEmail
          nome="responsavel_email"
          desabilitado={registrada}
          rotulo="E-mail"
          dica="marina@exemplo.com.br"
          valor={form.responsavel_email}
          aoMudar={(responsavel_email) => aoMudar({ responsavel_email })}
          style={estilos.email}
        />
        <CampoTelefone
          nome="responsavel_telefone"
          desabilitado={registrada}
          rotulo="Telefone"
          dica="31999999999"
          valor={form.responsavel_telefone}
          aoMudar={(responsavel_telefone) => aoMudar({ responsavel_telefone })}
          style={estilos.cheia}
        />
      </LadoALado>
      <LadoALado>
        <CampoEscolha
          nome="segmento"
          desabilitado={registrada}
          rotulo="Segmento"
          texto={form.segmento?.nome ?? ''}
          dica="Selecionar segmento"
          icone="search"
          ajuda={form.segmento ? form.segmento.slug : 'Buscar opção cadastrada'}
          aoTocar={aoEscolherSegmento}
          style={estilos.cheia}
        />
        <Campo
          nome="documento"
          desabilitado={registrada}
          rotulo="Documento"
          dica="CPF/CNPJ"
          keyboardType="number-pad"
          valor={form.documento}
          aoMudar={(texto) => aoMudar({ documento: somenteDigitos(texto).slice(0, DIGITOS_CNPJ) })}
          style={estilos.cheia}
        />
      </LadoALado>
      <CampoDinheiro
        nome="valor_cliente_final"
        desabilitado={registrada}
        rotulo="Valor vendido"
        dica="40"
        valor={form.valor_cliente_final}
        aoMudar={(valor_cliente_final) => aoMudar({ valor_cliente_final })}
      />
      <View style={estilos.caixa}>
        <Icone nome="key-outline" tamanho={20} cor={cores.destaque} />
        <View style={estilos.cheia}>
          <Texto papel="rotulo">Acesso administrativo</Texto>
          <Texto papel="apoio">
            {email
              ? `${email} será o e-mail de acesso.`
              : 'O e-mail do responsável será usado para entrar no painel.'}
          </Texto>
          <Texto papel="dica" style={estilos.nota}>
            A senha provisória é gerada ao cadastrar a empresa e aparece aqui em seguida.
          </Texto>
        </View>
      </View>
      <View style={[estilos.caixa, estilos.ganho]}>
        <View style={estilos.cheia}>
          <Texto papel="apoio">
            {`Base: ${formatarMoeda(numeroSeguro(parceiro.valor_base_mensal))} · Venda: ${formatarMoeda(venda)}`}
          </Texto>
          <Texto papel="tituloCartao" cor={tons.esmeralda.texto}>
            {`Seu ganho mensal: ${formatarMoeda(ganhoMensal(venda, parceiro))}`}
          </Texto>
        </View>
      </View>
    </View>
  );
}

/**
 * ganho holds the background alone and has to come after caixa in the style array, or cores.fundo
 * would win.
 */
const estilos = StyleSheet.create({
  cheia: { flex: 1, minWidth: 0 },
  // Longer than a phone.
  email: { flex: 1.3, minWidth: 0 },
  campos: { gap: 8, paddingTop: 4 },
  caixa: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 10,
    paddingHorizontal: 14,
    borderRadius: 16,
    backgroundColor: cores.fundo,
  },
  ganho: { backgroundColor: tons.esmeralda.fundo },
  nota: { marginTop: 2 },
});

/*
 * Three cards for the detail of a company: its subscription, the person who answers for it, and
 * the users of its panel. They hold no state and load nothing: each draws what the parent passes
 * in, with a dash where a text or date is missing. The contact card also leads out of the app,
 * through links built from the phone and the e-mail.
 */
import { StyleSheet, View } from 'react-native';

import { formatarData } from '@/lib/datas';
import { abrirLink } from '@/lib/device/links';
import { formatarMoeda } from '@/lib/dinheiro';
import { formatarTelefone, linkWhatsapp, numeroWhatsapp } from '@/lib/telefone';
import { numeroSeguro } from '@/lib/valores';
import type { DetalheEmpresaDono, EmpresaDono, UsuarioEmpresaDono } from '@/services/dono/empresas';
import { Cartao } from '@/ui/pagina/Cartao';
import { Etiqueta } from '@/ui/pagina/Etiqueta';
import { Icone } from '@/ui/Icone';
import { LadoALado } from '@/ui/pagina/LadoALado';
import { LinhaValor } from '@/ui/pagina/LinhaValor';
import { TeclaLarga } from '@/ui/teclas/TeclaLarga';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { statusAssinatura } from '../statusAssinatura';

/**
 * Missing and unreadable dates both end as a dash, so a row keeps its place whatever the value
 * was.
 */
const dia = (valor: unknown) => formatarData(valor, { vazio: '—', ilegivel: '—' });

export function CartaoAssinatura({ dados: { empresa, assinatura } }: { dados: DetalheEmpresaDono }) {
  // The whole card bears a missing subscription: its fields are read with optional chaining, and
  // the status lookup then receives undefined.
  const situacao = statusAssinatura(assinatura?.status);
  // The subscription's own price wins and the company's is used only when that one is null or
  // undefined. A price of 0 therefore stands: 0 with 99 on the company shows 0, while null with 99
  // shows 99.
  const mensalidade = assinatura?.valor_cliente_final ?? empresa?.valor_cliente_final;
  return (
    <Cartao titulo="Assinatura">
      <LinhaValor forte rotulo="Situação" valor={situacao.rotulo} corValor={tons[situacao.tom].texto} />
      <LinhaValor rotulo="Plano" valor={empresa?.plano_nome || '—'} />
      <LinhaValor forte rotulo="Mensalidade do cliente" valor={formatarMoeda(numeroSeguro(mensalidade))} />
      <LinhaValor
        rotulo="Base da plataforma"
        valor={formatarMoeda(numeroSeguro(assinatura?.valor_base_plataforma))}
      />
      <LinhaValor
        rotulo="Comissão do parceiro"
        valor={formatarMoeda(numeroSeguro(assinatura?.valor_comissao_parceiro))}
      />
      <LinhaValor rotulo="Fim do trial" valor={dia(assinatura?.trial_fim)} />
      <LinhaValor rotulo="Próxima cobrança" valor={dia(assinatura?.proxima_cobranca_em)} />
      <LinhaValor rotulo="Último pagamento" valor={dia(assinatura?.ultimo_pagamento_em)} />
      <LinhaValor rotulo="Cadastrada em" valor={dia(empresa?.criado_em)} />
    </Cartao>
  );
}

export function CartaoResponsavel({ empresa }: { empresa: EmpresaDono }) {
  const { responsavel_nome: nome, responsavel_telefone: telefone, responsavel_email: email } = empresa;
  // The WhatsApp and call keys both depend on this link, so a phone that yields none loses the two
  // together, while the e-mail key depends on the address alone. The phone row above them is shown
  // either way.
  const conversa = linkWhatsapp(telefone);
  return (
    <Cartao titulo="Responsável">
      <LinhaValor rotulo="Nome" valor={nome || '—'} />
      <LinhaValor rotulo="WhatsApp" valor={formatarTelefone(telefone, { vazio: '—' })} />
      <LinhaValor rotulo="E-mail" valor={email || '—'} />
      {(telefone || email) && (
        <LadoALado style={estilos.teclas}>
          {conversa !== '' && (
            <TeclaLarga
              reparte
              contorno
              texto="WhatsApp"
              icone="logo-whatsapp"
              corIcone={cores.whatsapp}
              aoTocar={() => void abrirLink(conversa)}
              style={estilos.larga}
            />
          )}
          {conversa !== '' && (
            <TeclaLarga
              reparte
              contorno
              texto="Ligar"
              icone="call-outline"
              aoTocar={() => void abrirLink(`tel:+${numeroWhatsapp(telefone)}`)}
            />
          )}
          {email ? (
            <TeclaLarga
              reparte
              contorno
              texto="E-mail"
              icone="mail-outline"
              aoTocar={() => void abrirLink(`mailto:${email}`)}
            />
          ) : null}
        </LadoALado>
      )}
    </Cartao>
  );
}

export function CartaoUsuarios({ usuarios }: { usuarios: readonly UsuarioEmpresaDono[] }) {
  return (
    <Cartao titulo="Usuários do painel">
      {usuarios.length === 0 && <Texto papel="apoio">Nenhum usuário cadastrado.</Texto>}
      {usuarios.map(({ id, nome, login, ativo }) => {
        // The flag is compared as a number: 1 gives a green 'Ativo', 0 a grey 'Inativo'.
        const liberado = numeroSeguro(ativo) !== 0;
        // Id and login form the key together, so rows that shared an id would still be told apart:
        // 7:ana and 7:rui.
        return (
          <View key={`${id}:${login}`} style={estilos.usuario}>
            <Icone nome="person-circle-outline" tamanho={28} cor={cores.sutil} />
            <View style={estilos.textos}>
              <Texto papel="rotulo">{nome}</Texto>
              <Texto papel="apoio">Login: {login}</Texto>
            </View>
            <Etiqueta texto={liberado ? 'Ativo' : 'Inativo'} tom={liberado ? 'verde' : 'cinza'} />
          </View>
        );
      })}
    </Cartao>
  );
}

const estilos = StyleSheet.create({
  teclas: { marginTop: 10 },
  larga: { flex: 1.35 },
  usuario: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 10 },
  textos: { flex: 1, minWidth: 0 },
});

/*
 * Draws a partner's card with their identity, status, figures, prices, Pix key and action buttons.
 * It holds no state: editing, changing the password and deleting are passed to the callbacks with
 * the whole partner, while the WhatsApp chat is opened directly. The emCurso prop tells it which
 * action is under way, and the buttons for editing and deleting take their busy and disabled looks
 * from it.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { abrirLink } from '@/lib/device/links';
import { formatarMoeda } from '@/lib/dinheiro';
import { linkWhatsapp } from '@/lib/telefone';
import { iniciais } from '@/lib/texto';
import { numeroSeguro } from '@/lib/valores';
import type { Parceiro } from '@/services/dono/parceiros';
import { Cartao } from '@/ui/pagina/Cartao';
import { Foto } from '@/ui/Foto';
import { Pilula } from '@/ui/pagina/Pilula';
import { Tecla } from '@/ui/teclas/Tecla';
import { TeclaLarga } from '@/ui/teclas/TeclaLarga';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { Numeros } from '../../Numeros';
import { LinhaPix } from '../LinhaPix';
import { statusParceiro } from '../situacoes';

interface Props {
  parceiro: Parceiro;
  /** The action under way on them. */
  emCurso: string | undefined;
  aoEditar: (parceiro: Parceiro) => void;
  aoTrocarSenha: (parceiro: Parceiro) => void;
  /**
   * Called as soon as the button is tapped; the card itself asks for no confirmation.
   */
  aoExcluir: (parceiro: Parceiro) => void;
}

/**
 * Accepts any value, so that each amount goes through numeroSeguro before it is formatted.
 */
const dinheiro = (valor: unknown) => formatarMoeda(numeroSeguro(valor));

/**
 * memo skips a render while all the props are the same by shallow comparison. That only helps if
 * the parent passes stable callbacks: a new arrow function on each of its renders would redraw
 * every card.
 */
export const CartaoParceiro = memo(function CartaoParceiro(props: Props) {
  // With emCurso at 'editar', the edit button is busy and the delete button only disabled. Any
  // other value turns this round: delete shows as busy and edit is disabled. Undefined leaves both
  // free. The password button doesn't depend on it.
  const { parceiro, emCurso, aoEditar, aoTrocarSenha, aoExcluir } = props;
  const { nome, email, codigo_indicacao, telefone, status } = parceiro;
  // A 'cinza' tone is turned into undefined further down, which leaves the pill without a tone of
  // its own.
  const situacao = statusParceiro(status);
  // An empty string means that there is no chat to open, and the WhatsApp button is left out. It
  // is compared with '' because using the string itself as the condition would put it among the
  // children of a View, where React Native expects no bare text.
  const conversa = linkWhatsapp(telefone);
  // The three prices are listed unconditionally, so the line keeps the same order and shape on
  // each card.
  const precos = [
    `Base ${dinheiro(parceiro.valor_base_mensal)}`,
    `Mínimo ${dinheiro(parceiro.preco_minimo_venda)}`,
    `Sugerido ${dinheiro(parceiro.preco_sugerido)}`,
  ];
  return (
    <Cartao elevado>
      <View style={estilos.linha}>
        <Foto iniciais={iniciais(nome, { palavras: 'extremos', deUmaPalavra: 2, vazio: 'QV' })} />
        <View style={estilos.textos}>
          <Texto papel="nome" linhas={1}>
            {nome}
          </Texto>
          <Texto papel="apoio" encolher>
            {email || 'Sem e-mail'}
          </Texto>
          {codigo_indicacao ? <Texto papel="apoio">{`Código: ${codigo_indicacao}`}</Texto> : null}
        </View>
        <Pilula texto={situacao.rotulo} tom={situacao.tom === 'cinza' ? undefined : situacao.tom} />
      </View>
      <Numeros
        itens={[
          { rotulo: 'Empresas', valor: numeroSeguro(parceiro.total_empresas), curto: true },
          { rotulo: 'Ativas', valor: numeroSeguro(parceiro.assinaturas_ativas), curto: true },
          {
            rotulo: 'A pagar',
            valor: dinheiro(parceiro.comissoes_abertas),
            cor: numeroSeguro(parceiro.comissoes_abertas) ? tons.violeta.texto : undefined,
          },
          { rotulo: 'Pagas', valor: dinheiro(parceiro.comissoes_pagas) },
        ]}
      />
      <Texto papel="apoio" style={estilos.precos}>
        {precos.join(' · ')}
      </Texto>
      <LinhaPix pix={parceiro} falta="Parceiro ainda não cadastrou a chave Pix." />
      <View style={estilos.teclas}>
        <TeclaLarga
          reparte
          texto="Editar"
          rotulo={`Editar ${nome ?? ''}`}
          icone="create-outline"
          ocupado={emCurso === 'editar'}
          desabilitado={emCurso !== undefined}
          aoTocar={() => aoEditar(parceiro)}
        />
        <TeclaLarga
          reparte
          contorno
          texto="Senha"
          rotulo={`Redefinir a senha de ${nome ?? ''}`}
          icone="key-outline"
          aoTocar={() => aoTrocarSenha(parceiro)}
        />
        {conversa !== '' && (
          <Tecla
            rotulo="WhatsApp do parceiro"
            icone="logo-whatsapp"
            fundo={tons.verde.fundo}
            cor={cores.whatsapp}
            aoTocar={() => void abrirLink(conversa)}
          />
        )}
        <Tecla
          rotulo="Excluir parceiro"
          icone="trash-outline"
          fundo={tons.vermelho.fundo}
          cor={cores.textoErro}
          ocupado={emCurso !== undefined && emCurso !== 'editar'}
          desabilitado={emCurso !== undefined}
          aoTocar={() => aoExcluir(parceiro)}
        />
      </View>
    </Cartao>
  );
});

/**
 * In textos, flex: 1 with minWidth: 0 gives the text column the remaining width and lets it
 * shrink, so a long name or e-mail doesn't push the status pill out of the row.
 */
const estilos = StyleSheet.create({
  linha: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  textos: { flex: 1, minWidth: 0 },
  precos: { marginTop: 8 },
  teclas: { flexDirection: 'row', gap: 8, marginTop: 8 },
});

/*
 * Draws one coupon as a card: its ticket, state, services, remaining quantity, validity and rules,
 * with a switch and four keys. The wording and the sums come from the helpers in regras; the card
 * lays them out and picks colours. It changes nothing itself: each tap hands the coupon or its
 * code to acoes, and the result comes back as new props. Servicos and Quantidade draw the two
 * parts that have a separate form for "no restriction".
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { FotoRegistro } from '@/components/FotoRegistro';
import { ligado } from '@/lib/valores';
import type { Servico } from '@/services/admin/catalogo';
import { moedaCupom, type Cupom } from '@/services/cupons';
import { Cartao } from '@/ui/pagina/Cartao';
import { Icone } from '@/ui/Icone';
import { Interruptor } from '@/ui/campos/Interruptor';
import { LinhaForte } from '@/ui/pagina/LinhaForte';
import { Pente } from '@/ui/Pente';
import { Pilula } from '@/ui/pagina/Pilula';
import { cores, tons } from '@/ui/tema';
import { TeclaCartao } from '@/ui/teclas/TeclaCartao';
import { Texto } from '@/ui/Texto';

import { Bilhete } from './Bilhete';
import { quantidadeCupom, regrasDoCupom, servicosDoCupom, situacaoCupom, textoValidade } from './regras';

/**
 * The callbacks receive the coupon or its code as an argument, so one object can serve a whole
 * list of cards without a closure for each. That keeps its identity stable for the memo below.
 */
export interface AcoesCupom {
  alternar: (cupom: Cupom, ativo: boolean) => void;
  copiar: (codigo: string) => void;
  verUsos: (cupom: Cupom) => void;
  editar: (cupom: Cupom) => void;
  excluir: (cupom: Cupom) => void;
}

interface Props {
  cupom: Cupom;
  servicos: ReadonlyMap<number, Servico>;
  /** YYYY-MM-DD. */
  hoje: string;
  acoes: AcoesCupom;
  /** The action under way on it. */
  emCurso: string | undefined;
}

function CartaoCupomSemMemo({ cupom, servicos, hoje, acoes, emCurso }: Props) {
  // Any action under way, whatever its name, locks the switch, "Editar" and "Excluir", so a second
  // change can't start from this card meanwhile. "Copiar" and "Usos" stay open. Only the name
  // 'editar' also marks its own key as busy.
  const ocupado = emCurso !== undefined;
  const ativo = ligado(cupom.ativo);
  // The state's tone and the on/off switch are separate things: a coupon that is off keeps this
  // tone in its pill, while Bilhete ignores it once apagado is set.
  const { rotulo, tom } = situacaoCupom(cupom);
  // Must match the ground that the card really has, since Bilhete paints its notches in this
  // colour to look cut out. A new background in estilos.desligado has to be changed here too.
  const fundo = ativo ? cores.cartao : cores.cartaoInativo;
  // A description made only of spaces is left out, though one that is shown keeps its text
  // untrimmed. Completed uses that are missing or no number count as 0.
  return (
    <Cartao elevado style={!ativo && estilos.desligado}>
      <View style={estilos.cabeca}>
        <Bilhete
          desconto={cupom.rotulo_desconto ?? ''}
          codigo={cupom.codigo}
          tom={tom}
          fundo={fundo}
          apagado={!ativo}
        />
        <View style={estilos.textos}>
          <View style={estilos.linhaEstado}>
            <View style={estilos.pilulas}>
              <Pilula texto={rotulo} tom={tom} style={!ativo && estilos.pilulaDesligada} />
              {cupom.origem === 'automatica' && <Pilula texto="Automático" tom="violeta" />}
            </View>
            <Interruptor
              rotulo={`Cupom ${cupom.codigo} ativo`}
              ligado={ativo}
              desabilitado={ocupado}
              aoMudar={(novo) => acoes.alternar(cupom, novo)}
            />
          </View>
          {cupom.descricao?.trim() ? (
            <Texto papel="rotulo" linhas={2} style={estilos.descricao}>
              {cupom.descricao}
            </Texto>
          ) : null}
          <Servicos cupom={cupom} servicos={servicos} />
        </View>
      </View>
      <Quantidade cupom={cupom} />
      <View style={estilos.validade}>
        <Icone nome="calendar-outline" tamanho={16} cor={cores.destaque} />
        <Texto papel="apoio" peso={600} cor={cores.marinho} style={estilos.textos}>
          {textoValidade(cupom, hoje)}
        </Texto>
      </View>
      <Texto papel="apoio" style={estilos.linha}>
        {regrasDoCupom(cupom)}
      </Texto>
      <Texto papel="apoio" style={estilos.linha}>
        Desconto concedido:{' '}
        <Texto papel="apoio" peso={600} cor={cores.texto}>
          {moedaCupom(cupom.desconto_total)}
        </Texto>
        {` · ${Number(cupom.usos_concluidos) || 0}\u00a0concluído(s)`}
      </Texto>
      <View style={estilos.teclas}>
        <TeclaCartao texto="Copiar" icone="copy-outline" aoTocar={() => acoes.copiar(cupom.codigo)} />
        <TeclaCartao texto="Usos" icone="receipt-outline" aoTocar={() => acoes.verUsos(cupom)} />
        <TeclaCartao
          texto="Editar"
          icone="create-outline"
          ocupado={emCurso === 'editar'}
          desabilitado={ocupado}
          aoTocar={() => acoes.editar(cupom)}
        />
        <TeclaCartao
          texto="Excluir"
          icone="trash-outline"
          cor={cores.textoErro}
          desabilitado={ocupado}
          aoTocar={() => acoes.excluir(cupom)}
        />
      </View>
    </Cartao>
  );
}

/**
 * The memo compares props by identity, so a card is spared a redraw only while cupom, servicos and
 * acoes remain the same objects. A changed coupon must therefore arrive as a new object: one
 * altered in place would leave the old card on screen.
 */
export const CartaoCupom = memo(CartaoCupomSemMemo);

function Servicos({ cupom, servicos }: Pick<Props, 'cupom' | 'servicos'>) {
  // A falsy result stands for a coupon open to all services, which gets an icon in place of
  // photos. Otherwise primeiros gives the photos, nomes the text, and outros the number left over:
  // 2 adds "+2", 0 adds nothing.
  const alguns = servicosDoCupom(cupom, servicos);
  return (
    <View style={estilos.servicos}>
      {alguns ? (
        <View style={estilos.fotos}>
          {alguns.primeiros.map((servico) => (
            <View key={servico.id} style={estilos.foto}>
              <FotoRegistro registro={servico} tipo="servico" tamanho={22} />
            </View>
          ))}
        </View>
      ) : (
        <Icone nome="pricetag-outline" tamanho={16} cor={cores.apoio} />
      )}
      <Texto papel="apoio" linhas={1} style={estilos.nomes}>
        {alguns?.nomes ?? 'Todos os serviços'}
      </Texto>
      {/* By itself: long names end in "…". */}
      {alguns && alguns.outros > 0 && <Texto papel="apoio">{`+${alguns.outros}`}</Texto>}
    </View>
  );
}

function Quantidade({ cupom }: { cupom: Cupom }) {
  const quantidade = quantidadeCupom(cupom);
  // Without a limit there is no share to draw, so the comb is left out and only the uses are told,
  // with 0 for a missing count.
  if (!quantidade) {
    return (
      <LinhaForte
        inicio="Sem limite de quantidade"
        texto={`· ${Number(cupom.usos) || 0} uso(s)`}
        style={estilos.quantidade}
      />
    );
  }
  const { limite, restantes, parte } = quantidade;
  // With limite 50 and restantes 12 the line reads "12 de 50 disponíveis"; with restantes 0 it
  // turns into "Esgotado · 50 de 50 usados" and the comb goes red. The comb's length is parte,
  // taken as it comes from quantidadeCupom.
  return (
    <View style={estilos.quantidade}>
      {restantes > 0 ? (
        <LinhaForte inicio={String(restantes)} texto={`de ${limite} disponíveis`} />
      ) : (
        <Texto papel="apoio" peso={700} cor={cores.textoErro}>
          {`Esgotado · ${limite} de ${limite} usados`}
        </Texto>
      )}
      <Pente
        valor={parte}
        altura={10}
        cor={restantes ? undefined : tons.vermelho.forte}
        style={estilos.pente}
      />
    </View>
  );
}

/**
 * The photo sizes hang together: 22 plus a padding of 2 on both sides makes 26, the least height
 * of servicos, so rows with photos and with the icon are equally high. Each photo moves 6 to the
 * left over the one before, and the paddingLeft of 6 in fotos makes up for the first. Three photos
 * thus take 26 + 20 + 20 = 66.
 */
const estilos = StyleSheet.create({
  desligado: { backgroundColor: cores.cartaoInativo, boxShadow: undefined },
  pilulaDesligada: { borderWidth: 1, borderColor: cores.alca },
  cabeca: { flexDirection: 'row', gap: 12 },
  textos: { flex: 1, minWidth: 0 },
  linhaEstado: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  pilulas: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 4 },
  descricao: { marginTop: 2 },
  servicos: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 26, marginTop: 2 },
  fotos: { flexDirection: 'row', paddingLeft: 6 },
  nomes: { flexShrink: 1 },
  foto: { marginLeft: -6, padding: 2, borderRadius: 10, backgroundColor: cores.cartao },
  quantidade: { marginTop: 10 },
  pente: { marginTop: 4 },
  validade: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 8 },
  linha: { marginTop: 2 },
  teclas: { flexDirection: 'row', gap: 6, marginTop: 8 },
});

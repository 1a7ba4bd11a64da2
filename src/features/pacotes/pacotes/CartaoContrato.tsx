/*
 * Draws a contract in use: its validity and status, a bar and three counts for its credits, and
 * the keys that apply to it. The receive key depends on podeReceber and the renewal bar on the
 * renovacao flag; the two are independent, so a card can show both, one or none. The card keeps no
 * state and passes every tap to its parent.
 */
import { StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import type { PacoteCliente } from '@/services/admin/pacotes';
import { Cartao } from '@/ui/pagina/Cartao';
import { Pente } from '@/ui/Pente';
import { Pilula } from '@/ui/pagina/Pilula';
import { TeclaLarga } from '@/ui/teclas/TeclaLarga';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { contagem, dataOuSemValidade } from '../conversoes';
import { pilulaStatus, podeReceber, saldoAberto, textoReceber } from './contratos';
import { COR_CREDITO, dentesDosCreditos } from './creditos';

interface Props {
  contrato: PacoteCliente;
  /** It is worth a renewal now. */
  renovacao: boolean;
  /** Its keys rest: a write is under way, or what is shown is from before one. */
  parado: boolean;
  /**
   * An offer for this contract is being sent; it marks only the WhatsApp key as busy.
   */
  ofertando: boolean;
  aoReceber: () => void;
  aoRenovar: () => void;
  /** Left out for a client without a phone. */
  aoOfertar?: () => void;
}

/**
 * The first name of each pair indexes both contrato.totais and COR_CREDITO, so a count and its
 * colour mark cannot drift apart. The as const keeps the names literal, which that indexing needs.
 * The order here is the order of the columns.
 */
const CREDITOS = [
  ['disponivel', 'Disponíveis'],
  ['reservado', 'Reservados'],
  ['consumido', 'Consumidos'],
] as const;

/** A package that the client is using: what is left of it, and what is still owed. */
export function CartaoContrato({ contrato, renovacao, parado, ofertando, ...acoes }: Props) {
  // With no teeth the bar is left out, but the three counts below are still drawn, through
  // contagem even where totais is missing.
  const dentes = dentesDosCreditos(contrato.totais);
  return (
    <Cartao elevado style={renovacao && estilos.destacado}>
      <View style={estilos.cabeca}>
        <View style={estilos.textos}>
          <Texto papel="nome" linhas={2}>
            {contrato.pacote_nome_snapshot || 'Pacote'}
          </Texto>
          <Texto papel="apoio">{`Validade: ${dataOuSemValidade(contrato.data_validade)}`}</Texto>
        </View>
        <Pilula {...pilulaStatus(contrato.status, 'indefinido')} />
      </View>
      {dentes.length > 0 && <Pente altura={14} coresDentes={dentes} style={estilos.pente} />}
      <View style={estilos.creditos}>
        {CREDITOS.map(([nome, rotulo]) => (
          <View key={nome} style={estilos.textos}>
            <Texto papel="tituloSecao" style={estilos.numero}>
              {contagem(contrato.totais?.[nome])}
            </Texto>
            <View style={estilos.legenda}>
              <View style={[estilos.marca, { backgroundColor: COR_CREDITO[nome] }]} />
              <Texto papel="rotuloCampo" peso={400}>
                {rotulo}
              </Texto>
            </View>
          </View>
        ))}
      </View>
      {podeReceber(contrato) && (
        <TeclaLarga
          icone="cash-outline"
          corIcone={cores.destaque}
          texto={`${textoReceber(contrato)} · ${formatarMoeda(saldoAberto(contrato))}`}
          desabilitado={parado}
          aoTocar={acoes.aoReceber}
          style={estilos.receber}
        />
      )}
      {renovacao && <BarraRenovacao parado={parado} ofertando={ofertando} {...acoes} />}
    </Cartao>
  );
}

/**
 * The two keys rest for different reasons: parado stops only the renewal, and ofertando occupies
 * only the WhatsApp key. An offer can thus still be sent while the contract itself is waiting on a
 * write.
 */
function BarraRenovacao({
  parado,
  ofertando,
  aoRenovar,
  aoOfertar,
}: Pick<Props, 'parado' | 'ofertando' | 'aoRenovar' | 'aoOfertar'>) {
  // Both keys have flex 1 and share the row equally. Without aoOfertar the first is not drawn, and
  // the renewal key fills the whole width.
  return (
    <View style={estilos.renovacao}>
      <Texto papel="apoio" peso={700} cor={tons.ambar.texto}>
        Renovação sugerida
      </Texto>
      <Texto papel="apoio">Poucos créditos disponíveis ou validade próxima.</Texto>
      <View style={estilos.teclas}>
        {aoOfertar && (
          <TeclaLarga
            icone="logo-whatsapp"
            texto="WhatsApp"
            cor={tons.verde.texto}
            corIcone={cores.whatsapp}
            ocupado={ofertando}
            aoTocar={aoOfertar}
            style={estilos.whatsapp}
          />
        )}
        <TeclaLarga
          icone="refresh"
          texto="Renovar agora"
          cor={tons.ambar.texto}
          desabilitado={parado}
          aoTocar={aoRenovar}
          style={estilos.renovar}
        />
      </View>
    </View>
  );
}

/**
 * The width of 5 and height of 12 in marca make the small upright colour mark beside each credit
 * label; its colour is set where it is drawn, from COR_CREDITO.
 */
const estilos = StyleSheet.create({
  destacado: { backgroundColor: cores.atencao, borderColor: cores.linhaAtencao },
  cabeca: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  textos: { flex: 1, minWidth: 0 },
  pente: { marginTop: 8 },
  creditos: { flexDirection: 'row', marginTop: 6 },
  numero: { lineHeight: 22 },
  legenda: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  marca: { width: 5, height: 12, borderRadius: 2 },
  receber: { marginTop: 8 },
  renovacao: { marginTop: 8, paddingTop: 8, borderTopWidth: 1, borderTopColor: tons.ambar.linha },
  teclas: { flexDirection: 'row', gap: 8, marginTop: 8 },
  whatsapp: {
    flex: 1,
    paddingHorizontal: 8,
    gap: 6,
    backgroundColor: cores.cartao,
    borderWidth: 1,
    borderColor: tons.ambar.linha,
  },
  renovar: { flex: 1, paddingHorizontal: 8, gap: 6, backgroundColor: tons.ambar.fundo },
});

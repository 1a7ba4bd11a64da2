/*
 * Renders one company as a card that folds. The header is a single pressable with logo, name and
 * status, and a press hands the line's key to the parent, which holds the open state and sends it
 * back as aberta. Detalhes is mounted only while the card is open, and offers the contact, plan,
 * price, next bill and the two keys that leave the app.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { abrirLink } from '@/lib/device/links';
import { formatarMoeda } from '@/lib/dinheiro';
import { formatarTelefone } from '@/lib/telefone';
import { semQuebra } from '@/lib/texto';
import { numeroSeguro } from '@/lib/valores';
import { Cartao } from '@/ui/pagina/Cartao';
import { Figura } from '@/ui/pagina/Figura';
import { Icone } from '@/ui/Icone';
import { LinhaForte } from '@/ui/pagina/LinhaForte';
import { Pilula } from '@/ui/pagina/Pilula';
import { TeclaLarga } from '@/ui/teclas/TeclaLarga';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { linkPublico, semWhatsapp, venceEmBreve, vencida } from '../empresa';
import { LogoEmpresa } from '../LogoEmpresa';
import { dataCobranca, situacaoLinha, textoCobranca, type Linha } from './carteira';
import { abrirWhatsappEmpresa } from './TeclaWhatsapp';

interface Props {
  linha: Linha;
  aberta: boolean;
  /**
   * Gets the key as an argument, so one function can serve the whole list. It should keep its
   * identity between renders, as should linha: memo compares props by reference, and a fresh
   * closure for each card would make them all render again.
   */
  aoAlternar: (chave: string) => void;
}

/** A company of the portfolio: its name and status, and on a tap everything that a call needs. */
export const CartaoEmpresa = memo(function CartaoEmpresa({ linha, aberta, aoAlternar }: Props) {
  const { empresa } = linha;
  // The header's status comes from situacaoLinha, where an overdue bill outranks the
  // subscription's own status. The same text serves as the accessibility hint, so that the state
  // is also told without the colour.
  const { texto, tom, icone } = situacaoLinha(linha);
  return (
    <Cartao elevado style={aberta && estilos.aberto}>
      <Toque
        rotulo={`${aberta ? 'Recolher' : 'Abrir'} detalhes de ${empresa.nome || 'empresa'}`}
        accessibilityHint={texto}
        aria-expanded={aberta}
        onPress={() => aoAlternar(linha.chave)}
        style={estilos.topo}
      >
        <LogoEmpresa empresa={empresa} vazio="E" />
        <View style={estilos.cheia}>
          <Texto papel="nome" linhas={aberta ? 3 : 1}>
            {empresa.nome || 'Empresa'}
          </Texto>
          <View style={estilos.status}>
            <Icone nome={icone} tamanho={16} cor={tons[tom].texto} />
            <Texto papel="status" cor={tons[tom].texto} linhas={1} style={estilos.encolhe}>
              {texto}
            </Texto>
          </View>
        </View>
        <Icone nome={aberta ? 'chevron-up' : 'chevron-down'} tamanho={20} cor={cores.apoio} />
      </Toque>
      {aberta && <Detalhes linha={linha} />}
    </Cartao>
  );
});

/**
 * Uses the days already worked out in the line rather than counting them again, so the pill agrees
 * with the order and the filters of the list.
 */
function Detalhes({ linha: { empresa, dias } }: { linha: Linha }) {
  const { slug, responsavel_nome, responsavel_telefone, plano_nome, valor_cliente_final } = empresa;
  // Red for -2, amber from 0 to 3, no tone for 4 or for null. This goes by the bill alone, so an
  // active company due in 2 days has a green header and an amber pill.
  const tomCobranca = vencida(dias) ? 'vermelho' : venceEmBreve(dias) ? 'ambar' : undefined;
  return (
    <View style={estilos.detalhes}>
      <View>
        <LinhaForte inicio={`/${slug || '-'}`} texto="· Detalhes da empresa" linhas={2} />
        <LinhaForte
          inicio={responsavel_nome || 'Responsável não informado'}
          texto={`· ${semQuebra(formatarTelefone(responsavel_telefone, { vazio: 'Sem WhatsApp' }))}`}
          linhas={2}
        />
      </View>
      <View style={estilos.linha}>
        <Figura rotulo="Plano" valor={plano_nome || '-'} />
        <Figura rotulo="Valor" valor={formatarMoeda(numeroSeguro(valor_cliente_final))} />
      </View>
      <Figura rotulo="Próximo pagamento" valor={dataCobranca(empresa)} style={estilos.cobranca}>
        <Pilula texto={textoCobranca(dias)} tom={tomCobranca} />
      </Figura>
      <View style={estilos.linha}>
        <TeclaLarga
          reparte
          texto="Chamar no WhatsApp"
          icone="logo-whatsapp"
          corIcone={cores.whatsapp}
          desabilitado={semWhatsapp(empresa)}
          aoTocar={() => void abrirWhatsappEmpresa(empresa)}
          style={estilos.larga}
        />
        <TeclaLarga
          reparte
          contorno
          texto="Abrir link"
          icone="open-outline"
          aoTocar={() => void abrirLink(linkPublico(slug))}
        />
      </View>
    </View>
  );
}

/**
 * The 1.5 of larga gives the WhatsApp key, with the longer text, more of the row than the link key
 * beside it.
 */
const estilos = StyleSheet.create({
  cheia: { flex: 1, minWidth: 0 },
  aberto: { borderWidth: 2, borderColor: cores.linhaEscolhido, padding: 11 },
  topo: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  status: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  detalhes: { gap: 8, marginTop: 10 },
  linha: { flexDirection: 'row', gap: 8 },
  cobranca: { flexGrow: 0, flexBasis: 'auto' },
  larga: { flex: 1.5 },
  encolhe: { flexShrink: 1 },
});

/*
 * Draws one overdue company as a card: a head that acts as a checkbox, three figures, a line about
 * the last charge, and the keys to charge it. A valid WhatsApp number decides what can be done:
 * with one, the head can be ticked and both keys appear; without one, the head is disabled and a
 * sentence replaces the keys. The card holds no selection of its own; ticks and charges go to the
 * parent with the company's id, while the personal WhatsApp key opens a link directly.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { formatarData, formatarDataHora } from '@/lib/datas';
import { formatarMoeda } from '@/lib/dinheiro';
import { abrirLink } from '@/lib/device/links';
import { formatarTelefone, linkWhatsapp } from '@/lib/telefone';
import { contar, semQuebra } from '@/lib/texto';
import { ligado, numeroSeguro } from '@/lib/valores';
import type { EmpresaInadimplente } from '@/services/dono/mensagens';
import { Cartao } from '@/ui/pagina/Cartao';
import { Icone } from '@/ui/Icone';
import { useEstreita } from '@/ui/larguras';
import { FormaMarcador } from '@/ui/campos/Marcador';
import { TeclaLarga } from '@/ui/teclas/TeclaLarga';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { LogoEmpresa } from '../LogoEmpresa';
import { Numeros, type Numero } from '../Numeros';
import { statusAssinatura } from '../statusAssinatura';
import { renderizarLocal, vencimentoDe } from './inadimplentes';

interface Props {
  empresa: EmpresaInadimplente;
  escolhida: boolean;
  /** The collection text that the owner's own WhatsApp opens with; empty for none. */
  modelo: string;
  /**
   * Called with the same id for ticking and unticking, so the receiver has to toggle it.
   */
  aoEscolher: (id: number) => void;
  /**
   * Takes a list because the selection bar charges through the same callback; a card sends just
   * its own id, such as `[3]`.
   */
  aoCobrar: (ids: number[]) => void;
}

/**
 * `memo` compares the props one by one by identity, so a new `empresa` object or a new callback
 * draws the card again even if the contents are equal.
 */
export const CartaoInadimplente = memo(function CartaoInadimplente(props: Props) {
  const { empresa, escolhida, modelo, aoEscolher, aoCobrar } = props;
  const { empresa_id: id, nome, whatsapp, whatsapp_valido, ultima_cobranca_em, pix_copia_cola } = empresa;
  const alcancavel = ligado(whatsapp_valido);
  // Without a date the company counts as not yet charged; a date that can't be read shows as a
  // dash instead.
  const ultima = ultima_cobranca_em
    ? `Última cobrança: ${formatarDataHora(ultima_cobranca_em, { ilegivel: '—' })}`
    : 'Ainda não cobrada pelo APP';
  // The personal message is filled in at the press, with this company's data. An empty `modelo`
  // skips `renderizarLocal` and reaches `linkWhatsapp` as it is.
  return (
    <Cartao elevado style={escolhida && estilos.escolhido}>
      <Cabeca
        empresa={empresa}
        escolhida={escolhida}
        aoTocar={alcancavel ? () => aoEscolher(id) : undefined}
      />
      <Numeros itens={numerosDe(empresa)} />
      <Texto papel="apoio" style={estilos.ultima}>
        {pix_copia_cola ? `${ultima} · Pix válido` : ultima}
      </Texto>
      {alcancavel ? (
        <View style={estilos.teclas}>
          <TeclaLarga
            reparte
            texto="Cobrar"
            rotulo={`Cobrar ${nome ?? ''}`}
            icone="send"
            aoTocar={() => aoCobrar([id])}
          />
          <TeclaLarga
            reparte
            contorno
            texto="Meu WhatsApp"
            rotulo={`Cobrar ${nome ?? ''} pelo meu WhatsApp`}
            icone="logo-whatsapp"
            corIcone={cores.whatsapp}
            aoTocar={() => void abrirLink(linkWhatsapp(whatsapp, modelo && renderizarLocal(modelo, empresa)))}
          />
        </View>
      ) : (
        <Texto papel="apoio" style={estilos.ultima}>
          Responsável sem WhatsApp válido no cadastro.
        </Texto>
      )}
    </Cartao>
  );
});

interface PropsCabeca {
  empresa: EmpresaInadimplente;
  escolhida: boolean;
  /** Left out for a company that no message reaches. */
  aoTocar?: () => void;
}

/**
 * The presence of `aoTocar` settles both the look and the behaviour: without it the tick box
 * becomes a ban icon and the press is disabled. On a narrow screen the row style is dropped, so
 * the status goes below the name.
 */
function Cabeca({ empresa, escolhida, aoTocar }: PropsCabeca) {
  const { nome, logo_url, responsavel_nome, responsavel_telefone, assinatura_status } = empresa;
  const estreita = useEstreita();
  const situacao = statusAssinatura(assinatura_status);
  // The spoken label uses this text as it is; only the visible line passes it through `semQuebra`.
  const telefone = formatarTelefone(responsavel_telefone, { vazio: '—' });
  const responsavel = responsavel_nome || 'Sem responsável';
  return (
    <Toque
      papel="checkbox"
      rotulo={[nome, situacao.rotulo, `${responsavel} · ${telefone}`].join(', ')}
      marcado={escolhida}
      desabilitado={!aoTocar}
      onPress={aoTocar}
      style={estilos.cabeca}
    >
      {aoTocar ? (
        <FormaMarcador marcado={escolhida} />
      ) : (
        <Icone nome="ban-outline" tamanho={26} cor={cores.sutil} />
      )}
      <LogoEmpresa nome={nome} url={logo_url} tamanho={40} />
      <View style={estilos.textos}>
        <View style={!estreita && estilos.nome}>
          <Texto papel="nome" linhas={1} style={estilos.encolhe}>
            {nome}
          </Texto>
          <Texto papel="status" cor={tons[situacao.tom].texto}>
            {situacao.rotulo}
          </Texto>
        </View>
        <Texto papel="apoio">{`${responsavel} · ${semQuebra(telefone)}`}</Texto>
      </View>
    </Toque>
  );
}

/**
 * The first figure prefers the overdue total and shows it in the error colour. When that is 0 it
 * falls back to the open total in the normal colour: 0 overdue and 50 open gives R$ 50,00 without
 * red. Zero days late become a dash.
 */
function numerosDe(empresa: EmpresaInadimplente): Numero[] {
  const atraso = numeroSeguro(empresa.em_atraso_total);
  const dias = numeroSeguro(empresa.dias_atraso);
  return [
    {
      rotulo: 'Em atraso',
      valor: formatarMoeda(atraso || numeroSeguro(empresa.em_aberto_total)),
      cor: atraso ? cores.textoErro : undefined,
    },
    { rotulo: 'Atraso', valor: dias ? contar(dias, 'dia') : '—' },
    { rotulo: 'Venceu em', valor: formatarData(vencimentoDe(empresa), { ilegivel: '—' }) },
  ];
}

const estilos = StyleSheet.create({
  escolhido: { borderWidth: 2, borderColor: cores.linhaEscolhido, padding: 11 },
  cabeca: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10 },
  textos: { flex: 1, minWidth: 0 },
  nome: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  encolhe: { flexShrink: 1 },
  ultima: { marginTop: 8 },
  teclas: { flexDirection: 'row', gap: 8, marginTop: 8 },
});

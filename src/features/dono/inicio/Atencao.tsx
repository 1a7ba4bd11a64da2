/*
 * Draws the list of matters that call for action on the owner's home screen, with each card
 * leading to the place where it is dealt with. Its data comes from the shared owner context,
 * except the connection flag, which the parent passes in. The overdue card is there in every state
 * (not loaded, nobody late, some late), while the WhatsApp and payout cards come and go. They all
 * share one card layout, which becomes pressable when it is given a tap handler.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { contar } from '@/lib/texto';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { numeroSeguro } from '@/lib/valores';
import { Icone, type NomeIcone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { Pilha } from '@/ui/pagina/Pilha';
import { Rodinha } from '@/ui/Rodinha';
import { cores, petala, raios, tons, type Tom } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { TituloSecao } from '@/ui/pagina/TituloSecao';
import { Toque } from '@/ui/teclas/Toque';

import { useDono } from '../contexto';
import { textoRepasses } from './figuras';

/** What asks for something now. `semConexao`: the platform's number can't send. */
export function Atencao({ semConexao }: { semConexao: boolean }) {
  const { dashboard, irPara } = useDono();
  // Zero covers both no open requests and a dashboard that hasn't come, so the payout card stays
  // hidden in either case. The check on dashboard below also narrows its type for textoRepasses.
  const repasses = numeroSeguro(dashboard?.comissoes?.solicitacoes_abertas);
  return (
    <>
      <TituloSecao titulo="Precisa de atenção" apoio="O que pede ação agora." />
      <Pilha>
        <Atrasos />
        {semConexao && (
          <CartaoAtencao
            icone="logo-whatsapp"
            tom="ambar"
            titulo="WhatsApp da plataforma desconectado"
            texto="Conecte um número para cobrar e enviar campanhas pelo APP."
            aoTocar={() => irPara({ aba: 'mais', abrir: 'whatsapp' })}
          />
        )}
        {dashboard && repasses > 0 && (
          <CartaoAtencao
            icone="wallet-outline"
            tom="violeta"
            titulo="Repasses aguardando pagamento"
            texto={textoRepasses(dashboard)}
            aoTocar={() => irPara({ aba: 'comercial', sub: 'repasses' })}
          />
        )}
      </Pilha>
    </>
  );
}

/** Only a summary that came can say that nobody is late. */
function Atrasos() {
  const { resumoInadimplencia: resumo, recarregarResumo, irPara } = useDono();
  // Changes the wording after a retry that ended without a summary. It is set after the await, so
  // a reload that throws leaves the first invitation in place.
  const [tentou, setTentou] = useState(false);
  // The second value is true while the reload runs and drives both the "Carregando..." text and
  // the spinner. A successful reload fills resumo in the context, and the next render leaves this
  // branch by itself.
  const [tentar, tentando] = useAcaoUnica(async () => {
    await recarregarResumo();
    setTentou(true);
  });
  // Missing and zero must stay apart: without this branch a failed load would fall through to the
  // green card and claim that everybody has paid.
  if (!resumo) {
    // One line each: nothing below moves.
    const convite = tentou ? 'Ainda não carregou. Toque de novo.' : 'Toque para tentar novamente.';
    return (
      <CartaoAtencao
        icone="cloud-offline-outline"
        tom="cinza"
        titulo="Inadimplência não carregada"
        texto={tentando ? 'Carregando...' : convite}
        ocupado={tentando}
        aoTocar={() => void tentar()}
      />
    );
  }
  // Read after the guard above, so a zero here comes from a summary that did arrive.
  const total = numeroSeguro(resumo.total);
  if (!total) {
    // Has no aoTocar, so it is drawn as a plain view with neither chevron nor press.
    return (
      <CartaoAtencao
        icone="shield-checkmark"
        tom="verde"
        titulo="Nenhuma empresa inadimplente"
        texto="Todas as mensalidades estão em dia."
      />
    );
  }
  // Zero drops the whole suffix. With 2, the text ends in " · 2 sem WhatsApp", whose no-break
  // spaces keep the number and its words on one line.
  const semWhatsapp = numeroSeguro(resumo.sem_whatsapp);
  return (
    <CartaoAtencao
      icone="alert-circle"
      tom="vermelho"
      titulo={contar(total, 'empresa inadimplente', 'empresas inadimplentes')}
      texto={`${formatarMoeda(numeroSeguro(resumo.valor_em_atraso))} em atraso${
        semWhatsapp ? ` · ${semWhatsapp}\u00a0sem\u00a0WhatsApp` : ''
      }`}
      tecla="Cobrar"
      aoTocar={() => irPara({ aba: 'cobrar', sub: 'inadimplentes' })}
    />
  );
}

interface Props {
  icone: NomeIcone;
  tom: Tom;
  titulo: string;
  /**
   * Also read aloud as part of the card's label, so it has to make sense without the icon or
   * colour.
   */
  texto: string;
  /** The one thing to press. The whole card takes the tap. */
  tecla?: string;
  /**
   * Leaving it out makes the card static. A card with a tecla needs it too, since the key is only
   * drawn and has no press of its own.
   */
  aoTocar?: () => void;
  /**
   * Swaps the chevron for a spinner, which shows only on a card that has aoTocar and no tecla.
   */
  ocupado?: boolean;
}

function CartaoAtencao({ icone, tom, titulo, texto, tecla, aoTocar, ocupado }: Props) {
  // Order matters here: the coloured strip is painted first and the face over it, which leaves
  // just the strip's lower edge in sight.
  const conteudo = (
    <>
      <View style={[estilos.aro, { backgroundColor: tons[tom].forte }]} />
      <View style={estilos.face}>
        <Petala icone={icone} fundo={tons[tom].fundo} cor={tons[tom].texto} tamanhoIcone={23} />
        <View style={estilos.textos}>
          <Texto papel="tituloCartao" palavrasInteiras>
            {titulo}
          </Texto>
          <Texto papel="apoio">{texto}</Texto>
        </View>
        {tecla ? (
          <View style={estilos.tecla}>
            <Texto papel="rotulo" cor={cores.branco}>
              {tecla}
            </Texto>
            <Icone nome="chevron-forward" tamanho={18} cor={cores.branco} />
          </View>
        ) : (
          aoTocar &&
          (ocupado ? (
            <Rodinha tamanho={20} />
          ) : (
            <Icone nome="chevron-forward" tamanho={20} cor={cores.sutil} />
          ))
        )}
      </View>
    </>
  );
  if (!aoTocar) return <View style={estilos.cartao}>{conteudo}</View>;
  // One label speaks for the whole card. The filter drops an absent tecla, so the label doesn't
  // end in a stray separator.
  return (
    <Toque
      rotulo={[titulo, texto, tecla].filter(Boolean).join('. ')}
      ocupado={ocupado}
      onPress={aoTocar}
      style={estilos.cartao}
    >
      {conteudo}
    </Toque>
  );
}

/**
 * The 3 points of bottom padding in cartao are what uncovers the strip under the face. That is
 * also why the face has no bottom border.
 */
const estilos = StyleSheet.create({
  cartao: { paddingBottom: 3, borderRadius: raios.cartao },
  aro: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 44, borderRadius: raios.cartao },
  face: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    paddingRight: 11,
    backgroundColor: cores.cartao,
    borderWidth: 1,
    borderBottomWidth: 0,
    borderColor: cores.linha,
    borderRadius: raios.cartao,
  },
  textos: { flex: 1, minWidth: 0, gap: 1 },
  tecla: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingLeft: 14,
    paddingRight: 8,
    backgroundColor: cores.marinho,
    ...petala(42, 'baixoEsquerda'),
  },
});

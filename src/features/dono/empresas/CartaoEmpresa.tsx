/*
 * Draws one company of the list as a card that can be tapped: logo, name and slug on top, the
 * subscription state as a label, and three figures below. One status lookup feeds both that label
 * and the text handed to the card as its rotulo. The raw status also decides which date the card
 * shows, and a tap gives only the id back to the parent.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { formatarData } from '@/lib/datas';
import { formatarMoeda } from '@/lib/dinheiro';
import { numeroSeguro } from '@/lib/valores';
import type { EmpresaDono } from '@/services/dono/empresas';
import { Cartao } from '@/ui/pagina/Cartao';
import { Etiqueta } from '@/ui/pagina/Etiqueta';
import { Texto } from '@/ui/Texto';

import { LogoEmpresa } from '../LogoEmpresa';
import { Numeros } from '../Numeros';
import { statusAssinatura } from '../statusAssinatura';

interface Props {
  empresa: EmpresaDono;
  aoAbrir: (id: number) => void;
}

/**
 * With memo the card is drawn again only when empresa or aoAbrir changes by reference, so a parent
 * that passes a new function each time loses the saving.
 */
export const CartaoEmpresa = memo(function CartaoEmpresa({ empresa, aoAbrir }: Props) {
  const { id, nome, slug, logo_url, assinatura_status, parceiro_nome } = empresa;
  const situacao = statusAssinatura(assinatura_status);
  // A monthly fee of 0 is falsy further down, so it shows as a dash and not as a zero amount.
  const valor = numeroSeguro(empresa.valor_cliente_final);
  // Compared in lower case, so 'TRIAL' counts too, and a null status becomes an empty text that
  // doesn't match.
  const emTeste = String(assinatura_status ?? '').toLowerCase() === 'trial';
  const data = formatarData(emTeste ? empresa.trial_fim : empresa.proxima_cobranca_em, { ilegivel: '—' });
  return (
    <Cartao
      elevado
      rotulo={[nome, situacao.rotulo, parceiro_nome].filter(Boolean).join(', ')}
      aoTocar={() => aoAbrir(id)}
    >
      <View style={estilos.linha}>
        <LogoEmpresa nome={nome} url={logo_url} />
        <View style={estilos.textos}>
          <Texto papel="nome" linhas={1}>
            {nome}
          </Texto>
          <Texto papel="apoio" linhas={1}>
            /{slug}
          </Texto>
        </View>
        <Etiqueta texto={situacao.rotulo} tom={situacao.tom} />
      </View>
      <Numeros
        itens={[
          { rotulo: 'Mensalidade', valor: valor ? formatarMoeda(valor) : '—' },
          { rotulo: emTeste ? 'Fim do trial' : 'Próx. cobrança', valor: data },
          { rotulo: 'Origem', valor: parceiro_nome || 'Direta' },
        ]}
      />
    </Cartao>
  );
});

const estilos = StyleSheet.create({
  linha: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  textos: { flex: 1, minWidth: 0 },
});

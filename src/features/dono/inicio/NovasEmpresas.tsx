/*
 * Draws a heading with a count and a single card of tappable rows, one for each company it is
 * given. Choosing, sorting and cutting the list happen beforehand in novasEmpresas, and a tap only
 * hands the company's id back through aoAbrir. There is no view for an empty list, as InicioAba
 * mounts this only when there is at least one company.
 */
import { StyleSheet, View } from 'react-native';

import { formatarData } from '@/lib/datas';
import type { EmpresaDono } from '@/services/dono/empresas';
import { Cartao } from '@/ui/pagina/Cartao';
import { Icone } from '@/ui/Icone';
import { Pilha } from '@/ui/pagina/Pilha';
import { Pilula } from '@/ui/pagina/Pilula';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { TituloSecao } from '@/ui/pagina/TituloSecao';
import { Toque } from '@/ui/teclas/Toque';

import { LogoEmpresa } from '../LogoEmpresa';

interface Props {
  /**
   * Shown in the order given. The pill counts this list, so after the cut in novasEmpresas it
   * reads 5 at most.
   */
  empresas: readonly EmpresaDono[];
  aoAbrir: (id: number) => void;
}

export function NovasEmpresas({ empresas, aoAbrir }: Props) {
  return (
    <>
      <TituloSecao
        titulo="Novas empresas"
        apoio="Cadastradas nos últimos 7 dias."
        aoLado={<Pilula texto={String(empresas.length)} tom="verde" style={estilos.quantas} />}
      />
      <Pilha>
        <Cartao elevado style={estilos.cartao}>
          {empresas.map(({ id, nome, logo_url, parceiro_nome, criado_em }, i) => {
            // Built once for both the visible line and the spoken label, so the two can't drift
            // apart. With || an empty partner name counts as a direct sale just as null does.
            const origem = `Parceiro: ${parceiro_nome || 'Venda direta'} · ${formatarData(criado_em)}`;
            // The label needs nome ?? '' because a null inside a template string would be read out
            // as the word "null".
            return (
              <Toque
                key={id}
                rotulo={`${nome ?? ''}, ${origem}`}
                onPress={() => aoAbrir(id)}
                style={[estilos.linha, i > 0 && estilos.comLinha]}
              >
                <LogoEmpresa nome={nome} url={logo_url} tamanho={36} />
                <View style={estilos.textos}>
                  <Texto papel="rotulo" peso={700} linhas={1} style={estilos.nome}>
                    {nome}
                  </Texto>
                  <Texto papel="apoio" linhas={1}>
                    {origem}
                  </Texto>
                </View>
                <Icone nome="chevron-forward" tamanho={18} cor={cores.sutil} />
              </Toque>
            );
          })}
        </Cartao>
      </Pilha>
    </>
  );
}

const estilos = StyleSheet.create({
  // Beside both lines of the heading.
  quantas: { marginBottom: -18 },
  cartao: { paddingVertical: 2, paddingHorizontal: 13 },
  linha: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 12 },
  comLinha: { borderTopWidth: 1, borderColor: cores.esqueleto },
  textos: { flex: 1, minWidth: 0 },
  nome: { lineHeight: 18 },
});

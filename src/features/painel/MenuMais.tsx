/*
 * Shows the sheet with the shortcuts that have no place in the bottom bar, followed by a row to
 * sign out. For each shortcut of atalhosMais the count is taken from the badge sources, and Linha
 * turns it into a badge text, a subtitle and a spoken label. The component holds no state:
 * visibility and every action come from the parent through its props.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { ContagemNoCanto } from '@/ui/base/ContagemNoCanto';
import { Folha } from '@/ui/janelas/Folha';
import { Icone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { Pilula } from '@/ui/pagina/Pilula';
import { Tecla } from '@/ui/teclas/Tecla';
import { cores, raios, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { atalhosMais, quantidadeBadgeAtalho, textoBadge, type AtalhoMenu, type FontesBadges } from './menu';

/**
 * aoAbrir receives the route of the touched shortcut. Neither it nor aoSair is paired with
 * aoFechar here, so closing the sheet after a choice is up to the parent.
 */
type Props = {
  visivel: boolean;
  fontes: FontesBadges;
  aoFechar: () => void;
  aoAbrir: (rota: string) => void;
  aoSair: () => void;
};

export function MenuMais({ visivel, fontes, aoFechar, aoAbrir, aoSair }: Props) {
  // The sheet's own scrolling is switched off because the list has a ScrollView of its own, which
  // keeps the title and the close button in place while the rows move.
  return (
    <Folha rotulo="Mais opções" visivel={visivel} aoFechar={aoFechar} rolavel={false}>
      <View style={estilos.cabeca}>
        <View style={estilos.textos}>
          <Texto papel="sobretitulo">Menu</Texto>
          <Texto papel="tituloSecao" titulo>
            Mais opções
          </Texto>
        </View>
        <Tecla rotulo="Fechar menu" icone="close" canto="baixoEsquerda" aoTocar={aoFechar} />
      </View>
      <ScrollView style={estilos.rolagem} contentContainerStyle={estilos.lista}>
        {atalhosMais.map((atalho) => (
          <Linha
            key={atalho.titulo}
            atalho={atalho}
            quantidade={quantidadeBadgeAtalho(atalho, fontes)}
            aoTocar={() => aoAbrir(atalho.rota)}
          />
        ))}
        <Toque rotulo="Sair, Encerrar sessão" onPress={aoSair} style={estilos.linha}>
          <Petala icone="log-out-outline" fundo={tons.vermelho.fundo} cor={tons.vermelho.forte} />
          <View style={estilos.textos}>
            <Texto papel="nome">Sair</Texto>
            <Texto papel="apoio" linhas={1}>
              Encerrar sessão
            </Texto>
          </View>
          <Icone nome="chevron-forward" tamanho={18} cor="#fca5a5" />
        </Toque>
      </ScrollView>
    </Folha>
  );
}

type LinhaProps = { atalho: AtalhoMenu; quantidade: number; aoTocar: () => void };

/**
 * One shortcut as a touchable row. The label read aloud repeats title, subtitle and badge, as in
 * "Lista de espera, Fila e encaixes automáticos, 3", so a change to what the row shows must be
 * made there too.
 */
function Linha({ atalho, quantidade, aoTocar }: LinhaProps) {
  const badge = textoBadge(quantidade);
  // The pending text needs both a badge and an ondePendente. With 3 waiting, "Configurações" shows
  // where to find the reviews, and with 0 its usual subtitle; "Produtos" would keep its subtitle
  // at any count, having no such text.
  const subtitulo = (badge && atalho.ondePendente) || atalho.subtitulo;
  // The help entry is recognised by its exact title, so renaming it in the menu would silently
  // give it the look of the other rows. Those append "18" to the colour as an alpha of about 9%,
  // which works only while cor is a six-digit hex value.
  const ajuda = atalho.titulo === 'Suporte';
  return (
    <Toque
      rotulo={`${atalho.titulo}, ${subtitulo}${badge ? `, ${badge}` : ''}`}
      onPress={aoTocar}
      style={[estilos.linha, ajuda && estilos.ajuda]}
    >
      <View>
        <Petala
          icone={atalho.icone}
          tamanhoIcone={ajuda ? 25 : 22}
          fundo={ajuda ? atalho.cor : `${atalho.cor}18`}
          cor={ajuda ? cores.branco : atalho.cor}
        />
        {badge ? <ContagemNoCanto texto={badge} /> : null}
      </View>
      <View style={estilos.textos}>
        <Texto papel="nome" linhas={1} cor={ajuda ? tons.vermelho.texto : undefined}>
          {atalho.titulo}
        </Texto>
        <Texto papel="apoio" linhas={2} cor={ajuda ? tons.vermelho.texto : undefined}>
          {subtitulo}
        </Texto>
      </View>
      {ajuda ? (
        <Pilula tom="vermelho" texto="Ajuda" />
      ) : (
        <Icone nome="chevron-forward" tamanho={18} cor={cores.sutil} />
      )}
    </Toque>
  );
}

/**
 * The negative margin of rolagem and the padding of lista must stay equal: 12 out and 12 back in
 * keep the rows in line with the header. Without flexShrink the list could not give way on a low
 * screen.
 */
const estilos = StyleSheet.create({
  cabeca: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 10, paddingBottom: 6 },
  textos: { flex: 1, minWidth: 0 },
  // As wide as the sheet, so that the glow behind the help entry isn't cut off.
  rolagem: { flexGrow: 0, flexShrink: 1, maxHeight: 560, marginHorizontal: -12 },
  lista: { paddingHorizontal: 12 },
  linha: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: raios.indicador,
  },
  ajuda: {
    backgroundColor: tons.vermelho.palido,
    marginVertical: 3,
    boxShadow: '0px 4px 14px rgba(220, 38, 38, 0.14)',
  },
});

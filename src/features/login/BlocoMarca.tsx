/*
 * Draws the brand row at the top of the login form: the logo with its name and, when there is
 * room, a gradient bar beside three short words. The compact form shrinks the logo from 60 to 40
 * and drops the bar and the words; FormularioLogin asks for it while the keyboard is open.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { Marca } from '@/ui/desenhos/Marca';
import { cores, gradienteMarca } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

export function BlocoMarca({ compacto }: { compacto: boolean }) {
  return (
    <View style={estilos.bloco}>
      <Marca altura={compacto ? 40 : 60} comNome />
      {!compacto && (
        <View style={estilos.lema}>
          <LinearGradient colors={gradienteMarca} style={estilos.barra} />
          <View>
            {['Organize.', 'Planeje.', 'Realize.'].map((palavra) => (
              <Texto key={palavra} papel="sobretitulo" cor={cores.apoio} style={estilos.palavra}>
                {palavra}
              </Texto>
            ))}
          </View>
        </View>
      )}
    </View>
  );
}

const estilos = StyleSheet.create({
  bloco: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  lema: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  barra: { width: 4, height: 44, borderRadius: 2 },
  palavra: { letterSpacing: 0.9 },
});

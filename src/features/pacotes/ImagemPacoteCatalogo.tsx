import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icone } from '@/ui/Icone';
import { Imagem } from '@/ui/Imagem';
import { cores, petala } from '@/ui/tema';

interface Props {
  foto?: string | null;
  /** The company's, for a package without a picture of its own. */
  logo: string;
  tamanho?: number;
}

/** A package's picture, else the company's logo, else an icon. */
export function ImagemPacoteCatalogo({ foto, logo, tamanho = 104 }: Props) {
  const [quebradas, setQuebradas] = useState<readonly string[]>([]);
  const daEmpresa = logo.trim();
  const fontes = [foto?.trim() ?? '', daEmpresa].filter(Boolean);
  const inteira = fontes.findIndex((url) => !quebradas.includes(url));
  // Those that didn't load are still asked for, above the one that shows.
  const pedidas = inteira < 0 ? fontes : fontes.slice(0, inteira + 1);
  return (
    <View
      style={[
        {
          width: tamanho,
          height: tamanho,
          overflow: 'hidden',
          alignItems: 'center',
          justifyContent: 'center',
          backgroundColor: cores.proximoPasso,
        },
        petala(tamanho),
      ]}
    >
      {inteira < 0 && <Icone nome="image-outline" tamanho={Math.round(tamanho * 0.4)} cor={cores.destaque} />}
      {pedidas.map((url) => (
        <Imagem
          key={url}
          source={url}
          contentFit={url === daEmpresa ? 'contain' : 'cover'}
          transition={120}
          onError={() => setQuebradas((antes) => [...antes.filter((outra) => outra !== url), url])}
          onLoad={() => setQuebradas((antes) => antes.filter((outra) => outra !== url))}
          style={StyleSheet.absoluteFill}
        />
      ))}
    </View>
  );
}

import { useState } from 'react';
import { View } from 'react-native';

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
  const fonte = [foto?.trim() ?? '', daEmpresa].find((url) => url && !quebradas.includes(url));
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
      {fonte ? (
        <Imagem
          source={fonte}
          recyclingKey={fonte}
          contentFit={fonte === daEmpresa ? 'contain' : 'cover'}
          transition={120}
          onError={() => setQuebradas((antes) => [...antes, fonte])}
          style={{ width: tamanho, height: tamanho }}
        />
      ) : (
        <Icone nome="image-outline" tamanho={Math.round(tamanho * 0.4)} cor={cores.destaque} />
      )}
    </View>
  );
}

/*
 * Fills the partner hero with name and status and puts three keys in it: support, payment data and
 * sign out. It loads nothing itself, so it can be drawn as soon as there is a name and a status to
 * show.
 */
import { router } from 'expo-router';
import { View } from 'react-native';

import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { sair } from '@/services/sessao/sair';
import { Tecla } from '@/ui/teclas/Tecla';
import { cores } from '@/ui/tema';

import { HeroParceiro } from '../HeroParceiro';

interface Props {
  nome: string;
  status: string;
  /**
   * Left out while there is nothing to edit: the payment key is then disabled and has no handler,
   * while support and sign out keep working.
   */
  pix?: { abrir: () => void; abrindo: boolean };
}

/** Who is signed in, and the keys that are there even when nothing else could be read. */
export function HeroInicio({ nome, status, pix }: Props) {
  // saindo marks the sign-out key as busy while sair is under way.
  const [sairUmaVez, saindo] = useAcaoUnica(sair);
  // The look shared by the three keys. The const assertion keeps the corner as a literal type when
  // it is spread into them.
  const tecla = { canto: 'baixoEsquerda', fundo: cores.cartao } as const;
  return (
    <HeroParceiro
      selo="Central de parceiros"
      iconeSelo="people"
      titulo={nome}
      status={status}
      iconeStatus="shield-checkmark"
      corStatus={cores.ligadoSobreMarinho}
      teclas={
        <View style={{ flexDirection: 'row', gap: 4 }}>
          <Tecla
            {...tecla}
            rotulo="Abrir suporte"
            icone="headset-outline"
            aoTocar={() => router.navigate('/parceiro-suporte')}
          />
          <Tecla
            {...tecla}
            rotulo="Configurar dados de pagamento"
            icone="card-outline"
            desabilitado={!pix}
            ocupado={pix?.abrindo}
            aoTocar={pix?.abrir}
          />
          <Tecla
            {...tecla}
            rotulo="Sair"
            icone="log-out-outline"
            ocupado={saindo}
            aoTocar={() => void sairUmaVez()}
          />
        </View>
      }
    />
  );
}

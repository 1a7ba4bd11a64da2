import { Campo } from '@/ui/Campo';
import { Cartao } from '@/ui/Cartao';
import { Depois } from '@/ui/Depois';

import { CartaoLembretes } from '../lembretes/CartaoLembretes';
import type { PropsSecao } from '../secao';
import { CartaoTopo } from '../topo/CartaoTopo';
import { Cores } from './Cores';
import { Imagens } from './Imagens';
import { Palco } from './Palco';
import { Pix } from './Pix';
import { Preferencias } from './Preferencias';

/** What clients see when they book, and by which rules they do. */
export function SecaoMarca({ config }: PropsSecao) {
  const { dados, mudar } = config.empresa.registro;
  if (!dados) return null;
  return (
    <>
      <Palco config={config} />
      <Imagens config={config} />
      <CartaoTopo config={config} />
      <Depois>
        <Cores config={config} />
        <Cartao titulo="Mensagem inicial">
          <Campo
            rotulo="Texto de boas-vindas"
            dica="Ex.: Agende seu horário com nossa equipe."
            multilinha
            valor={dados.texto_boas_vindas}
            aoMudar={(texto_boas_vindas) => mudar({ texto_boas_vindas })}
          />
        </Cartao>
        <Preferencias config={config} />
        <CartaoLembretes config={config} />
        <Pix config={config} />
      </Depois>
    </>
  );
}

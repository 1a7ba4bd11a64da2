/*
 * Puts the section together: the preview first, then the cards that edit what it shows and the
 * rules of booking. An edit goes through registro.mudar into the record that they share, and the
 * preview follows it, while a card wrapped in deCampos isn't redrawn by its parent unless one of
 * its listed fields changed.
 */
import { Campo } from '@/ui/campos/Campo';
import { Cartao } from '@/ui/pagina/Cartao';
import { Depois } from '@/ui/pagina/Depois';

import { CartaoLembretes } from '../lembretes/CartaoLembretes';
import type { PropsSecao } from '../useConfiguracoes';
import { TopoDiduramentoConfig } from '../topo/TopoDiduramentoConfig';
import { Cores } from './Cores';
import { deCampos } from './deCampos';
import { Imagens } from './Imagens';
import { Palco } from './Palco';
import { Pix } from './Pix';
import { Preferencias } from './Preferencias';

/**
 * Wrapped once, outside the component: wrapped during a render, it would be a new component type
 * each time and lose its state.
 */
const CartaoImagens = deCampos(Imagens, ['logo_url', 'capa_url']);
const CartaoCores = deCampos(Cores, ['cor_primaria', 'cor_secundaria']);
/**
 * The list must name each field of the record that the card shows: one left out could keep its old
 * value on screen after an edit.
 */
const CartaoPreferencias = deCampos(Preferencias, [
  'mostrar_preco_cliente',
  'mostrar_profissional_cliente',
  'marketplace_ativo',
  'intervalo_minutos',
]);
const CartaoPix = deCampos(Pix, [
  'recebimento_sinal_ativo',
  'pix_tipo_chave',
  'pix_chave',
  'pix_favorecido',
  'pix_banco',
  'pix_instrucoes',
]);

/** What clients see when they book, and by which rules they do. */
export function SecaoMarca({ config }: PropsSecao) {
  const { dados, mudar } = config.empresa.registro;
  if (!dados) return null;
  return (
    <>
      <Palco config={config} />
      <CartaoImagens config={config} />
      <TopoDiduramentoConfig config={config} />
      <Depois>
        <CartaoCores config={config} />
        <Cartao titulo="Mensagem inicial">
          <Campo
            rotulo="Texto de boas-vindas"
            dica="Ex.: Agende seu horário com nossa equipe."
            multilinha
            valor={dados.texto_boas_vindas}
            aoMudar={(texto_boas_vindas) => mudar({ texto_boas_vindas })}
          />
        </Cartao>
        <CartaoPreferencias config={config} />
        <CartaoLembretes registro={config.lembretes} />
        <CartaoPix config={config} />
      </Depois>
    </>
  );
}

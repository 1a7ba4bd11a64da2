/*
 * Puts the card section together: heading, explanation, a warning while the server's migration is
 * pending, then the debit and credit cards. Data and changes both go through `config.cartoes`, so
 * the two cards edit one shared value.
 */
import { CabecaPetala } from '@/ui/pagina/CabecaPetala';
import { Cartao } from '@/ui/pagina/Cartao';
import { Nota } from '@/ui/pagina/Nota';
import { Texto } from '@/ui/Texto';

import type { PropsSecao } from '../useConfiguracoes';
import { CartaoCredito } from './CartaoCredito';
import { CartaoDebito } from './CartaoDebito';

/** What the card machine keeps, who bears it, and when the money comes. */
export function SecaoCartoes({ config }: PropsSecao) {
  const { dados, mudar } = config.cartoes;
  // Without data nothing is drawn, so the cards below can count on a complete `Cartoes`.
  if (!dados) return null;
  // Each card gets its own open or closed pair from `config.avancadas`. The pending migration only
  // adds the warning; the cards are drawn just the same.
  return (
    <>
      <CabecaPetala
        icone="card-outline"
        tom="violeta"
        sobretitulo="Recebimentos"
        titulo="Cartões e taxas"
        apoio="Use as mesmas regras do WEB para estimar quanto cobrar e quando o dinheiro entra no caixa."
      />
      <Cartao>
        <Texto papel="apoio">
          Se deixar a taxa em 0%, a QAV não altera o valor. A QAV não processa o pagamento: ela apenas calcula
          uma estimativa para apoiar a operação e o Financeiro.
        </Texto>
      </Cartao>
      {dados.migracaoPendente && (
        <Nota
          tipo="warning"
          texto="A migration de cartões ainda não está disponível no servidor. As regras atuais continuam sem alteração até ela ser aplicada."
        />
      )}
      <CartaoDebito cartoes={dados} aoMudar={mudar} avancadas={config.avancadas.debito} />
      <CartaoCredito cartoes={dados} aoMudar={mudar} avancadas={config.avancadas.credito} />
    </>
  );
}

/*
 * Edits three switches and the interval between bookings, straight in the company's record. The
 * card keeps no state of its own: it shows what dados holds and hands mudar the one field that
 * changed. Nothing is drawn until the record is there.
 */
import { Cartao } from '@/ui/pagina/Cartao';
import { Chips } from '@/ui/escolhas/Chips';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { Texto } from '@/ui/Texto';

import type { PropsSecao } from '../useConfiguracoes';
import { INTERVALOS } from '../tabelas';

/**
 * Used with both signs: the chip row is pulled out by 14 on either side and is told the same 14 as
 * margem, so the two must stay equal.
 */
const MARGEM = 14;

/** What clients see and choose when they book. */
export function Preferencias({ config }: PropsSecao) {
  // The interval is text in the record but a number among the chips: "30" is read as 30 to find
  // the chosen one, and a tapped 30 is stored as "30".
  const { dados, mudar } = config.empresa.registro;
  if (!dados) return null;
  return (
    <Cartao titulo="Preferências do cliente" style={{ gap: 8 }}>
      <LinhaInterruptor
        titulo="Mostrar preços"
        apoio="Exibe valores no agendamento e no resumo."
        ligado={dados.mostrar_preco_cliente}
        aoMudar={(mostrar_preco_cliente) => mudar({ mostrar_preco_cliente })}
      />
      <LinhaInterruptor
        titulo="Escolher profissional"
        apoio="Permite que o cliente escolha quem irá atender."
        ligado={dados.mostrar_profissional_cliente}
        aoMudar={(mostrar_profissional_cliente) => mudar({ mostrar_profissional_cliente })}
      />
      <LinhaInterruptor
        titulo="Exibir no Marketplace"
        apoio="Deixa sua empresa disponível na busca do app cliente."
        ligado={dados.marketplace_ativo}
        aoMudar={(marketplace_ativo) => mudar({ marketplace_ativo })}
      />
      <Texto papel="subrotulo" style={{ marginTop: 4 }}>
        Intervalo entre horários
      </Texto>
      <Chips
        opcoes={INTERVALOS.map((minutos) => ({ valor: minutos, texto: `${minutos} min` }))}
        escolhido={Number(dados.intervalo_minutos)}
        aoEscolher={(minutos) => mudar({ intervalo_minutos: String(minutos) })}
        margem={MARGEM}
        style={{ marginHorizontal: -MARGEM, marginTop: 2 }}
      />
    </Cartao>
  );
}

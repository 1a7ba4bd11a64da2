/*
 * Draws the fields of a stock purchase: supplier, date, way to pay and note, with the total beside
 * the date. The values live in the parent: each field reads from `compra` and sends its edit up
 * through `aoMudar`, and the new value comes back with the next render. The date can be typed or
 * picked from the calendar, and both ways end in the same text.
 */
import { View } from 'react-native';

import { GradeFormas } from '@/components/pagamento/GradeFormas';
import { escolherData } from '@/lib/device/seletorData';
import { formatarMoeda } from '@/lib/dinheiro';
import { useMexer } from '@/ui/base/janelas';
import { Campo } from '@/ui/campos/Campo';
import { Figura } from '@/ui/pagina/Figura';
import { Icone } from '@/ui/Icone';
import { LadoALado } from '@/ui/pagina/LadoALado';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { DATA_INVALIDA, lerDataCompra, type Compra } from './compra';
import { FORMAS_PAGAMENTO_PRODUTO, type FormaProduto } from './vendas';

interface Props {
  compra: Compra;
  /**
   * Receives just the field that changed, such as `{ fornecedor }`. The parent must merge it into
   * the purchase, or the other fields are lost.
   */
  aoMudar: (campos: Partial<Compra>) => void;
  /**
   * Worked out by the parent and only shown here.
   */
  total: number;
  rotuloTotal: string;
  rotuloObservacao: string;
  dicaObservacao: string;
  /** In place of the ways to pay, where no money moves. */
  semPagamento?: string;
}

/** From whom, when and how stock was bought. */
export function CamposCompra({
  compra,
  aoMudar,
  total,
  rotuloTotal,
  rotuloObservacao,
  dicaObservacao,
  semPagamento,
}: Props) {
  return (
    <View style={{ gap: 8 }}>
      <Campo
        rotulo="Fornecedor"
        dica="Opcional"
        valor={compra.fornecedor}
        aoMudar={(fornecedor) => aoMudar({ fornecedor })}
      />
      <LadoALado>
        <DataCompra valor={compra.data} aoMudar={(data) => aoMudar({ data })} />
        <Figura rotulo={rotuloTotal} valor={formatarMoeda(total)} style={{ minWidth: 110, height: 60 }} />
      </LadoALado>
      {semPagamento ? (
        <Texto papel="apoio">{semPagamento}</Texto>
      ) : (
        <View style={{ gap: 6 }}>
          <Texto papel="rotulo">Forma de pagamento da compra</Texto>
          <GradeFormas
            formas={FORMAS_PAGAMENTO_PRODUTO}
            escolhido={compra.forma}
            aoEscolher={(forma) => aoMudar({ forma: forma as FormaProduto })}
          />
        </View>
      )}
      <Campo
        rotulo={rotuloObservacao}
        dica={dicaObservacao}
        multilinha
        valor={compra.observacao}
        aoMudar={(observacao) => aoMudar({ observacao })}
      />
    </View>
  );
}

/** Typed, or picked from the calendar. */
function DataCompra({ valor, aoMudar }: { valor: string; aoMudar: (data: string) => void }) {
  const mexer = useMexer();
  async function escolher() {
    // Text that can't be read as a date becomes `undefined`, so the calendar opens without a
    // starting day instead of failing.
    const dia = await escolherData({ valor: lerDataCompra(valor) ?? undefined });
    // Without a chosen day, the text already typed stays as it is.
    if (!dia) return;
    mexer();
    aoMudar(dia);
  }
  // Typed text goes up even while it is invalid, so a date can be written digit by digit. The
  // error isn't stored: it is worked out from the text on each render and goes away once
  // `lerDataCompra` accepts it.
  return (
    <Campo
      nome="data"
      rotulo="Data da compra"
      dica="AAAA-MM-DD"
      keyboardType="numeric"
      valor={valor}
      aoMudar={aoMudar}
      erro={lerDataCompra(valor) ? null : DATA_INVALIDA.mensagem}
      depois={
        <Toque rotulo="Abrir calendário" onPress={() => void escolher()} style={CALENDARIO}>
          <Icone nome="calendar-outline" tamanho={20} cor={cores.destaque} />
        </Toque>
      }
      style={{ flex: 1.4, minWidth: 172 }}
    />
  );
}

/**
 * The negative margin moves the key 12 points to the right without making its 44-point touch area
 * smaller.
 */
const CALENDARIO = {
  width: 44,
  height: 44,
  marginRight: -12,
  alignItems: 'center',
  justifyContent: 'center',
} as const;

/*
 * The gift part of the reward form, in one of two shapes chosen by brindeTipo: a free description,
 * or stock products with a quantity and a note. It keeps no state of its own. Each edit is a
 * function from the old draft to the new one, given to aplicar, which the form's owner supplies.
 */
import { Campo } from '@/ui/campos/Campo';
import { CampoNumero } from '@/ui/campos/CampoNumero';
import { Cartao } from '@/ui/pagina/Cartao';
import { Segmentos } from '@/ui/escolhas/Segmentos';

import { EscolhaProdutos } from './EscolhaItens';
import { selecionarTipoBrinde, type PropsBeneficio } from './rascunhoRecompensa';

/**
 * The const assertion keeps each valor a literal type instead of a plain string, so it can be
 * matched against the draft's brindeTipo.
 */
const TIPOS = [
  { valor: 'personalizado', texto: 'Personalizado', icone: 'gift-outline' },
  { valor: 'produto', texto: 'Produto', icone: 'cube-outline' },
] as const;

/** What a gift is: something described, or a product of the stock. */
export function Brinde(partes: PropsBeneficio) {
  const { rascunho, aplicar } = partes;
  const doEstoque = rascunho.brindeTipo === 'produto';
  // Shared by both shapes: the required description of a described gift and the optional note of a
  // product gift are one draft field, brindeDescricao. A change to how it is written or cleared
  // therefore touches both, though only the required one is given a nome.
  const descrever = (brindeDescricao: string) => aplicar((r) => ({ ...r, brindeDescricao }));
  return (
    <>
      <Cartao titulo="Tipo de brinde *" style={{ gap: 10 }}>
        <Segmentos
          opcoes={TIPOS}
          escolhido={rascunho.brindeTipo}
          aoEscolher={(tipo) => aplicar((r) => selecionarTipoBrinde(r, tipo))}
        />
        {!doEstoque && (
          <Campo
            multilinha
            nome="brindeDescricao"
            rotulo="Qual é o brinde? *"
            valor={rascunho.brindeDescricao}
            aoMudar={descrever}
            dica="Ex: Pomada modeladora + pente de madeira."
          />
        )}
      </Cartao>
      {doEstoque && (
        <>
          <Cartao titulo="Produtos elegíveis para o brinde *">
            <EscolhaProdutos
              {...partes}
              textoTodos="Permitir qualquer produto"
              nota="O cliente poderá usar este resgate em qualquer produto. Se houver mais de um elegível na venda, o benefício será aplicado ao produto de maior valor unitário."
              dicaBusca="Buscar produto por nome, categoria ou SKU"
            />
          </Cartao>
          <Cartao style={{ gap: 10 }}>
            <CampoNumero
              nome="quantidadeBeneficio"
              rotulo="Quantidade entregue *"
              valor={rascunho.quantidadeBeneficio}
              aoMudar={(quantidadeBeneficio) => aplicar((r) => ({ ...r, quantidadeBeneficio }))}
              dica="1"
            />
            <Campo
              multilinha
              rotulo="Observação do brinde"
              valor={rascunho.brindeDescricao}
              aoMudar={descrever}
              dica="Opcional. Ex: entregar embalagem especial."
            />
          </Cartao>
        </>
      )}
    </>
  );
}

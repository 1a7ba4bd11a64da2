/*
 * The discount part of the reward form: first the amount, as money or as a percentage, then the
 * services and products it covers. It holds no state, and each edit goes to aplicar as a function
 * of the latest draft. The two switches go through aplicarServicos and aplicarProdutos, and each
 * opens its own item choice only while it is on.
 */
import { CampoDinheiro } from '@/ui/campos/CampoDinheiro';
import { CampoNumero } from '@/ui/campos/CampoNumero';
import { Cartao } from '@/ui/pagina/Cartao';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';

import { EscolhaProdutos, EscolhaServicos } from './EscolhaItens';
import { aplicarProdutos, aplicarServicos, type PropsBeneficio } from './rascunhoRecompensa';

/** How much a discount takes off, and of what. */
export function Desconto(partes: PropsBeneficio) {
  // The whole of partes is kept as well, because the item choices below need the same draft and
  // the same aplicar.
  const { rascunho, aplicar } = partes;
  // Money and percentage are separate draft fields, so 30 typed as valor doesn't turn up as 30%
  // when the kind changes here. The part for services and products watches both switches joined by
  // "or": one of them on is enough to make its value true, and only with both off is it false.
  return (
    <>
      <Cartao>
        {rascunho.tipo === 'desconto_fixo' ? (
          <CampoDinheiro
            nome="valor"
            rotulo="Valor do desconto *"
            valor={rascunho.valor}
            aoMudar={(valor) => aplicar((r) => ({ ...r, valor }))}
            dica="30,00"
          />
        ) : (
          <CampoNumero
            decimal
            sufixo="%"
            nome="percentual"
            rotulo="Percentual do desconto *"
            valor={rascunho.percentual}
            aoMudar={(percentual) => aplicar((r) => ({ ...r, percentual }))}
            dica="20"
          />
        )}
      </Cartao>
      <ParteFormulario nome="aplicaServicos" valor={rascunho.aplicaServicos || rascunho.aplicaProdutos}>
        <Cartao titulo="Onde o desconto pode ser usado? *" style={{ gap: 8 }}>
          <LinhaInterruptor
            titulo="Serviços"
            apoio="Ative e escolha todos ou apenas alguns serviços."
            ligado={rascunho.aplicaServicos}
            aoMudar={(liga) => aplicar((r) => aplicarServicos(r, liga))}
          />
          {rascunho.aplicaServicos && (
            <EscolhaServicos {...partes} textoTodos="Aplicar em todos os serviços" />
          )}
          <LinhaInterruptor
            titulo="Produtos"
            apoio="Ative e escolha todos ou apenas alguns produtos."
            ligado={rascunho.aplicaProdutos}
            aoMudar={(liga) => aplicar((r) => aplicarProdutos(r, liga))}
          />
          {rascunho.aplicaProdutos && (
            <EscolhaProdutos
              {...partes}
              textoTodos="Aplicar em todos os produtos"
              nota="O desconto poderá ser usado em qualquer produto elegível."
              dicaBusca="Buscar produto"
            />
          )}
        </Cartao>
      </ParteFormulario>
    </>
  );
}

/*
 * Draws the step where services are added: those already stored on top, then one form for the
 * next. Inputs hand their change to mudar and read back from the shared rascunho, so neither
 * component here holds state. The save key runs salvarServico inside nivi.executar and is disabled
 * while nivi.ocupado. The names given to the fields ('nome', 'preco', 'minutos', 'categoria') are
 * the ones conferirServico reports in falta.campo, so the two must change together.
 */
import { View } from 'react-native';

import { mascaraMoeda } from '@/lib/dinheiro';
import { Botao } from '@/ui/teclas/Botao';
import { Campo } from '@/ui/campos/Campo';
import { CampoDinheiro } from '@/ui/campos/CampoDinheiro';
import { CampoNumero } from '@/ui/campos/CampoNumero';
import { Chip } from '@/ui/escolhas/Chips';
import { Icone } from '@/ui/Icone';
import { AosPoucos } from '@/ui/pagina/AosPoucos';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { itemEssencial } from '../etapas';
import { B, Fala } from '../Fala';
import { CATEGORIAS_SUGERIDAS, DURACOES_SERVICO, resumoServico, rotuloDuracao } from '../servico';
import type { Assistente } from '../useAssistente';
import type { useServico } from '../useFormularios';
import { ATE_A_LINHA, CartaoPasso, FilaChips, FotoOpcional, Rotulado } from './pecas';

interface Props {
  nivi: Assistente;
  /**
   * Taken from the hook's own return type, so a change in useServico shows up here as a type
   * error.
   */
  formulario: ReturnType<typeof useServico>;
  /**
   * True while a picture is being sent from whichever form. FotoOpcional then blocks its picker,
   * unless the picture under way is this one.
   */
  enviandoFoto: boolean;
}

export function Servico({ nivi, formulario, enviandoFoto }: Props) {
  const { rascunho, mudar, foto, salvarServico } = formulario;
  const { servicos } = nivi.status.dados;
  // Undefined when the status has no such item, which reads as not done. It changes the wording
  // alone; the list of services comes from the data itself.
  const feito = itemEssencial(nivi.status, 'servico')?.feito;
  // The duration lives in two places, and outraAtiva says which one counts. Tapping "Outra" sends
  // no new duracao, so with 60 chosen before, that chip must also test outraAtiva or two chips
  // would light up. Tapping a fixed duration clears the typed minutes as well, so that old digits
  // don't come back with "Outra".
  return (
    <>
      <Fala>
        {feito ? (
          'Ótimo, você já tem serviço cadastrado! ✅ Quer adicionar mais algum? Se não, é só continuar.'
        ) : (
          <>
            Agora o mais importante: <B>o que você oferece</B>. Cadastre pelo menos <B>1 serviço</B>, com
            preço e duração.
          </>
        )}
      </Fala>
      <CartaoPasso
        titulo={feito ? 'Seus serviços' : 'Primeiro serviço'}
        apoio="Descrição, promoção e sinal ficam na tela de Serviços."
      >
        <AosPoucos ateOFim itens={servicos}>
          {(servico) => (
            <View key={servico.id} style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
              <Icone nome="checkmark-circle" tamanho={20} cor={tons.verde.forte} />
              <Texto papel="corpo" cor={cores.apoioForte} style={{ flex: 1 }}>
                {resumoServico(servico)}
              </Texto>
            </View>
          )}
        </AosPoucos>
        <Categoria nivi={nivi} formulario={formulario} />
        <Campo
          nome="nome"
          rotulo="Nome do serviço"
          dica="Ex.: Corte feminino"
          valor={rascunho.nome}
          aoMudar={(nome) => mudar({ nome })}
          maxLength={120}
        />
        <CampoDinheiro
          nome="preco"
          rotulo="Preço (R$)"
          prefixo=""
          dica="0,00"
          keyboardType="number-pad"
          valor={rascunho.preco}
          aoMudar={(texto) => mudar({ preco: mascaraMoeda(texto) })}
        />
        <Rotulado rotulo="Duração">
          <FilaChips>
            {DURACOES_SERVICO.map((minutos) => (
              <Chip
                key={minutos}
                cheio
                texto={rotuloDuracao(minutos)}
                escolhido={!rascunho.outraAtiva && rascunho.duracao === minutos}
                aoTocar={() => mudar({ duracao: minutos, outraAtiva: false, duracaoOutra: '' })}
              />
            ))}
            <Chip
              cheio
              texto="Outra"
              escolhido={rascunho.outraAtiva}
              aoTocar={() => mudar({ outraAtiva: true })}
            />
          </FilaChips>
        </Rotulado>
        {rascunho.outraAtiva && (
          <CampoNumero
            nome="minutos"
            rotulo="Minutos"
            dica="Minutos"
            autoFocus
            maxDigitos={3}
            valor={rascunho.duracaoOutra}
            aoMudar={(duracaoOutra) => mudar({ duracaoOutra })}
          />
        )}
        <FotoOpcional titulo="Foto do serviço" foto={foto} enviandoFoto={enviandoFoto} />
        <Botao
          variante="pequeno"
          icone="add"
          texto={feito ? 'Salvar' : 'Salvar e adicionar outro'}
          desabilitado={nivi.ocupado}
          aoTocar={() => void nivi.executar(() => salvarServico(true))}
        />
      </CartaoPasso>
    </>
  );
}

/** One of the company's, or a new one: suggested while there is none. */
function Categoria({ nivi, formulario: { rascunho, mudar } }: Omit<Props, 'enviandoFoto'>) {
  const { categorias } = nivi.status.dados;
  // categoriaId is a stored id, 'nova' for a name being typed, or null while nothing is picked.
  // Picking a stored one leaves categoriaNova as it was, which does no harm because
  // conferirServico looks at a numeric id first.
  const { categoriaId, categoriaNova } = rascunho;
  // Without stored categories the suggestions write into categoriaNova, the same value as the text
  // field below. Typing "Unhas" therefore lights that chip, and tapping another replaces the text.
  const vazia = categorias.length === 0;
  // Typed while there was none, and made since by a save that went no further.
  const digitada = categoriaNova.trim().toLowerCase();
  // Matches as conferirServico does, so the lit chip is the one a save would use: " unhas " lights
  // "Unhas", while "Estetica" doesn't light "Estética". The test for an empty text keeps a
  // category without a name, read here as '', from lighting up before anything is typed.
  const ehEsta = (nome: string) => digitada !== '' && nome.toLowerCase() === digitada;
  // The valor joins id and text so that it changes with either one, as from "null Unhas" to "8
  // Unhas".
  return (
    <>
      <Rotulado rotulo="Categoria" nome="categoria" valor={`${categoriaId} ${categoriaNova}`}>
        <FilaChips>
          {vazia
            ? CATEGORIAS_SUGERIDAS.map((nome) => (
                <Chip
                  key={nome}
                  cheio
                  texto={nome}
                  escolhido={categoriaNova === nome}
                  aoTocar={() => mudar({ categoriaNova: nome })}
                />
              ))
            : categorias.map(({ id, nome = '' }) => (
                <Chip
                  key={id}
                  cheio
                  texto={nome}
                  escolhido={categoriaId === id || (categoriaId === null && ehEsta(nome))}
                  style={ATE_A_LINHA}
                  aoTocar={() => mudar({ categoriaId: id })}
                />
              ))}
          {!vazia && (
            <Chip
              cheio
              texto="+ Nova categoria"
              escolhido={categoriaId === 'nova'}
              aoTocar={() => mudar({ categoriaId: 'nova' })}
            />
          )}
        </FilaChips>
      </Rotulado>
      {(vazia || categoriaId === 'nova') && (
        <Campo
          rotulo="Nova categoria"
          dica={vazia ? 'Ou digite outra categoria' : 'Nome da nova categoria'}
          valor={categoriaNova}
          aoMudar={(nome) => mudar({ categoriaNova: nome })}
          maxLength={80}
        />
      )}
    </>
  );
}

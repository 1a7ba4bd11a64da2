/*
 * The full-screen form that creates or edits a reward. It copies inicial into a draft, shows the
 * sections that fit the draft's kind, and gives them the draft and aplicar, through which every
 * change passes. Saving checks the draft, turns it into a payload and hands it to
 * acoes.salvarRecompensa, whose outcome closes the editor or shows a message.
 */
import { useState } from 'react';

import { useIdNovo } from '@/components/tela/useAcoesPainel';
import { Campo } from '@/ui/campos/Campo';
import { CampoNumero } from '@/ui/campos/CampoNumero';
import { Cartao } from '@/ui/pagina/Cartao';
import { EditorTelaCheia } from '@/ui/janelas/EditorTelaCheia';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { useFaltas } from '@/ui/campos/useFaltas';

import type { DadosPacotes } from '../carregar';
import { useMensagemDialogo } from '../dialogo';
import { Brinde } from './Brinde';
import { Desconto } from './Desconto';
import { EscolhaServicos } from './EscolhaItens';
import {
  ehDesconto,
  payloadRecompensa,
  problemaDaRecompensa,
  trocarTipo,
  type RascunhoRecompensa,
} from './rascunhoRecompensa';
import { TiposRecompensa } from './TiposRecompensa';
import type { AcoesFidelidade } from './useAcoesFidelidade';

interface Props {
  janela: PropsJanela;
  dados: DadosPacotes;
  acoes: AcoesFidelidade;
  /**
   * Read only when the editor mounts; a later change of this prop doesn't reach the draft.
   */
  inicial: RascunhoRecompensa;
}

/** Every kind of reward has these; the other fields come and go with the kind. */
const SEMPRE = ['nome', 'pontos'];

export function EditorRecompensa({ janela, dados, acoes, inicial }: Props) {
  const [rascunho, setRascunho] = useState(inicial);
  // Names this save to acoes, and is the same key ocupado is asked with. A new reward has no id
  // yet that could serve for this.
  const chave = useIdNovo('recompensa');
  const { mensagem, dizer, retorno } = useMensagemDialogo(janela, acoes.avisarFalha);
  const ocupado = acoes.ocupado(chave);
  const faltas = useFaltas();

  // The change is run twice, once on the draft of this render to see whether the kind moves and
  // once by React on the latest draft. It must therefore be a pure function, without effects of
  // its own.
  function aplicar(mudanca: (antes: RascunhoRecompensa) => RascunhoRecompensa) {
    const { tipo, brindeTipo } = mudanca(rascunho);
    const outroTipo = tipo !== rascunho.tipo || brindeTipo !== rascunho.brindeTipo;
    const [falta] = faltas.lista;
    // A complaint about a field that goes away with the old kind is dropped. If percentual was
    // missing and the kind becomes brinde, the message is cleared; if nome was missing, it stays,
    // as that field is still on screen.
    if (outroTipo && falta && !SEMPRE.includes(falta.campo)) faltas.apontar(null);
    setRascunho(mudanca);
  }
  const mudar = (campos: Partial<RascunhoRecompensa>) => aplicar((antes) => ({ ...antes, ...campos }));
  // What the sections for each kind need, spread into them as one.
  const beneficio = { dados, rascunho, aplicar };

  // The old write message goes first, since it would cover that of the check. A draft with a
  // problem is not sent, and the promise isn't awaited because the outcome arrives through
  // retorno.
  function salvar() {
    dizer('');
    if (!faltas.apontar(problemaDaRecompensa(rascunho)))
      void acoes.salvarRecompensa(chave, rascunho.id, payloadRecompensa(rascunho), retorno);
  }

  return (
    <EditorTelaCheia
      {...janela}
      sobretitulo="FIDELIDADE"
      titulo={rascunho.id ? 'Editar recompensa' : 'Nova recompensa'}
      apoio="Configure o benefício sem alterar as regras de pontuação do programa."
      textoSalvar="Salvar recompensa"
      aoSalvar={salvar}
      salvando={ocupado}
      textoSalvando=""
      erro={mensagem || faltas.mensagem}
      faltas={faltas}
    >
      <Cartao style={{ gap: 10 }}>
        <Campo
          nome="nome"
          rotulo="Nome *"
          valor={rascunho.nome}
          aoMudar={(nome) => mudar({ nome })}
          dica={rascunho.tipo === 'brinde' ? 'Ex: Kit Barbear' : 'Ex: Corte grátis'}
        />
        <CampoNumero
          nome="pontos"
          rotulo="Pontos necessários *"
          valor={rascunho.pontos}
          aoMudar={(pontos) => mudar({ pontos })}
        />
      </Cartao>
      <TiposRecompensa
        tipo={rascunho.tipo}
        aoEscolher={(tipo) => aplicar((antes) => trocarTipo(antes, tipo))}
      />
      {rascunho.tipo === 'servico_gratis' && (
        <Cartao titulo="Serviços que podem ser gratuitos *">
          <EscolhaServicos
            {...beneficio}
            textoTodos="Usar em todos os serviços"
            nota="A recompensa poderá ser usada em qualquer serviço elegível do atendimento."
          />
        </Cartao>
      )}
      {ehDesconto(rascunho) && <Desconto {...beneficio} />}
      {rascunho.tipo === 'brinde' && <Brinde {...beneficio} />}
      <Cartao style={{ gap: 10 }}>
        {rascunho.tipo !== 'brinde' && (
          <Campo
            multilinha
            rotulo="Descrição"
            valor={rascunho.descricao}
            aoMudar={(descricao) => mudar({ descricao })}
            dica="Explique o benefício para a equipe."
          />
        )}
        <LinhaInterruptor
          titulo="Recompensa ativa"
          apoio="Pode ser resgatada pelos clientes."
          ligado={rascunho.ativo}
          aoMudar={(ativo) => mudar({ ativo })}
        />
      </Cartao>
    </EditorTelaCheia>
  );
}

import { Campo } from '@/ui/Campo';
import { Dialogo } from '@/ui/Dialogo';
import type { PropsJanela } from '@/ui/Janela';

interface Props extends PropsJanela {
  nome: string;
  aoMudar: (nome: string) => void;
  aoSalvar: () => void;
  salvando: boolean;
}

export function DialogoCategoria({ nome, aoMudar, aoSalvar, salvando, visivel, aoFechar, aoSumir }: Props) {
  return (
    <Dialogo
      visivel={visivel}
      icone="pricetag"
      titulo="Nova categoria"
      mensagem="Ela ficará disponível para entradas, saídas e contas."
      aoPedirFechar={aoFechar}
      aoSumir={aoSumir}
      acoes={[
        {
          texto: 'Salvar',
          tom: 'info',
          aoTocar: aoSalvar,
          ocupada: salvando,
          textoOcupada: 'Salvando...',
        },
        { texto: 'Cancelar', aoTocar: aoFechar, desabilitada: salvando },
      ]}
    >
      <Campo
        rotulo="Nome da categoria"
        dica="Ex.: Aluguel, tráfego pago, estoque"
        valor={nome}
        aoMudar={aoMudar}
        autoFocus
        style={{ marginTop: 12 }}
      />
    </Dialogo>
  );
}

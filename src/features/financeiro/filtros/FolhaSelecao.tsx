/*
 * Fits one filter's options to the searchable sheet, renaming their fields and adding photos; the
 * choice goes straight up, and no state is held here.
 */
import { FotoRegistro } from '@/components/FotoRegistro';
import { FolhaBusca } from '@/ui/escolhas/FolhaBusca';
import type { PropsJanela } from '@/ui/janelas/Janela';

import type { Selecao } from '../modelo/selecao';

interface Props {
  janela: PropsJanela;
  selecao: Selecao;
  escolhida: string;
  aoEscolher: (valor: string) => void;
}

/** One of a filter's values. */
export function FolhaSelecao({ janela, selecao, escolhida, aoEscolher }: Props) {
  const { titulo, permiteBusca, opcoes } = selecao;
  // The kind of photo hangs on the title's exact wording, so rewording "Serviço" where the
  // selection is built means changing it here too. An option gets no photo only when its
  // `foto_url` is undefined; a null one still goes to `FotoRegistro`.
  const tipo = titulo === 'Serviço' ? 'servico' : 'profissional';
  return (
    <FolhaBusca
      janela={janela}
      sobretitulo="Selecionar filtro"
      titulo={titulo}
      dica={permiteBusca ? `Buscar ${titulo.toLowerCase()}...` : undefined}
      opcoes={opcoes.map(({ valor, label, subtitulo, icon, foto_url }) => ({
        valor,
        texto: label,
        apoio: subtitulo,
        icone: icon,
        antes:
          foto_url === undefined ? undefined : (
            <FotoRegistro tipo={tipo} registro={{ nome: label, foto_url }} />
          ),
      }))}
      escolhido={escolhida}
      aoEscolher={aoEscolher}
      vazio={{ titulo: 'Nenhuma opção encontrada', texto: 'Tente buscar por outro nome.' }}
    />
  );
}

/*
 * Turns the listed entries into CSV text, has the user pick a folder and tells how it ended:
 * cancelled, failed or saved.
 */
import { gravarTextoEmPastaEscolhida } from '@/lib/device/pastas';
import { textoFalha } from '@/lib/falhas';

import { abrirAlertaFinanceiro } from './alertas';
import { montarCSV, nomeDoArquivo } from './modelo/csv';
import type { FinancasDoPeriodo } from './useFinancas';

/** Everything listed, as a file for a spreadsheet, in a folder of the user's choice. */
export async function exportarFinanceiroCSV({ listas, hoje }: FinancasDoPeriodo): Promise<void> {
  const texto = await montarCSV(listas, hoje);
  const nome = nomeDoArquivo(new Date());
  try {
    // Cancelling comes back as a value, not as an exception, so it gets its own notice. Both early
    // returns keep the success notice for a file that was written.
    if ((await gravarTextoEmPastaEscolhida(nome, texto, 'text/csv')) === 'cancelado') {
      return abrirAlertaFinanceiro(
        'Exportação cancelada',
        'Escolha uma pasta para salvar o arquivo CSV quando quiser exportar novamente.',
      );
    }
  } catch (falha) {
    return abrirAlertaFinanceiro('Erro', textoFalha(falha, 'Não foi possível exportar os dados.'), 'error');
  }
  // `nome` carries no extension, so it is added for the message.
  abrirAlertaFinanceiro('Arquivo criado', `${nome}.csv foi salvo na pasta escolhida.`, 'success');
}

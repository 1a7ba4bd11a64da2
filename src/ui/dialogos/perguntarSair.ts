import { dialogos } from './dialogos';

export const SERA_PERDIDO = 'O que você preencheu aqui será perdido.';

/** Asked before something that was filled in is lost. */
export const perguntarSair = (mensagem = SERA_PERDIDO): Promise<boolean> =>
  dialogos.confirmar({
    titulo: 'Sair sem salvar?',
    mensagem,
    textoConfirmar: 'Sair sem salvar',
    perigo: true,
  });

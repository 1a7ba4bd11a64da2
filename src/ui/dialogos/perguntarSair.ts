import { dialogos } from './dialogos';

/** Asked before something that was filled in is lost. */
export const perguntarSair = (mensagem = 'O que você preencheu aqui será perdido.'): Promise<boolean> =>
  dialogos.confirmar({
    titulo: 'Sair sem salvar?',
    mensagem,
    textoConfirmar: 'Sair sem salvar',
    perigo: true,
  });

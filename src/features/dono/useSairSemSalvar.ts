import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { dialogos } from '@/ui/dialogos/dialogos';

/** A slip beside a sheet, or a key that leads elsewhere, asks first while something written there would be lost. */
export function useSairSemSalvar(perderia: boolean) {
  const [sair] = useAcaoUnica(async (seguir: () => void) => {
    const sai =
      !perderia ||
      (await dialogos.confirmar({
        titulo: 'Sair sem salvar?',
        mensagem: 'O que você escreveu aqui será perdido.',
        textoConfirmar: 'Sair sem salvar',
        textoCancelar: 'Voltar',
        perigo: true,
      }));
    if (sai) seguir();
  });
  return (seguir: () => void) => void sair(seguir);
}

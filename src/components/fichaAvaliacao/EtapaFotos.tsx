/*
 * Shows the photo step of a form: a card with the add button, a note while earlier picks are still
 * uploading, and the grid or an empty state. It holds no state of its own; adding and removing go
 * through uso, whose updated estado.ficha brings the new list back here.
 */
import type { SessaoFichas } from '@/services/fichas';
import { Botao } from '@/ui/teclas/Botao';
import { Cartao } from '@/ui/pagina/Cartao';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Nota } from '@/ui/pagina/Nota';

import { GradeFotos } from './GradeFotos';
import { MAXIMO_FOTOS, minimoDeFotos } from './regras';
import type { FichaEmUso } from './useFichaAvaliacao';

export function EtapaFotos({ uso, sessao }: { uso: FichaEmUso; sessao: SessaoFichas }) {
  // fotosACaminho concerns photos chosen earlier that are still on their way; it shows a note and
  // doesn't block the button.
  const { ficha, fotosACaminho } = uso.estado;
  if (!ficha) return null;
  // A missing list counts as 0, giving the empty state. The button locks once total reaches
  // MAXIMO_FOTOS or while uso.salvando is set.
  const total = ficha.fotos?.length ?? 0;
  return (
    <>
      <Cartao
        titulo={
          ficha.fotos_modo === 'obrigatoria'
            ? `Fotos obrigatórias (mínimo ${minimoDeFotos(ficha.fotos_minimo)})`
            : 'Fotos (opcional)'
        }
        apoio="As fotos ficam guardadas de forma privada e só aparecem para a equipe logada."
      >
        <Botao
          variante="secundario"
          icone="images-outline"
          texto="Adicionar fotos"
          desabilitado={uso.salvando || total >= MAXIMO_FOTOS}
          aoTocar={uso.adicionarFotos}
        />
      </Cartao>
      {fotosACaminho && (
        <Nota
          tipo="neutra"
          icone="cloud-upload-outline"
          texto="As fotos escolhidas antes ainda estão sendo enviadas."
        />
      )}
      {total > 0 ? (
        <GradeFotos sessao={sessao} ficha={ficha} aoRemover={uso.removerFoto} ocupado={uso.salvando} />
      ) : (
        <EstadoVazio
          icone="camera-outline"
          titulo="Nenhuma foto ainda"
          texto="Escolha as fotos na galeria do aparelho."
        />
      )}
    </>
  );
}

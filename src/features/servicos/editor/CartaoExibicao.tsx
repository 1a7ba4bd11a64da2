/*
 * Edits the display side of a service draft: its order, highlight, professionals, photo and active
 * state. The card keeps no state of its own; a change goes out through editar as a 'campos' edit
 * with just the field that changed, and the new value comes back in rascunho. The photo is the
 * exception, as it travels in its own foto object straight to FotoServico. The choice of
 * professionals is stored as a list of ids, where an empty list stands for everybody.
 */
import type { Dispatch } from 'react';
import { View } from 'react-native';

import { FotoRegistro } from '@/components/FotoRegistro';
import type { Foto } from '@/components/foto/useFoto';
import { alternar, ligado } from '@/lib/valores';
import type { Profissional } from '@/services/admin/equipe';
import { CampoNumero } from '@/ui/campos/CampoNumero';
import { Cartao } from '@/ui/pagina/Cartao';
import { Chips } from '@/ui/escolhas/Chips';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { Texto } from '@/ui/Texto';

import { textoProfissionais } from '../servico';
import { FotoServico } from './FotoServico';
import type { EdicaoServico, RascunhoServico } from './rascunho';

/**
 * The photo and the saving flag are handed on to FotoServico; the draft's edits don't touch them.
 */
interface Props {
  rascunho: RascunhoServico;
  editar: Dispatch<EdicaoServico>;
  profissionais: readonly Profissional[];
  foto: Foto;
  salvando: boolean;
}

/** Where and how the service shows, and who performs it. */
export function CartaoExibicao({ rascunho, editar, profissionais, foto, salvando }: Props) {
  return (
    <Cartao titulo="Configuração" apoio="Exibição, profissionais, imagem e status.">
      <View style={{ gap: 12 }}>
        <CampoNumero
          rotulo="Ordem de exibição"
          valor={rascunho.ordem}
          aoMudar={(ordem) => editar({ tipo: 'campos', campos: { ordem } })}
          dica="0"
          selectTextOnFocus
        />
        <LinhaInterruptor
          titulo="Serviço em destaque"
          apoio="Ganha mais visibilidade na página pública."
          ligado={rascunho.destaque}
          aoMudar={(destaque) => editar({ tipo: 'campos', campos: { destaque } })}
        />
        <Profissionais
          escolhidos={rascunho.profissionais}
          profissionais={profissionais}
          aoMudar={(ids) => editar({ tipo: 'campos', campos: { profissionais: ids } })}
        />
        <FotoServico foto={foto} salvando={salvando} />
        <LinhaInterruptor
          titulo="Serviço ativo"
          apoio="Serviços ativos aparecem para agendamento."
          ligado={rascunho.ativo}
          aoMudar={(ativo) => editar({ tipo: 'campos', campos: { ativo } })}
        />
      </View>
    </Cartao>
  );
}

const TODOS = 0;

interface PropsProfissionais {
  escolhidos: readonly number[];
  profissionais: readonly Profissional[];
  aoMudar: (ids: readonly number[]) => void;
}

/** Nobody chosen means everybody. */
function Profissionais({ escolhidos, profissionais, aoMudar }: PropsProfissionais) {
  return (
    <View style={{ gap: 6 }}>
      <Texto papel="subrotulo">Profissionais que realizam</Texto>
      <Texto papel="rotulo">{textoProfissionais(escolhidos, profissionais)}</Texto>
      {profissionais.length ? (
        <View style={{ marginHorizontal: -14 }}>
          <Chips
            margem={14}
            opcoes={[
              { valor: TODOS, texto: 'Todos' },
              ...profissionais
                .filter(({ ativo }) => ligado(ativo))
                .map((profissional) => ({
                  valor: Number(profissional.id),
                  texto: profissional.nome ?? '',
                  antes: <FotoRegistro registro={profissional} tipo="profissional" tamanho={30} />,
                })),
            ]}
            escolhido={escolhidos.length ? escolhidos : [TODOS]}
            aoEscolher={(id) => aoMudar(id === TODOS ? [] : alternar(escolhidos, id))}
          />
        </View>
      ) : (
        <Texto papel="apoio">Sem profissionais cadastrados. O serviço ficará disponível para todos.</Texto>
      )}
      <Texto papel="apoio">
        Sem seleção, todos os profissionais ativos serão vinculados automaticamente.
      </Texto>
    </View>
  );
}

import { View } from 'react-native';

import { SeloFicha } from '@/components/fichaAvaliacao/pecas';
import { contar, iniciais } from '@/lib/texto';
import { baseUrlApi } from '@/services/api';
import { dataBRFicha, seloResultado, textoSituacaoFicha, type Ficha } from '@/services/fichas';
import { Botao } from '@/ui/teclas/Botao';
import { Cartao } from '@/ui/pagina/Cartao';
import { Foto } from '@/ui/Foto';
import { Icone } from '@/ui/Icone';
import { LinhaForte } from '@/ui/pagina/LinhaForte';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { enderecoFoto } from './listas';

export function CartaoFicha({ ficha, aoAbrir }: { ficha: Ficha; aoAbrir: () => void }) {
  const resultado = seloResultado(ficha.resultado);
  const rascunho = ficha.status === 'rascunho';
  const fotos = ficha.total_fotos ? contar(ficha.total_fotos, 'foto') : 'sem fotos';
  return (
    <Cartao elevado>
      <Toque
        rotulo={`Abrir a ficha de ${ficha.cliente_nome || 'Cliente'}`}
        accessibilityHint={[ficha.modelo_nome, resultado?.texto, textoSituacaoFicha(ficha).texto]
          .filter(Boolean)
          .join(', ')}
        onPress={aoAbrir}
      >
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
          <Foto
            tamanho={56}
            fonte={enderecoFoto(baseUrlApi(), ficha.cliente_foto_url)}
            iniciais={iniciais(ficha.cliente_nome)}
          />
          <View style={{ flex: 1, minWidth: 0 }}>
            <Texto papel="nome" linhas={2}>
              {ficha.cliente_nome || 'Cliente'}
            </Texto>
            <Texto papel="apoio" linhas={1}>
              {ficha.modelo_nome}
            </Texto>
          </View>
          <Icone nome="chevron-forward" tamanho={20} cor={cores.sutil} />
        </View>
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginVertical: 10 }}>
          {resultado && <SeloFicha selo={resultado} />}
          <SeloFicha selo={textoSituacaoFicha(ficha)} />
        </View>
        <LinhaForte inicio="Serviço:" texto={ficha.servico_nome || 'Sem serviço específico'} />
        <LinhaForte inicio="Avaliadora:" texto={ficha.profissional_nome || 'Não informado'} />
        <LinhaForte
          inicio="Data:"
          texto={`${dataBRFicha(ficha.realizada_em || ficha.criado_em)} · ${fotos}`}
        />
      </Toque>
      <Botao
        variante="pequeno"
        icone={rascunho ? 'pencil' : 'eye-outline'}
        texto={rascunho ? 'Continuar' : 'Ver ficha'}
        aoTocar={aoAbrir}
        style={{ marginTop: 10 }}
      />
    </Cartao>
  );
}

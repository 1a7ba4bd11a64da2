import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAcaoUnica } from '@/lib/useAcaoUnica';
import type { Servico } from '@/services/admin/catalogo';
import { baseUrlApi } from '@/services/api';
import { moedaFicha, type ConfiguracaoFichaServico, type ModeloFicha } from '@/services/fichas';
import { ehPersonalizavel, textoPrecoServico } from '@/services/precoServico';
import { AVista } from '@/ui/pagina/AVista';
import { Botao } from '@/ui/teclas/Botao';
import { CampoEscolha } from '@/ui/campos/CampoEscolha';
import { Cartao } from '@/ui/pagina/Cartao';
import { Etiqueta } from '@/ui/pagina/Etiqueta';
import { Foto } from '@/ui/Foto';
import { Petala } from '@/ui/Petala';
import { Pilula } from '@/ui/pagina/Pilula';
import { Segmentos } from '@/ui/escolhas/Segmentos';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { EscolhaDoServico, type CampoServico } from './EscolhaDoServico';
import {
  enderecoFoto,
  nomeDoModelo,
  regraDoServico,
  ROTULOS_EXIGENCIA,
  valorServico,
  type EdicaoServico,
} from './listas';

interface Props {
  item: ConfiguracaoFichaServico;
  /** As the catalogue has it: what a customisable service costs is told there alone. */
  servico: Servico | undefined;
  exigencias: readonly ConfiguracaoFichaServico[];
  modelos: readonly ModeloFicha[];
  /** The requirement as changed and not yet saved. */
  edicao: EdicaoServico | undefined;
  aoEditar: (edicao: EdicaoServico | null) => void;
  aoSalvar: () => Promise<void>;
}

export function CartaoServico({ item, servico, exigencias, modelos, edicao, aoEditar, aoSalvar }: Props) {
  const [salvar, salvando] = useAcaoUnica(aoSalvar);
  const [escolhendo, setEscolhendo] = useState<CampoServico | null>(null);
  const [trocas, setTrocas] = useState(0);
  const valor = valorServico(item, edicao);
  const salva = ROTULOS_EXIGENCIA.find((opcao) => opcao.valor === item.avaliacao_exigencia);
  const foto = enderecoFoto(baseUrlApi(), item.foto_url);
  const personalizavel = ehPersonalizavel(servico);
  const detalhes = [
    item.categoria_nome || 'Sem categoria',
    !personalizavel && item.duracao_minutos ? `${item.duracao_minutos} min` : '',
    personalizavel
      ? textoPrecoServico(servico!)
      : (item.preco ?? null) === null
        ? ''
        : moedaFicha(item.preco),
  ];
  return (
    <Cartao elevado style={edicao && { borderColor: cores.linhaEscolhido, borderWidth: 2, padding: 12 }}>
      <View style={estilos.cabeca}>
        {foto ? (
          <Foto fonte={foto} />
        ) : (
          <Petala icone="briefcase-outline" fundo={cores.quieto} cor={cores.apoio} />
        )}
        <View style={{ flex: 1, minWidth: 0 }}>
          <Texto papel="nome" linhas={2}>
            {item.servico_nome}
          </Texto>
          <Texto papel="apoio">{detalhes.filter(Boolean).join(' · ')}</Texto>
        </View>
        {salva && <Pilula texto={salva.texto} tom={salva.tom} />}
      </View>
      {!edicao && item.avaliacao_exigencia !== 'nenhuma' && (
        <Etiqueta
          icone="time-outline"
          tom="ciano"
          texto={regraDoServico(item, modelos)}
          style={{ alignSelf: 'flex-start', marginTop: 8 }}
        />
      )}

      <Texto papel="subrotulo" style={{ marginTop: 10, marginBottom: 6 }}>
        Avaliação
      </Texto>
      <Segmentos
        opcoes={ROTULOS_EXIGENCIA}
        escolhido={valor.avaliacao_exigencia}
        aoEscolher={(escolhida) => {
          aoEditar({ ...edicao, avaliacao_exigencia: escolhida });
          setTrocas(trocas + 1);
        }}
      />
      <AVista quando={trocas}>
        {valor.avaliacao_exigencia !== 'nenhuma' && (
          <View style={{ gap: 8, marginTop: 8 }}>
            <CampoEscolha
              rotulo="Modelo de ficha"
              texto={nomeDoModelo(item, valor, modelos)}
              dica="Selecione o modelo"
              aoTocar={() => setEscolhendo('ficha_modelo_id')}
            />
            <CampoEscolha
              rotulo="Tempo/valor padrão (opcional)"
              texto={
                exigencias.find((outro) => outro.servico_id === valor.servico_avaliacao_id)?.servico_nome ??
                ''
              }
              dica="Usar o do modelo"
              aoTocar={() => setEscolhendo('servico_avaliacao_id')}
            />
          </View>
        )}
        {edicao && (
          <View style={estilos.acoes}>
            <Botao variante="link" texto="Desfazer" desabilitado={salvando} aoTocar={() => aoEditar(null)} />
            <Botao
              variante="pequeno"
              icone="checkmark"
              texto="Salvar"
              textoOcupado=""
              ocupado={salvando}
              aoTocar={salvar}
              style={{ minWidth: 128 }}
            />
          </View>
        )}
      </AVista>
      <EscolhaDoServico
        campo={escolhendo}
        item={item}
        valor={valor}
        exigencias={exigencias}
        modelos={modelos}
        aoEscolher={(campos) => aoEditar({ ...edicao, ...campos })}
        aoFechar={() => setEscolhendo(null)}
      />
    </Cartao>
  );
}

const estilos = StyleSheet.create({
  cabeca: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  acoes: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', marginTop: 12 },
});

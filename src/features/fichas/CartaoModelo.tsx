import { StyleSheet, View } from 'react-native';

import { textoFotosModelo, textoValidadeModelo } from '@/components/fichaAvaliacao/regras';
import type { ModeloFicha } from '@/services/fichas';
import { Cartao } from '@/ui/pagina/Cartao';
import { Figura } from '@/ui/pagina/Figura';
import { LinhaForte } from '@/ui/pagina/LinhaForte';
import { Petala } from '@/ui/Petala';
import { Pilula } from '@/ui/pagina/Pilula';
import { TeclaCartao } from '@/ui/teclas/TeclaCartao';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { regraAvaliacao } from './listas';
import type { AcaoModelo } from './useAcoesModelo';

interface Props {
  modelo: ModeloFicha;
  aoAgir: (acao: AcaoModelo) => void;
  /** The action of this model that is running. */
  emCurso: AcaoModelo | null;
}

export function CartaoModelo({ modelo, aoAgir, emCurso }: Props) {
  const { ativo, descricao } = modelo;
  const regra = regraAvaliacao(modelo);
  const tecla = (acao: AcaoModelo) => ({
    ocupado: emCurso === acao,
    desabilitado: emCurso !== null,
    aoTocar: () => aoAgir(acao),
  });
  return (
    <Cartao elevado>
      <Toque
        rotulo={`Editar ${modelo.nome}`}
        accessibilityHint={ativo ? 'Ativo' : 'Inativo'}
        onPress={() => aoAgir('editar')}
      >
        <View style={estilos.cabeca}>
          <Petala
            icone="clipboard-outline"
            fundo={ativo ? cores.escolhido : cores.quieto}
            cor={ativo ? cores.iconeEscolhido : cores.sutil}
          />
          <View style={{ flex: 1, minWidth: 0 }}>
            <Texto papel="nome" linhas={2} cor={ativo ? undefined : cores.apoio}>
              {modelo.nome}
            </Texto>
            <Texto papel="apoio" linhas={2}>
              {descricao || `Avaliação: ${regra}`}
            </Texto>
          </View>
          <Pilula texto={ativo ? 'Ativo' : 'Inativo'} tom={ativo ? 'verde' : 'cinza'} />
        </View>
        <View style={estilos.figuras}>
          <Figura rotulo="Perguntas" valor={String(modelo.total_perguntas ?? 0)} style={{ flexGrow: 0.8 }} />
          <Figura
            rotulo="Validade"
            valor={textoValidadeModelo(modelo)}
            emPalavras={!Number(modelo.validade_dias)}
          />
          <Figura
            rotulo="Uso"
            valor={`${modelo.total_servicos ?? 0} serv. · ${modelo.total_fichas ?? 0} fichas`}
            style={{ flexGrow: 1.3 }}
          />
        </View>
        <LinhaForte inicio="Fotos:" texto={textoFotosModelo(modelo)} />
        {descricao ? <LinhaForte inicio="Regra:" texto={regra} /> : null}
      </Toque>
      <View style={estilos.teclas}>
        <TeclaCartao texto="Editar" icone="create-outline" {...tecla('editar')} />
        <TeclaCartao texto="Duplicar" icone="copy-outline" {...tecla('duplicar')} />
        {ativo ? (
          <TeclaCartao texto="Desativar" icone="pause-circle-outline" {...tecla('desativar')} />
        ) : (
          <TeclaCartao
            texto="Ativar"
            icone="play-circle-outline"
            {...tecla('ativar')}
            style={{ backgroundColor: cores.proximoPasso }}
          />
        )}
        <TeclaCartao
          soIcone
          texto="Excluir"
          icone="trash-outline"
          cor={cores.textoErro}
          {...tecla('excluir')}
        />
      </View>
    </Cartao>
  );
}

const estilos = StyleSheet.create({
  cabeca: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  figuras: { flexDirection: 'row', gap: 8, marginTop: 10, marginBottom: 8 },
  teclas: { flexDirection: 'row', gap: 6, marginTop: 8 },
});

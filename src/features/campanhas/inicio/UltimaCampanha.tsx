import { StyleSheet, View } from 'react-native';

import type { CampanhaEnviada } from '@/services/admin/campanhas';
import { Cartao } from '@/ui/pagina/Cartao';
import { CartaoAcao } from '@/ui/teclas/CartaoAcao';
import { Figura } from '@/ui/pagina/Figura';
import { useTextoGrande } from '@/ui/larguras';
import { Petala } from '@/ui/Petala';
import { Pilha } from '@/ui/pagina/Pilha';
import { Tecla } from '@/ui/teclas/Tecla';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { TituloSecao } from '@/ui/pagina/TituloSecao';

import { dataCampanha } from '../modelos';

interface Props {
  campanha: CampanhaEnviada | undefined;
  aoVerHistorico: () => void;
  aoCriar: () => void;
}

export const numero = (valor: unknown): number => Number(valor) || 0;

/** How the newest campaign went. */
export function UltimaCampanha({ campanha, aoVerHistorico, aoCriar }: Props) {
  const textoGrande = useTextoGrande();
  return (
    <View>
      <TituloSecao sobretitulo="Acompanhamento" titulo="Última campanha" />
      <Pilha>
        {campanha ? (
          <Cartao elevado>
            <View style={estilos.cabeca}>
              {/* Beside the key, larger texts need its room. */}
              {!textoGrande && (
                <Petala icone="megaphone-outline" fundo={tons.violeta.fundo} cor={tons.violeta.forte} />
              )}
              <View style={estilos.textos}>
                <Texto papel="tituloCartao" linhas={2} palavrasInteiras>
                  {campanha.nome ?? ''}
                </Texto>
                <Texto papel="apoio" palavrasInteiras>
                  {`${dataCampanha(campanha.criado_em)} · ${campanha.tipo || 'manual'}`}
                </Texto>
              </View>
              <Tecla rotulo="Ver histórico" texto="Ver histórico" aoTocar={aoVerHistorico} />
            </View>
            {campanha.mensagem ? (
              <Texto papel="apoio" linhas={2} style={estilos.mensagem}>
                {campanha.mensagem}
              </Texto>
            ) : null}
            <View style={estilos.figuras}>
              <Figura rotulo="Destinos" valor={String(numero(campanha.total_envios))} />
              <Figura
                rotulo="Processadas"
                valor={String(numero(campanha.total_enviados))}
                corValor={tons.verde.texto}
              />
              <Figura
                rotulo="Falhas"
                valor={String(numero(campanha.total_erros))}
                corValor={cores.textoErro}
              />
            </View>
          </Cartao>
        ) : (
          <CartaoAcao
            icone="paper-plane-outline"
            tom="ciano"
            titulo="Nenhuma campanha ainda"
            apoio="Crie a primeira campanha em poucos toques."
            aoTocar={aoCriar}
          />
        )}
      </Pilha>
    </View>
  );
}

const estilos = StyleSheet.create({
  cabeca: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  textos: { flex: 1, minWidth: 0 },
  mensagem: { marginTop: 8 },
  figuras: { flexDirection: 'row', gap: 8, marginTop: 8 },
});

/*
 * Loads one company by id and shows it in a sheet: header, shortcuts, subscription, contact,
 * monthly fees, users and the deletion area. The body waits for the loaded data, and until then
 * only the load state is drawn. Two further windows, for the welcome message and for the deletion,
 * are siblings of the sheet and take the same loaded company. A finished deletion travels up
 * through aoExcluir, since the list belongs to the parent.
 */
import { StyleSheet, View } from 'react-native';

import { abrirLink } from '@/lib/device/links';
import { comoLista } from '@/lib/valores';
import { buscarEmpresaDono, type DetalheEmpresaDono } from '@/services/dono/empresas';
import { Botao } from '@/ui/teclas/Botao';
import { Etiqueta } from '@/ui/pagina/Etiqueta';
import { Folha } from '@/ui/janelas/Folha';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { TeclaLarga } from '@/ui/teclas/TeclaLarga';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { useAbertura } from '@/ui/janelas/useAbertura';

import { useDono } from '../contexto';
import { urlAgendamento, urlPainel } from '../enderecos';
import { EstadoLista } from '../EstadoLista';
import { JanelaAba } from '../JanelaAba';
import { LogoEmpresa } from '../LogoEmpresa';
import { statusAssinatura } from '../statusAssinatura';
import { useCargaDono } from '../useCargaDono';
import { BoasVindasFolha } from './BoasVindasFolha';
import { CartaoAssinatura, CartaoResponsavel, CartaoUsuarios } from './CartoesDetalhe';
import { ExcluirEmpresaFolha } from './ExcluirEmpresaFolha';
import { Mensalidades } from './Mensalidades';

/**
 * aoExcluir reports that the company is already gone; it doesn't ask for the deletion. The other
 * window props are passed on to the sheet untouched.
 */
interface Props extends PropsJanela {
  empresaId: number;
  aoExcluir: () => void;
}

/** One company: what it pays, who answers for it, and everything that can be done with it. */
export function DetalheEmpresaFolha({ empresaId, aoExcluir, ...janela }: Props) {
  const { irPara } = useDono();
  // The id is part of the key, so the data of company 7 is never asked for under the same key as
  // that of company 8.
  const carga = useCargaDono({
    chave: ['dono-empresa', empresaId],
    carregar: (token) => buscarEmpresaDono(token, empresaId),
    falha: 'Erro ao carregar a empresa.',
  });
  // Each window has its own opening state, so opening or closing one leaves the other alone.
  const boasVindas = useAbertura();
  const excluir = useAbertura();
  // Undefined until the load brings data. The title, the line under it, the body and both extra
  // windows rely on this, and the title falls back to 'Empresa' meanwhile.
  const empresa = carga.dados?.empresa;
  return (
    <>
      <Folha
        {...janela}
        semPerda
        titulo={empresa?.nome || 'Empresa'}
        // That it couldn't be read again is said where nothing moves.
        apoio={empresa ? (carga.mensagem?.texto ?? `/${empresa.slug}`) : undefined}
      >
        <EstadoLista carga={carga} />
        {carga.dados && empresa && (
          <View style={estilos.corpo}>
            <Cabeca dados={carga.dados} />
            <View style={estilos.teclas}>
              <TeclaLarga
                reparte
                texto="Cobrar"
                icone="send"
                aoTocar={() => {
                  // The sheet is closed before the move to the other tab, so that it isn't left
                  // open over this one.
                  janela.aoFechar();
                  // The company goes along as a list of one id: for company 7 the charging tab is
                  // asked to open 'enviar' with [7] selected.
                  irPara({ aba: 'cobrar', sub: 'enviar', empresasSelecionadas: [empresa.id] });
                }}
              />
              <TeclaLarga
                reparte
                contorno
                texto="Painel"
                icone="grid-outline"
                aoTocar={() => void abrirLink(urlPainel(empresa.slug))}
              />
              <TeclaLarga
                reparte
                contorno
                texto="Página"
                icone="globe-outline"
                aoTocar={() => void abrirLink(urlAgendamento(empresa.slug))}
              />
            </View>
            <Botao
              variante="secundario"
              texto="Enviar boas-vindas"
              icone="logo-whatsapp"
              aoTocar={() => boasVindas.abrir(true)}
            />
            <CartaoAssinatura dados={carga.dados} />
            <CartaoResponsavel empresa={empresa} />
            <Mensalidades lista={comoLista(carga.dados.pagamentos)} />
            <CartaoUsuarios usuarios={comoLista(carga.dados.usuarios)} />
            <View style={estilos.risco}>
              <Texto papel="tituloCartao" titulo>
                Zona de risco
              </Texto>
              <Texto papel="apoio">
                Excluir apaga a empresa e todos os dados dela (agenda, clientes, financeiro, fotos). Não dá
                para desfazer.
              </Texto>
              <Botao
                variante="perigo"
                texto="Excluir empresa"
                icone="trash-outline"
                aoTocar={() => excluir.abrir(true)}
              />
            </View>
          </View>
        )}
      </Folha>
      {empresa && (
        <>
          <JanelaAba de={boasVindas}>
            {(_, folha) => <BoasVindasFolha {...folha} empresa={empresa} />}
          </JanelaAba>
          <JanelaAba de={excluir}>
            {(_, folha) => (
              <ExcluirEmpresaFolha
                {...folha}
                empresa={empresa}
                aoExcluir={() => {
                  // The deletion window closes first and the parent hears of it second, because
                  // the parent's answer may close or remove this whole sheet, and the inner window
                  // along with it.
                  folha.aoFechar();
                  aoExcluir();
                }}
              />
            )}
          </JanelaAba>
        </>
      )}
    </>
  );
}

/**
 * Top of the sheet, with logo, name, state and where the sale came from. A company without a
 * partner name is labelled as a direct sale.
 */
function Cabeca({ dados: { empresa, assinatura } }: { dados: DetalheEmpresaDono }) {
  // The subscription's status comes first. With || an empty one also gives way to the status kept
  // on the company, where ?? would have let it through.
  const situacao = statusAssinatura(assinatura?.status || empresa?.assinatura_status);
  return (
    <View style={estilos.cabeca}>
      <LogoEmpresa nome={empresa?.nome} url={empresa?.logo_url} tamanho={48} />
      <View style={estilos.textos}>
        <Texto papel="tituloCartao" linhas={2}>
          {empresa?.nome}
        </Texto>
        <View style={estilos.etiquetas}>
          <Etiqueta texto={situacao.rotulo} tom={situacao.tom} />
          <Etiqueta
            texto={empresa?.parceiro_nome ? `Parceiro: ${empresa.parceiro_nome}` : 'Venda direta'}
            style={estilos.parceiro}
          />
        </View>
      </View>
    </View>
  );
}

const estilos = StyleSheet.create({
  corpo: { gap: 10, paddingTop: 4 },
  cabeca: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 10 },
  textos: { flex: 1, minWidth: 0, gap: 4 },
  etiquetas: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  parceiro: { maxWidth: '100%' },
  teclas: { flexDirection: 'row', gap: 8 },
  risco: { gap: 8, padding: 14, borderWidth: 1, borderColor: cores.erro, borderRadius: 24 },
});

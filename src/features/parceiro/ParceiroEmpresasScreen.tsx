/*
 * Shows the partner's companies as a list that can be searched and filtered, under a head of
 * counts, health and companies soon to expire. The screen loads the data and shows a waiting page
 * until there are some; then `Carteira` takes over with the list and its state. Companies and
 * today's date become lines once, and the summary, the expiring ones and the visible list are all
 * derived from those lines. Search and filter change the visible list and leave the figures alone.
 */
import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { mensagemDaPagina } from '@/components/tela/mensagemDaPagina';
import { contar } from '@/lib/texto';
import { useHoje } from '@/lib/useHoje';
import { AVista } from '@/ui/pagina/AVista';
import { Busca } from '@/ui/campos/Busca';
import { Chips } from '@/ui/escolhas/Chips';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Pilha } from '@/ui/pagina/Pilha';
import { Surgir } from '@/ui/pagina/Surgir';
import { Tecla } from '@/ui/teclas/Tecla';
import { TelaLista } from '@/ui/pagina/Tela';
import { cores } from '@/ui/tema';
import { TituloSecao } from '@/ui/pagina/TituloSecao';

import { Contagens, Saude, Vencendo } from './carteira/Cabecalho';
import { filtrarLinhas, FILTROS, montarLinhas, resumirLinhas, type IdFiltro } from './carteira/carteira';
import { CartaoEmpresa } from './carteira/CartaoEmpresa';
import { Espera } from './Espera';
import { HeroParceiro } from './HeroParceiro';
import { useCargaParceiro, type CargaParceiro, type DadosParceiro } from './useCargaParceiro';

/** The companies that the partner has brought, the most urgent first. */
export default function ParceiroEmpresasScreen() {
  const carga = useCargaParceiro('Erro ao carregar empresas.');
  const { dados } = carga;
  // Made before the check for data because the waiting page shows it too. Until the name is known,
  // or where it is empty, 'Parceiro' stands in.
  const hero = (
    <HeroParceiro
      selo="Clientes indicados"
      iconeSelo="people"
      titulo="Empresas"
      iconeStatus="briefcase"
      status={`${dados?.parceiro.nome || 'Parceiro'} · carteira de clientes`}
    />
  );
  // The list is a component of its own, so its hooks run only when there are data and this early
  // return can't change their order.
  if (!dados) return <Espera carga={carga} hero={hero} />;
  return <Carteira carga={carga} dados={dados} hero={hero} />;
}

interface Props {
  carga: CargaParceiro;
  dados: DadosParceiro;
  hero: React.ReactElement;
}

function Carteira({ carga, dados: { empresas, comissoes }, hero }: Props) {
  const hoje = useHoje();
  const [busca, setBusca] = useState('');
  const [filtro, setFiltro] = useState<IdFiltro>('todos');
  // The key of the one open card, or '' when all are closed. A search that hides the card doesn't
  // clear it, so it is open again when it comes back.
  const [aberta, setAberta] = useState('');
  // A counter and not a flag: choosing the same filter twice still changes the value, which
  // `AVista` gets as `quando`.
  const [escolhas, setEscolhas] = useState(0);
  /** The list comes into view: above the keyboard too, for who types. */
  const mostrarLista = () => setEscolhas((antes) => antes + 1);
  const buscar = (texto: string) => {
    setBusca(texto);
    mostrarLista();
  };
  // Shared by the chips and by the key that shows all the expiring companies, so both bring the
  // list into view.
  const filtrar = (id: IdFiltro) => {
    setFiltro(id);
    mostrarLista();
  };
  // The state is read through the updater, so the callback stays the same between renders. With
  // 'a' open, a tap on 'a' gives '' and a tap on 'b' gives 'b', which closes 'a' in the same step.
  const alternar = useCallback((chave: string) => setAberta((antes) => (antes === chave ? '' : chave)), []);

  // `hoje` is a dependency because the lines are built from it: when the day changes they are
  // built again, and all that follows from them too.
  const linhas = useMemo(() => montarLinhas(empresas, hoje), [empresas, hoje]);
  const resumo = useMemo(() => resumirLinhas(linhas, comissoes), [linhas, comissoes]);
  // Takes the unfiltered lines with an empty search and the same filter id that `aoVerTodas` sets,
  // so what the head announces agrees with the list it leads to, as long as nothing is typed in
  // the search.
  const vencendo = useMemo(() => filtrarLinhas(linhas, '', 'proximos-3'), [linhas]);
  const visiveis = useMemo(() => filtrarLinhas(linhas, busca, filtro), [linhas, busca, filtro]);

  // `extraData` carries the open key because `data` doesn't change when a card is opened; without
  // it the list could leave the rows as they were drawn.
  return (
    <TelaLista
      noite
      hero={hero}
      mensagem={mensagemDaPagina(carga)}
      aoAtualizar={carga.atualizar}
      data={visiveis}
      extraData={aberta}
      keyExtractor={({ chave }) => chave}
      renderItem={({ item }) => (
        <CartaoEmpresa linha={item} aberta={item.chave === aberta} aoAlternar={alternar} />
      )}
      ListHeaderComponent={
        <View style={estilos.topo}>
          <Pilha>
            <Surgir duracao={420} de={1}>
              <Contagens resumo={resumo} />
            </Surgir>
            <Saude resumo={resumo} />
            <Vencendo linhas={vencendo} aoVerTodas={() => filtrar('proximos-3')} />
          </Pilha>
          <AVista quando={escolhas} noTopo style={estilos.alvo}>
            <Busca
              valor={busca}
              aoMudar={buscar}
              dica="Buscar empresa, responsável, telefone..."
              style={estilos.busca}
            />
            <Chips cheio opcoes={FILTROS} escolhido={filtro} aoEscolher={filtrar} />
            <TituloSecao
              sobretitulo="Lista"
              titulo={contar(visiveis.length, 'empresa')}
              aoLado={
                <Tecla
                  rotulo="Atualizar empresas"
                  icone="refresh"
                  canto="baixoEsquerda"
                  fundo={cores.cartao}
                  ocupado={carga.carregando}
                  aoTocar={() => void carga.atualizar()}
                  style={estilos.atualizar}
                />
              }
            />
          </AVista>
        </View>
      }
      ListEmptyComponent={
        <Pilha>
          <EstadoVazio
            icone="business-outline"
            titulo="Nenhuma empresa encontrada"
            texto="Ajuste os filtros ou cadastre uma nova empresa na área do parceiro."
          />
        </Pilha>
      }
    />
  );
}

const estilos = StyleSheet.create({
  topo: { paddingTop: 8 },
  alvo: { paddingTop: 8, marginTop: 4 },
  busca: { marginHorizontal: 16, marginBottom: 8 },
  atualizar: { borderWidth: 1, borderColor: cores.linha },
});

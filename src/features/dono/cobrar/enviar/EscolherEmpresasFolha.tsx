/*
 * Shows the companies as a searchable list of checkboxes in a sheet and hands the ticked ids back
 * to the caller. The companies come from useEmpresas, the search text narrows what is drawn, and a
 * tap on a row toggles its id in local state. That state starts from the caller's selection and
 * leaves the component only through aoConfirmar, so the sheet compares the two to know whether
 * closing would lose anything.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';

import { formatarTelefone, somenteDigitos } from '@/lib/telefone';
import { algumContem, contar } from '@/lib/texto';
import { alternar, mesmos } from '@/lib/valores';
import type { EmpresaDono } from '@/services/dono/empresas';
import { Busca } from '@/ui/campos/Busca';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Folha } from '@/ui/janelas/Folha';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { FormaMarcador } from '@/ui/campos/Marcador';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { EstadoLista } from '../../EstadoLista';
import { LogoEmpresa } from '../../LogoEmpresa';
import { statusAssinatura } from '../../statusAssinatura';
import { TeclasFolha } from '../../TeclasFolha';
import { useEmpresas } from '../../useEmpresas';

interface Props extends PropsJanela {
  /**
   * Both the starting ticks and the measure for semPerda: while the ticks still match it, there is
   * nothing to lose.
   */
  selecionadas: readonly number[];
  /**
   * Gets the whole new selection, not the difference, and the list may be empty. Closing the sheet
   * afterwards is up to the caller.
   */
  aoConfirmar: (ids: readonly number[]) => void;
}

/** Picks the companies one by one. What was ticked counts only once it is confirmed. */
export function EscolherEmpresasFolha({ selecionadas, aoConfirmar, ...janela }: Props) {
  const carga = useEmpresas();
  // The argument counts only on the first render: if selecionadas changes while this stays
  // mounted, the ticks don't follow. "Limpar" empties this state alone, so the caller keeps its
  // old selection until the confirm key is tapped.
  const [escolhidas, setEscolhidas] = useState(selecionadas);
  const [busca, setBusca] = useState('');
  // A fixed height, so the sheet doesn't shrink as the search leaves fewer rows; a window 800 high
  // gives the list 440.
  const altura = useWindowDimensions().height * 0.55;
  // The search hides rows but unticks nothing: a ticked company that doesn't match is still
  // counted in the footer and still confirmed.
  const mostradas = (carga.dados ?? []).filter(({ nome, slug, responsavel_nome }) =>
    algumContem([nome, slug, responsavel_nome], busca),
  );
  return (
    <Folha
      {...janela}
      guardaTexto
      semPerda={mesmos(escolhidas, selecionadas)}
      titulo="Escolher empresas"
      apoio={contar(escolhidas.length, 'selecionada')}
      rolavel={false}
      rodape={
        <TeclasFolha
          texto={`Usar ${escolhidas.length}`}
          aoTocar={() => aoConfirmar(escolhidas)}
          textoCancelar="Limpar"
          aoCancelar={() => setEscolhidas([])}
        />
      }
    >
      <Busca valor={busca} aoMudar={setBusca} dica="Buscar empresa..." style={estilos.busca} />
      <FlatList
        data={mostradas}
        keyExtractor={({ id }) => String(id)}
        keyboardShouldPersistTaps="handled"
        style={{ height: altura }}
        ListHeaderComponent={<EstadoLista carga={carga} linhas={5} />}
        ListEmptyComponent={carga.dados ? <EstadoVazio titulo="Nenhuma empresa encontrada" /> : null}
        renderItem={({ item }) => (
          <Linha
            empresa={item}
            escolhida={escolhidas.includes(item.id)}
            aoTocar={() => setEscolhidas((antes) => alternar(antes, item.id))}
          />
        )}
      />
    </Folha>
  );
}

interface PropsLinha {
  empresa: EmpresaDono;
  escolhida: boolean;
  aoTocar: () => void;
}

function Linha({ empresa, escolhida, aoTocar }: PropsLinha) {
  const { nome, logo_url, responsavel_telefone: telefone, assinatura_status } = empresa;
  // Only the label depends on this, so a company without a usable number can still be ticked.
  // "(11) 9999" has 6 digits, fewer than 10, and reads "Sem WhatsApp".
  const contato = somenteDigitos(telefone).length < 10 ? 'Sem WhatsApp' : formatarTelefone(telefone);
  const situacao = statusAssinatura(assinatura_status);
  return (
    <Toque
      papel="checkbox"
      rotulo={[nome, contato, situacao.rotulo].join(', ')}
      marcado={escolhida}
      onPress={aoTocar}
      style={[estilos.linha, escolhida && estilos.escolhida]}
    >
      <FormaMarcador marcado={escolhida} />
      <LogoEmpresa nome={nome} url={logo_url} tamanho={34} />
      <View style={estilos.textos}>
        <Texto papel="rotulo" linhas={1}>
          {nome}
        </Texto>
        <Texto papel="apoio">{contato}</Texto>
      </View>
      <Texto papel="status" cor={tons[situacao.tom].texto}>
        {situacao.rotulo}
      </Texto>
    </Toque>
  );
}

const estilos = StyleSheet.create({
  busca: { marginBottom: 8 },
  linha: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 8,
    paddingVertical: 6,
    borderRadius: 18,
  },
  escolhida: { backgroundColor: cores.escolhido },
  textos: { flex: 1, minWidth: 0 },
});

import { useDeferredValue, useEffect, useEffectEvent, useRef, type ReactNode } from 'react';
import { PixelRatio, StyleSheet, View } from 'react-native';

import { formatarTelefone } from '@/lib/telefone';
import type { Cliente } from '@/services/admin/clientes';
import { useMexer } from '@/ui/base/janelas';
import { emVozAlta } from '@/ui/base/plataforma';
import { useMostrarAchados } from '@/ui/base/AcimaDoTeclado';
import { Botao } from '@/ui/teclas/Botao';
import { Busca } from '@/ui/campos/Busca';
import { Cartao } from '@/ui/pagina/Cartao';
import { Etiqueta } from '@/ui/pagina/Etiqueta';
import { Icone, type NomeIcone } from '@/ui/Icone';
import { Rodinha } from '@/ui/Rodinha';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { FotoRegistro } from '../FotoRegistro';
import type { FonteClientes } from './useClientesBusca';

/** Milliseconds without a key pressed before the list is asked for. */
const PAUSA = 250;

interface Props<C extends Cliente> {
  fonte: FonteClientes<C>;
  valor: string;
  aoMudar: (texto: string) => void;
  aoEscolher: (cliente: C) => void;
  rotulo: string;
  dica: string;
  /** Said when nobody fits. */
  vazio: string;
  /** The field alone: somebody has been chosen. */
  semResultados?: boolean;
  /** Under the name; the phone when left out. */
  contato?: (cliente: C) => string;
  /** It may take two lines: every row has room for them. */
  contatoLongo?: boolean;
  /** Who has the tag "Google". Left out: nobody. */
  google?: (cliente: C) => boolean;
  /** A word at the end of each row. */
  acao?: string;
  /** An icon in place of the word. */
  iconeAcao?: NomeIcone;
}

/** Finds one of the company's clients by name or phone, while it is typed. */
export function BuscaCliente<C extends Cliente>(props: Props<C>) {
  const { fonte, valor, aoMudar, rotulo, dica, semResultados } = props;
  const procurando = !semResultados && valor.trim().length >= 2;
  const falta = procurando && fonte.pendente !== undefined;
  const lista = useRef<View>(null);
  const mostrarAchados = useMostrarAchados();
  const carregar = useEffectEvent(() => fonte.pendente?.carregar());
  useEffect(() => {
    if (!falta) return;
    const pausa = setTimeout(carregar, PAUSA);
    return () => clearTimeout(pausa);
  }, [falta, valor]);

  return (
    <View style={{ gap: 8 }}>
      <Texto papel="rotulo">{rotulo}</Texto>
      <Busca valor={valor} aoMudar={aoMudar} dica={dica} rotulo={rotulo} autoCapitalize="words" />
      {procurando && (
        <View ref={lista} onLayout={() => mostrarAchados(lista)}>
          {fonte.pendente ? (
            <Espera {...fonte.pendente} altura={alturaDaLinha(props.contatoLongo)} />
          ) : (
            <Achados {...props} />
          )}
        </View>
      )}
    </View>
  );
}

/** A client's name and the contact below it, at the size that texts have on this phone. */
const alturaDaLinha = (contatoLongo = false) =>
  Math.max(56, 8 + (contatoLongo ? 58 : 40) * Math.min(PixelRatio.getFontScale(), 1.25));

interface PropsSemLista {
  texto: string;
  altura: number;
  antes?: ReactNode;
  depois?: ReactNode;
}

/** As high as one client: whoever is found moves nothing below. */
function SemLista({ texto, altura, antes, depois }: PropsSemLista) {
  return (
    <Cartao style={estilos.lista}>
      <View {...emVozAlta} style={[estilos.linha, { minHeight: altura }]}>
        {antes}
        <Texto papel="apoio" style={estilos.textos}>
          {texto}
        </Texto>
        {depois}
      </View>
    </Cartao>
  );
}

type PropsEspera = NonNullable<FonteClientes<Cliente>['pendente']> & { altura: number };

const Espera = ({ tentar, falhou, altura }: PropsEspera) =>
  falhou ? (
    <SemLista
      altura={altura}
      texto="Não foi possível buscar os clientes."
      depois={<Botao variante="link" texto="Tentar novamente" aoTocar={tentar} />}
    />
  ) : (
    <SemLista altura={altura} texto="Buscando clientes..." antes={<Rodinha tamanho={20} />} />
  );

/** Follow the typing a moment behind it, so that the field never waits for them. */
function Achados<C extends Cliente>(props: Props<C>) {
  const { fonte, valor, vazio, aoEscolher, contato, contatoLongo, google, acao, iconeAcao } = props;
  const altura = alturaDaLinha(contatoLongo);
  const texto = useDeferredValue(valor);
  const mexer = useMexer();
  const achados = fonte.procurar(texto);
  if (!achados.length) return <SemLista altura={altura} texto={vazio} />;
  const { limite } = fonte;
  return (
    <Cartao style={estilos.lista}>
      {achados.slice(0, limite).map((cliente, i) => {
        const telefone = formatarTelefone(cliente.telefone_principal || cliente.telefone);
        const apoio = contato ? contato(cliente) : telefone || 'Sem telefone';
        return (
          <Toque
            key={cliente.id || `sem-id-${i}`}
            rotulo={`Selecionar ${cliente.nome || 'Cliente'}, ${apoio}`}
            onPress={() => {
              mexer();
              aoEscolher(cliente);
            }}
            style={[estilos.linha, { minHeight: altura }]}
          >
            <FotoRegistro registro={cliente} tipo="cliente" />
            <View style={estilos.textos}>
              <Texto papel="nome" linhas={2}>
                {cliente.nome || 'Cliente'}
              </Texto>
              <Texto papel="apoio">{apoio}</Texto>
            </View>
            <View style={estilos.lado}>
              {google?.(cliente) && <Etiqueta texto="Google" tom="azul" />}
              {iconeAcao ? (
                <Icone nome={iconeAcao} cor={cores.destaque} />
              ) : (
                acao && (
                  <Texto papel="subrotulo" cor={cores.destaque}>
                    {acao}
                  </Texto>
                )
              )}
            </View>
          </Toque>
        );
      })}
      {achados.length > limite && (
        <Texto papel="apoio" style={estilos.mais}>
          {`Há mais clientes além destes ${limite}. Digite o telefone ou o nome inteiro.`}
        </Texto>
      )}
    </Cartao>
  );
}

const estilos = StyleSheet.create({
  lista: { padding: 6 },
  linha: {
    paddingHorizontal: 6,
    paddingVertical: 4,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
  },
  textos: { flex: 1, minWidth: 0 },
  lado: { alignItems: 'flex-end', gap: 2 },
  mais: { paddingHorizontal: 6, paddingVertical: 8 },
});

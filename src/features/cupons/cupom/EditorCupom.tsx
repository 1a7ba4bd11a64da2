/*
 * Edits a coupon, or makes a new one, in a full-screen form with a live ticket on top. All fields
 * live in one formulario object, which formularioDoCupom fills once and mudar alters. On saving,
 * problemaDoCupom checks the form first, then payloadCupom turns it into what is sent, and
 * acoes.executar runs the call. After an update the window closes and the coupon in the loaded
 * list is replaced by what was sent; after a creation the window only closes.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { comSalvo } from '@/components/tela/naLista';
import { useIdNovo, type Lido } from '@/components/tela/useAcoesPainel';
import { hojeLocal } from '@/lib/datas';
import { plural } from '@/lib/texto';
import type { Servico } from '@/services/admin/catalogo';
import { atualizarCupom, CANAIS_CUPOM, criarCupom, type Cupom } from '@/services/cupons';
import { Botao } from '@/ui/teclas/Botao';
import { Campo } from '@/ui/campos/Campo';
import { CampoCodigo } from '@/ui/campos/CampoCodigo';
import { CampoData } from '@/ui/campos/CampoData';
import { CampoDinheiro } from '@/ui/campos/CampoDinheiro';
import { CampoNumero } from '@/ui/campos/CampoNumero';
import { Cartao } from '@/ui/pagina/Cartao';
import { EditorTelaCheia } from '@/ui/janelas/EditorTelaCheia';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { Segmentos } from '@/ui/escolhas/Segmentos';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { useFaltas } from '@/ui/campos/useFaltas';

import { EscolhaServicos } from '../EscolhaServicos';
import type { TelaCupons } from '../useCupons';
import { Bilhete } from './Bilhete';
import {
  formularioDoCupom,
  gerarCodigo,
  mascararCodigo,
  payloadCupom,
  previaDesconto,
  problemaDoCupom,
} from './formulario';
import { situacaoAgora } from './regras';

interface Props extends PropsJanela {
  /** Null for a new one. */
  cupom: Lido<Cupom> | null;
  tela: TelaCupons;
  servicos: readonly Servico[] | null;
}

/**
 * The values are literals through "as const", so the one chosen fits the form's tipo without a
 * cast.
 */
const TIPOS = [
  { valor: 'percentual', texto: 'Porcentagem (%)' },
  { valor: 'valor', texto: 'Valor fixo (R$)' },
] as const;
const QUANTIDADES = [
  { valor: 'livre', texto: 'Sem limite' },
  { valor: 'limitada', texto: 'Quantidade limitada' },
] as const;
const CANAIS = CANAIS_CUPOM.map(([valor, texto]) => ({ valor, texto }));

export function EditorCupom({ cupom, tela: { slug, token, acoes, carga }, servicos, ...janela }: Props) {
  // The function runs on the first render only. If the cupom prop changes while the editor stays
  // mounted, the form keeps what it had, so another coupon needs a fresh mount.
  const [formulario, setFormulario] = useState(() => formularioDoCupom(cupom));
  const [erro, setErro] = useState('');
  const faltas = useFaltas();
  // Merges into the latest state, not the one of this render, so two changes in the same tick both
  // survive. Fields that aren't named keep their values.
  const mudar = (campos: Partial<typeof formulario>) => setFormulario((antes) => ({ ...antes, ...campos }));
  const { id, codigo, tipo, limitado, usos, servicosIds } = formulario;

  const novo = useIdNovo('cupom');
  // An existing coupon is keyed by its id, a new one by the id from useIdNovo. The same key goes
  // to executar and to ocupado below; if they differed, the save button would not show the save
  // under way.
  const chave = id ? `cupom-${id}` : novo;

  function salvar() {
    // Clears the last failure before the check, because erro is shown ahead of faltas.mensagem and
    // would hide what the form itself lacks.
    setErro('');
    // A truthy answer from apontar ends the save here, before any request.
    if (faltas.apontar(problemaDoCupom(formulario))) return;
    // The id in the form decides between update and creation. chamar and aoConcluir both close
    // over the formulario of the render in which the save began, so what is written into the list
    // comes from the same form as what was sent, even if fields change meanwhile.
    void acoes.executar(chave, {
      chamar: () =>
        id
          ? atualizarCupom(slug, token, id, payloadCupom(formulario))
          : criarCupom(slug, token, payloadCupom(formulario)),
      aoConcluir: () => {
        janela.aoFechar();
        // A new coupon has no row to replace, and its id isn't known from the form, so the list is
        // left alone here.
        if (!cupom) return;
        // What is copied from the page must be what holds by now.
        const enviado = payloadCupom(formulario);
        // The label and the state aren't typed in the form, so both are worked out again here.
        // situacaoAgora gets the old coupon with the sent fields laid over it: the order of the
        // spread matters, as the old values would otherwise win.
        const salvo = {
          ...enviado,
          rotulo_desconto: previaDesconto(formulario),
          situacao: situacaoAgora({ ...cupom, ...enviado }, hojeLocal()),
        };
        // Builds on the list as it stands when the answer arrives, so changes made to it during
        // the request are kept.
        carga.trocar((antes) => ({ ...antes, cupons: comSalvo(antes.cupons, cupom.id, salvo) }));
      },
      // An empty message falls back on the fixed text too, because of || in place of ??.
      sucesso: (resposta) => resposta.message || 'Cupom salvo.',
      falha: 'Não foi possível salvar.',
      aoFalhar: setErro,
      registro: codigo,
      conferirEm: id ? undefined : 'a lista de cupons',
    });
  }

  // The ticket follows each change; 'SEUCODIGO' is shown there while the code is empty and never
  // enters the form. Typed codes pass through mascararCodigo, but the one from gerarCodigo is
  // stored as it comes. Switching tipo leaves valor alone: "15" typed as a percentage stays as the
  // amount in reais. Choosing "Sem limite" does clear limiteTotal, so a 50 typed before is gone on
  // switching back. Once usos is above 0 the total includes past uses: 50 with 12 used leaves 38.
  return (
    <EditorTelaCheia
      {...janela}
      sobretitulo="CUPOM DE DESCONTO"
      titulo={id ? `Editar ${codigo}` : 'Novo cupom'}
      umaLinha
      textoSalvar="Salvar cupom"
      aoSalvar={salvar}
      salvando={acoes.ocupado(chave)}
      erro={erro || faltas.mensagem}
      faltas={faltas}
    >
      <Bilhete
        grande
        desconto={previaDesconto(formulario)}
        codigo={codigo || 'SEUCODIGO'}
        tom="verde"
        fundo={cores.fundo}
      />
      <Cartao titulo="1. Código e desconto">
        <View style={estilos.grupo}>
          <CampoCodigo
            nome="codigo"
            rotulo="Código"
            valor={codigo}
            aoMudar={(texto) => mudar({ codigo: mascararCodigo(texto) })}
            dica="Ex.: BEMVINDO10"
            ajuda="Letras e números, sem espaços. É o que o cliente digita."
            maxLength={30}
            depois={
              <Botao
                variante="link"
                texto="Gerar"
                rotulo="Gerar código"
                aoTocar={() => mudar({ codigo: gerarCodigo() })}
              />
            }
          />
          <Campo
            rotulo="Descrição (interna, opcional)"
            valor={formulario.descricao}
            aoMudar={(descricao) => mudar({ descricao })}
            dica="Ex.: Boas-vindas para novos clientes"
            maxLength={160}
          />
          <Segmentos opcoes={TIPOS} escolhido={tipo} aoEscolher={(novo) => mudar({ tipo: novo })} />
          <View style={estilos.lado}>
            {tipo === 'valor' ? (
              <CampoDinheiro
                nome="valor"
                rotulo="Desconto (R$)"
                valor={formulario.valor}
                aoMudar={(valor) => mudar({ valor })}
                dica="15,00"
                style={estilos.metade}
              />
            ) : (
              <CampoNumero
                decimal
                nome="valor"
                rotulo="Desconto (%)"
                valor={formulario.valor}
                aoMudar={(valor) => mudar({ valor })}
                dica="10"
                style={estilos.metade}
              />
            )}
            <CampoDinheiro
              nome="valorMinimo"
              rotulo="Valor mínimo"
              valor={formulario.valorMinimo}
              aoMudar={(valorMinimo) => mudar({ valorMinimo })}
              dica="Opcional"
              style={estilos.metade}
            />
          </View>
        </View>
      </Cartao>
      <Cartao titulo="2. Quantidade de cupons">
        <View style={estilos.grupo}>
          <Segmentos
            opcoes={QUANTIDADES}
            escolhido={limitado ? 'limitada' : 'livre'}
            aoEscolher={(escolha) =>
              mudar(escolha === 'limitada' ? { limitado: true } : { limitado: false, limiteTotal: '' })
            }
          />
          {limitado && (
            <CampoNumero
              nome="limiteTotal"
              rotulo={usos > 0 ? 'Total de cupons, com os já usados' : 'Cupons disponíveis'}
              valor={formulario.limiteTotal}
              aoMudar={(limiteTotal) => mudar({ limiteTotal })}
              dica="Ex.: 50"
            />
          )}
          <CampoNumero
            rotulo="Usos por cliente"
            valor={formulario.limitePorCliente}
            aoMudar={(limitePorCliente) => mudar({ limitePorCliente })}
            dica="Sem limite"
          />
          {limitado && (
            <Texto papel="apoio">
              {`${usos > 0 ? `${plural(usos, 'Já foi usado', 'Já foram usados')} ${usos}. ` : ''}Quando acabarem, o cupom fica indisponível sozinho.`}
            </Texto>
          )}
        </View>
      </Cartao>
      <Cartao titulo="3. Validade">
        <View style={estilos.lado}>
          <CampoData
            limpavel
            rotulo="Válido a partir de"
            dica="Sem data"
            valor={formulario.inicio}
            aoMudar={(inicio) => mudar({ inicio })}
            style={estilos.metade}
          />
          <CampoData
            limpavel
            rotulo="Válido até"
            dica="Sem data"
            valor={formulario.fim}
            aoMudar={(fim) => mudar({ fim })}
            style={estilos.metade}
          />
        </View>
      </Cartao>
      <Cartao titulo="4. Onde e em quais serviços">
        <View style={estilos.grupo}>
          <Segmentos opcoes={CANAIS} escolhido={formulario.canal} aoEscolher={(canal) => mudar({ canal })} />
          <EscolhaServicos
            servicos={servicos}
            escolhidos={servicosIds}
            aoMudar={(ids) => mudar({ servicosIds: ids })}
          />
        </View>
      </Cartao>
      <Cartao titulo="5. Regras extras">
        <LinhaInterruptor
          titulo="Somente na primeira visita"
          ligado={formulario.primeiraVisita}
          aoMudar={(primeiraVisita) => mudar({ primeiraVisita })}
        />
        <LinhaInterruptor
          titulo="Cupom ativo"
          ligado={formulario.ativo}
          aoMudar={(ativo) => mudar({ ativo })}
        />
      </Cartao>
    </EditorTelaCheia>
  );
}

/**
 * Two halves stand side by side from 148 + 8 + 148 = 304 of width on. Below that the second wraps,
 * and flexGrow lets each fill its line.
 */
const estilos = StyleSheet.create({
  grupo: { gap: 10 },
  lado: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  metade: { flexGrow: 1, flexBasis: 148 },
});

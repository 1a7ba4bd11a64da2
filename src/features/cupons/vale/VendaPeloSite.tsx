/*
 * Edits the settings for selling gift cards on the company's page in a full-screen form. The
 * settings as read fill the form once, and each field then merges its change into that one object.
 * Saving checks the form, sends the payload through the screen's acoes and, when it succeeds,
 * closes the window and puts the returned settings into the screen's data. Turning off free
 * amounts or services hides their fields but keeps what was entered, so turning them on again
 * brings it back.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Servico } from '@/services/admin/catalogo';
import { salvarConfigVendaSite } from '@/services/valePresente';
import { Campo } from '@/ui/campos/Campo';
import { CampoDinheiro } from '@/ui/campos/CampoDinheiro';
import { CampoNumero } from '@/ui/campos/CampoNumero';
import { Cartao } from '@/ui/pagina/Cartao';
import { EditorTelaCheia } from '@/ui/janelas/EditorTelaCheia';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { LadoALado } from '@/ui/pagina/LadoALado';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { useFaltas } from '@/ui/campos/useFaltas';

import { LinhasServicos } from '../EscolhaServicos';
import type { TelaCupons, VendaSite } from '../useCupons';
import { formularioDoSite, payloadSite, problemaDoSite } from './formularioSite';

interface Props extends PropsJanela {
  /** As it was read: what was never read is never saved over. */
  venda: VendaSite;
  /**
   * Lends the shared runner of actions, the loaded data to update after saving, and the access
   * used for the call.
   */
  tela: TelaCupons;
  servicos: readonly Servico[] | null;
}

/**
 * The same key starts the save and asks whether it is running; with two different ones the save
 * button would never look busy.
 */
const SITE = 'site';

/** How gift cards are sold on the company's booking page. */
export function VendaPeloSite({ venda, tela, servicos, ...janela }: Props) {
  const { carga, acoes, slug, token } = tela;
  // Null when there are no settings to start from. The check and the payload get it as well as the
  // form, so all three work from the same reading.
  const config = venda.config ?? null;
  // Worked out on the first render only: data reloaded behind the window doesn't overwrite what is
  // being typed.
  const [formulario, setFormulario] = useState(() => formularioDoSite(config));
  // The failure of the call, kept apart from the form's own faults in faltas; when both are there,
  // this one is shown.
  const [erro, setErro] = useState('');
  const faltas = useFaltas();
  // Merges into the latest state instead of the rendered one, so two changes before a redraw are
  // both kept.
  const mudar = (campos: Partial<typeof formulario>) => setFormulario((antes) => ({ ...antes, ...campos }));
  // Only shown here, not edited: key and payee are joined and a missing one is left out. Without
  // pix an amber note says where to register the key.
  const { pix } = venda;

  function salvar() {
    // Cleared before the check, since an old failure would otherwise cover the message about a
    // field.
    setErro('');
    // A truthy answer means that a fault was found and pointed out, and nothing is sent.
    if (faltas.apontar(problemaDoSite(formulario, config))) return;
    void acoes.executar(SITE, {
      // Built when the call is made, from the form as it was at the press.
      chamar: () => salvarConfigVendaSite(slug, token, payloadSite(formulario, config)),
      aoConcluir: ({ config: salva }) => {
        // Closing happens only here, so a refused save leaves the window open with everything
        // typed and its message in erro.
        janela.aoFechar();
        // Replaces only the settings within vendaSite; the Pix data beside them and the rest of
        // the screen's data are carried over. As no reload is asked for, this is what makes the
        // next opening start from the saved values. An answer without settings leaves the old ones
        // in place.
        if (salva) carga.trocar((antes) => ({ ...antes, vendaSite: { ...antes.vendaSite, config: salva } }));
      },
      recarrega: false,
      // An empty message from the server also falls back to the fixed text.
      sucesso: (resposta) => resposta.message || 'Configuração salva.',
      falha: 'Não foi possível salvar.',
      aoFalhar: setErro,
    });
  }

  return (
    <EditorTelaCheia
      {...janela}
      sobretitulo="VALE-PRESENTE"
      titulo="Venda pelo site"
      textoSalvar="Salvar"
      aoSalvar={salvar}
      salvando={acoes.ocupado(SITE)}
      erro={erro || faltas.mensagem}
      faltas={faltas}
    >
      <Cartao>
        <LinhaInterruptor
          titulo={'Mostrar "Presenteie quem você ama" na página da empresa'}
          ligado={formulario.site_ativo}
          aoMudar={(site_ativo) => mudar({ site_ativo })}
        />
        <Texto papel="apoio" style={estilos.linha}>
          O cliente escolhe o presente, paga no Pix e o pedido chega aqui para você confirmar. Só então a
          venda entra no Financeiro e o código vai para o WhatsApp do comprador.
        </Texto>
        {pix ? (
          <Texto papel="apoio" peso={600} style={estilos.linha}>
            {`Pix exibido: ${[pix.chave, pix.favorecido].filter(Boolean).join(' · ')}`}
          </Texto>
        ) : (
          <Texto papel="apoio" peso={600} cor={tons.ambar.texto} style={estilos.linha}>
            Cadastre a chave Pix em Configurações › Diduramento, em “Receber sinal via PIX”. Sem ela, a seção
            não aparece.
          </Texto>
        )}
      </Cartao>
      <Cartao titulo="1. Textos">
        <View style={estilos.grupo}>
          <Campo
            rotulo="Título"
            valor={formulario.titulo}
            aoMudar={(titulo) => mudar({ titulo })}
            maxLength={80}
          />
          <Campo
            multilinha
            rotulo="Texto de apoio"
            valor={formulario.subtitulo}
            aoMudar={(subtitulo) => mudar({ subtitulo })}
            maxLength={220}
          />
        </View>
      </Cartao>
      <Cartao titulo="2. Valores">
        <View style={estilos.grupo}>
          <Campo
            nome="valores"
            rotulo="Valores sugeridos (separe por vírgula)"
            valor={formulario.valores}
            aoMudar={(valores) => mudar({ valores })}
            dica="50, 100, 150, 200"
          />
          <LinhaInterruptor
            titulo="Permitir outro valor"
            ligado={formulario.permitir_valor_livre}
            aoMudar={(permitir_valor_livre) => mudar({ permitir_valor_livre })}
          />
          {formulario.permitir_valor_livre && (
            <LadoALado>
              <CampoDinheiro
                nome="valor_minimo"
                rotulo="Mínimo"
                valor={formulario.valor_minimo}
                aoMudar={(valor_minimo) => mudar({ valor_minimo })}
                style={estilos.metade}
              />
              <CampoDinheiro
                nome="valor_maximo"
                rotulo="Máximo"
                valor={formulario.valor_maximo}
                aoMudar={(valor_maximo) => mudar({ valor_maximo })}
                style={estilos.metade}
              />
            </LadoALado>
          )}
        </View>
      </Cartao>
      <Cartao titulo="3. Serviços">
        <LinhaInterruptor
          titulo="Permitir presentear um serviço"
          ligado={formulario.permitir_servicos}
          aoMudar={(permitir_servicos) => mudar({ permitir_servicos })}
        />
        {formulario.permitir_servicos && (
          <>
            <Texto papel="apoio">Nenhum marcado = todos os serviços ativos.</Texto>
            <LinhasServicos
              servicos={servicos}
              escolhidos={formulario.servicos_ids}
              aoMudar={(servicos_ids) => mudar({ servicos_ids })}
            />
          </>
        )}
      </Cartao>
      <Cartao titulo="4. Validade">
        <CampoNumero
          rotulo="Meses (0 = sem validade)"
          valor={formulario.validade_meses}
          aoMudar={(validade_meses) => mudar({ validade_meses })}
        />
      </Cartao>
    </EditorTelaCheia>
  );
}

/**
 * metade lets the minimum and the maximum share their row equally.
 */
const estilos = StyleSheet.create({
  linha: { marginTop: 6 },
  grupo: { gap: 10 },
  metade: { flex: 1 },
});

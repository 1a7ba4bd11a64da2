/*
 * Edits what the platform does when a company registers. The configuration read by useAutomacoes
 * stays untouched, while edicoes holds just the fields changed in this sheet. comEdicoes lays one
 * over the other, and the result feeds the form, the check and the save alike. Campos keeps no
 * state: it reports partial changes upward and is drawn again from the merged configuration. A
 * save passes conferirAutomacoes first and closes the sheet when it succeeds.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { comEdicoes } from '@/lib/edicoes';
import { salvarAutomacoesDono, type ConfigAutomacoes } from '@/services/dono/conta';
import { Botao } from '@/ui/teclas/Botao';
import { Campo } from '@/ui/campos/Campo';
import { Chip } from '@/ui/escolhas/Chips';
import { Folha } from '@/ui/janelas/Folha';
import { perguntarSair } from '@/ui/dialogos/perguntarSair';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { Nota } from '@/ui/pagina/Nota';
import { Texto } from '@/ui/Texto';
import { TituloSecao } from '@/ui/pagina/TituloSecao';
import { useFaltas } from '@/ui/campos/useFaltas';

import { useDono } from '../../contexto';
import { EstadoLista } from '../../EstadoLista';
import { TeclasFolha } from '../../TeclasFolha';
import { erroToast, useAcoesToast } from '../../useAcoesToast';
import { useAutomacoes } from '../../useAutomacoes';
import { LIMITE_MENSAGEM, Variaveis } from '../../Variaveis';
import { conferirAutomacoes, lerAutomacoes, rotuloAtraso } from './regras';

/** What the platform does by itself when a company registers. Only what this opening has read can be saved. */
export function AutomacoesFolha({ aoFechar, ...janela }: PropsJanela) {
  const { token, irPara } = useDono();
  const carga = useAutomacoes('automacoes', lerAutomacoes, 'Erro ao carregar as automações.');
  const [edicoes, setEdicoes] = useState<Partial<ConfigAutomacoes>>({});
  // Null until the configuration has been read. The form and the save both depend on that, so
  // defaults can't be written over settings that nobody has seen.
  const config = comEdicoes(carga.dados?.config ?? null, edicoes);
  const { executar, ocupado } = useAcoesToast();
  // Compares values instead of asking whether something was touched: a switch turned on and off
  // again counts as unchanged. The strict comparison fits plain values; a field holding a list or
  // an object would count as changed with each new copy.
  const mudou = Object.entries(edicoes).some(
    ([campo, valor]) => carga.dados?.config[campo as keyof ConfigAutomacoes] !== valor,
  );
  // Leaves for the WhatsApp sheet, where MaisAba takes up the request. The question comes before
  // aoFechar because the edits live in this sheet; if the owner refuses, it stays open with them
  // and no request is sent.
  async function conectar() {
    if (mudou && !(await perguntarSair())) return;
    aoFechar();
    irPara({ aba: 'mais', abrir: 'whatsapp' });
  }
  const faltas = useFaltas();

  const salvar = () => {
    // The button is disabled in this case too; the check here also assures the compiler that
    // config isn't null below.
    if (!config) return;
    // A fault is pointed out at its field and by toast, and nothing is sent.
    if (faltas.apontar(conferirAutomacoes(config), erroToast)) return;
    // The key 'salvar' is the one that ocupado is asked about below. If the two differ, the sheet
    // and its button don't show the save as running.
    void executar('salvar', {
      // Sends the whole merged configuration, not just the edits, so untouched fields go back as
      // they were read.
      chamar: () => salvarAutomacoesDono(token, config),
      aoConcluir: aoFechar,
      sucesso: 'Automações salvas.',
      falha: 'Erro ao salvar.',
    });
  };

  // Until there is data, EstadoLista stands in for the form. In the props of Campos, config must
  // come after the spread of carga.dados, which brings a config of its own: the other way round
  // the fields would show the server's values and ignore the edits.
  return (
    <Folha
      {...janela}
      faltas={faltas}
      aoFechar={aoFechar}
      semPerda={!mudou}
      salvando={ocupado('salvar')}
      titulo="Automações"
      apoio="O que o sistema faz sozinho quando uma empresa se cadastra."
      rodape={
        <TeclasFolha
          texto="Salvar"
          icone="checkmark"
          ocupado={ocupado('salvar')}
          desabilitado={!config}
          aoTocar={salvar}
          aoCancelar={aoFechar}
        />
      }
    >
      {carga.dados && config ? (
        <Campos
          {...carga.dados}
          config={config}
          aoMudar={(mudanca) => setEdicoes((antes) => ({ ...antes, ...mudanca }))}
          aoConectar={() => void conectar()}
        />
      ) : (
        <EstadoLista carga={carga} />
      )}
    </Folha>
  );
}

/**
 * Taken from what lerAutomacoes returns, so a field added there reaches Campos without being
 * declared again.
 */
type PropsCampos = ReturnType<typeof lerAutomacoes> & {
  /**
   * Takes only the fields that changed; they are added to earlier edits, so a switch needn't know
   * about the message.
   */
  aoMudar: (mudanca: Partial<ConfigAutomacoes>) => void;
  aoConectar: () => void;
};

function Campos({ config, padrao, atrasos, variaveis, conectado, aoMudar, aoConectar }: PropsCampos) {
  const { notificar_cadastro, boas_vindas_auto, boas_vindas_atraso_min, boas_vindas_modelo } = config;
  // The single way to change the message, shared by the text field, the list of variables and the
  // return to the default.
  const escrever = (texto: string) => aoMudar({ boas_vindas_modelo: texto });
  // The warning needs both conditions: with the automatic message off, a missing connection holds
  // nothing back. Delay and message stay editable either way, as the message also serves the
  // button on the company. A saved delay that isn't among atrasos leaves all chips unselected. The
  // link back to the default appears only when there is a default and the text differs from it.
  return (
    <View style={estilos.campos}>
      <TituloSecao recuo={false} titulo="Aviso de empresa nova" style={estilos.titulo} />
      <LinhaInterruptor
        titulo="Me avisar quando uma empresa se cadastrar"
        apoio="Notificação no celular quando a empresa vem do site/APP ou de um parceiro."
        ligado={notificar_cadastro}
        aoMudar={(ligado) => aoMudar({ notificar_cadastro: ligado })}
      />
      <TituloSecao
        recuo={false}
        titulo="Boas-vindas automáticas"
        apoio="Mensagem no WhatsApp do responsável pela empresa."
        style={estilos.titulo}
      />
      <LinhaInterruptor
        titulo="Enviar boas-vindas automaticamente"
        apoio="Uma vez por empresa, pelo WhatsApp da plataforma."
        ligado={boas_vindas_auto}
        aoMudar={(ligado) => aoMudar({ boas_vindas_auto: ligado })}
      />
      {boas_vindas_auto && !conectado && (
        <Nota
          tipo="warning"
          icone="logo-whatsapp"
          titulo="WhatsApp da plataforma desconectado"
          texto="Enquanto estiver desconectado, as boas-vindas automáticas não saem."
          acao={{ texto: 'Conectar', icone: 'link', aoTocar: aoConectar }}
        />
      )}
      <Texto papel="rotulo">Enviar depois do cadastro</Texto>
      <View accessibilityRole="radiogroup" style={estilos.atrasos}>
        {atrasos.map((minutos) => (
          <Chip
            key={minutos}
            texto={rotuloAtraso(minutos)}
            escolhido={minutos === boas_vindas_atraso_min}
            aoTocar={() => aoMudar({ boas_vindas_atraso_min: minutos })}
          />
        ))}
      </View>
      <Campo
        nome="boas_vindas_modelo"
        rotulo="Mensagem de boas-vindas *"
        valor={boas_vindas_modelo}
        aoMudar={escrever}
        multilinha
        maxLength={LIMITE_MENSAGEM}
        ajuda={`${boas_vindas_modelo.length}/${LIMITE_MENSAGEM} · também usada no botão "Enviar boas-vindas" da empresa`}
      />
      <Variaveis variaveis={variaveis} mensagem={boas_vindas_modelo} aoMudar={escrever} />
      {padrao !== '' && padrao !== boas_vindas_modelo && (
        <Botao
          variante="link"
          icone="refresh"
          texto="Voltar para a mensagem padrão"
          aoTocar={() => escrever(padrao)}
        />
      )}
    </View>
  );
}

const estilos = StyleSheet.create({
  campos: { gap: 10, paddingBottom: 8 },
  titulo: { paddingBottom: 0 },
  atrasos: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});

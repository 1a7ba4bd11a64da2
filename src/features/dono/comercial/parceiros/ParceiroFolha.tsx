/*
 * Edits a partner or registers a new one in a full-screen window, and then shows the access data
 * of a new registration. A single draft in state feeds the fields; saving checks it, turns it into
 * request data and sends an update or a creation. An update is written into the shared partner
 * list and closes the window. A creation switches the same window to the credentials if the server
 * returned them, and closes it with a warning if not.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { comSalvo } from '@/components/tela/naLista';
import type { Lido } from '@/components/tela/useAcoesPainel';
import { mascararTelefone } from '@/lib/telefone';
import {
  atualizarParceiroDono,
  criarParceiroDono,
  type AcessoParceiro,
  type Parceiro,
} from '@/services/dono/parceiros';
import { Botao } from '@/ui/teclas/Botao';
import { Campo } from '@/ui/campos/Campo';
import { CampoDinheiro } from '@/ui/campos/CampoDinheiro';
import { CampoEmail } from '@/ui/campos/CampoEmail';
import { CampoTelefone } from '@/ui/campos/CampoTelefone';
import { Cartao } from '@/ui/pagina/Cartao';
import { Chip } from '@/ui/escolhas/Chips';
import { dialogos } from '@/ui/dialogos/dialogos';
import { EditorTelaCheia } from '@/ui/janelas/EditorTelaCheia';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { Nota } from '@/ui/pagina/Nota';
import { Rodape } from '@/ui/pagina/Rodape';
import { Texto } from '@/ui/Texto';
import { useFaltas } from '@/ui/campos/useFaltas';

import { useDono } from '../../contexto';
import { erroToast, useAcoesToast } from '../../useAcoesToast';
import { statusParceiro } from '../situacoes';
import { CredenciaisParceiro } from './CredenciaisParceiro';
import { conferirParceiro, dadosDe, rascunhoDe, rotuloPreco, type RascunhoParceiro } from './rascunho';

interface Props extends PropsJanela {
  /** Null for a new one. */
  parceiro: Lido<Parceiro> | null;
}

/** Registers a partner, or changes one. */
export function ParceiroFolha({ parceiro, ...janela }: Props) {
  const { token, parceirosLidosEm, recarregarParceiros, trocarParceiros } = useDono();
  // The partner list lives in the owner's context and not in a load of this window, so its reload
  // function and load time are handed over separately.
  const { executar, ocupado } = useAcoesToast({
    recarregar: recarregarParceiros,
    carregadoEm: parceirosLidosEm,
  });
  // Built on the first render only: a later change of the parceiro prop doesn't overwrite what has
  // been typed.
  const [rascunho, setRascunho] = useState(() => rascunhoDe(parceiro));
  // Null until a registration brings access data. Once it is set, the credentials are rendered in
  // place of the form.
  const [acesso, setAcesso] = useState<AcessoParceiro | null>(null);
  const faltas = useFaltas();
  // A new partner has no id yet, so 'novo' is the key of the running action. executar and ocupado
  // must get the same key, or the window wouldn't show that it is saving.
  const id = parceiro?.id ?? 'novo';

  /** A registration without access data is one all the same. */
  const mostrarAcesso = (novo: AcessoParceiro | null | undefined) => {
    // The new password arrives as senha_provisoria, while CredenciaisParceiro displays senha, so
    // it is copied across. Returning here keeps the window open for the credentials.
    if (novo) return setAcesso({ ...novo, senha: novo.senha_provisoria });
    // The partner exists by now, so the form closes instead of staying there to be sent a second
    // time.
    janela.aoFechar();
    void dialogos.avisar({
      tipo: 'warning',
      titulo: 'Parceiro cadastrado',
      mensagem:
        'O servidor não enviou os dados de acesso. Toque em "Senha" no cartão do parceiro para criar um acesso.',
    });
  };

  const salvar = () => {
    // When there is something to point out, saving ends here and no request is made.
    if (faltas.apontar(conferirParceiro(rascunho, parceiro), erroToast)) return;
    // On an edit the same dados go to the server and into the local list, so the list takes on the
    // change without waiting for a reload.
    const dados = dadosDe(rascunho, parceiro);
    const falha = 'Erro ao salvar o parceiro.';
    if (parceiro) {
      void executar(id, {
        chamar: () => atualizarParceiroDono(token, parceiro.id, dados),
        aoConcluir: () => {
          trocarParceiros((lista) => comSalvo(lista, parceiro.id, dados));
          janela.aoFechar();
        },
        sucesso: 'Parceiro atualizado.',
        falha,
      });
    } else {
      // There is no id to name the new partner by, so the name typed in the draft is passed as
      // registro.
      void executar(id, {
        chamar: () => criarParceiroDono(token, dados),
        // An edit closes the window itself; here mostrarAcesso decides whether to close it or to
        // go on to the credentials.
        aoConcluir: (resposta) => mostrarAcesso(resposta.acesso),
        sucesso: 'Parceiro cadastrado.',
        falha,
        registro: rascunho.nome,
        conferirEm: 'a lista de parceiros',
      });
    }
  };

  // Both ways to finish only close the window, because the registration is already done and must
  // not be sent again. The draft is still in state and supplies the name and phone for the
  // message.
  if (acesso) {
    return (
      <EditorTelaCheia
        {...janela}
        semPerda
        titulo="Parceiro cadastrado"
        quem={rascunho.nome}
        textoSalvar="Concluir"
        aoSalvar={janela.aoFechar}
        rodape={
          <Rodape folha>
            <Botao texto="Concluir" aoTocar={janela.aoFechar} style={estilos.cheia} />
          </Rodape>
        }
      >
        <Nota
          tipo="success"
          icone="sparkles-outline"
          titulo="Acesso criado"
          texto="Envie o acesso para o parceiro. Ele troca a senha no primeiro login."
        />
        <CredenciaisParceiro acesso={acesso} nome={rascunho.nome} telefone={rascunho.telefone} />
      </EditorTelaCheia>
    );
  }
  return (
    <EditorTelaCheia
      {...janela}
      titulo={parceiro ? 'Editar parceiro' : 'Novo parceiro'}
      apoio={parceiro ? undefined : 'Cria o acesso ao painel do parceiro.'}
      quem={parceiro ? rascunho.nome : undefined}
      textoSalvar={parceiro ? 'Salvar' : 'Cadastrar'}
      textoCancelar="Cancelar"
      salvando={ocupado(id)}
      faltas={faltas}
      aoSalvar={salvar}
    >
      <Campos
        novo={!parceiro}
        rascunho={rascunho}
        aoMudar={(mudanca) => setRascunho((antes) => ({ ...antes, ...mudanca }))}
      />
    </EditorTelaCheia>
  );
}

interface PropsCampos {
  /**
   * True for a registration: it adds the field for a provisional password and the hint that an
   * empty referral code is generated from the name.
   */
  novo: boolean;
  rascunho: RascunhoParceiro;
  /**
   * Carries only the fields that changed. ParceiroFolha merges them into the latest draft through
   * a functional update, so two changes in quick succession don't undo each other.
   */
  aoMudar: (mudanca: Partial<RascunhoParceiro>) => void;
}

function Campos({ novo, rascunho, aoMudar }: PropsCampos) {
  // Ties a field to the draft by its name: campo('email') supplies the name, the draft's e-mail
  // and a handler that reports { email: texto }. The phone field is wired by hand instead, because
  // its text has to be masked before it enters the draft.
  const campo = (nome: keyof RascunhoParceiro) => ({
    nome,
    valor: rascunho[nome],
    aoMudar: (texto: string) => aoMudar({ [nome]: texto }),
  });
  // The chips compare the draft's status in lowercase, so 'Ativo' selects 'ativo', and a status
  // outside the three selects none. Tapping a chip writes the lowercase word. For an existing
  // partner the password isn't offered here; the card has its own button for it.
  return (
    <>
      <Cartao style={estilos.grupo}>
        <Campo rotulo="Nome do parceiro *" autoCapitalize="words" {...campo('nome')} />
        <CampoEmail rotulo="E-mail de acesso *" {...campo('email')} />
        <CampoTelefone
          rotulo="WhatsApp"
          dica="(31) 99999-9999"
          valor={rascunho.telefone}
          aoMudar={(texto) => aoMudar({ telefone: mascararTelefone(texto) })}
        />
        <Campo
          rotulo="Código de indicação"
          autoCapitalize="characters"
          autoCorrect={false}
          ajuda={novo ? 'Se vazio, é gerado pelo nome.' : undefined}
          {...campo('codigo_indicacao')}
        />
        <Texto papel="rotulo">Situação</Texto>
        <View style={estilos.fila}>
          {['ativo', 'inativo', 'bloqueado'].map((status) => (
            <Chip
              key={status}
              texto={statusParceiro(status).rotulo}
              escolhido={rascunho.status.toLowerCase() === status}
              aoTocar={() => aoMudar({ status })}
            />
          ))}
        </View>
      </Cartao>
      <Cartao titulo="Preços">
        <View style={estilos.grupo}>
          <CampoDinheiro
            rotulo={rotuloPreco('valor_base_mensal')}
            ajuda="O que a plataforma recebe por empresa; o resto vira comissão."
            {...campo('valor_base_mensal')}
          />
          <View style={estilos.lado}>
            {(['preco_minimo_venda', 'preco_sugerido'] as const).map((nome) => (
              <CampoDinheiro key={nome} rotulo={rotuloPreco(nome)} {...campo(nome)} style={estilos.cheia} />
            ))}
          </View>
        </View>
      </Cartao>
      {novo && (
        <Cartao>
          <Campo
            rotulo="Senha provisória"
            autoCapitalize="none"
            autoCorrect={false}
            ajuda="Se vazio, o sistema gera uma senha."
            {...campo('senha')}
          />
        </Cartao>
      )}
    </>
  );
}

/**
 * In the lado row, cheia gives the two price fields equal widths.
 */
const estilos = StyleSheet.create({
  cheia: { flex: 1 },
  grupo: { gap: 10 },
  fila: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  lado: { flexDirection: 'row', gap: 8 },
});

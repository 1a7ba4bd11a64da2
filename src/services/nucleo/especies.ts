/** What a field of a reply holds. Where the name tells nothing the value is left as it came: `livre`. */
export type Especie =
  | 'texto'
  /** A text of any length, though its name is that of a short one. */
  | 'longo'
  /** A number or a flag, or a text that holds one. */
  | 'valor'
  | 'lista'
  /** A list of texts or numbers, never of records. */
  | 'simples'
  /** A list of texts and records side by side. */
  | 'mista'
  /** What somebody typed as a list, as JSON or line by line: nothing is dropped, as each element counts. */
  | 'solta'
  | 'registro'
  /** A list; outside of lists it may be a single record too, as `servicos` in a report. */
  | 'colecao'
  /** A text; directly in a reply it may be the record of that name too, as `status`. */
  | 'envelope'
  /** Directly in a reply a list; elsewhere the number of them, as `usos`. */
  | 'contagem'
  | 'livre';

/**
 * The kinds of a module's own fields, by name. They go before what the names tell. A new field is named where its
 * module makes its calls (`especies` of `criarModuloApi`), beside the record's interface; the lists below are for
 * names that several modules read alike.
 */
export type Especies = Readonly<Record<string, Especie>>;

/** Words that tell the kind wherever they stand in a name: `nome`, `cliente_nome`, `nome_cliente`. */
const PALAVRAS = {
  texto: `
    ajuda ate bairro banco biografia canal cep chave cidade code codigo color comentario complemento conteudo cor
    cpf data descricao documento em email endereco erro error especialidade exigencia favorecido fim forma
    fornecedor forte foto genero grupo hora icone image imagem inicio instrucoes kicker label link login
    logradouro mensagem message modelo modo motivo nascimento nome nomes observacao observacoes opcao origem
    papel parentesco perfil pessoa picture profissao referencia resultado rg rotulo saudacao segmento senha
    situacao sku slug status subtitulo telefone texto tipo titulo uf uid url validade vencimento versao visita
    warning whatsapp
  `,
  valor: `
    abater aberto abrir aguardando andamento aplica atendidos atendimentos ativa ativo ativos automatico bloqueia
    cancelados coberto concluidos conectado confirmados count creditos custo desconto devolvido dias dispensado
    disponivel duracao elegivel encaixados enviados erros estoque exibir faturamento feito feitos fila fixado id
    limite margem meses minimo minutos mostrar nota notificar numero obrigatoria obrigatorio ofertas opacidade
    ordem parcelas pendentes percentual permitir pontos posicao preco pronto prontos pulado qtd quantidade
    recebido receita recorrente reservado saldo segundos solicitacao solicitar somente taxa tem ticket todos
    total usado utilizado valido validos valor vendas visualizacoes
  `,
};

/** Names that say something else as a whole than their words do, and those of lists. */
const NOMES = {
  texto: `
    agendado_para baixar cobranca_padrao comissao_produto_base contexto_utilizacao emergencia_parentesco
    endereco_numero escopo estilo_visual finalidade formaPagamento google_id hero_layout imageUrl
    intensidade_sombra motivo_sem_valor numero_whatsapp pacote_coberturas_reservadas padrao_boas_vindas pagina
    pairingCode periodo photoURL pix_copia_cola produto_categoria proximo_servico qr_agendamento quando
    raio_borda recorrencia rota rotulo_desconto slot_original solicitacao_status src tabela tema_base token
    tratamento_taxa ultimo_agendamento ultimo_servico visualizar whatsapp_numero
  `,
  valor: `
    a_receber_previsto_didura agendamento_mostrar_endereco agendamento_mostrar_status agendamentos_mes
    assinaturas_ativas autenticado boas_vindas_atraso_min boas_vindas_auto boas_vindas_vista caixa_liquido
    candidatos clientes_novos clientes_sem_retorno_45d coberto_por_pacote comissao_pagamento_dia
    comissoes_abertas comissoes_pagas conclusao_enfileirada configurada consumido dados_complementares_presente
    dentro_da_janela destaque dia_inteiro dia_semana empresas_desvinculadas entrada_consolidada fallback_global
    gerar hero_sombra_inferior_opacidade identidade_conflito_google ignorados inativado max_pedidos_por_cliente
    migration_pendente movimento_sinal pagamento_dia premios_prontos previsto_receber principal recebido_periodo
    registrado_financeiro registros_relacionados renovacao_sugerida resgates_mes retry_after_seconds
    retryAfterSeconds selecao_multipla servico_duracao solicitada success unidades unidades_premiadas_fidelidade
    vendas visual_fallback_global voltaram
  `,
  livre: 'cliente composicao_pagamento pagamentos pagamentos_detalhados proxima_visita saldo',
  solta: 'ajudas passos videos_topicos',
  envelope: 'agendamento categoria data estado foto modelo pagamento profissional servico status whatsapp',
  contagem: 'agendamentos itens recompensas_disponiveis sem_whatsapp usos',
  colecao: 'clientes comissoes configuracoes cupons empresas opcoes produtos servicos',
  mista: 'fotos telefones_relacionados',
  lista: `
    a_receber a_receber_produtos a_receber_servicos a_receber_servicos_reais aniversariantes_mes atrasos
    avaliacoes beneficios beneficios_utilizaveis categorias comunicacoes consumos contas_pagar contas_receber
    contas_receber_fiado creditos despesas_realizadas destaques destinos dias_semana didura_por_dia
    emails_relacionados envios essenciais evolucao_status fichas fidelidade_beneficios fila grupos historico
    horarios horarios_disponiveis horarios_funcionamento interesses jornadas modelos movimentacoes movimentos
    ocorrencias_criadas ofertas opcoes_uids pacote_consumos parceiros perguntas por_dia por_profissional
    por_servico por_status produtos_catalogo produtos_vendas produtos_vendas_todos profissionais proximos
    recursos regras resgates saidas segmentos serie_status servicos_mais_agendados servicos_pontos servicos_top
    solicitacoes status_por_dia sugestoes top_3_servicos top_clientes top_produtos top_profissionais top_servicos
    topServicos trials_vencendo usuarios vales variaveis vendas_pendentes vendas_produtos_pendentes
  `,
  registro: `
    acesso ajuste_avaliacao alertas aniversario app assinatura assinaturas atualizacao automacoes avaliacao
    beneficio_snapshot compra config contagem cupom dados didura_multi_servicos_v2 empresa envio exemplos ficha
    fidelidade fidelidade_beneficio financeiro_executivo gestao hoje identidade indicadores links lista_espera
    mes oferta_atual pacote pacotes padroes parametros parceiro personalizacao personalizacao_snapshot pix
    por_tipo previa produto programa progresso proxima_recompensa respostas resumo resumo_30d resumo_web retorno
    sinal sumido suporte tema topo totais trials ultima ultima_ficha usuario usuario_admin vale
  `,
};

const separar = (nomes: string) => nomes.trim().split(/\s+/);
const porPalavra = new Map<string, Especie>();
const porNome = new Map<string, Especie>();
for (const [especie, nomes] of Object.entries(PALAVRAS)) {
  for (const palavra of separar(nomes)) porPalavra.set(palavra, especie as Especie);
}
for (const [especie, nomes] of Object.entries(NOMES)) {
  for (const nome of separar(nomes)) porNome.set(nome, especie as Especie);
}

function descobrir(nome: string): Especie {
  const partes = nome.split('_');
  if (partes.includes('ids')) return 'lista';
  // "total_…", "mostrar_…" and the like say more than what follows; else the last word that tells decides.
  if (porPalavra.get(partes[0] ?? '') === 'valor') return 'valor';
  for (const parte of partes.reverse()) {
    const especie = porPalavra.get(parte);
    if (especie) return especie;
  }
  return 'livre';
}

export function especieDe(nome: string): Especie {
  let especie = porNome.get(nome);
  if (!especie) porNome.set(nome, (especie = descobrir(nome)));
  return especie;
}

/** The reader of kinds for a module that names some of its own. */
export function comEspecies(proprias: Especies): typeof especieDe {
  const nomeadas = new Map(Object.entries(proprias));
  return (nome) => nomeadas.get(nome) ?? especieDe(nome);
}

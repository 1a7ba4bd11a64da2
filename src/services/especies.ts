/** What a field of a reply holds. Where the name tells nothing the value is left as it came: `livre`. */
export type Especie =
  | 'texto'
  /** A number or a flag, or a text that holds one. */
  | 'valor'
  | 'lista'
  /** A list of texts and records side by side. */
  | 'mista'
  /** A list; outside of lists it may be a single record too, as `servicos` in a report. */
  | 'colecao'
  /** A text; directly in a reply it may be the record of that name too, as `status`. */
  | 'envelope'
  /** Directly in a reply a list; elsewhere the number of them, as `usos`. */
  | 'contagem'
  | 'livre';

/** Words that tell the kind wherever they stand in a name: `nome`, `cliente_nome`, `nome_cliente`. */
const PALAVRAS = {
  texto: `
    ajuda ate bairro banco biografia canal cep chave cidade code codigo comentario complemento conteudo cor
    cpf data descricao documento em email endereco erro error especialidade exigencia favorecido fim forma
    fornecedor forte foto genero grupo hora icone image imagem inicio instrucoes kicker label link login
    logradouro mensagem message modelo modo motivo nascimento nome nomes observacao observacoes opcao origem
    papel perfil pessoa picture profissao referencia resultado rg rotulo segmento senha situacao sku slug
    status subtitulo telefone texto tipo titulo uf uid url validade vencimento versao visita warning whatsapp
  `,
  valor: `
    aberto aguardando andamento aplica atendimentos ativa ativo ativos cancelados concluidos conectado count
    creditos custo desconto devolvido dias disponivel encaixados enviados estoque exibir faturamento fila id
    limite margem meses minutos mostrar notificar numero ofertas ordem parcelas pendentes percentual permitir
    pontos posicao preco qtd quantidade receita saldo segundos solicitacao somente taxa tem ticket todos total
    usado valido valor vendas
  `,
};

/** Names that say something else as a whole than their words do, and those of lists. */
const NOMES = {
  texto: `
    imageUrl pairingCode periodo photoURL produto_categoria proximo_servico quando tabela ultimo_agendamento
    ultimo_servico
  `,
  valor: 'agendamento_mostrar_endereco agendamento_mostrar_status',
  livre: `
    ajudas passos por_tipo proxima_visita recompensas_disponiveis saldo sem_whatsapp vendas vendas_pendentes
    videos_topicos
  `,
  envelope: 'agendamento categoria data estado foto modelo pagamento profissional servico status whatsapp',
  contagem: 'agendamentos itens usos',
  colecao: 'clientes comissoes configuracoes cupons empresas opcoes produtos servicos',
  mista: 'fotos telefones_relacionados',
  lista: `
    a_receber a_receber_produtos a_receber_servicos a_receber_servicos_reais aniversariantes_mes atrasos
    avaliacoes beneficios beneficios_utilizaveis categorias comunicacoes consumos contas_pagar contas_receber
    contas_receber_fiado creditos despesas_realizadas destaques destinos dias_semana didura_por_dia
    emails_relacionados envios essenciais evolucao_status fichas fidelidade_beneficios fila grupos historico
    horarios horarios_disponiveis horarios_funcionamento interesses jornadas modelos movimentacoes movimentos
    ocorrencias_criadas ofertas opcoes_uids pacote_consumos parceiros perguntas por_dia por_profissional
    por_servico por_status produtos_catalogo produtos_vendas produtos_vendas_todos profissionais proximos recursos
    regras resgates saidas segmentos serie_status servicos_mais_agendados servicos_pontos servicos_top solicitacoes
    status_por_dia sugestoes top_3_servicos top_clientes top_produtos top_profissionais
    top_servicos topServicos trials_vencendo usuarios vales variaveis vendas_produtos_pendentes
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

/** What the platform offers to companies that need help. */
export const SUPORTE_EMPRESAS = {
  whatsapp_numero: '+55 (11) 4002-8922',
  whatsapp_mensagem: 'Olá! Sou da empresa {empresa} e preciso de ajuda com o app.',
  email_endereco: 'suporte@qavduzava.com.br',
  email_assunto: 'Ajuda para {empresa}',
  email_mensagem: 'Olá! Conte aqui o que aconteceu:',
  youtube_url: 'https://www.youtube.com/@exemplo-qavduzava',
  hero_titulo: 'Suporte e ajuda',
  hero_subtitulo: 'Fale com a gente de segunda a sábado, das 8h às 20h. Respondemos em poucos minutos.',
  videos_kicker: 'Videoaulas',
  videos_titulo: 'Aprenda em 3 minutos',
  videos_descricao: 'Aulas curtas para assistir entre um cliente e outro.',
  videos_topicos: ['Agenda', 'Serviços', 'Equipe', 'Financeiro', 'Lembretes'],
  passos_kicker: 'Primeiros passos',
  passos_titulo: 'Do zero ao primeiro cliente',
  passos: [
    { numero: 1, titulo: 'Cadastre seus serviços', texto: 'Nome, preço e duração de cada um.' },
    { numero: 2, titulo: 'Inclua sua equipe', texto: 'Quem atende, com os horários de trabalho.' },
    { titulo: 'Divulgue seu link', texto: 'Os clientes marcam sozinhos, a qualquer hora.' },
  ],
  ajudas: [
    {
      icone: 'calendar-outline',
      titulo: 'Remarcar um cliente',
      texto: 'Na agenda, abra o cartão e toque em Reagendar.',
    },
    {
      icone: 'card-outline',
      titulo: 'Receber com taxa de cartão',
      texto: 'Informe as taxas em Configurações, Regras de pagamento.',
    },
    {
      icone: '',
      titulo: 'Trocar a senha de alguém',
      texto: 'Em Profissionais, abra a pessoa e escolha Mudar senha.',
    },
  ],
};

/** What the platform offers to its partners. Its lists were typed in different ways, as they are in the real one. */
export const SUPORTE_PARCEIROS = {
  whatsapp_numero: '+55 (11) 4002-8922',
  whatsapp_mensagem: 'Olá! Sou parceiro da QAV Duzava e preciso de ajuda.',
  email_endereco: 'parceiros@qavduzava.com.br',
  email_assunto: 'Ajuda para parceiro',
  email_mensagem: 'Olá! Conte aqui o que aconteceu:',
  youtube_url: 'https://www.youtube.com/@exemplo-qavduzava',
  hero_titulo: 'Suporte do parceiro',
  hero_subtitulo: 'Atendimento de segunda a sábado, das 8h às 20h',
  videos_titulo: 'Venda com segurança',
  videos_subtitulo: 'Aulas curtas para apresentar a agenda em poucos minutos.',
  videos_topicos: 'Demonstração; Primeiro acesso; Comissões; Objeções comuns',
  passos_titulo: 'Antes de chamar',
  passos_subtitulo: 'Com estes dados respondemos mais rápido.',
  passos: JSON.stringify([
    { titulo: 'Nome da empresa', descricao: 'O link da agenda também serve.' },
    { titulo: 'O que aconteceu', descricao: 'Em qual tela, e a mensagem que apareceu.' },
    'Um print da tela, se tiver',
  ]),
  ajudas_titulo: 'Dúvidas frequentes',
  ajudas_subtitulo: '',
  ajudas: [
    {
      icone: 'cash-outline',
      titulo: 'Quando a comissão é liberada?',
      texto: '15 dias depois do pagamento do cliente.',
    },
    {
      icone: 'key-outline',
      titulo: 'O cliente perdeu a senha',
      texto: 'Ele troca na tela de login, em Esqueci a senha.',
    },
    { titulo: 'Como mudo meu Pix?', texto: 'No início, toque em Editar dados Pix.' },
  ],
};

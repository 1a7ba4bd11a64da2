/** What the platform offers to its partners. Its lists were typed in different ways, as they are in the real one. */
export const SUPORTE = {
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

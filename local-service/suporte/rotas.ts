import { ADMIN, rotas, type Rota } from '../nucleo/rotas';

/** What the platform offers to companies that need help. */
const SUPORTE = {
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

export const rotasSuporte: Rota[] = rotas(ADMIN, '/:slug/mobile-admin', {
  'GET /suporte': () => ({ success: true, suporte: SUPORTE }),
});

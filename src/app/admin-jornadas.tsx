export { default } from '@/features/profissionais/jornadas/AdminJornadasScreen';

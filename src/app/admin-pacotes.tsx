export { default } from '@/features/pacotes/AdminPacotesScreen';

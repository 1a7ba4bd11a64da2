export { default } from '@/features/seguranca/AdminSegurancaScreen';

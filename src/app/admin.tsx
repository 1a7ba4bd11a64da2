export { default } from '@/features/painel/AdminScreen';

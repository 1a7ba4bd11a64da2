export { default } from '@/features/campanhas/AdminAutomacoesScreen';

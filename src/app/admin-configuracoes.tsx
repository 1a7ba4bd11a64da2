export { default } from '@/features/configuracoes/AdminConfiguracoesScreen';

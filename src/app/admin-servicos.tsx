export { default } from '@/features/servicos/AdminServicosScreen';

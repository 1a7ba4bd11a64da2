export { default } from '@/features/clientes/AdminClientesScreen';

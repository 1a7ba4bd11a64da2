export { default } from '@/features/parceiro/ParceiroEmpresasScreen';

export { default } from '@/features/parceiro/ParceiroHistoricoScreen';

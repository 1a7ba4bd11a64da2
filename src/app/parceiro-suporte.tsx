export { default } from '@/features/parceiro/ParceiroSuporteScreen';

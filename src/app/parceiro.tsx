export { default } from '@/features/parceiro/ParceiroScreen';

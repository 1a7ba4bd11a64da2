export { default } from '@/features/emConstrucao/EmConstrucaoScreen';

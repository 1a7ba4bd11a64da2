export { default } from '@/features/campanhas/AdminCampanhasScreen';

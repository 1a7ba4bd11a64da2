export { default } from '@/features/fichas/AdminFichasScreen';

export { default } from '@/features/cupons/AdminCuponsScreen';

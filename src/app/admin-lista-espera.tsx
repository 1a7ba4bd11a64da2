export { default } from '@/features/listaEspera/AdminListaEsperaScreen';

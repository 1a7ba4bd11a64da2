import { QueryClientProvider } from '@tanstack/react-query';
import { Stack } from 'expo-router';

import { clienteConsultas } from '@/lib/consultas';

export default function RootLayout() {
  return (
    <QueryClientProvider client={clienteConsultas}>
      <Stack screenOptions={{ headerShown: false }} />
    </QueryClientProvider>
  );
}

import * as DocumentPicker from 'expo-document-picker';

interface Documento {
  uri: string;
  nome: string;
  tipo?: string;
  tamanho?: number;
}

/** One document of the given MIME types (any when left out), null when the user gives up. */
export async function escolherDocumento({ tipos }: { tipos?: string[] } = {}): Promise<Documento | null> {
  const resposta = await DocumentPicker.getDocumentAsync({ type: tipos ?? '*/*', base64: false });
  const item = resposta.assets?.[0];
  return item ? { uri: item.uri, nome: item.name, tipo: item.mimeType, tamanho: item.size } : null;
}

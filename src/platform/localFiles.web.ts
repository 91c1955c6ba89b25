// In the browser a picked file has an address of the form "blob:" or "data:".
const read = async (location: string) => (await fetch(location)).blob();

export const localFiles = {
  name: async (location: string): Promise<string> => location.split('/').pop() ?? '',
  size: async (location: string): Promise<number> => (await read(location)).size,
  delete: async (location: string): Promise<void> => URL.revokeObjectURL(location),
};

export async function formFile(
  source: string | Uint8Array<ArrayBuffer>,
  name: string,
  type = '',
): Promise<Blob> {
  return new File([typeof source === 'string' ? await read(source) : source], name, { type });
}

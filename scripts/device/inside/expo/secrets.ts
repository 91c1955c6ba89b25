import type { Implementations } from '../expoModules';
import type { HostFunctions } from '../hostFunctions';

export function secretModules({ digest, randomBytes }: HostFunctions): Implementations {
  const secrets = new Map<string, string>();
  return {
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key: string) => secrets.get(key) ?? null,
      setValueWithKeyAsync: async (value: string, key: string) => void secrets.set(key, value),
      deleteValueWithKeyAsync: async (key: string) => void secrets.delete(key),
    },
    ExpoCrypto: {
      getRandomValues({ buffer, byteOffset, byteLength }: Uint8Array) {
        new Uint8Array(buffer, byteOffset, byteLength).set(randomBytes(byteLength));
      },
      digestStringAsync: async (algorithm: string, text: string, { encoding = 'hex' } = {}) =>
        digest(algorithm, text, encoding),
    },
  };
}

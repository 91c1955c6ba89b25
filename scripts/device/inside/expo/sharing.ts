import type { Surroundings } from '../surroundings';

/** Another app shares a text, and comes back when the share screen closes. */
export const shareModule = ({ stopLastApp }: Surroundings) => ({
  isInFront: true,
  getData: async () => ({ files: [{ type: 'text/plain', value: 'Buy milk' }] }),
  close: () => stopLastApp(),
});

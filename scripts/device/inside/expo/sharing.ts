import type { Runtime } from '../runtime';

/** Simulates another app that has shared a text. Closing the share screen returns to that app. */
export const shareModule = ({ stopLastApp }: Runtime) => ({
  isInFront: true,
  getData: async () => ({ files: [{ type: 'text/plain', value: 'Buy milk' }] }),
  close: () => stopLastApp(),
});

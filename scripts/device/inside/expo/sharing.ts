import type { Runtime } from '../runtime';

/** Simulates a text that another app has shared. When the share screen closes, that app returns to the foreground. */
export const shareModule = ({ stopLastApp }: Runtime) => ({
  isInFront: true,
  getData: async () => ({ files: [{ type: 'text/plain', value: 'Buy milk' }] }),
  close: () => stopLastApp(),
});

import { Settings } from '@/core/Settings';

/** All that a request says of itself while nobody is signed in: which app asks, and in which form. */
export const appHeaders = {
  'Content-Type': 'application/json',
  'User-Agent': Settings.USER_AGENT,
  'X-Application-Agent': Settings.APPLICATION_AGENT,
};

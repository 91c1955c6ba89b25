import { Settings } from '@/core/Settings';

/** Headers for requests that are sent before the user has signed in. They contain no access token. */
export const signedOutHeaders = {
  'Content-Type': 'application/json',
  'User-Agent': Settings.USER_AGENT,
  'X-Application-Agent': Settings.APPLICATION_AGENT,
};

import { Settings } from '@/core/Settings';

/** The headers of requests without a signed-in user. They identify only the app and the content type. */
export const appHeaders = {
  'Content-Type': 'application/json',
  'User-Agent': Settings.USER_AGENT,
  'X-Application-Agent': Settings.APPLICATION_AGENT,
};

import { Settings } from '@/core/Settings';

export const signedOutHeaders = {
  'Content-Type': 'application/json',
  'User-Agent': Settings.USER_AGENT,
  'X-Application-Agent': Settings.APPLICATION_AGENT,
};

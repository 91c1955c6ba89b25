import { hostUrl } from '@/core/connection/hostUrl';
import { errorTracker } from '@/core/reporting/errorTracker';
import { withoutQuery } from '@/core/reporting/withoutSecrets';

/** Returns the full URL of a path on a host. A path that is already a full URL stays unchanged. */
export function getConstructedUrlString(path: string, hostName: string): string {
  try {
    return new URL(path, hostUrl(hostName)).href;
  } catch (error) {
    errorTracker('[getConstructedUrlString] Failed constructing url:', {
      hostName,
      path: withoutQuery(path),
    });
    throw error;
  }
}

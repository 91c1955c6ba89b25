import { hostUrl } from '@/core/connection/hostUrl';
import { errorTracker } from '@/core/reporting/errorTracker';
import { withoutQuery } from '@/core/reporting/withoutSecrets';

/** The whole address of a path on a host. What is an address already stays one. */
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

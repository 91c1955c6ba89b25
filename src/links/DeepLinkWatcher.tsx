import { useEffect } from 'react';
import { getLaunchUrl, onIncomingUrl } from '@/platform/links';
import { handleLink } from './handleLink';
import { LinkWait } from './LinkWait';

/** Follows the links that start the app, or reach it while it runs. To be mounted once the stored state is back. */
export function DeepLinkWatcher() {
  useEffect(() => {
    void getLaunchUrl().then((url) => url && follow(url));
    return onIncomingUrl(follow);
  }, []);
  return <LinkWait />;
}

function follow(url: string) {
  // Here a browser sign-in comes back, with a code or an error, and waits for it by itself.
  if (!url.startsWith('corkel://?')) void handleLink(url);
}

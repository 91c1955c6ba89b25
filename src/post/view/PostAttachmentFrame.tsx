import { useRef, useState } from 'react';
import { Settings } from '@/core/Settings';
import { useTranslation } from '@/i18n/IntlProvider';
import type { WebViewHandle } from '@/platform/webViewTypes';
import { LoadingSpinner } from '@/ui/loading/LoadingSpinner';
import { View } from '@/ui/primitives';
import { LoadFailure } from '@/ui/status/LoadFailure';
import { LateWebView } from './LateWebView';

type PostAttachmentFrameProps = {
  uri: string;
  /** Whether the page keeps nothing and knows nothing of other pages. A poll has to know who has voted. */
  isPrivate: boolean;
};

/** A post's attachment as the service shows it. */
export function PostAttachmentFrame({ uri, isPrivate }: PostAttachmentFrameProps) {
  const { __ } = useTranslation();
  const page = useRef<WebViewHandle>(null);
  const [status, setStatus] = useState<'loading' | 'shown' | 'failed'>('loading');

  function tryAgain() {
    setStatus('loading');
    page.current?.reload();
  }

  return (
    <View className="flex-1">
      <LateWebView
        ref={page}
        source={{ uri }}
        accessibilityLabel="corkel.attachment"
        incognito={isPrivate}
        textInteractionEnabled={false}
        allowsInlineMediaPlayback
        applicationNameForUserAgent={Settings.USER_AGENT}
        onLoad={() => setStatus('shown')}
        onError={() => setStatus('failed')}
      />
      {status === 'loading' && (
        <View pointerEvents="none" className="absolute inset-0 items-center justify-center">
          <LoadingSpinner accessibilityLabel={__('Loading')} style={{ width: 46 }} />
        </View>
      )}
      {status === 'failed' && (
        <View className="absolute inset-0">
          <LoadFailure onTryAgain={tryAgain} />
        </View>
      )}
    </View>
  );
}

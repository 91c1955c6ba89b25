import { useRef, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Settings } from '@/core/Settings';
import { shareLink } from '@/core/shareLink';
import { useTranslation } from '@/i18n/IntlProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { Panel } from '@/ui/drawers/Panel';
import { View } from '@/ui/primitives';
import type { WebViewAndroid } from '@/ui/webView/WebViewAndroid';
import { ServicePage, type ServicePageMessage } from '../ServicePage';

type SlideshowPanelProps = {
  uri: string;
  visible: boolean;
  onRequestClose: () => void;
};

export function SlideshowPanel({ uri, ...panel }: SlideshowPanelProps) {
  // `uri` becomes empty when the panel starts to close, so keep showing the previous URL until the panel has closed.
  const [shownUri, setShownUri] = useState(uri);
  if (uri && uri !== shownUri) setShownUri(uri);

  return (
    <Panel {...panel} isFullScreen safeAreaEdges={['left', 'right']}>
      <Slideshow key={shownUri} uri={shownUri} onRequestClose={panel.onRequestClose} />
    </Panel>
  );
}

type SlideshowProps = Pick<SlideshowPanelProps, 'uri' | 'onRequestClose'>;

function Slideshow({ uri, onRequestClose }: SlideshowProps) {
  const { __ } = useTranslation();
  const safeAreaInsets = useSafeAreaInsets();
  const page = useRef<WebViewAndroid>(null);
  const [isMounted, setIsMounted] = useState(false);

  function sendMessage(message: object) {
    page.current?.executeJavascript(
      `${Settings.NATIVE_BRIDGE}.receiveMessage(${JSON.stringify(message)});`,
    );
  }

  function handleMessage({ message_type: type }: ServicePageMessage) {
    if (type === 'exit_slideshow') onRequestClose();
    if (type === 'share_slideshow') void shareLink(uri);
    if (type !== 'slideshow_mounted') return;
    setIsMounted(true);
    sendMessage({ message_type: 'set_safe_area_insets', safeAreaInsets });
  }

  return (
    <View className="flex-1">
      <ServicePage
        ref={page}
        uri={uri}
        accessibilityLabel="corkel.slideshow"
        onMessage={handleMessage}
      />
      {/* The page has its own close button, but only once it has loaded. */}
      {!isMounted && (
        <View className="absolute start-2" style={{ top: safeAreaInsets.top + 8 }}>
          <IconButton
            icon="close"
            buttonStyle="secondary"
            accessibilityLabel={__('Close')}
            onPress={onRequestClose}
          />
        </View>
      )}
    </View>
  );
}

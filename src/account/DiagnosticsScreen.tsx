import { useLayoutEffect, useState } from 'react';
import { useConnectionConfig } from '@/core/connection/connectionConfig';
import { hostUrl } from '@/core/connection/hostUrl';
import { useRootNavigation } from '@/core/navigation/service';
import { headers } from '@/core/requests/hostAndHeaders';
import { Settings } from '@/core/Settings';
import { useTranslation } from '@/i18n/IntlProvider';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { AppText } from '@/ui/text/AppText';
import { WebViewAndroid } from '@/ui/webView/WebViewAndroid';

/** Returns the app's usual headers without `User-Agent`, because the web view sends its own. */
function getPageHeaders() {
  const { 'User-Agent': _, ...others } = headers();
  return others;
}

const paths = { device: '/mobile-app/diagnostics', service: '/diagnostics' };

export function DiagnosticsScreen() {
  const { __ } = useTranslation();
  const navigation = useRootNavigation();
  const { rootHostName } = useConnectionConfig();
  const [mode, setMode] = useState<keyof typeof paths>('device');

  useLayoutEffect(() => {
    const toggleMode = () => setMode((shown) => (shown === 'service' ? 'device' : 'service'));
    navigation.setOptions({
      title: __('Diagnostics'),
      headerRight: ({ tintColor }) => (
        <PressableOpacity
          accessibilityRole="button"
          pressedOpacity={0.4}
          hitSlop={8}
          onPress={toggleMode}
        >
          <AppText variant="body-bold" style={{ color: tintColor }}>
            {__('More')}
          </AppText>
        </PressableOpacity>
      ),
    });
  }, [navigation, __]);

  return (
    <WebViewAndroid
      key={mode}
      startInLoadingState
      uri={hostUrl(rootHostName) + paths[mode]}
      injectedHeaders={getPageHeaders()}
      applicationNameForUserAgent={Settings.USER_AGENT}
      scrollEnabled={mode === 'service'}
      accessibilityLabel={__('Diagnostics')}
    />
  );
}

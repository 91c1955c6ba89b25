import { useLayoutEffect } from 'react';
import { useSelector } from 'react-redux';
import type { ScreenProps } from '@/core/navigation/routes';
import { useOnReturn } from '@/core/navigation/useOnReturn';
import { Settings } from '@/core/Settings';
import { selectToken } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/IntlProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { View } from '@/ui/primitives';
import { LoadingSpinnerOverlay } from '@/ui/status/LoadingSpinnerOverlay';
import { WebViewAndroid } from '@/ui/webView/WebViewAndroid';
import { useWebPage } from './useWebPage';

/** One of the service's own pages, such as the account's settings. */
export const BlankScreen = (props: ScreenProps<'BlankScreen'>) => (
  // A link can lead from one page to another while the screen stays.
  <WebPage key={props.route.params.uri} {...props} />
);

function WebPage(props: ScreenProps<'BlankScreen'>) {
  const { navigation, route } = props;
  const { canGoForward = false, backgroundColor = '#2A363B' } = route.params;
  const { __ } = useTranslation();
  const token = useSelector(selectToken);
  const { webView, shownUrl, title, isLoading, onMove, onMessage, refresh } = useWebPage(props);
  useOnReturn(refresh);

  useLayoutEffect(() => {
    const backButton = () => (
      <IconButton
        testID="back-button"
        icon="back"
        className="flip-natural"
        buttonStyle="secondary"
        accessibilityLabel={__('Back')}
        onPress={() => navigation.goBack()}
      />
    );
    navigation.setOptions({
      title,
      headerTitleAlign: 'center',
      headerBackVisible: false,
      headerLeft: backButton,
    });
  }, [navigation, title, __]);

  return (
    <View className="flex-1">
      <WebViewAndroid
        ref={webView}
        uri={shownUrl}
        token={token}
        userAgent={Settings.USER_AGENT}
        backgroundColor={backgroundColor}
        accessibilityLabel={title}
        overrideUrlLoading={!canGoForward}
        onNavigationStateChange={onMove}
        onMessage={onMessage}
      />
      {isLoading && <LoadingSpinnerOverlay shouldCloseOnPress={false} />}
    </View>
  );
}

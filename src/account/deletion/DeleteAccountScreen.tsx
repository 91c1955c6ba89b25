import { useLayoutEffect, useRef } from 'react';
import { ActivityIndicator } from 'react-native';
import { useDeletionPage } from '@/api/accounts/deletion';
import { failureText } from '@/core/failureText';
import { useFormFactor } from '@/core/layout/useLayout';
import { getTitleOptions } from '@/core/navigation/presentation';
import type { ScreenProps } from '@/core/navigation/routes';
import { Refusal } from '@/core/refusal';
import { Settings } from '@/core/Settings';
import { useTranslation } from '@/i18n/IntlProvider';
import type { PageEvent } from '@/platform/webViewTypes';
import { View } from '@/ui/primitives';
import { LoadFailure } from '@/ui/status/LoadFailure';
import { isForeignPage } from '@/ui/webView/pageSource';
import { WebViewAndroid } from '@/ui/webView/WebViewAndroid';
import { handleAccountDeleted } from './handleAccountDeleted';

const deletedPath = '/delete-account/delete';
const settingsPaths = ['/dashboard/settings/delete', '/'];

/** Returns the page's path. Returns undefined for pages from other sites so that they can't report a deletion. */
const getServicePath = ({ nativeEvent: { url } }: PageEvent) =>
  isForeignPage(url) ? undefined : new URL(url).pathname;

/** The service's web page for deleting the account. Opens after the user has verified their identity. */
export function DeleteAccountScreen({ navigation, route }: ScreenProps<'DeleteAccountScreen'>) {
  const { __ } = useTranslation();
  const isTablet = useFormFactor() === 'tablet';
  const { deletionPage, error, refetchDeletionPage } = useDeletionPage();
  const wasRefused = useRef(false);
  const isFinished = useRef(false);

  useLayoutEffect(() => {
    navigation.setOptions({ ...getTitleOptions(__('Delete account')), gestureEnabled: false });
  }, [navigation, __]);

  function onLoadStart(event: PageEvent) {
    if (isFinished.current || !settingsPaths.includes(getServicePath(event) ?? '')) return;
    isFinished.current = true;
    navigation.popTo(isTablet ? 'SettingsScreen' : 'DeleteAccountSettings');
  }

  function onLoad(event: PageEvent) {
    const isDone = getServicePath(event) === deletedPath && !wasRefused.current;
    wasRefused.current = false;
    if (!isDone || isFinished.current) return;
    isFinished.current = true;
    void handleAccountDeleted();
  }

  if (error) {
    const reason = error instanceof Refusal ? failureText(error) : undefined;
    return <LoadFailure reason={reason} onTryAgain={refetchDeletionPage} />;
  }
  return (
    <View className="flex-1 justify-center bg-light-ui dark:bg-dark-ui">
      {deletionPage ? (
        <WebViewAndroid
          uri={deletionPage}
          token={route.params?.token}
          userAgent={Settings.USER_AGENT}
          backgroundColor="#FFFFFF"
          startInLoadingState
          accessibilityLabel={__('Delete account')}
          onLoadStart={onLoadStart}
          onRefusal={() => {
            wasRefused.current = true;
          }}
          onLoad={onLoad}
        />
      ) : (
        <ActivityIndicator accessibilityLabel={__('Loading')} size="large" color="#FF4081" />
      )}
    </View>
  );
}

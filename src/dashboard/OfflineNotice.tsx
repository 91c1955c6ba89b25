import { notifyManager, useQueryClient } from '@tanstack/react-query';
import { useSyncExternalStore, type ReactNode } from 'react';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { DashboardQueryKey } from '@/core/DashboardQueryKey';
import { useTranslation } from '@/i18n/IntlProvider';
import { View } from '@/ui/primitives';
import { OfflineIndicator } from '@/ui/status/OfflineIndicator';
import { alertAccessibilityProps } from '@/ui/status/alertAccessibilityProps';
import { useIsOffline } from '@/ui/status/useIsOffline';
import { AppText } from '@/ui/text/AppText';

/**
 * Tells the user that the device is offline. Lists that are already loaded stay visible below a banner. If there are
 * none, a notice covers the dashboard.
 */
export function OfflineNotice({ children }: { children: ReactNode }) {
  const { __ } = useTranslation();
  const insets = useSafeAreaInsets();
  const isOffline = useIsOffline();
  const hasBoards = useHasCachedBoards();
  const hasBanner = isOffline && hasBoards;

  return (
    <View className="flex-1">
      {hasBanner && (
        <View
          {...alertAccessibilityProps}
          className="px-4 pb-2 bg-selection-light dark:bg-selection-dark"
          style={{ paddingTop: insets.top + 8 }}
        >
          <AppText
            variant="body-sm-bold"
            className="text-center text-light-text dark:text-dark-text"
          >
            {`${__('You are offline.')} ${__('Please connect to the internet to use Corkel.')}`}
          </AppText>
        </View>
      )}
      <SafeAreaInsetsContext value={hasBanner ? { ...insets, top: 0 } : insets}>
        <View className="flex-1">{children}</View>
      </SafeAreaInsetsContext>
      {!hasBoards && <OfflineIndicator />}
    </View>
  );
}

/** Returns whether any list of boards is cached, including lists that were restored from the last run. */
function useHasCachedBoards() {
  const cache = useQueryClient().getQueryCache();
  return useSyncExternalStore(
    (onChange) => cache.subscribe(notifyManager.batchCalls(onChange)),
    () =>
      cache
        .findAll({ queryKey: [DashboardQueryKey.getDashboardWalls] })
        .some(({ state }) => state.data !== undefined),
  );
}

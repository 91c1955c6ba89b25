import { notifyManager, useQueryClient } from '@tanstack/react-query';
import { useCallback, useSyncExternalStore, type ReactNode } from 'react';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { DashboardQueryKey } from '@/core/DashboardQueryKey';
import { useTranslation } from '@/i18n/IntlProvider';
import { View } from '@/ui/primitives';
import { OfflineIndicator } from '@/ui/status/OfflineIndicator';
import { spokenAlert } from '@/ui/status/spokenAlert';
import { useIsOffline } from '@/ui/status/useIsOffline';
import { AppText } from '@/ui/text/AppText';

/**
 * Tells that there is no network. The lists that were seen before stay in sight, under a line that says so; the notice
 * covers the dashboard only while it has nothing to show.
 */
export function OfflineNotice({ children }: { children: ReactNode }) {
  const { __ } = useTranslation();
  const insets = useSafeAreaInsets();
  const isOffline = useIsOffline();
  const hasBoards = useHasBoards();
  const hasLine = isOffline && hasBoards;

  return (
    <View className="flex-1">
      {hasLine && (
        <View
          {...spokenAlert}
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
      <SafeAreaInsetsContext value={hasLine ? { ...insets, top: 0 } : insets}>
        <View className="flex-1">{children}</View>
      </SafeAreaInsetsContext>
      {!hasBoards && <OfflineIndicator />}
    </View>
  );
}

/** Whether some list of boards is known, be it of today or of last time. */
function useHasBoards() {
  const cache = useQueryClient().getQueryCache();
  const subscribe = useCallback(
    (onChange: () => void) => cache.subscribe(notifyManager.batchCalls(onChange)),
    [cache],
  );
  return useSyncExternalStore(subscribe, () =>
    cache
      .findAll({ queryKey: [DashboardQueryKey.getDashboardWalls] })
      .some(({ state }) => state.data !== undefined),
  );
}

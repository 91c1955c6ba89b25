import { useEffect, useEffectEvent } from 'react';
import { reportContributingStatus } from '@/api/boards/contributors';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { useIsAppActive } from '@/platform/appState';
import type { Wall } from '@/records/Wall';
import { usePostModalValue } from './store/PostModalStore';

type PostModalEventProxyProps = {
  corkel: Wall;
  onUpdateVisibility?: (visibility: 'visible' | 'dismissed') => void;
};

/** Reports to the board whether the composer is open, and to other users whether this user is writing. */
export function PostModalEventProxy({ corkel, onUpdateVisibility }: PostModalEventProxyProps) {
  const editingPostCid = usePostModalValue((state) => state.editingPostCid);
  const isAppActive = useIsAppActive();
  useReportContributingStatus(corkel.id, editingPostCid !== null && isAppActive);

  // Use an effect event to avoid an endless loop: each call re-renders the board, which passes a new callback.
  const reportVisibility = useEffectEvent((cid: string | null) =>
    onUpdateVisibility?.(cid === null ? 'dismissed' : 'visible'),
  );
  useEffect(() => reportVisibility(editingPostCid), [editingPostCid]);
  // Report on unmount that the composer is closed, because it can unmount while a post is open, for example if the user
  // has just lost the right to write.
  useEffect(() => () => reportVisibility(null), []);

  return null;
}

/** In milliseconds. Without regular reports, the service assumes that the user has stopped writing. */
const reportInterval = 25_000;

function useReportContributingStatus(wallId: number, contributing: boolean) {
  const apiClient = useApiClient();

  useEffect(() => {
    let timer: ReturnType<typeof setInterval> | undefined;
    let hasEnded = false;

    async function report() {
      try {
        await apiClient.request(reportContributingStatus, { wallId, contributing });
      } catch (error) {
        console.warn('[PostModal] Failed to report contributing status:', error);
      }
    }
    void report().then(() => {
      if (contributing && !hasEnded) timer = setInterval(report, reportInterval);
    });
    return () => {
      hasEnded = true;
      clearInterval(timer);
    };
  }, [apiClient, wallId, contributing]);
}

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

/** Tells the board whether the composer is open, and the others on the board whether somebody writes. */
export function PostModalEventProxy({ corkel, onUpdateVisibility }: PostModalEventProxyProps) {
  const editingPostCid = usePostModalValue((state) => state.editingPostCid);
  const isAppActive = useIsAppActive();
  useContributingStatus(corkel.id, editingPostCid !== null && isAppActive);

  // The board hands over a new function with each of its own drawings, and draws itself when it is told.
  const tellVisibility = useEffectEvent((cid: string | null) =>
    onUpdateVisibility?.(cid === null ? 'dismissed' : 'visible'),
  );
  useEffect(() => tellVisibility(editingPostCid), [editingPostCid]);
  // A board can be closed to its writers while they write.
  useEffect(() => () => tellVisibility(null), []);

  return null;
}

/** The service forgets a writer of whom it has not heard for a while. */
const heartbeat = 25_000;

function useContributingStatus(wallId: number, contributing: boolean) {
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
      if (contributing && !hasEnded) timer = setInterval(report, heartbeat);
    });
    return () => {
      hasEnded = true;
      clearInterval(timer);
    };
  }, [apiClient, wallId, contributing]);
}

import { useRef, useState } from 'react';
import type { TargetWall } from '@/api/boards/portfolio';
import { fetchWallSections, type FetchedWallSection } from '@/api/boards/sections';
import { fetchWallById } from '@/api/boards/wall';
import { copyPostRequest, type PostTarget, transferPostRequest } from '@/api/posts/postCopies';
import { useChange } from '@/api/replies/useChange';
import { Refusal } from '@/core/refusal';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { useIsMounted } from '@/core/useIsMounted';
import { useWhileMounted } from '@/core/useWhileMounted';
import type { PostToCopy } from './postToCopy';

export type CopyTarget = Pick<TargetWall, 'id'> & { links: Pick<TargetWall['links'], 'permanent'> };

/** The service chooses defaults for missing values. */
export type NewBoard = { title?: string; description?: string; libraryId?: number };

type PostCopyOptions = PostToCopy & {
  /**
   * Called when the post has been copied or moved. `link` is the target board's URL, or undefined if it couldn't be
   * fetched.
   */
  onSent: (link?: string) => void;
  /**
   * Called instead of `onSent` if the user has closed the panel. Must notify the user, who might otherwise copy the
   * post again.
   */
  onSentLater: () => void;
  /** Called after each attempt, even if it failed or the panel has closed. */
  onSettled: () => void;
};

/** Copies or moves a post to a board. Ignores further taps while a request is pending. */
export function usePostCopy({ isCopy, postId, onSent, onSentLater, onSettled }: PostCopyOptions) {
  const client = useApiClient();
  const isMounted = useIsMounted();
  const whileMounted = useWhileMounted();
  const isRunning = useRef(false);
  const [isLoading, setIsLoading] = useState(false);
  const setRunning = (isRunningNow: boolean) => {
    isRunning.current = isRunningNow;
    setIsLoading(isRunningNow);
  };

  const { mutate } = useChange({
    async change({ target, link }: { target: PostTarget; link?: string }) {
      const request = isCopy ? copyPostRequest : transferPostRequest;
      const { data } = await client.request(request, { postId, target });
      if (target.wallId !== null) return { link };
      const wallId = data?.attributes?.wall_id;
      if (!wallId) throw new Refusal();
      // The post has already been copied or moved. If only the new board's link can't be fetched, don't report a
      // failure, or the user would try again.
      const reply = await client.request(fetchWallById, { wallId }).catch(() => undefined);
      return { link: reply?.type === 'success' ? reply.wall.links.permanent : undefined };
    },
    onSuccess: ({ link }) => (isMounted.current ? onSent(link) : onSentLater()),
    onSettled,
  });

  function send(target: PostTarget, link?: string) {
    setRunning(true);
    mutate({ target, link }, { onSettled: () => setRunning(false) });
  }

  async function fetchSections({ id: wallId }: CopyTarget): Promise<FetchedWallSection[]> {
    try {
      return await whileMounted(client.request(fetchWallSections, { wallId }));
    } catch (error) {
      console.warn('[CopyTransferPostPanel][fetchWallSections] error:', error);
      return []; // the service then chooses a section
    }
  }

  return {
    isLoading,
    /**
     * Copies or moves the post to a board. If the board has several sections, returns them instead, so that the user
     * can pick one first.
     */
    async sendTo(
      board: CopyTarget,
      hasSections: boolean,
    ): Promise<FetchedWallSection[] | undefined> {
      if (isRunning.current) return undefined;
      setRunning(true);
      const sections = hasSections ? await fetchSections(board) : [];
      if (sections.length > 1) {
        setRunning(false);
        return sections;
      }
      send({ wallId: board.id, wallSectionId: null }, board.links.permanent);
      return undefined;
    },
    sendToSection({ id: wallId, links }: CopyTarget, wallSectionId: number) {
      if (!isRunning.current) send({ wallId, wallSectionId }, links.permanent);
    },
    sendToNewBoard({ title, description, libraryId }: NewBoard) {
      if (isRunning.current) return;
      send({
        wallId: null,
        wallSectionId: null,
        wallTitle: title,
        wallDescription: description,
        wallViz: 'grid',
        libraryId: libraryId ?? null,
      });
    },
  };
}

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

/** A board that a post can go to. */
export type Target = Pick<TargetWall, 'id'> & { links: Pick<TargetWall['links'], 'permanent'> };

/** What nobody has typed or chosen is left to the service. */
export type NewBoard = { title?: string; description?: string; libraryId?: number };

type PostCopyOptions = PostToCopy & {
  /** Called when the post is there, with the board's link unless that cannot be found out. */
  onSent: (link?: string) => void;
  /** The same for whoever has closed the panel by then, and might else send the post once more. */
  onSentLater: () => void;
  /** Called after every try, also for whoever has closed the panel. */
  onSettled: () => void;
};

/** Copies a post to a board, or moves it there: one at a time, from the choice of the board to the answer. */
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
      // The post has arrived. Who took a lost link for a failure would send it once more.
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

  async function sectionsOf({ id: wallId }: Target): Promise<FetchedWallSection[]> {
    try {
      return await whileMounted(client.request(fetchWallSections, { wallId }));
    } catch (error) {
      console.warn('[CopyTransferPostPanel][fetchWallSections] error:', error);
      return []; // the service then chooses one
    }
  }

  return {
    isLoading,
    /** Sends the post, unless the board has several sections: these come back, for somebody to choose. */
    async sendTo(board: Target, hasSections: boolean): Promise<FetchedWallSection[] | undefined> {
      if (isRunning.current) return undefined;
      setRunning(true);
      const sections = hasSections ? await sectionsOf(board) : [];
      if (sections.length > 1) {
        setRunning(false);
        return sections;
      }
      send({ wallId: board.id, wallSectionId: null }, board.links.permanent);
      return undefined;
    },
    sendToSection({ id: wallId, links }: Target, wallSectionId: number) {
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

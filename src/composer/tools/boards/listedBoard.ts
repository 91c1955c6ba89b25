import { z } from 'zod';
import type { BoardRecord } from '@/core/store/appState';

const text = z.string().catch('');

/** What a row shows of a board. The store keeps boards for long, and older ones may lack something. */
const ListedBoard = z.object({
  title: text,
  background: z.object({ url: z.string() }).optional().catch(undefined),
  builder: z.object({ display_name: text }).catch({ display_name: '' }),
  updated_at: text,
});

export const readListedBoard = (board: BoardRecord) => ListedBoard.parse(board);

/** Leads to the board also after its address has changed. */
export const permanentLinkOf = (board: BoardRecord): string | undefined =>
  z.object({ links: z.object({ permanent: z.string() }) }).safeParse(board).data?.links.permanent;

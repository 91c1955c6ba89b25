import { z } from 'zod';
import { createTransformedModel } from '@/records/createTransformedModel';
import { toCamelCaseKeys } from '@/records/keyCase';
import { parseWall } from '@/records/Wall';
import { WallSection } from '@/records/WallSection';
import { Wish } from '@/records/Wish';
import { zAttributesList } from '@/records/zAttributesList';
import { createMessagePrototype } from './createMessagePrototype';

const deleted = z.object({ id: z.number() });

const listOf = <Schema extends z.ZodType>(record: Schema) =>
  z.object({ data: zAttributesList(record) }).transform(({ data }) => data);

export const addWishMessage = createMessagePrototype({
  messageType: 'add_wish',
  payloadType: Wish,
});

export const editWishMessage = createMessagePrototype({
  messageType: 'edit_wish',
  payloadType: Wish,
});

export const deleteWishMessage = createMessagePrototype({
  messageType: 'delete_wish',
  payloadType: deleted,
});

/** All posts of the board, sent in several messages when a channel opens. */
export const refreshWishesMessage = createMessagePrototype({
  messageType: 'refresh_wishes',
  payloadType: listOf(Wish),
});

export const refreshWallSectionsMessage = createMessagePrototype({
  messageType: 'refresh_wall_sections',
  payloadType: listOf(WallSection),
});

/** Drops invalid fields so that the board keeps its previous values for them. */
export const editWallMessage = createMessagePrototype({
  messageType: 'edit_wall',
  payloadType: z.looseObject({ id: z.number() }).transform((wall) => parseWall(wall) ?? {}),
});

/** Only sent to the user who started or stopped following the board. */
export const wallFollowMessage = createMessagePrototype({
  messageType: 'wall_follow',
  payloadType: createTransformedModel(
    z.object({ wall_follow_id: z.number(), follows: z.boolean() }),
    toCamelCaseKeys,
  ),
});

/** Sent when any user starts or stops following the board. */
export const wallFollowsCountMessage = createMessagePrototype({
  messageType: 'wall_follows_count',
  payloadType: z.object({ follows: z.boolean() }),
});

import { z } from 'zod';
import { createTransformedModel } from '@/records/createTransformedModel';
import { toCamelCaseKeys } from '@/records/keyCase';
import { readWall } from '@/records/Wall';
import { WallSection } from '@/records/WallSection';
import { Wish } from '@/records/Wish';
import { zEntries } from '@/records/zEntries';
import { createMessagePrototype } from './createMessagePrototype';

const deleted = z.object({ id: z.number() });

const listOf = <Schema extends z.ZodType>(record: Schema) =>
  z.object({ data: zEntries(record) }).transform(({ data }) => data);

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

/** All posts, told once when a channel opens. */
export const refreshWishesMessage = createMessagePrototype({
  messageType: 'refresh_wishes',
  payloadType: listOf(Wish),
});

export const refreshWallSectionsMessage = createMessagePrototype({
  messageType: 'refresh_wall_sections',
  payloadType: listOf(WallSection),
});

/** Without the fields that have a wrong form: those stay as they were. */
export const editWallMessage = createMessagePrototype({
  messageType: 'edit_wall',
  payloadType: z.looseObject({ id: z.number() }).transform((wall) => readWall(wall) ?? {}),
});

/** Told only to the user who follows. */
export const wallFollowMessage = createMessagePrototype({
  messageType: 'wall_follow',
  payloadType: createTransformedModel(
    z.object({ wall_follow_id: z.number(), follows: z.boolean() }),
    toCamelCaseKeys,
  ),
});

/** Somebody began to follow the board, or stopped. */
export const wallFollowsCountMessage = createMessagePrototype({
  messageType: 'wall_follows_count',
  payloadType: z.object({ follows: z.boolean() }),
});

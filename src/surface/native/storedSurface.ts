import { z } from 'zod';
import type { PersistStorage } from 'zustand/middleware';
import { keyValueStore } from '@/platform/keyValueStore';
import type { Wall } from '@/records/Wall';
import type { WallSection } from '@/records/WallSection';
import type { Wish } from '@/records/Wish';
import { PersistentMap } from '../posts/PersistentMap';

/** What a device keeps of a board. */
export type StoredSurface = {
  wall: Wall;
  wallSections: PersistentMap<WallSection>;
  wishes: PersistentMap<Wish>;
};

const version = 0;

/** Others on the board write all the time: the copy follows them at this distance, in milliseconds. */
const writeDelay = 1000;
const waiting = new Map<string, StoredSurface>();

/** Boards as JSON text of {state, version}, each under its own name. */
export const surfaceStorage: PersistStorage<StoredSurface> = {
  async getItem(name) {
    const state = waiting.get(name) ?? (await read(name));
    return state && { state, version };
  },
  setItem(name, { state }) {
    if (!waiting.has(name)) setTimeout(() => write(name), writeDelay);
    waiting.set(name, state);
  },
  removeItem: keyValueStore.removeItem,
};

function write(name: string) {
  const { wall, wallSections, wishes } = waiting.get(name)!;
  waiting.delete(name);
  const sections = wallSections.toJsonText();
  const state = `{"wall":${JSON.stringify(wall)},"wallSections":${sections},"wishes":${wishes.toJsonText()}}`;
  // The board is on the service: without the copy it only opens a moment later.
  keyValueStore
    .setItem(name, `{"state":${state},"version":${version}}`)
    .catch((error) => console.warn('[surfaceStorage] A board could not be kept:', error));
}

/** What drawing relies on. An entry without it costs itself. */
const Entries = <Fields extends z.ZodRawShape>(fields: Fields) =>
  z.record(
    z.string(),
    z
      .looseObject({ id: z.number(), ...fields })
      .nullable()
      .catch(null),
  );

const StoredCopy = z.object({
  version: z.literal(version),
  state: z.object({
    wall: z.looseObject({}),
    wallSections: Entries({ title: z.string() }),
    wishes: Entries({
      sortIndex: z.number(),
      wallSectionId: z.number().nullable(),
      subject: z.string(),
      body: z.string().nullable(),
      attachment: z.string().nullable(),
      attachmentCaption: z.string().nullable(),
    }),
  }),
});

async function read(name: string): Promise<StoredSurface | null> {
  try {
    const text = await keyValueStore.getItem(name);
    const { wall, wallSections, wishes } = StoredCopy.parse(JSON.parse(text ?? 'null')).state;
    return {
      wall: wall as Wall,
      wallSections: byId<WallSection>(wallSections),
      wishes: byId<Wish>(wishes),
    };
  } catch {
    return null; // none yet, or one that nobody can read: the service tells everything again
  }
}

const byId = <Value>(entries: Record<string, { id: number } | null>) =>
  PersistentMap.empty<Value>().with(
    Object.values(entries).flatMap((entry) => (entry ? [[entry.id, entry as Value] as const] : [])),
  );

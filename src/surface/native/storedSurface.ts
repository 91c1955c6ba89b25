import { z } from 'zod';
import type { StoreApi } from 'zustand/vanilla';
import { keyValueStore } from '@/platform/keyValueStore';
import { zOrNull } from '@/records/fields';
import type { Wall } from '@/records/Wall';
import type { WallSection } from '@/records/WallSection';
import type { Wish } from '@/records/Wish';
import { PersistentMap } from '../posts/PersistentMap';

/** What a device keeps of a board. */
export type StoredSurface = {
  wall: Wall;
  wallSections: PersistentMap<WallSection>;
  wishes: PersistentMap<Wish>;
  /** Whether the service has told them since the board was opened: what a copy holds is of no use then. */
  areSectionsTold: boolean;
  areWishesTold: boolean;
};
type Store = Pick<StoreApi<StoredSurface>, 'getState' | 'setState' | 'subscribe'>;

const version = 0;
const folder = '@corkel-rn/surface/native-surface-storage/';
const nameOf = ({ id }: Wall) => `${folder}${id}`;

/** Others write on the board all the time, and a large copy takes a while: the larger, the later it follows them. */
const writeDelay = ({ wishes }: StoredSurface) => 1000 + wishes.size;

/** A copy with more characters takes longer to read than the service to tell the first posts. */
const largeCopy = 1_000_000;
const patience = 1000;
/** How many characters a copy has: to be asked before anybody reads it. */
const lengthNameOf = (name: string) => `${name}/length`;

/** Fills a new store with what the device kept of its board, and from then on keeps what the store holds. */
export async function keepSurface(store: Store) {
  const name = nameOf(store.getState().wall);
  const held = heldSurface(name);
  const text = held ? null : await readText(name, store).catch(() => null);
  // The board itself has just come from the service. So may its posts: they are newer than any copy.
  const { wishes, wallSections, areSectionsTold, areWishesTold } = store.getState();
  const copy = areWishesTold ? null : (held ?? readCopy(text));
  store.subscribe((surface) => write(name, surface));
  store.setState(
    copy
      ? {
          wishes: copy.wishes.with(wishes),
          wallSections: areSectionsTold ? wallSections : copy.wallSections,
        }
      : {},
  );
}

async function readText(name: string, store: Store) {
  const length = Number(await keyValueStore.getItem(lengthNameOf(name)));
  if (length > largeCopy) await untilTold(store);
  return store.getState().areWishesTold ? null : keyValueStore.getItem(name);
}

/** Waits for the first posts, but not for long. */
const untilTold = (store: Store) =>
  new Promise<void>((resolve) => {
    const stop = store.subscribe(({ areWishesTold }) => areWishesTold && end());
    const timer = setTimeout(end, patience);
    function end() {
      stop();
      clearTimeout(timer);
      resolve();
    }
  });

/** What is yet to be written. */
const waiting = new Map<string, StoredSurface>();
/** One copy after the other: an older one must not come last. */
let lastWrite = Promise.resolve();

/** The board that was open last: whoever comes back to it finds it at once, however large it is. */
let last: { name: string; surface: StoredSurface } | undefined;

const heldSurface = (name: string) =>
  waiting.get(name) ?? (last?.name === name ? last.surface : undefined);

function write(name: string, surface: StoredSurface) {
  last = { name, surface };
  if (!waiting.has(name)) {
    setTimeout(() => (lastWrite = lastWrite.then(() => writeCopy(name))), writeDelay(surface));
  }
  waiting.set(name, surface);
}

async function writeCopy(name: string) {
  const surface = waiting.get(name);
  if (!surface) return; // its person has signed out
  waiting.delete(name);
  const { wall, wallSections, wishes } = surface;
  const parts = [
    `"wall":${JSON.stringify(wall)}`,
    `"wallSections":${await wallSections.toJsonText()}`,
    `"wishes":${await wishes.toJsonText()}`,
  ];
  const text = `{"state":{${parts.join()}},"version":${version}}`;
  try {
    await keyValueStore.setItem(lengthNameOf(name), String(text.length));
    await keyValueStore.setItem(name, text);
  } catch (error) {
    // The board is on the service: without the copy it only opens a moment later.
    console.warn('[storedSurface] A board could not be kept:', error);
  }
}

/** Takes all copies away: they belong to whoever has signed out. */
export async function forgetSurfaces() {
  waiting.clear();
  last = undefined;
  const removal = lastWrite.then(async () => {
    const names = await keyValueStore.getNames();
    const copies = names.filter((name) => name.startsWith(folder));
    await Promise.all(copies.map((name) => keyValueStore.removeItem(name)));
  });
  lastWrite = removal.catch(() => {});
  await removal;
}

/** What drawing relies on. An entry without it costs itself. */
const Entries = <Fields extends z.ZodRawShape>(fields: Fields) =>
  z.record(z.string(), zOrNull(z.looseObject({ id: z.number(), ...fields })));

const StoredCopy = z.object({
  version: z.literal(version),
  state: z.object({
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

function readCopy(text: string | null): Pick<StoredSurface, 'wallSections' | 'wishes'> | null {
  try {
    const { wallSections, wishes } = StoredCopy.parse(JSON.parse(text ?? 'null')).state;
    return { wallSections: byId<WallSection>(wallSections), wishes: byId<Wish>(wishes) };
  } catch {
    return null; // none yet, or one that nobody can read: the service tells everything again
  }
}

const byId = <Value>(entries: Record<string, { id: number } | null>) =>
  PersistentMap.empty<Value>().with(
    Object.values(entries).flatMap((entry) => (entry ? [[entry.id, entry as Value] as const] : [])),
  );

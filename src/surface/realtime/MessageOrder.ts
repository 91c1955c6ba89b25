import { z } from 'zod';

type NumberedMessage = { type: string; number: number; payload?: unknown };

/** Nothing may be left to tell of a message, while a payload may well be empty. */
type StillTrue = { payload: unknown } | undefined;

/** Makes up for messages that come twice, or after a later one. */
export class MessageOrder {
  /** Everything up to this number is known. Of later ones, some may still be on their way. */
  private knownUpTo = -1;
  private readonly heard = new Set<number>();
  /** The latest of what was told of each thing. */
  private readonly latest = new Map<string, NumberedMessage>();

  begin(knownUpTo = -1) {
    this.knownUpTo = knownUpTo;
    this.heard.clear();
    this.latest.clear();
  }

  /** What a message still tells: one that was overtaken counts for the fields that the later one left alone. */
  take(message: NumberedMessage): StillTrue {
    const { type, number, payload } = message;
    if (number <= this.knownUpTo || this.heard.has(number)) return undefined;
    this.heard.add(number);

    const thing = thingOf(type, payload);
    const later = thing && this.latest.get(thing);
    if (!later || later.number < number) {
      if (thing) this.latest.set(thing, message);
      return { payload };
    }
    if ([type, later.type].some((one) => one.startsWith('delete_'))) return undefined;
    const joined = { ...(payload as object), ...(later.payload as object) };
    this.latest.set(thing, { ...later, payload: joined });
    return { payload: joined };
  }
}

/** What a message tells the present state of. Others stand for themselves, like a count that goes up by one. */
function thingOf(type: string, payload: unknown): string | undefined {
  if (type === 'wall_follow' || type === 'refresh_wall_sections') return type;
  const [, kind] = /^(?:add|edit|delete)_(.+)$/.exec(type) ?? [];
  const { data } = z.object({ id: z.number() }).safeParse(payload);
  return kind && data && `${kind} ${data.id}`;
}

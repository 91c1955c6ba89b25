import { z } from 'zod';

type NumberedMessage = { type: string; number: number; payload?: unknown };

/**
 * Undefined if the message contains nothing new. Otherwise, the payload is inside an object, because it can itself be
 * undefined.
 */
type ValidPayload = { payload: unknown } | undefined;

/** Drops duplicate messages, and keeps late messages from overriding newer ones. */
export class MessageReconciler {
  /** All messages up to this number have been received. Some of the later ones may still be missing. */
  private completeUpTo = -1;
  private readonly receivedNumbers = new Set<number>();
  /** The latest message about each record. */
  private readonly latest = new Map<string, NumberedMessage>();

  reset(completeUpTo = -1) {
    this.completeUpTo = completeUpTo;
    this.receivedNumbers.clear();
    this.latest.clear();
  }

  /**
   * Returns the payload to apply. If a newer message about the same record has already arrived, combines both payloads
   * and prefers the newer values.
   */
  reconcile(message: NumberedMessage): ValidPayload {
    const { type, number, payload } = message;
    if (number <= this.completeUpTo || this.receivedNumbers.has(number)) return undefined;
    this.receivedNumbers.add(number);

    const recordKey = getRecordKey(type, payload);
    const newer = recordKey && this.latest.get(recordKey);
    if (!newer || newer.number < number) {
      if (recordKey) this.latest.set(recordKey, message);
      return { payload };
    }
    if ([type, newer.type].some((one) => one.startsWith('delete_'))) return undefined;
    const merged = { ...(payload as object), ...(newer.payload as object) };
    this.latest.set(recordKey, { ...newer, payload: merged });
    return { payload: merged };
  }
}

/**
 * Returns a key for the record that a message updates. Returns undefined for messages that don't replace earlier ones,
 * such as a message that increases a count.
 */
function getRecordKey(type: string, payload: unknown): string | undefined {
  if (type === 'wall_follow' || type === 'refresh_wall_sections') return type;
  const [, kind] = /^(?:add|edit|delete)_(.+)$/.exec(type) ?? [];
  const { data } = z.object({ id: z.number() }).safeParse(payload);
  return kind && data && `${kind} ${data.id}`;
}

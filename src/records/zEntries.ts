import { z } from 'zod';

/**
 * A list that is read entry by entry, so that one that the app cannot read costs itself and no other. When none can be
 * read, the list fails: it would pass for an empty one.
 */
export const zReadable = <Entry extends z.ZodType>(schema: Entry) =>
  z.array(z.unknown()).transform((entries, context) => {
    const readable = entries.flatMap((entry) => {
      const read = schema.safeParse(entry);
      return read.success ? [read.data] : [];
    });
    const lost = entries.length - readable.length;
    if (lost > 0) console.warn(`Left out ${lost} of ${entries.length} entries that cannot be read`);
    if (lost > 0 && readable.length === 0) {
      context.addIssue({ code: 'custom', message: 'No entry can be read' });
    }
    return readable;
  });

/** A list as the service wraps it: each record in an `attributes` member. */
export const zEntries = <Schema extends z.ZodType>(record: Schema) =>
  zReadable(z.object({ attributes: record as z.ZodType<z.output<Schema>> })).transform((entries) =>
    entries.map(({ attributes }) => attributes),
  );

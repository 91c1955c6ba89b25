import { z } from 'zod';

/**
 * A list as the service wraps it: each record in an `attributes` member. It is read entry by entry,
 * so that one that the app cannot read costs itself and no other.
 */
export const zEntries = <Schema extends z.ZodType>(record: Schema) =>
  z
    .array(z.object({ attributes: z.unknown() }).catch({ attributes: null }))
    .transform((entries) => {
      const records = entries.flatMap(({ attributes }) => {
        const read = record.safeParse(attributes);
        return read.success ? [read.data] : [];
      });
      const lost = entries.length - records.length;
      if (lost > 0)
        console.warn(`Left out ${lost} of ${entries.length} entries that cannot be read`);
      return records;
    });

import { z } from 'zod';

/**
 * Reads a list and skips invalid entries. If all entries are invalid, rejects the whole list, so that it doesn't look
 * like an empty one.
 */
export const zValidItems = <Entry extends z.ZodType>(schema: Entry) =>
  z.array(z.unknown()).transform((entries, context) => {
    const validEntries = entries.flatMap((entry) => {
      const result = schema.safeParse(entry);
      return result.success ? [result.data] : [];
    });
    const invalidCount = entries.length - validEntries.length;
    if (invalidCount > 0)
      console.warn(`Ignored ${invalidCount} invalid entries of ${entries.length}`);
    if (invalidCount > 0 && validEntries.length === 0) {
      context.addIssue({ code: 'custom', message: 'No entry can be read' });
    }
    return validEntries;
  });

/** Reads a list in which the service wraps each record in an `attributes` object. */
export const zAttributesList = <Schema extends z.ZodType>(record: Schema) =>
  zValidItems(z.object({ attributes: record as z.ZodType<z.output<Schema>> })).transform(
    (entries) => entries.map(({ attributes }) => attributes),
  );

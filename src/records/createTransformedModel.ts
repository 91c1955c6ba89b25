import type { z } from 'zod';

/** Creates a schema that validates a record as the service sends it, and then converts it for the app. */
export function createTransformedModel<Schema extends z.ZodType, Result>(
  schema: Schema,
  transform: (record: z.output<Schema>) => Result,
) {
  // `original` is the schema without the conversion. Other records reuse the types of its fields.
  return Object.assign(schema.transform(transform), { original: schema });
}

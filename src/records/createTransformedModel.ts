import type { z } from 'zod';

/** A record that is checked in the service's form first and handed on in the app's. */
export function createTransformedModel<Schema extends z.ZodType, Result>(
  schema: Schema,
  transform: (record: z.output<Schema>) => Result,
) {
  // The fields as the service sends them, for records that take over the type of one of them.
  return Object.assign(schema.transform(transform), { original: schema });
}

import type { z } from 'zod';
import { record } from './readers';

/** Reads a record of the described form, without the members that have a wrong one. */
export const readerOf = <Shape extends object>({
  shape,
}: z.ZodObject<any, any> & z.ZodType<Shape>) =>
  record<Shape>(
    Object.fromEntries(
      Object.entries<z.ZodType>(shape).map(([name, member]) => [
        name,
        (value: unknown): any => member.safeParse(value).data,
      ]),
    ) as any,
  );

import type { z } from 'zod';
import { objectWith } from './parsers';

/** Creates a parser that drops invalid fields instead of rejecting the whole record. */
export const createLenientParser = <Shape extends object>({
  shape,
}: z.ZodObject<any, any> & z.ZodType<Shape>) =>
  objectWith<Shape>(
    Object.fromEntries(
      Object.entries<z.ZodType>(shape).map(([name, field]) => [
        name,
        (value: unknown): any => field.safeParse(value).data,
      ]),
    ) as any,
  );

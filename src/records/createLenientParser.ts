import type { z } from 'zod';
import { objectWith, type Parser } from './parsers';

/** Creates a parser that drops invalid fields instead of rejecting the whole record. */
export const createLenientParser = <Shape extends object>({
  shape,
}: z.ZodObject & z.ZodType<Shape>) =>
  objectWith<Shape>(
    Object.fromEntries(
      Object.entries<z.ZodType>(shape).map(([name, field]) => [
        name,
        (value: unknown) => field.safeParse(value).data,
      ]),
    ) as { [Name in keyof Shape]: Parser<Shape[Name]> },
  );

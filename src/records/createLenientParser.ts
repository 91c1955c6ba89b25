import type { z } from 'zod';
import { record } from './parsers';

/** Creates a parser from an object schema. The parser drops fields with an invalid value. */
export const createLenientParser = <Shape extends object>({
  shape,
}: z.ZodObject<any, any> & z.ZodType<Shape>) =>
  record<Shape>(
    Object.fromEntries(
      Object.entries<z.ZodType>(shape).map(([name, field]) => [
        name,
        (value: unknown): any => field.safeParse(value).data,
      ]),
    ) as any,
  );

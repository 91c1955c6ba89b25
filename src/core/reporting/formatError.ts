/**
 * Turns a value of any type into text, where the order of the checks decides: falsy values, even
 * 0, give an empty string, a stack goes before a lone message, and lists are formatted item by
 * item before JSON is the last resort.
 */
export function formatError(value: unknown): string {
  if (!value) return '';
  if (typeof value !== 'object') return String(value);
  const { message, stack } = value as { message?: unknown; stack?: unknown };
  if (stack) return [message, stack].filter(Boolean).join('\n');
  if (typeof message === 'string') return message;
  if (Array.isArray(value)) return value.map(formatError).join('\n\n');
  return JSON.stringify(value);
}

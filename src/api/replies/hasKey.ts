export const hasKey = <Name extends string>(
  reply: unknown,
  name: Name,
): reply is Record<Name, unknown> => typeof reply === 'object' && reply !== null && name in reply;

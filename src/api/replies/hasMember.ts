/** Whether a reply is a record with this member, whatever its value. */
export const hasMember = <Name extends string>(
  reply: unknown,
  name: Name,
): reply is Record<Name, unknown> => typeof reply === 'object' && reply !== null && name in reply;

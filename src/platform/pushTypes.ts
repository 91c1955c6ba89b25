/** A notification that the user has tapped. */
export type PushMessage = { messageId?: string; data?: Record<string, unknown> };

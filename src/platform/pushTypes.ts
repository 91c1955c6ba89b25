/** A notification that somebody has tapped. */
export type PushMessage = { messageId?: string; data?: Record<string, unknown> };

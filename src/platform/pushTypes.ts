/** A notification that the user has tapped. */
export type TappedNotification = { messageId?: string; data?: Record<string, unknown> };

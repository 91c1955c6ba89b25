export type LocalNotification = { title: string; body: string; data?: Record<string, unknown> };

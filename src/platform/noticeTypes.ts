export type Notice = { title: string; body: string; data?: Record<string, unknown> };

import type { StoredUser } from '../store/appState';
import { analyticsClient } from './analyticsClient';

const warn = (error: unknown) => console.warn('[Analytics] error:', error);

/** What the app tells about its use. No failure of it reaches a caller. */
export const productAnalytics = {
  initialize(): void {
    console.log('[Analytics] initializing!');
    try {
      analyticsClient.start();
    } catch {
      console.warn('[Analytics] initialization failed!');
    }
  },

  async trackUser(user?: StoredUser | null): Promise<void> {
    console.log('[Analytics] tracking user:', user);
    if (!user) return;
    const userId = String(user.id);
    try {
      await analyticsClient.identify(userId, {
        userCreatedAt: String(user.created_at),
        tenantId: String(user.tenant_id),
        userAge: Date.now(),
        userId,
      });
    } catch (error) {
      console.warn('[Analytics] failed tracking user:', error);
    }
  },

  trackEvent(name: string, properties: Record<string, unknown> = {}): void {
    console.log('[Analytics] sending event:', name, properties);
    analyticsClient.track(name, properties).catch(warn);
  },

  trackScreen(name?: string): void {
    console.log('[Analytics] tracking screen:', name);
    if (name) analyticsClient.screen(name).catch(warn);
  },

  reset(): void {
    console.log('[Analytics] reset!');
    analyticsClient.reset().catch(warn);
  },
};

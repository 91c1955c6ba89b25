/*
 * Passes users, events and screens on to the analytics client and turns its failures into console
 * warnings. Starting can throw directly, while the other calls return promises whose rejections
 * are caught here. Callers of the `void` methods therefore have nothing to await.
 */
import type { StoredUser } from '../store/appSlice';
import { analyticsClient } from './analyticsClient';

const warn = (error: unknown) => console.warn('[Analytics] error:', error);

/** Reports how the app is used. Logs errors instead of throwing them. */
export const productAnalytics = {
  initialize(): void {
    try {
      analyticsClient.start();
    } catch {
      console.warn('[Analytics] initialization failed!');
    }
  },

  async trackUser(user?: StoredUser | null): Promise<void> {
    // Without a user nothing is sent, and the previous user stays known to the client until
    // `reset`.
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
    analyticsClient.track(name, properties).catch(warn);
  },

  trackScreen(name?: string): void {
    // A missing or empty name is ignored, so callers can pass the name of a route that may not
    // exist.
    if (name) analyticsClient.screen(name).catch(warn);
  },

  reset(): void {
    analyticsClient.reset().catch(warn);
  },
};

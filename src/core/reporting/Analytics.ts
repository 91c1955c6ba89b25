/** Does nothing. Older screens still call it; use `productAnalytics` instead. */
export class Analytics {
  static async trackScreenView(_screenName: string): Promise<void> {}
  static async trackEvent(_category: string, _action: string): Promise<void> {}
  static async setUser(_user: unknown): Promise<void> {}
  static async trackScreenViewWithCustomDimensionValues(
    _screenName: string,
    _values: Record<string, unknown>,
  ): Promise<void> {}
  static async signOut(): Promise<void> {}
}

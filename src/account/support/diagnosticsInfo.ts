/** Added to each support message. */
export type DiagnosticsInfo = {
  userEmail: string | null;
  username: string | null;
  userId: number | string | null;
  userLanguage: string | null;
  deviceLocale: string;
  deviceCountry: string;
  appVersion: string;
  appHost: string;
  deviceModel: string;
  deviceSystem: string;
  deviceIsTablet: boolean;
  deviceUserAgent: string;
};

/** Not translated, because the support team reads English. */
export const formatDiagnosticsInfo = (info: DiagnosticsInfo) => `MOBILE DIAGNOSTICS INFORMATION

User email: ${info.userEmail ?? '(none)'}
Username: ${info.username ?? '(none)'}
User ID: ${info.userId ?? '(none)'}
User language: ${info.userLanguage ?? '(unselected)'}
Device locale: ${info.deviceLocale}
Device country: ${info.deviceCountry}
App version: ${info.appVersion}
App host: ${info.appHost}
Device model: ${info.deviceModel}
Device OS: ${info.deviceSystem}
Device is tablet: ${info.deviceIsTablet ? 'yes' : 'no'}
Device user agent: ${info.deviceUserAgent}
`;

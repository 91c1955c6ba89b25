import { type DiagnosticsInfo, formatDiagnosticsInfo } from './diagnosticsInfo';

const info: DiagnosticsInfo = {
  userEmail: '',
  username: null,
  userId: null,
  userLanguage: null,
  deviceLocale: 'de-AT',
  deviceCountry: 'AT',
  appVersion: '3.12.0',
  appHost: 'corkel.test',
  deviceModel: 'Unknown Brand Tab 4',
  deviceSystem: 'Android 15',
  deviceIsTablet: true,
  deviceUserAgent: 'unknown',
};

it('formats the diagnostics of a guest', () => {
  expect(formatDiagnosticsInfo(info)).toBe(
    [
      'MOBILE DIAGNOSTICS INFORMATION',
      '',
      'User email: ',
      'Username: (none)',
      'User ID: (none)',
      'User language: (unselected)',
      'Device locale: de-AT',
      'Device country: AT',
      'App version: 3.12.0',
      'App host: corkel.test',
      'Device model: Unknown Brand Tab 4',
      'Device OS: Android 15',
      'Device is tablet: yes',
      'Device user agent: unknown',
      '',
    ].join('\n'),
  );
});

/*
 * Checks the text and the tags that the error tracker passes on. Only the crash reports are
 * mocked: the tags come from the real diagnostics, which read the user from the store bound by
 * `signIn` and the host from the connection configuration. A failure while reporting must end as a
 * warning instead of reaching the caller.
 */
import { ConnectionConfigStore } from '../connection/connectionConfig';
import { Servers } from '../Servers';
import { bindStore } from '../store/store';
import { addBreadcrumb, captureReport } from './crashReports';
import { errorTracker, sendErrorToSentry } from './errorTracker';

jest.mock('./crashReports', () => ({ addBreadcrumb: jest.fn(), captureReport: jest.fn() }));

const signIn = (user: object | null) => bindStore({ getState: () => ({ app: { user } }) } as never);

beforeEach(() => {
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockReturnValue();
  signIn({ id: 7, email: 'ann@corkel.test' });
});

// A space follows the prefix unless the message starts with a bracket, so even an empty message
// gets one.
it.each([
  ['[Area] it failed:', '[ErrorTracker][Area] it failed:'],
  ['it failed', '[ErrorTracker] it failed'],
  ['', '[ErrorTracker] '],
])('logs and reports the message "%s" as "%s"', (message, line) => {
  errorTracker(message);
  expect(console.warn).toHaveBeenCalledWith(line, {});
  expect(addBreadcrumb).toHaveBeenCalledWith(line);
  expect(captureReport).toHaveBeenCalledWith({}, expect.objectContaining({ corkel_user_id: 7 }));
});

it('reports the current host, and no user after signing out', () => {
  // Sends a new report at each call, so the tags show the user and host of that moment, not those
  // of an earlier report.
  const tagsOfReport = () => {
    sendErrorToSentry(new Error('refused'), 'auth');
    return jest.mocked(captureReport).mock.lastCall?.[1];
  };
  ConnectionConfigStore.setState({ tenant: { id: 5, domainName: 'riverside.corkel.test' } });
  expect(tagsOfReport()).toMatchObject({
    context: 'auth',
    corkel_user_email: 'ann@corkel.test',
    corkel_host: 'https://riverside.corkel.test',
  });

  signIn(null);
  ConnectionConfigStore.setState({ tenant: null });
  expect(tagsOfReport()).toMatchObject({
    corkel_user_email: undefined,
    corkel_host: `https://${Servers.live.rootHostName}`,
  });
});

it('does not throw when a report cannot be sent', () => {
  jest.mocked(captureReport).mockImplementation(() => {
    throw new Error('broken');
  });
  errorTracker('it failed');
  // The message itself is logged before the report fails, so the warning about the failure is the
  // last one.
  expect(console.warn).toHaveBeenLastCalledWith(
    '[ErrorTracker] failed sending to Sentry:',
    new Error('broken'),
  );
});

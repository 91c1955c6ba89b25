import { onUncaughtError } from './uncaughtErrors';

it('lets the system close the app only after the crash has been reported', async () => {
  const closeApp = jest.fn();
  let crash = closeApp;
  const ErrorUtils = {
    getGlobalHandler: () => closeApp,
    setGlobalHandler: (handler: typeof closeApp) => (crash = handler),
  };
  Object.assign(globalThis, { ErrorUtils });
  let finishReport = () => {};
  const report = jest.fn(() => new Promise<void>((resolve) => (finishReport = resolve)));
  const stop = onUncaughtError(report);

  crash('error', true);
  await Promise.resolve();
  expect(report).toHaveBeenCalledWith('error');
  expect(closeApp).not.toHaveBeenCalled();
  finishReport();
  await new Promise(setImmediate);
  expect(closeApp).toHaveBeenCalledWith('error', true);

  stop();
  crash('another', true);
  await new Promise(setImmediate);
  expect(report).toHaveBeenCalledTimes(1);
  expect(closeApp).toHaveBeenCalledTimes(2);
});

import { onUncaughtError } from './uncaughtErrors';

it('lets the system end the app only after the crash was reported', async () => {
  const endApp = jest.fn();
  let crash = endApp;
  const ErrorUtils = {
    getGlobalHandler: () => endApp,
    setGlobalHandler: (handler: typeof endApp) => (crash = handler),
  };
  Object.assign(globalThis, { ErrorUtils });
  let reported = () => {};
  const report = jest.fn(() => new Promise<void>((resolve) => (reported = resolve)));
  const stop = onUncaughtError(report);

  crash('error', true);
  await Promise.resolve();
  expect(report).toHaveBeenCalledWith('error');
  expect(endApp).not.toHaveBeenCalled();
  reported();
  await new Promise(setImmediate);
  expect(endApp).toHaveBeenCalledWith('error', true);

  stop();
  crash('another', true);
  await new Promise(setImmediate);
  expect(report).toHaveBeenCalledTimes(1);
  expect(endApp).toHaveBeenCalledTimes(2);
});

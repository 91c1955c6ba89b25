import { createAppConstants } from './AppConstants';

it.each([
  ['android', 'Corkel_Android_3.12', 'Android 3.12', 64],
  ['ios', 'Corkel_iOS_3.12', 'iOS 3.12', 64],
  ['tvos', 'Corkel_Tvos_3.12', 'Tvos 3.12', 0],
])('on %s, uses the user agent %s', (system, userAgent, applicationAgent, idLength) => {
  const constants = createAppConstants(system);
  expect(constants.userAgent('3.12')).toBe(userAgent);
  expect(constants.applicationAgent('3.12')).toBe(applicationAgent);
  expect(constants.appId).toHaveLength(idLength);
});

import { readStartParameters } from './readStartParameters';

it('reads flags with and without their state', () => {
  const { capabilities, device, open } = readStartParameters(
    '?capabilities=webLogin:off,postDrafts&device=ios&open=https%3A%2F%2Fcorkel.test%2Fann%2Fplants',
  );
  expect(capabilities).toEqual({ webLogin: false, postDrafts: true });
  expect([device, open]).toEqual(['ios', 'https://corkel.test/ann/plants']);
});

import { readStartParameters } from './readStartParameters';

it('reads feature flags with and without a value', () => {
  const { capabilities, device, open } = readStartParameters(
    '?capabilities=webLogin:off,postDrafts&device=ios&open=https%3A%2F%2Fcorkel.test%2Fann%2Fplants',
  );
  expect(capabilities).toEqual({ webLogin: false, postDrafts: true });
  expect([device, open]).toEqual(['ios', 'https://corkel.test/ann/plants']);
});

it('reads shared texts and files in their order', () => {
  expect(readStartParameters('?share=Buy%20milk&shareFile=/a.txt&share=').shared).toEqual([
    { type: 'text/plain', value: 'Buy milk' },
    { type: 'application/octet-stream', value: '/a.txt' },
    { type: 'text/plain', value: '' },
  ]);
  expect(readStartParameters('?device=ios').shared).toBeUndefined();
});

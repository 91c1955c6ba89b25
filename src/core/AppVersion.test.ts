import { AppVersion } from './AppVersion';

it.each([
  ['2.10.1', '2.10.1'],
  ['2.10.1.7', '2.10.1'],
  ['2.x.3', '2.0.3'],
  ['2.10rc.1', '2.10.1'],
])('parses %s as %s', (text, version) => {
  expect(new AppVersion(text).toString()).toBe(version);
});

it('compares the parts of a version as numbers, not as text', () => {
  const versions = [new AppVersion(2, 10), new AppVersion(2, 9, 5), new AppVersion(1, 30)];
  expect(versions.sort(AppVersion.comparator).map(String)).toEqual(['1.30.0', '2.9.5', '2.10.0']);
});

it('returns the next and the previous minor version', () => {
  expect(String(new AppVersion(4, 2, 7).nextMinor())).toBe('4.3.0');
  expect(new AppVersion(4, 0, 3).previousMinor()).toBeUndefined();
});

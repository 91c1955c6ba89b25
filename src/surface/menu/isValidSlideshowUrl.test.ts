import { isValidSlideshowUrl } from './isValidSlideshowUrl';

it.each([
  ['https://corkel.test/ann/plans/slideshow', true],
  ['https://corkel.test/ann/plans//slideshow?start=2', true],
  ['https://acme.corkel.test/ann/plans/slideshow', true],
  ['https://corkel.test.evil.test/ann/plans/slideshow', false],
  ['https://corkel.test/ann/slideshow', false],
  ['https://corkel.test/an__n/plans/slideshow', false],
  ['https://corkel.test/ann/plans/slideshow#__proto__', false],
  ['https://corkel.test/_ann/plans/slideshow', false],
  ['javascript://corkel.test/ann/plans/slideshow', false],
  ['ann/plans/slideshow', false],
])('checks whether %s is a slideshow: %s', (address, isValid) => {
  expect(isValidSlideshowUrl(address)).toBe(isValid);
});

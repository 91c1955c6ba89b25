import { aWall } from './records.testing';
import { Wall } from './Wall';
import { getWallPreviewMetadata } from './WallPreviewMetadata';

it.each([
  [{ effects: ['blur'], effect: null }, true],
  [{ effects: [], effect: 'blur' }, true],
  [{ effects: [], effect: '' }, false],
  [{ effects: undefined, effect: null }, false],
])('detects whether a background with %j is blurred: %s', (effect, isBlurred) => {
  const { background } = aWall();
  const wall = Wall.parse({ ...aWall(), background: { ...background, ...effect } });

  expect(getWallPreviewMetadata(wall)).toEqual({
    luminanceName: 'dark',
    backgroundColor: 'rgb(20,60,30)',
    backgroundImageUrl: 'https://static.corkel.test/meadow.jpg',
    shouldBlurBackground: isBlurred,
    title: 'Field trip',
  });
});

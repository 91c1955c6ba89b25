import bouncingCircles from './bouncingCircles.json';
import loadingMark from './loadingMark.json';
import { tintLayers, type AnimationData } from './tintLayers';

const getPaints = (animation: AnimationData) =>
  JSON.stringify(animation).match(/"c":\{"a":0,"k":\[[^\]]+\]/g);

const white = '"c":{"a":0,"k":[1,1,1,1]';
const blue = '"c":{"a":0,"k":[0,0.2,1,1]';

it.each([
  ['every ball', bouncingCircles, /^circle/, [blue, blue, blue, white]],
  ['one ball', bouncingCircles, /^circle-2/, [white, blue, white, white]],
  ['lines and fills', loadingMark, /^Shape Layer/, [blue, blue, blue]],
])('colours %s and nothing else, without changing the original', (_, animation, layer, paints) => {
  const names = animation.layers.map(({ nm }) => nm).filter((name) => layer.test(name));

  expect(getPaints(tintLayers(animation, names, '#0033FF'))).toEqual(paints);
  expect(getPaints(animation)).toEqual(paints.map(() => white));
});

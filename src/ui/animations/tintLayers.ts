/** The parts of the Lottie JSON format that `tintLayers` needs. */
export type AnimationData = {
  layers: Layer[];
  assets: { id: string; layers: Layer[] }[];
};

type Layer = { nm: string; refId?: string; shapes?: Shape[] };
type Shape = { ty: string; it?: Shape[]; c?: unknown };

/**
 * Returns a copy of the animation in which all fills and strokes of the named layers have the given "#RRGGBB" colour.
 */
export function tintLayers<Data extends AnimationData>(
  animation: Data,
  names: string[],
  color: string,
): Data {
  const channels = [1, 3, 5].map((start) => parseInt(color.slice(start, start + 2), 16) / 255);
  const paint = { a: 0, k: [...channels, 1] };

  const tintShape = (shape: Shape): Shape => {
    if (shape.ty === 'gr') return { ...shape, it: shape.it?.map(tintShape) };
    return shape.ty === 'fl' || shape.ty === 'st' ? { ...shape, c: paint } : shape;
  };
  const tintLayer = (layer: Layer) => ({ ...layer, shapes: layer.shapes?.map(tintShape) });

  // Some layers have their shapes in a separate composition, whose ID is in `refId`. Tint these compositions too.
  const isNamed = ({ nm }: Layer) => names.includes(nm);
  const compositions = animation.layers.filter(isNamed).map(({ refId }) => refId);
  return {
    ...animation,
    layers: animation.layers.map((layer) => (isNamed(layer) ? tintLayer(layer) : layer)),
    assets: animation.assets.map((asset) =>
      compositions.includes(asset.id) ? { ...asset, layers: asset.layers.map(tintLayer) } : asset,
    ),
  };
}

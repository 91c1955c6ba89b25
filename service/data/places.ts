export type Place = { id: string; name: string; address: string; lat: number; lng: number };

const place = (id: string, name: string, address: string, lat: number, lng: number): Place => ({
  id,
  name,
  address,
  lat,
  lng,
});

/** All places that the simulated map service can find. */
export const places: Place[] = [
  place('harbour', 'Old Harbour', 'Quay Street 1, Riverside', 55.6929, 12.5993),
  place('school', 'Riverside School', 'Chestnut Road 12, Riverside', 55.6911, 12.5951),
  place('library', 'Town Library', 'Market Square 3, Riverside', 55.6934, 12.5972),
  place('observatory', 'Hill Observatory', 'Hill Lane 40, Riverside', 55.6902, 12.5998),
  place('volcano', 'Mount Etna', 'Mount Etna, Sicily, Italy', 37.751, 14.9934),
  place('tower', 'Eiffel Tower', 'Champ de Mars, Paris, France', 48.8584, 2.2945),
  place('reef', 'Great Barrier Reef', 'Great Barrier Reef, Australia', -18.2871, 147.6992),
  place('desert', 'Atacama Desert', 'Atacama Desert, Chile', -24.5, -69.25),
];

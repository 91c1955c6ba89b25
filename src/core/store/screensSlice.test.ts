import { clean, internalInit, internalUpdate, screensReducer, set } from './screensSlice';

const after = (...actions: Parameters<typeof screensReducer>[1][]) =>
  actions.reduce<ReturnType<typeof screensReducer> | undefined>(screensReducer, undefined)!;

it('stores the order in which boards were last opened', () => {
  const state = after(...[1, 2, 1].map((current) => internalInit({ current })));
  expect(state).toMatchObject({ current: 1, indexes: [2, 1] });
});

it('keeps the state of a board that is opened again', () => {
  const state = after(
    internalInit({ current: 1, isReady: true }),
    set({ isUploading: true }),
    internalInit({ current: 1, luminanceName: undefined }),
  );
  expect(state.corkels[1]).toMatchObject({ isUploading: true, isReady: true });
  expect(state.corkels[1]?.luminanceName).toBeUndefined();
});

it('updates a board that was never opened without making it the current one', () => {
  const state = after(internalUpdate({ current: 7, isUserAdmin: true }));
  expect(state).toEqual({
    corkels: { 7: { current: 7, isUserAdmin: true } },
    current: 0,
    indexes: [],
  });
});

it('ignores unknown fields', () => {
  expect(after(set({ key: 5 } as never)).corkels[0]).toEqual({});
});

it('keeps the order of only the last five boards, but the states of all', () => {
  const state = after(
    ...[1, 2, 3, 4, 5, 6, 7].map((current) => internalInit({ current })),
    clean(),
  );
  expect(state.indexes).toEqual([3, 4, 5, 6, 7]);
  expect(Object.keys(state.corkels)).toHaveLength(7);
});

import { clean, internalInit, internalUpdate, screensReducer, set } from './screens';

const after = (...actions: Parameters<typeof screensReducer>[1][]) =>
  actions.reduce<ReturnType<typeof screensReducer> | undefined>(screensReducer, undefined)!;

it('remembers in which order boards were opened last', () => {
  const state = after(...[1, 2, 1].map((current) => internalInit({ current })));
  expect(state).toMatchObject({ current: 1, indexes: [2, 1] });
});

it('keeps what a board had when it is opened again', () => {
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

it('takes no field that a board screen does not have', () => {
  expect(after(set({ key: 5 } as never)).corkels[0]).toEqual({});
});

it('trims the order to five boards and keeps their states', () => {
  const state = after(
    ...[1, 2, 3, 4, 5, 6, 7].map((current) => internalInit({ current })),
    clean(),
  );
  expect(state.indexes).toEqual([3, 4, 5, 6, 7]);
  expect(Object.keys(state.corkels)).toHaveLength(7);
});

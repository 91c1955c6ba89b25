import { act, render, waitFor } from '@testing-library/react-native';
import { createRef } from 'react';
import { combineReducers, createStore } from 'redux';
import { initialAppState } from '@/core/store/appState';
import { internalInit, screensReducer, ScreenPanel } from '@/core/store/screens';
import { addBackListener } from '@/platform/hardwareBack';
import { aWall } from '@/records/fixtures';
import { PanelContainer } from '@/ui/legacy/PanelContainer';
import { CorkelScreen, type CorkelScreenProps } from './CorkelScreen';
import { InfoPanel } from './laterPanels';
import { BoardPage } from './page/BoardPage';

jest.mock('@/platform/hardwareBack', () => ({ addBackListener: jest.fn(() => () => {}) }));
jest.mock('./laterPanels', () => ({ InfoPanel: jest.fn(() => null), RemakePanel: () => null }));
jest.mock('./page/BoardPage', () => ({ BoardPage: jest.fn(() => null) }));
jest.mock('./renderChrome', () => ({
  renderHeader: () => null,
  renderBar: () => null,
  renderDeleteDialog: () => null,
}));

const wall = aWall();

/** The board's screen over a real store, in which it is the current board. */
function openBoard() {
  const store = createStore(
    combineReducers({ app: () => initialAppState, screens: screensReducer as never }),
  );
  const navigation = { isFocused: () => true, addListener: () => () => {}, goBack: jest.fn() };
  const screen = createRef<CorkelScreen>();
  const view = () => {
    const props = { store: store.getState(), dispatch: store.dispatch, navigation };
    const route = { params: { corkel: wall } };
    return <CorkelScreen {...({ ...props, route } as unknown as CorkelScreenProps)} ref={screen} />;
  };
  store.dispatch(internalInit({ current: wall.id, corkel: wall }));
  const { rerender } = render(view());
  store.subscribe(() => rerender(view()));
  const fieldsOf = (id: number) => (store.getState() as any).screens.corkels[id];
  return { store, screen: screen.current!, fieldsOf, navigation };
}

it('writes what ends late to its own board, though another is open by then', () => {
  const { store, screen, fieldsOf } = openBoard();
  act(() => screen.stored.set({ isLoading: true }));
  act(() => void store.dispatch(internalInit({ current: 99 })));
  act(() => screen.stored.set({ isLoading: false }));

  expect(fieldsOf(wall.id).isLoading).toBe(false);
  expect((store.getState() as any).screens.current).toBe(99);
});

it('closes a panel that is asked for again, and replaces it by another', () => {
  const { screen } = openBoard();
  const shown = [ScreenPanel.INFO, ScreenPanel.INFO, ScreenPanel.INFO, ScreenPanel.REMAKE].map(
    (panel) => {
      act(() => screen.panels.toggle(panel));
      return screen.state.panel;
    },
  );
  expect(shown).toEqual(['info', null, 'info', 'remake']);
});

it('lets a panel ask about its changes before back closes it', async () => {
  const promptChanges = jest.fn().mockResolvedValueOnce(true).mockResolvedValue(false);
  jest
    .mocked(InfoPanel)
    .mockImplementation(({ close }) => (
      <PanelContainer title="Details" close={close} promptChanges={promptChanges} />
    ));
  const { screen, navigation } = openBoard();
  const [goBack] = jest.mocked(addBackListener).mock.lastCall!;
  await act(async () => screen.panels.toggle(ScreenPanel.INFO));
  await act(async () => goBack());
  expect(promptChanges).toHaveBeenCalledTimes(1);
  expect(screen.state.panel).toBe('info');

  await act(async () => goBack());
  await waitFor(() => expect(screen.state.panel).toBeNull());
  expect(navigation.goBack).not.toHaveBeenCalled();
  await act(async () => goBack());
  expect(navigation.goBack).toHaveBeenCalled();
});

it('closes a panel that lacks what it was about', async () => {
  const { screen } = openBoard();
  await act(async () => screen.panels.toggle(ScreenPanel.COMMENTS));
  expect(screen.state.panel).toBeNull();
});

it('stays as it is when a page sends messages that lack what belongs to them', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const { screen } = openBoard();
  const { onMessage } = jest.mocked(BoardPage).mock.lastCall![0];
  act(() => {
    onMessage(null);
    onMessage({ message_type: 'overlay_show' });
    onMessage({ message_type: 'post_surface_state' });
    onMessage({ message_type: 'show_alert_sheet', manifest: {} });
  });
  expect(screen.state.panel).toBeNull();
  expect(warn).toHaveBeenCalledTimes(2);
});

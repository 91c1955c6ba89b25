import { isForeignBoard } from '@/api/boards/rights';
import { RequestClass } from '@/core/requests/RequestClass';
import { addCreatedCorkel, updateCorkel } from '@/core/store/appActions';
import type { BoardRecord } from '@/core/store/appState';
import * as screens from '@/core/store/screens';
import type { Wall } from '@/records/Wall';
import type { CorkelScreen } from './CorkelScreen';

/** What the app's store keeps of the board on a screen. It outlives the screen, and the lists of boards follow it. */
export class StoredBoard {
  constructor(private readonly screen: CorkelScreen) {}

  /** Changes fields of this board, whichever is the store's current one by now. */
  set = (fields: Partial<screens.CorkelScreenState>) => {
    const { props, state } = this.screen;
    props.dispatch(screens.internalUpdate({ ...fields, current: state.current }));
  };

  /** Fetches the board again. Without a refresh of the page, the page hears of it with the next fetch. */
  updateCorkel = async (refreshPage = true, delay = 500, before?: () => void) => {
    const { screen } = this;
    await new Promise((resolve) => setTimeout(resolve, delay));
    before?.();
    if (screen.isUnmounted) return;
    try {
      const corkel = await RequestClass.getCorkel(screen.board.links.permanent);
      if (screen.isUnmounted || !corkel.id) return;
      if (refreshPage) screen.bridge.sendMessage({ message_type: 'refresh_corkel' });
      else void this.updateCorkel();
      this.updateOrAddCorkel(corkel);
    } catch (error) {
      console.warn('[CorkelScreen] Updating error:', error);
    }
  };

  updateOrAddCorkel(corkel: BoardRecord) {
    const { dispatch, store } = this.screen.props;
    const { user } = store.app;
    dispatch(screens.update({ corkel, user }));
    if (!user?.id || isForeignBoard(corkel)) return;
    dispatch(updateCorkel({ corkel }));
    if ((corkel as unknown as Wall).builder.id === user.id) {
      dispatch(addCreatedCorkel({ created: corkel }));
    }
  }
}

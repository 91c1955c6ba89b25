import { RequestClass } from '@/core/requests/RequestClass';
import { type CorkelScreenState, ScreenPanel } from '@/core/store/screens';
import { __ } from '@/i18n/runtime';
import type { CorkelScreen } from './CorkelScreen';

/** Opens and closes the panels over a board, one at a time. `renderPanel` draws the open one. */
export class BoardPanels {
  /** How the open ones in older frames close, the topmost last: each may ask first what becomes of unsaved changes. */
  private closings: (() => void)[] = [];

  constructor(private readonly screen: CorkelScreen) {}

  /** Opens a panel in place of the open one. Asked for the open one, it closes that. */
  toggle = (panel: ScreenPanel = null, fields: Partial<CorkelScreenState> = {}) => {
    const { stored, state } = this.screen;
    stored.set(panel === state.panel || !panel ? { panel: null } : { panel, ...fields });
  };
  closePanel = () => this.toggle();

  showPhoto = ({ url }: { url?: string }) => {
    if (url) this.toggle(ScreenPanel.MEDIA, { mediaPlayerData: { url } });
    else void RequestClass.alert(__('Failed opening media url: %{url}', { url: '' }));
  };

  /** Opens the panel that copies or moves a post. */
  setEditPost = (manifest?: Record<string, unknown>) => {
    if (!manifest) return;
    this.screen.setState({ launchManifest: manifest });
    this.toggle(ScreenPanel.EDIT);
  };

  addClosing = (close: () => void) => {
    this.closings.push(close);
    return () => {
      this.closings = this.closings.filter((other) => other !== close);
    };
  };
  closeTopmost = () => (this.closings.at(-1) ?? this.closePanel)();
}

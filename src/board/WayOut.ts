import type { CorkelScreen } from './CorkelScreen';

/** How a person leaves a board: not before they have said what becomes of unsaved posts. */
export class WayOut {
  constructor(private readonly screen: CorkelScreen) {}

  close = () => {
    const { navigation, route } = this.screen.props;
    if (route.params.hardBack) navigation.popToTop();
    else navigation.goBack();
  };

  onHeaderBackPress = async () => {
    const composer = this.screen.composer.handle;
    const mayLeave =
      !composer?.checkIfHasChanges() || (await composer.confirmUnsavedChanges()) !== 'keep';
    if (mayLeave) this.close();
  };

  /** The device's own button closes what lies over the board first. */
  handleBackButton = () => {
    const { composer, panels, pageUpload, state } = this.screen;
    if (composer.handle?.checkIfHasChanges()) void this.onHeaderBackPress();
    else if (state.panel) panels.closeTopmost();
    else if (pageUpload.isShown) pageUpload.close();
    else this.close();
    return true;
  };
}

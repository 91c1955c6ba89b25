import { createAlertModule } from './createAlertModule';

const { AlertDialogContainer, AlertModule } = createAlertModule();

/**
 * Mount this once, around the app. These alerts could be hidden behind a separate window, so create another module with
 * `createAlertModule` for alerts in that window.
 */
export { AlertDialogContainer };

export default AlertModule;

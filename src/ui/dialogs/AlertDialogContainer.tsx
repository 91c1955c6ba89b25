import { createAlertModule } from './createAlertModule';

const { AlertDialogContainer, AlertModule } = createAlertModule();

/**
 * Mount this once, around the app. To show alerts in a separate window, create another module with `createAlertModule`.
 */
export { AlertDialogContainer };

export default AlertModule;

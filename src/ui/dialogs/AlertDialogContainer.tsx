import { createAlertModule } from './createAlertModule';

const { AlertDialogContainer, AlertModule } = createAlertModule();

/** Mount this once, around the app. A separate window needs its own module to show alerts: see `createAlertModule`. */
export { AlertDialogContainer };

export default AlertModule;

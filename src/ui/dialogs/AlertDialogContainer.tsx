import { createAlertModule } from './createAlertModule';

const { AlertDialogContainer, AlertModule } = createAlertModule();

/** Mounted once around the app. A window of its own that opens alerts makes a further module. */
export { AlertDialogContainer };

export default AlertModule;

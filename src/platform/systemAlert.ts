import { Alert } from 'react-native';
import type { SystemAlertButton, SystemAlertOptions } from './systemAlertOptions';

/** The system's own alert: it works before anything is drawn, and lies above everything. */
export function showSystemAlert(
  title: string,
  message?: string,
  buttons: SystemAlertButton[] = [{ text: 'OK' }],
  options: SystemAlertOptions = {},
): void {
  Alert.alert(title, message, buttons, options);
}

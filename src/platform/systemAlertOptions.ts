export type SystemAlertButton = {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
};

export type SystemAlertOptions = {
  /** Whether the user can close the alert with the back button or a press outside it. */
  cancelable?: boolean;
  /** Called when the user closes the alert without pressing one of its buttons. */
  onDismiss?: () => void;
};

export type SystemAlertButton = {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
};

export type SystemAlertOptions = {
  /** Whether a press outside or the back button closes it. */
  cancelable?: boolean;
  /** Called when it was closed without a button. */
  onDismiss?: () => void;
};

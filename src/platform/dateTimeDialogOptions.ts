export type DateTimeDialogOptions = {
  mode: 'date' | 'time';
  value: Date;
  /** The time dialog takes no bounds: whether a time has passed depends on the day. */
  minimumDate?: Date;
  maximumDate?: Date;
};

export type DateTimeDialogOptions = {
  mode: 'date' | 'time';
  value: Date;
  /** Ignored for times, because whether a time has passed depends on the date. */
  minimumDate?: Date;
  maximumDate?: Date;
};

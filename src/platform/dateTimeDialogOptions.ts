export type DateTimeDialogOptions = {
  mode: 'date' | 'time';
  value: Date;
  /** Ignored when the user picks a time, because whether a time is too early depends on the date. */
  minimumDate?: Date;
  maximumDate?: Date;
};

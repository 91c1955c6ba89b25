export type DateTimeDialogOptions = {
  mode: 'date' | 'time';
  value: Date;
  /** Only applies in "date" mode, because whether a time is too early depends on the date. */
  minimumDate?: Date;
  maximumDate?: Date;
};

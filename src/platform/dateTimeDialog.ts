import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import type { DateTimeDialogOptions } from './dateTimeDialogOptions';

/** Asks for a date or a time in Android's own dialog. Null when the person closes it without one. */
export const openDateTimePickerAndroid = (options: DateTimeDialogOptions) =>
  new Promise<Date | null>((resolve, reject) =>
    DateTimePickerAndroid.open({
      ...options,
      onValueChange: (_, date) => resolve(date),
      onDismiss: () => resolve(null),
      onError: reject,
    }),
  );

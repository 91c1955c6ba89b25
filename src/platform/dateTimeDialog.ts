import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import type { DateTimeDialogOptions } from './dateTimeDialogOptions';

/** Resolves to null if the user closes the dialog without choosing. */
export const openDateTimePickerAndroid = (options: DateTimeDialogOptions) =>
  new Promise<Date | null>((resolve, reject) =>
    DateTimePickerAndroid.open({
      ...options,
      onValueChange: (_, date) => resolve(date),
      onDismiss: () => resolve(null),
      onError: reject,
    }),
  );

import { __ } from '@/i18n/runtime';
import { createDomElement, openBrowserDialog } from './browserDialog';
import type { DateTimeDialogOptions } from './dateTimeDialogOptions';

const twoDigits = (number: number) => String(number).padStart(2, '0');

const formatDate = (date: Date) =>
  [date.getFullYear(), twoDigits(date.getMonth() + 1), twoDigits(date.getDate())].join('-');

const formatTime = (date: Date) => [date.getHours(), date.getMinutes()].map(twoDigits).join(':');

function withDate(value: Date, text: string) {
  const [year = 0, month = 1, day] = text.split('-').map(Number);
  const date = new Date(value);
  date.setFullYear(year, month - 1, day);
  return date;
}

function withTime(value: Date, text: string) {
  const [hours = 0, minutes] = text.split(':').map(Number);
  const date = new Date(value);
  date.setHours(hours, minutes, 0, 0);
  return date;
}

/** Shows a dialog with the browser's own date or time input. */
export function openDateTimePickerAndroid(options: DateTimeDialogOptions): Promise<Date | null> {
  const { mode, value, minimumDate, maximumDate } = options;
  const title = __('Select date and time');
  const dialog = createDomElement('dialog', { class: 'browser-dialog', 'aria-label': title });
  const form = createDomElement('form', { method: 'dialog' });
  const input = createDomElement('input', {
    type: mode,
    required: '',
    'aria-label': title,
    value: mode === 'date' ? formatDate(value) : formatTime(value),
    ...(mode === 'date' && minimumDate && { min: formatDate(minimumDate) }),
    ...(mode === 'date' && maximumDate && { max: formatDate(maximumDate) }),
  });
  const buttons = createDomElement('div', {});
  buttons.append(
    createDomElement('button', { value: 'cancel', formnovalidate: '' }, __('Cancel')),
    createDomElement('button', { value: 'done' }, __('Done')),
  );
  form.append(input, buttons);
  dialog.append(form);
  openBrowserDialog(dialog);

  return new Promise((resolve) =>
    dialog.addEventListener('close', () => {
      dialog.remove();
      if (dialog.returnValue !== 'done') resolve(null);
      else resolve(mode === 'date' ? withDate(value, input.value) : withTime(value, input.value));
    }),
  );
}

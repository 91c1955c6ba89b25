/*
 * Lets the user pick, change or remove the date on which a post is published. The outer component
 * supplies the window, while the form inside holds the picked date and the error message as its
 * own state. The parent hears about a date only when the user submits or removes it: the form
 * reports the change first and then asks to be closed. Cancelling closes the dialog without
 * reporting anything.
 */
import { useState } from 'react';
import { failureText } from '@/core/failureText';
import { useLocale, useTranslation } from '@/i18n/IntlProvider';
import { PlainIconButton } from '../buttons/PlainIconButton';
import { TextButton } from '../buttons/TextButton';
import { DateTimeField } from '../fields/DateTimeField';
import { View } from '../primitives';
import { AppText } from '../text/AppText';
import { secondaryTextClass } from '../text/secondaryTextClass';
import { getColor } from '../theme/palette';
import { Dialog } from './Dialog';
import { ButtonRow, DialogBody } from './DialogBody';

type SchedulePostDialogProps = {
  visible: boolean;
  onRequestClose: () => void;
  /** The date selected in the post editor, even if it isn't saved yet. */
  scheduledPostDate?: Date | null;
  /** The date saved with the post. */
  previousScheduledPostDate?: Date | null;
  /** Called with the new date, or without a date if the user removes the schedule. */
  onChangeScheduledPostDate: (date?: Date) => void;
};

export function SchedulePostDialog({ visible, onRequestClose, ...props }: SchedulePostDialogProps) {
  return (
    <Dialog
      visible={visible}
      onRequestClose={onRequestClose}
      dialogContainerStyle={{ justifyContent: 'flex-start', paddingHorizontal: 12 }}
      dialogStyle={{ alignItems: 'stretch', marginTop: 56, width: '100%', maxWidth: 336 }}
    >
      <ScheduleForm {...props} onRequestClose={onRequestClose} />
    </Dialog>
  );
}

/**
 * Null, undefined and invalid dates don't count as future, and neither does the current
 * millisecond, because the comparison is strict. The type guard lets `find` return a `Date`
 * without null.
 */
const isInFuture = (date?: Date | null): date is Date =>
  Boolean(date && date.getTime() > Date.now());

const minutesFromNow = (minutes: number) => new Date(Date.now() + minutes * 60_000);

/**
 * If the day doesn't exist next year, `setFullYear` rolls over: 29 February 2028 becomes 1 March
 * 2029.
 */
function nextYear() {
  const date = new Date();
  date.setFullYear(date.getFullYear() + 1);
  return date;
}

/** Mounted each time the dialog opens so that it starts with the current dates. */
function ScheduleForm({
  onRequestClose,
  scheduledPostDate,
  previousScheduledPostDate,
  onChangeScheduledPostDate,
}: Omit<SchedulePostDialogProps, 'visible'>) {
  const { __ } = useTranslation();
  const { bcp47 } = useLocale();
  // Prefers the editor's date, then the saved one, and skips either if it has passed. At 12:00,
  // with 11:00 chosen and 14:00 saved, the form starts at 14:00; if both have passed, it starts at
  // 12:05. The function runs only on the first render, so later props don't overwrite what the
  // user has picked.
  const [date, setDate] = useState(
    () => [scheduledPostDate, previousScheduledPostDate].find(isInFuture) ?? minutesFromNow(5),
  );
  // Set either by pressing the primary button after the date has passed or by a failure in the
  // date field. The latest message replaces the earlier one.
  const [error, setError] = useState<string>();
  // Keep the value from the first render so that the texts don't change while the dialog fades out.
  const [isScheduled] = useState(Boolean(scheduledPostDate));
  const timezone = new Date().toLocaleDateString(bcp47, { timeZoneName: 'long' });

  // Without an argument, this reports `undefined`, which tells the parent to remove the schedule.
  function submit(newDate?: Date) {
    onChangeScheduledPostDate(newDate);
    onRequestClose();
  }

  return (
    <DialogBody
      buttons={
        <View className="mt-6">
          <ButtonRow>
            <TextButton title={__('Cancel')} onPress={onRequestClose} />
            <TextButton
              title={isScheduled ? __('Update') : __('Set date')}
              buttonStyle="primary"
              disabled={!isInFuture(date)}
              // Check the date again, because it may have passed since the last render.
              onPress={() =>
                isInFuture(date) ? submit(date) : setError(__("We aren't time-travellers here"))
              }
            />
          </ButtonRow>
        </View>
      }
    >
      <View className="items-center justify-center self-stretch">
        <AppText variant="heading-3" accessibilityRole="header" className="text-center mx-10">
          {isScheduled ? __('Edit schedule') : __('Schedule post')}
        </AppText>
        {isScheduled && (
          <PlainIconButton
            icon="clock_remove"
            iconColor={getColor('danger-100')}
            accessibilityLabel={__('Remove scheduled date')}
            className="-end-2 absolute"
            onPress={() => submit()}
          />
        )}
      </View>
      <AppText variant="body-sm" className={['text-center', secondaryTextClass]}>
        {isScheduled
          ? __('Update or remove the future publish date')
          : __('Set a future publish date')}
      </AppText>
      <DateTimeField
        className="mt-6 self-stretch"
        value={date}
        minimumDate="now"
        maximumDate={nextYear()}
        errorMessage={error}
        onChange={(newDate) => {
          setDate(newDate);
          // The message was about the previous date, so it must not stay next to a new one.
          setError(undefined);
        }}
        onError={(failure) => setError(failureText(failure))}
      />
      <AppText variant="body-sm" className={['px-4 mt-1 self-stretch', secondaryTextClass]}>
        {__('Timezone: %{timezone}', { timezone })}
      </AppText>
    </DialogBody>
  );
}

/*
 * Has buttons that open alerts, a prompt, toasts and a stack of sheets, and shows two
 * notifications and a spinner overlay in place. The dialogs and toasts are opened by calling
 * modules, not by rendering them here, so the section needs no state. Their options are constants,
 * and the two notifications use the same ones as a toast and as an item on the page. The prompt
 * links both kinds: its answer is reported in a toast.
 */
import { TextButton } from '../buttons/TextButton';
import AlertModule from '../dialogs/AlertDialogContainer';
import type { AlertOptions } from '../dialogs/BaseDialog';
import { getErrorAlertOptions } from '../dialogs/getErrorAlertOptions';
import { warningSign } from '../dialogs/warningSign';
import { GenericContainer } from '../modalStack/GenericContainer';
import { push } from '../modalStack/ModalStack';
import NotificationModule, { showNotification } from '../notifications/NotificationContainer';
import { NotificationItem, type NotificationOptions } from '../notifications/NotificationItem';
import { View } from '../primitives';
import { LoadingSpinnerOverlay } from '../status/LoadingSpinnerOverlay';
import { AppText } from '../text/AppText';
import { Section } from './Section';

/**
 * An alert whose destructive button has work to wait for, while "Stay" has no handler of its own.
 */
const question: AlertOptions = {
  title: 'Leave this corkel?',
  message: 'You can only come back when somebody invites you again.',
  buttons: [
    {
      title: 'Leave',
      style: 'destructive',
      disableDismissDialogOnPress: true,
      // With `disableDismissDialogOnPress` set, the press leaves the dialog open and closing it is
      // up to this handler. It shows the loading state, waits 1.5 seconds in place of real work
      // and then dismisses. Without the last call the dialog would stay in its loading state.
      onPress: ({ setLoading, dismissDialog }) => {
        setLoading(true);
        setTimeout(dismissDialog, 1500);
      },
    },
    { title: 'Stay' },
  ],
};

/**
 * Tests the layout with long German words, a message of the same sentence six times, and two
 * buttons that are asked to share a row.
 */
const longTexts: AlertOptions = {
  emojiIcon: warningSign,
  title: 'Bundesausbildungsförderungsgesetz wirklich zurücksetzen?',
  message: 'Alle Beiträge werden gelöscht. '.repeat(6),
  buttonAxis: 'horizontal',
  buttons: [{ title: 'Abbrechen' }, { title: 'Beiträge zurücksetzen', style: 'destructive' }],
};

/**
 * Opens the prompt and waits for its answer before it shows a toast.
 */
async function askForName() {
  const { promptResult } = AlertModule.showPrompt({
    title: 'New section',
    message: 'Its name is shown above its posts.',
    cancelTitle: 'Cancel',
    submitTitle: 'Create',
    textFieldProps: { value: 'Monday' },
  });
  // `showPrompt` returns at once. The answer comes through this promise, so the function pauses
  // here while the prompt is open.
  const result = await promptResult;
  // `text` is read only from a successful result. Any other type of result counts as having added
  // nothing.
  const text = result.type === 'success' ? `Section “${result.text}” added` : 'Nothing added';
  showNotification({ text });
}

/**
 * The button's action clears the toasts of the module. In the copy on the page it does the same,
 * and that copy stays, because the section renders it itself.
 */
const failure: NotificationOptions = {
  text: 'Failed to upload',
  type: 'error',
  icon: 'warning',
  button: { title: 'Try again', onPress: () => NotificationModule.clear() },
};
/**
 * Leaves out the type and the icon, so it shows how a notification looks without them.
 */
const refusal: NotificationOptions = {
  text: 'Ann Example cannot see this corkel yet.',
  button: { title: 'Invite', onPress: () => NotificationModule.clear() },
};

export const OverlaySections = () => (
  <>
    <Section title="Alerts">
      <TextButton
        title="Error"
        onPress={() => AlertModule.showAlert(getErrorAlertOptions('The name is taken.'))}
      />
      <TextButton title="Question" onPress={() => AlertModule.showAlert(question)} />
      <TextButton title="Long texts" onPress={() => AlertModule.showAlert(longTexts)} />
      <TextButton title="Prompt" onPress={askForName} />
    </Section>
    <Section title="Toasts">
      <TextButton title="Done" onPress={() => showNotification({ text: 'Folder renamed' })} />
      <TextButton title="Failure" onPress={() => NotificationModule.show(failure)} />
      <TextButton title="With an action" onPress={() => NotificationModule.show(refusal)} />
      <View className="w-full gap-2">
        <NotificationItem {...failure} onPress={() => {}} />
        <NotificationItem {...refusal} onPress={() => {}} />
      </View>
    </Section>
    <Section title="Modal stack">
      <TextButton title="Sheet" onPress={() => pushSheet(1)} />
    </Section>
    <Section title="LoadingSpinnerOverlay">
      <View className="w-72 h-40 items-center justify-center">
        <AppText variant="body-copy">A screen that waits</AppText>
        <LoadingSpinnerOverlay />
      </View>
    </Section>
  </>
);

/**
 * Each sheet has a button that pushes the next, so the stack can grow without limit: sheet 1 opens
 * sheet 2, which opens sheet 3. The number is captured by the function given to `push`, so a sheet
 * keeps its own when others come on top.
 */
const pushSheet = (number: number) =>
  push(() => (
    <GenericContainer showDismiss>
      <AppText variant="heading-3" className="my-4">
        {`Sheet ${number}`}
      </AppText>
      <TextButton title="Another one" onPress={() => pushSheet(number + 1)} />
    </GenericContainer>
  ));

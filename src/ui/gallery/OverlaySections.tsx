import { TextButton } from '../buttons/TextButton';
import AlertModule from '../dialogs/AlertDialogContainer';
import type { AlertOptions } from '../dialogs/BaseDialog';
import { getErrorAlertOptions } from '../dialogs/getErrorAlertOptions';
import { GenericContainer } from '../modalStack/GenericContainer';
import { push } from '../modalStack/ModalStack';
import NotificationModule, { showNotification } from '../notifications/NotificationContainer';
import { View } from '../primitives';
import { LoadingSpinnerOverlay } from '../status/LoadingSpinnerOverlay';
import { AppText } from '../text/AppText';
import { Section } from './Section';

const question: AlertOptions = {
  title: 'Leave this corkel?',
  message: 'You can only come back when somebody invites you again.',
  buttons: [
    {
      title: 'Leave',
      style: 'destructive',
      disableDismissDialogOnPress: true,
      onPress: ({ setLoading, dismissDialog }) => {
        setLoading(true);
        setTimeout(dismissDialog, 1500);
      },
    },
    { title: 'Stay' },
  ],
};

const askForName = () =>
  AlertModule.showPrompt({
    title: 'New section',
    message: 'Its name is shown above its posts.',
    cancelTitle: 'Cancel',
    submitTitle: 'Create',
    textFieldProps: { value: 'Monday' },
  });

export const OverlaySections = () => (
  <>
    <Section title="Alerts">
      <TextButton
        title="Error"
        onPress={() => AlertModule.showAlert(getErrorAlertOptions('The name is taken.'))}
      />
      <TextButton title="Question" onPress={() => AlertModule.showAlert(question)} />
      <TextButton title="Prompt" onPress={askForName} />
    </Section>
    <Section title="Toasts">
      <TextButton title="Done" onPress={() => showNotification({ text: 'Folder renamed' })} />
      <TextButton
        title="Failure"
        onPress={() =>
          NotificationModule.show({ text: 'Failed to upload', type: 'error', icon: 'warning' })
        }
      />
      <TextButton
        title="With an action"
        onPress={() =>
          NotificationModule.show({
            text: 'Ann Example cannot see this corkel yet.',
            button: { title: 'Invite', onPress: NotificationModule.clear },
          })
        }
      />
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

const pushSheet = (number: number) =>
  push(() => (
    <GenericContainer showDismiss>
      <AppText variant="heading-3" className="my-4">
        {`Sheet ${number}`}
      </AppText>
      <TextButton title="Another one" onPress={() => pushSheet(number + 1)} />
    </GenericContainer>
  ));

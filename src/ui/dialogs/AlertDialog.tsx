import type { ButtonStyle } from '../buttons/buttonColors';
import { TextButton } from '../buttons/TextButton';
import { EmojiImage } from '../images/EmojiImage';
import { View } from '../primitives';
import { AppText } from '../text/AppText';
import { MODAL_MIN_WIDTH } from './BaseDialog';
import { Dialog, type DialogProps } from './Dialog';
import { DialogBody } from './DialogBody';
import { warningSign } from './warningSign';

type AlertDialogProps = DialogProps & {
  iconEmoji?: string;
  title?: string;
  message?: string;
  /** A press closes nothing by itself: `onPress` turns `visible` off. */
  buttons: { key?: string; title: string; onPress?: () => void; buttonStyle?: ButtonStyle }[];
};

/** An alert that its screen holds and controls. */
export const AlertDialog = ({
  iconEmoji = warningSign,
  title,
  message,
  buttons,
  dialogContainerStyle,
  dialogStyle,
  ...dialog
}: AlertDialogProps) => (
  <Dialog
    {...dialog}
    dialogContainerStyle={[{ padding: 16 }, dialogContainerStyle]}
    dialogStyle={[{ width: '100%', maxWidth: MODAL_MIN_WIDTH }, dialogStyle]}
  >
    <DialogBody
      buttons={
        <View className="mt-6 gap-y-2 self-stretch">
          {buttons.map(({ key, title, onPress, buttonStyle }, index) => (
            <TextButton
              key={key ?? index}
              title={title}
              buttonStyle={buttonStyle}
              onPress={onPress}
            />
          ))}
        </View>
      }
    >
      {iconEmoji && <EmojiImage emoji={iconEmoji} />}
      {title && (
        <AppText
          variant="heading-2"
          accessibilityRole="header"
          className="mt-2.5 text-center self-stretch"
        >
          {title}
        </AppText>
      )}
      {message && (
        <AppText variant="body-sm" className="mt-2.5 text-center self-stretch">
          {message}
        </AppText>
      )}
    </DialogBody>
  </Dialog>
);

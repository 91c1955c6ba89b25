import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { ButtonStyle } from '../buttons/buttonColors';
import { TextButton } from '../buttons/TextButton';
import { EmojiImage } from '../images/EmojiImage';
import { type ClassName, View } from '../primitives';
import { AppText } from '../text/AppText';
import type { TextVariant } from '../text/textStyles';
import { MODAL_MIN_WIDTH } from './BaseDialog';
import { Dialog, type DialogProps } from './Dialog';
import { DialogBody } from './DialogBody';
import { warningSign } from './warningSign';

type AlertDialogProps = Omit<DialogProps, 'children'> & {
  iconEmoji?: string;
  title?: string;
  titleVariant?: TextVariant;
  titleClassName?: ClassName;
  titleStyle?: StyleProp<TextStyle>;
  message?: string;
  messageVariant?: TextVariant;
  messageClassName?: ClassName;
  messageStyle?: StyleProp<TextStyle>;
  /** Pressing a button doesn't close the dialog. To close it, set `visible` to false in `onPress`. */
  buttons: { key?: string; title: string; onPress?: () => void; buttonStyle?: ButtonStyle }[];
  buttonsContainerClassName?: ClassName;
  buttonsContainerStyle?: StyleProp<ViewStyle>;
};

/** An alert that a screen renders and controls itself. To show one from anywhere, use `AlertModule`. */
export const AlertDialog = ({
  iconEmoji = warningSign,
  title,
  titleVariant = 'heading-2',
  titleClassName,
  titleStyle,
  message,
  messageVariant = 'body-sm',
  messageClassName,
  messageStyle,
  buttons,
  buttonsContainerClassName,
  buttonsContainerStyle,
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
        <View
          className={['mt-6 gap-y-2 self-stretch', buttonsContainerClassName]}
          style={buttonsContainerStyle}
        >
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
          variant={titleVariant}
          accessibilityRole="header"
          className={['mt-2.5 text-center self-stretch', titleClassName]}
          style={titleStyle}
        >
          {title}
        </AppText>
      )}
      {message && (
        <AppText
          variant={messageVariant}
          className={['mt-2.5 text-center self-stretch', messageClassName]}
          style={messageStyle}
        >
          {message}
        </AppText>
      )}
    </DialogBody>
  </Dialog>
);

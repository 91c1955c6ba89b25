import { type ComponentProps, createContext, useContext, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import type { ButtonStyle } from '../buttons/buttonColors';
import { TextButton } from '../buttons/TextButton';
import { EmojiImage } from '../images/EmojiImage';
import { View } from '../primitives';
import { Slot, type SlotContent } from '../Slot';
import { AppText } from '../text/AppText';
import type { TextVariant } from '../text/textStyles';
import { useTailwind } from '../theme/TailwindContainer';
import { CenterBoxModal } from './CenterBoxModal';
import { ButtonRow, DialogBody } from './DialogBody';
import { WindowClosingContext } from './WindowContent';

/** Despite its name, this is the maximum width of alerts and prompts. */
export const MODAL_MIN_WIDTH = 328;

type BoxProps = ComponentProps<typeof CenterBoxModal>;

export type AlertButton = {
  title: string;
  style?: ButtonStyle;
  onPress?: (dialog: AlertActions) => void;
  disabled?: boolean;
  /** Keeps the dialog open after the press, until `onPress` calls `dismissDialog`. */
  disableDismissDialogOnPress?: boolean;
  testID?: string;
};

export type AlertActions = {
  /** While loading, the pressed button shows a spinner and all buttons are disabled. */
  setLoading: (isLoading: boolean) => void;
  dismissDialog: () => void;
};

export type AlertOptions = Omit<
  BoxProps,
  'ref' | 'visible' | 'children' | 'contentKey' | 'onDismiss' | 'style'
> & {
  emojiIcon?: string;
  CenterImage?: SlotContent;
  title: string;
  titleVariant?: TextVariant;
  message?: string;
  Content?: SlotContent;
  /** An alias for `Content`. */
  renderContent?: SlotContent;
  buttons: AlertButton[];
  buttonAxis?: 'vertical' | 'horizontal';
  /** Called once if the dialog closes without a button press. */
  onDismiss?: () => void;
};

type BaseDialogProps = Omit<AlertOptions, 'onDismiss'> &
  Pick<BoxProps, 'ref' | 'visible' | 'onDismiss' | 'contentKey' | 'style'> & {
    /** Called before a button closes the dialog. One press can call this several times. */
    onAnswer?: () => void;
  };

/** Presses the dialog's primary button. Text fields in the dialog call this when the user presses the return key. */
export const SubmitContext = createContext(() => {});

export function BaseDialog(props: BaseDialogProps) {
  const tailwind = useTailwind();
  const window = useWindowDimensions();
  const width = Math.min(MODAL_MIN_WIDTH, window.width - 32);

  return (
    <CenterBoxModal {...props} style={[tailwind('px-4 mx-4'), { width }, props.style]}>
      {({ onRequestClose }) => (
        <DialogContent key={props.contentKey} {...props} dismissDialog={onRequestClose} />
      )}
    </CenterBoxModal>
  );
}

function DialogContent({
  emojiIcon,
  CenterImage,
  title,
  titleVariant = 'heading-3',
  message,
  renderContent,
  Content = renderContent,
  buttons,
  buttonAxis = 'vertical',
  onAnswer,
  dismissDialog,
}: BaseDialogProps & { dismissDialog: () => void }) {
  const { loadingIndex, press } = useDialogButtons(dismissDialog, onAnswer);
  const isDisabled = (button: AlertButton) => button.disabled || loadingIndex !== undefined;

  function submit() {
    const index = buttons.findIndex(({ style }) => style === 'primary');
    const button = buttons[index];
    if (button && !isDisabled(button)) press(button, index);
  }

  const textButtons = buttons.map((button, index) => (
    <TextButton
      key={index}
      testID={button.testID}
      title={button.title}
      buttonStyle={button.style}
      style={{ flexGrow: 1 }}
      loading={index === loadingIndex}
      disabled={isDisabled(button)}
      onPress={() => press(button, index)}
    />
  ));

  return (
    <DialogBody
      buttons={
        <View className="mt-6 mb-4 gap-y-3 self-stretch">
          {buttonAxis === 'horizontal' ? <ButtonRow>{textButtons}</ButtonRow> : textButtons}
        </View>
      }
    >
      {emojiIcon && (
        <View className="mt-4">
          <EmojiImage emoji={emojiIcon} />
        </View>
      )}
      {CenterImage && (
        <View className="mt-4">
          <Slot content={CenterImage} />
        </View>
      )}
      <View className="mt-4.5 px-4 self-stretch">
        <AppText variant={titleVariant} accessibilityRole="header" className="text-center">
          {title}
        </AppText>
        {message && (
          <AppText variant="body-sm" className="mt-0.5 text-center">
            {message}
          </AppText>
        )}
      </View>
      {Content && (
        <View className="mt-6 self-stretch">
          <SubmitContext value={submit}>
            <Slot content={Content} />
          </SubmitContext>
        </View>
      )}
    </DialogBody>
  );
}

function useDialogButtons(dismissDialog: () => void, onAnswer?: () => void) {
  const [loadingIndex, setLoadingIndex] = useState<number>();
  const isClosing = useContext(WindowClosingContext);

  function press({ onPress, disableDismissDialogOnPress }: AlertButton, index: number) {
    if (isClosing) return;
    const setLoading = (isLoading: boolean) =>
      setLoadingIndex((current) => {
        if (isLoading) return index;
        return current === index ? undefined : current;
      });
    const close = () => {
      onAnswer?.();
      dismissDialog();
    };
    // Mark the dialog as answered before running the action. The action may open another alert, which replaces this
    // one, and replacing an unanswered alert calls its `onDismiss`.
    if (!disableDismissDialogOnPress) onAnswer?.();
    onPress?.({ setLoading, dismissDialog: close });
    if (!disableDismissDialogOnPress) dismissDialog();
  }
  return { loadingIndex, press };
}

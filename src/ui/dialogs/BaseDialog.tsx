import { type ComponentProps, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import type { ButtonStyle } from '../buttons/buttonColors';
import { TextButton } from '../buttons/TextButton';
import { EmojiImage } from '../images/EmojiImage';
import { ScrollView, View } from '../primitives';
import { Slot, type SlotContent } from '../Slot';
import { AppText } from '../text/AppText';
import type { TextVariant } from '../text/textStyles';
import { useTailwind } from '../theme/TailwindContainer';
import { CenterBoxModal } from './CenterBoxModal';

/** The width of every dialog that asks or tells something, unless its window is narrower. */
export const MODAL_MIN_WIDTH = 328;

type BoxProps = ComponentProps<typeof CenterBoxModal>;

export type AlertButton = {
  /** Unique within one dialog. */
  title: string;
  style?: ButtonStyle;
  onPress?: (dialog: AlertActions) => void;
  disabled?: boolean;
  /** The dialog stays after the press; `onPress` gets what closes it. */
  disableDismissDialogOnPress?: boolean;
  testID?: string;
};

type AlertActions = {
  /** Shows a spinner in the pressed button; until it is gone no button takes a press. */
  setLoading: (isLoading: boolean) => void;
  dismissDialog: () => void;
};

export type AlertOptions = Omit<
  BoxProps,
  'ref' | 'visible' | 'children' | 'opening' | 'onDismiss'
> & {
  emojiIcon?: string;
  CenterImage?: SlotContent;
  title: string;
  titleVariant?: TextVariant;
  message?: string;
  Content?: SlotContent;
  /** The same as `Content`. */
  renderContent?: SlotContent;
  buttons: AlertButton[];
  buttonAxis?: 'vertical' | 'horizontal';
  /** Called once when the dialog goes without a button: whoever waits for an answer gets none. */
  onDismiss?: () => void;
};

type BaseDialogProps = Omit<AlertOptions, 'onDismiss'> &
  Pick<BoxProps, 'ref' | 'visible' | 'onDismiss' | 'opening'> & {
    /** Called when a button is about to close the dialog. */
    onAnswer?: () => void;
  };

export function BaseDialog({
  emojiIcon,
  CenterImage,
  title,
  titleVariant = 'heading-3',
  message,
  renderContent,
  Content = renderContent,
  buttons,
  buttonAxis,
  onAnswer,
  style,
  ...box
}: BaseDialogProps) {
  const tailwind = useTailwind();
  const window = useWindowDimensions();
  const width = Math.min(MODAL_MIN_WIDTH, window.width - 32);

  return (
    <CenterBoxModal {...box} style={[tailwind('px-4 mx-4'), { width }, style]}>
      {({ onRequestClose }) => (
        <>
          <ScrollView
            className="self-stretch flex-grow-0 flex-shrink"
            contentContainerClassName="items-center pb-2"
            keyboardShouldPersistTaps="handled"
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
            <View className="mt-4.5 mx-4">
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
                <Slot content={Content} />
              </View>
            )}
          </ScrollView>
          <DialogButtons
            key={box.opening}
            buttons={buttons}
            axis={buttonAxis}
            onAnswer={onAnswer}
            dismissDialog={onRequestClose}
          />
        </>
      )}
    </CenterBoxModal>
  );
}

type DialogButtonsProps = {
  buttons: AlertButton[];
  axis?: AlertOptions['buttonAxis'];
  onAnswer?: () => void;
  dismissDialog: () => void;
};

function DialogButtons({
  buttons,
  axis = 'vertical',
  onAnswer,
  dismissDialog,
}: DialogButtonsProps) {
  const [loadingIndex, setLoadingIndex] = useState<number>();
  const isRow = axis === 'horizontal';

  function press({ onPress, disableDismissDialogOnPress }: AlertButton, index: number) {
    const setLoading = (isLoading: boolean) =>
      setLoadingIndex((current) => {
        if (isLoading) return index;
        return current === index ? undefined : current;
      });
    const close = () => {
      onAnswer?.();
      dismissDialog();
    };
    // Before the action: one that shows the next alert must not make this one look unanswered.
    if (!disableDismissDialogOnPress) onAnswer?.();
    onPress?.({ setLoading, dismissDialog: close });
    if (!disableDismissDialogOnPress) close();
  }

  return (
    <View
      className={`mt-4 mb-4 self-stretch ${isRow ? 'flex-row-natural gap-x-3' : 'flex-col gap-y-3'}`}
    >
      {buttons.map((button, index) => (
        <View key={button.title} className={isRow ? 'flex-1' : undefined}>
          <TextButton
            testID={button.testID}
            title={button.title}
            buttonStyle={button.style}
            style={{ flexGrow: 1, flexShrink: 1, flexBasis: 'auto' }}
            loading={index === loadingIndex}
            disabled={button.disabled || loadingIndex !== undefined}
            onPress={() => press(button, index)}
          />
        </View>
      ))}
    </View>
  );
}

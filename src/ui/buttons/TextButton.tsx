import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { LoadingSpinner } from '../loading/LoadingSpinner';
import { View } from '../primitives';
import { SideContent, type SlotContent } from '../Slot';
import { AppText } from '../text/AppText';
import type { TextVariant } from '../text/textStyles';
import { QuarnelButton, type QuarnelButtonProps } from './QuarnelButton';

type Scale = {
  titleVariant: TextVariant;
  buttonStyle: ViewStyle;
  loadingSpinnerStyle: ViewStyle;
};

const TextButtonScale = {
  md: {
    titleVariant: 'heading-4',
    buttonStyle: { paddingHorizontal: 20, borderRadius: 16, minHeight: 40 },
    loadingSpinnerStyle: { width: 24 },
  },
  sm: {
    titleVariant: 'body-sm-bold',
    buttonStyle: { paddingHorizontal: 12, borderRadius: 12, minHeight: 32 },
    loadingSpinnerStyle: { width: 20 },
  },
  xs: {
    titleVariant: 'body-xs-bold',
    buttonStyle: { paddingHorizontal: 12, borderRadius: 8, minHeight: 24 },
    loadingSpinnerStyle: { width: 24 },
  },
} satisfies Record<string, Scale>;

export type TextButtonProps = Omit<QuarnelButtonProps, 'children'> & {
  title?: string;
  scale?: keyof typeof TextButtonScale;
  titleVariant?: TextVariant;
  titleStyle?: StyleProp<TextStyle>;
  /** Shows a spinner instead of the content, and disables the button. */
  loading?: boolean;
  LeadingContent?: SlotContent;
  leadingContentClassName?: string;
  leadingContentContainerStyle?: StyleProp<ViewStyle>;
  TrailingContent?: SlotContent;
  trailingContentClassName?: string;
  trailingContentContainerStyle?: StyleProp<ViewStyle>;
};

export function TextButton({
  title,
  scale = 'md',
  titleVariant = TextButtonScale[scale].titleVariant,
  titleStyle,
  loading = false,
  disabled,
  LeadingContent,
  leadingContentClassName,
  leadingContentContainerStyle,
  TrailingContent,
  trailingContentClassName,
  trailingContentContainerStyle,
  style,
  ...props
}: TextButtonProps) {
  const { buttonStyle, loadingSpinnerStyle } = TextButtonScale[scale];

  return (
    <QuarnelButton
      accessibilityLabel={title}
      accessibilityState={{ busy: loading }}
      {...props}
      disabled={disabled || loading}
      style={(state) => [
        { alignItems: 'center', justifyContent: 'center', maxWidth: '100%' },
        buttonStyle,
        typeof style === 'function' ? style(state) : style,
      ]}
    >
      {({ color }) => (
        <>
          {/* While loading, make the content transparent instead of removing it so that the button keeps its size. */}
          <View
            // Always keep a native view for this element. By default, React Native removes it on Android when the
            // spinner disappears, which crashes the app if the screen is closing (react-native-screens issue 4677).
            collapsable={false}
            className={[
              'max-w-full flex-row-natural items-center justify-center py-[3px]',
              loading && 'opacity-0',
            ]}
          >
            <SideContent
              content={LeadingContent}
              className={leadingContentClassName}
              style={leadingContentContainerStyle}
            />
            <AppText
              variant={titleVariant}
              className="flex-shrink text-center"
              style={[{ color }, titleStyle]}
            >
              {title}
            </AppText>
            <SideContent
              content={TrailingContent}
              className={trailingContentClassName}
              style={trailingContentContainerStyle}
            />
          </View>
          {loading && (
            <View className="absolute inset-0 items-center justify-center">
              <LoadingSpinner color={color} style={loadingSpinnerStyle} />
            </View>
          )}
        </>
      )}
    </QuarnelButton>
  );
}

import { Children, isValidElement, type ReactElement, type ReactNode } from 'react';
import { Text, type StyleProp, type TextStyle } from 'react-native';
import { useTranslation } from '@/i18n/IntlProvider';
import { AppText, type AppTextProps } from './AppText';

type SlotProps = {
  /** The name of the placeholder in `phrase` that this text replaces. */
  param: string;
  style?: StyleProp<TextStyle>;
  onPress?: () => void;
  children: ReactNode;
};

const CompoundSlot = ({ style, onPress, children }: SlotProps) => (
  <Text style={style} onPress={onPress} accessibilityRole={onPress && 'link'}>
    {children}
  </Text>
);

type CompoundTextProps = Omit<AppTextProps, 'children'> & {
  /** Returns a translated sentence with placeholders, such as "Read the %{terms}". */
  phrase: (translation: ReturnType<typeof useTranslation>) => string;
  children: ReactNode;
};

/**
 * A translated sentence in which some words are links or have their own style. The order of these words depends on the
 * language.
 */
export function CompoundText({ phrase, children, ...props }: CompoundTextProps) {
  const translation = useTranslation();
  const slots = Children.toArray(children).filter(isValidElement) as ReactElement<SlotProps>[];
  // `split` also returns the names of the placeholders, at the odd indices.
  const parts = phrase(translation).split(/%?\{(.*?)\}/);

  return (
    <AppText {...props}>
      {parts.map((part, index) =>
        index % 2 ? slots.find(({ props: { param } }) => param === part) : part,
      )}
    </AppText>
  );
}

CompoundText.Slot = CompoundSlot;

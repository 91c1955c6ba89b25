import { Children, isValidElement, type ReactElement, type ReactNode } from 'react';
import { Text, type StyleProp, type TextStyle } from 'react-native';
import { useTranslation } from '@/i18n/IntlProvider';
import { AppText, type AppTextProps } from './AppText';

type SlotProps = {
  /** The placeholder of the phrase that this text replaces. */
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
  /** A translated sentence with placeholders, as "Read the %{terms}". */
  phrase: (translation: ReturnType<typeof useTranslation>) => string;
  children: ReactNode;
};

/** One sentence with pressable or styled words, wherever a language puts them. */
export function CompoundText({ phrase, children, ...props }: CompoundTextProps) {
  const translation = useTranslation();
  const slots = Children.toArray(children).filter(isValidElement) as ReactElement<SlotProps>[];
  // Splitting at a captured name leaves the names at the odd places.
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

import DateTimePicker from '@react-native-community/datetimepicker';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { FadeInDown } from 'react-native-reanimated';
import { useLocale, useTranslation } from '@/i18n/IntlProvider';
import { PlainButton } from '../buttons/PlainButton';
import { ModalWindow } from '../dialogs/ModalWindow';
import { Pressable, SafeAreaView, View } from '../primitives';
import { getColor } from '../theme/palette';
import { useTailwind } from '../theme/TailwindContainer';
import { useTheme } from '../theme/useTheme';
import { ItemSeparator } from './ItemSeparator';

type DateTimePickerCardProps = {
  value?: Date;
  onChange: (value: Date) => void;
  minimumDate?: Date;
  maximumDate?: Date;
  locale?: string;
  onClose: () => void;
};

/**
 * A card with the system's inline date and time picker. Calls `onChange` on every change. The "Reset" button restores
 * the initial value.
 */
export function DateTimePickerCard({
  value,
  onChange,
  locale,
  onClose,
  ...bounds
}: DateTimePickerCardProps) {
  const { __ } = useTranslation();
  const { bcp47 } = useLocale();
  const tailwind = useTailwind();
  const theme = useTheme();
  const [initialValue] = useState(value);

  return (
    <ModalWindow animationType="fade" onRequestClose={onClose}>
      <SafeAreaView className="flex-1 items-center lg:justify-center bg-light-modal-popover dark:bg-dark-modal-popover">
        <Pressable
          accessible={false}
          tabIndex={-1}
          style={StyleSheet.absoluteFill}
          onPress={onClose}
        />
        <Animated.View
          entering={FadeInDown}
          style={tailwind('bg-light-ui dark:bg-dark-ui rounded-2xl m-4 max-w-[357px]')}
        >
          <DateTimePicker
            mode="datetime"
            display="inline"
            value={value ?? new Date()}
            onValueChange={(_, date) => onChange(date)}
            themeVariant={theme}
            accentColor={theme === 'dark' ? '#FF453A' : getColor('corkel-pink')}
            locale={locale ?? bcp47}
            {...bounds}
          />
          <ItemSeparator />
          <View className="flex-row-natural justify-between p-4">
            <PlainButton
              title={__('Reset')}
              titleVariant="body-copy"
              buttonStyle="primary"
              onPress={() => initialValue && onChange(initialValue)}
            />
            <PlainButton title={__('Done')} buttonStyle="primary" onPress={onClose} />
          </View>
        </Animated.View>
      </SafeAreaView>
    </ModalWindow>
  );
}

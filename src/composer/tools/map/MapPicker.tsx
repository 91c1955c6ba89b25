import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLayout } from '@/core/layout/useLayout';
import { Settings } from '@/core/Settings';
import { useLocale, useTranslation } from '@/i18n/IntlProvider';
import { upperCase } from '@/i18n/locales';
import { ExpoImage } from '@/platform/ExpoImage';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { inputResetStyle } from '@/ui/fields/inputResetStyle';
import { ImIcon } from '@/ui/icons/ImIcon';
import { ActionSheet, type ActionSheetHandle } from '@/ui/legacy/ActionSheet';
import { BaseTextInput } from '@/ui/legacy/BaseTextInput';
import { UIColor } from '@/ui/legacy/styles';
import Text from '@/ui/legacy/Text';
import { View } from '@/ui/primitives';
import { SheetButton, SheetHeader } from '../SheetHeader';
import { LoadingBar } from './LoadingBar';
import { mapTypes } from './staticMap';
import { useMapSearch } from './useMapSearch';

type MapPickerHandle = Pick<ActionSheetHandle, 'closeAnimation' | 'dismissWithAnimation'>;

type MapPickerProps = {
  ref?: Ref<MapPickerHandle>;
  /** Called with the URL of the map image. */
  attach: (url: string) => void;
  /** Called once the sheet has closed. */
  close: () => void;
};

export function MapPicker({ ref, attach, close }: MapPickerProps) {
  const { __ } = useTranslation();
  const { standard } = useLocale();
  const { isMobile } = useLayout();
  const window = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const sheet = useRef<ActionSheetHandle>(null);
  const map = useMapSearch();

  const closeAnimation = () => sheet.current?.closeAnimation();
  useImperativeHandle(ref, () => ({ closeAnimation, dismissWithAnimation: closeAnimation }));

  const width = contentWidth(window, isMobile);
  const height = isMobile ? window.height - insets.top - insets.bottom : undefined;
  const labelOf = (caption: string) => `map.button.${caption}`;

  return (
    <ActionSheet
      ref={sheet}
      rounded
      disableScrolling
      width={width}
      backgroundOpacity={0.5}
      showAnimationDuration={300}
      onDismiss={close}
    >
      <View style={{ height }}>
        <SheetHeader
          title={__('Place')}
          start={
            <SheetButton
              title={__('Close')}
              accessibilityLabel={labelOf(__('Close'))}
              onPress={closeAnimation}
            />
          }
          end={
            <SheetButton
              isFilled
              title={__('Save')}
              accessibilityLabel={labelOf(__('Save'))}
              onPress={() => {
                attach(map.savedUrl);
                closeAnimation();
              }}
            />
          }
        />
        <View className="flex-row-natural items-center px-2">
          <PressableOpacity
            accessibilityRole="button"
            accessibilityLabel={labelOf(__('Current location'))}
            className="w-11 h-11 items-center justify-center"
            onPress={map.searchCurrentPosition}
          >
            <ImIcon name="my_location" size={18} color={UIColor.caption} />
          </PressableOpacity>
          <BaseTextInput
            accessibilityLabel="Search locations"
            placeholder={__('Search for a place')}
            returnKeyType="search"
            value={map.text}
            style={[inputResetStyle, styles.field]}
            onChangeText={map.setText}
            onSubmitEditing={() => map.search(map.text)}
          />
        </View>
        <View className="self-center" style={[styles.map, { width, height: width * 0.75 }]}>
          <ExpoImage
            key={map.imageUrl}
            source={{ uri: map.imageUrl }}
            style={StyleSheet.absoluteFill}
            contentFit="cover"
            onLoad={map.finishLoading}
            onError={map.finishLoading}
          />
          <LoadingBar searching={map.isLoading} />
        </View>
        <View
          className="flex-row-natural flex-wrap items-center self-center px-2 py-2"
          style={{ width }}
        >
          {mapTypes.map(({ type, title }) => {
            const isSelected = type === map.mapType;
            return (
              <PressableOpacity
                key={type}
                accessibilityRole="button"
                accessibilityLabel={labelOf(__(title))}
                accessibilityState={{ selected: isSelected }}
                className="min-h-11 justify-center px-1"
                onPress={() => map.setMapType(type)}
              >
                <View
                  className="px-2 py-1.5 rounded"
                  style={isSelected && { backgroundColor: UIColor.yellow }}
                >
                  <Text style={styles.caption}>{upperCase(__(title), standard)}</Text>
                </View>
              </PressableOpacity>
            );
          })}
          <PinToggle isOn={map.hasPin} onPress={map.togglePin} />
        </View>
      </View>
    </ActionSheet>
  );
}

/** Returns the width of the sheet. The sheet is narrower if the map would otherwise be too tall for the window. */
function contentWidth({ width, height }: { width: number; height: number }, isMobile: boolean) {
  const wanted = isMobile ? width : Math.min(width, 600);
  return wanted * 0.75 + 150 > height ? Math.min(width, 500) : wanted;
}

function PinToggle({ isOn, onPress }: { isOn: boolean; onPress: () => void }) {
  const { __ } = useTranslation();
  const caption = Settings.isSmallPhone() ? __('Show') : __('Show Pin');
  return (
    <PressableOpacity
      accessibilityRole="checkbox"
      accessibilityLabel={`map.button.${caption}`}
      accessibilityState={{ checked: isOn }}
      className="flex-row-natural items-center min-h-11 ms-auto px-1 gap-x-1"
      onPress={onPress}
    >
      <ImIcon
        name={isOn ? 'check_box' : 'check_box_outline_blank'}
        size={18}
        color={isOn ? UIColor.yellow : UIColor.caption}
      />
      <Text style={styles.caption}>{caption}</Text>
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  field: { flex: 1, minWidth: 0, minHeight: 44, fontSize: 16 },
  map: { backgroundColor: UIColor.background.gray },
  caption: { color: UIColor.realBlack, fontSize: 10 },
});

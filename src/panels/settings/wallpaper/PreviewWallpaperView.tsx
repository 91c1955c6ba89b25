import { useState } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { useScreenReaderEnabled } from '@/platform/accessibility';
import { configuration } from '@/platform/configuration';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { QuarnelListDivider } from '@/ui/lists/QuarnelListDivider';
import { PopoverModal } from '@/ui/popovers/PopoverModal';
import { View } from '@/ui/primitives';
import { OptionImage, usePreviewSize } from '../OptionImage';
import { SwitchMenuItem } from '../form/SwitchMenuItem';

type PreviewWallpaperViewProps = {
  wallpaperUrl: string;
  isBlurred: boolean;
  isFullPage: boolean;
  onChangeBlurEffect: (isBlurred: boolean) => void;
  onChangeIsFullPage: (isFullPage: boolean) => void;
};

/** Shows the chosen wallpaper, with a button that opens its display options. */
export function PreviewWallpaperView({
  wallpaperUrl,
  isBlurred,
  isFullPage,
  onChangeBlurEffect,
  onChangeIsFullPage,
}: PreviewWallpaperViewProps) {
  const { __ } = useTranslation();
  const size = usePreviewSize();
  const isScreenReaderEnabled = useScreenReaderEnabled();
  const [isOpen, setIsOpen] = useState(false);
  // Built-in wallpapers have no display options.
  const isBuiltIn = wallpaperUrl.includes(`${configuration.staticHost}/wallpaper`);

  return (
    <PopoverModal
      visible={isOpen}
      onDismiss={() => setIsOpen(false)}
      popoverStyle={{ width: 328 }}
      PopoverContent={
        <View className="px-1">
          <SwitchMenuItem
            title={__('Full page')}
            value={isFullPage}
            onChangeValue={onChangeIsFullPage}
          />
          <QuarnelListDivider />
          <SwitchMenuItem title={__('Blur')} value={isBlurred} onChangeValue={onChangeBlurEffect} />
        </View>
      }
    >
      <View className="rounded-xl overflow-hidden bg-light-ui-200 dark:bg-dark-ui-200" style={size}>
        <OptionImage uri={wallpaperUrl} isBlurred={isBlurred} className="w-full h-full" />
      </View>
      {!isBuiltIn && (
        <PressableOpacity
          accessibilityRole="button"
          accessibilityLabel={__('Wallpaper preview')}
          hitSlop={24}
          className={[
            'absolute items-center justify-center',
            // With a screen reader, the whole picture is the button.
            isScreenReaderEnabled
              ? 'inset-0'
              : 'end-1 bottom-1 w-6 h-6 rounded-lg bg-light-ui dark:bg-dark-ui',
          ]}
          onPress={() => setIsOpen(true)}
        >
          {!isScreenReaderEnabled && (
            <Icon
              name="pencil_outline"
              size={16}
              className="text-dark-text-100 dark:text-light-text-100"
            />
          )}
        </PressableOpacity>
      )}
    </PopoverModal>
  );
}

import { useState } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { useScreenReaderEnabled } from '@/platform/accessibility';
import { configuration } from '@/platform/configuration';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { QuarnelListDivider } from '@/ui/lists/QuarnelListDivider';
import { PopoverModal } from '@/ui/popovers/PopoverModal';
import { View } from '@/ui/primitives';
import { ChoicePicture, usePreviewSize } from '../ChoicePicture';
import { SwitchMenuItem } from '../form/SwitchMenuItem';

type PreviewWallpaperViewProps = {
  wallpaperUrl: string;
  isBlurred: boolean;
  isFullPage: boolean;
  onChangeBlurEffect: (isBlurred: boolean) => void;
  onChangeIsFullPage: (isFullPage: boolean) => void;
};

/** The chosen wallpaper, with how it is shown. */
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
  // The service's own wallpapers are made to be shown as they are.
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
        <ChoicePicture uri={wallpaperUrl} isBlurred={isBlurred} className="w-full h-full" />
      </View>
      {!isBuiltIn && (
        <PressableOpacity
          accessibilityRole="button"
          accessibilityLabel={__('Wallpaper preview')}
          hitSlop={24}
          className={[
            'absolute items-center justify-center',
            // Whoever hears the screen finds the whole picture as the button.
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

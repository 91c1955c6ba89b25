import type { StyleProp, ViewStyle } from 'react-native';
import { useTranslation } from '@/i18n/IntlProvider';
import { N__ } from '@/i18n/runtime';
import { configuration } from '@/platform/configuration';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { PreviewCell } from './PreviewCell';

const sources = {
  upload: { label: N__('Upload'), icon: 'photo_video_outline' },
  camera: { label: N__('Camera'), icon: 'camera-outline' },
  canvas: { label: N__('Drawing'), icon: 'draw_outline' },
  link: { label: N__('Link'), icon: 'link' },
  image: { label: N__('Search'), icon: 'image_search_outline' },
  gif: { label: N__('GIF'), icon: 'gif_thin' },
} satisfies Record<string, { label: string; icon: IconName }>;

export type CustomMediaSource = keyof typeof sources;

type CustomSectionProps = {
  /** What to show, in this order. Each value is a button, except "preview", which is the chosen picture. */
  uploadTypes?: (CustomMediaSource | 'preview')[];
  selectedUrl: string;
  isCustomMediaUploading: boolean;
  style?: StyleProp<ViewStyle>;
  onPressCustomSectionItemPicker: (source: CustomMediaSource) => void;
};

export function CustomSection({
  uploadTypes = [],
  selectedUrl,
  isCustomMediaUploading,
  style,
  onPressCustomSectionItemPicker,
}: CustomSectionProps) {
  const { __ } = useTranslation();
  // Don't preview built-in pictures (those on the static host), because the list that offers them already marks the
  // selected one.
  const isCustomPicture = selectedUrl !== '' && !selectedUrl.includes(configuration.staticHost);

  return (
    <View className="flex-row-natural flex-wrap" style={style}>
      {uploadTypes.map((type) =>
        type === 'preview' ? (
          (isCustomMediaUploading || isCustomPicture) && (
            <PreviewCell key={type} isUploading={isCustomMediaUploading} sourceUrl={selectedUrl} />
          )
        ) : (
          <CustomButton
            key={type}
            label={__(sources[type].label)}
            icon={sources[type].icon}
            onPress={() => onPressCustomSectionItemPicker(type)}
          />
        ),
      )}
    </View>
  );
}

type CustomButtonProps = { label: string; icon: IconName; onPress: () => void };

const CustomButton = ({ label, icon, onPress }: CustomButtonProps) => (
  <PressableOpacity
    accessibilityRole="button"
    accessibilityLabel={label}
    className="items-center me-3 mb-3"
    onPress={onPress}
  >
    <View className="h-14 min-w-14 px-4 rounded-xl items-center justify-center bg-light-button dark:bg-dark-button">
      <Icon name={icon} size={22} className={secondaryTextClass} />
    </View>
    <AppText variant="body-xs" className={[secondaryTextClass, 'mt-1']}>
      {label}
    </AppText>
  </PressableOpacity>
);

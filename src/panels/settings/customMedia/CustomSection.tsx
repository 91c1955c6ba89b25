import type { StyleProp, ViewStyle } from 'react-native';
import { useTranslation } from '@/i18n/IntlProvider';
import { configuration } from '@/platform/configuration';
import type { IconName } from '@/ui/icons/Icon';
import { Icon } from '@/ui/icons/Icon';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryText } from '@/ui/text/secondaryText';
import { PreviewCell } from './PreviewCell';

/** Where a picture of one's own can come from. */
const sources = {
  upload: { label: 'Upload', icon: 'photo_video_outline' },
  camera: { label: 'Camera', icon: 'camera-outline' },
  canvas: { label: 'Drawing', icon: 'draw_outline' },
  link: { label: 'Link', icon: 'link' },
  image: { label: 'Search', icon: 'image_search_outline' },
  gif: { label: 'GIF', icon: 'gif_thin' },
} satisfies Record<string, { label: string; icon: IconName }>;

export type CustomMediaSource = keyof typeof sources;

type CustomSectionProps = {
  /** In the order in which they stand. The preview shows the chosen picture. */
  uploadTypes?: (CustomMediaSource | 'preview')[];
  selectedUrl: string;
  isCustomMediaUploading: boolean;
  style?: StyleProp<ViewStyle>;
  onPressCustomSectionItemPicker: (source: CustomMediaSource) => void;
};

/** Buttons for all that can give a picture of one's own, and the picture that was chosen. */
export function CustomSection({
  uploadTypes = [],
  selectedUrl,
  isCustomMediaUploading,
  style,
  onPressCustomSectionItemPicker,
}: CustomSectionProps) {
  const { __ } = useTranslation();
  // What the service itself offers is shown as chosen in its own place.
  const isOwnPicture = selectedUrl !== '' && !selectedUrl.includes(configuration.staticHost);

  return (
    <View className="flex-row-natural flex-wrap" style={style}>
      {uploadTypes.map((type) =>
        type === 'preview' ? (
          (isCustomMediaUploading || isOwnPicture) && (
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
      <Icon name={icon} size={22} className={secondaryText} />
    </View>
    <AppText variant="body-xs" className={[secondaryText, 'mt-1']}>
      {label}
    </AppText>
  </PressableOpacity>
);

import { useTranslation } from '@/i18n/IntlProvider';
import { useTextScale } from '@/platform/device';
import type { Wall } from '@/records/Wall';
import { ProcessedExpoImage } from '@/ui/images/ProcessedExpoImage';
import { Pressable, View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { WallpaperSelectedCheckmark } from '../customMedia/WallpaperSelectedCheckmark';
import { DropdownMenuItem } from '../form/DropdownMenuItem';
import { showLoadFailure } from '../settingsAlerts';
import { useWallFormats, type WallFormat } from './useWallFormats';

type FormatMenuItemProps = { wallViz: Wall['viz']; onUpdateWallViz: (viz: Wall['viz']) => void };

export function FormatMenuItem({ wallViz, onUpdateWallViz }: FormatMenuItemProps) {
  const { __ } = useTranslation();
  const { formatOf, offeredFormats, refetchWallLayoutSections } = useWallFormats();
  const { title, icon } = formatOf(wallViz);

  return (
    <DropdownMenuItem
      title={__('Format')}
      description={__('Choose how posts are laid out.')}
      value={title}
      icon={icon}
      onOpen={() => void showLoadFailure(refetchWallLayoutSections())}
    >
      {(hideDropdown) => (
        <View className="flex-row-natural flex-wrap justify-center gap-x-4 gap-y-6 py-2">
          {offeredFormats.map((format) => (
            <FormatCell
              key={format.viz}
              format={format}
              isSelected={format.viz === wallViz}
              onPress={() => {
                onUpdateWallViz(format.viz);
                hideDropdown();
              }}
            />
          ))}
        </View>
      )}
    </DropdownMenuItem>
  );
}

type FormatCellProps = { format: WallFormat; isSelected: boolean; onPress: () => void };

const FormatCell = ({ format, isSelected, onPress }: FormatCellProps) => (
  <Pressable
    accessibilityRole="radio"
    accessibilityLabel={format.title}
    accessibilityState={{ checked: isSelected }}
    className="min-h-[102px] items-center"
    style={{ width: 104 * useTextScale() }}
    onPress={onPress}
  >
    <View
      className={[
        'w-[104px] h-[74px] rounded-2xl',
        isSelected ? 'border-selection-light dark:border-selection-dark' : 'border-transparent',
      ]}
      style={{ borderWidth: 3 }}
    >
      <ProcessedExpoImage
        source={{ uri: format.imageUrl }}
        contentFit="cover"
        priority="high"
        className={[
          'w-full h-[68px] rounded-xl',
          isSelected && 'border-2 border-light-ui dark:border-dark-ui',
        ]}
      />
      {isSelected && <WallpaperSelectedCheckmark />}
    </View>
    <AppText variant="body-copy" className="text-center">
      {format.title}
    </AppText>
  </Pressable>
);

import type { ComponentProps, ReactElement } from 'react';
import type { ImageStyle, StyleProp, ViewStyle } from 'react-native';
import { useTranslation } from '@/i18n/IntlProvider';
import { PressableOpacity, type PressableOpacityProps } from '../buttons/PressableOpacity';
import { Icon, type IconName } from '../icons/Icon';
import { ProcessedExpoImage } from '../images/ProcessedExpoImage';
import { lazyView } from '../lazyView';
import { usePressedState } from '../motion/usePressedState';
import { Pressable, type PressableProps, View } from '../primitives';
import { AppText } from '../text/AppText';
import { secondaryTextClass } from '../text/secondaryTextClass';
import { pictureCornersClass } from './pictureCornersClass';
import { TextSlot, type TextSlotContent } from './TextSlot';

type GalleryItemProps = Omit<PressableProps, 'children' | 'className' | 'style'> & {
  source: ComponentProps<typeof ProcessedExpoImage>['source'];
  /**
   * Set this to a unique value for each item if the list recycles its items. The previous item's picture then
   * disappears immediately instead of staying visible until the new one has loaded.
   */
  recyclingKey?: string;
  title: string;
  Subtitle?: TextSlotContent;
  onPressMore?: () => void;
  TrailingContent?: ReactElement;
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
};

/** A tile in a grid of boards. */
export function GalleryItem({
  source,
  recyclingKey,
  title,
  Subtitle,
  onPressMore,
  TrailingContent,
  style,
  imageStyle,
  ...props
}: GalleryItemProps) {
  const { pressed, ...pressHandlers } = usePressedState(props);
  const hasTrailingContent = Boolean(onPressMore || TrailingContent);

  return (
    <View style={[pressed && { opacity: 0.2 }, style]}>
      {/* Render this button behind the content, not around it, because screen readers can't reach a button inside
          another one. */}
      <Pressable
        accessibilityLabel={title}
        {...props}
        {...pressHandlers}
        className="absolute inset-0 rounded-lg"
      />
      <View pointerEvents="none">
        <ProcessedExpoImage
          source={source}
          recyclingKey={recyclingKey}
          className={pictureCornersClass}
          style={[{ aspectRatio: 2 }, imageStyle]}
        />
      </View>
      <View pointerEvents="box-none" className={hasTrailingContent ? 'ms-2' : 'mx-2'}>
        <View pointerEvents="box-none" className="mt-3 flex-row-natural justify-between">
          <View pointerEvents="none" aria-hidden className="flex-1">
            <AppText variant="body-sm-bold" numberOfLines={2}>
              {title}
            </AppText>
          </View>
          {onPressMore && <TrailingButton onPress={onPressMore} />}
          {TrailingContent}
        </View>
        <View pointerEvents="none" className="flex-row-natural">
          <TextSlot content={Subtitle} variant="body-xs" className={secondaryTextClass} />
        </View>
      </View>
    </View>
  );
}

type TrailingButtonProps = PressableOpacityProps & { iconName?: IconName };

function TrailingButton({ iconName = 'more_vertical', ...props }: TrailingButtonProps) {
  const { __ } = useTranslation();
  return (
    <PressableOpacity
      accessibilityRole="button"
      accessibilityLabel={__('More')}
      className="-my-3 -me-2 w-11 square items-center justify-center"
      {...props}
    >
      <Icon name={iconName} size={18} className={secondaryTextClass} />
    </PressableOpacity>
  );
}

GalleryItem.TrailingButton = TrailingButton;
// Load the skeleton on demand: it needs the animation library, and lists with cached data never show it.
GalleryItem.Skeleton = lazyView(() => import('./skeletons'), 'GallerySkeleton');

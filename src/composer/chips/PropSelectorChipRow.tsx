import type { StyleProp, ViewStyle } from 'react-native';
import { useTranslation } from '@/i18n/IntlProvider';
import { useCorkelContext } from '@/surface/corkel/CorkelContext';
import { useIsGroupedBySections } from '@/surface/settings/useIsGroupedBySections';
import { useWallLayoutSupportsSections } from '@/surface/settings/useWallLayoutSupportsSections';
import { useSurfaceContext } from '@/surface/state/SurfaceContext';
import { type ClassName, View } from '@/ui/primitives';
import { useEditingPost } from '../useEditingPost';
import { ColorSelectorButton } from './ColorSelectorButton';
import { PropertySelectorIconButton } from './PropertySelectorButton';

/** The properties of a post that have their own chip. */
export type PostProperty = 'section' | 'location' | 'postColor';

type PropSelectorChipRowProps = {
  onPressItem: (property: PostProperty) => void;
  className?: ClassName;
  style?: StyleProp<ViewStyle>;
};

/** Chips for changing the post's section, location and colour. */
export function PropSelectorChipRow({ onPressItem, className, style }: PropSelectorChipRowProps) {
  const { __ } = useTranslation();
  const { sectionId, location, postColor } = useEditingPost();
  const { wallSections } = useCorkelContext().webViewSurfaceState;
  const { wall } = useSurfaceContext().state;
  const layoutSupportsSections = useWallLayoutSupportsSections();
  const isGroupedBySections = useIsGroupedBySections();
  const section = wallSections.find(({ id }) => id === sectionId);

  return (
    <View className={['flex-row-natural items-center gap-x-2', className]} style={style}>
      {layoutSupportsSections && isGroupedBySections && (
        <View className="flex-shrink">
          <PropertySelectorIconButton
            icon="section"
            title={section?.title ?? __('Section')}
            onPress={() => onPressItem('section')}
          />
        </View>
      )}
      {wall?.viz === 'map' && (
        <View className="flex-shrink">
          <PropertySelectorIconButton
            icon="map-outline"
            title={location?.name ?? __('Location')}
            onPress={() => onPressItem('location')}
          />
        </View>
      )}
      <ColorSelectorButton color={postColor} onPress={() => onPressItem('postColor')} />
    </View>
  );
}

/*
 * Loads the available formats and lays them out as a row of featured tiles followed by expandable
 * sections. The response is split by section name: `thumbnail` supplies the tiles, and the other
 * names each become a section. The actions from the caller are handed on unchanged to the tiles
 * and sections, so this component doesn't create or preview anything itself.
 */
import { useWallLayoutSections } from '@/api/boards/useWallLayoutSections';
import { useTranslation } from '@/i18n/IntlProvider';
import type { WallLayoutSectionType } from '@/records/WallLayout';
import { LoadingSpinner } from '@/ui/loading/LoadingSpinner';
import { ScrollView, View } from '@/ui/primitives';
import { LoadFailure } from '@/ui/status/LoadFailure';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { getColor } from '@/ui/theme/palette';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { CreateFormatItem } from './CreateFormatItem';
import { FormatPressable, type FormatActions } from './FormatPressable';
import { FormatSection } from './FormatSection';
import { useExpandedSections } from './useExpandedSections';

type CreateListProps = FormatActions & { disabled?: boolean };

/** Lists the formats that a new board can have. */
export function CreateList({ disabled = false, ...actions }: CreateListProps) {
  const { __ } = useTranslation();
  const tailwind = useTailwind();
  const { wallLayoutSections, refetchWallLayoutSections, isLoading, isError } =
    useWallLayoutSections();
  // A response with the keys `thumbnail` and `simple` gives the featured tiles and the one section
  // `simple`. Until it has loaded, both parts are empty.
  const { thumbnail: featured = [], ...sections } = wallLayoutSections ?? {};
  // The names stay undefined until the sections have loaded, which differs from an empty array for
  // a response without further sections.
  const names = wallLayoutSections && (Object.keys(sections) as WallLayoutSectionType[]);
  const { expanded, expand } = useExpandedSections(names);

  // When disabled, the list is dimmed and takes neither touches nor scrolling. A load failure is
  // shown only if there are no sections, so a failed refetch leaves loaded formats in place. The
  // tiles' keys join `value` and `groupBy`, because formats that differ only in their grouping
  // would otherwise collide. Every section not named `simple` gets the title for advanced formats.
  return (
    <ScrollView
      scrollEnabled={!disabled}
      pointerEvents={disabled ? 'none' : 'auto'}
      aria-disabled={disabled}
      className={['flex-1', disabled && 'opacity-20']}
      contentContainerClassName="px-4 pt-2 pb-6"
    >
      <AppText variant="body-sm" className={[secondaryTextClass, 'text-center']}>
        {__('Choose a format')}
      </AppText>
      <AppText variant="body-xs" className={[secondaryTextClass, 'text-center']}>
        {__('Don’t fret, you can always change it later. Long press to preview.')}
      </AppText>
      {isLoading && (
        <LoadingSpinner
          accessibilityLabel={__('Loading')}
          style={tailwind('w-8 mt-12 self-center')}
        />
      )}
      {!wallLayoutSections && isError && <LoadFailure onTryAgain={refetchWallLayoutSections} />}
      <View className="mt-4 flex-row-natural gap-x-1">
        {featured.map((format) => (
          <FormatPressable key={`${format.value} ${format.groupBy}`} format={format} {...actions}>
            <CreateFormatItem
              title={format.name}
              imageUrl={format.imageUrl}
              backgroundColor={getColor(
                format.groupBy === 'section' && format.value === 'grid'
                  ? 'scarlet-500'
                  : 'scarlet-200',
              )}
              style={{ flex: 1 }}
            />
          </FormatPressable>
        ))}
      </View>
      {names?.map((name) => (
        <View key={name} className="mt-4 px-2">
          <FormatSection
            title={name === 'simple' ? __('Simple formats') : __('Advanced formats')}
            formats={wallLayoutSections?.[name]}
            isExpanded={expanded?.[name]}
            onExpandedChange={(isExpanded) => expand(name, isExpanded)}
            {...actions}
          />
        </View>
      ))}
    </ScrollView>
  );
}

/*
 * Defines the image and GIF searches, which `useTavermundSearchProvider` turns into providers.
 * Their parsers work out the picture's proportions before it loads, so that a cell can reserve the
 * right space for it. Image cells add a line with the size and a link to the source, while the GIF
 * search adds an attribution picture below the tabs.
 */
import Animated from 'react-native-reanimated';
import { useTranslation } from '@/i18n/IntlProvider';
import { N__ } from '@/i18n/runtime';
import type { TavermundSearchResult } from '@/surface/media/mediaSearch';
import {
  AppText,
  Image,
  PressableOpacity,
  secondaryTextClass,
  useAnimatedLayout,
  useThemeMatcher,
  View,
} from '@/ui';
import { openOutside } from '@/ui/openOutside';
import darkAttribution from '../../../../assets/images/giphy_attribution_dark.png';
import lightAttribution from '../../../../assets/images/giphy_attribution_light.png';
import { ContentPickerSearchResultCell } from './ContentPickerSearchResultCell';
import { tileColumns } from './searchProvider';
import type { TavermundSearch } from './useTavermundSearchProvider';

/**
 * Prefers the thumbnail's size to the full picture's. `||` skips a size of 0 as well as a missing
 * one, which also rules out a division by zero. A thumbnail of 200 by 100 gives 2; if either side
 * is still unknown, the result is 1, a square.
 */
function aspectRatioOf(result: TavermundSearchResult): number {
  const width = result.thumbnailWidth || result.width;
  const height = result.thumbnailHeight || result.height;
  return width && height ? width / height : 1;
}

/**
 * Unknown sizes become 0, which `SizeAndSource` takes as a sign to leave the size out. Without a
 * thumbnail, the cell loads the full picture.
 */
const parseImage = (result: TavermundSearchResult) => ({
  url: result.url,
  title: result.title,
  thumbnailUrl: result.thumbnailUrl ?? result.url,
  thumbnailAspectRatio: aspectRatioOf(result),
  width: result.width ?? 0,
  height: result.height ?? 0,
});

export const imageSearch: TavermundSearch<ReturnType<typeof parseImage>> = {
  id: 'imageSearch',
  contentType: 'images',
  icon: 'image_search',
  title: N__('Image Search'),
  compactTitle: N__('Image'),
  numberOfResultColumns: tileColumns,
  parseResultItem: parseImage,
  // Spreading the item hands `url`, `width` and `height` to `SizeAndSource`. It is a node and not
  // a string, so the cell renders it without its own wrapper and the link inside stays tappable.
  renderSearchResult: ({ item, index }, onPress) => (
    <ContentPickerSearchResultCell
      index={index}
      label={item.title}
      thumbnailUrl={item.thumbnailUrl}
      thumbnailAspectRatio={item.thumbnailAspectRatio}
      title={item.title}
      titleVariant="body-xs"
      titleClassName={secondaryTextClass}
      subtitle={<SizeAndSource {...item} />}
      onPress={onPress}
    />
  ),
};

type SizeAndSourceProps = { url: string; width: number; height: number };

/**
 * Only the link catches touches. The size and the gaps let them through to the cell's button
 * behind, so a tap there selects the picture while a tap on the link opens the page outside the
 * picker.
 */
function SizeAndSource({ url, width, height }: SizeAndSourceProps) {
  const { __ } = useTranslation();
  return (
    <View pointerEvents="box-none" className="flex-row-natural flex-wrap items-center">
      {width > 0 && height > 0 && (
        <View aria-hidden pointerEvents="none" className="flex-row-natural">
          <AppText variant="body-xs" className={secondaryTextClass}>{`${width}×${height}`}</AppText>
          <AppText variant="body-xs" className={['px-1', secondaryTextClass]}>
            ·
          </AppText>
        </View>
      )}
      <PressableOpacity
        accessibilityRole="link"
        className="min-h-6 justify-center"
        hitSlop={{ top: 6, bottom: 14, left: 6, right: 14 }}
        onPress={() => void openOutside(url)}
      >
        <AppText variant="body-xs-bold" className={secondaryTextClass}>
          {__('Source')}
        </AppText>
      </PressableOpacity>
    </View>
  );
}

/**
 * `new URL` throws on anything but an absolute URL. Parsing happens while a whole page is mapped
 * to items, so a single throw would affect the entire page and not just one cell.
 */
const parseGif = (result: TavermundSearchResult) => ({
  url: result.url,
  thumbnailUrl: result.thumbnailUrl,
  hostname: new URL(result.url).hostname,
  thumbnailAspectRatio: aspectRatioOf(result),
});

export const gifSearch: TavermundSearch<ReturnType<typeof parseGif>> = {
  id: 'gifSearch',
  contentType: 'gif',
  icon: 'gif',
  title: N__('GIF'),
  compactTitle: N__('GIF'),
  AccessoryComponent: GiphyAttribution,
  numberOfResultColumns: tileColumns,
  parseResultItem: parseGif,
  // Many GIFs can share a hostname, so the label adds a position counted from 1: the item at index
  // 0 ends in "1". Without a thumbnail, the GIF itself is loaded.
  renderSearchResult: ({ item, index }, onPress) => (
    <ContentPickerSearchResultCell
      index={index}
      label={`${item.hostname} ${index + 1}`}
      thumbnailUrl={item.thumbnailUrl ?? item.url}
      thumbnailAspectRatio={item.thumbnailAspectRatio}
      title={item.hostname}
      titleVariant="body-xs"
      titleClassName={secondaryTextClass}
      onPress={onPress}
    />
  ),
};

/**
 * Keep this a function declaration. `gifSearch` refers to it while the module is loading, which
 * works only because declarations are hoisted; a `const` would not be initialized yet.
 */
function GiphyAttribution() {
  const { matchTheme } = useThemeMatcher();
  const { FadeInUp, FadeOutUp } = useAnimatedLayout();
  return (
    <Animated.View entering={FadeInUp} exiting={FadeOutUp}>
      <Image
        accessibilityLabel="GIPHY"
        source={matchTheme(lightAttribution, darkAttribution)}
        resizeMode="contain"
        className="self-center my-2 opacity-[0.54]"
        style={{ width: 119, height: 16 }}
      />
    </Animated.View>
  );
}

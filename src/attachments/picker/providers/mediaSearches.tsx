/*
 * Defines the YouTube and Spotify searches as constants that `useTavermundSearchProvider` turns
 * into providers. Each definition pairs a parser, which reduces a raw result to the fields its
 * cell needs, with a renderer that receives the parsed item. Both draw the shared result cell with
 * a duration label as its badge.
 */
import { N__ } from '@/i18n/runtime';
import type { TavermundSearchResult } from '@/surface/media/mediaSearch';
import { ContentPickerDurationLabel } from './ContentPickerDurationLabel';
import { ContentPickerSearchResultCell } from './ContentPickerSearchResultCell';
import { tileColumns } from './searchProvider';
import type { TavermundSearch } from './useTavermundSearchProvider';

const parseVideo = ({
  title,
  providerName,
  url,
  thumbnailUrl,
  duration,
}: TavermundSearchResult) => ({
  title,
  providerName,
  url,
  thumbnailUrl,
  duration: duration ?? null,
});

export const youtubeSearch: TavermundSearch<ReturnType<typeof parseVideo>> = {
  id: 'youtubeSearch',
  contentType: 'video',
  icon: 'youtube',
  title: N__('YouTube'),
  numberOfResultColumns: tileColumns,
  parseResultItem: parseVideo,
  // A video without a duration is badged as live, so the label shows either a time or the live
  // mark, never both.
  renderSearchResult: ({ item, index }, onPress) => (
    <ContentPickerSearchResultCell
      index={index}
      label={item.title}
      thumbnailUrl={item.thumbnailUrl}
      thumbnailAspectRatio={1.8}
      badge={<ContentPickerDurationLabel duration={item.duration} live={!item.duration} />}
      title={item.title}
      subtitle={item.providerName}
      onPress={onPress}
    />
  ),
};

/**
 * A missing duration becomes "00:00", so the badge always has a value to work with. Missing names
 * are dropped before joining: an artist without an album gives just the artist, with no dangling "
 * - ".
 */
const parseSong = (result: TavermundSearchResult) => ({
  title: result.title,
  url: result.url,
  thumbnailUrl: result.thumbnailUrl,
  duration: result.duration ?? '00:00',
  artistAndAlbum: [result.artist, result.album].filter(Boolean).join(' - '),
});

export const spotifySearch: TavermundSearch<ReturnType<typeof parseSong>> = {
  id: 'spotifySearch',
  contentType: 'audio',
  icon: 'spotify',
  title: N__('Spotify'),
  numberOfResultColumns: tileColumns,
  parseResultItem: parseSong,
  // No aspect ratio is passed, so covers are square. The label repeats artist and album because
  // the cell hides a text subtitle from screen readers.
  renderSearchResult: ({ item, index }, onPress) => (
    <ContentPickerSearchResultCell
      index={index}
      label={[item.title, item.artistAndAlbum].filter(Boolean).join(', ')}
      thumbnailUrl={item.thumbnailUrl}
      badge={<ContentPickerDurationLabel duration={item.duration} />}
      title={item.title}
      subtitle={item.artistAndAlbum}
      subtitleClassName="text-dark-text dark:text-light-text"
      onPress={onPress}
    />
  ),
};

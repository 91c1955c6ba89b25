/*
 * Builds the titled sections of the board settings and connects their controls to the board. Most
 * controls show the preview wall and hand a change of a single field to the commit callback, while
 * the heading also reports each edit as a preview. Changing the board's format goes through a
 * separate update, and choices that need more room open a sub-panel through `onOpenSubPanel`. The
 * background row gets its props from a helper, since it stands for either a map style or a
 * wallpaper.
 */
import type { MapTheme } from '@/api/boards/backgrounds';
import { useLayout } from '@/core/layout/useLayout';
import { useTranslation } from '@/i18n/IntlProvider';
import { isBlurred } from '@/records/WallPreviewMetadata';
import { fallbackToKnownValue } from '@/records/enumWithFallback';
import { useSurfaceWallFormat } from '@/surface/settings/useSurfaceWallFormat';
import { type BoardSettingsProps, getReactionType } from './boardSettings';
import { LayoutSection } from './sections/LayoutSection';
import { useLayoutCapabilities } from './layout/useLayoutCapabilities';
import { SettingsNotifications, showSettingsFailure } from './settingsAlerts';
import { PostingSection } from './sections/PostingSection';
import { AdvancedSection } from './sections/AdvancedSection';
import { AppearanceSection } from './sections/AppearanceSection';
import { ContentProtectionSection } from './sections/ContentProtectionSection';
import { HeadingSection } from './sections/HeadingSection';
import { SettingsSubPanel } from './SettingsSubPanels';
import { ScrollableTabView } from './tabs/ScrollableTabView';
import type { GroupedWallpapers } from './wallpaper/useGetGroupedWallpapers';

/**
 * `currentMap` matters only while the previewed format is a map, and `wallpapers` only for the
 * other formats, where it can supply a missing thumbnail.
 */
type SettingsSectionsProps = {
  settings: BoardSettingsProps;
  onOpenSubPanel: (panel: SettingsSubPanel) => void;
  currentMap?: MapTheme;
  wallpapers: GroupedWallpapers;
};

export function SettingsSections(props: SettingsSectionsProps) {
  const { settings, onOpenSubPanel } = props;
  // Two versions of the board are in use. `shown` includes changes that are being previewed, so
  // controls that read it follow them. `wall` supplies the title, the description and the
  // background, and decides whether there is a layout section.
  const {
    wall,
    previewWall: shown,
    onPreviewWallChanges: preview,
    onCommitWallChanges: commit,
  } = settings;
  const { __ } = useTranslation();
  const { screenSize } = useLayout();
  // A format change doesn't go through `commit`, so it brings its own error handler, which shows
  // the failure to the user.
  const { updateWallFormat } = useSurfaceWallFormat();
  const theme = useThemeRow(props);
  // Based on `wall.viz` and not on the previewed format, so previewing another format doesn't make
  // the layout section come or go.
  const { canChangeFormat, canGroup } = useLayoutCapabilities(wall.viz);
  // Without an arrangement there is no layout section at all. With one, either capability is
  // enough: a board that can be grouped but not change its format still gets the section.
  const hasLayoutSection = wall.wish_arrangement && (canChangeFormat || canGroup);
  const reactionType = getReactionType(shown);

  // The default name is the part of the address after its last slash: for 'host/anna/trip' the
  // slash is at index 9, so slicing from 10 gives 'trip'. Without a slash, `lastIndexOf` returns
  // -1 and the slice from 0 keeps the whole address. An empty `portrait` becomes undefined, so the
  // heading section sees it as no icon.
  return (
    <ScrollableTabView
      sections={[
        {
          title: __('Heading'),
          Component: (
            <HeadingSection
              currentTitle={wall.title}
              currentDescription={wall.description}
              iconImageUrl={shown.portrait || undefined}
              onUpdateTitle={(title) => preview({ title })}
              onSubmitTitle={(title) => commit({ title })}
              onUpdateDescription={(description) => preview({ description })}
              onSubmitDescription={(description) => commit({ description })}
              onUpdateActivePanel={() => onOpenSubPanel(SettingsSubPanel.Icon)}
            />
          ),
        },
        {
          title: __('Appearance'),
          Component: (
            <AppearanceSection
              {...theme}
              colorScheme={shown.color_scheme}
              fontId={shown.font_id}
              postSize={fallbackToKnownValue(shown.post_size, 'standard')}
              wallViz={shown.viz}
              onUpdateColorScheme={(color_scheme) => commit({ color_scheme })}
              onUpdateFont={(font_id) => commit({ font_id })}
              onUpdatePostSize={(post_size) => commit({ post_size })}
            />
          ),
        },
        ...(hasLayoutSection
          ? [
              {
                title: __('Layout'),
                Component: (
                  <LayoutSection
                    wallViz={shown.viz}
                    wishArrangement={shown.wish_arrangement}
                    currentReaction={reactionType}
                    onUpdateWallViz={(type) =>
                      updateWallFormat({ wallId: wall.id, type }, { onError: showSettingsFailure })
                    }
                    onUpdateGrouping={commit}
                    onOpenSortPanel={() => onOpenSubPanel(SettingsSubPanel.Sort)}
                  />
                ),
              },
            ]
          : []),
        {
          title: __('Posting'),
          Component: (
            <PostingSection
              wallAttributionEnabled={shown.show_author}
              wallCommentsEnabled={shown.is_commentable}
              reactionType={reactionType}
              isReactable={shown.is_reactable}
              onUpdateAttributionEnabled={(show_author) => commit({ show_author })}
              onUpdateWallCommentsEnabled={(is_commentable) => commit({ is_commentable })}
              onUpdateActivePanel={() => onOpenSubPanel(SettingsSubPanel.Reactions)}
            />
          ),
        },
        {
          title: screenSize === 'xl' ? __('Content protection') : __('Content'),
          Component: (
            <ContentProtectionSection
              contentModeration={fallbackToKnownValue(shown.content_moderation, 'auto')}
              filterProfanityEnabled={shown.filter_profanity}
              isRemakeable={shown.is_remakeable}
              onUpdateContentModeration={(content_moderation) => commit({ content_moderation })}
              onUpdateFilterProfanityEnabled={(filter_profanity) => commit({ filter_profanity })}
              onUpdateIsRemakeable={(is_remakeable) => commit({ is_remakeable })}
            />
          ),
        },
        {
          title: __('Advanced'),
          Component: (
            <AdvancedSection
              wallName={shown.name}
              wallNamespace={shown.namespace}
              defaultName={shown.address.slice(shown.address.lastIndexOf('/') + 1)}
              wallPublicKey={shown.public_key}
              wallFullLink={shown.links.show}
              onUpdateWallName={(name) => commit({ name })}
              onCopyLink={() =>
                SettingsNotifications.show({ text: __('Link copied to clipboard') })
              }
            />
          ),
        },
      ]}
    />
  );
}

/** Returns the props of the settings row for the board's background, which is a map style or a wallpaper. */
function useThemeRow({
  settings: { wall, previewWall },
  onOpenSubPanel,
  currentMap,
  wallpapers,
}: SettingsSectionsProps) {
  const { __ } = useTranslation();
  // Decided by the previewed format, so the row switches between map and wallpaper along with the
  // preview. A map without a known style gets an empty image URL, and maps are never blurred.
  if (previewWall.viz === 'map') {
    return {
      themeLabel: __('Map'),
      themeImageUrl: currentMap?.preview_url ?? '',
      shouldBlur: false,
      onSelectTheme: () => onOpenSubPanel(SettingsSubPanel.Map),
    };
  }
  const { background } = wall;
  // The catalogue is grouped, so its groups are flattened before searching by URL. A background
  // that isn't in the catalogue leaves this undefined, which the optional access below allows for.
  const catalogueEntry = Object.values(wallpapers)
    .flat()
    .find(({ url }) => url === background.url);
  // The image is the background's own thumbnail, else the catalogue's, else the full picture. `||`
  // is needed instead of `??` so that an empty thumbnail URL also falls through to the next
  // choice.
  return {
    themeLabel: __('Wallpaper'),
    themeImageUrl: background.thumbnail_url || catalogueEntry?.thumbnail_url || background.url,
    shouldBlur: isBlurred(background),
    onSelectTheme: () => onOpenSubPanel(SettingsSubPanel.Wallpaper),
  };
}

import { useHasCapability } from '@/api/capabilities/useUserCapabilities';
import { useTranslation } from '@/i18n/IntlProvider';
import type { Wall } from '@/records/Wall';
import { QuarnelListDivider } from '@/ui/lists/QuarnelListDivider';
import { OptionImage } from '../OptionImage';
import { PickerMenuItem } from '../form/PickerMenuItem';
import { SectionContainer } from '../form/SectionContainer';
import { SegmentedControl } from '../form/SegmentedControl';
import { COMIC_NEUE_PATH_D, COURIER_PATH_D } from '../form/settingsConstants';
import { SVGButton } from '../form/SVGButton';

/** The values of a board's `font_id`. */
export const WallFont = { Sans: 1, Serif: 2, Cursive: 3, Monospace: 4 } as const;

type AppearanceSectionProps = {
  themeLabel: string;
  /** Empty if there is no picture. */
  themeImageUrl: string;
  shouldBlur: boolean;
  onSelectTheme: () => void;
  colorScheme: Wall['color_scheme'];
  fontId: number;
  postSize: 'standard' | 'wide';
  wallViz: Wall['viz'];
  onUpdateColorScheme: (colorScheme: 'dark' | 'light') => void;
  onUpdateFont: (fontId: number) => void;
  onUpdatePostSize: (postSize: 'standard' | 'wide') => void;
};

const sample = 'ABba';

export function AppearanceSection({
  themeLabel,
  themeImageUrl,
  shouldBlur,
  onSelectTheme,
  colorScheme,
  fontId,
  postSize,
  wallViz,
  onUpdateColorScheme,
  onUpdateFont,
  onUpdatePostSize,
}: AppearanceSectionProps) {
  const { __ } = useTranslation();
  const canWidenPosts = useHasCapability('widePosts');
  const hasPostSize = canWidenPosts && wallViz !== 'timeline' && wallViz !== 'free';

  // The app doesn't bundle these two fonts, so their samples are drawings.
  const drawnFont = (id: number, d: string, width: number) => ({
    id,
    title: sample,
    Component: (
      <SVGButton
        d={d}
        width={width}
        height={20}
        top={-5}
        isSelected={fontId === id}
        accessibilityLabel={sample}
        onPress={() => onUpdateFont(id)}
      />
    ),
  });

  return (
    <SectionContainer title={__('Appearance')}>
      <PickerMenuItem
        title={themeLabel}
        SelectedItem={
          themeImageUrl ? (
            <OptionImage
              uri={themeImageUrl}
              isBlurred={shouldBlur}
              className="w-32 h-16 rounded-xl"
            />
          ) : undefined
        }
        onPress={onSelectTheme}
      />
      <QuarnelListDivider />
      <SegmentedControl
        title={__('Color scheme')}
        data={[
          { id: 'dark', title: __('Dark') },
          { id: 'light', title: __('Light') },
        ]}
        selected={colorScheme === 'unknown' ? null : colorScheme}
        onSelectItem={({ id }) => onUpdateColorScheme(id)}
      />
      <QuarnelListDivider />
      <SegmentedControl
        title={__('Font')}
        data={[
          drawnFont(WallFont.Cursive, COMIC_NEUE_PATH_D, 32),
          { id: WallFont.Serif, title: sample, titleVariant: 'quote-italic-sm' },
          drawnFont(WallFont.Monospace, COURIER_PATH_D, 34),
          { id: WallFont.Sans, title: sample },
        ]}
        selected={fontId}
        onSelectItem={({ id }) => onUpdateFont(id)}
      />
      {hasPostSize && (
        <>
          <QuarnelListDivider />
          <SegmentedControl
            title={__('Post size')}
            data={[
              { id: 'standard', title: __('Standard') },
              { id: 'wide', title: __('Wide') },
            ]}
            selected={postSize}
            onSelectItem={({ id }) => onUpdatePostSize(id)}
          />
        </>
      )}
    </SectionContainer>
  );
}

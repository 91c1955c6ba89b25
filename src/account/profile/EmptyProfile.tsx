/*
 * Fills the space under the profile header when there are no boards to list. The "failed" reason
 * returns early with a retry message. The other reasons share one status element, a spinner or a
 * sentence, which is then placed in one of two layouts: above a picture, or inside the large tile
 * of a mock gallery. The gallery's tiles are plain coloured boxes, so they need no board data.
 */
import type { ReactNode } from 'react';
import { useLayout } from '@/core/layout/useLayout';
import { ListMessage } from '@/dashboard/boards/ListMessages';
import { useTranslation } from '@/i18n/IntlProvider';
import { ProcessedExpoImage } from '@/ui/images/ProcessedExpoImage';
import { AppLoadingIndicator } from '@/ui/loading/AppLoadingIndicator';
import { View, type ClassName } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { useThemeMatcher } from '@/ui/theme/useTheme';
import darkPicture from '../../../assets/images/profile-background-dark.png';
import lightPicture from '../../../assets/images/profile-background-light.png';
import type { EmptyProfileReason } from './useProfile';

type EmptyProfileProps = {
  reason: EmptyProfileReason;
  /** The display name or, until the profile has loaded, the username. */
  name: string;
  /**
   * Reached only through the retry button of the "failed" message.
   */
  onTryAgain: () => void;
};

export function EmptyProfile({ reason, name, onTryAgain }: EmptyProfileProps) {
  const { __ } = useTranslation();
  const tailwind = useTailwind();
  const { isMobile, isLandscape } = useLayout();

  if (reason === 'failed') {
    return (
      <ListMessage
        title={__('Something went wrong.')}
        subtitle={__('Please check your internet connection and try again')}
        onPressRetry={onTryAgain}
      />
    );
  }

  // Built before the layout is chosen, so that both layouts show the same spinner or text.
  const status = (
    <View className="flex-grow items-center justify-center px-4">
      {reason === 'loading' ? (
        <AppLoadingIndicator className="w-6 square" />
      ) : (
        <AppText
          variant="body-copy"
          className={[secondaryTextClass, 'text-center']}
          style={tailwind('text-sm lg:text-lg')}
        >
          {reason === 'unknownUser'
            ? __('The user %{name} does not exist.', { name })
            : __('%{name} has nothing public to show.', { name })}
        </AppText>
      )}
    </View>
  );

  // A phone takes this branch in landscape too. The gallery needs a larger screen that is also
  // wider than it is high.
  if (isMobile || !isLandscape) {
    // Both sizes have the same proportions (428.75 / 215.92 and 665.69 / 335.24 are both about
    // 1.986), so change width and height together.
    const size = isMobile ? { width: 428.75, height: 215.92 } : { width: 665.69, height: 335.24 };
    return (
      <View className="flex-grow items-center overflow-hidden">
        {status}
        <Illustration style={size} />
      </View>
    );
  }
  // The middle column is as wide as two small tiles with their margins: 2 * (232 + 16) = 496. With
  // a side column of 248 on each side, the gallery is 992 wide. On a narrower screen, centring and
  // overflow-hidden cut off both sides equally.
  return (
    <View className="flex-grow flex-row-natural justify-center overflow-hidden">
      <TileColumn />
      <View style={{ width: 2 * (tileWidth + 16) }}>
        <PlaceholderGalleryItem size="large">
          {status}
          <Illustration className="h-1/2 w-1/2 self-center" />
        </PlaceholderGalleryItem>
        <View className="flex-row-natural">
          <PlaceholderGalleryItem />
          <PlaceholderGalleryItem />
        </View>
      </View>
      <TileColumn />
    </View>
  );
}

/**
 * Hidden from screen readers because the status text already says everything. Callers give the
 * size either as a class or as a fixed style.
 */
function Illustration(props: { className?: ClassName; style?: { width: number; height: number } }) {
  const { matchTheme } = useThemeMatcher();
  return (
    <ProcessedExpoImage
      {...props}
      aria-hidden
      source={matchTheme(lightPicture, darkPicture)}
      contentFit="contain"
    />
  );
}

/** The width of a small tile, without its margins. */
const tileWidth = 232;

const TileColumn = () => (
  <View>
    <PlaceholderGalleryItem />
    <PlaceholderGalleryItem />
    <PlaceholderGalleryItem />
  </View>
);

type PlaceholderGalleryItemProps = { size?: 'small' | 'large'; children?: ReactNode };

/**
 * A small tile is 232 by 116. A large one has no size of its own: flex-1 gives it the height that
 * the row of small tiles below it leaves free.
 */
const PlaceholderGalleryItem = ({ size = 'small', children }: PlaceholderGalleryItemProps) => (
  <View
    className={[
      'm-2 overflow-hidden rounded-lg rounded-be-[48px] bg-light-ui-200 dark:bg-dark-ui-200',
      size === 'large' && 'flex-1',
    ]}
    style={size === 'small' && { width: tileWidth, height: tileWidth / 2 }}
  >
    {children}
  </View>
);

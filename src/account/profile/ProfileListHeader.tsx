/*
 * Draws the top of a profile: a coloured band, a wave with the avatar in front of it, and up to
 * three centred texts. Missing values simply leave out their text, so the header can already be
 * shown while the profile loads. The wave is positioned absolutely and takes no space in the
 * layout. It comes before the avatar so that the avatar is painted over it.
 */
import Svg, { Path } from 'react-native-svg';
import { useFormFactor } from '@/core/layout/useLayout';
import { Avatar } from '@/ui/images/Avatar';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { useThemeMatcher } from '@/ui/theme/useTheme';

/**
 * All of these are optional because the profile screen spreads its profile into them, and that is
 * undefined until it has loaded.
 */
type ProfileListHeaderProps = {
  avatar?: string;
  displayName?: string | null;
  username?: string | null;
  bio?: string | null;
};

/**
 * The Boolean() calls matter for empty strings: '' && ... would evaluate to '', and React Native
 * doesn't accept a bare string outside a text element.
 */
export function ProfileListHeader({ avatar, displayName, username, bio }: ProfileListHeaderProps) {
  const tailwind = useTailwind();
  return (
    <View className="pb-6 sm:pb-12">
      <View className="h-12 bg-light-ui-200 dark:bg-dark-ui-200" />
      <View className="h-12 lg:h-16 items-center justify-end">
        <Wave />
        <Avatar avatarUrl={avatar} size="xl" />
      </View>
      <View className="items-center px-4 pt-4 lg:px-20 lg:pt-6">
        {Boolean(displayName) && (
          <AppText
            variant="heading-2"
            accessibilityRole="header"
            className="text-center"
            // With this text size's own line height, Android would cut off the ring of an "Å".
            style={tailwind('lg:text-4xl lg:leading-11')}
          >
            {displayName}
          </AppText>
        )}
        {Boolean(username) && (
          <AppText
            variant="body-sm"
            className={[secondaryTextClass, 'mt-1 text-center']}
            style={tailwind('text-xs lg:text-sm')}
          >
            {username}
          </AppText>
        )}
        {Boolean(bio) && (
          <AppText
            variant="body-copy"
            className="mt-2 text-center lg:mt-4 lg:max-w-2xl"
            style={tailwind('text-sm lg:text-lg')}
          >
            {bio}
          </AppText>
        )}
      </View>
    </View>
  );
}

/** The decorative wave behind the avatar. On phones, it is wider than the screen and cut off at the edge. */
function Wave() {
  const { matchThemeColor } = useThemeMatcher();
  // At 220%, a phone 400 wide gets a wave 880 wide and shows about 45% of it, so the curve doesn't
  // look squeezed.
  const isPhone = useFormFactor() === 'mobile';
  // The path fills the area below the curve with the list's background colour, and the band's
  // colour stays visible above it. Because preserveAspectRatio is "none", the 1440 by 42 drawing
  // stretches to any width at a fixed height of 21.
  return (
    <View
      aria-hidden
      className="absolute top-0 inset-x-0 overflow-hidden bg-light-ui-200 dark:bg-dark-ui-200"
    >
      <Svg
        width={isPhone ? '220%' : '100%'}
        height={21}
        viewBox="0 0 1440 42"
        preserveAspectRatio="none"
      >
        <Path
          d="M1440 0C1290 0 1180 40.7 979 40.7 740 40.7 560 0 317 0 200 0 100 10 0 22.7V42H1440z"
          fill={matchThemeColor('light-ui-100', 'dark-ui-100')}
        />
      </Svg>
    </View>
  );
}

/*
 * Builds the bar above a profile, with a back button, the follower count and the actions that suit
 * the profile. Values that are still undefined hide their part of the bar, so it fills up as data
 * arrives. The bar keeps no follow state of its own: a press reports the wanted state to the
 * parent, and the button changes when the parent passes a new isFollowing.
 */
import { useFormFactor } from '@/core/layout/useLayout';
import { useRootNavigation } from '@/core/navigation/service';
import { shareLink } from '@/core/shareLink';
import { useServiceHostName } from '@/dashboard/more/useServiceHostName';
import { useTranslation } from '@/i18n/IntlProvider';
import { getConstructedUrlString } from '@/links/getConstructedUrlString';
import { getProfileUrl } from '@/links/openProfileScreen';
import { TextButton } from '@/ui/buttons/TextButton';
import { BaseHeader } from '@/ui/headers/BaseHeader';
import { NavigationHeader } from '@/ui/headers/NavigationHeader';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { useTailwind } from '@/ui/theme/TailwindContainer';

type ProfileNavbarHeaderProps = {
  username?: string | null;
  isCurrentUser: boolean;
  /**
   * Undefined means not known or not applicable, and hides the follow button. False shows
   * "Follow".
   */
  isFollowing?: boolean;
  followerCount?: number;
  /**
   * Receives the state the user wants, not the current one: true after a press on "Follow".
   */
  onToggleFollow: (follow: boolean) => void;
};

export function ProfileNavbarHeader({
  username,
  isCurrentUser,
  isFollowing,
  followerCount,
  onToggleFollow,
}: ProfileNavbarHeaderProps) {
  const { __, n__ } = useTranslation();
  const tailwind = useTailwind();
  const navigation = useRootNavigation();
  const hostName = useServiceHostName();
  const isPhone = useFormFactor() === 'mobile';

  // Compared with undefined rather than tested for truth, so that a count of 0 still gives "0
  // followers". The number is passed twice: once to choose the singular or plural form, and once
  // as the text to insert.
  const followerText =
    followerCount === undefined
      ? undefined
      : n__('%{follower_count} follower', '%{follower_count} followers', followerCount, {
          follower_count: String(followerCount),
        });

  // The edit button opens the settings as a web page, at an address built for the current host
  // name.
  const openSettings = () =>
    navigation.push('BlankScreen', {
      title: __('Settings'),
      uri: getConstructedUrlString('dashboard/settings/basic', hostName),
    });

  // The follower count appears in one place only: in the centre on phones, and beside the buttons
  // on larger devices. The share button needs a username to build its link, so it stays away until
  // there is one.
  return (
    <BaseHeader
      style={tailwind('m-4')}
      LeadingContent={
        <HeaderButton
          icon="chevron_left_left"
          accessibilityLabel={__('Back')}
          onPress={() => navigation.goBack()}
        />
      }
      CenterContent={isPhone ? followerText : undefined}
      titleVariant="body-xs"
      titleStyle={tailwind(secondaryTextClass)}
      TrailingContent={
        <View className="flex-row-natural items-center gap-6">
          {!isPhone && followerText && (
            <AppText variant="body-xs" className={secondaryTextClass}>
              {followerText}
            </AppText>
          )}
          {isCurrentUser && (
            <HeaderButton
              icon="pencil_outline"
              accessibilityLabel={__('Edit')}
              onPress={openSettings}
            />
          )}
          {!isCurrentUser && isFollowing !== undefined && (
            <TextButton
              title={isFollowing ? __('Following') : __('Follow')}
              buttonStyle="primary"
              active={isFollowing}
              onPress={() => onToggleFollow(!isFollowing)}
            />
          )}
          {username ? (
            <HeaderButton
              icon="share_outline"
              accessibilityLabel={__('Share')}
              onPress={() => void shareLink(getProfileUrl(username))}
            />
          ) : null}
        </View>
      }
    />
  );
}

/**
 * The back button at the leading end uses this component too, so a change to it affects both ends
 * of the bar.
 */
const HeaderButton = NavigationHeader.TrailingButton;

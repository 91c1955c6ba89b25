/*
 * Puts together the profile screen from the data of useProfile: the navigation bar on top, and
 * below it the profile header with either the boards or a placeholder. The header is part of the
 * scrolling content in each case, so it moves away with the boards. Phones get a list and larger
 * devices a grid, and both take the same basic props. Pulling down, the retry button and
 * useOnReturn all share one refresh function.
 */
import { useMemo } from 'react';
import { RefreshControl } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useToggleFollowing } from '@/api/people/useToggleFollowing';
import { useLayout } from '@/core/layout/useLayout';
import type { ScreenProps } from '@/core/navigation/routes';
import { useOnReturn } from '@/core/navigation/useOnReturn';
import { DashboardWallsGrid } from '@/dashboard/boards/DashboardWallsGrid';
import { DashboardWallsList } from '@/dashboard/boards/DashboardWallsList';
import type { WallsViewProps } from '@/dashboard/boards/listedWall';
import { useTranslation } from '@/i18n/IntlProvider';
import { openCorkel } from '@/links/openCorkel';
import { FocusAwareStatusBar } from '@/ui/headers/FocusAwareStatusBar';
import { useNavBarColor } from '@/ui/headers/NavBarBackground';
import { SafeAreaView, ScrollView, View } from '@/ui/primitives';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { EmptyProfile } from './EmptyProfile';
import { ProfileListHeader } from './ProfileListHeader';
import { ProfileNavbarHeader } from './ProfileNavbarHeader';
import { useProfile } from './useProfile';

/** Without a username, shows the signed-in user's own profile. */
export function ProfileScreen({ route }: ScreenProps<'ProfileScreen'>) {
  // The route can be opened without any params, which leads to the signed-in user's profile.
  const username = route.params?.username;
  const { __ } = useTranslation();
  const { isMobile } = useLayout();
  const { bottom } = useSafeAreaInsets();
  const tailwind = useTailwind();
  const { profile, isCurrentUser, followerCount, walls, emptyReason, refresh } =
    useProfile(username);
  const toggleFollowing = useToggleFollowing();
  useOnReturn(refresh);
  useNavBarColor();

  // Memoized because each row reloads its picture when it receives a new object.
  const namedWalls = useMemo(
    () => walls?.map((wall) => ({ ...wall, title: wall.title || __('Untitled corkel') })),
    [walls, __],
  );

  // Spreading an undefined profile is allowed and passes no props, so the header then shows no
  // texts.
  const header = <ProfileListHeader {...profile} />;
  // Shared by the list and the grid. The bottom inset is added here as padding inside the scrolled
  // content, because the SafeAreaView below leaves out the bottom edge. Boards can thus scroll
  // behind the system's bar, while the last one can still be pulled clear of it.
  const listProps: WallsViewProps = {
    dateSortingType: 'updatedAt',
    onPressItem: (corkel) => void openCorkel({ corkel, hardBack: false }),
    onRefresh: refresh,
    refreshing: false,
    showsVerticalScrollIndicator: false,
    ListHeaderComponent: header,
    contentContainerStyle: [tailwind(listBackgroundClass), { paddingBottom: bottom }],
  };

  // The background comes first so that everything else is painted over it. The placeholder covers
  // both walls that are undefined and an empty array. Its name falls back to the username only
  // while there is no profile: a loaded profile with an empty display name becomes "Anonymous". In
  // the phone list, the header's negative margin cancels the container's px-2, so the band and
  // wave still reach the screen edges.
  return (
    <View className="flex-1">
      <ProfileBackground />
      <FocusAwareStatusBar />
      <SafeAreaView edges={['top', 'left', 'right']} className="flex-1">
        <ProfileNavbarHeader
          username={profile?.username}
          isCurrentUser={isCurrentUser}
          isFollowing={profile?.following}
          followerCount={followerCount}
          onToggleFollow={(follow) => profile && toggleFollowing({ id: profile.id, follow })}
        />
        {!walls?.length ? (
          <ScrollView
            contentContainerClassName={['flex-grow', listBackgroundClass]}
            refreshControl={<RefreshControl refreshing={false} onRefresh={refresh} />}
          >
            {header}
            <EmptyProfile
              reason={emptyReason}
              name={(profile ? profile.displayName : username) || __('Anonymous')}
              onTryAgain={refresh}
            />
          </ScrollView>
        ) : isMobile ? (
          <DashboardWallsList
            {...listProps}
            data={namedWalls}
            ListHeaderComponentStyle={tailwind('-mx-2')}
            contentContainerStyle={[listProps.contentContainerStyle, tailwind('px-2')]}
          />
        ) : (
          <DashboardWallsGrid
            {...listProps}
            data={walls}
            itemMinWidth={229}
            columnWrapperStyle={tailwind('px-6')}
          />
        )}
      </SafeAreaView>
    </View>
  );
}

/**
 * The list, the placeholder and the lower half of the background must share this colour, or a seam
 * would show when the user pulls past the end.
 */
const listBackgroundClass = 'bg-light-ui-100 dark:bg-dark-ui-100';

/** Visible only when the user pulls the list past its top or bottom. Continues the list's colours there. */
const ProfileBackground = () => (
  <View className="absolute inset-0">
    <View className="flex-1 bg-light-ui-200 dark:bg-dark-ui-200" />
    <View className={['flex-1', listBackgroundClass]} />
  </View>
);

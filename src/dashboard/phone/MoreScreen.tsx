import { useBottomTabBarHeight } from '@react-navigation/bottom-tabs';
import { Fragment, type ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { useCurrentUser } from '@/api/people/useCurrentUser';
import { useLayout } from '@/core/layout/useLayout';
import { selectToken } from '@/core/store/selectors';
import { ItemSeparator } from '@/ui/fields/ItemSeparator';
import { SafeAreaView, ScrollView, View } from '@/ui/primitives';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { UserControlButtons } from '../more/UserControlButtons';
import { UserDetails } from '../more/UserDetails';
import { UserMoreScreenListItem } from '../more/UserMoreScreenListItem';
import { useUserActionItems } from '../more/useUserActionItems';

export function MoreScreen() {
  const tailwind = useTailwind();
  const { isTablet } = useLayout();
  const tabBarHeight = useBottomTabBarHeight();
  const token = useSelector(selectToken);
  const { user } = useCurrentUser();
  const actionItems = useUserActionItems();
  if (!user || !token) return null;

  return (
    <ScrollView contentContainerStyle={{ paddingBottom: tabBarHeight }}>
      <SafeAreaView
        edges={['top', 'left', 'right']}
        className={['py-5', isTablet ? 'mx-6' : 'mx-4']}
      >
        <UserDetails style={tailwind('mx-2')} />
        <Card>
          <UserControlButtons />
        </Card>
        <Card>
          {actionItems.map(({ id, title, onPress }, index) => (
            <Fragment key={id}>
              {index > 0 && <ItemSeparator className="mx-2" />}
              <UserMoreScreenListItem id={id} listItemProps={{ title }} onPress={onPress} />
            </Fragment>
          ))}
        </Card>
      </SafeAreaView>
    </ScrollView>
  );
}

const Card = ({ children }: { children: ReactNode }) => (
  <View className="mt-4 px-2 py-1 rounded-2xl bg-light-ui-200 dark:bg-dark-ui-200">{children}</View>
);

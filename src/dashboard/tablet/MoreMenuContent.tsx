import { ItemSeparator } from '@/ui/fields/ItemSeparator';
import { ScrollView, View } from '@/ui/primitives';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { LogoutButton } from '../more/LogoutButton';
import { UserControlButtons } from '../more/UserControlButtons';
import { UserDetails } from '../more/UserDetails';
import { useUserActionItems } from '../more/useUserActionItems';

type MoreMenuContentProps = {
  /** Closes the menu, and resolves when it has closed. The selected item's action runs only then. */
  close: () => Promise<void>;
};

export function MoreMenuContent({ close }: MoreMenuContentProps) {
  const tailwind = useTailwind();
  const actionItems = useUserActionItems();

  return (
    <View className="flex-shrink">
      <UserDetails onPressItem={close} style={tailwind('p-4')} />
      <ItemSeparator />
      <ScrollView className="flex-shrink" contentContainerClassName="px-2">
        <UserControlButtons onPressItem={close} moreItems={actionItems} />
      </ScrollView>
      <ItemSeparator />
      <LogoutButton onPress={close} style={tailwind('m-4')} />
    </View>
  );
}

import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useNamespaces } from '@/api/accounts/useNamespaces';
import { useOnReturn } from '@/core/navigation/useOnReturn';
import { useTranslation } from '@/i18n/IntlProvider';
import { useTextScale } from '@/platform/device';
import { PlainIconButton } from '@/ui/buttons/PlainIconButton';
import { View } from '@/ui/primitives';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { AccountList } from '../accounts/AccountList';
import { useBeamerFeed } from '../whatsNew/useBeamerFeed';
import { MoreMenu } from './MoreMenu';

type SideBarProps = { onPressWhatsNew: () => void };

export function SideBar({ onPressWhatsNew }: SideBarProps) {
  const { __ } = useTranslation();
  const tailwind = useTailwind();
  const { bottom } = useSafeAreaInsets();
  const { namespaces, refetchNamespaces } = useNamespaces();
  const { beamerFeed } = useBeamerFeed();

  useOnReturn(refetchNamespaces);

  return (
    <View
      testID="side-bar"
      className="bg-light-ui-100 dark:bg-dark-ui-100"
      style={{ width: 80 * useTextScale() }}
    >
      <View className="flex-1">
        <AccountList namespaces={namespaces} contentContainerStyle={tailwind('py-4')} />
      </View>
      <View className="items-center gap-y-2 pt-4" style={{ paddingBottom: 16 + bottom }}>
        <View>
          <PlainIconButton
            testID="news-button"
            icon="megaphone"
            accessibilityLabel={__("What's new")}
            onPress={onPressWhatsNew}
          />
          {Boolean(beamerFeed?.count) && (
            <View
              pointerEvents="none"
              testID="unread-news"
              className="absolute top-1 end-1 w-2 square rounded-full bg-corkel-pink"
            />
          )}
        </View>
        <MoreMenu />
      </View>
    </View>
  );
}

import { useTranslation } from '@/i18n/IntlProvider';
import { useTextScale } from '@/platform/device';
import { TextButton } from '@/ui/buttons/TextButton';
import { Icon } from '@/ui/icons/Icon';
import { Pressable, View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { useDashboardContext } from '../DashboardProvider';
import { UserGreeting } from '../more/UserGreeting';

export function TopBar() {
  const { __ } = useTranslation();
  const setActiveScreen = useDashboardContext((state) => state.setActiveScreen);

  return (
    <View className="px-6 py-4 flex-row-natural flex-wrap items-center gap-3">
      {/* With large text, the greeting gets a line of its own. Beside the buttons, it would wrap at every syllable. */}
      <View className="flex-1" style={{ minWidth: 200 * useTextScale() }}>
        <UserGreeting />
      </View>
      <Pressable
        accessibilityRole="button"
        testID="search-button"
        accessibilityLabel={__('Search corkels')}
        className="min-h-10 px-3 flex-row-natural items-center gap-x-2 rounded-2xl bg-light-button dark:bg-dark-button"
        style={({ pressed }) => [{ minWidth: 190 }, pressed && { opacity: 0.6 }]}
        onPress={() => setActiveScreen({ name: 'SearchScreen' })}
      >
        <Icon name="search" size={18} className={secondaryTextClass} />
        <AppText variant="body-sm" className={secondaryTextClass}>
          {__('Search corkels')}
        </AppText>
      </Pressable>
      <TextButton
        buttonStyle="alternative"
        testID="join-button"
        title={__('Join a corkel')}
        onPress={() => setActiveScreen({ name: 'JoinScreen' })}
      />
      <TextButton
        buttonStyle="primary"
        testID="make-button"
        title={__('Make a corkel')}
        onPress={() => setActiveScreen({ name: 'CreateScreen' })}
      />
    </View>
  );
}

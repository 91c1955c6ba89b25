import { useBottomTabBarHeight } from '@react-navigation/bottom-tabs';
import { useState } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { KeyboardAvoidingView } from '@/platform/keyboard';
import { SafeAreaView } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { SearchContent } from '../join/SearchContent';

export function SearchScreen() {
  const { __ } = useTranslation();
  const tailwind = useTailwind();
  const tabBarHeight = useBottomTabBarHeight();
  const [isHeadingShown, setIsHeadingShown] = useState(false);

  return (
    <SafeAreaView edges={['top']} className="flex-1" style={{ paddingBottom: tabBarHeight }}>
      {isHeadingShown && (
        <AppText variant="heading-1" accessibilityRole="header" className="px-6 pt-10">
          {__('Search')}
        </AppText>
      )}
      <KeyboardAvoidingView style={tailwind('flex-1 mt-5')}>
        <SearchContent
          trailingVisible={!isHeadingShown}
          onPressCancel={() => setIsHeadingShown(true)}
          onFocus={() => setIsHeadingShown(false)}
        />
      </KeyboardAvoidingView>
    </SafeAreaView>
  );
}

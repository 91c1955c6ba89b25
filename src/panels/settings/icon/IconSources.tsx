import { type ReactElement, type ReactNode, useRef, useState } from 'react';
import { type LayoutRectangle, ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '@/i18n/IntlProvider';
import { KeyboardAvoidingArea } from '@/ui/KeyboardAvoidingArea';
import { useIsMotionReduced } from '@/ui/motion/useAnimationDuration';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { usePreservedState } from '../preservedState';
import { TabHeader } from '../tabs/TabHeader';

type IconSourcesProps = {
  /** The list of emojis scrolls on its own, so it needs a fixed height. */
  renderEmojis: (height: number) => ReactElement;
  /** The buttons for custom pictures, shown below the emojis. */
  children: ReactNode;
};

export function IconSources({ renderEmojis, children }: IconSourcesProps) {
  const { __ } = useTranslation();
  const isMotionReduced = useIsMotionReduced();
  const { bottom } = useSafeAreaInsets();
  const [selectedTabIndex, setSelectedTabIndex] = usePreservedState('icon.tab', 0);
  const [size, setSize] = useState<Pick<LayoutRectangle, 'width' | 'height'>>();
  const list = useRef<ScrollView>(null);
  const customTop = useRef(0);

  return (
    <KeyboardAvoidingArea>
      <View className="border-b border-line-dark dark:border-line-light">
        <TabHeader
          sections={[{ title: __('Emojis') }, { title: __('Custom') }]}
          selectedTabIndex={selectedTabIndex}
          onSelectTab={(index) => {
            setSelectedTabIndex(index);
            list.current?.scrollTo({ y: index && customTop.current, animated: !isMotionReduced });
          }}
          tabStyle={size && { width: size.width / 2 }}
        />
      </View>
      <ScrollView
        ref={list}
        bounces={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingBottom: bottom }}
        onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
      >
        <Title text={__('Emojis')} />
        {size && renderEmojis(getEmojisHeight(size.height))}
        <View onLayout={({ nativeEvent }) => (customTop.current = nativeEvent.layout.y)}>
          <Title text={__('Custom')} />
          <View className="px-4" style={{ minHeight: customHeight }}>
            {children}
          </View>
        </View>
      </ScrollView>
    </KeyboardAvoidingArea>
  );
}

const customHeight = 200;

/** Leaves room for the buttons below the emojis, unless the screen is too short, for example in landscape. */
const getEmojisHeight = (height: number) => Math.max(250, height - customHeight);

const Title = ({ text }: { text: string }) => (
  <AppText
    variant="body-sm"
    accessibilityRole="header"
    className={[secondaryTextClass, 'px-4 py-2']}
  >
    {text}
  </AppText>
);

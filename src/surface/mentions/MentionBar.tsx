import type { ComponentProps } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { colorPair } from '@/ui/buttons/buttonColors';
import { QuarnelButton } from '@/ui/buttons/QuarnelButton';
import { avatarSource } from '@/ui/images/Avatar';
import { ProcessedExpoImage } from '@/ui/images/ProcessedExpoImage';
import { Skeleton, SkeletonContainer } from '@/ui/loading/Skeleton';
import { ScrollView, View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { useThemeMatcher } from '@/ui/theme/useTheme';
import type { MentionSuggestion } from '../responses/mentionSuggestions';

type MentionBarProps = Pick<
  ComponentProps<typeof ScrollView>,
  'className' | 'contentContainerClassName' | 'style' | 'contentContainerStyle'
> & {
  isLoading: boolean;
  /** Undefined while the user isn't typing a name. */
  items?: readonly MentionSuggestion[];
  onPressItem: (suggestion: MentionSuggestion) => void;
};

/** Suggests users to mention while the user types a name. */
export function MentionBar({
  isLoading,
  items,
  onPressItem,
  className,
  contentContainerClassName,
  style,
  contentContainerStyle,
}: MentionBarProps) {
  const { __ } = useTranslation();

  function renderContent() {
    if (isLoading) return <MentionLoadingContent />;
    if (items?.length === 0) {
      return (
        <AppText variant="body-sm" className={secondaryTextClass}>
          {__('No collaborators to mention')}
        </AppText>
      );
    }
    return items?.map((suggestion) => (
      <MentionTag
        key={suggestion.attributes.id}
        source={avatarSource(suggestion.attributes.avatar)}
        title={suggestion.attributes.displayName}
        onPress={() => onPressItem(suggestion)}
      />
    ));
  }

  // Scroll views always start at the left, so this one is mirrored in right-to-left languages, and its content is
  // mirrored back.
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="always"
      className={['min-h-12 flex-grow-0 flex-shrink-0 flip-natural', className]}
      style={style}
    >
      <View
        className={['flex-row-natural items-center gap-2 flip-natural', contentContainerClassName]}
        style={contentContainerStyle}
      >
        {renderContent()}
      </View>
    </ScrollView>
  );
}

type MentionTagProps = {
  source: ComponentProps<typeof ProcessedExpoImage>['source'];
  title: string;
  onPress: () => void;
};

const tagClass = 'flex-row-natural items-center gap-2 min-h-8 ps-1.5 pe-3 rounded-full';
const pictureClass = 'w-5 h-5 rounded-full';

const tagStyle = {
  backgroundColor: {
    normal: colorPair('light-button', 'dark-button', 'dark-button-raised'),
    pressed: colorPair('light-button-hover', 'dark-button-hover'),
  },
};

export const MentionTag = ({ source, title, onPress }: MentionTagProps) => (
  <QuarnelButton
    accessibilityLabel={title}
    buttonStyle={tagStyle}
    className={[tagClass, 'max-w-[240px]']}
    onPress={onPress}
  >
    <ProcessedExpoImage source={source} className={pictureClass} />
    <AppText variant="body-sm" numberOfLines={1} className="flex-shrink">
      {title}
    </AppText>
  </QuarnelButton>
);

export function MentionLoadingContent() {
  const tailwind = useTailwind();
  const { matchThemeColor } = useThemeMatcher();
  const colors = [
    matchThemeColor('gray-100', 'gray-700'),
    matchThemeColor('gray-200', 'gray-600'),
  ] as const;

  return (
    <SkeletonContainer style={tailwind('flex-row-natural gap-2')}>
      {(progress) =>
        Array.from({ length: 5 }, (_, index) => (
          <View key={index} className={tagClass}>
            <Skeleton colors={colors} progress={progress} style={tailwind(pictureClass)} />
            <Skeleton colors={colors} progress={progress} style={tailwind('w-16 h-3 rounded-lg')} />
          </View>
        ))
      }
    </SkeletonContainer>
  );
}

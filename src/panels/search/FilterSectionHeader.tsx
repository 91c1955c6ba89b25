import { useTranslation } from '@/i18n/IntlProvider';
import { keepFocusProps } from '@/platform/keepFocusProps';
import { PlainButton } from '@/ui/buttons/PlainButton';
import { type ClassName, View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import type { TextVariant } from '@/ui/text/textStyles';
import type { PostFilterState } from './postFilters';

type FilterSectionHeaderProps = {
  section: PostFilterState[number];
  onResetFilter: (group: string) => void;
  titleVariant: TextVariant;
  titleClassName?: ClassName;
  buttonVariant: TextVariant;
  className: ClassName;
};

export function FilterSectionHeader({
  section: { group, text, data },
  onResetFilter,
  titleVariant,
  titleClassName,
  buttonVariant,
  className,
}: FilterSectionHeaderProps) {
  const { __ } = useTranslation();
  if (data.length === 0) return null;
  return (
    <View className={['flex-row-natural items-center justify-between gap-3', className]}>
      <AppText
        variant={titleVariant}
        accessibilityRole="header"
        accessibilityHint={__('section')}
        className={['flex-shrink', titleClassName]}
      >
        {text}
      </AppText>
      {data.some(({ isSelected }) => isSelected) && (
        <PlainButton
          {...keepFocusProps}
          testID={`reset-${group}-button`}
          title={__('Reset')}
          titleVariant={buttonVariant}
          accessibilityLabel={__('Reset section')}
          onPress={() => onResetFilter(group)}
        />
      )}
    </View>
  );
}

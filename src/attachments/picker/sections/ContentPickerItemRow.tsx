import { AppText, Icon, QuarnelButton, secondaryTextClass, View } from '@/ui';
import type { ClassName } from '@/ui/primitives';
import type { ContentPickerItem, ContentPickerSectionType } from './contentPickerSection';
import { useItemButtonStyle } from './useContentPickerButtonColors';

type ContentPickerItemRowProps = {
  item: ContentPickerItem;
  sectionType: ContentPickerSectionType;
  className?: ClassName;
  onPress: () => void;
};

export function ContentPickerItemRow({
  item,
  sectionType,
  className,
  onPress,
}: ContentPickerItemRowProps) {
  const { buttonStyle, iconColor } = useItemButtonStyle(sectionType);
  return (
    <QuarnelButton
      buttonStyle={buttonStyle}
      className={['min-h-12 flex-row-natural items-center gap-x-4 px-4 py-2', className]}
      onPress={onPress}
    >
      {({ color }) => (
        <>
          <Icon name={item.icon} size={24} color={iconColor} />
          {/* Let the subtitle wrap below the title if the text is large. */}
          <View className="flex-1 flex-row-natural flex-wrap items-center justify-between gap-x-4">
            <AppText variant="body-copy" style={{ color }}>
              {item.title}
            </AppText>
            {item.subtitle && (
              <AppText variant="body-sm" numberOfLines={1} className={secondaryTextClass}>
                {item.subtitle}
              </AppText>
            )}
          </View>
        </>
      )}
    </QuarnelButton>
  );
}

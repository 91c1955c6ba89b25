import { AppText, HexagonView, Icon, QuarnelButton } from '@/ui';
import type { ContentPickerItem, ContentPickerSectionType } from './contentPickerSection';
import { useItemButtonStyle } from './useContentPickerButtonColors';

type ContentPickerGridCellProps = {
  item: ContentPickerItem;
  sectionType: ContentPickerSectionType;
  onPress: () => void;
};

export function ContentPickerGridCell({ item, sectionType, onPress }: ContentPickerGridCellProps) {
  const { buttonStyle, iconColor } = useItemButtonStyle(sectionType);
  return (
    <QuarnelButton
      buttonStyle={buttonStyle}
      className="flex-1 min-h-[56px] flex-row-natural items-center gap-x-3 px-2 py-1 rounded-2xl"
      onPress={onPress}
    >
      {({ color }) => (
        <>
          <HexagonView
            color={iconColor}
            renderContent={() => <Icon name={item.icon} size={24} color="white" />}
            style={{ height: 48 }}
          />
          <AppText variant="body-sm" numberOfLines={2} className="flex-1" style={{ color }}>
            {item.title}
          </AppText>
        </>
      )}
    </QuarnelButton>
  );
}

import { useGetWallItemAccessibilityLabel } from '@/api/boards/useGetWallItemAccessibilityLabel';
import { ListItem } from '@/ui/lists/ListItem';
import { View } from '@/ui/primitives';
import { WallSubtitle } from '@/ui/text/WallSubtitle';

export type ModalHeaderProps = {
  background: { url: string };
  wallTitle: string;
  builderName: string;
  date: string;
};

/** Shows which board a menu or dialog is about. */
export function ModalHeader({ background, wallTitle, builderName, date }: ModalHeaderProps) {
  const getLabel = useGetWallItemAccessibilityLabel();
  return (
    <View className="self-stretch">
      {/* Extend the colour below the header to fill the gaps beside the next view's rounded corners. */}
      <View className="absolute inset-x-0 top-0 -bottom-8 rounded-t-2xl bg-selection-light dark:bg-selection-dark" />
      <View
        accessible
        accessibilityRole="header"
        accessibilityLabel={getLabel({ title: wallTitle, builderName, date })}
        className="min-h-20 justify-center p-4"
      >
        <ListItem
          title={wallTitle}
          titleProps={{ className: 'text-light-text dark:text-dark-text' }}
          Subtitle={<WallSubtitle invertedColor Content={builderName} date={date} />}
          LeadingContent={<ListItem.Image bigCurve source={{ uri: background.url }} />}
          contentContainerClassName="ps-4"
        />
      </View>
    </View>
  );
}

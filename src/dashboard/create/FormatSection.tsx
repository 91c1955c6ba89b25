/*
 * Draws one titled, collapsible group of board formats, with a row for each format. The rows only
 * describe their looks: `FormatPressable` wraps each one and injects the press handler, and the
 * create and preview callbacks pass through here untouched. Whether the group is open is up to the
 * caller, through `isExpanded` and `onExpandedChange`.
 */
import { Fragment } from 'react';
import type { WallLayout } from '@/records/WallLayout';
import { ItemSeparator } from '@/ui/fields/ItemSeparator';
import { ListItem } from '@/ui/lists/ListItem';
import { PressableHighlightListItem } from '@/ui/lists/PressableHighlightListItem';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { AccordionSection } from './AccordionSection';
import { FormatPressable, type FormatActions } from './FormatPressable';

type FormatSectionProps = FormatActions & {
  title: string;
  formats: readonly WallLayout[] | null | undefined;
  isExpanded?: boolean;
  onExpandedChange?: (isExpanded: boolean) => void;
};

/**
 * `actions` collects the three callbacks of `FormatActions`, so a callback added to that type
 * reaches the rows without a change here.
 */
export function FormatSection({
  title,
  formats,
  isExpanded,
  onExpandedChange,
  ...actions
}: FormatSectionProps) {
  const tailwind = useTailwind();
  // Null, undefined and an empty list all end here, so no title appears above an empty group. The
  // hook has to be called before this return, to keep the order of hooks the same in every render.
  if (!formats?.length) return null;

  return (
    <AccordionSection
      title={title}
      isExpanded={isExpanded}
      onExpandedChange={onExpandedChange}
      contentContainerStyle={tailwind('px-1')}
    >
      {formats.map((format, index) => (
        // The `value` alone isn't unique: two formats can have the same one, and differ only in how they group posts.
        <Fragment key={`${format.value} ${format.groupBy}`}>
          {index > 0 && <ItemSeparator className="ms-14 me-2" />}
          <FormatPressable format={format} {...actions}>
            <PressableHighlightListItem
              style={({ pressed }) =>
                pressed && tailwind('bg-light-button-hover dark:bg-dark-button-hover')
              }
              listItemProps={{
                title: format.name,
                LeadingContent: (
                  <ListItem.Image source={{ uri: format.imageUrl }} className="w-9 rounded-lg" />
                ),
                leadingContentClassName: 'me-3',
              }}
            />
          </FormatPressable>
        </Fragment>
      ))}
    </AccordionSection>
  );
}

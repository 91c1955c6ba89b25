import type { ComponentProps } from 'react';
import { PressableOpacity, type PressableOpacityProps } from '../buttons/PressableOpacity';
import { Icon } from '../icons/Icon';
import { ProcessedExpoImage } from '../images/ProcessedExpoImage';
import { Slot, type SlotContent } from '../Slot';
import { AppText } from '../text/AppText';
import { secondaryTextClass } from '../text/secondaryTextClass';
import { ActiveArrow } from './ActiveArrow';

type SideBarListItemProps = Omit<PressableOpacityProps, 'children' | 'className'> & {
  CenterContent: SlotContent;
  title?: string;
  isActive: boolean;
};

/** An item in the narrow sidebar of a tablet's dashboard. An arrow marks the active item. */
export const SideBarListItem = ({
  CenterContent,
  title,
  isActive,
  ...props
}: SideBarListItemProps) => (
  <PressableOpacity
    accessibilityRole="button"
    accessibilityState={{ selected: isActive }}
    {...props}
    className="mx-3 flex-auto items-center justify-center"
  >
    <Slot content={CenterContent} />
    {title && (
      <AppText
        variant={isActive ? 'body-tiny-bold' : 'body-tiny'}
        numberOfLines={2}
        className="mt-2 text-center text-dark-text-100 dark:text-light-text-100"
        // Let long words extend into the margins of the item.
        style={{ marginHorizontal: -9, maxWidth: '133%' }}
      >
        {title}
      </AppText>
    )}
    {isActive && <ActiveArrow />}
  </PressableOpacity>
);

const SideBarIcon = ({ className, ...props }: ComponentProps<typeof Icon>) => (
  <Icon size={20} {...props} className={[secondaryTextClass, className]} />
);

const SideBarImage = ({ className, ...props }: ComponentProps<typeof ProcessedExpoImage>) => (
  <ProcessedExpoImage {...props} className={['w-8 aspect-square rounded-full', className]} />
);

SideBarListItem.Icon = SideBarIcon;
SideBarListItem.Image = SideBarImage;

import { memo, useRef } from 'react';
import { MORE_MENU_MODAL_WIDTH } from '@/core/layout/dashboardLayout';
import { useTranslation } from '@/i18n/IntlProvider';
import type { ModalHandle } from '@/ui/dialogs/withModal';
import { lazyView } from '@/ui/lazyView';
import { GalleryItem } from '@/ui/lists/GalleryItem';
import { PopoverModal } from '@/ui/popovers/PopoverModal';
import { WallSubtitle } from '@/ui/text/WallSubtitle';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import type { ListedBoardActions } from '../actions/CorkelMoreMenuList';
import { type ListedWall, getWallPicture } from './listedWall';

/** Loaded after the first render, because no menu is open before that. */
export const CardMenuList = lazyView(
  () => import('../actions/CorkelMoreMenuList'),
  'CorkelMoreMenuList',
);

/** The props of the menu that all cards share. Its actions apply to the board whose menu was opened last. */
export type MoreMenuProps = ListedBoardActions & { visible: boolean; onDismiss: () => void };

type WallCardProps = {
  wall: ListedWall;
  date: string;
  width: number;
  /** Only set for the card whose menu was opened last. */
  moreMenuProps?: MoreMenuProps;
  onPress?: (wall: ListedWall) => void;
  onPressMore?: (wall: ListedWall) => void;
};

export const WallCard = memo(function WallCard({
  wall,
  date,
  width,
  moreMenuProps,
  onPress,
  onPressMore,
}: WallCardProps) {
  const { style: imageStyle, ...picture } = getWallPicture(wall);
  return (
    <GalleryItem
      accessibilityRole="button"
      title={wall.title}
      {...picture}
      imageStyle={imageStyle}
      Subtitle={<WallSubtitle Content={wall.builder.displayName} date={date} />}
      style={{ width }}
      onPress={() => onPress?.(wall)}
      TrailingContent={
        onPressMore && (
          <CardMenu
            boardTitle={wall.title}
            moreMenuProps={moreMenuProps}
            onPress={() => onPressMore(wall)}
          />
        )
      }
    />
  );
});

type CardMenuProps = { boardTitle: string; moreMenuProps?: MoreMenuProps; onPress: () => void };

function CardMenu({ boardTitle, moreMenuProps, onPress }: CardMenuProps) {
  const { __ } = useTranslation();
  const tailwind = useTailwind();
  const popover = useRef<ModalHandle>(null);

  return (
    <PopoverModal
      ref={popover}
      visible={moreMenuProps?.visible ?? false}
      onDismiss={() => moreMenuProps?.onDismiss()}
      arrangement={{ position: 'trailing', alignment: 'center' }}
      autoFlipX
      autoShiftY
      popoverStyle={{ width: MORE_MENU_MODAL_WIDTH }}
      contentContainerStyle={tailwind('px-2 py-1')}
      PopoverContent={
        <>
          {moreMenuProps && (
            <CardMenuList
              {...moreMenuProps}
              isSmall
              dismissParentModal={() => popover.current?.dismissDialog()}
            />
          )}
        </>
      }
    >
      <GalleryItem.TrailingButton
        accessibilityLabel={__('Show more menu of corkel: %{corkel_title}', {
          corkel_title: boardTitle,
        })}
        onPress={onPress}
      />
    </PopoverModal>
  );
}

/*
 * Shows a card with two ways to open a board, by scanning or by typing a URL, and a second card
 * when the clipboard holds a board's link. The clipboard is looked up while the screen has focus,
 * and the result decides whether the second card is rendered. Scanning and opening the detected
 * board first wait for `onPressItem`, so that a surrounding dialog can close; the URL row calls
 * `showUrlModal` directly.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, type ReactNode } from 'react';
import { useClipboardWall } from '@/api/boards/useClipboardWall';
import { useRootNavigation } from '@/core/navigation/service';
import { useTranslation } from '@/i18n/IntlProvider';
import { openCorkel } from '@/links/openCorkel';
import { onClipboardChange } from '@/platform/clipboard';
import { ItemSeparator } from '@/ui/fields/ItemSeparator';
import type { IconName } from '@/ui/icons/Icon';
import { ListItem } from '@/ui/lists/ListItem';
import { PressableHighlightListItem } from '@/ui/lists/PressableHighlightListItem';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { WallSubtitle } from '@/ui/text/WallSubtitle';
import { useSelectedTextColorStyle } from '@/ui/theme/useTheme';

type JoinCorkelDetailsProps = {
  /**
   * Called before the scanner or a board opens. If this returns a promise, they open only when it has resolved, for
   * example after a dialog has closed.
   */
  onPressItem?: () => unknown;
  /**
   * Called without `onPressItem` before it, so a parent that has to close something first must do
   * that in here.
   */
  showUrlModal: () => void;
};

/** Lets the user open another user's board by QR code, by URL or from the clipboard. */
export function JoinCorkelDetails({ onPressItem, showUrlModal }: JoinCorkelDetailsProps) {
  const { __ } = useTranslation();
  const navigation = useRootNavigation();
  const selectedColorStyle = useSelectedTextColorStyle();
  const { clipboardWall, refetchClipboardWall } = useClipboardWall();

  // Check the clipboard on every visit and whenever it changes, because the user may copy a board's link at any time.
  useFocusEffect(
    useCallback(() => {
      // The first lookup covers a link that was copied before the screen gained focus, for which
      // no change event would arrive.
      void refetchClipboardWall();
      // The returned value serves as the effect's cleanup, which runs when the screen loses focus
      // or unmounts. Without it, each visit would add another listener. The callback is memoised
      // because `useFocusEffect` runs its effect again whenever the function changes.
      return onClipboardChange(() => void refetchClipboardWall());
    }, [refetchClipboardWall]),
  );

  // While the row is pressed, the icon takes the selected text colour so that it matches the
  // highlight. Otherwise the style is `false`, which React Native ignores.
  const icon = (name: IconName, pressed: boolean) => (
    <ListItem.Icon name={name} style={pressed && selectedColorStyle} />
  );

  return (
    <View>
      <Card>
        <PressableHighlightListItem
          listItemProps={{
            title: __('Scan QR Code'),
            // A function instead of an element, because the icon depends on whether the row is
            // pressed. The board's picture further down doesn't, so it is passed as an element.
            LeadingContent: (pressed) => icon('qr', pressed),
            leadingContentClassName: 'mx-3',
          }}
          onPress={async () => {
            // `await` also accepts a plain value or undefined, so the handler works with a
            // synchronous `onPressItem` or none. If the promise rejects, the scanner doesn't open.
            await onPressItem?.();
            navigation.push('ScanScreen', { guest: false });
          }}
        />
        <ItemSeparator className="ms-14 me-2" />
        <PressableHighlightListItem
          testID="enter-url-button"
          listItemProps={{
            title: __('Enter URL'),
            LeadingContent: (pressed) => icon('link', pressed),
            leadingContentClassName: 'mx-3',
          }}
          onPress={showUrlModal}
        />
      </Card>
      {clipboardWall && (
        <>
          <AppText variant="heading-3" accessibilityRole="header" className="mt-8 mb-2 mx-2">
            {__('Detected in clipboard')}
          </AppText>
          <Card>
            <PressableHighlightListItem
              listItemProps={{
                title: clipboardWall.title,
                Subtitle: (
                  <WallSubtitle
                    Content={clipboardWall.builder.displayName ?? ''}
                    date={clipboardWall.updatedAt}
                  />
                ),
                LeadingContent: (
                  <ListItem.Image
                    bigCurve
                    source={{ uri: clipboardWall.background.url }}
                    style={{ backgroundColor: clipboardWall.background.dominantColorAsRgb }}
                  />
                ),
                leadingContentClassName: 'mx-2',
              }}
              onPress={async () => {
                // The same order as for the scanner: the board opens only once the surrounding
                // dialog is done.
                await onPressItem?.();
                await openCorkel({ corkel: clipboardWall });
              }}
            />
          </Card>
        </>
      )}
    </View>
  );
}

const Card = ({ children }: { children: ReactNode }) => (
  <View className="px-1 rounded-2xl bg-light-ui-200 dark:bg-dark-ui-200">{children}</View>
);

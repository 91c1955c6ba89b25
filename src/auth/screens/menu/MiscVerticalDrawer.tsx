/*
 * Shows the content from `useMiscMenu` in a drawer whose visibility belongs to the parent. The
 * hook's state decides whether that content is the entries or the languages, and the header with
 * its back button appears just for the languages.
 */
import { useRef } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { VerticalDrawer, type VerticalDrawerHandle } from '@/ui/drawers/VerticalDrawer';
import { View } from '@/ui/primitives';
import { BackButton } from '../frame/BackButton';
import { useMiscMenu } from './useMiscMenu';

type MiscVerticalDrawerProps = {
  loginDrawerShown: boolean;
  setLoginDrawerShown: (isShown: boolean) => void;
};

/** The "More" menu on phones. Tablets use `MiscPopover`. */
export function MiscVerticalDrawer({
  loginDrawerShown,
  setLoginDrawerShown,
}: MiscVerticalDrawerProps) {
  const { __ } = useTranslation();
  const drawer = useRef<VerticalDrawerHandle>(null);
  // The ref is read when the menu asks to close, not during this render, when the drawer may not
  // have mounted yet.
  const { isChoosingLanguage, showEntries, content } = useMiscMenu(() => drawer.current?.dismiss());

  return (
    <VerticalDrawer
      ref={drawer}
      visible={loginDrawerShown}
      header={
        isChoosingLanguage
          ? {
              LeadingContent: <BackButton onPress={showEntries} />,
              CenterContent: __('Choose language'),
              titleVariant: 'heading-4',
            }
          : undefined
      }
      onDismiss={() => {
        setLoginDrawerShown(false);
        // While this component stays mounted, its choice of view outlives the closing of the
        // drawer. Without this reset, the next opening would start at the languages.
        showEntries();
      }}
    >
      <View className="px-4 pb-2">{content}</View>
    </VerticalDrawer>
  );
}

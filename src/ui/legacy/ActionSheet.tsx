import { type Ref, useImperativeHandle, useRef } from 'react';
import { ScrollView } from 'react-native';
import { ActionModal, type ActionModalHandle, type ActionModalProps } from './ActionModal';

export type ActionSheetHandle = ActionModalHandle & {
  close: () => void;
  closeAnimation: () => void;
};

type ActionSheetProps = Omit<ActionModalProps, 'ref'> & {
  ref?: Ref<ActionSheetHandle>;
  disableScrolling?: boolean;
};

/** An `ActionModal` whose content scrolls. */
export function ActionSheet({
  ref,
  disableScrolling = false,
  children,
  ...props
}: ActionSheetProps) {
  const modal = useRef<ActionModalHandle>(null);
  useImperativeHandle(ref, () => ({
    startAnimation: () => modal.current?.startAnimation(),
    dismissWithAnimation: () => modal.current?.dismissWithAnimation(),
    dismissWithoutAnimation: () => modal.current?.dismissWithoutAnimation(),
    close: () => modal.current?.dismissWithoutAnimation(),
    closeAnimation: () => modal.current?.dismissWithAnimation(),
  }));

  return (
    <ActionModal {...props} ref={modal}>
      <ScrollView
        scrollEventThrottle={16}
        scrollEnabled={!disableScrolling}
        keyboardShouldPersistTaps="handled"
      >
        {children}
      </ScrollView>
    </ActionModal>
  );
}

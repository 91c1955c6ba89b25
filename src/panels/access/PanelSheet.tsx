import type { ReactNode, Ref } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useFormFactor } from '@/core/layout/useLayout';
import { ActionSheet, type ActionSheetHandle } from '@/ui/legacy/ActionSheet';
import { UISize } from '@/ui/legacy/styles';
import { usePanelWidth } from '@/ui/legacy/usePanelWidth';

type PanelSheetProps = {
  ref?: Ref<ActionSheetHandle>;
  /** Called after the sheet has closed. The parent must then unmount it. */
  onDismiss: () => void;
  children: ReactNode;
};

export function PanelSheet({ ref, onDismiss, children }: PanelSheetProps) {
  const { height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const panelWidth = usePanelWidth();
  const isTablet = useFormFactor() === 'tablet';

  return (
    <ActionSheet
      ref={ref}
      rounded
      showAnimationDuration={200}
      width={isTablet ? panelWidth - 16 : panelWidth}
      maxHeight={height - UISize.statusBarHeight - top - 48}
      style={isTablet && styles.box}
      onDismiss={onDismiss}
    >
      {children}
    </ActionSheet>
  );
}

const styles = StyleSheet.create({ box: { borderRadius: 12 } });

import { useLayout } from '@/core/layout/useLayout';
import type { ContentPickerContainerProps } from './contentPicker';
import { ContentPickerGridView } from './ContentPickerGridView';
import { ContentPickerView } from './ContentPickerView';
import { useContentPicker } from './useContentPicker';

/** The panel in which the user picks something to attach, such as a photo, a link or a search result. */
export function ContentPickerContainer({ onDismiss, ...props }: ContentPickerContainerProps) {
  const { visible, onRequestClose, mode = 'normal' } = props;
  const { isMobile } = useLayout();
  const viewProps = { ...useContentPicker(props), visible, onRequestClose, mode };

  return isMobile ? (
    <ContentPickerView {...viewProps} onDismiss={onDismiss} />
  ) : (
    <ContentPickerGridView {...viewProps} />
  );
}

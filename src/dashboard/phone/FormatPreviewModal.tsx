import { useLayout } from '@/core/layout/useLayout';
import { useTranslation } from '@/i18n/IntlProvider';
import { ModalWindow } from '@/ui/dialogs/ModalWindow';
import { Pressable, View } from '@/ui/primitives';
import { ThemedBlurView } from '@/ui/ThemedBlurView';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { AnimatedCreatePreview } from '../create/AnimatedCreatePreview';

type FormatPreviewModalProps = { previewUrl: string | null; onRequestClose: () => void };

/** Shows a large preview of a format while the user presses and holds it. */
export function FormatPreviewModal({ previewUrl, onRequestClose }: FormatPreviewModalProps) {
  const { __ } = useTranslation();
  const { isTablet } = useLayout();
  const tailwind = useTailwind();

  return (
    <ModalWindow visible={Boolean(previewUrl)} animationType="fade" onRequestClose={onRequestClose}>
      <View accessibilityViewIsModal onAccessibilityEscape={onRequestClose} className="flex-1">
        <Pressable
          accessibilityLabel={__('Dismiss modal')}
          className="flex-1 justify-center bg-light-modal dark:bg-dark-modal"
          onPress={onRequestClose}
        >
          <ThemedBlurView style={tailwind('absolute inset-0')} />
          <AnimatedCreatePreview
            previewImageUrl={previewUrl}
            containerStyle={tailwind(isTablet ? 'mx-6' : 'mx-4 my-8')}
          />
        </Pressable>
      </View>
    </ModalWindow>
  );
}

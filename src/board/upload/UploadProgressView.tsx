import { ActivityIndicator, Pressable, StyleSheet } from 'react-native';
import { useStore } from 'zustand';
import { useTranslation } from '@/i18n/IntlProvider';
import { setAccessibilityFocus } from '@/platform/setAccessibilityFocus';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { UIColor } from '@/ui/legacy/styles';
import Text from '@/ui/legacy/Text';
import { View } from '@/ui/primitives';
import type { PageUpload } from './PageUpload';

export function UploadProgressView({ upload }: { upload: PageUpload }) {
  const { __ } = useTranslation();
  const progress = useStore(upload.progress);
  const { close } = upload;
  return (
    <View accessibilityViewIsModal style={styles.layer}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={__('Dismiss')}
        style={StyleSheet.absoluteFill}
        onPress={close}
      />
      <View style={styles.frame}>
        <View className="flex-1 items-center justify-center p-2">
          <Text ref={setAccessibilityFocus} accessibilityRole="header" style={styles.title}>
            {__('Uploading ...')}
          </Text>
          <Text style={styles.detail}>
            {progress === 0 ? __('Preparing ...') : `${percentage(progress)}%`}
          </Text>
          <ActivityIndicator size="small" color="gray" />
        </View>
        <PressableOpacity
          accessibilityRole="button"
          className="min-h-11 items-center justify-center"
          style={styles.button}
          onPress={close}
        >
          <Text style={styles.buttonTitle}>{__('Dismiss')}</Text>
        </PressableOpacity>
      </View>
    </View>
  );
}

const percentage = (progress: number) => Math.round(progress * 10_000) / 100;

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: UIColor.dimOverlay,
  },
  frame: {
    width: 300,
    maxWidth: '100%',
    minHeight: 200,
    borderRadius: 15,
    backgroundColor: UIColor.white,
    boxShadow: '0 1px 3px rgba(0, 0, 0, 0.3)',
  },
  title: { marginTop: 8, color: UIColor.realBlack, fontSize: 24, fontWeight: '700' },
  detail: { marginVertical: 8, color: UIColor.regGray, fontSize: 16 },
  button: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: UIColor.caption },
  buttonTitle: { color: UIColor.tint, fontSize: 18, fontWeight: '700' },
});

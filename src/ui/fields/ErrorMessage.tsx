import { View } from '../primitives';
import { AppText } from '../text/AppText';

/** Stands on a field's lower border and interrupts it; a long one goes on below the field. */
export const ErrorMessage = ({ children }: { children?: string }) =>
  children ? (
    <View className="absolute start-3 end-3 top-full items-end" pointerEvents="none">
      <AppText
        variant="body-xs-bold"
        accessibilityLiveRegion="polite"
        className="text-danger-100 bg-light-ui dark:bg-dark-ui px-1"
        style={{ marginTop: -9 }}
      >
        {children}
      </AppText>
    </View>
  ) : null;

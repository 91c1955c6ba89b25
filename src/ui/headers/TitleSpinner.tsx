import { AppLoadingIndicator } from '../loading/AppLoadingIndicator';
import { View } from '../primitives';

/** Turns beside a large title while what it heads is loading. Its place is kept, and with it the title's width. */
export const TitleSpinner = ({ visible }: { visible: boolean }) => (
  <View className="ms-3 w-6">{visible && <AppLoadingIndicator className="w-full square" />}</View>
);

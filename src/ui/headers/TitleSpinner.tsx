import { AppLoadingIndicator } from '../loading/AppLoadingIndicator';
import { View } from '../primitives';

/** A spinner beside a large title. Its space stays reserved while it is hidden so that the title keeps its width. */
export const TitleSpinner = ({ visible }: { visible: boolean }) => (
  <View className="ms-3 w-6">{visible && <AppLoadingIndicator className="w-full square" />}</View>
);

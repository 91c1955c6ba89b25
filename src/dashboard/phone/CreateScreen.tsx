import { useBottomTabBarHeight, type BottomTabScreenProps } from '@react-navigation/bottom-tabs';
import { useState } from 'react';
import type { DashboardTabParams } from '@/core/navigation/routes';
import { SafeAreaView } from '@/ui/primitives';
import { CreateScreenContent } from '../create/CreateScreenContent';
import { useOpenNewWall } from '../create/useOpenNewWall';
import { FormatPreviewModal } from './FormatPreviewModal';

export function CreateScreen({
  navigation,
}: BottomTabScreenProps<DashboardTabParams, 'CreateScreen'>) {
  const tabBarHeight = useBottomTabBarHeight();
  const openNewWall = useOpenNewWall();
  const [previewUrl, setPreviewUrl] = useState<string | null>(null);
  const closePreview = () => setPreviewUrl(null);

  return (
    <SafeAreaView edges={['top']} className="flex-1" style={{ paddingBottom: tabBarHeight }}>
      <FormatPreviewModal previewUrl={previewUrl} onRequestClose={closePreview} />
      <CreateScreenContent
        onOpenPreview={setPreviewUrl}
        onClosePreview={closePreview}
        onOpenWall={(board) => {
          // Switch to the tab with the user's boards first, so that they return to it from the new board.
          navigation.navigate('CorkelsStack');
          openNewWall(board);
        }}
      />
    </SafeAreaView>
  );
}

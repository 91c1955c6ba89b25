import { useState } from 'react';
import { useLayout } from '@/core/layout/useLayout';
import { Panel } from '@/ui/drawers/Panel';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { AnimatedCreatePreview } from '../create/AnimatedCreatePreview';
import { CreateScreenContent } from '../create/CreateScreenContent';
import { useOpenNewWall } from '../create/useOpenNewWall';
import { sidePanelWidth } from '../sidePanelWidth';

type CreatePanelProps = { visible: boolean; onRequestClose: () => void };

/** Makes a board beside the dashboard, which makes room for the large pictures of the formats. */
export function CreatePanel({ visible, onRequestClose }: CreatePanelProps) {
  const { screenSize } = useLayout();
  const tailwind = useTailwind();
  const openNewWall = useOpenNewWall();
  const [previewUrl, setPreviewUrl] = useState<string | null>(null);

  return (
    <Panel
      visible={visible}
      slideDirection="fromEnd"
      isFullScreen
      isBackgroundBlurred
      expandedWidth={sidePanelWidth(screenSize)}
      safeAreaEdges={['top', 'bottom']}
      backgroundContent={
        <AnimatedCreatePreview
          key={previewUrl}
          previewImageUrl={previewUrl}
          containerStyle={tailwind('mx-6')}
        />
      }
      onRequestClose={onRequestClose}
    >
      <CreateScreenContent
        onOpenPreview={setPreviewUrl}
        onClosePreview={() => setPreviewUrl(null)}
        onClose={onRequestClose}
        onOpenWall={(board) => {
          openNewWall(board);
          onRequestClose();
        }}
      />
    </Panel>
  );
}

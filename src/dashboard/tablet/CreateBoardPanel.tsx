import { useState } from 'react';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { AnimatedCreatePreview } from '../create/AnimatedCreatePreview';
import { CreateScreenContent } from '../create/CreateScreenContent';
import { useOpenNewWall } from '../create/useOpenNewWall';
import { SidePanel } from '../SidePanel';

type CreateBoardPanelProps = { visible: boolean; onRequestClose: () => void };

export function CreateBoardPanel({ visible, onRequestClose }: CreateBoardPanelProps) {
  const tailwind = useTailwind();
  const openNewWall = useOpenNewWall();
  const [previewUrl, setPreviewUrl] = useState<string | null>(null);

  return (
    <SidePanel
      visible={visible}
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
    </SidePanel>
  );
}

/*
 * Shows how far a share to a board has come. Below 100 percent it renders a spinner, the number of
 * posts with the board's name, and the percentage. From 100 percent on, only a check mark is left.
 * It keeps no state, so each change arrives through the props.
 */
import { useTranslation } from '@/i18n/IntlProvider';
import { Icon } from '@/ui/icons/Icon';
import { AppLoadingIndicator } from '@/ui/loading/AppLoadingIndicator';
import { AppText } from '@/ui/text/AppText';
import { ShareStatusLayout } from './ShareStatusLayout';

type ProgressViewProps = { wallName: string; numberOfFiles: number; uploadPercent: number };

export const UploadingView = ({
  wallName,
  numberOfFiles = 1,
  uploadPercent = 0,
}: Partial<ProgressViewProps> & { wallName: string }) => (
  <ShareStatusLayout>
    {uploadPercent < 100 ? (
      <ProgressView
        wallName={wallName}
        numberOfFiles={numberOfFiles}
        uploadPercent={uploadPercent}
      />
    ) : (
      <SuccessView />
    )}
  </ShareStatusLayout>
);

/**
 * The percentage is printed as it comes, without rounding or clamping, so the caller must pass a
 * whole number. With 3 files and the board "Trip", the untranslated text reads "3 post to Trip".
 */
function ProgressView({ wallName, numberOfFiles, uploadPercent }: ProgressViewProps) {
  const { __, n__ } = useTranslation();
  const posts = '%{num_posts} post to %{wall_name}'; // the same text for one post and for several
  return (
    <>
      <AppLoadingIndicator className="text-corkel-pink w-24 aspect-square" />
      <AppText variant="heading-3" accessibilityRole="header" className="text-center">
        {__('Uploading...')}
      </AppText>
      <AppText variant="body-copy" className="text-center">
        {n__(posts, posts, numberOfFiles, { num_posts: numberOfFiles, wall_name: wallName })}
      </AppText>
      <AppText variant="body-copy">{__('%{percent}%', { percent: uploadPercent })}</AppText>
    </>
  );
}

const SuccessView = () => (
  <Icon name="check-circle-filled" size={120} className="text-corkel-pink" />
);

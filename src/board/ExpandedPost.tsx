import { type ComponentProps, useState } from 'react';
import { lazyView } from '@/ui/lazyView';
import { useLoadAhead } from '@/ui/useLoadAhead';

const ExpandedPostModalContainer = lazyView(
  () => import('@/post/view/ExpandedPostModalContainer'),
  'ExpandedPostModalContainer',
);

/** A board opens without the code for single posts, which comes while somebody looks at it. */
export function ExpandedPost(props: ComponentProps<typeof ExpandedPostModalContainer>) {
  const [isNeeded, setIsNeeded] = useState(false);
  if (props.visible && !isNeeded) setIsNeeded(true);
  useLoadAhead(ExpandedPostModalContainer);
  return isNeeded && <ExpandedPostModalContainer {...props} />;
}

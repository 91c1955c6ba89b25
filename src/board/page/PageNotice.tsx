import { useStore } from 'zustand';
import { useTranslation } from '@/i18n/IntlProvider';
import { isNothingFound, type PostSearchStore } from '@/panels/search/useSearchPostsModalPresenter';
import { TextButton } from '@/ui/buttons/TextButton';
import { View } from '@/ui/primitives';
import { alertAccessibilityProps } from '@/ui/status/alertAccessibilityProps';
import { AppText } from '@/ui/text/AppText';

type PageNoticeProps = { text: string; button: { title: string; onPress: () => void } };

/**
 * A message with a button at the bottom of a board's web page. It leaves the rest of the page uncovered, because the
 * user may still be able to read it.
 */
export const PageNotice = ({ text, button }: PageNoticeProps) => (
  <View className="absolute bottom-0 inset-x-0 items-center p-4" pointerEvents="box-none">
    <View
      {...alertAccessibilityProps}
      className="w-full max-w-[420px] p-5 flex-row-natural flex-wrap items-center gap-4 rounded-3xl bg-popover-light dark:bg-popover-dark"
    >
      <AppText variant="body-copy" className="max-w-full">
        {text}
      </AppText>
      <TextButton {...button} className="flex-grow" />
    </View>
  </View>
);

/** Shown when a search matches no posts, because the board would otherwise seem to be empty. */
export function NothingFound({ search }: { search: PostSearchStore }) {
  const { __ } = useTranslation();
  const { resetSearch } = search.getState();
  return (
    useStore(search, isNothingFound) && (
      <PageNotice
        text={__('No results found')}
        button={{ title: __('Reset all'), onPress: resetSearch }}
      />
    )
  );
}

import { useStore } from 'zustand';
import { useTranslation } from '@/i18n/IntlProvider';
import { isNothingFound, type PostSearchStore } from '@/panels/search/useSearchPostsModalPresenter';
import { TextButton } from '@/ui/buttons/TextButton';
import { View } from '@/ui/primitives';
import { spokenAlert } from '@/ui/status/spokenAlert';
import { AppText } from '@/ui/text/AppText';

type PageNoticeProps = { text: string; button: { title: string; onPress: () => void } };

/** Lies at the edge of a board's page: that may be there to read all the same. */
export const PageNotice = ({ text, button }: PageNoticeProps) => (
  <View className="absolute bottom-0 inset-x-0 items-center p-4" pointerEvents="box-none">
    <View
      {...spokenAlert}
      className="w-full max-w-[420px] p-5 flex-row-natural flex-wrap items-center gap-4 rounded-3xl bg-popover-light dark:bg-popover-dark"
    >
      <AppText variant="body-copy" className="max-w-full">
        {text}
      </AppText>
      <TextButton {...button} className="flex-grow" />
    </View>
  </View>
);

/** A board whose posts are all hidden by a search must not pass for an empty one. */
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

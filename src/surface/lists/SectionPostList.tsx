/*
 * Puts a section's header above its list of posts. In a row, the header shares a line with
 * separate slanted buttons for adding a post and for the menu. In a column, the header contains
 * the menu button itself. The props that aren't needed for the header go to `PostList` unchanged.
 */
import { useTranslation } from '@/i18n/IntlProvider';
import { View } from '@/ui/primitives';
import { LIST_PADDING, MAX_WISH_WIDTH } from './cardSizes';
import { PostList, type PostListProps } from './PostList';
import { useMirrorStyle } from './useMirrorStyle';
import { SectionHeader, SkewIconButton } from './SectionHeader';

type SectionPostListProps = PostListProps & {
  title?: string;
  primaryColor?: string | null;
  primaryTextColor?: string | null;
  /**
   * Used only in a row, where the add button is left out if this isn't set.
   */
  onPressAddPost?: () => void;
  onPressMenu: () => void;
};

export function SectionPostList({
  title = '',
  primaryColor,
  primaryTextColor,
  onPressAddPost,
  onPressMenu,
  ...list
}: SectionPostListProps) {
  const { __ } = useTranslation();
  // Read from `list` instead of being destructured in the parameters, so that `{...list}` still
  // passes it on to `PostList`.
  const { isHorizontal } = list;
  const mirrored = useMirrorStyle();
  // Both fallbacks apply only to null and undefined; an empty string would be passed on.
  const color = primaryColor ?? '#fff';
  const textColor = primaryTextColor ?? '#000';
  const header = { title, color, primaryTextColor: textColor, isHorizontal };

  return (
    <>
      {isHorizontal ? (
        <View
          className="flex-row-natural gap-1 max-w-full"
          // Align the header on the left for right-to-left languages, too, because the whole list is mirrored for them.
          style={[{ alignSelf: 'flex-start', minWidth: MAX_WISH_WIDTH }, mirrored]}
        >
          <SectionHeader {...header} style={{ flexGrow: 1, flexShrink: 1 }} />
          {onPressAddPost && (
            <SkewIconButton
              accessibilityLabel={__('Add a post')}
              name="plus_thin"
              color={color}
              iconColor={textColor}
              onPress={onPressAddPost}
            />
          )}
          <SkewIconButton
            accessibilityLabel={__('Open menu')}
            name="dot_3_horizontal"
            color={color}
            iconColor={textColor}
            onPress={onPressMenu}
          />
        </View>
      ) : (
        <SectionHeader
          {...header}
          style={[{ marginHorizontal: LIST_PADDING }, mirrored]}
          onPressMenu={onPressMenu}
        />
      )}
      <PostList {...list} />
    </>
  );
}

import { memo } from 'react';
import { Text, type TextStyle } from 'react-native';
import { scaledTextSize } from '@/platform/device';
import { typeface } from '@/platform/typeface';
import { getColor } from '../theme/palette';
import { AppText, type AppTextProps } from './AppText';
import { readRichText, type TextMark, type TextRun } from './richText';

type InlineHtmlTextProps = Omit<AppTextProps, 'children' | 'variant'> & {
  body: string;
  variant?: AppTextProps['variant'];
  onPressMention?: (username: string) => void;
  onPressUrl?: (url: string) => void;
};

/**
 * The HTML of a post or comment as one text, which wraps and is cut like any other. Drawn again only when a prop
 * changes: a list of comments would read all their HTML at every touch.
 */
export const InlineHtmlText = memo(function InlineHtmlText({
  body,
  variant = 'body-copy',
  onPressMention,
  onPressUrl,
  ...props
}: InlineHtmlTextProps) {
  function pressOf({ mention, hyperlink }: TextRun) {
    if (mention) return onPressMention && (() => onPressMention(mention.mentioneeUsername));
    return hyperlink && onPressUrl ? () => onPressUrl(hyperlink) : undefined;
  }

  const runs = readRichText(body);
  const [only] = runs;
  // Most texts are plain, and a long list of them is drawn faster without a text inside each text.
  if (
    runs.length === 1 &&
    only &&
    only.textStyles.length === 0 &&
    !pressOf(only) &&
    !only.mention
  ) {
    return (
      <AppText {...props} variant={variant}>
        {only.text}
      </AppText>
    );
  }
  return (
    <AppText {...props} variant={variant}>
      {runs.map((run, index) => {
        const onPress = pressOf(run);
        return (
          <Text
            key={index}
            suppressHighlighting={Boolean(run.mention)}
            accessibilityRole={onPress && 'link'}
            style={run.mention ? mentionStyle : styleOf(run.textStyles)}
            onPress={onPress}
          >
            {run.text}
          </Text>
        );
      })}
    </AppText>
  );
});

export const mentionStyle: TextStyle = { textDecorationLine: 'underline' };

// The grounds are light in both schemes, so the text on them is always dark.
const onLightGround = (backgroundColor: string): TextStyle => ({
  backgroundColor,
  color: getColor('dark-text'),
});

/** Later rows win: a text can be bold and italic, but has one face. */
const markStyles: [TextMark, TextStyle][] = [
  ['bold', typeface('Inter-SemiBold')],
  ['italic', typeface('Inter-Italic')],
  ['code', { ...typeface('RobotoMono-Regular'), ...onLightGround('lightgray') }],
  ['highlight', onLightGround('yellow')],
  ['underline', { textDecorationLine: 'underline' }],
  ['strikethrough', { textDecorationLine: 'line-through' }],
  ['subscript', { fontSize: scaledTextSize(10), bottom: -4 }],
  ['superscript', { fontSize: scaledTextSize(10), top: -4 }],
];

function styleOf(marks: readonly TextMark[]): TextStyle | undefined {
  if (marks.length === 0) return undefined;
  const styles = markStyles.filter(([mark]) => marks.includes(mark)).map(([, style]) => style);
  const isStruckAndUnderlined = marks.includes('underline') && marks.includes('strikethrough');
  return Object.assign(
    {},
    ...styles,
    isStruckAndUnderlined && { textDecorationLine: 'underline line-through' },
  );
}

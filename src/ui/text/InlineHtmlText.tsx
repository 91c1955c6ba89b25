import { memo } from 'react';
import { Text, type TextStyle } from 'react-native';
import { scaledTextSize } from '@/platform/device';
import { getFontStyle } from '@/platform/getFontStyle';
import { getColor } from '../theme/palette';
import { AppText, type AppTextProps } from './AppText';
import { findLinks } from './findLinks';
import { parseRichText, type TextMark, type TextRun } from './richText';

type InlineHtmlTextProps = Omit<AppTextProps, 'children' | 'variant'> & {
  body: string;
  variant?: AppTextProps['variant'];
  onPressMention?: (username: string) => void;
  /** If set, web addresses that the writer has typed as plain text are links, too. */
  onPressUrl?: (url: string) => void;
};

/**
 * Renders the HTML of a post or comment as a single text, which can wrap and be truncated like any other. Memoized so
 * that a list of comments doesn't parse all its HTML again each time it re-renders.
 */
export const InlineHtmlText = memo(function InlineHtmlText({
  body,
  variant = 'body-copy',
  onPressMention,
  onPressUrl,
  ...props
}: InlineHtmlTextProps) {
  function getPressHandler({ mention, hyperlink }: TextRun) {
    if (mention) return onPressMention && (() => onPressMention(mention.mentioneeUsername));
    return hyperlink && onPressUrl ? () => onPressUrl(hyperlink) : undefined;
  }

  const runs = onPressUrl ? parseRichText(body).flatMap(addLinks) : parseRichText(body);
  // Render plain text without nested components. Most texts are plain, and long lists of them render faster this way.
  if (runs.every(({ textStyles, mention }) => textStyles.length === 0 && !mention)) {
    return (
      <AppText {...props} variant={variant}>
        {runs.map(({ text }) => text).join('')}
      </AppText>
    );
  }
  return (
    <AppText {...props} variant={variant}>
      {runs.map((run, index) => {
        const onPress = getPressHandler(run);
        return (
          <Text
            key={index}
            suppressHighlighting={Boolean(run.mention)}
            accessibilityRole={onPress && 'link'}
            style={run.mention ? mentionStyle : getMarkStyle(run.textStyles)}
            onPress={onPress}
          >
            {run.text}
          </Text>
        );
      })}
    </AppText>
  );
});

/**
 * Turns typed web addresses into links if they start with "https://" or "www.". Others are often two sentences without a
 * space in between, as in "I like it.it is fun".
 */
function addLinks(run: TextRun): TextRun[] {
  if (run.hyperlink || run.mention) return [run];
  return findLinks(run.text, { url: true }).map(({ text, href }) =>
    href && /^(https?:|www\.)/i.test(text)
      ? { ...run, text, hyperlink: href, textStyles: [...run.textStyles, 'underline'] }
      : { ...run, text },
  );
}

export const mentionStyle: TextStyle = { textDecorationLine: 'underline' };

// These backgrounds are light in both colour schemes, so the text on them is always dark.
const lightBackground = (backgroundColor: string): TextStyle => ({
  backgroundColor,
  color: getColor('dark-text'),
});

/** Later entries override earlier ones: text that is both bold and italic gets the italic font. */
const markStyles: [TextMark, TextStyle][] = [
  ['bold', getFontStyle('Inter-SemiBold')],
  ['italic', getFontStyle('Inter-Italic')],
  ['code', { ...getFontStyle('RobotoMono-Regular'), ...lightBackground('lightgray') }],
  ['highlight', lightBackground('yellow')],
  ['underline', { textDecorationLine: 'underline' }],
  ['strikethrough', { textDecorationLine: 'line-through' }],
  ['subscript', { fontSize: scaledTextSize(10), bottom: -4 }],
  ['superscript', { fontSize: scaledTextSize(10), top: -4 }],
];

function getMarkStyle(marks: readonly TextMark[]): TextStyle | undefined {
  if (marks.length === 0) return undefined;
  const styles = markStyles.filter(([mark]) => marks.includes(mark)).map(([, style]) => style);
  const isStruckAndUnderlined = marks.includes('underline') && marks.includes('strikethrough');
  return Object.assign(
    {},
    ...styles,
    isStruckAndUnderlined && { textDecorationLine: 'underline line-through' },
  );
}

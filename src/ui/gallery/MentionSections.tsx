/*
 * Shows rich text in two directions: HTML rendered as text, and an input that edits text with
 * mentions and reports its value as markup. The same sample person is used for the rendered
 * mention, the input's starting value and the suggestion. Below each input its raw value is
 * printed, so the effect of typing or inserting a mention on the markup can be seen directly.
 */
import { useRef, useState } from 'react';
import { TextButton } from '../buttons/TextButton';
import { MentionInput, type MentionInputHandle } from '../mentions/MentionInput';
import { parseMentionValue } from '../mentions/mentionValue';
import { View } from '../primitives';
import { AppText } from '../text/AppText';
import { InlineHtmlText } from '../text/InlineHtmlText';
import { mentionToHtml } from '../text/richText';
import { Section } from './Section';

/**
 * Has the form that both `mentionToHtml` and `onPressSuggestion` take, so one object serves for
 * writing a mention and for suggesting one.
 */
const ann = {
  mentioneeId: 'h1',
  mentioneeUsername: 'ann',
  mentioneeDisplayName: 'Ann Example',
  mentionType: 'user',
  mentionerId: 'h2',
};

/**
 * Inline marks only, including a nested pair, joined into one line of text.
 */
const marks = [
  '<strong>bold</strong>, <em>italic</em>, <u>underlined</u>, <del>struck</del>, <u><del>both</del></u>',
  '<mark>highlighted</mark>, H<sub>2</sub>O, x<sup>2</sup>, <code>code</code>',
  '<a href="https://corkel.test">linked</a>',
].join(', ');
/**
 * Block elements: a nested list, a quotation and preformatted text. It is rendered both in full
 * and cut to two lines.
 */
const lists = [
  `<p>For ${mentionToHtml(ann)}:</p><ol><li>Ink</li><li>Pens<ul><li>red</li></ul></li></ol>`,
  '<blockquote>To be, or not to be</blockquote><pre>let x = 1;</pre><p>The end.</p>',
].join('');

export const MentionSections = () => (
  <>
    <Section title="InlineHtmlText">
      <InlineHtmlText body={marks} onPressUrl={() => {}} />
      <InlineHtmlText body={lists} variant="body-sm" onPressMention={() => {}} />
      <InlineHtmlText body={lists} variant="body-sm" numberOfLines={2} ellipsizeMode="tail" />
    </Section>
    <Section title="MentionInput">
      <Comment label="Comment, one line" />
      <Comment label="Comment" multiline />
    </Section>
  </>
);

/**
 * An input with its own value, selection and query, so the one-line and multiline examples don't
 * affect each other.
 */
function Comment({ label, multiline }: { label: string; multiline?: boolean }) {
  // Needed because a suggestion is inserted by calling the input's method, not by changing a prop.
  const input = useRef<MentionInputHandle>(null);
  // The markup is what is stored. It starts with text before and after a mention and ends in a
  // `<b>` that is never closed.
  const [value, setValue] = useState(`Ask ${mentionToHtml(ann)} about <b>it`);
  // Kept here because the input takes it as a prop, and inserting a suggestion needs to know where
  // the caret is.
  const [selection, setSelection] = useState({ start: 0, end: 0 });
  // Undefined hides the suggestion button. The check is against undefined and not for truthiness,
  // so an empty query still shows it.
  const [query, setQuery] = useState<string>();
  // Derived from `value` on each render and not stored, so the parts and the plain text can't get
  // out of step with the markup.
  const { parts, plainText } = parseMentionValue(value);

  return (
    <View className="w-full max-w-[358px] gap-2">
      <MentionInput
        ref={input}
        parts={parts}
        plainText={plainText}
        selection={selection}
        onChange={setValue}
        onSelectionChange={({ nativeEvent }) => setSelection(nativeEvent.selection)}
        onSendMentionQuery={setQuery}
        multiline={multiline}
        placeholder="Add comment"
        accessibilityLabel={label}
        containerStyle={{ borderWidth: 2, borderColor: 'gray', borderRadius: 12, padding: 8 }}
      />
      <AppText variant="code-sm">{value}</AppText>
      {query !== undefined && (
        <TextButton
          title={`Mention Ann for "${query}"`}
          scale="sm"
          onPress={() => input.current?.onPressSuggestion({ suggestion: ann, parts, selection })}
        />
      )}
    </View>
  );
}

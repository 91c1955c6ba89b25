import type { TextProps } from 'react-native';
import Text from '@/ui/legacy/Text';

/** Splits text into plain and bold parts. In "a **b** c", only "b" is bold. */
export function extractMarkdownText(text: string): { text: string; isBold: boolean }[] {
  const runs = [];
  let isBold = false;
  for (const piece of text.split('*')) {
    if (piece) runs.push({ text: piece, isBold });
    else isBold = !isBold; // An empty piece means two asterisks in a row, or one at the start.
  }
  return runs;
}

export const Markdown = ({ children, style }: { children: string; style?: TextProps['style'] }) => (
  <Text style={style}>
    {extractMarkdownText(children).map(({ text, isBold }, index) => (
      <Text key={index} style={isBold && { fontWeight: 'bold' }}>
        {text}
      </Text>
    ))}
  </Text>
);

import type { ComponentPropsWithRef } from 'react';
import { Text as PlainText } from 'react-native';
import { useTailwind } from '../theme/TailwindContainer';

/** The text of the older screens. Ignores the device's text size, because larger text wouldn't fit in their rows. */
const Text = ({ style, ...props }: ComponentPropsWithRef<typeof PlainText>) => (
  <PlainText
    allowFontScaling={false}
    style={[{ fontFamily: 'Inter' }, useTailwind()('text-start'), style]}
    {...props}
  />
);

export default Text;

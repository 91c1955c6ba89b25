import type { ComponentPropsWithRef } from 'react';
import { Text as PlainText } from 'react-native';
import { useTailwind } from '../theme/TailwindContainer';

/** The older screens' text: one family, and no larger for a raised text size, which their fixed rows could not hold. */
const Text = ({ style, ...props }: ComponentPropsWithRef<typeof PlainText>) => (
  <PlainText
    allowFontScaling={false}
    style={[{ fontFamily: 'Inter' }, useTailwind()('text-start'), style]}
    {...props}
  />
);

export default Text;

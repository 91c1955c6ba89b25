import { Text as PlainText, type TextProps } from 'react-native';
import { useTailwind } from '../theme/TailwindContainer';

/** The older screens' text: one family, and no larger for a raised text size, which their fixed rows could not hold. */
const Text = ({ style, ...props }: TextProps) => (
  <PlainText
    allowFontScaling={false}
    style={[{ fontFamily: 'Inter' }, useTailwind()('text-start'), style]}
    {...props}
  />
);

export default Text;

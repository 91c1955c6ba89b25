import { Component, type ComponentProps } from 'react';
import { Animated, Text } from 'react-native';
import { layerStyles, type ClassName } from '../primitives';
import { useTailwind } from '../theme/TailwindContainer';

type GlyphProps<Name> = Omit<ComponentProps<typeof Text>, 'children'> & {
  name: Name;
  size?: number;
  color?: string;
};

/**
 * The components that draw one icon font. A name that the font lacks draws nothing: some names come from the
 * board's page, which may be newer than the app.
 */
export function iconComponents<Name extends string>(
  fontFamily: string,
  codes: Readonly<Record<Name, number>>,
) {
  function Glyph({ name, size = 24, color, style, ...props }: GlyphProps<Name>) {
    const code: unknown = codes[name];
    return (
      <Text
        allowFontScaling={false}
        // The character itself means nothing, and some glyphs lie on one that would be read out.
        aria-hidden={props.accessibilityLabel === undefined}
        {...props}
        style={[
          { fontSize: size, lineHeight: size, color, userSelect: 'none' },
          style,
          { fontFamily, fontWeight: 'normal', fontStyle: 'normal' },
        ]}
      >
        {typeof code === 'number' && String.fromCodePoint(code)}
      </Text>
    );
  }

  function Icon({ className, style, ...props }: GlyphProps<Name> & { className?: ClassName }) {
    const tailwind = useTailwind();
    const classes = [!props.color && 'text-dark-text dark:text-light-text', className];
    return <Glyph {...props} style={[layerStyles(tailwind, classes), style]} />;
  }

  // Animated would write the size and colour straight into the text, which knows them only as style. A class
  // gives it nothing to write to, so it draws the glyph again.
  class AnimatedIconView extends Component<GlyphProps<Name>> {
    render() {
      return <Glyph {...this.props} />;
    }
  }

  return {
    Glyph,
    Icon,
    AnimatedIcon: Animated.createAnimatedComponent(AnimatedIconView),
  };
}

import { Component, type ComponentProps } from 'react';
import { Animated, Text } from 'react-native';
import { resolveClassName, type ClassName } from '../primitives';
import { useTailwind } from '../theme/TailwindContainer';

type GlyphProps<Name> = Omit<ComponentProps<typeof Text>, 'children'> & {
  name: Name;
  size?: number;
  color?: string;
};

/**
 * Creates the components for an icon font. An unknown icon name renders nothing, because some names come from the
 * board's page, which may be newer than the app.
 */
export function createIconComponents<Name extends string>(
  fontFamily: string,
  codes: Readonly<Record<Name, number>>,
) {
  function Glyph({ name, size = 24, color, style, ...props }: GlyphProps<Name>) {
    const code: unknown = codes[name];
    return (
      <Text
        allowFontScaling={false}
        // Hide the icon from screen readers, because some icons use an ordinary character, such as "@", that would be
        // read out.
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
    return <Glyph {...props} style={[resolveClassName(tailwind, classes), style]} />;
  }

  // Use a class component here, because `Animated` re-renders it for each new value. With a function component,
  // `Animated` would set `size` and `color` directly on the native text, which supports them only as styles.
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

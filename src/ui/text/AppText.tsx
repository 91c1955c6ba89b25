import type { ComponentProps, ComponentPropsWithRef, ComponentType } from 'react';
import { Animated, Text, type StyleProp } from 'react-native';
import { resolveClassName, type ClassName } from '../primitives';
import { useTailwind, useTailwindEnvironment } from '../theme/TailwindContainer';
import { getTextStyle, getFittingStyle, type TextVariant } from './textStyles';

type KitTextProps<Props> = Props & { variant: TextVariant; className?: ClassName };

/** Creates a text component whose `variant` sets the font and size. The default colour follows the colour scheme. */
export function withTextVariant<
  Props extends { style?: StyleProp<any>; numberOfLines?: any; children?: unknown },
>(Component: ComponentType<Props>) {
  return function KitText({ variant, className, ...props }: KitTextProps<Props>) {
    // `min-w-0` makes browsers break a word that is longer than its line, as iOS and Android do.
    const classes = ['text-dark-text dark:text-light-text text-start min-w-0', className];
    const classStyle = resolveClassName(useTailwind(), classes);
    const environment = useTailwindEnvironment();
    const textStyle = getTextStyle(variant);
    // Allow more lines for larger text: at twice the size, text that filled one line needs two.
    const numberOfLines =
      props.numberOfLines && Math.round(props.numberOfLines * environment.textScale);
    // Don't shrink the text of a single line, because it is truncated instead.
    const fittingStyle =
      numberOfLines === 1 ? undefined : getFittingStyle(textStyle, props.children, environment);
    return (
      <Component
        {...(props as unknown as Props)}
        numberOfLines={numberOfLines}
        style={[classStyle, textStyle, fittingStyle, props.style]}
      />
    );
  };
}

export type AppTextProps = KitTextProps<ComponentPropsWithRef<typeof Text>>;

export const AppText = withTextVariant<ComponentPropsWithRef<typeof Text>>(Text);

export const AnimatedAppText = withTextVariant<ComponentProps<typeof Animated.Text>>(Animated.Text);

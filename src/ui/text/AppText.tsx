import type { ComponentProps, ComponentPropsWithRef, ComponentType } from 'react';
import { Animated, Text, type StyleProp } from 'react-native';
import { layerStyles, type ClassName } from '../primitives';
import { useTailwind, useTailwindEnvironment } from '../theme/TailwindContainer';
import { getTextStyle, unbroken, type TextVariant } from './textStyles';

type KitTextProps<Props> = Props & { variant: TextVariant; className?: ClassName };

/** A text component that takes its sizes from the type scale and its colour from the scheme. */
export function withTextVariant<
  Props extends { style?: StyleProp<any>; numberOfLines?: any; children?: unknown },
>(Component: ComponentType<Props>) {
  return function KitText({ variant, className, ...props }: KitTextProps<Props>) {
    // Without a least width a browser, too, breaks a word that is longer than its line.
    const classes = ['text-dark-text dark:text-light-text text-start min-w-0', className];
    const classStyle = layerStyles(useTailwind(), classes);
    const environment = useTailwindEnvironment();
    const textStyle = getTextStyle(variant);
    // Words that fill one line need two at twice the size.
    const numberOfLines =
      props.numberOfLines && Math.round(props.numberOfLines * environment.textScale);
    // A single line ends where the room does, and breaks no word.
    const fittingStyle =
      numberOfLines === 1 ? undefined : unbroken(textStyle, props.children, environment);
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

/** For a style that the toolkit's own animations drive. */
export const AnimatedAppText = withTextVariant<ComponentProps<typeof Animated.Text>>(Animated.Text);

import type { ComponentProps, ComponentType } from 'react';
import {
  Image as PlainImage,
  Pressable as PlainPressable,
  ScrollView as PlainScrollView,
  Text as PlainText,
  View as PlainView,
  type StyleProp,
} from 'react-native';
import { SafeAreaView as PlainSafeAreaView } from 'react-native-safe-area-context';
import { useTailwind } from './theme/TailwindContainer';

// The toolkit's views with a class string beside their `style`, which is laid over it. Classes set each side
// by itself, so a style that overrides one names the side as well: `paddingTop`, not `padding`.

type WithClassName<Props> = Props & { className?: string };

function withClassName<Props extends { style?: StyleProp<unknown> }>(
  Component: ComponentType<Props>,
) {
  return function ClassNameView({ className, ...props }: WithClassName<Props>) {
    const tailwind = useTailwind();
    return <Component {...(props as Props)} style={[tailwind(className), props.style]} />;
  };
}

export const View = withClassName<ComponentProps<typeof PlainView>>(PlainView);
export const Text = withClassName<ComponentProps<typeof PlainText>>(PlainText);
export const Image = withClassName<ComponentProps<typeof PlainImage>>(PlainImage);
export const SafeAreaView =
  withClassName<ComponentProps<typeof PlainSafeAreaView>>(PlainSafeAreaView);

export type ScrollViewProps = WithClassName<ComponentProps<typeof PlainScrollView>> & {
  contentContainerClassName?: string;
};

export function ScrollView({
  className,
  contentContainerClassName,
  style,
  contentContainerStyle,
  ...props
}: ScrollViewProps) {
  const tailwind = useTailwind();
  return (
    <PlainScrollView
      {...props}
      style={[tailwind(className), style]}
      contentContainerStyle={[tailwind(contentContainerClassName), contentContainerStyle]}
    />
  );
}

export type PressableProps = WithClassName<ComponentProps<typeof PlainPressable>>;

export function Pressable({ className, style, ...props }: PressableProps) {
  const classStyle = useTailwind()(className);
  return (
    <PlainPressable
      {...props}
      style={
        typeof style === 'function' ? (state) => [classStyle, style(state)] : [classStyle, style]
      }
    />
  );
}

import type { ComponentType, ReactElement } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { isReactElement } from '@/core/isReactElement';
import { type ClassName, View } from './primitives';

export type SlotContent = ReactElement | ComponentType;

export function Slot({ content: Content }: { content?: SlotContent }) {
  if (!Content) return null;
  return isReactElement(Content) ? Content : <Content />;
}

type SideContentProps = {
  content?: SlotContent;
  className?: ClassName;
  style?: StyleProp<ViewStyle>;
};

export const SideContent = ({ content, className, style }: SideContentProps) =>
  content && (
    <View className={['items-center justify-center', className]} style={style}>
      <Slot content={content} />
    </View>
  );

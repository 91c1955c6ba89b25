import type { ComponentProps } from 'react';
import type { AccessibilityProps, StyleProp, ViewStyle } from 'react-native';
import { Icon } from '../icons/Icon';
import { ProcessedExpoImage } from '../images/ProcessedExpoImage';
import { getAriaStates, View, type ClassName } from '../primitives';
import { SideContent, type SlotContent } from '../Slot';
import type { AppTextProps } from '../text/AppText';
import { secondaryTextClass } from '../text/secondaryTextClass';
import { TextSlot, type TextSlotContent } from './TextSlot';

export type ListItemProps = {
  title?: string;
  /** Used instead of `title`. */
  Title?: TextSlotContent;
  titleProps?: Partial<AppTextProps>;
  Subtitle?: TextSlotContent;
  LeadingContent?: SlotContent;
  TrailingContent?: SlotContent;
  className?: ClassName;
  style?: StyleProp<ViewStyle>;
  contentContainerClassName?: ClassName;
  contentContainerStyle?: StyleProp<ViewStyle>;
  /**
   * Accessibility props for the text alone. Set them if the row contains buttons so that screen readers read the text
   * and the buttons separately.
   */
  contentContainerAccessibility?: AccessibilityProps;
  leadingContentClassName?: ClassName;
  leadingContentContainerStyle?: StyleProp<ViewStyle>;
  trailingContentClassName?: ClassName;
  trailingContentContainerStyle?: StyleProp<ViewStyle>;
};

export const ListItem = ({
  title,
  Title = title,
  titleProps,
  Subtitle,
  LeadingContent,
  TrailingContent,
  className,
  style,
  contentContainerClassName,
  contentContainerStyle,
  contentContainerAccessibility = {},
  leadingContentClassName,
  leadingContentContainerStyle,
  trailingContentClassName,
  trailingContentContainerStyle,
}: ListItemProps) => (
  <View className={['flex-row-natural items-center', className]} style={style}>
    <SideContent
      content={LeadingContent}
      className={leadingContentClassName}
      style={leadingContentContainerStyle}
    />
    <View
      className={['flex-auto', contentContainerClassName]}
      style={contentContainerStyle}
      {...getAriaStates(contentContainerAccessibility)}
      {...contentContainerAccessibility}
    >
      <TextSlot content={Title} variant={Subtitle ? 'body-bold' : 'body-copy'} {...titleProps} />
      <TextSlot content={Subtitle} variant="body-xs" className={secondaryTextClass} />
    </View>
    <SideContent
      content={TrailingContent}
      className={trailingContentClassName}
      style={trailingContentContainerStyle}
    />
  </View>
);

type ListItemImageProps = ComponentProps<typeof ProcessedExpoImage> & {
  /**
   * Set this for a board's picture. Shows it as a larger square with one much rounder corner instead of as a circle.
   */
  bigCurve?: boolean;
};

const ListItemImage = ({ bigCurve = false, className, ...props }: ListItemImageProps) => (
  <ProcessedExpoImage
    {...props}
    className={[
      'aspect-square',
      bigCurve ? 'w-10 rounded-lg rounded-be-[18px]' : 'w-8 rounded-full',
      className,
    ]}
  />
);

const ListItemIcon = (props: ComponentProps<typeof Icon>) => (
  <Icon size={ListItemIcon.defaultSize} {...props} />
);
ListItemIcon.defaultSize = 24;

ListItem.Image = ListItemImage;
ListItem.Icon = ListItemIcon;

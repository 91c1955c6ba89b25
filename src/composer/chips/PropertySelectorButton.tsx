import type { ReactElement } from 'react';
import { QuarnelButton, type QuarnelButtonProps } from '@/ui/buttons/QuarnelButton';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';

type PropertySelectorButtonProps = Pick<
  QuarnelButtonProps,
  'className' | 'style' | 'hitSlop' | 'onPress'
> & {
  title: string;
  /** Shown before the title. Pass a function if the content needs the title's colour. */
  LeadingContent?: ReactElement | ((color?: string) => ReactElement);
};

/** A chip that shows the value of one of the post's properties, such as its colour. */
export const PropertySelectorButton = ({
  title,
  LeadingContent,
  hitSlop = { top: 10, bottom: 10 },
  className,
  ...props
}: PropertySelectorButtonProps) => (
  <QuarnelButton
    {...props}
    accessibilityLabel={title}
    hitSlop={hitSlop}
    className={['min-h-6 flex-row-natural items-center gap-x-1 px-2 rounded-lg', className]}
  >
    {({ color }) => (
      <>
        {typeof LeadingContent === 'function' ? LeadingContent(color) : LeadingContent}
        <AppText
          variant="body-xs"
          numberOfLines={1}
          ellipsizeMode="tail"
          className="flex-shrink"
          style={{ color }}
        >
          {title}
        </AppText>
      </>
    )}
  </QuarnelButton>
);

type PropertySelectorIconButtonProps = Omit<PropertySelectorButtonProps, 'LeadingContent'> & {
  icon: IconName;
};

export const PropertySelectorIconButton = ({ icon, ...props }: PropertySelectorIconButtonProps) => (
  <PropertySelectorButton
    {...props}
    LeadingContent={(color) => (
      <View className="w-4 h-4 items-center justify-center">
        <Icon name={icon} size={14} color={color} />
      </View>
    )}
  />
);

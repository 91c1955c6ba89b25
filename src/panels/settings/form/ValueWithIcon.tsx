import { Icon, type IconName } from '@/ui/icons/Icon';
import { type ClassName, View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';

type ValueWithIconProps = {
  icon: IconName;
  text: string;
  iconClassName?: ClassName;
  textClassName?: ClassName;
};

export const ValueWithIcon = ({ icon, text, iconClassName, textClassName }: ValueWithIconProps) => (
  <View className="flex-row-natural items-center gap-x-2">
    <Icon name={icon} size={20} className={iconClassName} />
    <AppText variant="body-sm" className={textClassName}>
      {text}
    </AppText>
  </View>
);

/*
 * Draws the button that names the account a new board will go to, and reports presses so that the
 * parent can open the list of accounts. It holds no state and doesn't know which accounts exist.
 */
import { useTranslation } from '@/i18n/IntlProvider';
import { Icon } from '@/ui/icons/Icon';
import { Avatar } from '@/ui/images/Avatar';
import { Pressable, View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';

type NamespaceSelectorProps = {
  /** Undefined until the accounts have loaded. */
  name?: string;
  isUser: boolean;
  imageUrl?: string;
  /**
   * Blocks presses and also hides the disclosure icon, so the button doesn't look as if it opens
   * something.
   */
  disabled: boolean;
  onSelect: () => void;
};

/**
 * The name is cut off after one line and may shrink, so that a long one leaves room for the avatar
 * and the icon beside it.
 */
export function NamespaceSelector({
  name,
  isUser,
  imageUrl,
  disabled,
  onSelect,
}: NamespaceSelectorProps) {
  const { __ } = useTranslation();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityHint={__('Press to show more libraries')}
      disabled={disabled}
      className="min-h-11 items-center justify-center px-3 py-1 rounded-xl"
      style={({ pressed }) => pressed && { opacity: 0.4 }}
      onPress={onSelect}
    >
      <AppText variant="body-xs" className={secondaryTextClass}>
        {__('Make in')}
      </AppText>
      <View className="max-w-full flex-row-natural items-center gap-x-1.5">
        <Avatar avatarUrl={imageUrl} isUser={isUser} size="xs" />
        <AppText variant="body-bold" numberOfLines={1} className="flex-shrink text-center">
          {name || __('Loading ...')}
        </AppText>
        {!disabled && <Icon name="disclosure" size={20} className={secondaryTextClass} />}
      </View>
    </Pressable>
  );
}

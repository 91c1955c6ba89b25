import { useRef } from 'react';
import { StyleSheet, type TextInput } from 'react-native';
import type { StoredUser } from '@/core/store/appState';
import { useTranslation } from '@/i18n/IntlProvider';
import { goOnHere } from '@/platform/goOnHere';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { framedInputStyle } from '@/ui/fields/framedInputStyle';
import { useFocusAtFirst } from '@/ui/fields/useFocusAtFirst';
import { ImIcon } from '@/ui/icons/ImIcon';
import { Avatar } from '@/ui/images/Avatar';
import { BaseTextInput } from '@/ui/legacy/BaseTextInput';
import { UIColor } from '@/ui/legacy/styles';
import { TextButton } from '@/ui/legacy/panelForm';
import { View } from '@/ui/primitives';

type CommentEditorProps = {
  user: StoredUser;
  value: string;
  onChangeText: (text: string) => void;
  isSubmitting: boolean;
  submit: (text: string, goOn: () => void) => void;
  /** For a comment that is there already. */
  cancel?: () => void;
};

const lineHeight = 18;

export function CommentEditor({
  user,
  value,
  onChangeText,
  isSubmitting,
  submit,
  cancel,
}: CommentEditorProps) {
  const { __ } = useTranslation();
  const field = useRef<TextInput>(null);
  useFocusAtFirst(field, Boolean(cancel));
  const canSubmit = value !== '' && !isSubmitting;
  const send = () => canSubmit && submit(value.trim(), () => void goOnHere(field.current));

  return (
    <View className="flex-shrink" style={{ backgroundColor: UIColor.white }}>
      <View className="flex-shrink flex-row-natural items-center px-4 py-4 gap-3">
        <Avatar size="xs" avatarUrl={user.avatar as string | undefined} />
        {/* On a phone that lies on its side, the keyboard leaves less room than a long text needs. */}
        <View className="flex-1 self-stretch justify-center">
          <BaseTextInput
            ref={field}
            multiline
            accessibilityLabel="Text input field"
            placeholder={__('Add comment')}
            returnKeyType="send"
            submitBehavior="submit"
            blurOnSubmit // read in the browser alone, where the key would else begin a new line
            value={value}
            onChangeText={onChangeText}
            onSubmitEditing={send}
            style={[framedInputStyle, styles.input]}
          />
        </View>
        {!cancel && (
          <PressableOpacity
            accessibilityRole="button"
            accessibilityLabel={__('Submit')}
            disabled={!canSubmit}
            hitSlop={10}
            style={!canSubmit && { opacity: 0.3 }}
            onPress={send}
          >
            <ImIcon
              name="forward_button"
              size={24}
              color={UIColor.caption}
              className="flip-natural"
            />
          </PressableOpacity>
        )}
      </View>
      {cancel && (
        <View className="flex-row-natural justify-end px-2 pb-2">
          <TextButton text={__('Cancel')} color={UIColor.caption} action={cancel} />
          <TextButton text={__('Save')} disabled={!canSubmit} action={send} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  input: {
    flexShrink: 1,
    maxHeight: 6 * lineHeight,
    paddingVertical: 0,
    fontSize: 14,
    lineHeight,
  },
});

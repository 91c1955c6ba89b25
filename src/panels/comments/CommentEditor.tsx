import { useRef } from 'react';
import { StyleSheet, type TextInput } from 'react-native';
import type { StoredUser } from '@/core/store/appSlice';
import { useTranslation } from '@/i18n/IntlProvider';
import { setAccessibilityFocus } from '@/platform/setAccessibilityFocus';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { inputResetStyle } from '@/ui/fields/inputResetStyle';
import { useAutoFocus } from '@/ui/fields/useAutoFocus';
import { ImIcon } from '@/ui/icons/ImIcon';
import { Avatar } from '@/ui/images/Avatar';
import { BaseTextInput } from '@/ui/legacy/BaseTextInput';
import { UIColor } from '@/ui/legacy/styles';
import { TextButton } from '@/ui/legacy/panelControls';
import { View } from '@/ui/primitives';

type CommentEditorProps = {
  user: StoredUser;
  value: string;
  onChangeText: (text: string) => void;
  isSubmitting: boolean;
  submit: (text: string, onSent: () => void) => void;
  /** Only set when editing an existing comment. */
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
  useAutoFocus(field, Boolean(cancel));
  const canSubmit = value !== '' && !isSubmitting;
  const send = () =>
    canSubmit && submit(value.trim(), () => void setAccessibilityFocus(field.current));

  return (
    <View className="flex-shrink" style={{ backgroundColor: UIColor.white }}>
      <View className="flex-shrink flex-row-natural items-center px-4 py-4 gap-3">
        <Avatar size="xs" avatarUrl={user.avatar as string | undefined} />
        {/* Let the field shrink: on a phone in landscape, the keyboard leaves too little room for a long text. */}
        <View className="flex-1 self-stretch justify-center">
          <BaseTextInput
            ref={field}
            multiline
            accessibilityLabel="Text input field"
            placeholder={__('Add comment')}
            returnKeyType="send"
            submitBehavior="submit"
            blurOnSubmit // only for browsers, where Enter would otherwise insert a line break
            value={value}
            onChangeText={onChangeText}
            onSubmitEditing={send}
            style={[inputResetStyle, styles.input]}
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

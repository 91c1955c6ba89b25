import { TextButton } from '@/ui/buttons/TextButton';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { useIsTypingInLandscape } from './useIsTypingInLandscape';

type SubmitButtonProps = {
  submitButtonTitle: string;
  submitButtonDisabled: boolean;
  onSubmitButtonPress: () => void;
};

export function SubmitButton({
  submitButtonTitle,
  submitButtonDisabled,
  onSubmitButtonPress,
}: SubmitButtonProps) {
  const tailwind = useTailwind();
  const isTypingInLandscape = useIsTypingInLandscape();

  return (
    <TextButton
      title={submitButtonTitle}
      buttonStyle="primary"
      testID="submit-button"
      disabled={submitButtonDisabled}
      style={tailwind('mt-6 mb-4 lg:self-end', isTypingInLandscape ? 'lg:mb-0' : 'lg:mb-18')}
      onPress={onSubmitButtonPress}
    />
  );
}

import { useRef, useState } from 'react';
import { submitContactForm, type ContactFormContent } from '@/api/accounts/contactForm';
import { useCurrentUser } from '@/api/people/useCurrentUser';
import { useChange } from '@/api/replies/useChange';
import { useCheckIsEmail } from '@/auth/screens/form/useCheckIsEmail';
import { useKeepScreen } from '@/core/navigation/useKeepScreen';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { Settings } from '@/core/Settings';
import { useTranslation } from '@/i18n/IntlProvider';
import { TextButton } from '@/ui/buttons/TextButton';
import { useShowGenericErrorAlert } from '@/ui/dialogs/useShowGenericErrorAlert';
import type { TextFieldHandle } from '@/ui/fields/TextField';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { getTextStyle } from '@/ui/text/textStyles';
import { LabeledFormField } from '../AccountFormField';
import {
  allContactSupportCategories,
  useContactSupportCategoryDisplayString,
} from './contactSupportCategories';
import { formatDiagnosticsInfo } from './diagnosticsInfo';
import { RadioButton } from './RadioButton';
import { useDiagnosticsInfo } from './useDiagnosticsInfo';

type ContactFormProps = {
  /** The initially selected topic. */
  category?: string;
  messageSuffix?: string;
  onSubmitted: () => void;
};

/** If sending fails, the user's text stays in the form. */
export function ContactForm({ category, messageSuffix, onSubmitted }: ContactFormProps) {
  const { __ } = useTranslation();
  const client = useApiClient();
  const { user } = useCurrentUser();
  const diagnostics = useDiagnosticsInfo();
  const showErrorAlert = useShowGenericErrorAlert();
  const getCategoryLabel = useContactSupportCategoryDisplayString();
  const emailField = useRef<TextFieldHandle>(null);

  const [name, setName] = useState(user?.name || user?.username || '');
  const [email, setEmail] = useState(user?.email ?? '');
  const [topic, setTopic] = useState(category);
  const [message, setMessage] = useState('');
  useKeepScreen(message !== '');

  const { mutate: submit, isPending: isSubmitting } = useChange({
    change: (form: ContactFormContent) => client.request(submitContactForm, form),
  });

  const isEmail = useCheckIsEmail(email);
  const isComplete = Boolean(name && isEmail && topic && message);

  function send() {
    const parts = [message, formatDiagnosticsInfo(diagnostics), messageSuffix];
    submit(
      {
        clientId: Settings.APP_ID,
        name,
        email,
        message: parts.filter(Boolean).join('\n\n'),
        contactReason: topic!,
      },
      { onSuccess: onSubmitted, onError: (failure) => showErrorAlert(undefined, failure) },
    );
  }

  return (
    <>
      <AppText variant="heading-1" accessibilityRole="header">
        {__('Contact Corkel')}
      </AppText>
      <LabeledFormField
        label={__('Name')}
        required
        accessibilityLabel={__('Name (required)')}
        placeholder={__('Enter your name')}
        autoCapitalize="words"
        autoComplete="name"
        autoCorrect={false}
        spellCheck={false}
        returnKeyType="next"
        submitBehavior="submit"
        disabled={isSubmitting}
        value={name}
        onChangeText={setName}
        onSubmitEditing={() => emailField.current?.focus()}
      />
      <LabeledFormField
        ref={emailField}
        label={__('Email')}
        required
        accessibilityLabel={__('Email address (required)')}
        placeholder={__('Enter your email address')}
        keyboardType="email-address"
        autoCapitalize="none"
        autoComplete="email"
        autoCorrect={false}
        spellCheck={false}
        disabled={isSubmitting}
        value={email}
        onChangeText={setEmail}
      />
      <View>
        <AppText variant="body-bold" aria-hidden className="mb-3">
          {`${__('What do you need help with?')} *`}
        </AppText>
        <View
          accessibilityRole="radiogroup"
          accessibilityLabel={__('What do you need help with? (required)')}
          className="flex-row-natural flex-wrap"
        >
          {allContactSupportCategories.map((key) => (
            <RadioButton
              key={key}
              title={getCategoryLabel(key)}
              selected={key === topic}
              disabled={isSubmitting}
              onPress={() => setTopic(key)}
            />
          ))}
        </View>
      </View>
      <LabeledFormField
        label={__('What is your question, comment, or issue?')}
        required
        accessibilityLabel={__('What is your question, comment, or issue? (required)')}
        placeholder={__('Please enter your message')}
        multiline
        autoCapitalize="sentences"
        className="h-60 py-2"
        inputStyle={[
          getTextStyle('code', { includeLineHeight: false }),
          { flex: 1, textAlignVertical: 'top' },
        ]}
        disabled={isSubmitting}
        value={message}
        onChangeText={setMessage}
      />
      <TextButton
        title={__('Submit')}
        buttonStyle="primary"
        disabled={!isComplete}
        loading={isSubmitting}
        onPress={send}
      />
    </>
  );
}

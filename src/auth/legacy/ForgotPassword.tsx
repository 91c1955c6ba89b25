import { useRef, useState } from 'react';
import { type TextInput, useWindowDimensions } from 'react-native';
import { useTranslation } from '@/i18n/IntlProvider';
import { Button } from '@/ui/legacy/loginControls';
import { UIColor, UISize } from '@/ui/legacy/styles';
import { View } from '@/ui/primitives';
import { FormField, type FormFieldProps } from './FormField';
import { MobileLoginContainer } from './MobileLoginContainer';
import type { LoginPageProps } from './loginPageTypes';
import { PageHeading } from './PageHeading';
import { lightShadow } from './ServiceButtons';
import { TabletLoginContainer } from './TabletLoginContainer';
import { useDelayedFocus } from './useDelayedFocus';

type Props = LoginPageProps & {
  /** The text that the user entered on the login page. Prefills the email field. */
  forgotPasswordEmail?: string;
  resetPassword: (email: string) => void;
};

export function ForgotPassword({ forgotPasswordEmail, resetPassword, goBack, ...page }: Props) {
  const { __ } = useTranslation();
  const { fieldProps, submit } = useResetForm({ forgotPasswordEmail, resetPassword });
  return (
    <MobileLoginContainer {...page} close={goBack} titleContent={<ResetPasswordHeading />}>
      <View
        className="px-4 pt-4"
        style={{ backgroundColor: UIColor.white, borderRadius: UISize.loginBorder }}
      >
        <FormField
          {...fieldProps}
          accessibilityLabel="Text input field"
          autoFocus
          returnKeyType="go"
          onSubmitEditing={submit}
        />
        <View className="flex-row-natural justify-end items-center" style={{ height: 70 }}>
          <Button title={__('Submit')} uppercase action={submit} />
        </View>
      </View>
    </MobileLoginContainer>
  );
}

export function TabletForgotPassword({
  forgotPasswordEmail,
  resetPassword,
  goBack,
  ...page
}: Props) {
  const { __ } = useTranslation();
  const { width } = useWindowDimensions();
  const { fieldProps, submit } = useResetForm({ forgotPasswordEmail, resetPassword });
  return (
    <TabletLoginContainer {...page} close={goBack} titleContent={<ResetPasswordHeading />}>
      <View
        className="mt-8 p-2 self-center rounded-2.5xl"
        style={[
          { backgroundColor: UIColor.white, minWidth: width < 768 ? width - 48 : 720 },
          lightShadow,
        ]}
      >
        <View className="px-4 pt-2">
          <FormField {...fieldProps} returnKeyType="next" />
        </View>
        <View className="flex-row-natural mt-4 mb-1.5 justify-end">
          <Button title={__('Submit')} uppercase action={submit} />
        </View>
      </View>
    </TabletLoginContainer>
  );
}

function useResetForm({
  forgotPasswordEmail = '',
  resetPassword,
}: Pick<Props, 'forgotPasswordEmail' | 'resetPassword'>) {
  const { __ } = useTranslation();
  const [username, setUsername] = useState(forgotPasswordEmail);
  const field = useRef<TextInput>(null);
  useDelayedFocus(field);

  const fieldProps: FormFieldProps = {
    ref: field,
    label: __('Email'),
    placeholder: __('Enter email'),
    value: username,
    keyboardType: 'email-address',
    autoComplete: 'email',
    autoCapitalize: 'none',
    onChangeText: setUsername,
  };
  return { fieldProps, submit: () => resetPassword(username) };
}

function ResetPasswordHeading() {
  const { __ } = useTranslation();
  return (
    <PageHeading title={__('Reset password')} detail={__("It's ok! Happens to the best of us.")} />
  );
}

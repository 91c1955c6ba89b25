/*
 * Asks for an organisation's domain, looks the organisation up and opens its login screen. The
 * keyboard's submit key and the button both call `findOrganisation`, which dispatches the lookup
 * with two callbacks. One pushes the login screen with the record that was found, and the other
 * shows an error and puts the cursor back in the field. Typing clears that error, which makes
 * another attempt possible.
 */
import { useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { getOrganisationSubdomain } from '@/api/organisations/getOrganisationSubdomain';
import { useConnectionConfig } from '@/core/connection/connectionConfig';
import type { ScreenProps } from '@/core/navigation/routes';
import { getTenantDetails } from '@/core/store/appActions';
import { useTranslation } from '@/i18n/IntlProvider';
import { sampleOrganizationText } from '@/i18n/texts';
import { TextField, type TextFieldHandle } from '@/ui/fields/TextField';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { SubmitButton } from '../form/SubmitButton';
import { AuthContainer } from '../frame/AuthContainer';
import { AuthContainerView } from '../frame/AuthContainerView';
import { useMainSiteOnFocus } from '../useMainSiteOnFocus';

export function SatchelonDomainScreen({ route, navigation }: ScreenProps<'SatchelonDomainScreen'>) {
  const { __ } = useTranslation();
  const dispatch = useDispatch();
  const { tenantedDomainSuffix } = useConnectionConfig();
  const domainField = useRef<TextFieldHandle>(null);
  const [text, setText] = useState('');
  const [errorMessage, setErrorMessage] = useState('');
  // A rejected name counts as incomplete, too. If the lookup refuses `school`, the error keeps the
  // button disabled until the user edits the text, so the same name isn't sent again unchanged.
  const isIncomplete = !text || Boolean(errorMessage);
  useMainSiteOnFocus(route.params);

  function findOrganisation() {
    // The submit key calls this function directly, so disabling the button wouldn't stop an empty
    // or rejected name on its own.
    if (isIncomplete) return;
    // The lookup takes a full host name. If the subdomain is `school` and the suffix is
    // `.example.com`, it asks for `school.example.com`.
    dispatch(
      getTenantDetails({
        tenantedHost: getOrganisationSubdomain(text) + tenantedDomainSuffix,
        // The record travels in the route's params, so the login screen can use it at once.
        // Because the screen is pushed, going back returns here.
        handleSuccessReply: (tenantData) =>
          navigation.push('SatchelonLoginScreen', {
            loginMode: 'auth',
            saveTenantedHost: true,
            tenantData,
          }),
        setInvalidDomain() {
          setErrorMessage(__('Invalid domain name'));
          domainField.current?.focus();
        },
      }),
    );
  }

  return (
    <AuthContainerView>
      <AuthContainer
        title={__('Satchelon/Portavel log in')}
        subtitle={__('Enter your organization domain')}
        showMisc
      >
        {/* Don't mirror this row in right-to-left languages, because a domain name is read from left to right
            everywhere. */}
        <View className="flex-row flex-wrap items-start gap-2">
          <TextField
            ref={domainField}
            className="flex-auto"
            // With large text, the rest of the address doesn't fit beside a field of this width, so it moves to the
            // next line.
            style={{ flexBasis: 180 }}
            accessibilityLabel={__('Domain')}
            accessibilityHint={__('Enter your organization domain')}
            placeholder={__(sampleOrganizationText)}
            errorMessage={errorMessage}
            autoCapitalize="none"
            autoCorrect={false}
            autoFocus
            onChangeText={(typed) => {
              setText(typed);
              // The message was about the previous text. Clearing it also lifts the block in
              // `isIncomplete`, provided that the field isn't empty.
              setErrorMessage('');
            }}
            onSubmitEditing={findOrganisation}
          />
          <AppText aria-hidden variant="body-copy" className="mt-2">
            {tenantedDomainSuffix}
          </AppText>
        </View>
        <SubmitButton
          submitButtonTitle={__('Continue')}
          submitButtonDisabled={isIncomplete}
          onSubmitButtonPress={findOrganisation}
        />
      </AuthContainer>
    </AuthContainerView>
  );
}

import { useDispatch } from 'react-redux';
import { AuthScreenType } from '@/core/navigation/authScreens';
import { navigate } from '@/core/navigation/service';
import { authenticateServices } from '@/core/store/appActions';
import { useTranslation } from '@/i18n/IntlProvider';
import type { LoginMethod } from '@/records/LoginMethod';
import AlertModule from '@/ui/dialogs/AlertDialogContainer';

const dialogStyle = { width: 334, maxWidth: '96%' } as const;

type AccountCheck = { email: string; onUserNotExist: () => void };

/**
 * Returns `checkUserExist`, which checks whether the email address already has an account. If it does, an alert offers
 * to log in instead.
 */
export function useCheckUserExist({ email, onUserNotExist }: AccountCheck) {
  const { __ } = useTranslation();
  const dispatch = useDispatch();

  const showSignupFailure = () =>
    void AlertModule.showAlert(
      {
        emojiIcon: '🙄',
        title: __('Unable to create account'),
        message: __('There was an issue with your request. Please try again later!'),
        buttons: [{ title: __('Okay') }],
      },
      dialogStyle,
    );

  const showWelcomeBackAlert = (authServices: LoginMethod[]) =>
    AlertModule.showAlert(
      {
        emojiIcon: '👋',
        title: __('Welcome back'),
        message: __(
          'Looks like you already have an account with Corkel. Would you like to log in instead?',
        ),
        buttons: [
          {
            title: __('Continue to log in'),
            style: 'primary',
            onPress: () =>
              navigate('LoginPasswordScreen', {
                email,
                loginMode: 'auth',
                authServices,
                type: AuthScreenType.PERSONAL_LOGIN_PASSWORD,
              }),
          },
          { title: __('Nevermind') },
        ],
      },
      dialogStyle,
    );

  const checkUserExist = () =>
    dispatch(
      authenticateServices({
        email,
        loginMode: 'auth',
        handleSuccessReply: ({ data }) => showWelcomeBackAlert(data.attributes.loginMethods),
        handleFailureReply(reply) {
          if (reply.errors?.some(({ code }) => code === 'NO_USER')) onUserNotExist();
          else showSignupFailure();
        },
      }),
    );

  return { checkUserExist, showSignupFailure };
}

import type { Type } from '@/core/navigation/authScreens';
import type { TenantRecord } from '@/records/TenantRecord';

export type LoginPageProps = {
  type: Type;
  tenantData?: TenantRecord;
  /** Called when the user presses the link in the footer, such as "Sign up". */
  setScreen: () => void;
  goBack: () => void;
};

export type ProviderHandlers = {
  loginWithApple: () => void;
  loginWithGoogle: () => void;
  loginWithAzures: () => void;
  loginWithSkoletube: () => void;
};

export type PasswordHandlers = {
  loginWithCorkel: (username: string, password: string) => void;
  signupWithCorkel: (email: string, password: string) => void;
  openForgotPassword: (username: string) => void;
};

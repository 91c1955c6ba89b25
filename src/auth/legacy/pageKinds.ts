import type { TenantRecord } from '@/records/TenantRecord';

/**
 * The pages of the older login screen, which travel as its route parameter `type`. `AuthScreenType` has steps
 * of the same names under other numbers.
 */
export enum Type {
  SERVICE_LOGIN = 0,
  SERVICE_SIGNUP = 1,
  CORKEL_LOGIN = 2,
  CORKEL_SIGNUP = 3,
  FORGOT = 4,
  TENANT_LOOKUP = 5,
}

/** What every page gets from the screen. */
export type LoginPageProps = {
  type: Type;
  tenantData?: TenantRecord;
  /** Goes from login to signup and back. */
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

import { createContext } from 'react';

/** Whether the older login screen signs the user in, or verifies their identity before they delete their account. */
export enum LoginMode {
  Auth = 0,
  AccountDeletion = 1,
}

export const LoginModeContext = createContext(LoginMode.Auth);

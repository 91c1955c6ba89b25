import { createContext } from 'react';

/** Whether the older login screen signs somebody in, or has them prove who they are. */
export enum LoginMode {
  Auth = 0,
  AccountDeletion = 1,
}

export const LoginModeContext = createContext(LoginMode.Auth);

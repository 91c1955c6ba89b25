/** The steps of the sign-in screens. Don't change the numbers, because they're used as route params. */
export enum AuthScreenType {
  PERSONAL_LOGIN = 0,
  PERSONAL_LOGIN_PASSWORD = 1,
  PERSONAL_SIGNUP = 2,
  PERSONAL_SIGNUP_PASSWORD = 3,
  SATCHELON_LOGIN = 4,
  SATCHELON_DOMAIN = 5,
  SERVICE_LOGIN = 6,
  SERVICE_SIGNUP = 7,
  CORKEL_LOGIN = 8,
  CORKEL_SIGNUP = 9,
  FORGOT = 10,
  TENANT_LOOKUP = 11,
}

/**
 * The pages of the older login screen, used as its route param `type`. `AuthScreenType` has the same names with other
 * numbers.
 */
export enum Type {
  SERVICE_LOGIN = 0,
  SERVICE_SIGNUP = 1,
  CORKEL_LOGIN = 2,
  CORKEL_SIGNUP = 3,
  FORGOT = 4,
  TENANT_LOOKUP = 5,
}

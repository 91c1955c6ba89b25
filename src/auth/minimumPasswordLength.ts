/** For a new password; older ones can be shorter. */
export const minimumPasswordLength = 8;

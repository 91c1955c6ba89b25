/** For new passwords. Existing ones can be shorter. */
export const minimumPasswordLength = 8;

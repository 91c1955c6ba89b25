// Texts that are easily typed wrong, or that several screens share. A text is also its key in the
// catalogs: one character off, and it shows in English everywhere. Pass each to `__` like any other.

/** Takes `address`, the support e-mail address. */
export const contactSupportText = 'Could not create user, please contact support at %{address}.';

/** Take `address`, the service's home page. */
export const exampleAddressText = 'E.g. %{address}';
export const exampleAddressDialogText = 'E.g %{address}';

export const sampleOrganizationText = 'riverside';
export const sampleEmailText = 'rosa@example.com';

export const blogQuestionText = 'Embedding this corkel on a wordpress.com site?';
export const blogNoteText =
  'N.B. The following works only on sites hosted by wordpress.com. For a self-hosted wordpress.org site, please use the code above.';

export const cameraPermissionText =
  'Please enable the "Camera" permission in the settings menu to use this feature.';
export const mediaLibraryPermissionText =
  'Please enable the "Media library" permission in the settings menu to use this feature.';

// Further text follows these two on the same line, hence the blank at their end.
export const confirmationCodeText = 'This action cannot be undone.\nEnter this code to proceed: ';
export const noteText = 'Note: ';

/** These two follow the note in one line, and are English everywhere. */
export const contentPolicyTexts = {
  reason:
    'We value intellectual property rights. Do not use remake to plagiarize. Read more in our\u00a0',
  link: 'content policy.',
};

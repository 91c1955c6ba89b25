// Texts that several screens use, or that are easy to mistype. Each text is also the key of its translations, so a
// single wrong character would make it appear in English for all users. Pass these texts to `__`, like any other.

/** The placeholder `address` is the support email address. */
export const contactSupportText = 'Could not create user, please contact support at %{address}.';

/** In these two texts, the placeholder `address` is the URL of the service's home page. */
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

// These two texts end with a space, because more text follows on the same line.
export const confirmationCodeText = 'This action cannot be undone.\nEnter this code to proceed: ';
export const noteText = 'Note: ';

/** Shown after `noteText`. Always in English, because no language has a translation for them. */
export const contentPolicyTexts = {
  reason:
    'We value intellectual property rights. Do not use remake to plagiarize. Read more in our\u00a0',
  link: 'content policy.',
};

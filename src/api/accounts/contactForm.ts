import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { toSnakeCaseKeys } from '@/records/keyCase';

export type ContactFormContent = {
  clientId: string;
  name: string;
  email: string;
  message: string;
  contactReason: string;
};

export const submitContactForm = createRestRequestData<ContactFormContent, { redirectTo: string }>({
  method: 'post',
  path: '/api/contact-us/mail',
  body: ({ contactReason, ...form }) => toSnakeCaseKeys({ ...form, selected: contactReason }),
  processResponse: 'toCamelCaseKeys',
});

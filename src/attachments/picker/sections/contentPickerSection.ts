import type { IconName } from '@/ui';
import type { ContentPickerItemId, ContentPickerSearchProviderId } from '../contentPicker';

export type ContentPickerItem = {
  id: ContentPickerItemId | ContentPickerSearchProviderId;
  icon: IconName;
  title: string;
  subtitle?: string;
  disabled?: boolean;
};

export type ContentPickerSectionType =
  | { kind: 'normal'; color: 'purple' | 'green' | 'blue' | 'orange' }
  | { kind: 'special'; role: 'clipboard' };

export type ContentPickerSection = {
  id: string;
  type: ContentPickerSectionType;
  items: ContentPickerItem[];
};

type NormalSection = ContentPickerSection & {
  type: Extract<ContentPickerSectionType, { kind: 'normal' }>;
};

export const isNormalSection = (section: ContentPickerSection): section is NormalSection =>
  section.type.kind === 'normal';

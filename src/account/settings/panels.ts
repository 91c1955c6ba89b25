import { host } from '@/core/requests/hostAndHeaders';
import { __ } from '@/i18n/runtime';
import type { ImIconName } from '@/ui/icons/ImIcon';

type PanelPage = { title: () => string; icon: ImIconName; path: string };

const pages = {
  basic: { title: () => __('Basic info'), icon: 'id_card', path: '/my/settings/basic' },
  password: { title: () => __('Password'), icon: 'password', path: '/my/settings/password' },
  communications: {
    title: () => __('Communication'),
    icon: 'megaphone',
    path: '/my/settings/communication',
  },
  developer: { title: () => __('Developer'), icon: 'code', path: '/my/settings/developer' },
  'delete-account': {
    title: () => __('Delete account'),
    icon: 'delete_user',
    // This page is never loaded, because the app has its own screen for deleting the account.
    path: '/my/settings/delete',
  },
  admin: { title: () => __('Company info'), icon: 'building', path: '/admin/settings' },
  referrals: {
    title: () => __('Referrals'),
    icon: 'invite',
    path: '/dashboard/settings/referrals',
  },
} satisfies Record<string, PanelPage>;

export type Panel = keyof typeof pages;

export const panelTitle = (panel: Panel): string => pages[panel].title();
export const panelIcon = (panel: Panel): ImIconName => pages[panel].icon;

/**
 * Returns the URLs of the settings pages. They are on the organisation's host, or on the main host if the user doesn't
 * belong to an organisation.
 */
export const getPanelUrls = () =>
  Object.fromEntries(
    Object.entries(pages).map(([panel, { path }]) => [panel, host() + path]),
  ) as Record<Panel, string>;

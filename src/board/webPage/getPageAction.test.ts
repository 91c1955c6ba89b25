import { getPageAction, type PageAction } from './getPageAction';

const host = 'https://corkel.test';
const settings = `${host}/dashboard/settings`;
const onPhone = {
  kind: 'accessUser',
  shownUrl: settings,
  isTablet: false,
  hasVisitedOtherSite: false,
  hasSignedInForPage: false,
};
const onTablet = { ...onPhone, isTablet: true };
const guest = { ...onPhone, kind: 'accessGuest' };
const afterOtherSite = { ...onPhone, hasVisitedOtherSite: true };
const afterSignIn = { ...onPhone, hasSignedInForPage: true };
const profile = { ...onPhone, kind: 'profile', shownUrl: `${host}/ann` };

it.each<[string, typeof onPhone, PageAction]>([
  [`${host}/auth/login?from=x`, guest, 'log in'],
  [`${host}/auth/signup`, guest, 'sign up'],
  [`${host}/ann/poems`, guest, 'open board'],
  [`${host}/ann/snack_signup`, guest, 'open board'],
  [`${host}/ann/login_help/wish/5`, guest, 'open board'],
  [`${host}/auth/switch`, afterSignIn, 'switch user'],
  [`${host}/auth/login`, onPhone, 'switch user'],
  [`${host}/auth/login`, afterSignIn, 'access refused'],
  [`${host}/ann/poems/_/request_confirmed`, onPhone, 'access requested'],
  [`${host}/ann/poems/_/approve/3`, onPhone, undefined],
  [settings, onPhone, undefined],
  [`${settings}/basic`, onPhone, 'open next page'],
  [`${settings}/basic`, onTablet, 'load here'],
  [`${settings}#plan`, onPhone, 'load here'],
  [`${host}/my/settings/basic`, onPhone, 'open next page'],
  [`${host}/admin/settings`, onPhone, 'load here'],
  [`${settings}/delete`, onTablet, 'delete account'],
  [`${host}/dashboard/people`, onPhone, undefined],
  [`${host}/ann/poems`, onPhone, 'open board'],
  [`${host}/ann/people_of_rome`, onPhone, 'open board'],
  [`${host}/ann/settings_of_a_story`, onPhone, 'open board'],
  [`${host}/ann/poems?next=/auth/login`, onPhone, 'open board'],
  [`${host}/ann`, profile, undefined],
  [`${host}/ann/poems`, profile, 'open board'],
  [`${host}/dashboard`, { ...profile, kind: 'other' }, 'first screen'],
  [`${host}/auth/login`, afterOtherSite, 'open board'],
  [`${host}/auth/login`, { ...afterOtherSite, kind: 'accessGuest' }, 'open board'],
  [`${host}/dashboard/settings/delete`, afterOtherSite, 'open board'],
  [`${host}/dashboard`, { ...afterOtherSite, kind: 'other' }, undefined],
])('navigating to %s from the page %j triggers: %s', (url, page, action) => {
  expect(getPageAction(url, page)).toBe(action);
});

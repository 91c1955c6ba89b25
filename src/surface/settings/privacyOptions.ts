import { z } from 'zod';
import { readDataOrError, type ResponseError } from '@/api/replies/readDataOrError';
import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { createTransformedModel } from '@/records/createTransformedModel';
import { zValidItems } from '@/records/zAttributesList';

/**
 * Maps the service's privacy settings to the app's. Where the service has two settings, such as `library_wide_listed`
 * and `library_wide_unlisted`, the app has one setting with an option.
 */
const settings = {
  private: { name: 'private' },
  public: { name: 'public' },
  password_protected: { name: 'passwordProtected' },
  secret: { name: 'secret', loggedInUsersOnly: false },
  logged_in_users_only: { name: 'secret', loggedInUsersOnly: true },
  org_wide_listed: { name: 'orgWide', displayInOrgDashboard: true },
  org_wide_unlisted: { name: 'orgWide', displayInOrgDashboard: false },
  library_wide_listed: { name: 'libraryWide', listed: true },
  library_wide_unlisted: { name: 'libraryWide', listed: false },
} as const;

type ApiName = keyof typeof settings;

export type PrivacyOption = (typeof settings)[ApiName] & { canSet: boolean };

export const convertFromApiPrivacyOptionToNativePrivacyOption = ({
  name,
  canSet,
}: {
  name: ApiName;
  canSet: boolean;
}): PrivacyOption => ({ ...settings[name], canSet });

const ApiPrivacyOption = createTransformedModel(
  z.object({ name: z.enum(Object.keys(settings) as ApiName[]), canSet: z.boolean() }),
  convertFromApiPrivacyOptionToNativePrivacyOption,
);

const PrivacyOptionsEntry = z.object({
  attributes: z.object({ privacyOptions: zValidItems(ApiPrivacyOption) }),
});

export const fetchWallPrivacyOptions = createRestRequestData<
  { wallId: number },
  PrivacyOption[] | ResponseError
>({
  path: ({ wallId }) => `/api/1/surface/walls/${wallId}/privacy_options`,
  processResponse: readDataOrError(
    (data) => PrivacyOptionsEntry.parse(data).attributes.privacyOptions,
  ),
});

type PrivacyOptionGroup = Pick<PrivacyOption, 'name' | 'canSet'>;

/**
 * Merges entries that differ only in their option, so that each setting is listed once. The user can choose a setting
 * if they can choose at least one of its entries.
 */
export function groupPrivacyOptions(options: PrivacyOption[]): PrivacyOptionGroup[] {
  const groups = new Map<PrivacyOption['name'], PrivacyOptionGroup>();
  for (const { name, canSet } of options) {
    groups.set(name, { name, canSet: canSet || Boolean(groups.get(name)?.canSet) });
  }
  return [...groups.values()];
}

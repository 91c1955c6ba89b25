import { z } from 'zod';
import { readUnlessRefused, type ResponseError } from '@/api/replies/readUnlessRefused';
import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { createTransformedModel } from '@/records/createTransformedModel';
import { zReadable } from '@/records/zEntries';

/** The service has a name of its own for each shade of a setting. */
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

/** One way to say who a board is for, and whether the user may choose it. */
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
  attributes: z.object({ privacyOptions: zReadable(ApiPrivacyOption) }),
});

export const fetchWallPrivacyOptions = createRestRequestData<
  { wallId: number },
  PrivacyOption[] | ResponseError
>({
  path: ({ wallId }) => `/api/1/surface/walls/${wallId}/privacy_options`,
  processResponse: readUnlessRefused(
    (data) => PrivacyOptionsEntry.parse(data).attributes.privacyOptions,
  ),
});

type PrivacyOptionGroup = Pick<PrivacyOption, 'name' | 'canSet'>;

/** One entry for each name. It can be set when one of its shades can. */
export function groupPrivacyOptions(options: PrivacyOption[]): PrivacyOptionGroup[] {
  const groups = new Map<PrivacyOption['name'], PrivacyOptionGroup>();
  for (const { name, canSet } of options) {
    groups.set(name, { name, canSet: canSet || Boolean(groups.get(name)?.canSet) });
  }
  return [...groups.values()];
}

import { z } from 'zod';

export const DashboardLibrarySetting = z.object({
  avatar: z.string(),
  /** In decimal digits; empty when there is no such library. */
  libraryId: z.string(),
  libraryType: z.string(),
  name: z.string(),
  namespace: z.string(),
  visible: z.boolean(),
});
export type DashboardLibrarySetting = z.infer<typeof DashboardLibrarySetting>;

export const DashboardSettings = z.object({
  /** Where new boards are made unless the user chooses another place. */
  defaultLibrary: DashboardLibrarySetting,
  librarySettings: z.array(DashboardLibrarySetting),
});
export type DashboardSettings = z.infer<typeof DashboardSettings>;

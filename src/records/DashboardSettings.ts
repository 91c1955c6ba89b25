import { z } from 'zod';

export const DashboardLibrarySetting = z.object({
  avatar: z.string(),
  /** The ID as a string. Empty if the user has no default library. */
  libraryId: z.string(),
  libraryType: z.string(),
  name: z.string(),
  namespace: z.string(),
  visible: z.boolean(),
});
export type DashboardLibrarySetting = z.infer<typeof DashboardLibrarySetting>;

export const DashboardSettings = z.object({
  /** The library in which new boards are created, unless the user chooses another. */
  defaultLibrary: DashboardLibrarySetting,
  librarySettings: z.array(DashboardLibrarySetting),
});
export type DashboardSettings = z.infer<typeof DashboardSettings>;

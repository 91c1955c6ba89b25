/**
 * The fields of a board that `src/api/` uses. All are optional because lists, links and other sources of boards provide
 * different fields.
 */
export type Board = {
  id?: number;
  tenant_id?: number;
  title?: string;
  created_at?: string;
  upload_limit?: number;
  builder?: { id?: number; display_name?: string } | null;
  privacy_policy?: {
    public_access?: number;
    tenant_access?: number;
    /** Permission masks by user ID. */
    users?: Record<string, number>;
  } | null;
  background?: { luminance_name?: string; dominant_color_as_rgb?: string } | null;
  links?: { permanent?: string; show?: string; app?: string } | null;
};

/**
 * The fields of a board that the functions in `src/api/` use. All are optional, because each source of boards, such as
 * a list or a link, provides different fields.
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

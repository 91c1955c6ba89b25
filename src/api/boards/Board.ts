/**
 * What is read of a board here. The records of the store's lists, of a lookup and of the schemas
 * all fit, and any piece may be missing.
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
    /** By user id. */
    users?: Record<string, number>;
  } | null;
  background?: { luminance_name?: string; dominant_color_as_rgb?: string } | null;
  links?: { permanent?: string; show?: string; app?: string } | null;
};

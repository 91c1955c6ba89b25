/** A path without the API version, which `ApiClient` adds: `/walls` is sent as `/api/7/walls`. */
export class VersionedPath {
  constructor(readonly pathSuffix: string) {}

  getPath(version: number): string {
    return `/api/${version}${withLeadingSlash(this.pathSuffix)}`;
  }
}

export const versionedPath = (suffix: string) => new VersionedPath(suffix);

export const withLeadingSlash = (path: string) => (path.startsWith('/') ? path : `/${path}`);

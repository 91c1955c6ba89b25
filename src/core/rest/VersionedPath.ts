/** A path that depends on the version of the interface: `/walls` is sent as `/api/7/walls`. */
export class VersionedPath {
  constructor(readonly pathSuffix: string) {}

  getPath(version: number): string {
    return `/api/${version}${withLeadingSlash(this.pathSuffix)}`;
  }
}

export const versionedPath = (suffix: string) => new VersionedPath(suffix);

export const withLeadingSlash = (path: string) => (path.startsWith('/') ? path : `/${path}`);

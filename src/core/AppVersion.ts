import app from '../../app.json';

const parseWholeNumber = (text: string) => parseInt(text, 10) || 0;

/**
 * The app's version. `major` identifies the native build, `minor` the JavaScript bundle, and `patch` the over-the-air
 * update.
 */
export class AppVersion {
  readonly major: number;
  readonly minor: number;
  readonly patch: number;

  constructor(text: string);
  constructor(major: number, minor: number, patch?: number);
  constructor(first: string | number, minor = 0, patch = 0) {
    const parts =
      typeof first === 'string' ? first.split('.').map(parseWholeNumber) : [first, minor, patch];
    [this.major = 0, this.minor = 0, this.patch = 0] = parts;
  }

  static readonly current = new AppVersion(app.expo.version);

  static comparator(a: AppVersion, b: AppVersion): number {
    return a.major - b.major || a.minor - b.minor || a.patch - b.patch;
  }

  previousMajor = () => new AppVersion(this.major - 1, 0);
  nextMajor = () => new AppVersion(this.major + 1, 0);
  nextMinor = () => new AppVersion(this.major, this.minor + 1);
  previousMinor = () => (this.minor > 0 ? new AppVersion(this.major, this.minor - 1) : undefined);
  equals = (other: AppVersion) => AppVersion.comparator(this, other) === 0;
  toString = () => `${this.major}.${this.minor}.${this.patch}`;

  /** The version without the patch, as used in the user agent. */
  get oldVersionString() {
    return `${this.major}.${this.minor}`;
  }
}

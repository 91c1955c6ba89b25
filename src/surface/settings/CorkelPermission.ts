import type { Wall } from '@/records/Wall';

type AccessLevel = 'read' | 'write' | 'edit' | 'administer' | 'private';

type Viewer = { id?: number | string } | null | undefined;

/** The fields of a board that determine a user's rights. Older screens may pass boards without some of them. */
type PermissionBoard = {
  builder?: { id?: number | string } | null;
  privacy_policy?: Partial<
    Pick<Wall['privacy_policy'], 'public_access' | 'tenant_access' | 'users'>
  > | null;
  is_remakeable?: boolean;
};

/**
 * A user's rights on a board. Unlike `hasWallPermission`, reads an access number as one level instead of a combination
 * of bits. For example, 3 grants no rights at all.
 */
export class CorkelPermission {
  readonly privacyPolicy: PermissionBoard['privacy_policy'];

  constructor(
    readonly user: Viewer,
    readonly corkel: PermissionBoard,
  ) {
    this.privacyPolicy = corkel.privacy_policy;
  }

  decodeAccessCode(code: number | undefined): AccessLevel {
    switch (code) {
      case 1:
        return 'read';
      case 2:
        return 'write';
      case 4:
        return 'edit';
      case 8:
        return 'administer';
      default:
        return 'private';
    }
  }

  /** The access level granted to this user individually. Ignores the level that everyone has. */
  get userPermission(): AccessLevel | null {
    const users = this.privacyPolicy?.users ?? {};
    const id = String(this.user?.id);
    return this.user && Object.hasOwn(users, id) ? this.decodeAccessCode(users[id]) : null;
  }

  hasPermission(level: AccessLevel): boolean {
    return this.userPermission === level;
  }

  get isBuilder(): boolean {
    const builderId = this.corkel.builder?.id;
    return Boolean(this.user?.id && builderId) && String(this.user?.id) === String(builderId);
  }

  // The rights granted to the public or to the board's whole organisation. Each level includes the lower ones.

  get publicPermission(): AccessLevel {
    return this.decodeAccessCode(this.privacyPolicy?.public_access);
  }

  get tenantPermission(): AccessLevel {
    return this.decodeAccessCode(this.privacyPolicy?.tenant_access);
  }

  private isOpenFor(level: AccessLevel): boolean {
    return this.publicPermission === level || this.tenantPermission === level;
  }

  get isAdministrableCorkel(): boolean {
    return this.isOpenFor('administer');
  }

  get isEditableCorkel(): boolean {
    return this.isOpenFor('edit') || this.isAdministrableCorkel;
  }

  get isWritableCorkel(): boolean {
    return this.isOpenFor('write') || this.isEditableCorkel;
  }

  get isReadableCorkel(): boolean {
    return this.isOpenFor('read') || this.isWritableCorkel;
  }

  get isRemakeable() {
    return this.corkel.is_remakeable;
  }

  // What the user can do, either because of their individual access level or because everyone can.

  get canAdminister(): boolean {
    return this.isBuilder || this.isAdministrableCorkel || this.hasPermission('administer');
  }

  get canModifyCorkel(): boolean {
    return this.canAdminister;
  }

  /** On a board that everyone can edit, everyone can also moderate. An individual right to edit isn't enough. */
  get canModerate(): boolean {
    return this.isEditableCorkel || this.canAdminister;
  }

  get canEdit(): boolean {
    return this.canModerate || this.hasPermission('edit');
  }

  canWrite(): boolean {
    return this.isWritableCorkel || this.canEdit || this.hasPermission('write');
  }

  get canRead(): boolean {
    return this.isReadableCorkel || this.canWrite() || this.hasPermission('read');
  }
}

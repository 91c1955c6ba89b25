// Nothing in the app calls this: see README.md.

import { configuration } from '@/platform/configuration';
import { wallLayouts } from '@/records/fields';
import { checkWallAddressValid } from '../boards/addressNames';

/** One field that cannot stay as it is. */
export class FieldValidationError extends Error {
  readonly reason: { field: string; title: string; message: string };

  constructor(field: string, message: string, title: string) {
    super(message);
    this.reason = { field, title, message };
  }
}

/** A record that cannot be saved, with the reasons of all its fields. */
export class ValidationError extends Error {
  constructor(
    title: string,
    readonly reasons: unknown[],
  ) {
    super(title);
  }
}

/** A board, or one being prepared: any field may be missing or wrong. */
type WallDraft = {
  viz?: string;
  name?: string;
  domain_name?: string | null;
  new_wish_loc?: string;
  background?: { url?: string } | null;
  is_reactable?: boolean;
  reaction_data?: { type?: string; max_value?: unknown } | null;
};

const postPlaces = ['top', 'bottom'];
const reactionTypes = ['like', 'star', 'grade', 'vote'];
const serviceDomains = [configuration.rootHost, configuration.developmentRootHost];

/** Completes with the same record, or fails with everything that is wrong with it. */
export async function validateWall<Wall extends WallDraft>(wall: Wall): Promise<Wall> {
  const reasons: unknown[] = [];
  const run = async (check: (wall: WallDraft) => void | Promise<void>) => {
    try {
      await check(wall);
    } catch (error) {
      reasons.push((error as Partial<FieldValidationError>).reason);
    }
  };
  await Promise.all(
    [
      checkValidViz,
      checkValidName,
      checkValidDomainName,
      checkValidNewWishLoc,
      checkValidBackground,
      checkValidReactionData,
    ].map(run),
  );
  if (reasons.length > 0) throw new ValidationError('Invalid wall', reasons);
  return wall;
}

// Each check tells the first thing that is wrong with its field.
function refuse(field: string, message: string, title = `Invalid ${field}`): never {
  throw new FieldValidationError(field, message, title);
}

function requireOneOf(values: readonly string[], field: 'viz' | 'new_wish_loc', wall: WallDraft) {
  if (!values.includes(wall[field] ?? '')) refuse(field, `Must be one of ${values.join(', ')}`);
}

const checkValidViz = (wall: WallDraft) => requireOneOf(wallLayouts, 'viz', wall);
const checkValidNewWishLoc = (wall: WallDraft) => requireOneOf(postPlaces, 'new_wish_loc', wall);

// Not async: a missing name is told in its turn, and only a wrong one after all other reasons.
function checkValidName({ name }: WallDraft) {
  if (!name) refuse('name', 'Must be present');
  return requireValidAddress(name);
}

async function requireValidAddress(name: string) {
  if (await checkWallAddressValid(name)) return;
  refuse(
    'name',
    'Must be letters, numbers or underscores, with length of less than 50 characters.',
  );
}

function checkValidDomainName({ domain_name: name }: WallDraft) {
  const domain = serviceDomains.find((own) => own && name?.endsWith(`.${own}`));
  if (domain) refuse('domain_name', `Cannot use ${domain} domain`);
}

function checkValidBackground({ background }: WallDraft) {
  if (!background) refuse('background', 'Must be present');
  if (!background.url) refuse('background', 'Must have URL', 'Invalid background URL');
}

function checkValidReactionData({ is_reactable: isReactable, reaction_data: data }: WallDraft) {
  const fault = isReactable === true && reactionFault(data);
  if (fault) refuse('reaction_data', ...fault);
}

function reactionFault(
  data: WallDraft['reaction_data'],
): [message: string, title: string] | undefined {
  if (!data) return ['Required if is_reactable is true', 'Missing reaction_data'];
  const { type, max_value: best } = data;
  if (!type) return ['Requires a type', 'Missing reaction_data type'];
  if (!reactionTypes.includes(type)) {
    const types = reactionTypes.join(', ');
    return [`Requires that type exist in allowed types: ${types}`, 'Invalid reaction_data type'];
  }
  if (type !== 'grade') {
    return best ? ['Only type grade can have a max_value', 'Unwanted max_value'] : undefined;
  }
  if (!best) return ['Must have max_value for type grade', 'Missing max_value'];
  if (typeof best !== 'number') return ['max_value must be a number', 'max_value type is invalid'];
  if (best >= 1 && best <= 100) return undefined;
  return ['max_value must be between 1 and 100 inclusive', 'Invalid max_value'];
}

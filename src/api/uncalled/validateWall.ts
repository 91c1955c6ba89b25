// The app doesn't use this file. README.md explains why it's here.

import { configuration } from '@/platform/configuration';
import { wallLayouts } from '@/records/fields';
import { checkWallAddressValid } from '../boards/addressChecks';

export class FieldValidationError extends Error {
  readonly reason: { field: string; title: string; message: string };

  constructor(field: string, message: string, title: string) {
    super(message);
    this.reason = { field, title, message };
  }
}

export class ValidationError extends Error {
  constructor(
    title: string,
    readonly reasons: unknown[],
  ) {
    super(title);
  }
}

/** A board that may be unfinished: any field can be missing or invalid. */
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

/** Returns the board unchanged, or throws a `ValidationError` if any field is invalid. */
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

// Each check below reports only the first problem that it finds in its field.
function fail(field: string, message: string, title = `Invalid ${field}`): never {
  throw new FieldValidationError(field, message, title);
}

function requireOneOf(values: readonly string[], field: 'viz' | 'new_wish_loc', wall: WallDraft) {
  if (!values.includes(wall[field] ?? '')) fail(field, `Must be one of ${values.join(', ')}`);
}

const checkValidViz = (wall: WallDraft) => requireOneOf(wallLayouts, 'viz', wall);
const checkValidNewWishLoc = (wall: WallDraft) => requireOneOf(postPlaces, 'new_wish_loc', wall);

// Don't make this function async. Otherwise, a missing name would be reported after the problems found by later checks.
function checkValidName({ name }: WallDraft) {
  if (!name) fail('name', 'Must be present');
  return requireValidAddress(name);
}

async function requireValidAddress(name: string) {
  if (await checkWallAddressValid(name)) return;
  fail('name', 'Must be letters, numbers or underscores, with length of less than 50 characters.');
}

function checkValidDomainName({ domain_name: name }: WallDraft) {
  const domain = serviceDomains.find((own) => own && name?.endsWith(`.${own}`));
  if (domain) fail('domain_name', `Cannot use ${domain} domain`);
}

function checkValidBackground({ background }: WallDraft) {
  if (!background) fail('background', 'Must be present');
  if (!background.url) fail('background', 'Must have URL', 'Invalid background URL');
}

function checkValidReactionData({ is_reactable: isReactable, reaction_data: data }: WallDraft) {
  const problem = isReactable === true && findReactionProblem(data);
  if (problem) fail('reaction_data', ...problem);
}

function findReactionProblem(
  data: WallDraft['reaction_data'],
): [message: string, title: string] | undefined {
  if (!data) return ['Required if is_reactable is true', 'Missing reaction_data'];
  const { type, max_value: maxValue } = data;
  if (!type) return ['Requires a type', 'Missing reaction_data type'];
  if (!reactionTypes.includes(type)) {
    const types = reactionTypes.join(', ');
    return [`Requires that type exist in allowed types: ${types}`, 'Invalid reaction_data type'];
  }
  if (type !== 'grade') {
    return maxValue ? ['Only type grade can have a max_value', 'Unwanted max_value'] : undefined;
  }
  if (!maxValue) return ['Must have max_value for type grade', 'Missing max_value'];
  if (typeof maxValue !== 'number')
    return ['max_value must be a number', 'max_value type is invalid'];
  if (maxValue >= 1 && maxValue <= 100) return undefined;
  return ['max_value must be between 1 and 100 inclusive', 'Invalid max_value'];
}

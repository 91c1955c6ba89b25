import { pathSegment } from '@/core/rest/pathSegment';
import { jsonApiFetch } from '../serverClient';

type AddressName = { data: { attributes: { is_valid: boolean; is_available: boolean } } };

async function lookUpName(name: string) {
  const { data } = await jsonApiFetch<AddressName>(`wall_names/${pathSegment(name)}`);
  return data.attributes;
}

/** Whether no board has this name in its address yet. */
export const checkWallAvailability = async (name: string) => (await lookUpName(name)).is_available;

export const checkWallAddressValid = async (name: string) => (await lookUpName(name)).is_valid;

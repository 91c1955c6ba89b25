/*
 * Parses the generated login URL and checks its `prompt` parameter.
 */
import { AzureAuth } from './AzureAuth';

it('lets the user choose a different Microsoft account at each attempt', () => {
  const { searchParams } = new URL(AzureAuth.createAuthUrl('state'));
  expect(searchParams.get('prompt')).toBe('select_account');
});

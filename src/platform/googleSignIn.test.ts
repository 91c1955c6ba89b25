import { signInWithGoogle } from './googleSignIn';

const mockCalls: string[] = [];

jest.mock('@react-native-google-signin/google-signin', () => ({
  GoogleSignin: {
    hasPlayServices: async () => true,
    signOut: async () => void mockCalls.push('signOut'),
    async signIn() {
      mockCalls.push('signIn');
      return { type: 'success', data: { serverAuthCode: 'code' } };
    },
  },
  statusCodes: {},
}));

it('lets the user choose a different Google account at each attempt', async () => {
  await signInWithGoogle();
  await signInWithGoogle();
  expect(mockCalls).toEqual(['signOut', 'signIn', 'signOut', 'signIn']);
});

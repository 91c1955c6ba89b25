import { fileStore } from '@/platform/fileStore';
import { secureStore } from '@/platform/secureStore';
import { FilesystemStorage } from './FilesystemStorage';

const files = new Map<string, string>();
const secrets = new Map<string, string>();

jest.mock('@/platform/fileStore', () => ({ fileStore: {} }));
jest.mock('@/platform/secureStore', () => ({ secureStore: {} }));

beforeEach(() => {
  files.clear();
  secrets.clear();
  for (const level of ['info', 'warn'] as const) jest.spyOn(console, level).mockReturnValue();
  Object.assign(fileStore, {
    list: async (folder: string) =>
      [...files.keys()]
        .filter((path) => path.startsWith(`${folder}/`))
        .map((path) => path.slice(folder.length + 1)),
    read: async (path: string) => files.get(path) ?? null,
    write: async (path: string, text: string) => void files.set(path, text),
    delete: async (path: string) => void files.delete(path),
  });
  Object.assign(secureStore, {
    get: async (name: string) => secrets.get(name) ?? null,
    set: async (name: string, secret: string) => void secrets.set(name, secret),
    delete: async (name: string) => void secrets.delete(name),
  });
});

const rootFile = 'persistStore/persist-root';
const user = { id: 7 };

it('stores the token outside the file, and restores it', async () => {
  await new FilesystemStorage().setItem('persist:root', { app: { token: 'secret', user } });

  expect(JSON.parse(files.get(rootFile)!)).toEqual({ app: { user } });
  expect(await new FilesystemStorage().getItem('persist:root')).toEqual({
    app: { token: 'secret', user },
  });
});

it('writes each record as it was when setItem was called, in the order of the calls', async () => {
  const storage = new FilesystemStorage();
  const record = { share: { walls: 1 } };
  const first = storage.setItem('persist:root', record);
  record.share.walls = 2;
  await Promise.all([first, storage.setItem('persist:root', record)]);
  expect(JSON.parse(files.get(rootFile)!)).toEqual({ share: { walls: 2 } });
});

it('clears the secure store after the user has signed out', async () => {
  const storage = new FilesystemStorage();
  await storage.setItem('persist:root', { app: { token: 'secret' } });
  await storage.setItem('persist:root', { app: { token: null } });
  expect(secrets.size).toBe(0);
});

it('keeps a new user signed in when the previous sign-out has not been written yet', async () => {
  const clear = jest.spyOn(secureStore, 'delete');
  const storage = new FilesystemStorage();
  const tokens = ['ada', null, 'mateo'];
  await Promise.all(tokens.map((token) => storage.setItem('persist:root', { app: { token } })));
  expect([...secrets.values()]).toEqual(['mateo']);
  expect(clear).not.toHaveBeenCalled();
});

it.each([
  ['the file', () => jest.spyOn(fileStore, 'read')],
  ['the secure store', () => jest.spyOn(secureStore, 'get')],
])(
  'does not overwrite the stored state if %s could not be read, until a user signs in',
  async (_, reading) => {
    await new FilesystemStorage().setItem('persist:root', { app: { token: 'secret', user } });
    const before = files.get(rootFile);
    const read = reading().mockRejectedValue(new Error('busy'));

    const storage = new FilesystemStorage();
    expect(await storage.getItem('persist:root')).toEqual({});
    read.mockRestore();
    await storage.setItem('persist:root', { app: { token: null, user: null } });
    expect([...secrets.values(), files.get(rootFile)]).toEqual(['secret', before]);

    await storage.setItem('persist:root', { app: { token: 'other', user: null } });
    expect([...secrets.values()]).toEqual(['other']);
    expect(files.get(rootFile)).not.toBe(before);

    await storage.setItem('persist:root', { app: { token: null, user: null } });
    expect(secrets.size).toBe(0);
  },
);

it('keeps the user signed in if the secure store fails only once', async () => {
  await new FilesystemStorage().setItem('persist:root', { app: { token: 'secret', user } });
  jest.spyOn(secureStore, 'get').mockRejectedValueOnce(new Error('busy'));
  expect(await new FilesystemStorage().getItem('persist:root')).toMatchObject({
    app: { token: 'secret' },
  });
});

it('restores the valid parts of a state with invalid values', async () => {
  const app = {
    user: { id: 7, lang: 5 },
    corkels: { made: [null, { id: 1 }], liked: 'none' },
    authLang: 3,
  };
  files.set(rootFile, JSON.stringify({ app: { ...app, logInProcess: 'ONGOING' }, share: null }));
  secrets.set('corkel.access-token', 'two\nlines');
  expect(await new FilesystemStorage().getItem('persist:root')).toEqual({
    app: { user, corkels: { made: [{ id: 1 }] } },
  });
});

it('restores only the token when the file is damaged', async () => {
  await new FilesystemStorage().setItem('persist:root', { app: { token: 'secret', user } });
  files.set(rootFile, '{"app": {"us');
  expect(await new FilesystemStorage().getItem('persist:root')).toEqual({
    app: { token: 'secret' },
  });
});

describe('files of an older version', () => {
  beforeEach(() => {
    files.set('persistStore/reduxPersist-app', JSON.stringify({ user, token: 'old' }));
    files.set('persistStore/reduxPersist-share', '{"walls":null}');
    files.set('persistStore/copy-of-reduxPersist-app', '{}');
  });

  it('are merged into one record and deleted', async () => {
    const record = await new FilesystemStorage().getItem('persist:root');
    expect(record).toEqual({ app: { user, token: 'old' }, share: { walls: null } });
    expect([...files.keys()]).toEqual(['persistStore/copy-of-reduxPersist-app']);
    expect([...secrets.values()]).toEqual(['old']);
  });

  it('are kept when the token cannot be saved', async () => {
    jest.spyOn(secureStore, 'set').mockRejectedValueOnce(new Error('full'));
    const record = await new FilesystemStorage().getItem('persist:root');
    expect(record.app?.token).toBe('old');
    expect(files.size).toBe(3);
  });
});

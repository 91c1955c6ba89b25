import { strFromU8, unzipSync } from 'fflate';
import { startTestService } from './startTestService.testing';

const service = startTestService();
const { fetchJson, send, signIn } = service;

const text = async (path: string, options?: Parameters<typeof send>[1]) =>
  (await send(path, options)).text();

describe('deleting an account', () => {
  const agree = new URLSearchParams({ agreed: 'on' });

  it('removes its boards and token, and makes its posts on other boards anonymous', async () => {
    const token = await signIn('ada');
    const { confirmation_url: address } = await fetchJson('/delete-account/manifest.json', {
      as: 'ada',
      body: {},
    });
    expect(new URL(address).host).toBe('corkel.test');
    expect(await text(new URL(address).pathname, { as: 'ada' })).toContain('Delete Ada Lindqvist');

    expect(await send('/delete-account/delete', { as: 'ada', body: agree })).toMatchObject({
      status: 200,
    });
    const headers = { authorization: `Bearer ${token}` };
    expect(await send('/session', { headers })).toMatchObject({ status: 401 });
    expect(await send('/walls/address:ada/volcanoes')).toMatchObject({ status: 404 });
    const roads = await text('/ann_okafor/roman_roads.csv', { as: 'ann_okafor' });
    expect(roads).toMatch(/"For the maths lesson".*"Anonymous"/);
  });

  it.each([
    ['without ticking the box', { as: 'ada', body: new URLSearchParams() }],
    [
      'with a wrong password',
      { body: new URLSearchParams({ email: 'ada', password: 'x', agreed: 'on' }) },
    ],
    ['without signing in', { body: agree }],
  ])('is refused when requested %s', async (_, request) => {
    expect(await send('/delete-account/delete', request)).toMatchObject({ status: 422 });
    expect(await fetchJson('/session', { as: 'ada' })).toMatchObject({ name: 'Ada Lindqvist' });
  });
});

describe('exporting a board', () => {
  const fileOf = async (page: string) => {
    const { links } = await fetchJson('/walls/address:ada/volcanoes', { as: 'ada' });
    const { pathname, search } = new URL(links[page]);
    const [, address] = /https:\/\/corkel\.test(\/_\/exports\/files\/[^"\\]+)/.exec(
      await text(pathname + search, { as: 'ada' }),
    )!;
    return Buffer.from(await (await send(address!)).arrayBuffer());
  };

  it.each([
    ['document', '%PDF-1.4'],
    ['screenshot', '\x89PNG'],
  ])('creates a %s of the right file type', async (page, start) => {
    expect((await fileOf(page)).toString('latin1', 0, start.length)).toBe(start);
  });

  it('lists the posts in a CSV and an XLSX file', async () => {
    expect(await text('/ada/volcanoes.csv', { as: 'ada' })).toContain('"Shield volcanoes"');
    const workbook = await (await send('/ada/volcanoes.xlsx', { as: 'ada' })).arrayBuffer();
    const { 'xl/sheet.xml': sheet } = unzipSync(new Uint8Array(workbook));
    expect(strFromU8(sheet!)).toContain('Shield volcanoes');
  });
});

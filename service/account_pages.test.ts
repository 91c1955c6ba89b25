import { strFromU8, unzipSync } from 'fflate';
import { testService } from './testing';

const service = testService();
const { ask, send, signIn } = service;

const text = async (path: string, options?: Parameters<typeof send>[1]) =>
  (await send(path, options)).text();

describe('the deletion of an account', () => {
  const agree = new URLSearchParams({ agreed: 'on' });

  it('takes its boards and its token along, and leaves what it wrote elsewhere to nobody', async () => {
    const token = await signIn('ada');
    const { confirmation_url: address } = await ask('/delete-account/manifest.json', {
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
    ['without the tick', { as: 'ada', body: new URLSearchParams() }],
    [
      'with a wrong password',
      { body: new URLSearchParams({ email: 'ada', password: 'x', agreed: 'on' }) },
    ],
    ['by nobody', { body: agree }],
  ])('is refused %s', async (_, request) => {
    expect(await send('/delete-account/delete', request)).toMatchObject({ status: 422 });
    expect(await ask('/session', { as: 'ada' })).toMatchObject({ name: 'Ada Lindqvist' });
  });
});

describe('the file of a board', () => {
  const fileOf = async (page: string) => {
    const { links } = await ask('/walls/address:ada/volcanoes', { as: 'ada' });
    const { pathname, search } = new URL(links[page]);
    const [, address] = /https:\/\/corkel\.test(\/_\/exports\/files\/[^"\\]+)/.exec(
      await text(pathname + search, { as: 'ada' }),
    )!;
    return Buffer.from(await (await send(address!)).arrayBuffer());
  };

  it.each([
    ['document', '%PDF-1.4'],
    ['screenshot', '\x89PNG'],
  ])('is made by the %s page', async (page, start) => {
    expect((await fileOf(page)).toString('latin1', 0, start.length)).toBe(start);
  });

  it('lists its posts, as text and as a workbook', async () => {
    expect(await text('/ada/volcanoes.csv', { as: 'ada' })).toContain('"Shield volcanoes"');
    const workbook = await (await send('/ada/volcanoes.xlsx', { as: 'ada' })).arrayBuffer();
    const { 'xl/sheet.xml': sheet } = unzipSync(new Uint8Array(workbook));
    expect(strFromU8(sheet!)).toContain('Shield volcanoes');
  });
});

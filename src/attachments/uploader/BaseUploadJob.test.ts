import { BaseUploadJob } from './BaseUploadJob';
import { uploadResumably } from './resumableUpload';
import type { UploadTask } from './uploadTask';

jest.mock('./resumableUpload');

const settled = () => new Promise(setImmediate);

/** Uploads that end when the test says so, by the names of their files. */
function playUploads() {
  const begun: string[] = [];
  const ends = new Map<string, { store: () => void; fail: () => void }>();
  jest.mocked(uploadResumably).mockImplementation(({ file }: UploadTask) => {
    begun.push(file.name);
    return new Promise((resolve, reject) =>
      ends.set(file.name, { store: () => resolve(file.name), fail: () => reject(new Error()) }),
    );
  });
  const service = { address: () => '', headers: () => ({}) };
  const job = (name: string) =>
    new BaseUploadJob(service, { uri: name, name, size: 1, type: '' }, {});
  return { begun, job, end: (name: string) => ends.get(name)! };
}

it('sends three files at a time, in the order in which they were given, and none that was given up', async () => {
  const { begun, job, end } = playUploads();
  const jobs = ['a', 'b', 'c', 'd', 'e', 'f', 'g'].map(job);
  const results = Promise.allSettled(jobs.map((each) => each.start()));
  await settled();
  expect(begun).toEqual(['a', 'b', 'c']);

  // One that waits, and one that is being sent and does not notice.
  jobs[3]!.cancel();
  jobs[1]!.cancel();
  await settled();
  expect(begun).toEqual(['a', 'b', 'c', 'e']);

  end('a').fail();
  end('c').store();
  await settled();
  expect(begun).toEqual(['a', 'b', 'c', 'e', 'f', 'g']);
  for (const name of ['e', 'f', 'g']) end(name).store();
  expect((await results).map((result) => 'value' in result && result.value.type)).toEqual([
    false,
    'canceled',
    'success',
    'canceled',
    'success',
    'success',
    'success',
  ]);
});

/** The number of uploads that can run at the same time. Limited because each one keeps a few megabytes in memory. */
const maxUploads = 3;

let running = 0;
const waiting: (() => void)[] = [];

export async function queueUpload<Result>(upload: () => Promise<Result>): Promise<Result> {
  if (running < maxUploads) running += 1;
  else await new Promise<void>((resolve) => waiting.push(resolve));
  try {
    return await upload();
  } finally {
    const next = waiting.shift();
    // Give the free slot to the upload that has waited longest.
    if (next) next();
    else running -= 1;
  }
}

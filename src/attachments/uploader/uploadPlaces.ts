/** Each upload holds some megabytes of its file at a time, and a phone has little room for an app. */
const places = 3;

let taken = 0;
const waiting: (() => void)[] = [];

/** Runs uploads in the order in which they come, a few at a time. */
export async function inPlace<Result>(upload: () => Promise<Result>): Promise<Result> {
  if (taken < places) taken += 1;
  else await new Promise<void>((resolve) => waiting.push(resolve));
  try {
    return await upload();
  } finally {
    const next = waiting.shift();
    // The place goes over to whoever has waited longest.
    if (next) next();
    else taken -= 1;
  }
}

/*
 * Creates the JSON text of 10,000 posts once, then compares the median time of parsing and
 * checking it with that of parsing alone. This runs in Node, without a browser.
 */
import { aWish } from '@/records/records.testing';
import { Wish } from '@/records/Wish';
import { median, reportRatio } from './figures';

const posts = 10_000;
const coldRuns = 3;
const warmRuns = 15;

/** Compares parsing and checking the posts of a very large board with `JSON.parse` alone. */
export function reportParsing() {
  const text = JSON.stringify(
    Array.from({ length: posts }, (_, index) =>
      aWish({ id: index, headline: `Post ${index}`, body: `<p>Text of post ${index}</p>` }),
    ),
  );
  const schema = Wish.array();
  const checked = timeOf(() => schema.parse(JSON.parse(text)));
  const plain = timeOf(() => JSON.parse(text));
  reportRatio(`Reading ${posts.toLocaleString('en')} posts / JSON.parse`, checked, plain);
}

function timeOf(run: () => unknown): number {
  const times = Array.from({ length: coldRuns + warmRuns }, () => {
    const begin = performance.now();
    run();
    return performance.now() - begin;
  });
  // Drops the 3 cold runs, which leaves 15 times, so the median is the eighth in sorted order.
  return median(times.slice(coldRuns));
}

import { __ } from '@/i18n/runtime';
import type { Board } from './Board';

const maxNameLength = 16;

export function getTruncatedBuilderName(corkel?: Board | null): string {
  const name = corkel?.builder?.display_name || __('Anonymous');
  return name.length < maxNameLength ? name : `${name.slice(0, maxNameLength)}...`;
}

// `next` is the number of these units in the next larger one, such as 60 seconds in a minute.
const units = [
  { one: 'one second ago', many: 'seconds ago', next: 60 },
  { one: 'one minute ago', many: 'minutes ago', next: 60 },
  { one: 'one hour ago', many: 'hours ago', next: 24 },
  { one: 'one day ago', many: 'days ago', next: 7 },
  { one: '1 week ago', many: 'weeks ago', next: 52 },
  { one: 'one year ago', many: 'years ago', next: Infinity },
];

export function elapsedTime({ created_at: createdAt }: Board): string | undefined {
  if (!createdAt) return undefined;
  let count = Math.round((Date.now() - Date.parse(createdAt)) / 1000);
  for (const { one, many, next } of units) {
    if (count === 1) return one;
    if (count < next) return `${count} ${many}`;
    count = Math.round(count / next);
  }
  return undefined; // the date is invalid
}

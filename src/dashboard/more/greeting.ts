import { N__ } from '@/i18n/runtime';

const day = 24 * 60 * 60 * 1000;

const weekdays = [
  N__('Happy Sunday!'),
  N__('Happy Monday!'),
  N__('Happy Tuesday!'),
  N__('Happy Wednesday!'),
  N__('Happy Thursday!'),
  N__('Happy Friday!'),
  N__('Happy Saturday!'),
];

const remarks = [
  N__('Remember to eat your veggies!'),
  N__('Seize the carpe diem!'),
  N__('Gentle reminder: you are beautiful.'),
  N__('Keep up the good work.'),
  N__("Hope you're having a magical day!"),
  N__("Don't forget to drink water."),
  N__("Hope you're having a good day!"),
];

export type GreetingOptions = {
  now: Date;
  /** A random number from `Math.random()`. Selects the greeting on ordinary days. */
  chance: number;
};

/**
 * Returns the greeting for a user who has just opened the app: the English text to translate with `__`, and the values
 * for its placeholders.
 */
export function getGreeting(
  { now, chance }: GreetingOptions,
  memberSince: Date,
): [text: string, values?: { num: string }] {
  if (now.getTime() - memberSince.getTime() <= day) return [N__('Welcome to Corkel!')];

  const isOn = (date: number, month: number) => now.getDate() === date && now.getMonth() === month;
  if (isOn(5, 9)) return [N__("Happy international teachers' day!")];

  const years = now.getFullYear() - memberSince.getFullYear();
  if (years > 0 && isOn(memberSince.getDate(), memberSince.getMonth())) {
    return [N__('Happy %{num} year anniversary on corkel!'), { num: String(years) }];
  }

  const hour = now.getHours();
  if (hour < 5) return [N__('Burning the midnight oil, huh?')];
  if (hour < 7) return [N__("Someone's up early!")];

  if (chance < 0.5) return [weekdays[now.getDay()]!];
  return [remarks[Math.floor((chance - 0.5) * 2 * remarks.length)]!];
}

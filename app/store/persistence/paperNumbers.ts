import { CAN_HAVE_OTHER_TABS } from '#/platform/other-tabs';
import { secrets } from '#/platform/secrets';

// The numbers of passports, visas and other papers never lie in the open on the device. Whatever slice
// they stand in, the stored text has marks in their place, and the protected storage the numbers.

/** Numbers by their marks. A mark stands for the same number as long as the entry needs it. */
type Numbers = Record<string, unknown>;

const SIGN = '§§';
const MARKS = new RegExp(`"${SIGN}(\\w+)"`, 'g');

/** What the protected storage holds for each stored entry. */
const kept = new Map<string, Numbers>();

/** Protected storages take few signs beside letters. */
const toSecretKey = (key: string): string => `${key.replace(/[^\w-]/g, '_')}.papers`;

/** Takes the numbers out of an entry that is being written: `hide` answers what stands in their place. */
export function collectNumbers(key: string) {
  const numbers: Numbers = {};
  const marks = new Map(Object.entries(kept.get(key) ?? {}).map(([mark, value]) => [value, mark]));
  const hide = (value: unknown): string => {
    const mark = marks.get(value) ?? Math.random().toString(36).slice(2, 12);
    marks.set(value, mark);
    numbers[mark] = value;
    return SIGN + mark;
  };
  return { numbers, hide };
}

async function write(key: string, numbers: Numbers): Promise<void> {
  const marks = Object.keys(numbers);
  const former = kept.get(key) ?? {};
  const isSame =
    marks.length === Object.keys(former).length && marks.every((mark) => mark in former);
  // Another tab of the browser may have put others in their place.
  if (isSame && (marks.length === 0 || !CAN_HAVE_OTHER_TABS)) return;
  if (marks.length > 0) await secrets.setSecret(toSecretKey(key), JSON.stringify(numbers));
  else await secrets.removeSecret(toSecretKey(key));
  kept.set(key, numbers);
}

/** Before an entry's text is written: the former text's numbers stay, as the app may end at any moment. */
export const addNumbers = (key: string, numbers: Numbers): Promise<void> =>
  write(key, { ...kept.get(key), ...numbers });

/** After that: only the new text's numbers stay. */
export const keepOnlyNumbers = write;

export async function removeNumbers(key: string): Promise<void> {
  await secrets.removeSecret(toSecretKey(key));
  kept.delete(key);
}

/** A stored text with its numbers back in their places. One that is lost is empty, and asked for again. */
export async function readWithNumbers(key: string, text: string): Promise<string> {
  if (!text.includes(`"${SIGN}`)) return text;
  const held = await secrets.getSecret(toSecretKey(key)).catch(() => null);
  const numbers = JSON.parse(held ?? '{}') as Numbers;
  kept.set(key, numbers);
  return text.replace(MARKS, (_text, mark: string) => JSON.stringify(numbers[mark] ?? ''));
}

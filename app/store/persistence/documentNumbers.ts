import { CAN_HAVE_OTHER_TABS } from '#/platform/other-tabs';
import { secrets } from '#/platform/secrets';

// The numbers of passports, visas and other papers never lie in the open on the device. Whatever slice
// they stand in, the stored text has marks in their place, and the protected storage the numbers.

/** Numbers by their marks. A mark stands for the same number as long as the entry needs it. */
type NumbersByPlaceholder = Record<string, unknown>;

const PLACEHOLDER_PREFIX = '§§';
const PLACEHOLDER_PATTERN = new RegExp(`"${PLACEHOLDER_PREFIX}(\\w+)"`, 'g');

/** What the protected storage holds for each stored entry. */
const numbersByEntry = new Map<string, NumbersByPlaceholder>();

/** Protected storages take few signs beside letters. */
const toDocumentNumbersKey = (key: string): string => `${key.replace(/[^\w-]/g, '_')}.papers`;

/** Takes the numbers out of an entry that is being written: `hide` answers what stands in their place. */
export function createNumberCollector(key: string) {
  const numbers: NumbersByPlaceholder = {};
  const marks = new Map(
    Object.entries(numbersByEntry.get(key) ?? {}).map(([mark, value]) => [value, mark]),
  );
  const hide = (value: unknown): string => {
    const mark = marks.get(value) ?? Math.random().toString(36).slice(2, 12);
    marks.set(value, mark);
    numbers[mark] = value;
    return PLACEHOLDER_PREFIX + mark;
  };
  return { numbers, hide };
}

async function writeDocumentNumbers(key: string, numbers: NumbersByPlaceholder): Promise<void> {
  const marks = Object.keys(numbers);
  const former = numbersByEntry.get(key) ?? {};
  const isSame =
    marks.length === Object.keys(former).length && marks.every((mark) => mark in former);
  // Another tab of the browser may have put others in their place.
  if (isSame && (marks.length === 0 || !CAN_HAVE_OTHER_TABS)) return;
  if (marks.length > 0) await secrets.setSecret(toDocumentNumbersKey(key), JSON.stringify(numbers));
  else await secrets.removeSecret(toDocumentNumbersKey(key));
  numbersByEntry.set(key, numbers);
}

/** Before an entry's text is written: the former text's numbers stay, as the app may end at any moment. */
export const addDocumentNumbers = (key: string, numbers: NumbersByPlaceholder): Promise<void> =>
  writeDocumentNumbers(key, { ...numbersByEntry.get(key), ...numbers });

/** After that: only the new text's numbers stay. */
export const replaceDocumentNumbers = writeDocumentNumbers;

export async function removeDocumentNumbers(key: string): Promise<void> {
  await secrets.removeSecret(toDocumentNumbersKey(key));
  numbersByEntry.delete(key);
}

/** A stored text with its numbers back in their places. One that is lost is empty, and asked for again. */
export async function restoreDocumentNumbers(key: string, text: string): Promise<string> {
  if (!text.includes(`"${PLACEHOLDER_PREFIX}`)) return text;
  const held = await secrets.getSecret(toDocumentNumbersKey(key)).catch(() => null);
  const numbers = JSON.parse(held ?? '{}') as NumbersByPlaceholder;
  numbersByEntry.set(key, numbers);
  return text.replace(PLACEHOLDER_PATTERN, (_text, mark: string) =>
    JSON.stringify(numbers[mark] ?? ''),
  );
}

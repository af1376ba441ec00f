import { CAN_HAVE_OTHER_TABS } from '#/platform/other-tabs';
import { secrets } from '#/platform/secrets';

// The device never stores the numbers of passports, visas and other documents unprotected. The
// stored text of a slice contains placeholders, and protected storage the numbers.

/**
 * Document numbers by placeholder. A number keeps its placeholder as long as the entry contains it.
 */
type NumbersByPlaceholder = Record<string, unknown>;

const PLACEHOLDER_PREFIX = '§§';
const PLACEHOLDER_PATTERN = new RegExp(`"${PLACEHOLDER_PREFIX}(\\w+)"`, 'g');

const numbersByEntry = new Map<string, NumbersByPlaceholder>();

const toDocumentNumbersKey = (key: string): string => `${key.replace(/[^\w-]/g, '_')}.papers`;

export function createNumberCollector(key: string) {
  const numbers: NumbersByPlaceholder = {};
  const placeholders = new Map(
    Object.entries(numbersByEntry.get(key) ?? {}).map(([placeholder, value]) => [
      value,
      placeholder,
    ]),
  );
  const hide = (value: unknown): string => {
    const placeholder = placeholders.get(value) ?? Math.random().toString(36).slice(2, 12);
    placeholders.set(value, placeholder);
    numbers[placeholder] = value;
    return PLACEHOLDER_PREFIX + placeholder;
  };
  return { numbers, hide };
}

async function writeDocumentNumbers(key: string, numbers: NumbersByPlaceholder): Promise<void> {
  const placeholders = Object.keys(numbers);
  const previousNumbers = numbersByEntry.get(key) ?? {};
  const isSame =
    placeholders.length === Object.keys(previousNumbers).length &&
    placeholders.every((placeholder) => placeholder in previousNumbers);
  // Another browser tab may have replaced the numbers.
  if (isSame && (placeholders.length === 0 || !CAN_HAVE_OTHER_TABS)) return;
  if (placeholders.length > 0)
    await secrets.setSecret(toDocumentNumbersKey(key), JSON.stringify(numbers));
  else await secrets.removeSecret(toDocumentNumbersKey(key));
  numbersByEntry.set(key, numbers);
}

/**
 * Call this before the text of an entry is written. It keeps the numbers of the previous text,
 * because the app may end before the new text is stored.
 */
export const addDocumentNumbers = (key: string, numbers: NumbersByPlaceholder): Promise<void> =>
  writeDocumentNumbers(key, { ...numbersByEntry.get(key), ...numbers });

/**
 * Call this after the text was written. It removes the numbers that the new text does not contain.
 */
export const replaceDocumentNumbers = writeDocumentNumbers;

export async function removeDocumentNumbers(key: string): Promise<void> {
  await secrets.removeSecret(toDocumentNumbersKey(key));
  numbersByEntry.delete(key);
}

/**
 * Returns a stored text with its document numbers. A lost number becomes an empty text, and the
 * user has to enter it again.
 */
export async function restoreDocumentNumbers(key: string, text: string): Promise<string> {
  if (!text.includes(`"${PLACEHOLDER_PREFIX}`)) return text;
  const storedNumbers = await secrets.getSecret(toDocumentNumbersKey(key)).catch(() => null);
  const numbers = JSON.parse(storedNumbers ?? '{}') as NumbersByPlaceholder;
  numbersByEntry.set(key, numbers);
  return text.replace(PLACEHOLDER_PATTERN, (_text, placeholder: string) =>
    JSON.stringify(numbers[placeholder] ?? ''),
  );
}

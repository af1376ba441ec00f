interface PhoneRow {
  country: string;
  numbers: readonly string[];
}

const splitAndTrim = (text: string, separator: string): string[] =>
  text
    .split(separator)
    .map((part) => part.trim())
    .filter(Boolean);

/** The content service still lists this office, but its phone is no longer answered. */
const isClosed = ({ country }: PhoneRow) => country === 'Venezuela';

/** Parses a text such as "México|+52 55 1234 / +52 55 5678|||Chile: +56 2 1234". */
export const parsePhoneRows = (text: string): PhoneRow[] =>
  splitAndTrim(text, '|||')
    .map((entry) => {
      const parts = splitAndTrim(entry, '|');
      const [country = '', numbers = ''] = parts.length > 1 ? parts : splitAndTrim(entry, ':');
      return { country, numbers: splitAndTrim(numbers, '/') };
    })
    .filter((row) => row.numbers.length > 0 && !isClosed(row));

import { type DateInput, handleFormat } from '#/config/dates';

interface Hour {
  dateTime?: DateInput;
  language: string;
  storefront: string;
}

/** Returns "3:05 pm" in the storefront "us", and "15:05" or "9:05" in all others. */
export const getReadableHour = ({ dateTime, ...market }: Hour): string =>
  handleFormat({ date: dateTime, ...market }).replace(/^0(?=\d:)/, '');

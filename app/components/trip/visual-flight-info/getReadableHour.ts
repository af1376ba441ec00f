import { type DateInput, handleFormat } from '#/config/dates';

interface Hour {
  dateTime?: DateInput;
  language: string;
  storefront: string;
}

export const getReadableHour = ({ dateTime, ...market }: Hour): string =>
  handleFormat({ date: dateTime, ...market }).replace(/^0(?=\d:)/, '');

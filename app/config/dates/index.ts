export { default as dayjs, setDateLocale, toDate, type DateInput } from './dateLibrary';
export {
  calculateDifferentDays,
  formatDateMedium,
  formatDateSmall,
  formatDateSmallWithYear,
  formatDateXLarge,
} from './formatDates';
export { formatMoment, handleFormat } from './formatTimes';

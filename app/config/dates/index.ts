export { default as dayjs, setDateLocale, toDate, type DateInput } from './dateLibrary';
export {
  calculateDifferentDays,
  formatDateMedium,
  formatDateSmall,
  formatDateSmallWithYear,
  formatDateXLarge,
  formatMoment,
} from './formatDates';
export { handleFormat } from './formatTimes';

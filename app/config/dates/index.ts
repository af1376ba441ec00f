export { default as dayjs, toDate, type DateInput } from './dateLibrary';
export { setDateLocale } from './dateLocale';
export {
  calculateDifferentDays,
  formatDateLarge,
  formatDateMedium,
  formatDateSmall,
  formatDateSmallWithYear,
  formatDateXLarge,
  getTomorrowDate,
} from './formatDates';
export { formatDateTime, formatTimeHHMMampm, handleFormat, transformToHour } from './formatTimes';

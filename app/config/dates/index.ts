export { default as dayjs, setDateLocale, toDate, type DateInput } from './dateLibrary';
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

import { externalServices } from '#/platform/external-services';

const describe = (detail: unknown): string => {
  if (typeof detail === 'string') return detail;
  if (detail instanceof Error) return `${detail.name}: ${detail.message}`;
  try {
    return JSON.stringify(detail) ?? '';
  } catch {
    return String(detail);
  }
};

/**
 * Reports an error that the app has handled. Never throws. The details leave the device, so pass
 * only a code or the error itself, never a traveler's data.
 */
export const recordNonFatalError = (label: string, detail: unknown = ''): void => {
  try {
    externalServices.crashReports.recordError(label, describe(detail));
    if (__DEV__ && process.env.NODE_ENV !== 'test') console.warn(`${label} ${describe(detail)}`);
  } catch {}
};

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
 * Tells the crash reports of an error that the app has dealt with. It never fails. Details leave
 * the device: give a code or the error itself, never a traveller's record.
 */
export const recordNonFatalError = (label: string, detail: unknown = ''): void => {
  try {
    externalServices.crashReports.recordError(label, describe(detail));
    if (__DEV__ && process.env.NODE_ENV !== 'test') console.warn(`${label} ${describe(detail)}`);
  } catch {
    // Reporting must not make things worse.
  }
};

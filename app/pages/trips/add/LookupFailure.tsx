import { useErrorText } from '#/components/overlays/error-box/useErrorText';
import { Notice } from '#/components/page/Notice';
import { useTranslations } from '#/components/text';
import { type Incident, isNotFound } from '#/services/incidents';

/** True if the reservation code has a 0 or O, or a 1 or I. Ticket numbers have no letters. */
const canBeMisread = (code: string): boolean => /[A-Z]/.test(code) && /[01IO]/.test(code);

interface Props {
  /** The reservation code or ticket number that the user has entered. */
  code: string;
  failure?: Incident;
  isTripOutdated?: boolean;
  language: string;
}

export const LookupFailure = ({ code, failure, isTripOutdated = false, language }: Props) => {
  const t = useTranslations();
  const isUnknownTrip = failure !== undefined && isNotFound(failure);
  const fallback = isUnknownTrip
    ? 'NATIVE_MY_TRIPS_ADD_TRIP_NOTHING'
    : 'NATIVE_DEFAULT_ERROR_MESSAGE_WITHOUT_CONTACT_NUMBER';
  const text = useErrorText(failure?.code, language, t(fallback));
  if (!failure) {
    return (
      <Notice kind="error">
        {t(isTripOutdated ? 'NATIVE_MY_TRIPS_ADD_TRIP_OVER' : 'NATIVE_MY_TRIPS_ADD_TRIP_NOTHING')}
      </Notice>
    );
  }
  if (!text) return null;
  const hint = isUnknownTrip && canBeMisread(code) && t('NATIVE_MY_TRIPS_ADD_TRIP_MISREAD');
  return <Notice kind="error">{hint ? `${text} ${hint}` : text}</Notice>;
};

import { useErrorText } from '#/components/overlays/error-box/useErrorText';
import { Notice } from '#/components/page/Notice';
import { useTranslations } from '#/components/text';
import type { Incident } from '#/services/incidents';

interface Props {
  failure?: Incident;
  isTripOutdated?: boolean;
  language: string;
}

export const LookupFailure = ({ failure, isTripOutdated = false, language }: Props) => {
  const t = useTranslations();
  const fallback = t('NATIVE_DEFAULT_ERROR_MESSAGE_WITHOUT_CONTACT_NUMBER');
  const text = useErrorText(failure?.code, language, fallback);
  if (!failure) {
    return (
      <Notice kind="error">
        {t(isTripOutdated ? 'NATIVE_MY_TRIPS_ADD_TRIP_OVER' : 'NATIVE_MY_TRIPS_ADD_TRIP_NOTHING')}
      </Notice>
    );
  }
  return text ? <Notice kind="error">{text}</Notice> : null;
};

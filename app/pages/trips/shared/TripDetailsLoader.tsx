import { type ComponentType, Fragment, type ReactNode } from 'react';

import { useErrorText } from '#/components/overlays/error-box/useErrorText';
import { Notice } from '#/components/page/Notice';
import { useTranslations } from '#/components/text';
import { useLoadTripDetails } from '#/components/trip/member-trips/useLoadTripDetails';
import { TripNotFoundNotice, useNeedsLastName } from '#/components/trip/TripNotFoundNotice';
import { useConfig } from '#/store/storeHooks';

interface Props {
  pnrCode: string;
  Wrapper?: ComponentType<{ children: ReactNode }>;
}

export const TripDetailsLoader = ({ pnrCode, Wrapper = Fragment }: Props) => {
  const t = useTranslations();
  const { failure, reload } = useLoadTripDetails(pnrCode);
  const { language } = useConfig();
  const fallback = t('NATIVE_DEFAULT_ERROR_MESSAGE_WITHOUT_CONTACT_NUMBER');
  const text = useErrorText(failure?.code, language, fallback);
  if (useNeedsLastName(pnrCode)) {
    return (
      <Wrapper>
        <TripNotFoundNotice pnrCode={pnrCode} />
      </Wrapper>
    );
  }
  return (
    failure &&
    text && (
      <Wrapper>
        <Notice kind="error" action={{ label: t('NATIVE_SCREEN_FAILURE_RETRY'), onPress: reload }}>
          {text}
        </Notice>
      </Wrapper>
    )
  );
};

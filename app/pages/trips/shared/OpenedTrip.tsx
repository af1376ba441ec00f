import { type ComponentType, Fragment, type ReactNode } from 'react';

import { useErrorText } from '#/components/overlays/error-box/useErrorText';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/components/text';
import { useOpenedTrip } from '#/components/trip/member-trips/useOpenedTrip';
import { useConfig } from '#/store/storeHooks';

interface Props {
  pnrCode: string;
  /** Stands around the notice. */
  Frame?: ComponentType<{ children: ReactNode }>;
}

/** Reads what an opened trip still lacks, and tells when that has failed. */
export const OpenedTrip = ({ pnrCode, Frame = Fragment }: Props) => {
  const t = useTexts();
  const { failure, reload } = useOpenedTrip(pnrCode);
  const { language } = useConfig();
  const fallback = t('NATIVE_DEFAULT_ERROR_MESSAGE_WITHOUT_CONTACT_NUMBER');
  const text = useErrorText(failure?.code, language, fallback);
  return (
    failure &&
    text && (
      <Frame>
        <Notice
          kind="failure"
          action={{ label: t('NATIVE_SCREEN_FAILURE_RETRY'), onPress: reload }}
        >
          {text}
        </Notice>
      </Frame>
    )
  );
};

import type { ReactElement } from 'react';

import { Notice } from '#/components/page/Notice';
import { useLoad } from '#/components/page/useLoad';
import { useTexts } from '#/components/text';
import { readOpenedTrip } from '#/store/trips/readOpenedTrip';

/** Reads what an opened trip still lacks. Answers a notice for the page when that has failed. */
export const useOpenedTrip = (pnrCode: string): ReactElement | undefined => {
  const t = useTexts();
  const { failure, reload } = useLoad(pnrCode, (send) => send(readOpenedTrip({ pnrCode })));
  return (
    failure && (
      <Notice kind="failure" action={{ label: t('NATIVE_SCREEN_FAILURE_RETRY'), onPress: reload }}>
        {t('NATIVE_DEFAULT_ERROR_MESSAGE_WITHOUT_CONTACT_NUMBER')}
      </Notice>
    )
  );
};

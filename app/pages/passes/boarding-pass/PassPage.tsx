import { memo, useDeferredValue } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { FormScrollView } from '#/components/form/engine/FormScrollView';
import Card from '#/components/layout/card/Card';
import { NEIGHBOR_GAP } from '#/components/layout/pager';
import { Notice } from '#/components/page/Notice';
import { Strong, useTranslations } from '#/components/text';
import { metrics } from '#/config/theme';
import { NotifiationCardTwo } from '#/components/trip/NotifiationCardTwo';
import type { BoardingPassCollectionUIModel } from '#/models/trips/BoardingPassCollectionUIModel';
import type { BoardingPassUIModel } from '#/models/trips/BoardingPassUIModel';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { shouldShowSsrPTBBMessage } from '#/models/trips/restrictedServices';
import type { RootState } from '#/store/asyncActions';
import { getStorefrontSsrPtbbFlag } from '#/store/trips/tripStatus';

import { getPassDetails } from './passDetails';
import { NoBoardingPassCodes } from './noBoardingPass';
import { PassCard } from './PassCard';
import { PassNotices } from './PassNotices';
import { SendPasses } from './SendPasses';
import { usePassFailure } from './useLegPasses';

interface Props {
  pnrCode: string;
  legCode: string;
  pass: BoardingPassUIModel;
  passes: BoardingPassCollectionUIModel;
  pnr?: PNRUIModel | null;
  leg?: BookedLegUIModel | null;
}

export const PassPage = memo(({ pnrCode, legCode, pass, passes, pnr, leg }: Props) => {
  const t = useTranslations();
  const airports = useSelector(({ airport }: RootState) => airport.airportsMapModel);
  // The flight may be canceled while its stored passes are open.
  const failure = usePassFailure(pnrCode, legCode);
  // At the gate the pass is needed first, so the form below it renders later.
  const hasForm = useDeferredValue(true, false);
  const details = getPassDetails(pass, { passes, airports, pnr });
  // With any other failure, the stored pass can still be valid.
  const isCanceled = details.isCanceled || Number(failure) === NoBoardingPassCodes.CANCELLED;
  const segmentCode = pass.segmentStatus?.segment.segmentCode;
  const asksForPriority = useSelector(getStorefrontSsrPtbbFlag);
  const hasPriority = shouldShowSsrPTBBMessage(pnr, asksForPriority, { legCode, segmentCode });
  const [benefit, howTo] = t('NATIVE_CKI_APP_PRI_BANNER').split('.');
  const priority = hasPriority && !isCanceled && (
    <NotifiationCardTwo color="QV_LIGHT_BLUE_ULTRA" image="CHECK_OK">
      <Strong tone="success">{`${benefit}.`}</Strong>
      {`${howTo}.`}
    </NotifiationCardTwo>
  );
  return (
    <FormScrollView contentContainerStyle={styles.page}>
      {isCanceled && <Notice kind="error">{t('NATIVE_NO_BOARDING_PASS_CANCELLED_MESSAGE')}</Notice>}
      {details.isConnectionMissed && (
        <Notice kind="error" title={t('NATIVE_HOME_MISSED_CONNECTION')}>
          {t('NATIVE_HOME_CANCELED_TEXT')}
        </Notice>
      )}
      {!metrics.isLow && priority}
      <PassCard {...{ pnrCode, pass, details }} />
      {metrics.isLow && priority}
      {!isCanceled && <PassNotices {...{ pass, pnr }} />}
      {hasForm && details.hasCode && !isCanceled && (
        <Card padding={16}>
          <SendPasses {...{ pnrCode, legCode, leg }} />
        </Card>
      )}
    </FormScrollView>
  );
});

const styles = StyleSheet.create({
  page: {
    gap: 16,
    paddingTop: metrics.isLow ? 4 : 8,
    paddingBottom: 16,
    paddingHorizontal: NEIGHBOR_GAP / 2,
  },
});

import { useDispatch, useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general';
import { Card } from '#/components/layout/card';
import { LoadingIndicator } from '#/components/page/LoadingIndicator';
import { Page } from '#/components/page/Page';
import { PageMessage } from '#/components/page/PageMessage';
import { useTexts } from '#/components/text';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { readPasses } from '#/store/trips/readPasses';

import { getNoBoardingPassText } from './noBoardingPass';
import { SendPasses } from './SendPasses';
import { usePassFailure } from './useLegPasses';

interface Props {
  pnrCode: string;
  legCode: string;
  leg?: BookedLegUIModel | null;
}

/** Tells why a leg has no passes, and what to do about it. */
export const NoPasses = ({ pnrCode, legCode, leg }: Props) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const isLoading = useSelector(({ boardingPass }: RootState) => boardingPass.loading);
  const reason = getNoBoardingPassText(usePassFailure(pnrCode, legCode));
  if (isLoading) return <LoadingIndicator />;
  if (reason) {
    return (
      <Page>
        <PageMessage icon="WARNING" title={t(reason)} />
      </Page>
    );
  }
  return (
    <Page>
      <PageMessage icon="BOARDING_PASS" title={t('NATIVE_BOARDING_PASS_EMPTY')}>
        <ButtonGeneral
          size="big"
          requireInternet
          onPress={() => dispatch(readPasses({ pnrCode, legCode }))}
        >
          {t('NATIVE_BOARDING_PASS_RETRY')}
        </ButtonGeneral>
      </PageMessage>
      <Card padding={16}>
        <SendPasses {...{ pnrCode, legCode, leg }} />
      </Card>
    </Page>
  );
};

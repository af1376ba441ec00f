import { useDeferredValue, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { FormScrollView } from '#/components/form/engine/FormScrollView';
import { Card } from '#/components/layout/card';
import Pager, { type PagerHandle, PageTabs } from '#/components/layout/pager';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/components/text';
import { colors } from '#/config/theme';
import type { BoardingPassCollectionUIModel } from '#/models/trips/BoardingPassCollectionUIModel';
import type { BoardingPassUIModel } from '#/models/trips/BoardingPassUIModel';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { RootState } from '#/store/asyncActions';

import { describePass } from './describePass';
import { nameTabs } from './nameTabs';
import { getNoBoardingPassText } from './noBoardingPass';
import { PassActions } from './PassActions';
import { PassCard } from './PassCard';
import { PassNotices } from './PassNotices';
import { SendPasses } from './SendPasses';
import { usePassFailure } from './useLegPasses';

interface Props {
  pnrCode: string;
  legCode: string;
  paxTicketNumber?: string;
  imageTrip?: string;
  passes: BoardingPassCollectionUIModel;
  pnr?: PNRUIModel | null;
  leg?: BookedLegUIModel | null;
}

/** The passes of a leg side by side, one for each traveller and flight. */
export const Passes = (props: Props) => {
  const { pnrCode, legCode, paxTicketNumber, imageTrip, passes, pnr, leg } = props;
  const t = useTexts();
  const { bottom } = useSafeAreaInsets();
  const pager = useRef<PagerHandle>(null);
  const [chosen, setChosen] = useState(0);
  // The gate reads the first one while the others are still being drawn.
  const areAllDrawn = useDeferredValue(true, false);
  const airports = useSelector(({ airport }: RootState) => airport.airportsMapModel);
  const shown = passes.items.filter(
    ({ ticketNumber }) => !paxTicketNumber || ticketNumber === paxTicketNumber,
  );
  // News may come while the passes on the device show: the flight was cancelled.
  const refusal = getNoBoardingPassText(usePassFailure(pnrCode, legCode));
  const trip = { passes, airports, pnr };
  const index = Math.min(chosen, shown.length - 1);
  const show = (next: number) => {
    setChosen(next);
    pager.current?.goTo(next);
  };

  const draw = (pass: BoardingPassUIModel) => (
    <FormScrollView
      key={`${pass.ticketNumber}${pass.segmentStatus?.segment.segmentCode}`}
      contentContainerStyle={[styles.page, { paddingBottom: 24 + bottom }]}
    >
      {refusal && <Notice kind="failure">{t(refusal)}</Notice>}
      <PassCard pnrCode={pnrCode} pass={pass} facts={describePass(pass, trip)} />
      <PassActions
        {...{ pnrCode, pass, facts: describePass(pass, trip), leg, legCode, imageTrip }}
      />
      <PassNotices {...{ pass, passes, pnr, airports }} />
      <Card padding={16}>
        <SendPasses {...{ pnrCode, legCode, leg }} />
      </Card>
    </FormScrollView>
  );
  return (
    <View style={styles.ground}>
      {shown.length > 1 && <PageTabs pages={nameTabs(shown)} index={index} onPress={show} />}
      <Pager ref={pager} index={index} onPage={setChosen}>
        {shown.map((pass, place) => (areAllDrawn || place === index) && draw(pass))}
      </Pager>
    </View>
  );
};

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: colors.QV_BRAND_BLUE },
  page: { gap: 16, padding: 16, paddingTop: 8 },
});

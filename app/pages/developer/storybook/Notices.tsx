/*
 * Shows alerts, collapsible boxes, separators, a terminal change and the priority boarding modal
 * in one card. Two booleans control what is visible: one swaps the alert for a button that brings
 * it back, the other opens and closes the modal. The modal gets its segments from a fixed list
 * built when the module loads, and its continue callback resolves at once without contacting
 * anything.
 */
import { useState } from 'react';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import {
  CollapsibleSummaryBox,
  CollapsibleSummaryText,
} from '#/components/form/collapsible-summary';
import {
  PriorityBoardingModal,
  type PriorityBoardingSegment,
} from '#/components/extras/priority-boarding';
import { SectionSeparator } from '#/components/layout/SectionSeparator';
import { AlertNotification } from '#/components/overlays/AlertNotification';
import { Text } from '#/components/text';
import { BoardingTerminalChange } from '#/components/trip/BoardingTerminalChange';

import type { SampleTexts } from './sampleTexts';
import { Section } from './Section';

/**
 * Fills in a complete segment from two airport codes plus the fields that differ. `state` is
 * spread last, so it overrides any default, including `segmentCode` if given. For example,
 * createSegment('MIA', 'MEX', { isPaid: true }) yields the code 'MIA_MEX' with `isPaid` true and
 * `total` still 149.5.
 */
const createSegment = (
  departure: string,
  arrival: string,
  state: Partial<PriorityBoardingSegment>,
): PriorityBoardingSegment => ({
  segmentCode: `${departure}_${arrival}`,
  departure,
  arrival,
  operatingCarrier: 'QV',
  fareFamily: 'CLASSIC',
  isEnableCarrier: true,
  isPaid: false,
  isCheck: false,
  total: 149.5,
  totalTax: 0,
  currencyCode: 'MXN',
  payerCount: 2,
  ...state,
});
/**
 * Covers distinct cases for the modal: two segments with the defaults, one already paid, one with
 * the carrier disabled and another fare family, and one with the carrier disabled and a different
 * operating carrier. Each airport pair is different, which keeps the derived segment codes unique.
 */
const flights = [
  createSegment('MEX', 'CUN', {}),
  createSegment('CUN', 'MIA', {}),
  createSegment('MIA', 'MEX', { isPaid: true }),
  createSegment('MEX', 'GDL', { isEnableCarrier: false, fareFamily: 'DAZAVI' }),
  createSegment('GDL', 'LAX', { isEnableCarrier: false, operatingCarrier: 'DL' }),
];

export const Notices = ({ texts }: { texts: SampleTexts }) => {
  // Starts true so the alert is visible at first. Pressing it away sets false, and the outline
  // button that takes its place sets true again.
  const [isShown, setIsShown] = useState(true);
  // The modal element stays in the tree and is driven through `isVisible`, so closing it means
  // setting this back to false in `onClose`.
  const [isChoosing, setIsChoosing] = useState(false);
  return (
    <Section title={texts.notices}>
      {isShown ? (
        <AlertNotification
          title={texts.seatGone}
          subTitle={texts.keepSeat}
          color="QV_PURPLE"
          icon="SEAT_FULL"
          onPress={() => setIsShown(false)}
          onAlertPress={() => undefined}
        />
      ) : (
        <ButtonGeneral type="outline" color="QV_LIGHT_BLUE" onPress={() => setIsShown(true)}>
          {texts.seatGone}
        </ButtonGeneral>
      )}
      <CollapsibleSummaryBox
        title={<Text variant="title">{texts.forms}</Text>}
        info={
          <>
            <CollapsibleSummaryText textId="NATIVE_ADD_CARD_FULL_NAME_LABEL" value="Ana" />
            <CollapsibleSummaryText textId="NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_PASSPORT" />
          </>
        }
      >
        <Text tone="secondary">{texts.bagsText}</Text>
      </CollapsibleSummaryBox>
      <SectionSeparator />
      <SectionSeparator color="QV_LIGHT_BLUE" name={texts.forms}>
        <Text tone="secondary">{texts.bagsText}</Text>
      </SectionSeparator>
      <BoardingTerminalChange
        arrivalTerminal="1"
        departureTerminal="2"
        layoverTime={95}
        flights={[]}
      />
      <ButtonGeneral type="outline" color="QV_LIGHT_BLUE" onPress={() => setIsChoosing(true)}>
        {texts.priority}
      </ButtonGeneral>
      <PriorityBoardingModal
        isVisible={isChoosing}
        segments={flights}
        onClose={() => setIsChoosing(false)}
        onContinue={() => Promise.resolve(true)}
      />
    </Section>
  );
};

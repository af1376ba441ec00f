import { useState } from 'react';
import { Text } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general';
import {
  CollapsibleSummaryBox,
  CollapsibleSummaryText,
} from '#/components/form/collapsible-summary';
import { SectionSeparator } from '#/components/layout/section-separator';
import { AlertNotification } from '#/components/overlays/alert-notification';
import { BoardingTerminalChange } from '#/components/trip/boarding-terminal-change';

import type { Words } from './samples';
import { Section } from './Section';
import { styles } from './Storybook.styles';

/** Banners, notices and sections of long forms. */
export const Notices = ({ words }: { words: Words }) => {
  const [isShown, setShown] = useState(true);
  return (
    <Section title={words.notices}>
      {isShown ? (
        <AlertNotification
          title={words.seatGone}
          subTitle={words.keepSeat}
          color="QV_PURPLE"
          icon="SEAT_FULL"
          onPress={() => setShown(false)}
          onAlertPress={() => undefined}
        />
      ) : (
        <ButtonGeneral type="outline" color="QV_LIGHT_BLUE" onPress={() => setShown(true)}>
          {words.seatGone}
        </ButtonGeneral>
      )}
      <CollapsibleSummaryBox
        title={<Text style={styles.cardTitle}>{words.forms}</Text>}
        info={
          <>
            <CollapsibleSummaryText textId="NATIVE_ADD_CARD_FULL_NAME_LABEL" value="Ana" />
            <CollapsibleSummaryText textId="NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_PASSPORT" />
          </>
        }
      >
        <Text style={styles.text}>{words.bagsText}</Text>
      </CollapsibleSummaryBox>
      <SectionSeparator />
      <BoardingTerminalChange arrivalTerminal="1" departureTerminal="2" layoverTime={95} />
    </Section>
  );
};

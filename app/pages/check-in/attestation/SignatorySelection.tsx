/*
 * Asks which adult signs for the booking and then leads to that person's declaration. The choice
 * is kept in local state until the footer button pushes the declaration screen, which receives the
 * passenger and this screen's onComplete. The result therefore goes straight from the declaration
 * screen to the opener, without passing through here again.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import Touchable from '#/components/controls/touchable/Touchable';
import { VisualChecked } from '#/components/form/VisualChecked';
import Card from '#/components/layout/card/Card';
import { ConfirmFooter } from '#/components/page/ConfirmFooter';
import { Page } from '#/components/page/Page';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import { ScreenNames } from '#/config/ScreenNames';
import { colors } from '#/config/theme';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';

import { WhiteHeader } from '../shared/WhiteHeader';
import { declarationTopBarWithBack } from './declarationTopBar';
import type { DeclarationType } from './declarations';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_ATTESTATION_SIGNATORY_PASSENGER_SELECTION: {
      /**
       * Expected to hold adults only: nothing is filtered here, and each row is labelled as an
       * adult.
       */
      adultPassengers: readonly BookedTraveler[];
      /**
       * Called by the declaration screen once a type is confirmed, not when a passenger is picked
       * here.
       */
      onComplete: (passenger: BookedTraveler, type: DeclarationType) => void;
    };
  }
}

type Props = PropsOf<'MY_TRIPS_CHECK_IN_ATTESTATION_SIGNATORY_PASSENGER_SELECTION'>;

const SignatorySelection = ({ componentId, adultPassengers, onComplete }: Props) => {
  const t = useTranslations();
  // Starts empty even when there is just one adult, so the signatory must be chosen explicitly.
  const [selected, setSelected] = useState<BookedTraveler>();
  // Pushes onto this modal's stack, so the back button returns here with the selection intact. No
  // current type is passed, which means the declaration starts without a preselected option. The
  // check on selected narrows the type; the button is disabled in that case anyway.
  const declare = () =>
    selected &&
    NavigationService.push(componentId, {
      screen: ScreenNames.MY_TRIPS_CHECK_IN_ATTESTATION_SIGNATORY_PASSENGER_DECLARATION,
      ...declarationTopBarWithBack,
      passProps: { passenger: selected, setSignatoryPassengerAndDeclaration: onComplete },
    });
  return (
    <Page
      footer={
        <ConfirmFooter
          accept={{ color: 'QV_LIGHT_BLUE_ALT', isDisabled: !selected, onPress: declare }}
        />
      }
    >
      <WhiteHeader>
        <Text variant="title" size={30} level={1}>
          {t('NATIVE_ATTESTATION_SIGNATORY_PASSENGER_TITLE')}
        </Text>
      </WhiteHeader>
      <Text tone="secondary">{t('NATIVE_ATTESTATION_SIGNATORY_PASSENGER_SUBTITLE')}</Text>
      <Card
        padding={0}
        style={styles.list}
        role="radiogroup"
        aria-label={t('NATIVE_ATTESTATION_SIGNATORY_PASSENGER_TITLE')}
      >
        {adultPassengers.map((passenger, index) => {
          // Compares by reference, not by id. If the opener passed new passenger objects while
          // this is open, no row would appear selected, although the button would still use the
          // old object.
          const isSelected = passenger === selected;
          return (
            <Touchable
              key={passenger.id}
              role="radio"
              aria-checked={isSelected}
              accessibilityLabel={passenger.getTravelerName()}
              onPress={() => setSelected(isSelected ? undefined : passenger)}
              style={[styles.row, index > 0 && styles.next, isSelected && styles.selected]}
            >
              <VisualChecked radio checked={isSelected} />
              <Text variant="title" style={styles.text}>
                {`${passenger.getTravelerName()}  `}
                <Text tone="secondary">
                  {t('NATIVE_BOOKING_PAX_SELECTION_COMPLETED_CARD_TYPE_ADULT')}
                </Text>
              </Text>
            </Touchable>
          );
        })}
      </Card>
    </Page>
  );
};

export default SignatorySelection;

const styles = StyleSheet.create({
  list: { overflow: 'hidden' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 60,
    paddingHorizontal: 16,
  },
  next: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.GREY_LIGHT_EXTRA },
  selected: { backgroundColor: colors.GREY_BLUE_LIGHT },
  text: { flex: 1 },
});

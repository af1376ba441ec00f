import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import Markdown from '#/components/content/markdown/Markdown';
import ButtonFlat from '#/components/controls/button-flat/ButtonFlat';
import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import Icon from '#/components/controls/icon/Icon';
import Link from '#/components/controls/link/Link';
import Card from '#/components/layout/card/Card';
import { softShadow } from '#/components/layout/card/softShadow';
import { SectionSeparator } from '#/components/layout/SectionSeparator';
import Pager, { NEIGHBOR_GAP, type PagerHandle } from '#/components/layout/pager';
import { NameAndDetail, Text, tones, useTranslations, variants } from '#/components/text';
import { DocumentCorrectionText } from '#/components/trip/DocumentCorrectionText';
import { formatSeat } from '#/components/trip/leg-card';
import { useCallAirlineAction } from '#/components/trip/useCallAirlineAction';
import { colors } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import {
  type BookedInfantUIModel,
  isLapInfant,
  getFormTravelers,
} from '#/models/cart/BookedInfantUIModel';
import { formatName } from '#/models/cart/modelUtils';
import { removeHonorificsPrefixes } from '#/models/cart/travelerRecords';
import { FrequentFlyerProgramCopyIds } from '#/models/forms/frequentFlyerPrograms';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { canAddDetails } from '#/models/trips/legOptions';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { needsWheelchair } from '#/models/trips/restrictedServices';
import type { RootState } from '#/store/asyncActions';
import { getEditableFields } from '#/store/cart/editableFields';
import { useIsOnline } from '#/store/storeHooks';

type TravelerName = { firstName?: string | null; lastName?: string | null };

/** Returns "Ana R.", so that people who see the screen do not learn last names. */
export const toShortName = ({ firstName, lastName }: TravelerName): string => {
  const initial = (lastName ?? '').charAt(0).toUpperCase();
  const name = formatName(removeHonorificsPrefixes(firstName ?? ''));
  return initial ? `${name} ${initial}.` : name;
};

const getProgram = ({ frequentFlyerProgram = '' }: BookedTraveler): string =>
  TranslateManager.find(`TRANSACT_${FrequentFlyerProgramCopyIds[frequentFlyerProgram]}`) ?? '';

const Passenger = ({ traveler, seat }: { traveler: BookedTraveler; seat: string }) => {
  const t = useTranslations();
  const { frequentFlyerNumber, frequentFlyerProgram } = traveler;
  return (
    <View style={styles.row}>
      <View style={[styles.row, styles.wide]}>
        <NameAndDetail
          name={toShortName(traveler)}
          detail={
            frequentFlyerNumber &&
            frequentFlyerProgram &&
            `${getProgram(traveler)}\n${frequentFlyerNumber}`.trim()
          }
          style={styles.name}
        />
        {needsWheelchair(traveler) && (
          <Icon
            name="WHEELCHAIR"
            color="QV_LIGHT_BLUE"
            size={20}
            lineHeight={20}
            accessibilityLabel={t('NATIVE_PASSENGER_INFO_CARD_WHEELCHAIR')}
          />
        )}
      </View>
      <Text variant="figure">{seat || '-'}</Text>
    </View>
  );
};

interface Props {
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
  onEdit: () => unknown;
}

const Infant = ({ infant, carrier }: { infant: BookedInfantUIModel; carrier?: BookedTraveler }) => {
  const t = useTranslations();
  const detail = carrier && t('NATIVE_PASSENGER_INFO_CARD_INFANT', { name: toShortName(carrier) });
  return <NameAndDetail name={toShortName(infant)} detail={detail} />;
};

export const Passengers = ({ pnr, leg, onEdit }: Props) => {
  const t = useTranslations();
  const isOnline = useIsOnline();
  const callAction = useCallAirlineAction();
  const [flightIndex, setFlightIndex] = useState(0);
  const flights = leg.segments.filter((segment) => !segment.isTJXSegment());
  const pager = useRef<PagerHandle>(null);
  const moveBy = (offset: number) => {
    setFlightIndex(flightIndex + offset);
    pager.current?.goTo(flightIndex + offset);
  };
  const travelers = pnr.getCartForLeg(leg.legCode)?.getAllTravelers().toArray() ?? [];
  // The check-in form also asks for wheelchairs, so it always has something to edit.
  const hasEditableDetails = useSelector((state: RootState) =>
    travelers.some(
      (traveler) =>
        !traveler.checkinStatus &&
        (leg.shouldCallApiCKI ||
          !traveler.frequentFlyerNumber ||
          getEditableFields(state, pnr.pnrCode, traveler).includes('frequentFlyerNumber')),
    ),
  );
  const flight = flights[flightIndex];
  if (!flight || travelers.length === 0) return null;
  const renderArrow = (icon: 'BACK' | 'CHEVRON_RIGHT', offset: number, label: string) => (
    <View style={styles.step}>
      {flights[flightIndex + offset] && (
        <ButtonIcon
          accessibilityLabel={label}
          color="GREY"
          fontSize={16}
          lineHeight={20}
          width={20}
          height={20}
          icon={icon}
          onPress={() => moveBy(offset)}
          touchablePadding={12}
        />
      )}
    </View>
  );
  return (
    <Card style={styles.card}>
      <View style={styles.row}>
        {renderArrow('BACK', -1, t('TRANSACT_PREVIOUS_FLIGHT'))}
        <View style={styles.wide}>
          <Text variant="title" level={2} center>
            {t('NATIVE_PASSENGER_INFO_CARD_TITLE')}
          </Text>
          <Text center>
            {`${flight.departureAirport} → ${flight.arrivalAirport} (${flightIndex + 1}/${flights.length})`}
          </Text>
        </View>
        {renderArrow('CHEVRON_RIGHT', 1, t('TRANSACT_NEXT_FLIGHT'))}
      </View>
      <View style={styles.row}>
        <Text variant="caption" tone="secondary" style={styles.wide}>
          {t('NATIVE_PASSENGER_INFO_CARD_PASSENGER')}
        </Text>
        <Text variant="caption" tone="secondary">
          {t('NATIVE_PASSENGER_INFO_CARD_SEAT')}
        </Text>
      </View>
      <View style={styles.pages}>
        <Pager
          ref={pager}
          hasCards
          showsNeighbors={false}
          index={flightIndex}
          onPageChange={setFlightIndex}
        >
          {flights.map(({ segmentCode }) => (
            <View key={segmentCode} style={styles.list}>
              {getFormTravelers(travelers).map((traveler, index) =>
                isLapInfant(traveler) ? (
                  <Infant
                    key={index}
                    infant={traveler}
                    carrier={travelers.find(({ id }) => id === traveler.assignedTravelerId)}
                  />
                ) : (
                  <Passenger
                    key={index}
                    seat={formatSeat(traveler, segmentCode)}
                    traveler={traveler}
                  />
                ),
              )}
            </View>
          ))}
        </Pager>
      </View>
      {flight.isAltivaLight && flight.fareFamily === 'ALTIVA' && (
        <View style={styles.note}>
          <Markdown
            styles={{ paragraph: [variants.caption, styles.centered], strong: tones.warning }}
          >
            {t('NATIVE_PASSENGER_INFO_CARD_BANNER_ALTIVA_LIGHT')}
          </Markdown>
        </View>
      )}
      <DocumentCorrectionText {...{ leg, travelers }} />
      {canAddDetails(leg) && (
        <Link onPress={callAction.onPress}>{t('NATIVE_PASSENGER_INFO_CARD_NAME_CORRECTION')}</Link>
      )}
      {hasEditableDetails && canAddDetails(leg) && (
        <>
          <SectionSeparator />
          <ButtonFlat
            borderColor="QV_BRAND_BLUE"
            icon={isOnline ? 'PLUS' : 'OFFLINE'}
            isFullWidth={false}
            onPress={onEdit}
            style={styles.edit}
            textColor="QV_BRAND_BLUE"
          >
            {t('NATIVE_PASSENGER_INFO_CARD_MY_TRIP_EDIT_BUTTON')}
          </ButtonFlat>
        </>
      )}
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { ...softShadow, gap: 12 },
  pages: { marginHorizontal: -NEIGHBOR_GAP / 2, overflow: 'hidden' },
  list: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  wide: { flex: 1 },
  name: { flexShrink: 1 },
  step: { width: 44, height: 44, margin: -12 },
  note: {
    padding: 12,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: colors.QV_YELLOW,
    backgroundColor: colors.QV_CREAM,
  },
  centered: { textAlign: 'center' },
  edit: { alignSelf: 'center' },
});

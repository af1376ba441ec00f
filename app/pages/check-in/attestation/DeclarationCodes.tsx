/*
 * Shows the stored passenger declarations as cards in a pager, one per passenger, with a footer
 * button that shares the QR image of the visible card. Declarations and flight data come from the
 * attestation slice of the store. The pager reports page changes into pageIndex, and the footer
 * uses that index to find the declaration to share, so both must follow the same array order.
 */
import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Card from '#/components/layout/card/Card';
import Pager from '#/components/layout/pager';
import { PageFooter } from '#/components/page/PageFooter';
import { Page } from '#/components/page/Page';
import { Text, useTranslations } from '#/components/text';
import { handleFormat } from '#/config/dates';
import { createTopBar } from '#/config/createTopBar';
import { colors } from '#/config/theme';
import { formatDay } from '#/models/trips/flightTimes';
import { sharing } from '#/platform/sharing';
import type { AttestationState, Declaration } from '#/reducers/attestation';
import type { RootState } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';

import { declarationOptionTypes } from './declarations';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_ATTESTATION_PASSENGER_DECLARATION_EXPORT: NoProps;
  }
}

interface CodeProps {
  declaration: Declaration;
  flight: AttestationState['flightData'];
}

const Code = ({ declaration, flight }: CodeProps) => {
  const t = useTranslations();
  const { language, storefront } = useConfig();
  const { qr, passengerName, declarationType, isSignatoryPassenger } = declaration;
  const { departureDateTime: date, operatingFlightCode } = flight;
  // The card has two wordings: WITH_NEGATIVE_TEST picks OPTION_1 and every other type picks
  // OPTION_2. The signatory has a separate set of keys with the same two endings.
  const option =
    declarationType === declarationOptionTypes.WITH_NEGATIVE_TEST ? 'OPTION_1' : 'OPTION_2';
  // Stays falsy when there is no departure date. The filter below then drops it, so the line
  // doesn't end in a stray separator. With all parts present, flight code 101 gives "QV 101 | day
  // | time".
  const time = date && handleFormat({ date, language, storefront });
  return (
    <Card style={styles.card}>
      <Text tone="secondary">{t('NATIVE_ATTESTATION_PASSENGER_DECLARATION_EXPORT_TITLE')}</Text>
      {qr && (
        <Image
          source={{ uri: qr }}
          accessibilityLabel={t('NATIVE_ATTESTATION_PASSENGER_DECLARATION_EXPORT_TITLE')}
          style={styles.code}
        />
      )}
      <Text variant="title">{passengerName}</Text>
      {operatingFlightCode && (
        <Text>
          {[`QV ${operatingFlightCode}`, formatDay(date, language), time]
            .filter(Boolean)
            .join(' | ')}
        </Text>
      )}
      <Text variant="caption" tone="secondary" center>
        {t(
          isSignatoryPassenger
            ? `NATIVE_ATTESTATION_SIGNATORY_PASSENGER_DECLARATION_${option}`
            : `NATIVE_ATTESTATION_PASSENGER_DECLARATION_${option}`,
        )}
      </Text>
    </Card>
  );
};

const DeclarationCodes = () => {
  const t = useTranslations();
  const { declarations, flightData } = useSelector(({ attestation }: RootState) => attestation);
  const [pageIndex, setPageIndex] = useState(0);
  // With an empty list, or an index past its end, there is no entry; the fallback object leaves qr
  // undefined, which disables the share button instead of throwing.
  const { qr, passengerName = '' } = declarations[pageIndex] ?? {};
  // The image is displayed from qr as a URI, but shareFile takes bare base64, so everything up to
  // the first comma is cut off: "data:image/png;base64,AAAA" becomes "AAAA". If there is no comma,
  // indexOf gives -1, the slice starts at 0 and the whole string is kept.
  const share = () =>
    qr &&
    sharing.shareFile({
      name: `${passengerName}.png`,
      mimeType: 'image/png',
      base64: qr.slice(qr.indexOf(',') + 1),
    });
  return (
    <Page
      padded={false}
      style={styles.page}
      footer={
        <PageFooter>
          <ButtonGeneral
            size="big"
            type="outline"
            color="QV_LIGHT_BLUE"
            icon="SHARE"
            iconColor="QV_LIGHT_BLUE"
            disabled={!qr}
            onPress={share}
          >
            {t('NATIVE_SHARE')}
          </ButtonGeneral>
        </PageFooter>
      }
    >
      <Pager
        hasCards
        name={t('NATIVE_ATTESTATION_PASSENGER_DECLARATION_EXPORT_TITLE')}
        onPageChange={setPageIndex}
      >
        {declarations.map((declaration, index) => (
          // Two passengers can have the same name, so the key is the index.
          <Code key={index} declaration={declaration} flight={flightData} />
        ))}
      </Pager>
    </Page>
  );
};

DeclarationCodes.navigatorOptions = createTopBar({ title: 'NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN' });

export default DeclarationCodes;

/**
 * Width and height share this value to keep the code square, so the image isn't distorted.
 */
const SIZE = 140;

const styles = StyleSheet.create({
  page: { paddingVertical: 16 },
  card: { alignItems: 'center', gap: 12 },
  code: {
    width: SIZE,
    height: SIZE,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.GREY_LIGHT,
  },
});

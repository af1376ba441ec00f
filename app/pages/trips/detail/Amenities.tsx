import { StyleSheet, View } from 'react-native';

import Markdown from '#/components/content/markdown/Markdown';
import { Text, useTranslations } from '#/components/text';
import { AmenityList } from '#/components/trip/flight-part';
import { AppConfig, URLNames } from '#/config/appConfig';
import { QV, QV_CONNECT } from '#/models/cart/carriers';
import { getAmenities, getFlightFareStyle } from '#/models/trips/flightFare';
import type { SegmentUIModel } from '#/models/trips/SegmentUIModel';
import { getHost } from '#/platform/open-url';

/** Carriers whose site does not describe their cabins are left out. */
const CARRIER_SITES: Readonly<Record<string, string | undefined>> = {
  AF: 'airfrance.com.mx',
  AS: 'alaskaair.com',
  AV: 'avianca.com',
  CM: 'copaair.com',
  DL: 'delta.com',
  G3: 'voegol.com.br',
  GA: 'garuda-indonesia.com',
  KE: 'koreanair.com',
  KL: 'klm.com',
  LF: 'lufthansa.com',
  LH: 'lufthansa.com',
  O6: 'avianca.com.br',
  OK: 'csa.cz',
  SU: 'aeroflot.ru',
  UA: 'united.com',
  UX: 'aireuropa.com',
  WS: 'westjet.com',
};

/** The flights of the regional airline are described on the airline's own site. */
const getCarrierUrl = (carrier: string): string | undefined => {
  if (carrier === QV_CONNECT) return AppConfig.getURL(URLNames.BASE_URL);
  const host = CARRIER_SITES[carrier];
  return host && `https://www.${host}`;
};

const PartnerAmenities = ({
  flight,
  isPremium,
}: {
  flight: SegmentUIModel;
  isPremium: boolean;
}) => {
  const t = useTranslations();
  const url = getCarrierUrl(flight.operatingCarrier ?? '');
  return (
    <View style={styles.list}>
      <Text variant="strong">
        {t(isPremium ? 'NATIVE_FLIGHT_DETAIL_ALTIVA_CABIN' : 'NATIVE_FLIGHT_DETAIL_TOURIST_CABIN')}
      </Text>
      {url ? (
        <Markdown>
          {t('NATIVE_FLIGHT_DETAIL_NOT_QV_ONE', { url: `[${getHost(url)}](${url})` })}
        </Markdown>
      ) : (
        <Text>{t('NATIVE_FLIGHT_DETAIL_NOT_QV_TWO')}</Text>
      )}
    </View>
  );
};

export const Amenities = ({ flight }: { flight: SegmentUIModel }) => {
  const t = useTranslations();
  const { isPremium, color } = getFlightFareStyle(flight);
  if (flight.operatingCarrier && flight.operatingCarrier !== QV)
    return <PartnerAmenities flight={flight} isPremium={isPremium} />;
  const amenities = getAmenities(flight);
  if (amenities.length === 0) return null;
  return (
    <AmenityList
      title={t(
        isPremium
          ? 'NATIVE_FLIGHT_DETAIL_AMENITIES_ALTIVA'
          : 'NATIVE_FLIGHT_DETAIL_AMENITIES_TOURIST',
      )}
      amenities={amenities}
      color={color}
    />
  );
};

const styles = StyleSheet.create({ list: { gap: 8 } });

import { StyleSheet, View } from 'react-native';

import Markdown from '#/components/content/markdown/Markdown';
import { Text, useTranslations } from '#/components/text';
import { AmenityList } from '#/components/trip/flight-part';
import { AppConfig, URLNames } from '#/config/appConfig';
import { QV, QV_CONNECT } from '#/models/cart/carriers';
import { getAmenities, getFlightFareStyle } from '#/models/trips/flightFare';
import type { SegmentUIModel } from '#/models/trips/SegmentUIModel';
import { getHost } from '#/platform/open-url';

/** Where travellers read of the cabins of a carrier. Some sites tell nothing of them. */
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

/** Where a carrier tells of its flights; the regional airline does so on the own site. */
const getCarrierUrl = (carrier: string): string | undefined => {
  if (carrier === QV_CONNECT) return AppConfig.getURL(URLNames.BASE_URL);
  const host = CARRIER_SITES[carrier];
  return host && `https://www.${host}`;
};

/** Another airline flies: its own site tells what it offers on board. */
const PartnerAmenities = ({
  flight,
  isPremium,
}: {
  flight: SegmentUIModel;
  isPremium: boolean;
}) => {
  const t = useTranslations();
  const site = getCarrierUrl(flight.operatingCarrier ?? '');
  return (
    <View style={styles.list}>
      <Text variant="strong">
        {t(isPremium ? 'NATIVE_FLIGHT_DETAIL_ALTIVA_CABIN' : 'NATIVE_FLIGHT_DETAIL_TOURIST_CABIN')}
      </Text>
      {site ? (
        <Markdown>
          {t('NATIVE_FLIGHT_DETAIL_NOT_QV_ONE', { url: `[${getHost(site)}](${site})` })}
        </Markdown>
      ) : (
        <Text>{t('NATIVE_FLIGHT_DETAIL_NOT_QV_TWO')}</Text>
      )}
    </View>
  );
};

/** What the traveller's cabin offers on a flight. */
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

import { StyleSheet, View } from 'react-native';

import { Markdown } from '#/components/content/markdown';
import { Text, useTexts } from '#/components/text';
import { AmenityList } from '#/components/trip/flight-part';
import { AppConfig, URLNames } from '#/config/appConfig';
import { QV, QV_CONNECT } from '#/models/cart/carriers';
import { getAmenities, getFareLook } from '#/models/trips/fareOfFlight';
import type { SegmentUIModel } from '#/models/trips/SegmentUIModel';
import { getSite } from '#/platform/open-address';

/** Where travellers read of the cabins of a carrier. Some sites tell nothing of them. */
const SITES: Readonly<Record<string, string | undefined>> = {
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
const findSite = (carrier: string): string | undefined => {
  if (carrier === QV_CONNECT) return AppConfig.getURL(URLNames.BASE_URL);
  const host = SITES[carrier];
  return host && `https://www.${host}`;
};

/** Another airline flies: its own site tells what it offers on board. */
const OnPartner = ({ flight, isPremium }: { flight: SegmentUIModel; isPremium: boolean }) => {
  const t = useTexts();
  const site = findSite(flight.operatingCarrier ?? '');
  return (
    <View style={styles.list}>
      <Text variant="strong">
        {t(isPremium ? 'NATIVE_FLIGHT_DETAIL_ALTIVA_CABIN' : 'NATIVE_FLIGHT_DETAIL_TOURIST_CABIN')}
      </Text>
      {site ? (
        <Markdown>
          {t('NATIVE_FLIGHT_DETAIL_NOT_QV_ONE', { url: `[${getSite(site)}](${site})` })}
        </Markdown>
      ) : (
        <Text>{t('NATIVE_FLIGHT_DETAIL_NOT_QV_TWO')}</Text>
      )}
    </View>
  );
};

/** What the traveller's cabin offers on a flight. */
export const Amenities = ({ flight }: { flight: SegmentUIModel }) => {
  const t = useTexts();
  const { isPremium, color } = getFareLook(flight);
  if (flight.operatingCarrier && flight.operatingCarrier !== QV)
    return <OnPartner flight={flight} isPremium={isPremium} />;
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

import { memo, useMemo } from 'react';
import { ScrollView, View } from 'react-native';
import { useSelector } from 'react-redux';

import Icon from '#/components/controls/icon/Icon';
import { SectionListHeader } from '#/components/layout/SectionListHeader';
import Touchable from '#/components/controls/touchable/Touchable';
import { Text, useTranslations } from '#/components/text';
import { TripTypes } from '#/models/booking/tripTypes';
import type { FlightSearch } from '#/reducers/bookingState';
import { getLanguage } from '#/store/sessionSelectors';

import { recentSearchStyle as styles } from './AirportsModal.styles';
import { getRecentSearchRows, type RecentSearchRow } from './recentSearchRows';

interface ItemProps {
  item: RecentSearchRow;
  onPress: (item: RecentSearchRow) => unknown;
}

const RecentSearchItem = memo(({ item, onPress }: ItemProps) => {
  const isOneWay = item.flightType === TripTypes.ONE_WAY;
  return (
    <Touchable
      aria-label={`${item.from} ${item.to}, ${item.passengers}, ${item.date}`}
      onPress={() => onPress(item)}
      style={styles.card}
    >
      <View style={styles.route}>
        <Text variant="title" tone="inverse">
          {item.from}
        </Text>
        <Icon
          color="WHITE"
          flip={isOneWay}
          lineHeight={12}
          name={isOneWay ? 'TRANSIT_ONE_WAY' : 'TRANSIT_RETURN'}
          size={10}
        />
        <Text variant="title" tone="inverse">
          {item.to}
        </Text>
      </View>
      <Text variant="caption" tone="inverse">
        {item.passengers}
      </Text>
      <Text variant="caption" tone="inverse">
        {item.date}
      </Text>
    </Touchable>
  );
});

interface Props {
  searches: readonly FlightSearch[];
  onSelect: (search: FlightSearch) => unknown;
}

export const RecentSearches = ({ searches, onSelect }: Props) => {
  const t = useTranslations();
  const language = useSelector(getLanguage);
  const rows = useMemo(() => getRecentSearchRows(searches, language), [searches, language]);
  if (rows.length === 0) return null;
  return (
    <>
      <SectionListHeader
        icon="CLOCK"
        iconSize={11}
        title={t('NATIVE_BOOKING_RECENT_SEARCH_TITLE')}
      />
      <ScrollView
        contentContainerStyle={styles.cards}
        horizontal
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
      >
        {rows.map((item, index) => (
          <RecentSearchItem key={index} item={item} onPress={({ search }) => onSelect(search)} />
        ))}
      </ScrollView>
    </>
  );
};

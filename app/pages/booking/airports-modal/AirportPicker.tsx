import {
  memo,
  type ReactElement,
  type Ref,
  useDeferredValue,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { Animated, SectionList, View } from 'react-native';

import { SearchField, useSearchFieldScale } from '#/components/form/SearchField';
import {
  SectionListHeader,
  type SectionListHeaderProps,
} from '#/components/layout/SectionListHeader';
import { SectionListHeaderSticky } from '#/components/layout/SectionListHeaderSticky';
import { useBottomPadding } from '#/components/page/useBottomPadding';
import { useTranslations } from '#/components/text';
import { metrics } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import {
  filterSameAirport,
  filterSameCountryAirports,
  itsSameCountryAirport,
} from '#/models/booking/airportFilters';
import type { AirportsMapUIModel, AirportUIModel } from '#/models/trips/AirportsMapUIModel';
import { ListCell } from '#/platform/list-cell';

import { AirportListItem } from './AirportListItem';
import { mainStyles, searchInput } from './AirportsModal.styles';
import { type SearchableAirport, toSearchable } from './findAirports';
import { HeaderBackground, NoAirport } from './AirportListParts';
import { searchAirports } from './searchAirports';

interface Section extends SectionListHeaderProps {
  key: string;
  data: readonly AirportUIModel[];
}

const MAX_NEARBY_AIRPORTS = 3;

const getReachableAirports = (
  airports: readonly AirportUIModel[],
  origin: string,
): readonly AirportUIModel[] =>
  origin ? filterSameAirport(filterSameCountryAirports(airports, origin), origin) : airports;

const findUnreachableCity = (
  airports: readonly AirportUIModel[],
  origin: string,
  search: string,
): string | undefined => {
  const [found] = origin ? searchAirports(toSearchable(airports), search) : [];
  return found && itsSameCountryAirport(airports, origin, found.code) ? found.city : undefined;
};

const getAllSections = (
  airports: readonly AirportUIModel[],
  nearbyAirports: readonly AirportUIModel[],
): Section[] => [
  ...(nearbyAirports.length > 0
    ? [
        {
          key: 'nearby',
          title: TranslateManager.get('INIT_APP_NEARBY_AIRPORTS'),
          icon: 'LOCATION' as const,
          iconSize: 14,
          data: nearbyAirports.slice(0, MAX_NEARBY_AIRPORTS),
        },
      ]
    : []),
  {
    key: 'all',
    title: TranslateManager.get('NATIVE_AIRPORTS_MODAL_ALL_AIRPORTS'),
    icon: 'PLANE_FILL',
    iconSize: 12,
    data: airports,
  },
];

const getFoundSections = (airports: readonly SearchableAirport[], search: string): Section[] => {
  const data = searchAirports(airports, search);
  return data.length > 0
    ? [{ key: 'found', title: TranslateManager.get('NATIVE_AIRPORTS_MODAL_SEARCH'), data }]
    : [];
};

const headerBackground = <HeaderBackground />;

const INITIAL_AIRPORT_COUNT = 10;

interface ListProps {
  ref: Ref<SectionList<AirportUIModel, Section>>;
  sections: readonly Section[];
  search: string;
  unreachableCity?: string;
  header: ReactElement;
  onSelect: (airport: AirportUIModel) => unknown;
  onScroll: ReturnType<typeof useSearchFieldScale>['onScroll'];
}

const AirportList = memo(
  ({ ref, sections, search, unreachableCity, header, onSelect, onScroll }: ListProps) => (
    <SectionList
      ref={ref}
      CellRendererComponent={ListCell}
      ListEmptyComponent={<NoAirport unreachableCity={unreachableCity} />}
      ListHeaderComponent={header}
      contentContainerStyle={useBottomPadding(metrics.padding)}
      initialNumToRender={INITIAL_AIRPORT_COUNT}
      keyExtractor={({ code }) => code}
      keyboardShouldPersistTaps="handled"
      maxToRenderPerBatch={50}
      onScroll={onScroll}
      renderItem={({ item }) => <AirportListItem item={item} onPress={onSelect} search={search} />}
      renderSectionHeader={({ section: { title, icon, iconSize } }) => (
        <SectionListHeader icon={icon} iconSize={iconSize} title={title} />
      )}
      scrollEventThrottle={16}
      sections={sections}
      stickySectionHeadersEnabled={false}
      updateCellsBatchingPeriod={50}
      windowSize={30}
    />
  ),
);

interface Props {
  airportsMapModel: AirportsMapUIModel;
  origin: string;
  nearbyAirports: readonly AirportUIModel[];
  suggestions: ReactElement;
  onSelect: (airport: AirportUIModel) => unknown;
}

export const AirportPicker = ({
  airportsMapModel,
  origin,
  nearbyAirports,
  suggestions,
  onSelect,
}: Props) => {
  const t = useTranslations();
  const airports = useMemo(
    () => getReachableAirports(airportsMapModel.getAllAirports(), origin),
    [airportsMapModel, origin],
  );
  const [searchText, setSearchText] = useState('');
  const search = useDeferredValue(searchText);
  const isSearching = search !== '';
  const searchable = useMemo(
    () => (isSearching ? toSearchable(airports) : []),
    [airports, isSearching],
  );
  const sections = useMemo(
    () =>
      search ? getFoundSections(searchable, search) : getAllSections(airports, nearbyAirports),
    [airports, nearbyAirports, searchable, search],
  );
  const unreachableCity = useMemo(
    () =>
      sections.length === 0
        ? findUnreachableCity(airportsMapModel.getAllAirports(), origin, search)
        : undefined,
    [sections, airportsMapModel, origin, search],
  );
  const { scale, barPresence, onScroll } = useSearchFieldScale();
  const listRef = useRef<SectionList<AirportUIModel, Section>>(null);
  // The best match is at the top.
  useLayoutEffect(
    () => listRef.current?.getScrollResponder()?.scrollTo({ y: 0, animated: false }),
    [search],
  );

  return (
    <View style={mainStyles.page}>
      <Animated.View style={[searchInput.wrapper, { transform: [{ scale }] }]}>
        <SearchField
          label={t('NATIVE_AIRPORTS_MODAL_SEARCH_PLACEHOLDER')}
          onSearch={setSearchText}
          search={searchText}
          resultCount={search ? sections[0]?.data.length : undefined}
        />
      </Animated.View>
      <AirportList
        ref={listRef}
        header={search ? headerBackground : suggestions}
        onSelect={onSelect}
        onScroll={onScroll}
        search={search}
        unreachableCity={unreachableCity}
        sections={sections}
      />
      <SectionListHeaderSticky animated={barPresence} />
    </View>
  );
};

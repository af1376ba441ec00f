import { useLayoutEffect, useMemo, useRef, useState } from 'react';
import { Animated, FlatList, StyleSheet, View } from 'react-native';
import type { PickerOption } from '#/components/form/openPicker';
import { SearchField, useSearchFieldScale } from '#/components/form/SearchField';
import { SectionListHeader } from '#/components/layout/SectionListHeader';
import { useBottomPadding } from '#/components/page/useBottomPadding';
import { LiveRegion, Text, useTranslations } from '#/components/text';
import { colors, metrics } from '#/config/theme';
import { foldAccents } from '#/models/trips/accentFolding';
import { manualActivationProps } from '#/platform/keyboard';
import { ListCell } from '#/platform/list-cell';
import { FuzzySearch } from './FuzzySearch';
import { SelectModalItem } from './SelectModalItem';

export interface SelectListProps {
  title?: string;
  list?: readonly PickerOption[];
  selected?: unknown;
  showSearch?: boolean;
  showFlags?: boolean;
  isPassportItem?: boolean;
  onPress: (value: unknown) => void;
}

const compact = (text: string): string => foldAccents(text).replace(/[.\s]/g, '').toLowerCase();

const MIN_PREFIX_LENGTH = 3;

const findByAlias = (list: readonly PickerOption[], search: string): PickerOption[] => {
  const query = compact(search);
  const matches = (name: string) =>
    query.length < MIN_PREFIX_LENGTH ? name === query : name.startsWith(query);
  return list.filter(({ otherNames = [] }) => otherNames.map(compact).some(matches));
};

const useFilteredOptions = (list: readonly PickerOption[], input: string) => {
  // Keyboards append a space to the words that they suggest.
  const search = foldAccents(input).trim();
  const texts = useMemo(() => list.map(({ text }) => foldAccents(String(text ?? ''))), [list]);
  return useMemo(() => {
    const found = FuzzySearch.filter(search, texts).map(({ index }) => list[index]!);
    return [...new Set([...findByAlias(list, search), ...found])];
  }, [list, texts, search]);
};

export const SelectList = ({
  title,
  list = [],
  selected = '',
  showSearch = false,
  showFlags = false,
  isPassportItem = false,
  onPress,
}: SelectListProps) => {
  const t = useTranslations();
  const [search, setSearch] = useState('');
  const found = useFilteredOptions(list, search);
  const { scale, onScroll } = useSearchFieldScale();
  const listRef = useRef<FlatList<PickerOption>>(null);
  // The best match is at the top.
  useLayoutEffect(() => listRef.current?.scrollToOffset({ offset: 0, animated: false }), [search]);
  const bottomPadding = useBottomPadding(0);

  return (
    <View style={styles.page}>
      {showSearch && (
        <Animated.View style={[styles.search, { transform: [{ scale }] }]}>
          <SearchField
            label={t('NATIVE_SELECT_MODAL_SEARCH')}
            onSearch={setSearch}
            search={search}
            resultCount={found.length}
          />
        </Animated.View>
      )}
      <FlatList
        ref={listRef}
        {...manualActivationProps}
        role="radiogroup"
        CellRendererComponent={ListCell}
        ListEmptyComponent={
          <LiveRegion role="alert" message={t('NATIVE_SELECT_MODAL_NO_RESULTS')}>
            <Text variant="lead" style={styles.nothing}>
              {t('NATIVE_SELECT_MODAL_NO_RESULTS')}
            </Text>
          </LiveRegion>
        }
        ListHeaderComponent={
          <>
            <View style={styles.band} />
            <SectionListHeader title={title} />
          </>
        }
        contentContainerStyle={bottomPadding}
        data={found}
        extraData={selected}
        initialNumToRender={20}
        keyExtractor={({ value }) => String(value)}
        keyboardShouldPersistTaps="handled"
        maxToRenderPerBatch={50}
        onScroll={onScroll}
        renderItem={({ item }) => (
          <SelectModalItem
            isPassportItem={isPassportItem}
            isSelected={item.value === selected}
            item={item}
            onPress={onPress}
            showFlags={showFlags}
          />
        )}
        scrollEventThrottle={16}
        updateCellsBatchingPeriod={50}
        windowSize={30}
      />
    </View>
  );
};

const scaled = metrics.getScaledRoundedValue;
const OVERSCROLL_HEIGHT = 270;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  band: {
    height: scaled(OVERSCROLL_HEIGHT + 30),
    marginTop: -scaled(OVERSCROLL_HEIGHT),
    backgroundColor: colors.QV_LIGHT_BLUE,
  },
  nothing: { padding: scaled(20) },
  search: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
});

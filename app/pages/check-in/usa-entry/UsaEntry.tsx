/*
 * Shows the notice on entry to the USA with a checkbox for each traveler and hands the ticked ids
 * to the caller. The ticks live in this screen's state, and both the select-all row and the
 * traveler rows are drawn from that one list of ids. Either footer button passes the list on with
 * the componentId; the screen itself neither stores the answer nor closes.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import Markdown from '#/components/content/markdown/Markdown';
import Touchable from '#/components/controls/touchable/Touchable';
import { VisualChecked } from '#/components/form/VisualChecked';
import Card from '#/components/layout/card/Card';
import { Page } from '#/components/page/Page';
import { Text, useTranslations } from '#/components/text';
import type { PropsOf } from '#/config/ScreenProps';
import { colors } from '#/config/theme';
import { images } from '#/config/theme/images';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import { getNamesWithInfant } from '#/models/cart/travelerNames';
import { UrlsManager } from '#/services/website/UrlsManager';
import { useConfig } from '#/store/storeHooks';

import { ConfirmFooter } from '#/components/page/ConfirmFooter';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_PASSENGER_DETAILS_COVID_RESTRICTION_FORM: {
      travelers: readonly BookedTraveler[];
      /**
       * Gets the ids ticked at that moment, which may be none or only some, so a call doesn't
       * stand for consent by everybody.
       */
      onAccept: (ids: readonly string[], componentId: string) => unknown;
      onCancel: (ids: readonly string[], componentId: string) => unknown;
    };
  }
}

interface TravelerCheckboxProps {
  label: string;
  isChecked: boolean;
  onPress: () => void;
}

/**
 * The whole row is the checkbox, so role, state and label sit on the Touchable. It holds no state
 * of its own: after onPress the parent must pass a new isChecked.
 */
const TravelerCheckbox = ({ label, isChecked, onPress }: TravelerCheckboxProps) => (
  <Touchable
    role="checkbox"
    aria-checked={isChecked}
    accessibilityLabel={label}
    onPress={onPress}
    style={[styles.choice, isChecked && styles.ticked]}
  >
    <VisualChecked checked={isChecked} />
    <Text variant="title" style={styles.label}>
      {label}
    </Text>
  </Touchable>
);

type Props = PropsOf<'MY_TRIPS_CHECK_IN_PASSENGER_DETAILS_COVID_RESTRICTION_FORM'>;

const UsaEntry = ({ componentId, travelers, onAccept, onCancel }: Props) => {
  const t = useTranslations();
  const { language, storefront } = useConfig();
  const [selectedIds, setSelectedIds] = useState<readonly string[]>([]);
  const link =
    UrlsManager.getInstance().resolveCountriesMigrationDocsUrl(language, storefront) ?? '';
  // A missing id falls back to the same value here as in the rows below, so both compare alike.
  const allIds = travelers.map(({ id = '' }) => id);
  // Comparing lengths is enough while the ids differ, because toggle never adds an id twice. With
  // 2 of 3 travelers ticked this is false, so select-all ticks all 3; the next press clears them.
  const hasAll = selectedIds.length === allIds.length;
  // A new id goes to the end, so the ids come in the order of ticking, while select-all gives them
  // in the order of travelers.
  const toggle = (id: string) =>
    setSelectedIds(
      selectedIds.includes(id) ? selectedIds.filter((other) => other !== id) : [...selectedIds, id],
    );

  return (
    <Page
      footer={
        <ConfirmFooter
          accept={{ onPress: () => onAccept(selectedIds, componentId) }}
          onCancel={() => onCancel(selectedIds, componentId)}
        />
      }
    >
      <View style={styles.title}>
        <Image source={images.USA_WARNING} accessible={false} style={styles.sign} />
        <Text variant="heading" level={1} style={styles.label}>
          {t('NATIVE_USA_COVID_RESTRICTION_FORM_TITLE')}
        </Text>
      </View>
      <Text tone="secondary">{t('NATIVE_USA_COVID_RESTRICTION_FORM_TEXT_1')}</Text>
      <Markdown>{t('NATIVE_USA_COVID_RESTRICTION_FORM_TEXT_2', { link })}</Markdown>
      <Text variant="strong">{t('NATIVE_USA_COVID_RESTRICTION_FORM_TEXT_3')}</Text>
      <View style={styles.warning}>
        <Image source={images.TIP_HELP} accessible={false} style={styles.tip} />
        <Text variant="strong" style={styles.label}>
          {t('NATIVE_USA_COVID_RESTRICTION_FORM_TEXT_BOARDING_WARNING')}
        </Text>
      </View>
      <Card padding={0} style={styles.list}>
        <View style={styles.rows}>
          {travelers.length > 1 && (
            <TravelerCheckbox
              label={t('NATIVE_USA_COVID_RESTRICTION_FORM_SELECT_ALL')}
              isChecked={hasAll}
              onPress={() => setSelectedIds(hasAll ? [] : allIds)}
            />
          )}
          {travelers.map((traveler) => (
            <TravelerCheckbox
              key={traveler.id}
              label={getNamesWithInfant(traveler)}
              isChecked={selectedIds.includes(traveler.id ?? '')}
              onPress={() => toggle(traveler.id ?? '')}
            />
          ))}
        </View>
      </Card>
    </Page>
  );
};

export default UsaEntry;

/**
 * The negative margin of rows pushes the last row's bottom line past the card, where overflow
 * hidden on list cuts it off. Without the pair a line would show along the card's lower edge.
 */
const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  sign: { width: 57, height: 57, resizeMode: 'contain' },
  warning: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  tip: { width: 18, height: 18, resizeMode: 'contain' },
  list: { overflow: 'hidden' },
  rows: { marginBottom: -StyleSheet.hairlineWidth },
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 60,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.GREY_LIGHT,
  },
  ticked: { backgroundColor: colors.QV_LIGHT_BLUE_ULTRA },
  label: { flex: 1 },
});

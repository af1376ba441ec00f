/*
 * Lays out a titled group of passengers in a card, one row each, with a hairline between rows. It
 * keeps no state and turns a press in a row into a call to onChange with that row's declaration.
 */
import { StyleSheet, View } from 'react-native';

import Card from '#/components/layout/card/Card';
import { Text } from '#/components/text';
import { colors } from '#/config/theme';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';

import type { PassengerDeclaration } from './declarations';
import { PassengerDeclarationRow } from './PassengerDeclarationRow';

export interface DeclarationRow {
  passenger: BookedTraveler;
  /**
   * Absent while the passenger has not declared; the row then shows just the traveller, without a
   * status or button.
   */
  declaration?: PassengerDeclaration;
}

interface Props {
  title: string;
  subtitle: string;
  rows: readonly DeclarationRow[];
  /**
   * Gets the existing declaration, not a new one. The guard in the row callback below satisfies
   * the type, as a row without a declaration has no button to press.
   */
  onChange: (declaration: PassengerDeclaration) => unknown;
}

export const DeclarationSection = ({ title, subtitle, rows, onChange }: Props) => (
  <View style={styles.section}>
    <View>
      <Text variant="title" level={2}>
        {title}
      </Text>
      <Text variant="caption" tone="secondary">
        {subtitle}
      </Text>
    </View>
    <Card paddingVertical={0} paddingHorizontal={16}>
      {rows.map(({ passenger, declaration }, index) => (
        <View key={passenger.id} style={index > 0 && styles.next}>
          <PassengerDeclarationRow
            {...{ passenger, declaration }}
            onChange={() => declaration && onChange(declaration)}
          />
        </View>
      ))}
    </Card>
  </View>
);

const styles = StyleSheet.create({
  section: { gap: 8 },
  next: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.GREY_LIGHT },
});

import { View } from 'react-native';

import { Text, useTexts } from '#/components/text';
import type { CartPNR } from '#/models/cart/CartPNR';

import { getPeople, PEOPLE, PERSON_TYPES } from '../shared/people';

/** Who travels, by kind. */
export const PeopleSection = ({ cart }: { cart: CartPNR }) => {
  const t = useTexts();
  const people = getPeople(cart);
  return PERSON_TYPES.filter((type) => people[type].length > 0).map((type) => (
    <View key={type}>
      <Text tone="quiet">{t.count(PEOPLE[type], people[type].length)}</Text>
      {people[type].map((name, place) => (
        <Text key={place} variant="strong">
          {name}
        </Text>
      ))}
    </View>
  ));
};

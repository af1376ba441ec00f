import { StyleSheet, View } from 'react-native';

import { SelectableOption } from '#/components/form/SelectableGroup';
import { useTexts } from '#/components/text';
import type { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';

interface Props {
  chosen: AncillaryUIModel;
  /** The same bag, of another weight. */
  other: AncillaryUIModel;
  describe: (offer: AncillaryUIModel) => string;
  onSwap: () => void;
}

/** Lets a traveller take a lighter bag for less money, or the heavier one again. */
export const WeightChoice = ({ chosen, other, describe, onSwap }: Props) => {
  const t = useTexts();
  const label = t('NATIVE_BAGGAGE_ALLOWANCE_SELECT_WEIGHT');
  // Their places stay as they are while the choice moves.
  const options = [chosen, other].sort(
    (one, next) => (next.currency.total ?? 0) - (one.currency.total ?? 0),
  );
  return (
    <View role="radiogroup" aria-label={label} style={styles.options}>
      {options.map((offer) => (
        <SelectableOption
          key={offer.type}
          title={describe(offer)}
          isSelected={offer === chosen}
          onSelectHandler={() => (offer === chosen ? undefined : onSwap())}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({ options: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });

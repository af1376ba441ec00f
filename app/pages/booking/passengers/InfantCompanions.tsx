import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { SelectableGroup } from '#/components/form/SelectableGroup';
import Card from '#/components/layout/card/Card';
import { useTranslations } from '#/components/text';
import type { TravelerSlot } from '#/models/booking/travelerSlots';
import type { AppDispatch } from '#/store/asyncActions';
import { assignInfantToAdult, getTravelerSlots } from '#/store/bookingTravelers';

const getFirstName = ({ selectedPassenger }: TravelerSlot): string =>
  selectedPassenger?.firstName ?? '';

/** Asks with which adult each infant travels. */
export const InfantCompanions = () => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const slots = useSelector(getTravelerSlots);
  const adults = slots.filter(({ type }) => type === 'ADULT');
  const infants = slots.filter(({ type }) => type === 'INFANT');
  if (adults.length < 2 || infants.length === 0) return null;
  // The adults swap their slots, but the options stay where they are.
  const options = adults
    .map((adult, index) => ({ value: index, label: getFirstName(adult) }))
    .sort((a, b) => (a.label < b.label ? -1 : 1))
    .map((option, position) => ({ key: position, ...option }));
  return (
    <Card padding={16}>
      <View style={styles.groups}>
        {infants.map((infant, index) => (
          <SelectableGroup
            key={index}
            label={t('NATIVE_BOOKING_PAX_SELECTION_INFANT_COMPANION', {
              name: getFirstName(infant),
            })}
            options={options}
            input={{
              value: index,
              onChange: (adult) =>
                dispatch(assignInfantToAdult({ infant: index, adult: Number(adult) })),
            }}
            meta={{}}
          />
        ))}
      </View>
    </Card>
  );
};

const styles = StyleSheet.create({
  // Each group ends with room for an error, which replaces the padding of the card.
  groups: { marginBottom: -16 },
});

import type { RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import Pager, { type PagerHandle } from '#/components/layout/pager';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';
import { isFirstPaxFulfilled, type TravelerSlot } from '#/models/booking/travelerSlots';
import { checkIsSignedIn } from '#/store/sessionSelectors';

import { SlotCard } from './SlotCard';
import { SlotDots } from './SlotDots';

interface Props {
  slots: readonly TravelerSlot[];
  problems: readonly TranslationKey[][];
  active: number;
  pager: RefObject<PagerHandle | null>;
  onPageChange: (index: number) => void;
  onSelectSlot: (index: number) => void;
}

const openForm = (passengerIndex: number) =>
  NavigationService.showModal({
    screen: ScreenNames.BOOKING_PASSENGER_SELECTION_BOOKING_ADD_PASSENGER,
    passProps: { passengerIndex },
  });

const openPicker = (passengerIndex: number, total: number) =>
  NavigationService.showModal({
    screen: ScreenNames.BOOKING_PASSENGER_SELECTION_PASSENGERS_PICKER_MODAL,
    title: TranslateManager.get('NATIVE_BOOKING_PAX_SELECTION_HEADER_TITLE', { total }),
    passProps: { passengerIndex },
  });

/**
 * One card for each slot. The first one must be filled first, as the airline contacts that
 * traveler.
 */
export const SlotPager = ({
  slots,
  problems,
  active,
  pager,
  onPageChange,
  onSelectSlot,
}: Props) => {
  const isMember = useSelector(checkIsSignedIn);
  return (
    <View style={styles.container}>
      <Pager
        ref={pager}
        index={active}
        onPageChange={onPageChange}
        hasCards
        isLocked={!isFirstPaxFulfilled(slots)}
      >
        {slots.map((slot, index) => (
          <SlotCard
            key={index}
            {...{ slot, index, isMember }}
            total={slots.length}
            problems={problems[index] ?? []}
            onSelectTraveler={() => (isMember ? openPicker(index, slots.length) : openForm(index))}
            onEdit={() => openForm(index)}
          />
        ))}
      </Pager>
      <SlotDots slots={slots} active={active} onPress={onSelectSlot} />
    </View>
  );
};

const styles = StyleSheet.create({
  container: { marginHorizontal: -16 },
});

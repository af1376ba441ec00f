import { List } from 'immutable';
import { composeModel, createModelMixin } from '../base/ComposableImmutable';
import { BaseCart, type BaseCartRecord } from './BaseCart';
import { getInfantTicket, getFormTravelers, type BookedInfantUIModel } from './BookedInfantUIModel';
import { BookedTraveler, type BookedTravelerRecord } from './BookedTraveler';
import type { CabinUpgradeRecord } from './CabinUpgradeAncillaryUIModel';
import type { PassengerFormValues } from './passengerFormValues';
import { applyPassengerValues } from './updatePartialTravelerModel';

interface ManageCartFields {
  travelerInfo: List<BookedTraveler>;
  isReservationOnHold?: boolean;
  mealSelectionAllowed?: unknown;
}

export interface ManageCartRecord extends BaseCartRecord<BookedTravelerRecord> {
  isReservationOnHold?: boolean;
  mealSelectionAllowed?: unknown;
  upsellOffers?: readonly CabinUpgradeRecord[];
}

abstract class ManageCartMixin extends createModelMixin<BaseCart, ManageCartFields>(BaseCart, {
  travelerInfo: List(),
  isReservationOnHold: false,
  mealSelectionAllowed: undefined,
}) {
  getTravelersListToTravelerForm(): (BookedTraveler | BookedInfantUIModel)[] {
    return getFormTravelers(this.travelerInfo.toArray(), getInfantTicket);
  }

  override setTravelerInfo(records: readonly BookedTravelerRecord[]): this {
    return this.set('travelerInfo', List(records.map((record) => BookedTraveler.create(record))));
  }

  updateTravelerInCart(
    values: PassengerFormValues,
    travelerId?: string,
    infantOwnerId?: string,
  ): this {
    return this.set(
      'travelerInfo',
      applyPassengerValues(this.travelerInfo, values, travelerId, infantOwnerId),
    );
  }

  static init<Cart extends ManageCartMixin>(cart: Cart, data: ManageCartRecord): Cart {
    const { isReservationOnHold, mealSelectionAllowed } = data;
    return cart.change({ isReservationOnHold, mealSelectionAllowed });
  }
}

export const ManageCart = composeModel(BaseCart, ManageCartMixin);
export type ManageCart = InstanceType<typeof ManageCart>;

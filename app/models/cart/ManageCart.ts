import { List } from 'immutable';
import { composeModel, partOn } from '../base/ComposableImmutable';
import { BaseCart, type BaseCartRecord } from './BaseCart';
import {
  getInfantTicket,
  listTravelerForms,
  type BookedInfantUIModel,
} from './BookedInfantUIModel';
import { BookedTraveler, type BookedTravelerRecord } from './BookedTraveler';
import type { CabinUpgradeRecord } from './CabinUpgradeAncillaryUIModel';
import type { PassengerFormValues } from './passengerFormValues';

interface ManageCartFields {
  travelerInfo: List<BookedTraveler>;
  /** A held reservation is not paid yet. */
  isReservationOnHold?: boolean;
  mealSelectionAllowed?: unknown;
}

export interface ManageCartRecord extends BaseCartRecord<BookedTravelerRecord> {
  isReservationOnHold?: boolean;
  mealSelectionAllowed?: unknown;
  upsellOffers?: readonly CabinUpgradeRecord[];
}

abstract class ManageCartPart extends partOn<BaseCart, ManageCartFields>(BaseCart, {
  travelerInfo: List(),
  isReservationOnHold: false,
  mealSelectionAllowed: undefined,
}) {
  getTravelersListToTravelerForm(): (BookedTraveler | BookedInfantUIModel)[] {
    return listTravelerForms(this.travelerInfo.toArray(), getInfantTicket);
  }

  override setTravelerInfo(records: readonly BookedTravelerRecord[]): this {
    return this.set('travelerInfo', List(records.map((record) => BookedTraveler.create(record))));
  }

  updateTravelerInCart(
    values: PassengerFormValues,
    travelerId?: string,
    infantOwnerId?: string,
  ): this {
    const travelers = this.travelerInfo.map((traveler) => {
      if (infantOwnerId) {
        return traveler.id === infantOwnerId ? traveler.updateTravelerWithInfant(values) : traveler;
      }
      return traveler.id === travelerId ? traveler.updateTravelerModel(values) : traveler;
    });
    return this.set('travelerInfo', travelers);
  }

  static init<Cart extends ManageCartPart>(cart: Cart, data: ManageCartRecord): Cart {
    const { isReservationOnHold, mealSelectionAllowed } = data;
    return cart.change({ isReservationOnHold, mealSelectionAllowed });
  }
}

/** The one cart of a reservation in manage booking. */
export const ManageCart = composeModel(BaseCart, ManageCartPart);
export type ManageCart = InstanceType<typeof ManageCart>;

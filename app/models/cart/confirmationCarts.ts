/*
 * Defines the carts of the two confirmations, one for check-in and one for managed trips. Both add
 * a leg code and a traveler list to `BaseCart`. They differ in the class of traveler that
 * `setTravelerInfo` creates, and only the managed cart holds discount totals.
 */
import { List } from 'immutable';
import { composeModel, createModelMixin } from '../base/ComposableImmutable';
import { BaseCart } from './BaseCart';
import { ManagedTraveler, TicketedTraveler } from './TicketedTraveler';
import type { BaseTravelerRecord } from './travelerFields';

interface ConfirmationFields<Traveler> {
  legCode?: string;
  travelerInfo: List<Traveler>;
}

abstract class CartPNRConfirmationMixin extends createModelMixin<
  BaseCart,
  ConfirmationFields<TicketedTraveler>
>(BaseCart, { legCode: undefined, travelerInfo: List() }) {
  /**
   * Replaces the whole list. Go on with the returned cart, which is the one that holds the new
   * travelers.
   */
  override setTravelerInfo(records: readonly BaseTravelerRecord[]): this {
    return this.set('travelerInfo', List(records.map((record) => TicketedTraveler.create(record))));
  }
}

export const CartPNRConfirmation = composeModel(BaseCart, CartPNRConfirmationMixin);
/**
 * The type shares the name of the constant, so one import serves as class and as instance type.
 */
export type CartPNRConfirmation = InstanceType<typeof CartPNRConfirmation>;

export interface DiscountTotals {
  couponTotal?: { quantity: number; total: number };
  discountCode?: string;
  discountTotal?: number;
}

/**
 * The discount fields start as undefined, which keeps "no discount" distinct from a total of 0.
 */
abstract class ManageCartPurchasedMixin extends createModelMixin<
  BaseCart,
  ConfirmationFields<ManagedTraveler> & DiscountTotals
>(BaseCart, {
  legCode: undefined,
  travelerInfo: List(),
  couponTotal: undefined,
  discountCode: undefined,
  discountTotal: undefined,
}) {
  override setTravelerInfo(records: readonly BaseTravelerRecord[]): this {
    return this.set('travelerInfo', List(records.map((record) => ManagedTraveler.create(record))));
  }
}

export const ManageCartPurchased = composeModel(BaseCart, ManageCartPurchasedMixin);
export type ManageCartPurchased = InstanceType<typeof ManageCartPurchased>;

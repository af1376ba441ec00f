import { OrderedMap } from 'immutable';
import {
  WarningCollectionUIModel,
  type WarningRecord,
} from '#/models/trips/WarningCollectionUIModel';
import { CurrencyValueUIModel, type CurrencyValue } from '../base/CurrencyValueUIModel';
import type { BaseTraveler } from './BaseTraveler';
import { CartSummary, isInfant } from './CartSummary';
import type { SeatUIModel } from './seatmaps';
import type { LegFare } from './shoppingCartLegs';
import type { AncillaryChange, Product } from './travelerAncillaryCollections';
import type { BaseTravelerRecord } from './travelerFields';
import { ManageAccountProfileUIModel, type AccountProfileRecord } from './travelerRecords';

export interface BaseCartRecord<TravelerRecord = BaseTravelerRecord> {
  id?: string | null;
  currencyTotal?: CurrencyValue | null;
  cartExpirationTimeInSeconds?: number;
  travelersCode?: string;
  _meta?: unknown;
  warnings?: readonly WarningRecord[] | { collection?: readonly WarningRecord[] };
  travelerInfo?: readonly TravelerRecord[];
  /** Present only in a stored cart. */
  unselectedTravelers?: readonly TravelerRecord[];
  userLQNumber?: string;
  typeBackup?: string;
}

interface SeatWithFareUpgrade {
  legNumber: number;
  nonInfantTravelerModelList: Iterable<BaseTraveler>;
  seatModel: SeatUIModel;
  seatSelectionFee?: CurrencyValue | null;
  segmentCode: string;
  travelerIndex: number;
}

export abstract class BaseCart extends CartSummary {
  abstract setTravelerInfo(
    records: readonly BaseTravelerRecord[],
    unselected?: readonly BaseTravelerRecord[],
  ): this;

  setFareForLeg(_legNumber: number, _fare: LegFare): this {
    return this;
  }

  changeTravelers(change: (traveler: BaseTraveler) => BaseTraveler): this {
    return this.set(
      'travelerInfo',
      this.travelerInfo.map((traveler) => change(traveler)),
    );
  }

  changeTraveler(travelerIndex: number, change: (traveler: BaseTraveler) => BaseTraveler): this {
    const traveler = this.travelerInfo.get(travelerIndex);
    return traveler
      ? this.set('travelerInfo', this.travelerInfo.set(travelerIndex, change(traveler)))
      : this;
  }

  /** Replaces the travelers who are not infants, in their order. Infants keep their position. */
  updateNonInfantTravelers(travelers: Iterable<BaseTraveler>): this {
    const edited = [...travelers];
    const updated = this.travelerInfo.flatMap((traveler) =>
      isInfant(traveler) ? [traveler] : edited.splice(0, 1),
    );
    return this.set('travelerInfo', updated.concat(edited));
  }

  copySeatsFrom(seated: Iterable<BaseTraveler>): this {
    const byId = new Map([...seated].map((traveler) => [traveler.id, traveler]));
    return this.changeTravelers((traveler) => {
      const { segmentChoices } = byId.get(traveler.id) ?? traveler;
      return traveler.set('segmentChoices', segmentChoices);
    });
  }

  setMainTravelerTokenAndProfileData(userToken: string, account: AccountProfileRecord): this {
    const profile = new ManageAccountProfileUIModel({ login: Boolean(userToken), ...account });
    return this.changeTraveler(0, (traveler) =>
      traveler.change({ token: userToken, manageUserProfileAccount: profile }),
    );
  }

  setTravelerAncillary(travelerIndex: number, ancillary: Product, change: AncillaryChange): this {
    return this.changeTraveler(travelerIndex, (traveler) =>
      traveler.setAncillary(ancillary, change),
    );
  }

  setTravelerAncillaryQuantity(
    travelerIndex: number,
    ancillary: Product,
    change: AncillaryChange & { withPoints?: boolean },
  ): this {
    return this.changeTraveler(travelerIndex, (traveler) =>
      traveler.setAncillaryQuantity(ancillary, change),
    );
  }

  removeTravelerAncillary(type: string, legCode: string, travelerIndex: number): this {
    return this.changeTraveler(travelerIndex, (traveler) =>
      traveler.changeAncillaries((ancillaries) => ancillaries.removeAncillary(type, legCode)),
    );
  }

  setAllExtraBaggageAncillaryQuantitiesToZero(
    legCode?: string | null,
    travelerIndex?: number,
  ): this {
    if (travelerIndex !== undefined) {
      return this.setAllExtraBaggageAncillaryQuantitiesToZeroByTraveler(travelerIndex, legCode);
    }
    if (legCode) return this.setAllExtraBaggageAncillaryQuantitiesToZeroByLeg(legCode);
    return this.changeTravelers((traveler) =>
      traveler.setAllExtraBaggageAncillaryQuantitiesToZero(),
    );
  }

  setAllExtraBaggageAncillaryQuantitiesToZeroByLeg(legCode: string): this {
    return this.changeTravelers((traveler) => withoutBagsOnLeg(traveler, legCode));
  }

  setAllExtraBaggageAncillaryQuantitiesToZeroByTraveler(
    travelerIndex: number,
    legCode?: string | null,
  ): this {
    return this.changeTraveler(travelerIndex, (traveler) =>
      legCode
        ? withoutBagsOnLeg(traveler, legCode)
        : traveler.setAllExtraBaggageAncillaryQuantitiesToZero(),
    );
  }

  /** If `flag` is true, points pay for the traveler's bags on the leg; otherwise money does. */
  updateIsTravelerRedeemingLqPoints(legCode: string, travelerIndex: number, flag: boolean): this {
    return this.changeTraveler(travelerIndex, (traveler) =>
      traveler.changeAncillaries((ancillaries) =>
        ancillaries.setIsRedeemingLqPoints(legCode, flag),
      ),
    );
  }

  updateIsTravelerRedeemingLqPointsForBagCode(
    legCode: string,
    travelerIndex: number,
    flag: boolean,
    bagCode: string,
  ): this {
    return this.changeTraveler(travelerIndex, (traveler) =>
      traveler.changeAncillaries((ancillaries) =>
        ancillaries.setIsRedeemingLqPointsForBagCode(legCode, flag, bagCode),
      ),
    );
  }

  removeSegmentChoices(
    segmentCode: string,
    seatUpgradeType?: string | null,
    travelerIndex?: number,
  ): this {
    if (travelerIndex !== undefined) {
      return this.changeTraveler(travelerIndex, (traveler) =>
        traveler.removeSegmentChoice(segmentCode),
      );
    }
    return this.changeTravelers((traveler) => {
      const seat = traveler.getSegmentChoice(segmentCode)?.seat;
      const type = seat && 'seatUpgradeType' in seat ? seat.seatUpgradeType : undefined;
      return seat && type === seatUpgradeType
        ? traveler.removeSegmentChoice(segmentCode)
        : traveler;
    });
  }

  /**
   * Selects a seat that comes with a different fare, and changes the fare of the leg. Seats of all
   * travelers on the leg are removed first.
   * A cart without leg numbers has no fares: only the traveler's seat on the segment is replaced.
   */
  setUpgradeSeatAndFare({
    legNumber,
    nonInfantTravelerModelList,
    seatModel,
    seatSelectionFee,
    segmentCode,
    travelerIndex,
  }: SeatWithFareUpgrade): this {
    const segmentCodes = this.getSegmentCodesForLeg(legNumber);
    const travelers = [...nonInfantTravelerModelList].map((traveler, index) => {
      const withoutSeats = traveler.removeSegmentChoicesForLeg(segmentCodes);
      return index === travelerIndex
        ? withoutSeats.addSegmentChoice(seatModel, seatSelectionFee, segmentCode)
        : withoutSeats;
    });
    const updatedCart = this.updateNonInfantTravelers(travelers);
    const { choice } = seatModel;
    return choice && 'upsell' in choice
      ? updatedCart.setFareForLeg(legNumber, choice.upsell.legFare)
      : updatedCart;
  }

  static init<Cart extends BaseCart>(cart: Cart, data: BaseCartRecord): Cart {
    const warnings = toWarningRecords(data.warnings);
    return cart
      .change({
        currencyTotal: new CurrencyValueUIModel(data.currencyTotal),
        _meta: data._meta,
        legFares: OrderedMap(),
        warnings: warnings.length > 0 ? new WarningCollectionUIModel(warnings) : undefined,
      })
      .setTravelerInfo(data.travelerInfo ?? [], data.unselectedTravelers);
  }
}

const withoutBagsOnLeg = (traveler: BaseTraveler, legCode: string): BaseTraveler =>
  traveler.changeAncillaries((ancillaries) =>
    ancillaries.setExtraBaggageAncillaryQuantitiesToZeroByLeg(legCode),
  );

const toWarningRecords = (value: BaseCartRecord['warnings'] = []): readonly WarningRecord[] =>
  'collection' in value ? (value.collection ?? []) : (value as readonly WarningRecord[]);

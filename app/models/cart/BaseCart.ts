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
import type { Product } from './travelerAncillaryCollections';
import type { BaseTravelerRecord } from './travelerFields';
import { ManageAccountProfileUIModel, type AccountProfileRecord } from './travelerRecords';

/** A reader's output or the stored form of a cart. */
export interface BaseCartRecord<TravelerRecord = BaseTravelerRecord> {
  id?: string | null;
  currencyTotal?: CurrencyValue | null;
  cartExpirationTimeInSeconds?: number;
  travelersCode?: string;
  _meta?: unknown;
  warnings?: readonly WarningRecord[] | { collection?: readonly WarningRecord[] };
  travelerInfo?: readonly TravelerRecord[];
  /** Only a stored cart holds this list. */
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

/** What every cart of check-in and manage booking holds, and the changes of its travellers. */
export abstract class BaseCart extends CartSummary {
  /** Builds the travellers. A stored cart hands over its split, which must stay as it was. */
  abstract setTravelerInfo(
    records: readonly BaseTravelerRecord[],
    unselected?: readonly BaseTravelerRecord[],
  ): this;

  setFareForLeg(_legNumber: number, _fare: LegFare): this {
    return this;
  }

  /** Changes the travellers that fit; the others stay the same objects. */
  changeTravelers(
    change: (traveler: BaseTraveler, index: number) => BaseTraveler,
    only: (index: number) => boolean = () => true,
  ): this {
    return this.set(
      'travelerInfo',
      this.travelerInfo.map((traveler, index) =>
        only(index) ? change(traveler, index) : traveler,
      ),
    );
  }

  changeTraveler(travelerIndex: number, change: (traveler: BaseTraveler) => BaseTraveler): this {
    const traveler = this.travelerInfo.get(travelerIndex);
    return traveler
      ? this.set('travelerInfo', this.travelerInfo.set(travelerIndex, change(traveler)))
      : this;
  }

  /** Puts edited travellers in the places of those who are no infants, in their order. */
  updateNonInfantTravelers(travelers: Iterable<BaseTraveler>): this {
    const edited = [...travelers];
    const kept = this.travelerInfo.flatMap((traveler) =>
      isInfant(traveler) ? [traveler] : edited.splice(0, 1),
    );
    return this.set('travelerInfo', kept.concat(edited));
  }

  /** Gives everybody the seats that they have among `seated`. What else the cart holds for them stays. */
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

  setTravelerAncillary(
    travelerIndex: number,
    ancillary: Product,
    appliesToIndividualLegs: boolean | undefined,
    legCode: string | null | undefined,
    quantity: number,
    reason = '',
    perSegment = false,
  ): this {
    return this.changeTraveler(travelerIndex, (traveler) =>
      perSegment
        ? traveler.setAncillaryPRI(ancillary, legCode, quantity, reason)
        : traveler.setAncillary(ancillary, appliesToIndividualLegs, legCode, quantity, reason),
    );
  }

  setTravelerAncillaryQuantity(
    travelerIndex: number,
    ancillary: Product,
    appliesToIndividualLegs: boolean | undefined,
    legCode: string | null | undefined,
    quantity: number,
    reason = '',
    withPoints?: boolean,
  ): this {
    return this.changeTraveler(travelerIndex, (traveler) =>
      traveler.setAncillaryQuantity(
        ancillary,
        appliesToIndividualLegs,
        legCode,
        quantity,
        reason,
        withPoints,
      ),
    );
  }

  removeTravelerAncillary(type: string, legCode: string, travelerIndex: number): this {
    return this.changeTraveler(travelerIndex, (traveler) =>
      traveler.changeAncillaries((extras) => extras.removeAncillary(type, legCode)),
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

  /** Of one leg when it is given, else of the whole trip. */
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

  /** Lets points, or money, pay the bags of a traveller on a leg. */
  updateIsTravelerRedeemingLqPoints(legCode: string, travelerIndex: number, flag: boolean): this {
    return this.changeTraveler(travelerIndex, (traveler) =>
      traveler.changeAncillaries((extras) => extras.setIsRedeemingLqPoints(legCode, flag)),
    );
  }

  updateIsTravelerRedeemingLqPointsForBagCode(
    legCode: string,
    travelerIndex: number,
    flag: boolean,
    bagCode: string,
  ): this {
    return this.changeTraveler(travelerIndex, (traveler) =>
      traveler.changeAncillaries((extras) =>
        extras.setIsRedeemingLqPointsForBagCode(legCode, flag, bagCode),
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
   * Takes a seat that comes with another fare. A cart that does not number its legs has no fares to
   * change: there only the traveller's seat on the segment is replaced.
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
      const freed = traveler.removeSegmentChoicesForLeg(segmentCodes);
      return index === travelerIndex
        ? freed.addSegmentChoice(seatModel, seatSelectionFee, segmentCode)
        : freed;
    });
    const seated = this.updateNonInfantTravelers(travelers);
    const { choice } = seatModel;
    return choice && 'upsell' in choice
      ? seated.setFareForLeg(legNumber, choice.upsell.legFare)
      : seated;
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
  traveler.changeAncillaries((extras) =>
    extras.setExtraBaggageAncillaryQuantitiesToZeroByLeg(legCode),
  );

const toWarningRecords = (value: BaseCartRecord['warnings'] = []): readonly WarningRecord[] =>
  'collection' in value ? (value.collection ?? []) : (value as readonly WarningRecord[]);

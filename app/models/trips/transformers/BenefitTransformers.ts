import type { BaseModel } from '#/models/base/BaseModel';
import type {
  BagBenefitCobrandRecord,
  BagBenefitRecord,
  BenefitRedeemedRecord,
  LegBaggageAllowance,
  SeatBenefitRecord,
  SeatFeeFlags,
  TierBenefitRecord,
} from '#/models/cart/benefits';

import { readFields } from './readFields';

export const FreeBaggageAllowanceTransformer = {
  fromAPIModel: (record: BaseModel): LegBaggageAllowance =>
    readFields<LegBaggageAllowance>(record, [
      'carryOn',
      'checked',
      'personal',
      'checkedWeightCollection',
    ]),
};

export const BagBenefitTransformer = {
  fromAPIModel: (record: BaseModel): BagBenefitRecord => {
    const freeBagAllowance = record.record('freeBagAllowance');
    return {
      ...readFields<BagBenefitRecord>(record, ['legCode', 'reason']),
      ...(freeBagAllowance && {
        freeBagAllowance: FreeBaggageAllowanceTransformer.fromAPIModel(freeBagAllowance),
      }),
    };
  },
};

export const BagBenefitCobrandTransformer = {
  fromAPIModel: (record: BaseModel): BagBenefitCobrandRecord =>
    readFields<BagBenefitCobrandRecord>(record, [
      'legCode',
      'reason',
      'freeBagAllowanceByCardList',
    ]),
};

export const SeatBenefitFeeTransformer = {
  fromAPIModel: (record: BaseModel): SeatFeeFlags =>
    readFields<SeatFeeFlags>(record, ['seatSelection', 'daZaviUgrade', 'prefferedUpgrade']),
};

export const SeatBenefitTransformer = {
  fromAPIModel: (record: BaseModel): SeatBenefitRecord => {
    const feeDiscounted = record.record('feeDiscounted');
    const feeRequired = record.record('feeRequired');
    return {
      reason: record.get<string>('reason') ?? undefined,
      feeDiscounted: feeDiscounted && SeatBenefitFeeTransformer.fromAPIModel(feeDiscounted),
      feeRequired: feeRequired && SeatBenefitFeeTransformer.fromAPIModel(feeRequired),
    };
  },
};

export const TierBenefitTransformer = {
  fromAPIModel: (record: BaseModel): TierBenefitRecord & { _ravlinJSON: unknown } => {
    const bagBenefit = record.record('bagBenefit');
    const seatBenefits = record.record('seatBenefits');
    const bagBenefitCobrand = record.record('bagBenefitCobrand');
    return {
      _ravlinJSON: record.toRavlinJson(),
      code: record.get<string>('code'),
      ...(bagBenefit && { bagBenefit: BagBenefitTransformer.fromAPIModel(bagBenefit) }),
      ...(seatBenefits && { seatBenefits: SeatBenefitTransformer.fromAPIModel(seatBenefits) }),
      ...(bagBenefitCobrand && {
        bagBenefitCobrand: BagBenefitCobrandTransformer.fromAPIModel(bagBenefitCobrand),
      }),
    };
  },
};

export const BenefitCollectionTransformer = {
  fromAPIModel: (record: BaseModel) => record.collection().map(TierBenefitTransformer.fromAPIModel),
};

export const BenefitRedeemedTransformer = {
  fromAPIModel: (record: BaseModel): BenefitRedeemedRecord & { _ravlinJSON: unknown } => ({
    _ravlinJSON: record.toRavlinJson(),
    ...readFields<BenefitRedeemedRecord>(record, ['cobrandCode', 'description', 'legCode']),
  }),
};

export const BenefitRedeemedCollectionTransformer = {
  fromAPIModel: (record: BaseModel) =>
    record.collection().map(BenefitRedeemedTransformer.fromAPIModel),
};

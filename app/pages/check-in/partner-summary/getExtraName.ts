import { getBagName } from '#/models/cart/getBagName';
import { removeBoldMarkup } from '#/components/text';
import TranslateManager from '#/config/TranslateManager';
import {
  extraBaggageMap,
  extraBaggageTypeArray,
  specialBaggageTypeArray,
} from '#/models/cart/ancillaryTypes';

export const getExtraName = (type: string, headline?: string): string => {
  if (headline) return removeBoldMarkup(headline);
  if (specialBaggageTypeArray.includes(type)) return getBagName(type) ?? type;
  return extraBaggageTypeArray.includes(type)
    ? TranslateManager.get('NATIVE_BAGGAGE_ALLOWANCE_EXTRA_BAG', {
        baggages: extraBaggageMap[type] ?? '',
      })
    : type;
};

import TranslateManager from '#/config/TranslateManager';
import { QV, QV_CONNECT, QV_OPERATING_CARRIERS } from '#/models/cart/carriers';

import { OperatingCarrierNames } from './OperatingCarrierNames';

/**
 * Returns undefined if Norvane operates all flights. If exactly one flight is operated by its
 * regional airline, and the others by Norvane, the label names the group.
 */
export const getOperatorLabel = (
  flights: readonly { readonly operatingCarrier?: string | null }[],
): string | undefined => {
  const carriers = flights.map(({ operatingCarrier }) => operatingCarrier ?? '');
  const [first = QV, ...others] = new Set(carriers);
  if (others.length === 0 && first === QV) return undefined;
  const isGroup =
    others.length > 0 &&
    carriers.every((carrier) => QV_OPERATING_CARRIERS.includes(carrier)) &&
    carriers.filter((carrier) => carrier === QV_CONNECT).length === 1;
  if (others.length > 0 && !isGroup) {
    return TranslateManager.get('NATIVE_FLIGHT_STATUS_OPERATED_BY_SEVERAL');
  }
  const carrierName = isGroup
    ? TranslateManager.get('NATIVE_GROUP_QV')
    : (OperatingCarrierNames[first] ?? TranslateManager.get('NATIVE_EXTERNAL_CARRIER'));
  return TranslateManager.get('NATIVE_BOOKING_FLIGHT_RESULT_ITEM_OPERATED', { carrierName });
};

import { formatTravelerPhone } from '#/models/cart/travelerPhones';
import type { AddressRecord } from '#/models/cart/AddressUIModel';
import type { PhoneFormValue } from '#/models/cart/transformPhoneData';
import type { RootState } from '#/store/asyncActions';
import { getMember } from '#/store/sessionSelectors';

interface MemberBilling {
  email?: string;
  phone?: PhoneFormValue;
  billingAddress?: AddressRecord;
}

export const getMemberBilling = (state: RootState): MemberBilling => {
  const member = getMember(state);
  if (!member) return {};
  const { email, contactDetails } = member.passengerData;
  const phone = formatTravelerPhone(contactDetails.items.slice(0, 1), state.country.countryContent);
  const card = member.personalCreditCards.items.at(-1);
  return {
    ...(email && { email }),
    ...(phone && { phone }),
    ...(card && { billingAddress: { ...card.billingAddress } }),
  };
};

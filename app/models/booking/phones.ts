/** A phone as the passenger form holds it. */
export interface BookingPhone {
  isoCode?: string;
  phoneNumber?: string;
  type?: string;
}

/** The phones of a member's profile. */
export interface ContactDetails {
  items?: readonly { number?: string; country?: string; type?: string }[];
}

/** The phone that was typed, or else the first one of the profile in the form's own fields. */
export const getPhonesCollection = (
  phone?: BookingPhone | null,
  contactDetails?: ContactDetails | null,
): { collection: BookingPhone[] } => {
  if (phone) return { collection: [phone] };
  const contact = contactDetails?.items?.[0];
  return {
    collection: contact
      ? [{ ...contact, phoneNumber: contact.number, isoCode: contact.country }]
      : [],
  };
};

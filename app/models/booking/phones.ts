export interface BookingPhone {
  isoCode?: string;
  phoneNumber?: string;
  type?: string;
}

export interface ContactDetails {
  items?: readonly { number?: string; country?: string; type?: string }[];
}

/** Returns the entered phone, or the first one of the profile if there is none. */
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

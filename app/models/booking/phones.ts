export interface BookingPhone {
  isoCode?: string;
  phoneNumber?: string;
  type?: string;
}

export interface ContactDetails {
  items?: readonly { number?: string; country?: string; type?: string }[];
}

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

export interface PhoneRecord {
  /** Country of the number, as a two-letter code. */
  country?: string;
  number?: string | number;
  /** Such as "home". */
  type?: string;
}

export class PhoneUIModel {
  readonly country?: string;
  readonly number?: string | number;
  readonly type?: string;

  constructor(phone?: PhoneRecord | null) {
    this.country = phone?.country;
    this.number = phone?.number;
    this.type = phone?.type;
  }
}

/** The phones of a traveller: a list of them, or the stored form of such a collection. */
export class PhoneCollectionUIModel {
  readonly items: readonly PhoneUIModel[];

  constructor(phones?: readonly PhoneRecord[] | { items?: readonly PhoneRecord[] } | null) {
    const list = phones && 'items' in phones ? phones.items : phones;
    this.items = Array.isArray(list)
      ? list.map((phone: PhoneRecord) => new PhoneUIModel(phone))
      : [];
  }
}

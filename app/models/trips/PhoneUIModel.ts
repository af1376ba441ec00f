export interface PhoneRecord {
  country?: string;
  number?: string | number;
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

export class PhoneCollectionUIModel {
  readonly items: readonly PhoneUIModel[];

  constructor(phones?: readonly PhoneRecord[] | { items?: readonly PhoneRecord[] } | null) {
    const list = phones && 'items' in phones ? phones.items : phones;
    this.items = Array.isArray(list)
      ? list.map((phone: PhoneRecord) => new PhoneUIModel(phone))
      : [];
  }
}

export interface AddressRecord {
  addressOne?: string;
  addressTwo?: string;
  city?: string;
  country?: string;
  state?: string;
  zipCode?: string;
}

/** A postal address. */
export class AddressUIModel {
  readonly addressOne?: string;
  readonly addressTwo?: string;
  readonly city?: string;
  readonly country?: string;
  readonly state?: string;
  readonly zipCode?: string;

  constructor(address: AddressRecord) {
    this.addressOne = address.addressOne;
    this.addressTwo = address.addressTwo;
    this.city = address.city;
    this.country = address.country;
    this.state = address.state;
    this.zipCode = address.zipCode;
  }
}

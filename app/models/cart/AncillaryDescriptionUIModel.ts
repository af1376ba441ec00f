import type { ProductDescription } from './AncillaryUIModel';

export class AncillaryDescriptionUIModel implements ProductDescription {
  backgroundImage: string | null;
  description: string | null;
  discountValue: string | null;
  displayType: string | null;
  headline: string | null;
  imgURL: string | null;
  secondaryImgURL: string | null;
  subtitle: string | null;
  type?: string;
  quickAdd: boolean | string | null;

  constructor(record: ProductDescription & { type?: string }) {
    const { backgroundImage = '', description = '', discountValue = '', displayType = '' } = record;
    const { headline = '', imgURL = '', secondaryImgURL = '', subtitle = '' } = record;
    this.backgroundImage = backgroundImage;
    this.description = description;
    this.discountValue = discountValue;
    this.displayType = displayType;
    this.headline = headline;
    this.imgURL = imgURL;
    this.secondaryImgURL = secondaryImgURL;
    this.subtitle = subtitle;
    this.type = record.type;
    this.quickAdd = record.quickAdd ?? false;
  }
}

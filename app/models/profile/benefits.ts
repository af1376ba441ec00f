/** What a card of a member is good for, as the content service tells it. */
export interface Benefit {
  benefitId: string;
  title: string;
  shortTitle: string;
  description: string;
  shortDescription: string;
  subtitle: string;
  /** A glyph of the app's icon font. */
  icon: string;
  /** "0": the card gives it; "1": the next card would. */
  isLocked: string;
  /** "1" marks a better seat or cabin. */
  isUpgradeBenefit: string;
  /** Who calls it gets the benefit. */
  redeemPhoneNumber?: string;
  readMoreUrl?: string;
  readMoreText?: string;
}

export interface CardBenefits {
  /** The code of the card. */
  tierId: string;
  benefits: readonly Benefit[];
}

/** The one benefit of a card that has a page of its own: the lounge. */
export interface HighlightBenefit {
  tierId: string;
  cardTitle: string;
  description: readonly string[];
  imageUrl: readonly string[];
  ctaLink: string;
}

/** A part of the page that offers the airline's payment card. */
export interface OfferComponent {
  component?: string;
  headline?: string;
  text?: string;
  image?: string;
  buttonText?: string;
  buttonURL?: string;
}

export interface Benefit {
  benefitId: string;
  title: string;
  shortTitle: string;
  description: string;
  shortDescription: string;
  subtitle: string;
  icon: string;
  /** "0" if the card has the benefit, "1" if only the next card has it. */
  isLocked: string;
  /** "1" for an upgrade of the seat or cabin. */
  isUpgradeBenefit: string;
  redeemPhoneNumber?: string;
  readMoreUrl?: string;
  readMoreText?: string;
}

export interface CardBenefits {
  tierId: string;
  benefits: readonly Benefit[];
}

/** The lounge access of a card, the only benefit with a page of its own. */
export interface HighlightBenefit {
  tierId: string;
  cardTitle: string;
  description?: readonly string[] | null;
  imageUrl?: readonly string[] | null;
  ctaLink: string;
}

export interface OfferComponent {
  component?: string;
  headline?: string;
  text?: string;
  image?: string;
  buttonText?: string;
  buttonURL?: string;
}

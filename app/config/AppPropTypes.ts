type Texts<Names extends string> = Partial<Record<Names, string>>;

interface StorefrontShape extends Texts<
  | 'chatURL'
  | 'chatURLBooking'
  | 'chatURLCheckin'
  | 'googleRichSnippets'
  | 'newsletterURL'
  | 'popularDestinations'
  | 'schemaTags'
  | 'storefrontId'
  | 'storefrontTheme'
  | 'travelerAdvisoryId'
  | 'miniHelperNumber'
  | 'miniHelperChatURL'
  | 'bookingConfirmationPageAds'
  | 'checkInConfirmationPageAds'
  | 'manageTripDetailsPageAds'
  | 'manageTripLandingPageAds'
  | 'testStorefront'
  | 'fareOptionsIcon'
  | 'fareOptionsLabel'
  | 'fareOptionsColor'
  | 'turnonWheelChair'
> {
  code: string;
  contactNumber: string;
  currency: string;
  language: string;
  languageCode: string;
  name: string;
  promoQueueId: string;
  staticLinks?: Record<string, unknown>;
}

/**
 * Shapes of properties that many screens take, by name: `AppPropTypes['countryInfo']`. Carts are
 * classes of the models, which a screen names itself.
 */
export interface AppPropTypes {
  countryInfo: { code: string; name: string; value: string };
  geolocationInfo: { country: string; state?: string; city?: string };
  homeScrollInfo: { percentageScrolled?: number; promoIndex: number; topicIndex: number };
  incident: {
    isFatal: boolean;
    code: string;
    actionable: 'ABORT' | 'FIX' | 'RETRY' | 'CONTINUE' | 'REDIRECT';
    extraInfo?: { debugging_stuff_here?: string };
  };
  itinerary: { arrival: string; date?: Date; departure: string }[];
  location: { pathname: string; query?: Record<string, string> };
  notFoundAction: { textCopyId: string; action: () => void; shouldToggleActive?: boolean };
  params: { storefront: string };
  passengersData: { ADULT?: number; CHILD?: number; INFANT?: number };
  paymentOptionShape: { copyID: string; icon?: string; value: string };
  recentSearches: string[];
  route: { path: string };
  storefrontData: StorefrontShape;
  /** By storefront code, by language code. */
  storefrontConfig: Record<string, Record<string, StorefrontShape>>;
  travelerAdvisories: {
    description?: string;
    infoURL?: string;
    isSevere?: boolean;
    textURL?: string;
    title?: string;
  }[];
  warnings: {
    warnings?: { code: string; message?: string; extraInfo?: Record<string, unknown> }[];
  };
}

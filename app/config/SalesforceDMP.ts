import { type Attributes, outside } from '#/platform/outside';

/** The audience service: which pages and purchases a device sees. */
export const SalesforceDMP = {
  setupTracker: (configurationId: string) => outside.audience.setupTracker(configurationId, false),
  getSegments: () => outside.audience.getSegments(),
  trackPageView: (pageName: string, attributes: Attributes = {}, extra: Attributes = {}) =>
    outside.audience.trackPageView(pageName, attributes, extra),
  fireEvent: (name: string, attributes: Attributes = {}) =>
    outside.audience.fireEvent(name, attributes),
  trackTransaction: (data: Attributes = {}) => outside.audience.trackTransaction(data),
  consentSetRequest: (data: Attributes) => outside.audience.sendPrivacyRequest('consentSet', data),
  consentGetRequest: (data: Attributes) => outside.audience.sendPrivacyRequest('consentGet', data),
  consumerRemoveRequest: (data: Attributes) =>
    outside.audience.sendPrivacyRequest('consumerRemove', data),
  consumerPortabilityRequest: (data: Attributes) =>
    outside.audience.sendPrivacyRequest('consumerPortability', data),
};

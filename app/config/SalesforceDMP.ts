import { type Attributes, externalServices } from '#/platform/external-services';

export const SalesforceDMP = {
  setupTracker: (configurationId: string) =>
    externalServices.audience.setupTracker(configurationId, false),
  getSegments: () => externalServices.audience.getSegments(),
  trackPageView: (pageName: string, attributes: Attributes = {}, extra: Attributes = {}) =>
    externalServices.audience.trackPageView(pageName, attributes, extra),
  fireEvent: (name: string, attributes: Attributes = {}) =>
    externalServices.audience.fireEvent(name, attributes),
  trackTransaction: (data: Attributes = {}) => externalServices.audience.trackTransaction(data),
  consentSetRequest: (data: Attributes) =>
    externalServices.audience.sendPrivacyRequest('consentSet', data),
  consentGetRequest: (data: Attributes) =>
    externalServices.audience.sendPrivacyRequest('consentGet', data),
  consumerRemoveRequest: (data: Attributes) =>
    externalServices.audience.sendPrivacyRequest('consumerRemove', data),
  consumerPortabilityRequest: (data: Attributes) =>
    externalServices.audience.sendPrivacyRequest('consumerPortability', data),
};

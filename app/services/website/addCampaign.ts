export const addCampaign = (address: string, medium: string): string => {
  const url = new URL(address);
  url.searchParams.set('utm_source', 'app');
  url.searchParams.set('utm_medium', medium);
  return url.href;
};

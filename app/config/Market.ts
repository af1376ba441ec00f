export interface Market {
  storefront: string;
  language: string;
}
